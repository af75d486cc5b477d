/*
 * Checks the footballer's dealings with clubs: offers, signing, renewal, asking to leave, rises,
 * retirement and the end of a season. Tests prepare a state with FirstGiveClub, Played and Pass,
 * call one trigger of the club manager, and read ContractDic, the messages or the salary. Where
 * chance decides, a trigger is repeated many times and its share compared with the expected one.
 * FirstGiveClub has to come before Played, because the matches are stored with the present club
 * and season.
 */
#include "career/results/ResultReports.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "player/club/UserClubManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserStatisticsManager.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"
#include "tests/FullWallet.h"
#include "tests/player/CareerTest.h"

#include <set>

using namespace Kickvale;

namespace {

// Goes into the history entries as their first field; they all share it, as these tests tell
// matches apart by club, season and rating.
constexpr int FirstMatch = 1;

// The constructor sets up a league season, which Season, Played and the tests of rises and
// promotions read through the club's league.
class ClubTest : public CareerTest {
protected:
    ClubTest() { LeagueManager::Instance().InitLeaguesSeason(); }

    // Sets the footballer's newest league matches: all for his present club, with these ratings.
    void Played(std::vector<double> scores) {
        // Starts from empty data, so a call replaces the matches of the call before. The poaching
        // cases rely on this: four tens after an earlier case must count as four matches.
        BattleSaveData data;
        for (double score : scores)
            data.HistoryList.push_back({FirstMatch, Season(), 0, clubs.GetClubId(), score, BattlePlayerState::FIRST});
        user.BattleManager->LoadData(data);
    }
    // Gives 0 without a league, so that Played can also be called for a footballer who has no
    // club.
    int Season() { return clubs.GetLeague() ? clubs.GetLeague()->GetNowSeasonId() : 0; }
    void Played(size_t matches, double score) { Played(std::vector<double>(matches, score)); }

    void Pass(int days) {
        // Moves the clock in one jump and tells the club manager alone. No week change is
        // triggered, and a test that needs the letters brought up to date calls the message
        // manager itself.
        GameTime::SetTime(GameTime::NowTime + int64_t{days} * GameConst::DAY);
        clubs.OnTimeChange(days);
    }
    int CountMessages(int type) {
        return static_cast<int>(std::ranges::count(user.MessageManager->MessageList, type, &UserMessage::Type));
    }
    int CountOffers(int type) {
        int count = 0;
        // Offers are counted whatever their state: a refused renewal still counts until it is
        // removed from ContractDic.
        for (const auto& [id, offer] : clubs.ContractDic) count += offer.Type == type;
        return count;
    }
    // ContractDic must not be empty. The result refers to an entry in it, so copy the offer before
    // a call that may change the dictionary.
    const Contract& LastOffer() { return clubs.ContractDic.back().second; }

