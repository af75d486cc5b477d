/*
 * Follows a coach's working life: salary, trust of the board, dismissal, contracts, offers,
 * events, achievements and saving. Most tests write the state they need straight into board(), set
 * the last results with SetHistory, and then call the daily or weekly rule, often OnTimeChange or
 * OnWeekChange. Others play real turns with Turn(), which goes on to the next stop and finishes a
 * waiting match. Restart() and Kill() show what survives, so a test that needs pending work to be
 * saved lets the engine take a step before Kill().
 */
#include "career/events/Things.h"
#include "career/inbox/InboxMessages.h"
#include "career/results/ResultReports.h"
#include "coach/club/ClassOverLogic.h"
#include "coach/events/CoachGameEventManager.h"
#include "coach/honours/CoachUserHonorManager.h"
#include "coach/match/CoachBattleResult.h"
#include "coach/person/CoachUserModel.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "engine/Clock.h"
#include "persistence/SaveFolder.h"
#include "tests/AchievementWatch.h"
#include "tests/coach/CoachCareerTest.h"
#include "world/CareerPort.h"

using namespace Kickvale;

namespace {

// A test starts with a coach who already has a club, so Hire() is needed only after he has lost it
// or when he should arrive anew.
class CoachLifeTest : public CoachCareerTest {
protected:
    static CoachUserClubManager& board() { return *coach().ClubManager; }

    static void Turn() {
        Next();
        if (matches().IsWaiting()) {
            FirstHalf();
            SecondHalf();
        }
        // Keeps his energy up, so that a long run of turns does not leave him without any.
        if (coach().GetHP() < 50) coach().AddHPByAD();
        coach().ForceClearSeasonCd();
    }

    // Sets the results of the coach's last matches, the newest first.
    static void SetHistory(const std::vector<int>& results, double rating = 0) {
        // The history is replaced as a whole by writing it as a save and loading that. The matches
        // are booked for his current club, so he needs to have one when this is called.
        CoachUserBattleManagerSaveData data;
        for (int result : results) {
            CoachUserBattleHistory& match = data.HistoryList.emplace_back();
            match.UserClubId = coach().GetClubId();
            match.ResultType = result;
            match.UserScore = rating;
        }
        ILoadExtension::SaveData(data, false);
        ASSERT_TRUE(matches().LoadData());
    }

    static const BattleResultUIItem& Fire() { return ResultReports::Instance().Get(ResultSlot::ClubFire); }

