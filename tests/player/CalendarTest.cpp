/*
 * Plays a career through the calendar and checks what turns do to the date, the saved record, the
 * queue of screens and the user's money, club and health. Next starts a turn that goes on over
 * later engine steps; the tests use the fixture's Turn, or step until IsRunning or DaysPass is
 * false. The clock, the records, the reports and the screen queue are shared, so loops over
 * several dates set the clock and clear the season's break before each turn.
 */
#include "competitions/LeagueManager.h"
#include "data/common/PlatformPorts.h"
#include "data/common/TimeStamp.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "framework/Environment.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/UserAbilityManager.h"
#include "player/training/UserTrainManager.h"
#include "tests/player/CareerRun.h"

using namespace Kickvale;

namespace {

class CalendarTest : public CareerRun {
protected:
    // A refused turn must neither be running after Next nor have moved the date. The date is
    // copied first, as there is nothing else to compare with.
    void RefusesATurn() {
        std::string before = Today();
        calendar().Next();
        EXPECT_FALSE(calendar().IsRunning());
        EXPECT_EQ(Today(), before);
    }
};

// Reports an unknown time until a test sets now. Declaring the object is enough to put it in
// place, as the test hands it to no one.
struct Server : TrustedTimePort {
    int64_t GetServerTime() override { return now; }
    int64_t now = Unknown;
};

// Keeps the order of the queue and its repeats, so tests can check both the sequence and the
// number of screens of a kind.
std::vector<std::string_view> QueuedScreens() {
    std::vector<std::string_view> ids;
    for (const BattleResultUIItem& item : BattleResultUIManager::Instance().GetQueue()) ids.push_back(item.ScreenId);
    return ids;
}

TEST_F(CalendarTest, ATurnIsAWeekOrEndsOnTheDayOfHisMatch) {
    Turn(); // the first day is a turn of its own
    EXPECT_EQ(Today(), "2025/08/07");
    EXPECT_FALSE(me().BattleManager->CurBattle);

    // Full health before the turn gives the sum a known start: from the 7th to the match on the
    // 10th lie two days, the 8th and 9th, with 2 points each, and the match takes its own cost
    // off. The tolerance of 1 leaves room for rounding.
    me().Model->HP = 100;
    Turn();
    EXPECT_EQ(Today(), "2025/08/10");
    ASSERT_TRUE(me().BattleManager->CurBattle);
    // The footballer recovers on the days before the match
    EXPECT_NEAR(me().Model->HP, 100 - me().Model->GetBattleHPSpend() + 2 * 2, 1);
}

TEST_F(CalendarTest, TheDaysOfMatchesBelongToHisTimeAtTheClub) {
    for (int turn = 0; turn < 20; ++turn) Turn();
    const UserClubManager& clubs = *me().ClubManager;
    // Makes sure that the turns really held matches; without them the comparison below would say
    // nothing about match days.
    EXPECT_GT(me().BattleManager->TotalPlayTimes, 10);
    // Whole days since the contract began must agree with the counted days, give or take one. A
    // count that left out the match days would fall behind by more than ten.
    EXPECT_NEAR(clubs.NowClubTime, (GameTime::NowTime - clubs.CurContractStartTime) / GameConst::DAY, 1);
}

TEST_F(CalendarTest, OneTurnRunsAtATime) {
    Turn();
    // Next is pressed 40 times while time hardly moves. The presses during a running turn must be
    // dropped: the date ends where a single turn takes it, on the 10th.
    for (int i = 0; i < 40; ++i) {
        calendar().Next();
        engine::Step(0.001);
    }
    engine::StepUntil([&] { return !calendar().IsRunning(); });
    EXPECT_EQ(Today(), "2025/08/10");
}

TEST_F(CalendarTest, AKilledProgramLosesTheRunningTurnOnly) {
    Turn();
    me().AddMoney(5);
    // Saved between two turns, and the step follows before Next, so this is the state that the
    // restart has to find.
    RecordManager::Instance().SaveRecord();
    engine::Step(0);
    calendar().Next();
    engine::Step(0);
    ASSERT_TRUE(calendar().IsRunning());
    RecordManager::Instance().SaveRecord(); // rules may save in the middle of a day
    engine::Step(0);
    // Brings the save from the middle of the turn to its end before the kill, so the test shows
    // that such a save does not replace the state from before the turn.
    RecordManager::Instance().Flush();
    KillAndLogin();
    EXPECT_EQ(Today(), "2025/08/07");
    // The 5 was added before the turn and is kept, together with the salary of the first turn; the
    // lost turn leaves nothing behind.
    EXPECT_EQ(me().Model->Money, 5 + me().GetWeekSalary());
    // The lost turn can be played again and ends on the same day as it would have.
    Turn();
    EXPECT_EQ(Today(), "2025/08/10");

    calendar().Next(); // leaving through the menu loses the same
    engine::Step(0);
    ASSERT_TRUE(calendar().IsRunning());
    RecordManager::Instance().SaveRecord();
    CareerSession::Instance().Logout();
    engine::Step(0);
    ASSERT_TRUE(CareerSession::Instance().Login(1));
    EXPECT_EQ(Today(), "2025/08/10");
}

TEST_F(CalendarTest, TheCareerRestsAfterASeasonAndEndsOnItsLastDay) {
    Server server;
    Tavo::EventListeners events;
    std::vector<std::string> screens;
    events.On(EventConfig::UIOpenPanel,
              [&](const Tavo::EventArgs& args) { screens.push_back(args.Get<std::string>(0)); });

    constexpr int FirstSeason = 1;
    // The three refusals that follow differ in what is known: first neither the time nor the end
    // of the break, then both, then the end but not the time.
    me().AddSeasonCd(FirstSeason); // the break is not set, because the server's time is unknown
    RefusesATurn();
    EXPECT_EQ(ErrorTips::NetwordErrorReason, "107");
    server.now = 1000;
    // Now that the time is known, the pending break is really set, with an end later than 1000,
    // and it stops the turn itself.
    RefusesATurn();
    EXPECT_TRUE(me().Model->CreateCd);
    int64_t end = me().BattleManager->SeasonCdEndTime;
    EXPECT_GT(end, 1000);
    server.now = TrustedTimePort::Unknown;
    RefusesATurn();
    EXPECT_EQ(ErrorTips::NetwordErrorReason, "108");
    engine::Step(0);
    // One screen for each refusal: a confirmation when the time is missing, and the screen of the
    // break when it is known.
    EXPECT_THAT(screens, testing::ElementsAre(ScreenIds::SecondaryConfirmationUI, ScreenIds::SeasonCdUI,
                                              ScreenIds::SecondaryConfirmationUI));
    // Reaching the end exactly is enough; the turn then runs and the stored end goes back to 0.
    server.now = end;
    Turn();
    EXPECT_EQ(Today(), "2025/08/07");
    EXPECT_EQ(me().BattleManager->SeasonCdEndTime, 0);

    me().AddSeasonCd(FirstSeason);
    RefusesATurn();
    // The server's clock has not moved since the new break was added, so only this call can let
    // the next turn through.
    me().ClearSeasonCd();
    Turn();
    EXPECT_EQ(Today(), "2025/08/10");

    GameTime::SetTime(GameConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER));
    RefusesATurn();
}

