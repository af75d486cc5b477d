/*
 * Guards the stored form of the versus records: each listed type must keep its number of members
 * and survive packing and unpacking, and a record that is too short must still load.
 */
#include "tests/persistence/CheckRecord.h"
#include "versus/market/VersusMarketPlayer.h"
#include "versus/user/VersusUserSave.h"

#include "versus/club/VersusClubLegendStat.h"

using namespace Kickvale;

namespace {

// The service and existing saves contain records of these lengths.
TEST(VersusRecordsTest, EveryTypeKeepsItsLengthAndComesBackWhole) {
// Passes the name of the type as text too, so that a failure can tell which record it concerns.
#define CHECK(Type, ...) CheckRecord<Type>(#Type, __VA_ARGS__)
    // clang-format off
    CHECK(VersusBattle, 2); CHECK(VersusBattleClub, 9); CHECK(VersusBattleMiniData, 11); CHECK(VersusBattlePlayer, 18);
    CHECK(VersusBattleStatisticsHelper, 2); CHECK(VersusClub, 15); CHECK(VersusClubBase, 14);
    CHECK(VersusClubLegendStat, 4); CHECK(VersusCourseRound, 4); CHECK(VersusDefaultPlayer, 15); CHECK(VersusHonor, 6);
    CHECK(VersusPlayer, 18); CHECK(VersusPlayerStatisticsHelper, 3); CHECK(VersusPlayerStatisticsMin, 8, {3});
    CHECK(VersusSeason, 9); CHECK(VersusSeasonRoundSchedule, 2); CHECK(VersusUserSave, 31); CHECK(VersusProgress, 2);
    CHECK(VersusSquadState, 4); CHECK(VersusSquadState::Man, 3);
    CHECK(VersusMarketNpcClub, 5); CHECK(VersusMarketPlayer, 10); CHECK(VersusMarketSave, 6, {2});
    // clang-format on
#undef CHECK
}

// Only the first member comes from these short records. The others must start as in a new record,
// such as full fitness of 200, and not at zero.
TEST(VersusRecordsTest, MissingMembersHaveTheValuesOfANewRecord) {
    auto player = Tavo::UnpackRecord<VersusPlayer>("\x91\x09");
    EXPECT_EQ(player.id, 9);
    EXPECT_EQ(player._hp, 200);
    EXPECT_EQ(player.InjuredType, 1);
    EXPECT_EQ(Tavo::UnpackRecord<VersusUserSave>("\x91\x07").PrimarySponsorCount, 5);
}

} // namespace