    // The content of every file of the career.
    static std::map<std::string, std::string> ReadFiles() {
        // Both are asked to save first, so the files show the state in memory at this moment.
        CoachSession::Instance().SaveAll();
        AutoSave::Instance().SaveAll();
        std::map<std::string, std::string> files;
        for (const std::string& name : SaveFolder::Instance().List(std::to_string(coach().Id)))
            files[name] = SaveFolder::Instance().Read(name).value();
        return files;
    }
};

TEST_F(CoachLifeTest, HisSalaryRisesUpToTwoHundredMillion) {
    coach().GetClub()->TargetAchieve = true;
    coach().SetSalary(CoachConst::MAX_SALARY / 2);
    SetHistory(std::vector<int>(20, 1));
    // A call that succeeds also raises the salary. Four raises bring it from half the maximum to
    // exactly the maximum, and the fifth is refused.
    for (int year = 0; year < 4; ++year) EXPECT_TRUE(board().GetSalaryAdjustmentInfo(0)) << year;
    EXPECT_EQ(coach().GetSalary(), CoachConst::MAX_SALARY);
    EXPECT_FALSE(board().GetSalaryAdjustmentInfo(0));
    EXPECT_FALSE(board().CheckCanSalaryAdjustment());
}

TEST_F(CoachLifeTest, TheBoardDismissesHimForResultsOrTargetOrTrust) {
    // With the newest result first, {Drawn, Lost, Lost, Won} is a run of three matches without a
    // win, which the older victory ends.
    constexpr int Lost = -1, Drawn = 0, Won = 1, Stays = 0;
    struct Case {
        const char* what;
        std::vector<int> results; // the newest first
        int feeling;
        bool targetMet;
        int reason;
    } cases[] = {
        {"ten matches without a win are accepted", std::vector(10, Lost), 50, true, Stays},
        {"twenty matches without a win are too many", std::vector(20, Drawn), 100, true, Reason::FIRE_CONTINUE_LOSE},
        {"a missed target, three matches without a win", {Drawn, Lost, Lost, Won}, 0, false, Reason::FIRE_CLUBTARGET},
        {"with full trust three matches without a win are accepted", {Drawn, Lost, Lost, Won}, 100, false, Stays},
        {"without trust a draw is too little", {Drawn, Won}, 0, true, Reason::FIRE_GOODFEELING},
        {"without trust a win saves him", {Won, Lost, Lost, Lost}, 0, true, Stays},
    };
    while (!matches().CurBattle) Turn();
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        // An earlier case may have cost him his job.
        if (!coach().GetClub()) Hire();
        int clubId = coach().GetClubId();
        // Otherwise the report of an earlier dismissal would still be there and be taken for this
        // one.
        ResultReports::Instance().Clear();
        SetHistory(c.results);
        board().ClubGoodFeeling = c.feeling;
        board().LastSeasonTargetAchieve = c.targetMet;
        board().OnTimeChange(0);
        EXPECT_EQ(coach().GetClub() == nullptr, c.reason != Stays);
        EXPECT_EQ(Fire().CheckUIItem(), c.reason != Stays);
        if (Fire().CheckUIItem()) {
            EXPECT_EQ(std::any_cast<ClubFireProperties>(Fire().Data).Reason, c.reason);
            EXPECT_EQ(Messages().front().Type, MessageType::COACH_FIRE);
            EXPECT_TRUE(board().LastSeasonTargetAchieve) << "his next club has not seen him miss a target";
            // Twenty matches are enough to bring an event to a coach who may have one, so this
            // shows that it is held back and not just late.
            for (int week = 0; week < 20; ++week) CoachGameEventManager::Instance().TriggerUserGameEventBattleEnd();
            EXPECT_FALSE(CoachGameEventManager::Instance().UserGameEvent) << "would come before the dismissal's page";
        }
        // A club refuses him later only if it also had little trust left. He is dismissed with a
        // trust of 100 after twenty draws and is not on the list, but with a trust of 0 he is.
        EXPECT_EQ(board().BlackClubDic.contains(clubId), c.reason != Stays && c.feeling < 30);
        // Keeps one case's refusal from affecting the next.
        board().BlackClubDic.clear();
    }
    EXPECT_TRUE(board().WasFired);
}

TEST_F(CoachLifeTest, AFirstClubMayLoseItsPatienceBeforeASeasonWasJudged) {
    constexpr int Lost = -1;
    while (!matches().CurBattle) Turn();
    // LastSeasonTargetAchieve is left as it is at the start of a career. With no trust, three
    // defeats are then enough, and the reason given is the target.
    board().ClubGoodFeeling = 0;
    SetHistory({Lost, Lost, Lost});
    board().OnTimeChange(0);
    ASSERT_TRUE(Fire().CheckUIItem());
    EXPECT_EQ(std::any_cast<ClubFireProperties>(Fire().Data).Reason, Reason::FIRE_CLUBTARGET);
}

// The board that dismissed him must not count the same defeats again.
TEST_F(CoachLifeTest, HisRunsBeginAnewWhenHeComesBackToAClub) {
    constexpr int Lost = -1, Won = 1;
    const int clubId = coach().GetClubId();
    auto losses = [=] { return matches().GetInClubContinueNotWinCount(clubId); };
    auto wins = [=] { return matches().GetInClubWinCount(clubId, 20); };
    // One match short of the twenty that lead to a dismissal.
    SetHistory(std::vector(19, Lost));
    Restart();
    EXPECT_EQ(losses(), 19);
    board().ClearClub();
    // The same club has to take him back, or the old defeats would not count for another reason.
    ASSERT_EQ(Hire().Id, clubId);
    EXPECT_EQ(losses(), 0);
    while (matches().GetHistory().size() == 19) Turn();
    Restart();
    // Whatever the result of the one new match, exactly one of the two counts must be 1. A draw is
    // counted among the matches without a win.
    EXPECT_EQ(losses() + wins(), 1);

    SetHistory(std::vector(5, Won));
    EXPECT_EQ(wins(), 5);
    board().ClearClub();
    Hire();
    EXPECT_EQ(wins(), 0);
    EXPECT_EQ(matches().GetContinueWinBattleScore(clubId, 5), 0) << "nobody else wants him for these wins";
}

