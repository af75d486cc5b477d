/*
 * Checks the numbers with which contracts and new careers begin: salaries, the term of an offer,
 * and what a coach or footballer takes over from a former career. The code under test reads shared
 * state besides its arguments, namely the user, the game time and the config tables, so each test
 * sets what it needs before the call.
 */
#include "career/club/ContractMaker.h"
#include "career/person/InheritLogic.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/TrainConfig.h"
#include "persistence/records/CoachSaveData.h"
#include "persistence/records/StatisticsSaveData.h"
#include "tests/UserPortTest.h"

#include <gmock/gmock.h>

using namespace Kickvale;
using testing::ElementsAre;
using testing::Pair;

namespace {

class BeginningsTest : public UserPortTest {};

TEST_F(BeginningsTest, SalariesFollowTheKindOfOffer) {
    struct Case {
        bool isFootballer;
        int type, salary, salaryBase, clubBase, least, most;
    };
    constexpr bool P = true, C = false; // footballers and coaches
    // Where least and most differ the result varies, hence the 50 tries for each case. A
    // footballer's renewal adds a tenth: 1'000 gives 1'100, 3 stays 3, and 2'000'000'000 stops at
    // the largest int instead of overflowing. A coach's renewal stops at 200'000'000. Types
    // without a rule of their own, here 6 and 0, give 1'000 whatever the other values are.
    for (const Case& c : std::initializer_list<Case>{
             {P, ContractType::IN_FREE, 9, 0, 1'000, 970, 1'030},
             {P, ContractType::POACHING, 1'000, 0, 900, 1'010, 1'150},
             {P, ContractType::FIRST_MVP, 1'000, 0, 5'000, 5'000, 5'000},
             {P, ContractType::JOB_HOPPING, 1'000, 0, 600, 910, 1'110},
             {P, ContractType::RENEWAL, 1'000, 0, 100, 1'100, 1'100},
             {P, ContractType::RENEWAL, 2'000'000'000, 0, 100, 2'147'483'647, 2'147'483'647},
             {P, ContractType::RENEWAL, 3, 0, 0, 3, 3},
             {P, 6, 5, 0, 5'000, 1'000, 1'000},
             {C, ContractType::IN_FREE, 9, 10'000, 5'000, 7'000, 8'000},
             {C, ContractType::RENEWAL, 190'000'000, 0, 5'000, 200'000'000, 200'000'000},
             {C, 0, 5, 0, 5'000, 1'000, 1'000},
         })
        for (int i = 0; i < 50; ++i) {
            user.isFootballer = c.isFootballer;
            user.salary = c.salary;
            user.salaryBase = c.salaryBase;
            int salary = ContractMaker::GetContractSalary(c.type, c.clubBase);
            EXPECT_TRUE(c.least <= salary && salary <= c.most) << c.isFootballer << ' ' << c.type << ": " << salary;
        }
}

TEST_F(BeginningsTest, OffersStandForFourWeeks) {
    // The term counts from the game time, which must therefore be set before the offer is made; 28
    // days after March 1 is March 29.
    GameTime::SetTime(TimeStamp::GetUnixTime("20260301"));
    Contract offer = ContractMaker::Make(7, ContractType::RENEWAL, 105310, 1);
    EXPECT_EQ(offer.EndTime, TimeStamp::GetUnixTime("20260329"));
    EXPECT_EQ(offer.langID, 1020);
    EXPECT_EQ(offer.State, ContractState::INIT);
}

TEST_F(BeginningsTest, ANewCareerInheritsFromAFormerOne) {
    // A tenth of each level is kept, rounded down but at least 1: 5 gives 1, 25 gives 2 and 150
    // gives 15.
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
    // Formations keep a fifth, rounded down, and have no minimum: 4 gives 0, where an ability
    // would give 1.
    formations.FormationSave = {{5, {4, 0}}};
    EXPECT_THAT(InheritLogic::CoachToCoachFormation(formations), ElementsAre(Pair(5, 0)));
    // Only two formations are passed on, highest level first. Of the two with level 10, the one
    // with the lower id is kept.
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
    // The highest row whose fans have been reached counts, so 250 gives 2. Below the first row the
    // charm is still 1, and beyond the last it stays 3.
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
