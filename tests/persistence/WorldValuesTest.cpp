#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/HonorId.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/TrainConfig.h"
#include "persistence/Ports.h"
#include "persistence/records/BattleStatistics.h"
#include "persistence/records/CoachSaveData.h"
#include "persistence/records/ContractMaker.h"
#include "persistence/records/InheritLogic.h"
#include "persistence/records/PlayerDeal.h"
#include "persistence/records/StatisticsSaveData.h"

using namespace Kickvale;
using testing::ElementsAre;
using testing::Pair;

namespace {

struct User : UserPort {
    int GetID() const override { return 100'000'001; }
    bool IsFootballer() const override { return isFootballer; }
    int GetSalary() const override { return salary; }
    int GetSalaryBase() const override { return salaryBase; }
    bool isFootballer = true;
    int salary = 1'000, salaryBase = 0;
};

class WorldValuesTest : public testing::Test {
protected:
    ~WorldValuesTest() override { Tavo::Singletons::End(); }
    User user;
};

int64_t Day(std::string_view date) { return TimeStamp::GetUnixTime(date); }

TEST_F(WorldValuesTest, SalariesFollowTheKindOfOffer) {
    struct Case {
        bool isFootballer;
        int type, salary, salaryBase, clubBase, least, most;
    };
    constexpr bool P = true, C = false; // footballers and coaches
    for (const Case& c : std::initializer_list<Case>{
             {P, ContractType::IN_FREE, 9, 0, 1'000, 970, 1'030},
             {P, ContractType::POACHING, 1'000, 0, 100, 1'010, 1'150},
             {P, ContractType::FIRST_MVP, 1'000, 0, 5'000, 5'000, 5'000},
             {P, ContractType::JOB_HOPPING, 1'000, 0, 0, 910, 1'110},
             {P, ContractType::RENEWAL, 1'000, 0, 9'999, 1'100, 1'100},
             {P, ContractType::RENEWAL, 3, 0, 0, 3, 3},
             {P, 6, 5, 0, 5, 1'000, 1'000},
             {C, ContractType::IN_FREE, 9, 10'000, 1'000, 7'000, 8'000},
             {C, ContractType::RENEWAL, 190'000'000, 0, 0, 200'000'000, 200'000'000},
             {C, 0, 5, 0, 5, 1'000, 1'000},
         })
        for (int i = 0; i < 50; ++i) {
            user.isFootballer = c.isFootballer;
            user.salary = c.salary;
            user.salaryBase = c.salaryBase;
            int salary = ContractMaker::GetContractSalary(c.type, c.clubBase);
            EXPECT_TRUE(c.least <= salary && salary <= c.most) << c.isFootballer << ' ' << c.type << ": " << salary;
        }
}

TEST_F(WorldValuesTest, OffersStandForFourWeeks) {
    GameTime::SetTime(Day("20260301"));
    Contract offer = ContractMaker::Make(7, ContractType::RENEWAL, 105310, 1);
    EXPECT_EQ(offer.EndTime, Day("20260329"));
    EXPECT_EQ(offer.langID, 1020);
    EXPECT_EQ(offer.State, ContractState::INIT);
}

TEST_F(WorldValuesTest, BoughtFootballersComeInATransferWindow) {
    struct Case {
        const char *today, *bought, *comes;
    };
    for (const Case& c : {Case{"20260105", "20260105", "20260112"},
                          {"20260112", "20260112", "20260602"},
                          {"20260109", "20260109", "20260116"},
                          {"20260720", "20260720", "20260727"},
                          {"20260728", "20260728", "20261216"},
                          {"20261214", "20261214", "20261221"},
                          {"20261220", "20261220", "20261227"}}) {
        GameTime::SetTime(Day(c.today));
        PlayerDeal deal;
        deal.DealTime = Day(c.bought);
        EXPECT_EQ(deal.ExpectComeTime(), Day(c.comes)) << c.bought;
    }
}

TEST_F(WorldValuesTest, CountersAddUpByYearAndClub) {
    GameData match;
    match.HatTrickCount = 1;
    EXPECT_FALSE(match.IsEmpty());
    GameDataManager years;
    years.AddRecord(2025, 7, match);
    years.AddRecord(2025, 7, match);
    years.AddRecord(2025, 8, match);
    EXPECT_EQ(years.GetRecord(2025, 7)->HatTrickCount, 2);
    EXPECT_EQ(years.GetYearAllRecord(2025).HatTrickCount, 3);
    EXPECT_FALSE(years.GetRecord(2025, 9));
    EXPECT_TRUE(years.GetRecord(2024, 7)->IsEmpty());

    ContinuousCountWithClub titles;
    titles.Succeed(7);
    titles.Succeed(7);
    EXPECT_EQ(titles.count, 2);
    titles.Succeed(8);
    EXPECT_EQ(titles.count, 1);
    titles.Miss();
    EXPECT_EQ(titles.clubId, 8);
}

TEST_F(WorldValuesTest, TheUserAlsoCountsForHisClubs) {
    BattleStatisticsHelper season;
    season.Add(StatisticsType::Goal, 7, 3051, 12);
    EXPECT_EQ(season.GetMaxGoalPlayerId(), 0); // one scorer leads nobody
    season.Add(StatisticsType::Goal, 8, 2077, 12);
    EXPECT_EQ(season.GetMaxGoalPlayerId(), 2077);
    EXPECT_FALSE(season.HaveUserPlayerData);
    season.Add(StatisticsType::Goal, 7, user.GetID(), 2);
    season.Add(StatisticsType::Goal, 8, user.GetID(), 1);
    EXPECT_EQ(season.GetPlayerCount(StatisticsType::Goal, user.GetID()), 3);
    EXPECT_EQ(season.GetClubPlayerCount(StatisticsType::Goal, user.GetID(), 7), 2);
    EXPECT_EQ(season.GetRank(StatisticsType::Goal, 2).size(), 2u);
    EXPECT_TRUE(season.GetRank(StatisticsType::Block, 2).empty());
}

TEST_F(WorldValuesTest, CareersInherit) {
    EXPECT_THAT(InheritLogic::PlayerRebornAbility({{1, 5}, {2, 15}, {3, 25}, {4, 150}}, 0),
                ElementsAre(Pair(1, 1), Pair(2, 1), Pair(3, 2), Pair(4, 15)));
    int sum = 0;
    for (auto [id, level] : InheritLogic::NewCoachAbility()) sum += level;
    EXPECT_EQ(sum, 15);
    EXPECT_EQ(InheritLogic::NewCoachFormation().size(), 2u);

    CoachAbilityManagerSave abilities;
    abilities.Abilitys = {{1, {9, 0}}, {2, {10, 0}}, {3, {99, 0}}};
    EXPECT_THAT(InheritLogic::CoachToCoachAbility(abilities), ElementsAre(Pair(1, 1), Pair(2, 1), Pair(3, 9)));
    CoachFormationManagerSave formations;
    formations.FormationSave = {{5, {4, 0}}};
    EXPECT_THAT(InheritLogic::CoachToCoachFormation(formations), ElementsAre(Pair(5, 1)));
    formations.FormationSave = {{1, {10, 0}}, {2, {20, 0}}, {3, {10, 0}}};
    EXPECT_THAT(InheritLogic::CoachToCoachFormation(formations), ElementsAre(Pair(2, 4), Pair(1, 2)));

    auto prestige = [](int fans, int charm) {
        UserPrestigeConfig row;
        row.id = charm;
        row.totalFans = fans;
        row.coachCharm = charm;
        return row;
    };
    ConfigManger::Instance().SetTable<UserPrestigeConfgTable>({prestige(100, 1), prestige(200, 2), prestige(300, 3)});
    for (auto [fans, charm] : {std::pair(0, 1), {100, 1}, {250, 2}, {900, 3}})
        EXPECT_EQ(InheritLogic::PlayerFansToCoachCharm(fans), charm) << fans;
    EXPECT_EQ(InheritLogic::PlayerHonorToCoachPrestige({}), 1);
    HonorConfig cup;
    cup.ConditionType = HonorConditionType::CHAMPIONS_LEAGUE_CHAMPION;
    cup.coachPrestige = 4;
    ConfigManger::Instance().SetTable<HonorConfigTable>({cup});
    StatisticsSaveData career;
    career.LeagueChampion = {{1011, 9}, {2001, 2}};
    EXPECT_EQ(InheritLogic::PlayerHonorToCoachPrestige(career), 3);
}

} // namespace