TEST_F(CoachLifeTest, TheBoardWarnsEveryWeekWhileARunWithoutAWinStands) {
    // Pairs of a run without a win and the warnings it brings in a week. Runs of 7 and 10 bring
    // one, their neighbours none.
    for (auto [run, warnings] : {std::pair(6, 0u), {7, 1u}, {8, 0u}, {10, 1u}, {11, 0u}}) {
        SetHistory(std::vector(static_cast<size_t>(run), -1));
        // The second week has the same history, so a warning must come again although no match was
        // played in between.
        for (int week = 0; week < 2; ++week) {
            size_t before = Messages().size();
            ClassOverLogic::SendMessage();
            EXPECT_EQ(Messages().size() - before, warnings) << run << " matches, week " << week;
        }
    }
}

TEST_F(CoachLifeTest, AMissedTargetCostsTrustAndCanCostTheJobOnTheSameDay) {
    constexpr int Lost = -1;
    while (!matches().CurBattle) Turn();
    Hire(); // he came today
    board().ClubGoodFeeling = 30;
    SetHistory({Lost, Lost, Lost});
    // Besides taking the last 30 points of trust, this marks the target as missed. Both are needed
    // for the dismissal below, since the run is only three matches long.
    board().Board.ClubSeasonTargetAchieve(false);
    EXPECT_EQ(board().ClubGoodFeeling, 0);
    board().OnTimeChange(0);
    EXPECT_FALSE(coach().GetClub());
}

TEST_F(CoachLifeTest, ADismissedCoachIsPaidForEachYearAndWhoSellsHisSquadIsRefusedForEver) {
    coach().SetSalary(CoachConst::MAX_SALARY);
    struct Case {
        int days, salaries;
    };
    // Four salaries, and four more for each year begun: 365 days count as one year and give 8, 366
    // days count as two and give 12, and 3650 days are ten years and give 4 * 11 = 44.
    for (auto [days, salaries] : {Case{0, 4}, Case{1, 8}, Case{365, 8}, Case{366, 12}, Case{3650, 44}}) {
        board().CurClubStartTime = GameTime::NowTime - int64_t{days} * GameConst::DAY;
        // Widened before the multiplication, because 44 salaries of 200 million are more than 32
        // bits can hold.
        EXPECT_EQ(board().Board.GetFireDamage(), int64_t{salaries} * CoachConst::MAX_SALARY) << days;
    }

    // A coach who sells his whole squad gets no new offer. Those that he has stay open, except that of his own club.
    auto isOpen = [](const auto& offer) { return offer.second.State == ContractState::INIT; };
    // Two targets met and a contract that ends within a week make his own club offer a renewal.
    // With offer 7 from another club, two are open.
    for (int year = 0; year < 2; ++year) board().Board.ClubSeasonTargetAchieve(true);
    board().CurContractEndTime = GameTime::NowTime + GameConst::WEEK;
    board().CurContractStartTime -= GameConst::YEAR;
    board().OnTimeChange(0);
    board().ContractDic[7] = {.Id = 7, .ClubId = Clubs().back()->Id};
    ASSERT_EQ(std::ranges::count_if(board().ContractDic, isOpen), 2);
    double money = coach().GetMoney();
    // A copy, because sales and the dismissal may change the club's own list while the loop runs.
    std::vector<CoachNPCPlayer*> squad = coach().GetClub()->CoachNpcPlayers;
    for (CoachNPCPlayer* player : squad)
        if (coach().GetClub()) board().Transfers.SellPlayer(player->GetID(), 1);
    EXPECT_FALSE(coach().GetClub());
    // The start date is still that of the last case above, 3650 days ago, hence 44 salaries.
    // Nothing from the sales reaches the coach himself.
    EXPECT_EQ(coach().GetMoney() - money, 44.0 * CoachConst::MAX_SALARY);
    EXPECT_EQ(board().BlackClubDic.size(), Clubs().size());
    // Every club is on the blacklist now, so no offer is added. Only number 7 is left, because the
    // renewal went with the job.
    board().Offers.TriggerContractForNew();
    EXPECT_EQ(std::ranges::count_if(board().ContractDic, isOpen), 1);
    board().AgreeContract(7);
    EXPECT_TRUE(coach().GetClub());
}