TEST_F(CalendarTest, EveryYearHasASeasonHoweverFastItPassesAndNoneBeginsTwice) {
    const League& league = *LeagueManager::Instance().GetNormalLeagues().front();
    // Plays on until the date lies between the given day and 08/25. Month and day have leading
    // zeros, so comparing them as text gives the order in the year. Without the upper bound a day
    // such as 12/01 would end the loop at once. The window is wider than a week, so a turn cannot
    // jump over it.
    auto play = [&](const char* date) {
        while (GameTime::GetDateString(GameTime::NowTime) < date ||
               GameTime::GetDateString(GameTime::NowTime) > "08/25")
            Turn();
    };
    // The club is told that he leaves while the pointer to it is still there.
    me().ClubManager->Club->UserLeave(*me().Model); // without a club there is no break after the season
    me().ClubManager->Club = nullptr;
    play("08/02");
    play("08/20");
    EXPECT_EQ(league.GetNowSeasonRound(), 1);
    while (GameTime::GetYearInt() == 2025 || GameTime::GetDateString(GameTime::NowTime) < "08/02") Turn();
    EXPECT_EQ(league.GetNowSeasonRound(), 2);
    // Goes back two weeks and plays them again, which passes the beginning of the season a second
    // time; the round must stay at 2.
    calendar().DevSetNowTime(GameTime::NowTime - 14 * GameConst::DAY);
    Turn();
    Turn();
    EXPECT_EQ(league.GetNowSeasonRound(), 2);
}