    UserClubManager& clubs = *user.ClubManager;
};

// The clubs that want the footballer depend on his level. How many of them make an offer depends on the occasion.
TEST_F(ClubTest, OffersComeFromClubsOfHisLevelAndSomeAreKeener) {
    struct Case {
        int type;
        std::function<bool(const Club&)> isKeen;
        double times; // as likely as other clubs; 0: only these make offers
    };
    auto inCountry = [](std::set<int> countries) {
        // Captures by copy, because the returned function outlives the parameter countries.
        return [=](const Club& club) { return countries.contains(club.Country()); };
    };
    // Captures by reference and reads the present club at the time of the call, so it follows each
    // FirstGiveClub. It must not be called while he has no club.
    auto inHisLeague = [&](const Club& club) { return club.LeagueId == clubs.Club->LeagueId; };
    const Case cases[] = {
        {ContractType::IN_FREE, inCountry({CountryType::Germany}), 2},
        {ContractType::FIRST_MVP, inCountry({CountryType::Germany, CountryType::France}), 0},
        {ContractType::POACHING, inHisLeague, 2},
        {ContractType::JOB_HOPPING, inHisLeague, 2},
    };
    for (int level : {1, 30, 50, 80}) {
        user.AbilityManager->DevUpAbilityToLevel(0, level);
        int grade = ClubManager::Instance().GetClubGradeListByLevel();
        for (const Case& test : cases) {
            SCOPED_TRACE(testing::Message() << "level " << level << ", offer " << test.type);
            // Offers in free are drawn while he has no club; the other occasions need one.
            if (test.type != ContractType::IN_FREE) clubs.FirstGiveClub();
            std::vector<Club*> all = ClubManager::Instance().GetPlayerContractClubList(clubs.GetClubId());
            ASSERT_GT(all.size(), 3u);
            double keen =
                static_cast<double>(std::ranges::count_if(all, [&](Club* club) { return test.isKeen(*club); }));
            double others = static_cast<double>(all.size()) - keen;
            // Share of draws that should fall on keen clubs. With 5 keen clubs among 20 and times
            // 2 it is 2 × 5 / (2 × 5 + 15) = 0.4; with times 0 the other clubs are left out and it
            // is 1.
            double expected = test.times == 0 ? 1 : test.times * keen / (test.times * keen + others);
            int keenOffers = 0;
            constexpr int Draws = 4000;
            for (int draw = 0; draw < Draws; ++draw) {
                const Club& club = *clubs.GetContractInterestedClub(test.type, 1).at(0);
                EXPECT_EQ(club.GetConfig()->Grade, grade);
                EXPECT_NE(&club, clubs.Club);
                keenOffers += test.isKeen(club);
            }
            // With 4000 draws the standard deviation of the share is at most about 0.008, so 0.03
            // leaves room for chance but still shows a wrong weight.
            EXPECT_NEAR(static_cast<double>(keenOffers) / Draws, expected, 0.03);
            // Makes him free again, which the first case of the next level needs.
            clubs.ClearClub();
        }
    }
}

TEST_F(ClubTest, AFreeFootballerHearsFromNewClubsEveryWeekUntilTheOffersLapse) {
    std::set<int> asked;
    for (int week = 1; week <= 4; ++week) {
        size_t before = clubs.ContractDic.size();
        clubs.OnWeekChange();
        // The difference counts the new offers correctly only while no old one lapses, which holds
        // for these four weeks.
        size_t made = clubs.ContractDic.size() - before;
        EXPECT_TRUE(made == 1 || made == 2) << made;
        for (const auto& [id, offer] : clubs.ContractDic) asked.insert(offer.ClubId);
        // asked holds club ids without duplicates, so the sizes differ as soon as one club appears
        // in two offers.
        EXPECT_EQ(asked.size(), clubs.ContractDic.size()) << "no club may make two offers";
        Pass(7);
    }
    EXPECT_TRUE(clubs.RedPointNotice);
    int first = clubs.ContractDic.front().first;
    for (const auto& [id, offer] : clubs.ContractDic) {
        EXPECT_TRUE(clubs.RedPointNotice) << "the red point must stay while an offer is open";
        // Refusing must keep the entry in ContractDic, since the loop is still walking through it.
        // The red point may go out only with the last refusal.
        clubs.RefuseContract(id);
    }
    EXPECT_FALSE(clubs.RedPointNotice);
    clubs.OnWeekChange(); // after 28 days the first offers are valid for one more day
    EXPECT_TRUE(clubs.GetContract(first));
    // Day 35: the first offer, still found on day 28, must now be gone after the week change.
    Pass(7);
    clubs.OnWeekChange();
    EXPECT_FALSE(clubs.GetContract(first));
}

TEST_F(ClubTest, FiveGoodMatchesInARowMayBringAnOffer) {
    struct Case {
        std::vector<double> scores;
        int percent;
    };
    // The first case averages 8.4 and has a chance of 20 percent, five tens have 100; both fit
    // (average − 8) / 2. One rating of 7.9, or only four matches, leaves no chance at all.
    const Case cases[] = {
        {{8.0, 8.2, 9.0, 8.5, 8.3}, 20},
        {{10, 10, 10, 10, 10}, 100},
        {{8.0, 8.2, 9.0, 8.5, 7.9}, 0},
        {{10, 10, 10, 10}, 0},
        {{}, 0},
    };
    clubs.FirstGiveClub();
    for (const Case& test : cases) {
        Played(test.scores);
        int offers = 0;
        for (int match = 0; match < 2000; ++match) {
            // Without this, an offer from an earlier round would be counted again.
            clubs.ContractDic.clear();
            clubs.TriggerContractPoaching();
            offers += CountOffers(ContractType::POACHING);
        }
        // 2000 rounds divided by 20 give percent: 400 offers are 20. The deviation there is about
        // 0.9 points, so 3 is a wide enough margin.
        EXPECT_NEAR(offers / 20.0, test.percent, 3);
    }

    CareerPort::Current().FirstMvpBuff = true; // the first award brings an offer of its own
    clubs.ContractDic.clear();
    clubs.TriggerContractPoaching();
    EXPECT_GE(CountOffers(ContractType::FIRST_MVP), 1);
    // The trigger must use the buff up, or the next match would bring the same offers again.
    EXPECT_FALSE(user.BattleManager->FirstMvpBuff());
    EXPECT_TRUE(user.BattleManager->FirstMvpFlag);
}

TEST_F(ClubTest, AContractIsSignedOnceAndMovesHimToItsClub) {
    clubs.FirstGiveClub();
    Club* first = clubs.Club;
    // Long enough to be allowed to ask for a move, and the length of stay that the second club has
    // to beat below.
    Pass(100);
    // Set to something other than 0, so that the reset on signing can be seen.
    clubs.ContinuousWinCount = 5;
    Played(3, 9);
    clubs.TriggerContractJobHopping();
    ASSERT_EQ(clubs.ContractDic.size(), 3u);
    EXPECT_EQ(clubs.ClubGoodFeeling, 50);

    // A copy, because AgreeContract may change the entry that LastOffer refers to.
    Contract offer = LastOffer();
    Listen(EventConfig::AgreeContract);
    clubs.AgreeContract(offer.Id);
    // Signing the same offer again, another offer of the same day or an unknown id must do
    // nothing: the event is counted once and the club stays that of the first signing.
    clubs.AgreeContract(offer.Id);
    clubs.AgreeContract(clubs.ContractDic.front().first);
    clubs.AgreeContract(12345);
    EXPECT_EQ(Count(EventConfig::AgreeContract), 1);
    EXPECT_EQ(clubs.GetClubId(), offer.ClubId);
    EXPECT_EQ(user.Model->Salary, offer.Salary);
    EXPECT_EQ(clubs.Club->GetPlayer(user.Model->Id), user.Model.get());
    // The old club must let go of him as well, or he would be listed in two clubs.
    EXPECT_EQ(first->GetPlayer(user.Model->Id), nullptr);
    EXPECT_EQ(std::tuple(clubs.ClubGoodFeeling, clubs.ContinuousWinCount, clubs.NowClubTime), std::tuple(100, 0, 0));
    EXPECT_EQ(clubs.CurContractEndTime, GameTime::NowTime + 730 * GameConst::DAY);
    EXPECT_FALSE(clubs.RedPointNotice);

    // The club where the footballer stayed longest is remembered, also after he has left it.
    Pass(99);
    EXPECT_EQ(clubs.GetMostLastingClubName(), first->Name);
    // 99 + 2 = 101 days, one more than the 100 days at the first club.
    Pass(2);
    EXPECT_EQ(clubs.GetMostLastingClubName(), clubs.GetClubName());
    // Asked twice, to show that the question itself does not change the answer.
    EXPECT_EQ(clubs.GetMostLastingClubName(), clubs.GetClubName());
}

TEST_F(ClubTest, AClubRenewsOnlyWithAFootballerWhoPlays) {
    struct Case {
        size_t matches;
        int percent;
    };
    const int64_t firstDay = GameTime::NowTime;
    // The 83 percent for 10 matches fits 10 / 12; from 12 matches on renewal is certain, and 8 are
    // too few for any chance.
    for (const Case& test : {Case{8, 0}, {10, 83}, {12, 100}, {20, 100}}) {
        int renewed = 0;
        for (int time = 0; time < 200; ++time) {
            // Goes back to the same day in each round, so that 200 contracts of about two years do
            // not move the calendar out of the seasons.
            GameTime::SetTime(firstDay);
            clubs.ContractDic.clear();
            clubs.FirstGiveClub();
            Played(test.matches, 5);
            // Day 701 must bring nothing. Day 702, which is 28 days before the end of a contract
            // of 730 days, brings the club's decision.
            Pass(701);
            EXPECT_EQ(clubs.ContractDic.size(), 0u);
            Pass(1);
            renewed += CountOffers(ContractType::RENEWAL);
            clubs.ClearClub();
        }
        // 200 rounds divided by 2 give percent. At 83 percent the deviation is about 2.7 points,
        // so 8 allows for three of them.
        EXPECT_NEAR(renewed / 2.0, test.percent, 8) << test.matches << " matches";
    }

    clubs.ContractDic.clear();
    // The rounds above added to his time at this club; the 731 days expected below must come from
    // one stay.
    clubs.ClubStayTime.clear();
    clubs.FirstGiveClub();
    Played(20, 5);
    Pass(702);
    clubs.Club->UserLeave(*user.Model);
    clubs.LoadData(clubs.PackData()); // the offer is saved
    Pass(1);
    ASSERT_EQ(CountOffers(ContractType::RENEWAL), 1);
    Pass(7);
    // Pass does not reach the message manager, so the letters are brought up to date by hand.
    user.MessageManager->OnTimeChange();
    EXPECT_EQ(CountMessages(MessageType::CONTRACT), 1) << "the letter stays as long as the offer";
    clubs.RefuseContract(LastOffer().Id);
    user.MessageManager->OnTimeChange();
    EXPECT_EQ(CountMessages(MessageType::CONTRACT), 0);
    // 702 + 1 + 7 + 19 = 729 days: the contract still runs, and the refused offer is neither
    // removed nor followed by a second one.
    Pass(19);
    EXPECT_EQ(CountOffers(ContractType::RENEWAL), 1);
    EXPECT_EQ(clubs.GetClubId(), GameConst::FIRST_CLUB_ID);
    // Day 731 is past the end, so club and salary are gone. The stay is recorded up to the day of
    // the jump, 731 days and not 730.
    Pass(2);
    EXPECT_EQ(clubs.GetClubId(), 0);
    EXPECT_EQ(user.Model->Salary, 0);
    EXPECT_EQ(clubs.ClubStayTime.at(GameConst::FIRST_CLUB_ID), 731 * GameConst::DAY);

    EXPECT_EQ(CountMessages(MessageType::REFUSE_RENEW), 1) << "a letter must tell that the contract has ended";

    clubs.ContractDic.clear();
    clubs.FirstGiveClub();
    Played(8, 5);
    Pass(701);
    // These turns end on days 708, 715, 722 and 729, all before the contract ends. The 1 in the
    // expected count is the letter left from the contract that ended above.
    for (int refusals = 1; refusals <= 4; ++refusals) {
        Pass(7);
        EXPECT_EQ(CountMessages(MessageType::REFUSE_RENEW), 1 + refusals) << "the club refuses after every turn";
        EXPECT_EQ(user.MessageManager->MessageList.front().Message, Lang::Get(LangID::RefuseRenewMessage));
    }
}

TEST_F(ClubTest, AClubOffersNoNewContractOnceTheOldOneIsOver) {
    clubs.FirstGiveClub();
    Played(20, 5);
    // Sets the clock without telling the club manager, which first hears of the time one day after
    // the end. Twenty matches would otherwise be enough for a renewal.
    GameTime::SetTime(clubs.CurContractEndTime);
    Pass(1);
    EXPECT_EQ(CountOffers(ContractType::RENEWAL), 0);
    EXPECT_EQ(clubs.GetClubId(), 0);
}

TEST_F(ClubTest, OnTheDayOfHisLastMatchItIsStillToBePlayed) {
    // With the call in the fixture's constructor this makes twenty seasons.
    for (int season = 1; season < 20; ++season) LeagueManager::Instance().InitLeaguesSeason();
    clubs.FirstGiveClub();
    int64_t last = 0;
    // Searches all rounds for the latest time, as Courses is ordered by round id and not by time.
    for (const auto& [id, round] : clubs.GetLeague()->NowSeason->Courses) last = std::max(last, round.Time);
    for (auto [day, isOver] : {std::pair(last, false), {last + GameConst::DAY, true}}) {
        GameTime::SetTime(day);
        EXPECT_EQ(TimeManager::Instance().HasPlayedLastMatch(), isOver);
    }
}

TEST_F(ClubTest, HeMayAskToLeaveAfterTwelveWeeksOnceADay) {
    EXPECT_EQ(clubs.CheckCanJobHopping(), Reason::JOBHOPPING_ERROR_CLUB_NULL);
    clubs.FirstGiveClub();
    // 84 days are exactly twelve weeks, and still too few; the 85th day is the first on which he
    // may ask.
    Pass(84);
    EXPECT_EQ(clubs.CheckCanJobHopping(), Reason::JOBHOPPING_ERROR_12_WEEK);
    Pass(1);
    EXPECT_EQ(clubs.CheckCanJobHopping(), 0);
    Played(1, 10);
    clubs.TriggerContractJobHopping();
    EXPECT_EQ(clubs.CheckCanJobHopping(), Reason::JOBHOPPING_ERROR_TODAY);
    // The second request of the day must have no effect: the offers stay at one, and the good
    // feeling does not fall below 50.
    clubs.TriggerContractJobHopping();
    EXPECT_EQ(CountOffers(ContractType::JOB_HOPPING), 1);
    EXPECT_EQ(clubs.ClubGoodFeeling, 50);
}

TEST_F(ClubTest, ARiseIsRefusedWithItsReason) {
    std::vector<std::string> tips;
    Tavo::EventListeners events;
    events.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) {
        // Find gives null when the panel was opened with other properties, so such panels are
        // passed over.
        if (const auto* tip = args.Find<TipProperties>(1)) tips.push_back(tip->message1);
    });
    // Asks for a rise and expects a refusal: the result 0, this one tip and no other, and no loss
    // of good feeling. The engine step lets the tip's event arrive before the tips are compared.
    auto isRefused = [&](LangID why) {
        tips.clear();
        int feeling = clubs.ClubGoodFeeling;
        EXPECT_EQ(clubs.ApplySalaryAdjustment(), 0);
        engine::Step(0);
        EXPECT_THAT(tips, testing::ElementsAre(Lang::Get(why)));
        EXPECT_EQ(clubs.ClubGoodFeeling, feeling);
    };
    isRefused(LangID::ErrorSalaryAdjustmentClub);
    clubs.FirstGiveClub();
    Played(10, 9.5);
    isRefused(LangID::ErrorSalaryAdjustmentSeason);
    auto playUntil = [&](int round) {
        // The namespace is needed, because the fixture's method Season hides the type of that name
        // here.
        Kickvale::Season& season = *clubs.GetLeague()->NowSeason;
        // Rounds are counted from 1 and must exist in Courses: round 6 is five steps after the
        // first entry.
        season.NowRoundId = std::next(season.Courses.begin(), round - 1)->first;
    };
    playUntil(5);
    isRefused(LangID::ErrorSalaryAdjustmentSeason);
    playUntil(6);
    // The average is (5.9 + 4 × 9) / 5 = 8.38, so a high average alone does not earn a rise.
    Played({5.9, 9, 9, 9, 9});
    isRefused(LangID::ErrorSalaryAdjustmentScore);

    // The better the footballer's ratings, the likelier a rise. A second one in the same year always fails, and costs
    // more good feeling.
    for (auto [score, percent] : {std::pair(6.0, 0), {7.5, 25}, {9.0, 100}}) {
        Played(10, score);
        EXPECT_EQ(clubs.ApplySalaryAdjustmentSuccessPercentage(), percent);
    }
    // A rating above 9.0 leaves nothing to chance, so the rise by a fifth, from 1000 to 1200, can
    // be checked exactly.
    Played(10, 9.5);
    user.Model->Salary = 1000;
    EXPECT_EQ(clubs.ApplySalaryAdjustment(), 1200);
    EXPECT_EQ(clubs.ClubGoodFeeling, 90);
    isRefused(LangID::ErrorSalaryAdjustmentMonth);
    // After 28 days he may ask again, but within the same year it fails: the good feeling falls
    // from 90 to 70, twice the cost of the first request, and the salary stays.
    Pass(28);
    EXPECT_EQ(clubs.ApplySalaryAdjustment(), 0);
    EXPECT_EQ(clubs.ClubGoodFeeling, 70);
    EXPECT_EQ(user.Model->Salary, 1200);
    isRefused(LangID::ErrorSalaryAdjustmentMonth);

    GameTime::SetTime(GameTime::NowTime + GameConst::YEAR);
    user.Model->Salary = 1'000'000'000; // whatever he earns, he may ask for more
    // The result fits into an int of 32 bits, whose limit is 2,147,483,647, but a step such as
    // salary × 120 would not; the sum must still be exact.
    EXPECT_EQ(clubs.ApplySalaryAdjustment(), 1'200'000'000);
}