TEST_F(CoachLifeTest, AfterHisLastDayACoachNeitherSellsNorBuysFootballers) {
    CoachClub& club = *coach().GetClub();
    CoachNPCPlayer& man = *Clubs()[1]->CoachNpcPlayers.front();
    // Made before the clock moves, so that only the date can be the reason for the refusal.
    PlayerDeal& offer = market().CreateDeal(PlayerDealType::Normal, man, 1);
    GameTime::SetTime(CoachConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER));
    EXPECT_FALSE(board().Transfers.DoPlayerDeal(offer));
    const double money = coach().GetMoney();
    // Goes through the club's own list without a copy, as no sale is expected to change it.
    for (const CoachNPCPlayer* player : club.CoachNpcPlayers) board().Transfers.SellPlayer(player->GetID(), 1);
    EXPECT_EQ(market().GetClubShelvesPlayerCount(club.Id), 0);
    EXPECT_EQ(coach().GetMoney(), money) << "his heir must not live on a dismissal";
}

// Older versions noted the day on which a club would forgive a coach who had sold his squad.
TEST_F(CoachLifeTest, OnlyClubsThatRefuseHimForEverStayOnTheBlacklistOfAnOlderSave) {
    board().BlackClubDic[1] = 1;
    board().BlackClubDic[2] = 27'700;
    Restart();
    // The value 1 stands for a refusal that does not end. The entry with a day is dropped on
    // loading.
    EXPECT_EQ(board().BlackClubDic, (Tavo::OrderedMap<int, int>{{1, 1}}));
}

TEST_F(CoachLifeTest, OnHisLastDayACoachGetsNoTargetNoOfferAndNoWarning) {
    const ResultReports& reports = ResultReports::Instance();
    // Takes the same steps on an ordinary day and on the last one. The first round proves that
    // they do bring a target, an offer and a warning, so their absence in the second is due to the
    // date.
    for (bool isLast : {false, true}) {
        if (isLast) GameTime::SetTime(CoachConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER));
        ResultReports::Instance().Clear();
        board().ContractDic.clear();
        board().Board.ClubSeasonTargetAchieve(true);
        board().Board.ClubSeasonTargetAchieve(true);
        board().CurContractEndTime = GameTime::NowTime + GameConst::WEEK;
        board().GetLeague()->NowSeason->State = SeasonState::END;
        leagues().DoSeasonBegin();
        board().DoClubTarget();
        board().OnTimeChange(0);
        EXPECT_NE(reports.Get(ResultSlot::SeasonBegin).CheckUIItem(), isLast);
        EXPECT_NE(reports.Get(ResultSlot::ClubTarget).CheckUIItem(), isLast);
        EXPECT_EQ(board().ContractDic.empty(), isLast);
        EXPECT_EQ(board().CheckCanJobHopping() == Reason::JOBHOPPING_ERROR_RETIRED, isLast);
        // With no trust left a warning is due.
        board().ClubGoodFeeling = 0;
        const size_t letters = Messages().size();
        ClassOverLogic::SendMessage();
        EXPECT_EQ(Messages().size() == letters, isLast);
    }
}