TEST_F(CalendarTest, AWeekIsSettledWhenItIsOver) {
    double before = me().Model->Money;
    // Jumps to the given number of seconds after the day before the first one and returns how many
    // weekly salaries have come in since the test began. Payments add up over the calls, so the
    // times have to rise from call to call.
    auto settled = [&](int64_t seconds) {
        calendar().DevSetNowTime(GameConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER) - GameConst::DAY + seconds);
        return std::lround((me().Model->Money - before) / static_cast<double>(me().GetWeekSalary()));
    };
    // One second short of a week pays nothing and the full week pays once; at two weeks less a
    // second it is still 1, and then 2.
    EXPECT_EQ(settled(GameConst::WEEK - 1), 0);
    EXPECT_EQ(settled(GameConst::WEEK), 1);
    EXPECT_EQ(settled(2 * GameConst::WEEK - 1), 1);
    EXPECT_EQ(settled(2 * GameConst::WEEK), 2);
}

TEST_F(CalendarTest, AnEventPaysAFreeFootballerTheSameAfterARestart) {
    me().ClubManager->ClearClub();
    for (int turn = 0; turn < 5; ++turn) {
        Turn();
        // What the turn left behind has to be on disk before the program is killed, or the
        // restarted career would be compared with another state.
        RecordManager::Instance().Flush();
        int worth = me().GetExpectedSalary(); // events pay it several times
        EXPECT_GT(worth, 0);
        KillAndLogin();
        EXPECT_EQ(me().GetExpectedSalary(), worth);
    }
}

// The message stays in the inbox for a day, so it is sent in more than one week.
TEST_F(CalendarTest, HisLastYearsAreAnnouncedInJanuary) {
    // An empty announced means that no such message may arrive in that turn.
    struct Case {
        int year, month, day; // of the turn's beginning
        const char* announced;
    };
    // A turn that begins on 28 December 2040 runs into January and brings the message, and so does
    // the one from 8 January; from 20 December and 20 January there is none.
    const Case cases[] = {
        {2040, 1, 2, ""},  {2040, 12, 20, ""},     {2040, 12, 28, "4 years"},   {2041, 1, 8, "4 years"},
        {2041, 1, 20, ""}, {2044, 1, 2, "1 more"}, {2045, 1, 2, "last season"}, {2045, 2, 2, ""},
    };
    for (const Case& c : cases) {
        // Messages of the case before would be found again, and a break left from a season would
        // refuse the turn.
        me().MessageManager->MessageList.clear();
        me().ForceClearSeasonCd();
        GameTime::SetTime(engine::Date{c.year, c.month, c.day}.ToSeconds() - TimeStamp::ZoneOffset);
        Turn();
        std::string said;
        for (const UserMessage& message : me().MessageManager->MessageList)
            if (message.Type == MessageType::USER_GAME_EVENT && message.Message.starts_with("Bob Brook"))
                said = message.Message;
        // Needed beside the next line, because an empty text is a part of any string and would
        // match whatever was said.
        EXPECT_EQ(said.empty(), !*c.announced) << Today() << ": " << said;
        EXPECT_THAT(said, testing::HasSubstr(c.announced)) << Today();
    }
}

TEST_F(CalendarTest, CertainDaysHaveAScreenOfTheirOwn) {
    // before is the day on which the turn begins, so the screen belongs to a day that the turn
    // passes.
    struct Case {
        engine::Date before;
        bool hasMedicine;
        std::string_view screen;
        bool isShown;
        bool hasClub = true;
    };
    // Neighbours show the limits: the break's screen comes after 17 December but not after the
    // 18th, and the shop appears in 2026 and 2029 but not in 2025 or 2030, nor when he has the
    // medicine. It does not need a club, while the club's target does.
    const Case cases[] = {
        {{2025, 12, 17}, false, ScreenIds::SeasonBeginUI, true}, // the winter break
        {{2025, 12, 18}, false, ScreenIds::SeasonBeginUI, false},
        {{2025, 8, 7}, false, ScreenIds::HotShopUI, false},
        {{2026, 8, 7}, false, ScreenIds::HotShopUI, true},
        {{2026, 8, 7}, true, ScreenIds::HotShopUI, false},
        {{2029, 8, 7}, false, ScreenIds::HotShopUI, true},
        {{2030, 8, 7}, false, ScreenIds::HotShopUI, false},
        {{2027, 8, 7}, false, ScreenIds::HotShopUI, true, false},
        {{2028, 7, 31}, false, ScreenIds::ClubTargetUI, true},
        {{2029, 7, 31}, false, ScreenIds::ClubTargetUI, false, false},
    };
    for (const Case& c : cases) {
        GameTime::SetTime(c.before.ToSeconds() - TimeStamp::ZoneOffset);
        me().ForceClearSeasonCd();
        me().Model->ExperienceBuff = me().Model->ExperienceBuffCount = c.hasMedicine;
        // A case without a club may have left him free, so he gets one again before the contract's
        // end is set.
        if (!me().ClubManager->Club) me().ClubManager->FirstGiveClub();
        // His contract may end in this very turn.
        me().ClubManager->CurContractEndTime = GameTime::NowTime + (c.hasClub ? GameConst::YEAR : 0);
        calendar().Next();
        // The queue is read when the days are over but the turn is not. Then the turn is left to
        // finish, or Next would be ignored in the following case.
        engine::StepUntil([&] { return !calendar().DaysPass(); });
        // The flag counts as 1 or 0, so a screen that is queued twice fails as well.
        EXPECT_EQ(std::ranges::count(QueuedScreens(), c.screen), c.isShown) << c.before.year << ' ' << c.before.month;
        engine::StepUntil([&] { return !calendar().IsRunning(); });
    }
}