TEST_F(ClubTest, ARetiredFootballerSignsAndBuysNothing) {
    FullWallet wallet;
    clubs.FirstGiveClub();
    Pass(100);
    Played(10, 9.5);
    clubs.TriggerContractJobHopping();
    ASSERT_EQ(clubs.ContractDic.size(), 3u);

    // The three open offers were made before this day. From now on the triggers must add none and
    // set no club target.
    GameTime::SetTime(GameConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER));
    clubs.TriggerContractInFree();
    clubs.DoClubTarget();
    EXPECT_EQ(clubs.ContractDic.size(), 3u);
    EXPECT_FALSE(ResultReports::Instance().Get(ResultSlot::ClubTarget).CheckUIItem());
    EXPECT_EQ(clubs.CheckCanJobHopping(), Reason::JOBHOPPING_ERROR_RETIRED);

    user.TrainManager->TriggerLosAngeles4am();
    user.Retire();
    EXPECT_FALSE(clubs.RedPointNotice);
    // Retiring must settle the open requests: a message that asks for an answer may not be left in
    // its first state.
    for (const UserMessage& message : user.MessageManager->MessageList) {
        bool isRequest = message.GetShowType() == MessageShowType::FUNCTION;
        EXPECT_FALSE(isRequest && user.MessageManager->GetState(message) == MessageState::INIT) << message.Message;
    }

    // An offer that an older save may have left open.
    clubs.ContractDic.begin().value().State = ContractState::INIT;
    // The offer is open again, so his retirement alone has to stop the signing.
    clubs.AgreeContract(clubs.ContractDic.front().first);
    EXPECT_EQ(clubs.GetClubId(), GameConst::FIRST_CLUB_ID);
    EXPECT_EQ(clubs.CheckCanJobHopping(), Reason::JOBHOPPING_ERROR_RETIRED);
    EXPECT_FALSE(clubs.CheckCanSalaryAdjustment());

    constexpr int PowerTrainer = 1;
    // Enough money, so that the trainer cannot be refused for want of it. The same sum is expected
    // at the end.
    user.Model->Money = 1e9;
    EXPECT_FALSE(user.TrainManager->BeginPT(PowerTrainer));
    bool isRefused = false;
    user.Buy(IAPOperation::ADVOCATE_LOW, 10, {}, [&] { isRefused = true; });
    EXPECT_TRUE(isRefused);
    // A refused purchase may take neither money of the game nor anything from the wallet.
    EXPECT_EQ(std::pair(user.GetMoney(), wallet.spent), std::pair(1e9, 0));
}