TEST_F(CoachLifeTest, AContractIsRenewedInItsLastFourWeeks) {
    int clubId = coach().GetClubId(), salary = coach().GetSalary();
    int64_t came = board().CurClubStartTime, end = board().CurContractEndTime;
    EXPECT_EQ(end - GameTime::NowTime, 2 * GameConst::YEAR);
    // One tick too early: four weeks and one tick are left, so there is no renewal yet. The next
    // day falls within the four weeks.
    GameTime::SetTime(end - 4 * GameConst::WEEK - 1);
    for (int year = 0; year < 2; ++year) board().Board.ClubSeasonTargetAchieve(true);
    // The id of an open renewal, or 0 if there is none.
    auto offer = [&] {
        auto found = std::ranges::find_if(board().ContractDic, [&](const auto& entry) {
            return entry.second.Type == ContractType::RENEWAL && entry.second.State == ContractState::INIT;
        });
        return found == board().ContractDic.end() ? 0 : found->first;
    };
    board().OnTimeChange(1);
    EXPECT_EQ(offer(), 0);
    GameTime::NewDay();
    board().OnTimeChange(1);
    ASSERT_NE(offer(), 0);
    board().ClubGoodFeeling = 40;
    board().AgreeContract(offer());
    // A renewal keeps the day on which he came, so his years at the club go on counting. Trust,
    // salary and the end of the contract do change.
    EXPECT_EQ(std::pair(coach().GetClubId(), board().CurClubStartTime), std::pair(clubId, came));
    EXPECT_EQ(board().ClubGoodFeeling, 100);
    EXPECT_GT(coach().GetSalary(), salary);
    EXPECT_EQ(board().CurContractEndTime, GameTime::NowTime + 2 * GameConst::YEAR);

    // This time the coach has not met his targets.
    GameTime::SetTime(board().CurContractEndTime - GameConst::DAY);
    // The targets met before the renewal do not count for the new contract, so the club refuses.
    board().OnTimeChange(1);
    EXPECT_EQ(offer(), 0);
    EXPECT_EQ(Messages().front().Type, MessageType::REFUSE_RENEW);
    GameTime::SetTime(board().CurContractEndTime + 1);
    board().OnTimeChange(1);
    EXPECT_FALSE(coach().GetClub());
    EXPECT_EQ(coach().GetSalary(), 0);
    EXPECT_EQ(board().GetMostLastingClubName(), CoachClubManager::Instance().GetClub(clubId)->Name);

    // Clubs that fit the coach's level make offers, which lapse after some weeks.
    board().OnWeekChange();
    ASSERT_FALSE(board().ContractDic.empty());
    // Followed by its id, since later weeks can add other offers.
    int letter = board().ContractDic.begin()->first;
    for (int week = 0; week < 5; ++week) {
        GameTime::SetTime(GameTime::NowTime + GameConst::WEEK);
        board().OnWeekChange();
    }
    EXPECT_FALSE(board().GetContract(letter));
}

TEST_F(CoachLifeTest, OnlyWeeksInARowWithoutAClubEndHisCareer) {
    board().FireTimes = 20; // nobody makes him an offer
    auto look = [](int weeks) {
        while (weeks-- > 0) board().OnWeekChange();
        return board().HasLostJob();
    };
    board().ClearClub();
    // Eight weeks and the eleven below would be more than enough if they were added up. Hiring in
    // between starts the count again, so only the twelfth week in a row ends the career.
    EXPECT_FALSE(look(8));
    Hire();
    board().ClearClub();
    EXPECT_FALSE(look(11));
    EXPECT_TRUE(look(1));
}

TEST_F(CoachLifeTest, DismissalsCountAgainstOffersUntilTheCareerIsOpenedAgain) {
    coach().GetClub()->CoachLeave();
    board().FireTimes = 6;
    board().OnWeekChange();
    // A week without an offer counts as lost. The new target on the first of August must not reset
    // that count.
    EXPECT_EQ(board().ContinueLostJob, 1);
    EXPECT_TRUE(board().ContractDic.empty());
    board().DoClubTarget(); // as on the first of August
    board().OnWeekChange();
    EXPECT_EQ(board().ContinueLostJob, 2);
    Restart();
    // The weeks are saved, but the dismissals set above no longer hold offers back, so the next
    // week brings one and the count returns to zero.
    EXPECT_EQ(board().ContinueLostJob, 2);
    board().OnWeekChange();
    EXPECT_EQ(board().ContinueLostJob, 0);
    EXPECT_FALSE(board().ContractDic.empty());
}

TEST_F(CoachLifeTest, FiveWinsInARowBringAnOfferOnlyWithGoodRatings) {
    size_t offers = board().ContractDic.size();
    for (int rating : {4, 10}) {
        SetHistory(std::vector(5, 1), rating);
        board().Offers.TriggerContractPoaching();
        // The comparison adds 1 for the good rating and 0 for the poor one, though the wins are
        // the same.
        EXPECT_EQ(board().ContractDic.size(), offers + (rating == 10)) << rating;
    }
}

TEST_F(CoachLifeTest, AClubMakesOneOfferAtATime) {
    board().ClearClub();
    for (int time = 0; time < 30; ++time) board().Offers.TriggerContractForNew();
    std::set<int> clubs;
    for (const auto& [id, offer] : board().ContractDic) clubs.insert(offer.ClubId);
    // A set drops repeated clubs, so equal sizes mean that no club has two offers open after
    // thirty tries.
    EXPECT_EQ(clubs.size(), board().ContractDic.size());
}

