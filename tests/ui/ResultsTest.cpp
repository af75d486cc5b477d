/*
 * Checks what a player reads and presses between the end of a match and the league table, and the
 * data behind those screens. The fixture starts a career in mid-season. Some tests let turns go by
 * until a fitting match comes, then work through its screens by button text. Others write a result
 * straight into a match or a season and open one screen on it. The plain tests at the middle need
 * no screen and call the functions for ball, clock and table directly. Managers are shared
 * singletons, so a test sets its state before the screen that shows it opens.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"
#include "tests/ui/Legible.h"

#include "career/achievements/AchievementManager.h"
#include "competitions/LeagueManager.h"
#include "competitions/worldcup/WCLConst.h"
#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/LeagueConfig.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/results/BattleResultUIManager.h"
#include "player/turn/TimeManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/widgets/BallWay.h"
#include "ui/widgets/LeagueLines.h"
#include "ui/widgets/MatchMapComponent.h"

using namespace Kickvale;
using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {

// From the final whistle to the league's table. The tests press buttons by their texts.
class ResultsTest : public StageTest {
protected:
    ResultsTest() { UIController::Instance(); } // the controller opens the screens of the queue

    UserModel& Body() { return *User::Instance().Model; }
    bool IsShown(std::string_view id) { return UIController::Instance().IsPanelShow(id); }

    // Plays until a match in which the user's footballer is as wanted. Other turns pass without their screens.
    void PlayUntil(bool (*isWanted)(const BattlePlayer& player)) {
        // Points left over, an injury, lost HP or the season's cooldown would carry over from one
        // turn to the next. Clearing the count here also means that the four points which tests
        // find later come from the match just played.
        for (int turn = 0; turn < 60; ++turn) {
            Body().AssignedExpCount = 0;
            Body().InjuredType = InjuryType::NORMAL;
            Body().HP = User::Instance().GetMaxHP();
            User::Instance().ForceClearSeasonCd();
            TimeManager::Instance().Next();
            // The battle is read only after the turn has stopped running, since the turn is what
            // brings it about.
            engine::StepUntil([] { return !TimeManager::Instance().IsRunning(); });
            PlayerBattle* battle = User::Instance().BattleManager->CurBattle.get();
            // A turn may leave no battle, or one without the user's footballer, so both are
            // checked before the condition sees him. The short wait gives the match's screen time
            // to open.
            if (battle && battle->GetUserPlayer() && isWanted(*battle->GetUserPlayer())) return Pass(0.3);
            // The queue is emptied before the panels are closed, so that closing one has no next
            // result to lead to.
            BattleResultUIManager::Instance().Clear();
            Tavo::EventManager::Dispatch("UICloseAll");
            Pass(0.5);
        }
        FAIL() << "60 turns had no match of the kind that this test needs";
    }

    // A missing button is reported with the texts on the screen but does not end the test. The
    // wait afterwards lets the screen react; where that would hide a delay, tests call the reader
    // directly.
    void Press(const std::string& name) {
        EXPECT_TRUE(reader.Press(name)) << name << " cannot be pressed; on the screen: "
                                        << testing::PrintToString(reader.Texts());
        Pass(0.3);
    }
    // Sends both halves of the key, as a press without its release would count as a key held down.
    void PressEscape() {
        for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent escape(type, Qt::Key_Escape, Qt::NoModifier);
            QCoreApplication::sendEvent(display.Canvas()->window(), &escape);
        }
        Pass(0.3);
    }

    // Members are built before the constructor's body runs, so this career exists when the body
    // asks for the controller. The reader can use the display because the base class is built
    // earlier still.
    SampleCareer career{SampleCareer::Stage::MidSeason};
    Reader reader{display.Canvas()->window()};
};

// Plays three matches in one career. The first spends its points one by one, and the other two
// repeat that choice with a single button, so both ways must lead to the same pages.
TEST_F(ResultsTest, EachMatchLeadsToPointsResultsAndTableOnce) {
    // Declared before the listeners, whose callback refers to it, and so destroyed after them.
    std::vector<std::string> opened;
    Tavo::EventListeners listeners;
    listeners.On("UIOpenPanel", [&](const Tavo::EventArgs& args) {
        std::string id = *args.Find<std::string>(0);
        // These open and close by themselves
        if (id != ScreenIds::TipsUI && id != ScreenIds::AchievementPopUI) opened.push_back(id);
    });
    for (int match = 0; match < 3; ++match) {
        PlayUntil([](const BattlePlayer& player) { return player.GetBattleTime() > 45; });
        ASSERT_TRUE(IsShown(ScreenIds::BattleDetailUI));
        PlayerBattle& battle = *User::Instance().BattleManager->CurBattle;

        // The match's own screen is open already. Clearing here leaves only the screens that
        // follow it for the comparison at the end of the round.
        opened.clear();
        // A club called Rovers with two goals gives "Rovers 2". This must not be said before the
        // result is shown, and must be said after.
        std::string score = fmt::format("{} {}", battle.HomeClub.Name(), battle.HomeGoalTotal());
        EXPECT_THAT(reader.Texts(), Not(Contains("Spend experience"))) << "the match is not over yet";
        EXPECT_THAT(reader.Said(), Not(Contains(HasSubstr(score))));
        Press("Show the result");
        EXPECT_TRUE(IsShown(ScreenIds::BattleDetailUI)) << "the first press must only show the end of the match";
        EXPECT_THAT(reader.Texts(), AllOf(Contains(std::to_string(battle.HomeGoalTotal())),
                                          Contains(battle.GetUserPlayer()->GetScoreString())));
        EXPECT_THAT(reader.Said(), Contains(HasSubstr(score)));

        if (match == 0) Body().LearntLast.clear(); // as before the footballer's first choice
        Press("Spend experience");
        ASSERT_TRUE(IsShown(ScreenIds::PropertyUI));
        // The match gives four points, each worth both amounts together. With 20 assigned and 5
        // from medicine the screen has to show 100.
        EXPECT_THAT(reader.Texts(), Contains(std::to_string(4 * (Body().AssignedExp + Body().MedicineExp))));
        if (match == 0) {
            Press("Continue");
            EXPECT_TRUE(IsShown(ScreenIds::PropertyUI)) << "the screen must stay until all points are spent";
            // Presses through the reader without any wait between them, so a button that is
            // blocked during an animation would fail here.
            for (int point = 0; point < 4; ++point)
                EXPECT_TRUE(reader.Press("Improve Pace")) << "no press must wait for the bar's animation";
            EXPECT_EQ(Body().AssignedExpCount, 0);
            Press("Continue");
        } else {
            // From the second match on, the four presses on Pace are remembered and offered as one
            // button. Escape comes first to show that it neither spends the points nor leaves them
            // out.
            PressEscape();
            EXPECT_EQ(Body().AssignedExpCount, 4) << "Escape must not spend experience";
            Press("As last time, 4× Pace");
            EXPECT_EQ(Body().AssignedExpCount, 0);
            Pass(0.5); // the bar shows how the ability grows
        }

        // "Continue" on the first page has to bring up the second. Announcements stay paused
        // across both and resume only when the last one has closed.
        for (std::string_view id : {ScreenIds::LeagueResultUI, ScreenIds::FullScreenLeagueRankUI}) {
            EXPECT_TRUE(IsShown(id)) << id;
            EXPECT_TRUE(AchievementManager::Instance().AreAnnouncementsPaused())
                << "an achievement must not tell what a later page will";
            // Skips what follows
            if (id == ScreenIds::FullScreenLeagueRankUI) BattleResultUIManager::Instance().Clear();
            Press("Continue");
            EXPECT_FALSE(IsShown(id)) << id;
        }
        // The comparison is exact in order and number, so a page that opened twice in this round
        // would fail it.
        EXPECT_THAT(opened, ElementsAre("PropertyUI", "LeagueResultUI", "FullScreenLeagueRankUI"));
        EXPECT_FALSE(AchievementManager::Instance().AreAnnouncementsPaused());
    }
}

// Keeps Return down for five seconds after the result. With room in the ability the key runs
// through the experience screen and out of it; with a full ability it has to stop there.
TEST_F(ResultsTest, AHeldKeyStopsWhereExperienceIsLeftBecauseAnAbilityIsFull) {
    // Sends one half of a key stroke, so that time can pass between press and release.
    auto key = [this](QEvent::Type type) {
        QKeyEvent event(type, Qt::Key_Return, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &event);
    };
    for (bool isFull : {false, true}) {
        PlayUntil([](const BattlePlayer& player) { return player.IsPlaying(); });
        Press("Show the result");
        const int pace = User::Instance().GetAbilitys().front(), share = User::Instance().GetExpShare();
        // The key repeats the last choice, so that choice is set to four times the same ability.
        Body().LearntLast = {pace, pace, pace, pace};
        UserAbilityManager& abilities = *User::Instance().AbilityManager;
        // Leaves exactly one share of room. If 1000 are missing and a share is 40, 960 are added;
        // the first point then fills the ability and three points have nowhere to go.
        int missing = abilities.GetAbility(pace)->GetUpToLevelExpTotal(GameConst::ABILITY_MAX_LEVEL);
        if (isFull) abilities.AddAbilityExp(pace, missing - share, false);
        key(QEvent::KeyPress);
        Pass(5);
        EXPECT_EQ(IsShown(ScreenIds::PropertyUI), isFull);
        EXPECT_EQ(Body().AssignedExpCount, isFull ? 3 : 0);
        // The second round must begin with the key up, or its press would not be a new one.
        key(QEvent::KeyRelease);
    }
}

// He has left the club since, because his contract has ended.
TEST_F(ResultsTest, TheReportOfHisLastMatchForAClubNamesItsFactor) {
    PlayUntil([](const BattlePlayer& player) { return player.IsPlaying(); });
    // Read while he still has the club. The report is opened after he has left it and must show
    // this factor, not the one for a prestige of zero.
    std::string factor = StringUtil::Factor(2 * User::Instance().ClubManager->GetClubPrestige());
    User::Instance().ClubManager->ClearClub();
    Press("Show the result");
    EXPECT_THAT(reader.Texts(), Contains(HasSubstr(factor)));
    EXPECT_THAT(reader.Texts(), Not(Contains(HasSubstr(StringUtil::Factor(0)))));
}

TEST_F(ResultsTest, AMatchThatPenaltiesHaveDecidedSaysSo) {
    // Uses the battle that the sample career already holds, so no turn is played. The shoot-out is
    // written into it by hand.
    PlayerBattle& battle = *User::Instance().BattleManager->CurBattle;
    battle.InShootoutTime = true;
    battle.HomeClub.Goal.ShootoutGoal = 4;
    UIController::Instance().OpenPanel(ScreenIds::BattleDetailUI, BattleDetailProperties{&battle});
    Pass(1);
    EXPECT_THAT(reader.Texts(), Not(Contains("penalties")));
    // Looks for the word inside longer texts and gives a plain bool, so that it can end the loop
    // as well as serve as an expectation.
    auto isTold = [this] { return testing::Value(reader.Texts(), Contains(HasSubstr("penalties"))); };
    // How many presses the telling takes is left open, up to six. The result of a press is ignored
    // because the button may be gone by then; the expectation after the loop decides.
    for (int press = 0; press < 6 && !isTold(); ++press) {
        reader.Press("Show the result");
        Pass(1.5);
    }
    EXPECT_TRUE(isTold());
    // Hidden before the next screen opens, so that the word found there cannot come from this one.
    UIController::Instance().GetScreenById(ScreenIds::BattleDetailUI)->Hide();
    Pass(0.5);

    // The season keeps its own record of the battle, found by round and battle id. It is ended 5:2
    // with the shoot-out flag set before the results are shown.
    auto* round = Tavo::Find(User::Instance().ClubManager->GetLeague()->NowSeason->Courses, battle.RoundId);
    Tavo::Find(round->BattleDic, battle.BattleID)->BattleEnd(5, 2, true);
    UIController::Instance().OpenPanel(ScreenIds::LeagueResultUI, LeagueResultProperties{&battle});
    Pass(1);
    EXPECT_TRUE(isTold());
}

// The goals of a shoot-out are part of the score. After a second leg this does not show who has won it.
TEST_F(ResultsTest, TheRoundsResultsTellWhoHasWonAShootOut) {
    LeagueManager& world = LeagueManager::Instance();
    world.DebugChampionsLeague();
    CupSeason& season = *world.GetChampionsLeague()->NowSeason;
    auto& legs = season.GetEliminationStage().Courses;
    auto &first = legs.nth(0).value().BattleDic, &second = legs.nth(1).value().BattleDic;
    // Both first legs end 3:1 for their hosts. The second legs below end 3:1 for theirs, so with
    // sides swapped each tie stands at 4:4 and only penalties can decide it.
    for (size_t tie : {0, 1}) first.nth(tie).value().BattleEnd(3, 1, false);
    BattleMiniData &match = second.nth(0).value(), &other = second.nth(1).value();
    // Makes the host of the second leg the user's club, so that "Won" and "Lost" are told from
    // that side.
    User::Instance().ClubManager->ContractDic[1] = {.Id = 1, .Salary = 1000, .ClubId = match.HomeId};
    User::Instance().ClubManager->AgreeContract(1);
    PlayerCLBattle battle(match.BattleID, *world.FindClub(match.HomeId), *world.FindClub(match.AwayId), season.Lid,
                          season.Id, legs.nth(1)->second.RoundID);
    // The shown score adds the shoot-out to the goals: 3+3 against 1+4 reads 6:5 although the host
    // has lost the penalties 3:4. With five it is 8:5 and he has won.
    for (auto [own, score, result] : {std::tuple(3, " 6:5 ", "Lost"), {5, " 8:5 ", "Won"}}) {
        // The other tie gets the same result, because one round's page words the user's match and
        // a match between strangers differently.
        for (BattleMiniData* leg : {&match, &other})
            leg->BattleEnd({.SecondHalfGoal = 3, .ShootoutGoal = own}, {.SecondHalfGoal = 1, .ShootoutGoal = 4});
        UIController::Instance().OpenPanel(ScreenIds::LeagueResultUI, LeagueResultProperties{&battle});
        Pass(1);
        EXPECT_THAT(reader.Texts(),
                    Contains(AllOf(HasSubstr(score), testing::EndsWith(fmt::format(", {} penalties", result)))));
        // The rival side always scores four penalties, so three send the guest through and five
        // the host.
        const ClubBase* winner = world.FindClub(own > 4 ? other.HomeId : other.AwayId);
        EXPECT_THAT(reader.Texts(), Contains("penalties, Won: " + winner->Name));
    }
}

TEST_F(ResultsTest, AMatchIsToldWithinFourSeconds) {
    // Asks for at least two goals of his club, so that the telling has something to fit into its
    // time.
    PlayUntil([](const BattlePlayer& player) { return player.IsPlaying() && player.Club->Goal.GetTotal() > 1; });
    // PlayUntil has let 0.3 seconds pass already, which makes four in all.
    Pass(3.7);
    EXPECT_THAT(reader.Texts(), AllOf(Contains("Spend experience"),
                                      Contains(fmt::format("+{}", 4 * (Body().AssignedExp + Body().MedicineExp)))));
    EXPECT_TRUE(reader.Press("Shop"));
    Pass(0.5);
    EXPECT_TRUE(reader.Press("Close")) << "the shop must open above the match";
    Pass(0.5);
    EXPECT_FALSE(IsShown(ScreenIds::ShopUI));

    User::Instance().AbilityManager->DevUpAbilityToLevel(0, GameConst::ABILITY_MAX_LEVEL);
    // Sent after the abilities have reached their maximum, so that the open screen looks at them
    // again and drops its button.
    Tavo::EventManager::Dispatch(EventConfig::UpgradeExpMedicineWhenBattleEnd);
    Pass(0.1);
    EXPECT_THAT(reader.Buttons(), Not(Contains("Spend experience"))) << "no ability can grow";
}

TEST_F(ResultsTest, APressAtTheFinalWhistleDoesNotSkipTheResult) {
    PlayUntil([](const BattlePlayer& player) { return player.IsPlaying(); });
    // Looks every 0.05 seconds for at most five, so the press below comes right after the button
    // appears, as from a player who was still pressing to skip the telling.
    auto isOver = [&] { return testing::Matches(Contains("Spend experience"))(reader.Buttons()); };
    for (int frame = 0; frame < 100 && !isOver(); ++frame) Pass(0.05);
    Press("Spend experience");
    EXPECT_TRUE(IsShown(ScreenIds::BattleDetailUI));
    // The early press was ignored. Together with the wait inside Press, 0.8 seconds lie between
    // the two, and by then the button has to work.
    Pass(0.5);
    Press("Spend experience");
    EXPECT_FALSE(IsShown(ScreenIds::BattleDetailUI));
}

// Along the pitch x runs from 0 to 1. A home goal lies beyond 1 and an away goal below 0, while
// play without a goal stays between them.
TEST(BallWayTest, ItLiesInTheNetAtEveryGoalAndOtherwiseWhereOneSidePresses) {
    MatchTale tale{.goals = {{12, true}, {12, false}, {88, false}}, .minutes = 93};
    for (size_t i = 0; i < tale.goals.size(); ++i) {
        // The last argument counts the goals already told. With i of them goal i is still due, so
        // in its minute the ball lies in the net.
        double x = BallAt(tale, tale.goals[i].minute, i).x;
        EXPECT_TRUE(tale.goals[i].isHome ? x > 1 : x < 0) << i;
        // Goals 0 and 1 share minute 12. Once the first is told the ball is at once in the other
        // net, near -0.022; after the second and third no goal is due in that minute and it is
        // back at the centre.
        EXPECT_NEAR(BallAt(tale, tale.goals[i].minute, i + 1).x, i == 0 ? -0.022 : 0.5, 0.01) << i;
        EXPECT_EQ(BallAfter(tale.goals[i], 1).x, 0.5);
    }
    // The mean place of the ball over a match without goals. It overwrites the tale above, which
    // is not needed any more.
    auto average = [&](double pressure) {
        tale = {.minutes = 93, .pressure = pressure};
        double sum = 0;
        for (int minute = 0; minute < 93; ++minute) {
            double x = BallAt(tale, minute, 0).x;
            EXPECT_TRUE(x > 0 && x < 1) << "the ball leaves the pitch in minute " << minute;
            sum += x / 93;
        }
        return sum;
    };
    // Compared with the mean of an even match rather than with 0.5. Moving the pressure by 0.08
    // has to move the ball by more than that.
    EXPECT_GT(average(0.58), average(0.5) + 0.08);
    EXPECT_LT(average(0.42), average(0.5) - 0.08);
}

TEST(BattleTimeTest, AddedTimeIsWrittenAfterAPlus) {
    // The cases sit on both sides of the limit: 48 still belongs to the first half and reads 45+3,
    // while 49 is an ordinary minute. In the same way 91 reads 90+1 but 94 stays plain.
    for (auto [minute, text] :
         {std::pair(1, "1'"), {45, "45'"}, {48, "45+3'"}, {49, "49'"}, {91, "90+1'"}, {94, "94'"}})
        EXPECT_EQ(BattleTime::Text(minute), text);
}

// A league of four clubs with six rounds, in which the first two are promoted.
TEST(CertaintyTest, APlaceIsCertainWhenNobodyCanTakeItAnyMore) {
    struct Case {
        int own, played, points[4]; // of the first to the last
        std::string_view certain;
    };
    // After five rounds one win, three points, is left. With 13 against 9 the second can reach
    // only 12, so the title is certain; with 12 he can draw level. Second place with 10 is out of
    // reach for a third with 6, but with 9 it is not.
    for (const Case& c : {Case{0, 5, {13, 9, 6, 1}, "title"},
                          {0, 5, {12, 9, 6, 1}, "up"}, // the second can still get as many points
                          {1, 5, {13, 10, 6, 1}, "up"},
                          {1, 5, {13, 9, 6, 1}, ""},
                          {2, 5, {13, 9, 6, 1}, ""},
                          {1, 6, {13, 9, 9, 1}, "up"}, // after the last round goals decide
                          {0, 6, {13, 13, 9, 1}, "title"},
                          {0, 0, {0, 0, 0, 0}, ""}}) {
        std::vector<TableLine> table;
        for (int i = 0; i < 4; ++i)
            table.push_back({.rank = i + 1,
                             .played = c.played,
                             .points = c.points[i],
                             .prospect = i < 2 ? "up" : "",
                             .own = i == c.own});
        EXPECT_EQ(SecuredPlaceOf(table), c.certain) << "place " << c.own + 1 << " after " << c.played << " rounds";
    }
}

// The lines from which the lists of both careers are made.
TEST_F(ResultsTest, TablesFixturesAndRankingsFitTheCompetitions) {
    const LeagueManager& world = LeagueManager::Instance();
    for (const League* league : world.GetNormalLeagues()) {
        std::vector<TableLine> table = TableOf(*league);
        ASSERT_EQ(table.size(), 20u);
        int level = league->GetConfig()->Level;
        // The top level sends four clubs to the cup and the others promote three. The third level
        // is the lowest here and relegates nobody.
        EXPECT_EQ(std::ranges::count(table, level == 1 ? "cup" : "up", &TableLine::prospect), level == 1 ? 4 : 3);
        EXPECT_EQ(std::ranges::count(table, "down", &TableLine::prospect), level == 3 ? 0 : 3);

        // Each round has a heading. The list opens at the heading of the next round.
        SeasonSchedule schedule = ScheduleOf(*league);
        // Twenty clubs play 38 rounds of ten matches, and each round adds its heading, which makes
        // 11 rows a round.
        EXPECT_EQ(schedule.rows.size(), 38u * 11);
        // next is the index of a heading, so the row before it is the last match played and the
        // row after it the first still to come. In mid-season both exist.
        const auto& played = std::get<FixtureLine>(schedule.rows[size_t(schedule.next) - 1]);
        EXPECT_TRUE(played.played);
        EXPECT_FALSE(std::get<FixtureLine>(schedule.rows[size_t(schedule.next) + 1]).played);
        EXPECT_TRUE(std::holds_alternative<HeadLine>(schedule.rows[size_t(schedule.next)]));

        std::vector<RankingLine> scorers = RankingOf(*league, StatisticsType::Goal);
        ASSERT_EQ(scorers.size(), 20u);
        EXPECT_GE(scorers.front().count, scorers.back().count);
        for (const RankingLine& line : scorers) EXPECT_FALSE(line.name.empty() || line.team.empty()) << line.rank;
    }
    const League* own = User::Instance().ClubManager->GetLeague();
    EXPECT_EQ(std::ranges::count(TableOf(*own), true, &TableLine::own), 1);
    // The last club gets enough wins to lead. The table must follow the present counts and not a
    // stored rank. The wins are taken back because the league is used further on.
    ClubBase& climber = *own->GetRankList(20).back();
    climber.WinCount += 38; // as in a round that is not over yet
    EXPECT_EQ(TableOf(*own).front().name, climber.Name);
    climber.WinCount -= 38;
    std::vector<FixtureLine> season = FixturesOf(world.GetSeasonCourse(*User::Instance().ClubManager->Club));
    int last = LastPlayedOf(season);
    EXPECT_TRUE(season[size_t(last)].played && !season[size_t(last) + 1].played);
    // With no match left to play, the answer must still be the last index and not one past the
    // end.
    season.resize(size_t(last) + 1); // as after the season
    EXPECT_EQ(LastPlayedOf(season), last);
    EXPECT_TRUE(std::ranges::none_of(season, &std::string_view::empty, &FixtureLine::own));

    // A look at the groups between two matches of a day changes nothing that the next table is compared with.
    const CupBase& cup = *world.GetChampionsLeague();
    // A copy, so that the group's own list can be compared with it later. Showing the groups has
    // to sort something else than that list and must leave the stored ranks alone.
    std::vector<CupTeam*> sides = cup.GetGroup(1)->TeamList;
    auto ranks = [&] {
        std::vector<int> all;
        for (const CupTeam* side : sides) all.push_back(side->GroupRank);
        return all;
    };
    const std::vector<int> before = ranks();
    sides.back()->Club->CLWinCount += 6;
    EXPECT_EQ(std::get<TableLine>(GroupsOf(cup).rows[1]).name, sides.back()->Club->Name);
    EXPECT_EQ(cup.GetGroup(1)->TeamList, sides);
    EXPECT_EQ(ranks(), before);
    sides.back()->Club->CLWinCount -= 6;

    // Lots are drawn once after a match day, not each time the table is shown.
    const CupBase& nations = *world.GetWorldCupLeague();
    const GroupBase& group = *nations.GetGroup(1);
    for (const CupTeam* team : group.TeamList) team->Club->WCLSeasonBegin();
    // One unchanged look could be luck. A new draw at each look would hardly give the same order
    // twenty times.
    for (int look = 0; look < 20; ++look) {
        std::vector<CupTeam*> before = group.TeamList;
        GroupsOf(nations);
        ASSERT_EQ(group.TeamList, before);
    }

    // Marked as decided by penalties but without any shoot-out goals, so no winner can be named
    // and the score stays as it was.
    BattleMiniData final{.HomeId = 105310, .AwayId = 105310, .HomeGoal = 1, .AwayGoal = 1};
    final.BattleEnd(1, 1, true);
    FixtureLine line = FixtureOf(final);
    EXPECT_TRUE(line.shootout && line.winner.empty() && line.score == "1:1");

    // Each host wins by a goal, and the second one loses the shoot-out.
    LeagueManager::Instance().DebugChampionsLeague();
    auto& legs = world.GetChampionsLeague()->NowSeason->GetEliminationStage().Courses;
    for (int leg : {0, 1}) {
        BattleMiniData& match = legs.nth(size_t(leg)).value().BattleDic.begin().value();
        // The first leg ends 1:0 without penalties, the second 1:0 with 3:4 on penalties, so its
        // guest wins.
        match.BattleEnd({.SecondHalfGoal = 1, .ShootoutGoal = 3 * leg}, {.ShootoutGoal = 4 * leg});
        EXPECT_EQ(FixtureOf(match).winner, leg == 0 ? "home" : "away");
    }
    // Over both legs it is 1:1, and the guest of the second leg was host of the first. A tie names
    // its sides by the first leg, hence "home".
    EXPECT_EQ(KnockoutsOf(*world.GetChampionsLeague()).rounds[0].ties[0].winner, "home");
}

TEST_F(ResultsTest, OnlyTheBestFourOfATopDivisionQualifyForTheCup) {
    struct Case {
        int league, rank;
        const char* verdict;
    };
    // Fourth and fifth place are the two sides of the limit in league 1011. In league 1012 not
    // even first place is enough.
    for (auto [league, rank, verdict] :
         {Case{1011, 4, "Qualified"}, Case{1011, 5, "Not qualified"}, Case{1012, 1, "Not qualified"}}) {
        // The list only supplies some club of the league; its rank is then overwritten with the
        // one under test.
        ClubBase& club = *LeagueManager::Instance().GetDomesticLeague(league)->GetRankList(1).front();
        club.Rank = rank;
        UIController::Instance().OpenPanel(ScreenIds::ClubSeasonEndUI, ClubSeasonEndProperties{league, club.Id});
        Pass(0.3);
        EXPECT_THAT(reader.Texts(),
                    AllOf(Contains(club.Name), Contains(std::string("Continental Cup next season: ") + verdict)))
            << "league " << league << ", place " << rank;
    }
}

TEST_F(ResultsTest, TheKnockoutsScreenKnowsHisSideAndTheMatchForThirdPlace) {
    constexpr int NoTeam = -1;
    const CupBase& cup = *LeagueManager::Instance().GetWorldCupLeague();
    for (int own : {NoTeam, cup.NowSeason->GetEliminationStage().AllList.back()->Id()}) {
        Body().NationTeamId = own;
        UIController::Instance().OpenPanel(ScreenIds::EliminationStageBeginUI,
                                           EliminationStageBeginProperties{EliminationStageBeginType::WorldCup});
        Pass(0.3);
        // The count is compared with a bool, so there must be exactly one such button when he has
        // a side and none otherwise.
        EXPECT_EQ(std::ranges::count(reader.Buttons(), "Bring them on"), own != NoTeam);
        Press(own == NoTeam ? "All right" : "Bring them on");
        EXPECT_FALSE(IsShown(ScreenIds::EliminationStageBeginUI));
    }

    EliminationStageBase& stage = cup.NowSeason->GetEliminationStage();
    // Makes the match for third place the current round, so that the title has to name it with
    // both sides and the score.
    for (const auto& [id, round] : stage.Courses)
        if (round.RoundType == WCLRoundType::BRONZE_FINAL) stage.NowRoundId = id;
    FixtureLine match = FixtureOf(stage.GetRoundById(stage.NowRoundId)->BattleDic.begin()->second);
    EXPECT_THAT(KnockoutsOf(cup).nowTitle,
                testing::EndsWith(fmt::format("{} {} {}", match.homeName, match.score, match.awayName)));
}

TEST_F(ResultsTest, TheBracketNamesEachDayToComeOfTheContinentalCup) {
    const auto& cup = dynamic_cast<CupBase&>(*LeagueManager::Instance().GetLeague(LeagueType::CHAMPIONS_LEAGUE));
    auto days = [&] {
        std::vector<int> counts;
        // Dates stand one to a line, so the days are the line breaks plus one, and an empty text
        // means none.
        for (const EliminationRounds::Round& round : KnockoutsOf(cup).rounds)
            counts.push_back(round.dates.empty() ? 0 : 1 + int(std::ranges::count(round.dates, '\n')));
        return counts;
    };
    cup.NowSeason->BeginEliminationStage();
    EXPECT_THAT(days(), ElementsAre(2, 2, 2, 1));
    EliminationStageBase& stage = cup.NowSeason->GetEliminationStage();
    // Plays the first leg of the first round. Its day disappears from the bracket, 2 becoming 1,
    // while the later rounds keep theirs.
    stage.BattleByDate(stage.Courses.begin()->second.Time);
    EXPECT_THAT(days(), ElementsAre(1, 2, 2, 1));
}

TEST_F(ResultsTest, ABracketCanBeReadWhenPenaltiesHaveDecidedTiesOfTwoLegs) {
    const auto& cup = dynamic_cast<CupBase&>(*LeagueManager::Instance().GetLeague(LeagueType::CHAMPIONS_LEAGUE));
    cup.NowSeason->BeginEliminationStage();
    EliminationStageBase& stage = cup.NowSeason->GetEliminationStage();
    // Searched anew before each step, since playing a date changes which courses are still open.
    auto next = [&] {
        return std::ranges::find_if(stage.Courses, [](const auto& course) { return !course.second.IsPlayed(); });
    };
    while (next() != stage.Courses.end()) stage.BattleByDate(next()->second.Time);
    // Set only after the whole stage is played. Marking each match makes the bracket carry the
    // penalties in all ties, the fullest it can be, before the picture is checked for legibility.
    for (auto course = stage.Courses.begin(); course != stage.Courses.end(); ++course)
        for (BattleMiniData& match : course.value().BattleDic.Values()) match.InShootoutTime = true;
    UIController::Instance().OpenPanel(ScreenIds::FullScreenLeagueRankUI,
                                       LeagueRankProperties{LeagueType::CHAMPIONS_LEAGUE});
    Pass(5);
    const engine::ScreenBase& page = *UIController::Instance().GetScreenById(ScreenIds::FullScreenLeagueRankUI);
    EXPECT_THAT(Legible(display.Picture()).FaultsOf(page.Item()), testing::IsEmpty());
}

TEST_F(ResultsTest, ABracketHasItsButtonOnceTheRoundHasBeenToldOrSkipped) {
    // The telling can end by a press or by itself within four seconds. Either way the one button
    // must replace the other.
    for (bool isSkipped : {true, false}) {
        UIController::Instance().OpenPanel(ScreenIds::WorldCupEliminationUI);
        Pass(0.3);
        EXPECT_THAT(reader.Buttons(), AllOf(Contains("Show the result"), Not(Contains("Continue"))));
        if (isSkipped) Press("Show the result");
        else Pass(4);
        EXPECT_THAT(reader.Buttons(), AllOf(Contains("Continue"), Not(Contains("Show the result"))));
        Press("Continue");
        EXPECT_FALSE(IsShown(ScreenIds::WorldCupEliminationUI));
    }
}

TEST_F(ResultsTest, HisMatchComesBeforeWhatElseTheWorldCupHasBrought) {
    const CupBase& cup = *LeagueManager::Instance().GetWorldCupLeague();
    const std::vector<CupTeam*>& sides = cup.NowSeason->GetEliminationStage().AllList;
    User::Instance().BattleManager->CurBattle =
        std::make_unique<PlayerWCLBattle>(1, *sides[0]->Club, *sides[1]->Club, cup.Lid, cup.GetNowSeasonId(), 1);
    // Without points to spend the experience screen has no place in the queue, and the expected
    // list has none.
    Body().AssignedExpCount = 0;
    // Added in the opposite order to the one expected below, so the queue has to put the knockout
    // results before the new season by itself.
    ResultReports::Instance().AddSeasonBegin(SeasonBeginType::WorldCup);
    ResultReports::Instance().AddWCLEliminationResult();
    BattleResultUIManager& queue = BattleResultUIManager::Instance();
    queue.MakeBattleResultUIList();
    std::vector<std::string> screens;
    for (const BattleResultUIItem& item : queue.GetQueue()) screens.emplace_back(item.ScreenId);
    EXPECT_THAT(screens, ElementsAre("BattleDetailUI", "LeagueResultUI", "FullScreenLeagueRankUI",
                                     "WorldCupEliminationUI", "SeasonBeginUI"));
}

} // namespace
