/*
 * Pins down the form in which records are stored, because saves that players already have must
 * stay readable. One test checks the number of members and the way back for each type, others
 * compare exact bytes, feed records that are too short, and read the older text form. Hex and
 * FromHex turn records into readable digits and back, so expected bytes can be written in the
 * source. A changed expectation here means that existing files would be read differently.
 */
#include "framework/Codecs.h"
#include "persistence/LegacyJson.h"
#include "persistence/records/CoachClubSaveData.h"
#include "persistence/records/CoachLeagueSaveData.h"
#include "persistence/records/CoachSaveData.h"
#include "persistence/records/CoachWorldSaveData.h"
#include "persistence/records/PlayerRecord.h"
#include "persistence/records/SaveConfig.h"
#include "persistence/records/VersusTutorialSave.h"
#include "tests/persistence/CheckRecord.h"

using namespace Kickvale;
using Tavo::PackRecord;
using Tavo::UnpackRecord;

namespace {

// Existing saves contain records of these lengths.
TEST(RecordTypesTest, EveryTypeKeepsItsLengthAndComesBackWhole) {
// The arguments are variadic because braces do not protect commas in a macro call: {7, 8, 11, 13}
// arrives as four pieces, and __VA_ARGS__ joins them again. #Type hands the type's name to
// CheckRecord along with the type.
#define CHECK(Type, ...) CheckRecord<Type>(#Type, __VA_ARGS__)
    // clang-format off
    CHECK(AbilityMin, 2); CHECK(AbilitySaveData, 1); CHECK(AchievementSave, 4); CHECK(AchievementSaveConfig, 3);
    // The number is the length of the packed record. It changes when a member is added at the end,
    // and has to be raised here with it. A member that takes another one's place would leave it
    // the same, so this check does not replace the byte comparisons below.
    CHECK(BattleGoal, 4); CHECK(BattleSaveData, 8); CHECK(BattleStatisticsHelper, 4); CHECK(CLClubSaveData, 7);
    CHECK(CLCourseRoundBattleMiniSaveData, 7); CHECK(CLCourseRoundSaveData, 7); CHECK(CLEliminationStageSaveData, 3);
    CHECK(CLGroupStageSaveData, 3); CHECK(CLSeasonSaveData, 9); CHECK(ChampionsLeagueSaveData, 4);
    CHECK(ClubManagerSaveData, 1); CHECK(ClubSaveData, 12); CHECK(CoachAbilityManagerSave, 1);
    CHECK(CoachHalfTimePlayerSaveData, 5); CHECK(CoachHalfTimeSideSaveData, 9); CHECK(CoachHalfTimeSaveData, 3);
    CHECK(CoachAbilitySaveData, 2); CHECK(CoachBattleCoachSaveData, 2); CHECK(CoachBattleMiniSaveData, 12);
    CHECK(CoachBattlePlayerSaveData, 10); CHECK(CoachCLEliminationStageBattlesSaveAllData, 2);
    CHECK(CoachCLEliminationStageBattlesSaveData, 3); CHECK(CoachCLEliminationStageSaveData, 3);
    CHECK(CoachCLGroupStageBattlesSaveAllData, 2); CHECK(CoachCLGroupStageBattlesSaveData, 3);
    CHECK(CoachCLGroupStageSaveData, 3); CHECK(CoachCLSeasonSaveData, 8); CHECK(CoachChampionsLeagueSaveData, 4);
    CHECK(CoachClubManagerSaveData, 1); CHECK(CoachClubSaveData, 27); CHECK(CoachCreateSave, 9);
    CHECK(CoachFormationManagerSave, 1); CHECK(CoachFormationSaveData, 2); CHECK(CoachGameEventSaveData, 6);
    CHECK(CoachLeagueBattlesSaveAllData, 2); CHECK(CoachLeagueBattlesSaveData, 3); CHECK(CoachLeagueManagerSaveData, 2);
    CHECK(CoachLeagueSaveData, 5); CHECK(CoachNpcPlayerSaveData, 7); CHECK(CoachPlayerManagerSaveData, 3);
    CHECK(CoachSeasonSaveData, 8); CHECK(CoachTacticsManagerSave, 1); CHECK(CoachTimeSave, 4);
    CHECK(CoachTutorialSaveData, 1); CHECK(CoachUserBattleHistory, 9); CHECK(CoachUserBattleManagerSaveData, 14);
    // Types with a list in braces pass it on to CheckRecord as a further argument after the
    // length.
    CHECK(CoachUserClubManagerSaveData, 28); CHECK(CoachUserMessageSaveData, 4); CHECK(CoachUserSave, 15, {13});
    CHECK(CoachUserStatisticsSaveData, 25, {7, 8, 11, 13}); CHECK(CoachUserTrainManagerSaveData, 5);
    CHECK(ContinuousCountWithClub, 2); CHECK(Contract, 8); CHECK(CourseRoundBattleMiniSaveData, 3);
    CHECK(CourseRoundSaveData, 2); CHECK(GameData, 12); CHECK(GameDataManager, 1); CHECK(GameEventSaveData, 6);
    CHECK(LeagueManagerSaveData, 1); CHECK(LeagueSaveData, 5); CHECK(LosAngelesTrain, 7);
    CHECK(MarketManagerSaveData, 3); CHECK(MessageManagerSaveData, 4); CHECK(MessageSaveData, 5); CHECK(MiniRecords, 1);
    CHECK(NationalTeamManagerSaveData, 1); CHECK(NationalTeamSaveData, 7); CHECK(NewYearLogData, 2);
    CHECK(PlayerDeal, 9); CHECK(PlayerStatisticsHelper, 2); CHECK(PlayerStatisticsMin, 2); CHECK(Record, 10);
    CHECK(RoutineTrainSaveData, 3); CHECK(SaveConfig, 49); CHECK(SeasonSaveData, 9); CHECK(SkillTrain, 5);
    CHECK(StatisticsSaveData, 32); CHECK(TimeSaveData, 2); CHECK(TrainSaveData, 9); CHECK(TutorialSaveData, 1);
    CHECK(UserBattleHistory, 8); CHECK(UserClubSaveData, 16); CHECK(UserMiniSaveData, 22);
    CHECK(UserPlayerStatisticsData, 3); CHECK(UserSaveData, 56, {54});
    CHECK(VersusTutorialSaveData, 1);
    CHECK(WCLCourseRoundBattleMiniSaveData, 7); CHECK(WCLCourseRoundSaveData, 6);
    CHECK(WCLEliminationStageSaveData, 3); CHECK(WCLGroupStageSaveData, 3); CHECK(WCLSaveData, 1);
    CHECK(WCLSeasonSaveData, 9); CHECK(WCLTeamSaveData, 4); CHECK(WorldCupLeagueSaveData, 5); CHECK(YearGameData, 3);
    CHECK(YearLogData, 14);
#undef CHECK
    // clang-format on
}

// Works for each record type that PackRecord takes.
std::string Hex(const auto& record) { return Tavo::CodecUtils::Hex(PackRecord(record)); }

// T must be named by the caller, since it does not appear in the parameters.
template <class T>
T FromHex(std::string_view hex) {
    return UnpackRecord<T>(Tavo::CodecUtils::UnHex(hex));
}

TEST(RecordTypesTest, NewRecordsAreWrittenAsEverBefore) {
    // The digits after dc are the length: 0031 is 49, as in the CHECK of SaveConfig. The pieces
    // are joined to one string, so the line breaks mean nothing to the comparison. A new default
    // value changes these bytes even when the length stays the same.
    EXPECT_EQ(Hex(SaveConfig()), "dc0031"
                                 "04c2000000c2c2c2c2"
                                 "90000000"
                                 "90c0"
                                 "c2c2c200c0c2c2c2"
                                 "000000000000"
                                 "c0c000"
                                 "00"
                                 "8080"
                                 "0000"
                                 "8080808080"
                                 "0000000000"
                                 "c000");
    EXPECT_EQ(Hex(MiniRecords()), "9180");
    // Again the length comes first: e is 14, the number given for YearLogData above.
    EXPECT_EQ(Hex(YearLogData()), "9e"
                                  "000000000000000000000000"
                                  "90"
                                  "00");
    // Four members in the order of their keys: after 94 come 1, 2, 0 and 0.
    EXPECT_EQ(Hex(BattleGoal{1, 2, 0, 0}), "9401020000");
    // Only the end is compared here, so the members before it may have other defaults without
    // failing this line.
    EXPECT_TRUE(Hex(UserMiniSaveData()).ends_with("c200c0c0"));
}

TEST(RecordTypesTest, MissingMembersHaveTheValuesOfANewRecord) {
    // This record holds one member and ends. CreateCd comes later and keeps the value true of a
    // new record, where a reader that filled gaps with zero would give false.
    EXPECT_TRUE(FromHex<UserSaveData>("9101").CreateCd);
    EXPECT_TRUE(FromHex<CoachUserSave>("96cb0000000000000000cb00000000000000000000c200").CreateCd);
    // The only stored member is 7; the state must come from the type's own default.
    EXPECT_EQ(FromHex<SkillTrain>("9107").State, UserSkillState::UNTRAINED);
    EXPECT_EQ(FromHex<Contract>("9107").State, ContractState::INIT);
    // Even a record without any members keeps the eight entries that a new object starts with.
    EXPECT_EQ(FromHex<BattleStatisticsHelper>("90").StatisticsDic.size(), 8u);
}

// The macro call is broken in the middle of a pair on purpose, so the formatter must stay off.
// Names taken from the macro's text must not pick up the line break or the spaces.
struct Wrapped {
    int first = 0;
    uint8_t second = 0;
    // clang-format off
    NAMED_RECORD((0, first)(
        1, second))
    // clang-format on
};

TEST(RecordTypesTest, OldTextIsReadByMemberNameEvenIfTheMacroIsWrapped) {
    // The byte is written as the number 200 and not as a character.
    EXPECT_EQ(LegacyJson::Write(Wrapped{-7, 200}), R"({"first":-7,"second":200})");
    // Order does not matter in the text, and the unknown member "new" is skipped together with its
    // list.
    EXPECT_EQ(LegacyJson::Read<Wrapped>(R"({"second":200,"new":[1],"first":-7})").second, 200);
    // Numbers that do not fit are refused and not cut off: 4294967296 is 2^32 and would become 0
    // in an int, as 256 would in a byte.
    for (const char* text : {R"({"first":4294967296})", R"({"second":256})", R"({"second":-1})", R"({"first":1e30})"})
        EXPECT_THROW(LegacyJson::Read<Wrapped>(text), Tavo::RecordError) << text;
}

} // namespace