TEST_F(CoachLifeTest, ANewCoachKeepsTheMenWhomHisClubWantedToSell) {
    // Picks the second club if the first is the coach's own, and otherwise the first.
    CoachClub& next = *Clubs()[Clubs()[0] == coach().GetClub()];
    next.Trade.SellPlayers(3);
    int id = next.Id;
    auto onSale = [&] { return MarketManager::Instance().GetClubShelvesPlayerCount(id); };
    ASSERT_GT(onSale(), 0);
    Restart();
    board().ContractDic[1] = {.Id = 1, .Salary = 5000, .ClubId = id};
    board().AgreeContract(1);
    // Lets the engine do its pending work, so that the new job is saved before the program is
    // killed.
    engine::Step(0);
    Kill();
    EXPECT_EQ(coach().GetClubId(), id);
    EXPECT_EQ(onSale(), 0);
}

TEST_F(CoachLifeTest, OfTwentyMatchesOneBringsAnEventThatCanBeAnswered) {
    CoachGameEventManager& events = CoachGameEventManager::Instance();
    int matches = 0;
    // Counts the matches until an event comes, and fails if twenty have not brought one.
    for (; !events.UserGameEvent; ++matches) {
        ASSERT_LT(matches, 20);
        ResultReports::Instance().Clear();
        events.TriggerUserGameEventBattleEnd();
    }
    EXPECT_TRUE(ResultReports::Instance().Get(ResultSlot::RandomEvent).CheckUIItem());
    events.ChooseUserGameEvent(events.UserGameEvent->GetChooseList().front()->id);
    EXPECT_FALSE(events.UserGameEvent);
    EXPECT_EQ(Messages().front().Type, MessageType::USER_GAME_EVENT);

    int learnt = 0;
    for (int week = 0; week < 20; ++week) {
        events.TriggerUserGameEventWeek();
        // A week brings either an event or a message that nothing happened. The weeks without an
        // event are counted here and compared with the messages at the end.
        learnt += !events.UserGameEvent;
        // An event left open would stand in the way of the next week's draw.
        events.ClearUserGameEvent();
    }
    EXPECT_EQ(std::ranges::count(Messages(), MessageType::COACH_NOTHING_HAPPENED, &UserMessage::Type), learnt);
}

TEST_F(CoachLifeTest, TheTrustThatAnEventCostsStaysLostAfterARestart) {
    engine::Step(0);
    int before = board().ClubGoodFeeling;
    Things::Create(ThingType::COACH_CLUB_GOOD_FEELING, 7)->Cost();
    // The loss has to be written before Kill, which does not give the program time to end
    // properly.
    engine::Step(0);
    Kill();
    EXPECT_EQ(board().ClubGoodFeeling, before - 7);
}

TEST_F(CoachLifeTest, AnAchievementComesInTheTurnThatReachesIt) {
    AchievementWatch watch(AchievementModel::Coach);
    CareerPort::Current().KaiguaBuffCount = 1000; // he wins nearly every match
    const int64_t end = GameTime::NowTime + 3 * GameConst::YEAR;
    // The contract outlasts the three years, so that he cannot lose his club by its end.
    board().CurContractEndTime = end + GameConst::YEAR;
    while (GameTime::NowTime < end) {
        Turn();
        CoachBattleClub* own = matches().CurBattle ? Match().GetUserClub() : nullptr;
        CoachBattleClub* opponent = own ? Match().GetOpponentClub(own->Id()) : nullptr;
        CoachBattleResult result;
        // Gives the watch the figures of the match just played. In a turn without a match it gets
        // empty arguments instead.
        if (own) result = {own, opponent, double(own->BallControl), double(opponent->BallControl)};
        watch.CheckTurn(coach().GetClubId(), own ? Tavo::EventArgs(&result) : Tavo::EventArgs());
        ASSERT_TRUE(coach().GetClub());
        for (CoachNPCPlayer* player : coach().GetClub()->CoachNpcPlayers) player->ClearStatus(); // they are never tired
    }
    EXPECT_GT(watch.CountRisen(), 12u);
}