// Three clubs are promoted and three relegated, where there is a division above or below.
TEST_F(ClubTest, HeIsRewardedWhenHisClubGoesUp) {
    struct Case {
        int league, rank, target; // 0: it stays
        size_t clubs = 20;
    };
    // A smaller id is a higher division: third in 1053 goes up to 1052, and eighteenth of 20 in
    // 1052 goes down to 1053. The first of 1051 and the eighteenth of 1053 stay, having no
    // division beyond them. The last case has 18 clubs, so place 16 is already among the last
    // three.
    const Case cases[] = {
        {1053, 1, 1052}, {1053, 3, 1052},  {1053, 4, 0}, {1053, 18, 0},    {1052, 2, 1051},
        {1052, 17, 0},   {1052, 18, 1053}, {1051, 1, 0}, {1051, 20, 1052}, {1051, 16, 1052, 18},
    };
    GameTime::SetTime(GameTime::NowTime + 300 * GameConst::DAY);
    for (auto [lid, rank, target, size] : cases) {
        SCOPED_TRACE(testing::Message() << "place " << rank << " of league " << lid);
        const League& league = *LeagueManager::Instance().GetDomesticLeague(lid);
        league.NowSeason->ClubList.resize(size);
        // Places him in the league's first club through a save that holds just the club's id, as
        // FirstGiveClub would give him FIRST_CLUB_ID.
        UserClubSaveData data;
        data.ClubId = league.Clubs.begin()->first;
        clubs.ClearClub();
        clubs.LoadData(data);
        clubs.Club->Rank = rank;
        user.Model->Money = 0;
        // Removes the reports of the case before, which would otherwise hide a change that was not
        // reported.
        ResultReports::Instance().Clear();
        user.SeasonEnd(league.NowSeason.get());
        EXPECT_TRUE(ResultReports::Instance().Get(ResultSlot::UserSeasonEnd).CheckUIItem());
        const BattleResultUIItem& change = ResultReports::Instance().Get(ResultSlot::ClubLevelChange);
        EXPECT_EQ(change.CheckUIItem(), target != 0);
        // False for a club that stays too, since its target is 0. The reward is paid for promotion
        // alone.
        bool isUp = target == lid - 1;
        EXPECT_EQ(user.Model->Money, isUp ? 10 * clubs.Club->GetSalaryBase() : 0);
        if (target != 0) {
            auto properties = std::any_cast<ClubLevelChangeProperties>(change.Data);
            EXPECT_EQ(std::tuple(properties.IsUpGrade, properties.TargetLid), std::tuple(isUp, target));
        }
    }
    // The season has ended once for each case without an injury, so ten healthy seasons are
    // expected; one injury then sets the number back to 0.
    EXPECT_EQ(user.StatisticsManager->PackData().ContinuousHealthSeason, static_cast<int>(std::size(cases)));
    GameData hurt;
    hurt.HurtCount = 1;
    ChangeStatistics([&](auto& data) { data.ChampionsLeagueGameDataManager.AddRecord(2025, 1, hurt); });
    user.SeasonEnd(clubs.GetLeague()->NowSeason.get());
    EXPECT_EQ(user.StatisticsManager->PackData().ContinuousHealthSeason, 0);
}