TEST_F(CalendarTest, ResultScreensFollowInAFixedOrderOneOfAKind) {
    using Ids = ScreenIds;
    ResultReports& reports = ResultReports::Instance();
    // The reports are added in another order than they are expected in, so the order must come
    // from the list's maker. The two honours below share one screen, as do the two group stages.
    reports.AddHotShopUIItem();
    reports.AddGroupStageUI(GroupStageType::ChampionLeague);
    reports.AddGroupStageUI(GroupStageType::WorldCup); // both share a place
    reports.AddSkillCompleteUIItem(1, 2, 3, 4);
    reports.AddHonorUI(7, false);
    reports.AddHonorUI(101, false);
    reports.AddWorldHonorNotice(2, false, {"Somebody"}, {1});
    reports.AddWorldHonorReward(1, true, 5);
    reports.AddClubTargetResult(true, "", 1);
    // This report and the next one lead to three screens between them, for the league, the club
    // and the user.
    reports.AddSeasonEnd(1053, 105310);
    reports.AddUserSeasonEnd(1001, 2025);
    Tavo::Environment::SetValue("review_url", std::string("https://example.org"));
    BattleResultUIManager::Instance().MakeBattleResultUIList();
    EXPECT_THAT(QueuedScreens(), testing::ElementsAre(Ids::SeasonEndUI, Ids::ClubSeasonEndUI, Ids::LeagueSeasonEndUI,
                                                      Ids::ClubTargetResultUI, Ids::WorldHonorNoticeUI,
                                                      Ids::WorldHonorRewardUI, Ids::HonorGetUI, Ids::SkillCompleteUI,
                                                      Ids::GroupStageBeginUI, Ids::HotShopUI, Ids::EvaluateUI));
    // Once the evaluation is saved, the rebuilt list no longer ends with its screen, although the
    // address is still set.
    RecordManager::Instance().SaveEvaluate();
    BattleResultUIManager::Instance().MakeBattleResultUIList();
    EXPECT_NE(QueuedScreens().back(), Ids::EvaluateUI);
}

TEST_F(CalendarTest, WhatBeginsAtTheClubThatHeHasLeftIsNotTold) {
    ResultReports& reports = ResultReports::Instance();
    for (auto type : {GroupStageType::ChampionLeague, GroupStageType::WorldCup}) {
        reports.AddChampionsBeginUI();
        reports.AddEliminationBeginUI();
        reports.AddEliminationStageUI(EliminationStageBeginType::ChampionLeague);
        reports.AddEliminationStageUI(EliminationStageBeginType::WorldCup);
        reports.AddGroupStageUI(type);
        // He leaves after the reports were added but before the list is made, so it is the making
        // of the list that has to drop what concerned the club.
        me().ClubManager->ClearClub();
        BattleResultUIManager::Instance().MakeBattleResultUIList();
        bool isCountrys = type == GroupStageType::WorldCup;
        // One screen remains in either round, and the group stage joins it only when it is that of
        // the World Cup, which gives 2.
        EXPECT_EQ(QueuedScreens().size(), 1u + isCountrys);
        EXPECT_EQ(std::ranges::count(QueuedScreens(), ScreenIds::GroupStageBeginUI), isCountrys);
    }
}