// Prices follow the ratings.
TEST_F(CoachLifeTest, RatingsCountTheLastMatchAndGoWithAManToHisNextClub) {
    while (coach().GetClub()->GetTotalBattleCount() < 3) Turn();
    for (const CoachNPCPlayer* man : coach().GetClub()->CoachNpcPlayers)
        EXPECT_EQ(man->SeasonAvgScore, man->CountAvgScore()) << man->Name();

    CoachClub& abroad = *Clubs()[30];
    ASSERT_NE(abroad.LeagueId, coach().GetClub()->LeagueId);
    // The best rating abroad is the one most likely to fall when it is counted anew.
    CoachNPCPlayer* newcomer = *std::ranges::max_element(abroad.CoachNpcPlayers, {}, &CoachNPCPlayer::SeasonAvgScore);
    const int id = newcomer->GetID();
    const float rating = newcomer->SeasonAvgScore;
    ASSERT_GT(rating, 5);
    CoachPlayerManager::Instance().PlayerChangeClub(*newcomer, *coach().GetClub());
    Restart();
    newcomer = CoachPlayerManager::Instance().GetNpcPlayer(id);
    // Moving and reloading must not recount the rating, because his new league has no matches of
    // his yet.
    EXPECT_EQ(newcomer->SeasonAvgScore, rating);
    while (coach().GetClub()->GetTotalBattleCount() < 4) Turn();
    EXPECT_LT(newcomer->SeasonAvgScore, rating) << "his matches for another club count no more";
}

// Kills the program after every turn, and compares the saved files.
TEST_F(CoachLifeTest, TheWholeCareerIsSavedAfterEveryTurn) {
    int seasons = 0, lastYear = GameTime::GetYearInt();
    for (int turn = 0; turn < 75 && !HasFailure(); ++turn) {
        Turn();
        seasons += std::exchange(lastYear, GameTime::GetYearInt()) != lastYear;
        if (coach().GetClub()) {
            int64_t days = (GameTime::NowTime - board().CurClubStartTime) / GameConst::DAY;
            EXPECT_EQ(board().NowClubTime, days);
        }
        // ReadFiles saves before it reads. The first set is therefore the state in memory, the
        // second the same state after it was loaded and written again, so a value lost in loading
        // shows up as a difference.
        std::map<std::string, std::string> before = ReadFiles();
        std::string today = GameTime::GetNowTimeDate();
        // Guards against comparing two nearly empty folders.
        EXPECT_GT(before.size(), 15u);
        Kill();
        ASSERT_EQ(GameTime::GetNowTimeDate(), today);
        std::map<std::string, std::string> after = ReadFiles();
        // A file that is gone reads as empty here and so differs from one with content.
        // EXPECT_TRUE keeps a failure short, as it prints the day and the name but not both
        // contents.
        for (const auto& [name, content] : before) EXPECT_TRUE(after[name] == content) << today << " " << name;
        EXPECT_EQ(after.size(), before.size());
    }
    EXPECT_GT(seasons, 0);
}

// No rule is known to fail, so this calendar does it.
TEST_F(CoachLifeTest, ATurnThatFailsIsReportedAndSavedTogetherWithItsDate) {
    struct FailingCalendar : CoachTimeManager {
        engine::Routine<> PlayDay() override {
            // A change made before the failure, to show that what the turn had already done is
            // saved with the new date.
            coach().AddMoney(5);
            // The co_return below is not reached, but it makes this function a coroutine. The
            // exception is therefore raised while the routine runs, where the calendar can catch
            // it, and not by the call itself.
            throw std::runtime_error("a rule has failed");
            co_return;
        }
    } failing;
    Turn();
    std::vector<std::string> opened;
    Tavo::EventListeners events;
    events.On(EventConfig::UIOpenPanel,
              [&](const Tavo::EventArgs& args) { opened.push_back(args.Get<std::string>(0)); });
    const std::string before = GameTime::GetNowTimeDate();
    failing.Next();
    engine::StepUntil([&] { return !failing.IsRunning(); });
    // One more step after the routine has ended lets the saving finish before Kill.
    engine::Step(0);
    EXPECT_THAT(opened, testing::ElementsAre(ScreenIds::TipsUI));
    events.Clear();
    const std::pair after(GameTime::GetNowTimeDate(), coach().GetMoney());
    // The failed turn keeps the new date. If it fell back to the old one, the coach would run into
    // the same failure again with money already added.
    EXPECT_GT(after.first, before);
    Kill();
    EXPECT_EQ(std::pair(GameTime::GetNowTimeDate(), coach().GetMoney()), after);
}

} // namespace