TEST_F(ClubTest, AGoodSeasonIsWorthARise) {
    struct Case {
        size_t matches, mvps;
        int goals, rank, salary;
    };
    // The second and third cases differ by one award, 11 against 10, and one place, 6 against 7,
    // which together are worth 150. In the last case 19 matches are too few: fifty goals and first
    // place leave the salary at 1000.
    const Case cases[] = {
        {25, 12, 21, 2, 1350}, {25, 10, 19, 7, 1100}, {25, 11, 19, 6, 1250},
        {20, 0, 20, 4, 1200},  {19, 19, 50, 1, 1000},
    };
    clubs.FirstGiveClub();
    int season = Season();
    for (const Case& test : cases) {
        BattleSaveData data;
        // The first mvps matches carry an award, and all goals are put into the first match, as
        // the season's total is what counts.
        for (size_t match = 0; match < test.matches; ++match)
            data.HistoryList.push_back({FirstMatch, season, 0, clubs.GetClubId(), 7, BattlePlayerState::FIRST,
                                        match < test.mvps, match == 0 ? test.goals : 0});
        user.BattleManager->LoadData(data);
        clubs.Club->Rank = test.rank;
        user.Model->Salary = 1000;
        clubs.Club->TargetAchieve = false;
        // GetSalaryAdjustmentInfo also changes the salary. The call with the target missed comes
        // first and has to leave 1000 untouched, or the sum checked below would be wrong.
        EXPECT_FALSE(clubs.GetSalaryAdjustmentInfo(season));
        clubs.Club->TargetAchieve = true;
        EXPECT_EQ(clubs.GetSalaryAdjustmentInfo(season).has_value(), test.salary != 1000);
        EXPECT_EQ(user.Model->Salary, test.salary);
    }
}

} // namespace