TEST_F(CalendarTest, TheScreensOfAMatchAreShownOneAfterAnotherAndLeadBackToTheHub) {
    std::vector<std::string> shown;
    int hub = 0, uploads = 0;
    Tavo::EventListeners events;
    events.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) {
        auto screen = args.Get<std::string>(0);
        if (screen == ScreenIds::AchievementPopUI) return; // closes by itself
        // Noted before the event is sent, because the next screen may open within that call and
        // would otherwise come first in the list.
        shown.push_back(screen);
        Tavo::EventManager::Dispatch(EventConfig::ShowNextBattleEndUI); // as when the user closes it
    });
    events.On(EventConfig::EnterMainUI, [&] { ++hub; });
    events.On(EventConfig::UploadRecordQuickly, [&] { ++uploads; });
    // The hub is reached once per turn, so waiting for hub to equal turns keeps the second Next
    // from starting too early.
    for (int turns = 1; turns <= 2; ++turns) {
        calendar().Next();
        engine::StepUntil([&] { return hub == turns; });
    }
    // If fewer than four screens were shown, this adds empty names and the comparison fails.
    shown.resize(4); // an award may follow
    EXPECT_THAT(shown, testing::ElementsAre(ScreenIds::BattleDetailUI, ScreenIds::PropertyUI, ScreenIds::LeagueResultUI,
                                            ScreenIds::FullScreenLeagueRankUI));
    EXPECT_EQ(uploads, 1); // at the beginning of a season the career is copied to the service at once
}

// On a slow machine the hub is visible for a moment before the match is shown.
TEST_F(CalendarTest, NoTurnBeginsBeforeTheLastMatchWasShown) {
    // Only compared and not dereferenced, so it does not matter whether the battle still exists at
    // the end.
    const PlayerBattle* told = nullptr;
    Tavo::EventListeners events;
    events.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) {
        if (args.Get<std::string>(0) == ScreenIds::BattleDetailUI)
            told = args.Get<BattleDetailProperties>(1).battleData;
    });
    // Presses and then lets a tenth of a second pass, like a user who keeps trying while the turn
    // goes on.
    auto press = [&] {
        calendar().Next();
        engine::Step(0.1);
    };
    while (!me().BattleManager->CurBattle) press();
    const PlayerBattle* match = me().BattleManager->CurBattle.get();
    // The loop below ends when the match is shown or when the day changes; the second would mean
    // that a press had begun a new turn too early.
    std::string day = Today();
    while (!told && Today() == day) press();
    EXPECT_EQ(told, match);
    EXPECT_EQ(Today(), day);
}

TEST_F(CalendarTest, EachCareerSavesItsOwnStepsOfTheTutorial) {
    // Looks the manager up at each use, so no reference is held across KillAndLogin or Logout.
    auto tutorial = []() -> TutorialManager& { return TutorialManager::Instance(); };
    EXPECT_FALSE(tutorial().Check(TutorialId::RoutineTrain));
    tutorial().Save(TutorialId::TutorialEnd);
    EXPECT_TRUE(tutorial().Check(TutorialId::RoutineTrain));
    EXPECT_FALSE(tutorial().Check(TutorialId::NextBtn));
    me().BattleManager->LoadData({.HistoryList = {{.UserBattleState = BattlePlayerState::FIRST}}});
    EXPECT_FALSE(tutorial().Check(TutorialId::Train)) << "this step must wait until he has missed a match";
    // An entry with default values stands for a match without him, which is what the step was
    // waiting for.
    me().BattleManager->LoadData({.HistoryList = {UserBattleHistory{}}});
    UserTrainManager& trainings = *me().TrainManager;
    me().AbilityManager->DevUpAbilityToLevel(0, GameConst::ABILITY_MAX_LEVEL);
    trainings.BeginSkill(trainings.GetSortedSkills().front()->Id);
    trainings.SkillPT = 4;
    // He has missed a match, has begun a course and has one trainer but not the other, so there is
    // still something to show.
    EXPECT_TRUE(tutorial().Check(TutorialId::Train));
    trainings.PowerPT = 1;
    EXPECT_FALSE(tutorial().Check(TutorialId::Train)) << "he has a course and both trainers";
    trainings.PowerPT = 0;
    // The other trainer is taken away again first, so the only difference left is that he is two
    // years older, and that alone ends the step.
    me().Model->Birthday -= 2 * GameConst::YEAR;
    EXPECT_FALSE(tutorial().Check(TutorialId::Train));
    engine::Step(0);
    KillAndLogin();
    EXPECT_TRUE(tutorial().IsTutored(TutorialId::TutorialEnd));
    CareerSession::Instance().Logout();
    // The saved step came back with the career after the restart and must be gone once that career
    // is left.
    EXPECT_FALSE(tutorial().IsTutored(TutorialId::TutorialEnd));
}

} // namespace
