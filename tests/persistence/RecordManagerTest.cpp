/*
 * Plays whole lives of the save system: careers are made, saved, left, deleted and loaded again
 * after a restart, also with damaged, old or newer files. The fixture joins the real RecordManager
 * to a career that holds nothing but a clock, so the clock's value tells which save was loaded.
 * Changes wait in memory until a frame, a flush or the end of the run writes them. Tests that
 * touch files directly therefore flush first, and the way they restart decides what is being
 * checked.
 */
#include "persistence/RecordManager.h"

#include "engine/Settings.h"
#include "persistence/Account.h"
#include "persistence/IRecord.h"
#include "persistence/LegacyJson.h"
#include "persistence/records/CoachBattleSaveData.h"
#include "persistence/records/CoachSaveData.h"
#include "persistence/records/CoachWorldSaveData.h"
#include "persistence/records/PlayerRecord.h"
#include "tests/persistence/BrokenDisk.h"
#include "tests/persistence/SaveTest.h"

using namespace Kickvale;
using testing::_, testing::ElementsAre, testing::Pair;

namespace {

// A footballer's career that consists only of its clock.
class ClockOnly : public PlayerCareerPort {
public:
    Record PackData() override {
        Record record;
        record.UserMini.Name = "Aldo";
        record.UserMini.Country = 5;
        record.Time = {now, 0};
        return record;
    }
    // A record without a time throws here, so a career that lost it cannot pass for a loaded one.
    void LoadData(const Record& record) override { now = record.Time.value().NowTime; }

    int64_t now = 0;
};

class RecordManagerTest : public SaveTest {
protected:
    // `career` is a member and thus already exists when this body calls Init.
    RecordManagerTest() { records().Init(); }

    static RecordManager& records() { return RecordManager::Instance(); }

    // Flushes before the restart. Tests about changes that were not flushed call
    // SaveTest::StartAgain themselves.
    void StartAgain() {
        records().Flush();
        SaveTest::StartAgain();
        records().Init();
    }

    // Writes straight to the disk, past the manager. Flush earlier changes to the same file first,
    // or they may replace the damage later.
    void Damage(const std::string& file) { engine::WriteFile(saves / file, "\xdd\xff\xff\xff\xff"); }

    // Leaves a saved and closed career behind. `career.now` keeps its value afterwards, so a test
    // that wants to see a load change the clock must set another value first.
    void MakeCareer(int64_t now) {
        career.now = now;
        records().CreateNewChar();
        records().SaveRecord();
        engine::Step(0);
        records().LeaveCareer();
    }

    ClockOnly career;
};

TEST_F(RecordManagerTest, IdsAreNeverGivenTwiceAndSlotsKeepTheirOrder) {
    EXPECT_FALSE(records().HadPlayer());
    EXPECT_EQ(records().CreateNewChar(), 100'000'001);
    EXPECT_EQ(records().CreateNewChar(), 100'000'002);
    EXPECT_EQ(records().CreateNewCoach(), 200'000'001);
    records().DeleteRecord(2);
    // With 2 gone the last player falls back to 1, and to 0 when no career is left.
    EXPECT_EQ(records().GetLastPlayerId(), 1);
    records().DeleteRecord(1);
    EXPECT_EQ(records().GetLastPlayerId(), 0);
    StartAgain();
    // The counter is kept in the configuration and not derived from the careers left, so 1 and 2
    // are not used again although both are deleted.
    EXPECT_EQ(records().CreateNewChar(), 100'000'003);
    EXPECT_EQ(records().CreateNewCoach(), 200'000'002);
    // Players are listed by their short number, 3 for 100'000'003, but coaches by the whole id.
    EXPECT_THAT(records().GetRecords(), ElementsAre(3));
    EXPECT_THAT(records().GetCoachRecords(), ElementsAre(200'000'001, 200'000'002));
}

TEST_F(RecordManagerTest, ACareerComesBackAndNothingWritesToAClosedOne) {
    MakeCareer(1'753'977'600);
    career.now = 0; // as when the career was closed
    // No career is open, so this must write nothing. If it did, the load below would bring back 0
    // instead of the time.
    records().SaveRecord();
    StartAgain();
    records().InitMiniRecords();
    ASSERT_TRUE(records().HasMiniRecords(1));
    EXPECT_EQ(records().GetPlayerMiniSaveData(1)->Name, "Aldo");
    EXPECT_TRUE(records().LoadRecord(1, true));
    EXPECT_EQ(career.now, 1'753'977'600);
    // There is no career 7. The failed load leaves no career open, but the last player is still 1.
    EXPECT_FALSE(records().LoadRecord(7, true));
    EXPECT_EQ(records().RecordId, 0);
    EXPECT_EQ(records().GetLastPlayerId(), 1);
}

TEST_F(RecordManagerTest, ACareerDeletedWhileItIsOpenStaysDeleted) {
    MakeCareer(1);
    ASSERT_TRUE(records().LoadRecord(1, true));
    records().DeleteRecord(1);
    // The career port still has data to give, but saving must not create the deleted file again.
    records().SaveRecord();
    records().Flush();
    EXPECT_FALSE(std::filesystem::exists(saves / "Player/Save1.json"));
    EXPECT_FALSE(records().HasMiniRecords(1));
}

TEST_F(RecordManagerTest, ADeletedCareerLeavesNothingBehind) {
    MakeCareer(1);
    records().Flush();
    // Side files with the name of the save must go together with it, or they would outlive the
    // career.
    engine::WriteFile(saves / "Player/Save1.json.new", "half of a save that the disk refused");
    engine::WriteFile(saves / "Player/Save1.json.newer", "what only a newer version could read");
    EXPECT_TRUE(engine::Settings::Has("_M_Player_Save1_"));
    records().DeleteRecord(1);
    EXPECT_TRUE(records().Flush());
    // The list is exact: any other file left in the save folder fails the test.
    EXPECT_THAT(Snapshot(), ElementsAre(Pair("Achievement.json", _), Pair("Player/MiniRecords.json", _),
                                        Pair("SaveConfig.json", _)));
    EXPECT_FALSE(engine::Settings::Has("_M_Player_Save1_"));
}

// The disk refuses one read, each time another one, and then works again.
TEST_F(RecordManagerTest, AStartThatCannotReadEndsAndChangesNothing) {
    MakeCareer(1);
    records().Set(&SaveConfig::evaluated, true);
    records().AddAchievementSave({7, 1});
    records().SaveAchievement();
    records().CreateNewCoach();
    // Gives the start a coach's file to deal with as well as those of the player.
    ILoadExtension::SaveData(CoachCreateSave(), false);
    records().Flush();
    auto before = Snapshot();
    int refused = 0;
    // Turn n lets read n fail. The loop ends with the first start that finishes before its counter
    // runs out; `refused` then holds the number of starts that failed.
    for (bool isRefused = true; isRefused; refused += isRefused) {
        SaveTest::StartAgain();
        BrokenDisk::readsLeft = refused + 1;
        try {
            records().Init();
            isRefused = false;
        } catch (const std::system_error& error) {
            EXPECT_EQ(error.code(), std::errc::io_error);
        }
        // The counter is used up exactly when a read was refused. This also catches an error that
        // was swallowed, since Init would then return normally with the counter at 0.
        EXPECT_EQ(BrokenDisk::readsLeft == 0, isRefused);
        // Zero lets all reads through again.
        BrokenDisk::readsLeft = 0;
        records().CreateNewChar(); // a program that goes on after the error must change nothing
        records().SaveRecord();
        // Ending the run gives pending changes their last chance to be written before the files
        // are compared. The turn that succeeded stays open for the check after the loop.
        if (isRefused) run.End();
        EXPECT_EQ(Snapshot(), before) << "the files have changed, with an error at read " << refused + 1;
    }
    // Guards the test itself: with few reads refused, it would have covered only a small part of
    // the start.
    EXPECT_GT(refused, 5);
    EXPECT_TRUE(records().IsEvaluated());
}

TEST_F(RecordManagerTest, WhatChangesAfterTheLastFrameIsSaved) {
    MakeCareer(1);
    ASSERT_TRUE(records().LoadRecord(1, true));
    career.now = 2;
    records().SaveRecord();
    records().SaveEvaluate();
    // Neither a frame nor a flush comes before this, so the end of the run alone must write both
    // changes. The fixture's StartAgain would flush and hide a loss. Without the second save,
    // loading would set the clock back to 1.
    SaveTest::StartAgain();
    records().Init();
    EXPECT_TRUE(records().IsEvaluated());
    EXPECT_TRUE(records().LoadRecord(1, true));
    EXPECT_EQ(career.now, 2);
}

TEST_F(RecordManagerTest, NewCareersGetFreeIdsAlsoWithDamagedCounters) {
    // Values just below, at and far above the limit of a player's number, and a negative one.
    for (int counter : {99'999'998, 99'999'999, 100'000'000, std::numeric_limits<int>::max(), -7}) {
        SaveConfig damaged;
        damaged.recordIndex = damaged.coachRecordIndex = counter;
        // These two slots are taken but have no files, so new careers must also avoid numbers
        // known only from this list.
        damaged.records = {1, 3};
        RecordLogic::SaveData("", "SaveConfig", damaged);
        records().Init();
        for (int i = 0; i < 3; ++i) MakeCareer(counter);
        int player = records().GetRecords().back(), coach = records().CreateNewCoach();
        StartAgain();
        // Two listed slots and three new careers make five different numbers only if none was
        // given twice.
        EXPECT_EQ(std::set(records().GetRecords().begin(), records().GetRecords().end()).size(), 5u) << counter;
        EXPECT_TRUE(records().LoadRecord(player, true)) << counter;
        EXPECT_EQ(career.now, counter);
        // The coach's id must stay inside the range of coaches, or it could be taken for another
        // kind of career.
        EXPECT_GT(coach, SaveConst::coachId);
        EXPECT_LT(coach, SaveConst::coachId + SaveConst::id);
        // Each counter starts with an empty storage.
        records().DeleteStorage();
    }
}

TEST_F(RecordManagerTest, ACopyOfANewerVersionsSaveIsKept) {
    MakeCareer(1);
    records().Flush();
    // The added byte is the value of the extra member, which the load must tolerate.
    std::string newer = engine::ReadFile(saves / "Player/Save1.json") + "\x07";
    ++newer[0]; // a record with one more member
    engine::WriteFile(saves / "Player/Save1.json", newer);
    ASSERT_TRUE(records().LoadRecord(1, true));
    records().SaveRecord();
    records().Flush();
    // Saving writes only the members known here, so the untouched bytes must survive beside the
    // file.
    EXPECT_NE(engine::ReadFile(saves / "Player/Save1.json"), newer);
    EXPECT_EQ(engine::ReadFile(saves / "Player/Save1.json.newer"), newer);
}

TEST_F(RecordManagerTest, LostConfigurationsAreMadeAgainFromTheCareers) {
    for (int i = 1; i <= 4; ++i) MakeCareer(i);
    records().CreateNewCoach();
    ILoadExtension::SaveData(CoachCreateSave(), false);
    // Leaves a gap, so that the slots below must come from the files found and not from counting
    // up to 4.
    records().DeleteRecord(2);
    records().Flush();
    for (const char* file : {"SaveConfig.json", "Achievement.json", "Player/MiniRecords.json", "Player/Save4.json"})
        Damage(file);
    SaveTest::StartAgain();
    records().Init();
    records().InitMiniRecords();
    // Slot 4 is listed because its file exists, although the file cannot be read. That is why it
    // has no mini record and does not load.
    EXPECT_THAT(records().GetRecords(), ElementsAre(1, 3, 4));
    EXPECT_THAT(records().GetCoachRecords(), ElementsAre(200'000'001));
    EXPECT_TRUE(records().IsCoachModeOpened());
    EXPECT_TRUE(records().HasMiniRecords(3));
    EXPECT_FALSE(records().HasMiniRecords(4));
    EXPECT_FALSE(records().LoadRecord(4, true));
    // One above the highest number found, 4, and not the free number 2.
    EXPECT_EQ(records().CreateNewChar(), 100'000'005);
    EXPECT_TRUE(std::filesystem::exists(saves / "SaveConfig.json.damaged"));
    // The career's own damaged file stays where it is, byte for byte.
    EXPECT_EQ(engine::ReadFile(saves / "Player/Save4.json"), "\xdd\xff\xff\xff\xff");
}

TEST_F(RecordManagerTest, ACareerThatTheConfigurationLacksGetsItsSlotBack) {
    for (int i = 1; i <= 2; ++i) MakeCareer(i);
    SaveConfig damaged = records().Config();
    // The list lacks 1, which has a file, and names 66, which has none.
    damaged.records = {2, 66};
    RecordLogic::SaveData("", "SaveConfig", damaged);
    StartAgain();
    // Listed slots keep their order, even without a file, and the career found on the disk is
    // added at the end.
    EXPECT_THAT(records().GetRecords(), ElementsAre(2, 66, 1));
    EXPECT_TRUE(records().LoadRecord(1, true));
    records().Flush();
    damaged.records = {};
    damaged.lastPlayed = 0; // as when all were deleted and one file was put back
    RecordLogic::SaveData("", "SaveConfig", damaged);
    StartAgain();
    // Both careers are found again, and the later one becomes the last played.
    EXPECT_EQ(records().GetLastPlayerId(), 2) << "the start screen must lead to an existing career, not to a new one";
}

TEST_F(RecordManagerTest, OldConfigurationsMoveTheirNationalRecord) {
    SaveConfig old;
    old.version = 3;
    old.InnerScore = 12;
    old.ChinesePlayerName = "Bo";
    old.TodayDiamondDic[1] = 5;
    old.recordIndex = 9;
    records().Flush();
    RecordLogic::DeleteFile("", "SaveConfig"); // also deletes the note that the file is in the present format
    RecordLogic::SaveText("", "SaveConfig", old);
    SaveTest::StartAgain();
    records().Init();
    EXPECT_EQ(records().Config().version, 4);
    // The single score and name move into maps under the key 4009.
    EXPECT_EQ(records().Config().NativeWCScore.at(4009), 12);
    EXPECT_EQ(records().Config().NativePlayerName.at(4009), "Bo");
    EXPECT_TRUE(records().Config().TodayDiamondDic.empty());
    // The old counter of 9 goes on with 10.
    EXPECT_EQ(records().CreateNewChar(), 100'000'010);
}

// Careers of the first versions: text files in the save folder itself, encrypted or not.
TEST_F(RecordManagerTest, OldCareersAreReadAndMoved) {
    Record old = career.PackData();
    old.Time->NowTime = 42;
    old.User.emplace().ClubData.emplace().ContractDic[3].Salary = 700;
    old.TutorialData.emplace().Tutorial[TutorialEnums::TutorialId::ClubEnter] = true;
    RecordLogic::SaveText("", "Save1", old);
    records().Flush();
    // Save2 is plain text written directly, while Save1 went through SaveText.
    engine::WriteFile(saves / "Save2.json", LegacyJson::Write(old));
    for (int id : {1, 2}) {
        std::optional<Record> record = RecordManager::ReloadRecord(id);
        ASSERT_TRUE(record);
        // Packed bytes are compared, so a member lost in the text shows, also inside the optional
        // parts and maps filled above.
        EXPECT_EQ(Tavo::PackRecord(*record), Tavo::PackRecord(old));
        EXPECT_TRUE(RecordLogic::IsFileExists("Player", "Save" + std::to_string(id)));
    }
    records().Flush();
    engine::Step(0);
    // The note belongs to the file's new place; none may remain for the old one.
    EXPECT_EQ(engine::Settings::GetInt("_M_Player_Save1_"), 1);
    EXPECT_EQ(engine::Settings::GetInt("_M__Save1_"), 0);
}

TEST_F(RecordManagerTest, SavePartsKnowTheirFiles) {
    // The open career's id names the folder for the parts saved below.
    records().RecordId = 200'000'001;
    CoachLeagueBattlesSaveData round;
    round.LeagueId = 1001;
    round.RoundId = 5;
    round.BattleList.resize(2);
    ILoadExtension::SaveData(round, true);
    ILoadExtension::SaveData(CoachTimeSave{{}, 77}, true);
    records().Flush();
    // The path is built from the record's own members: league 1001, round 5.
    EXPECT_TRUE(std::filesystem::exists(saves / "200000001/LeagueBattle/1001/Round_5.json"));
    // With a note for each file of a coach, the settings would grow with every round
    EXPECT_FALSE(engine::Settings::Has(RecordLogic::GetTag("200000001", "TimeManager")));
    EXPECT_EQ(ILoadExtension::LoadData(round)->BattleList.size(), 2u);
    EXPECT_EQ(RecordManager::GetCoachRecord<CoachTimeSave>(200'000'001, "TimeManager")->NowTime, 77);
    // A part that was never saved is empty, not an error.
    EXPECT_FALSE(ILoadExtension::LoadData<CoachTutorialSaveData>());
    Damage("200000001/MarketManager.json");
    // The same damage is an error for a required part but only an empty result for an optional
    // one.
    EXPECT_THROW(ILoadExtension::LoadData<MarketManagerSaveData>(), Tavo::RecordError);
    EXPECT_FALSE(ILoadExtension::LoadOptionalData<MarketManagerSaveData>());
    EXPECT_TRUE(std::filesystem::exists(saves / "200000001/MarketManager.json.damaged"));
    records().DeleteCoachRecord(200'000'001);
    EXPECT_FALSE(RecordLogic::IsFileExists("200000001", "TimeManager"));
}

TEST_F(RecordManagerTest, DiamondsOfHonoursAreCountedByDayAndScene) {
    records().AddHonorDiamond(100, 2, 10);
    records().AddHonorDiamond(100, 2, 10);
    records().AddHonorDiamond(100, 3, 7);
    EXPECT_EQ(records().GetHonorTodayDiamond(100, 2), 20);
    records().AddHonorDiamond(101, 2, 5);
    EXPECT_EQ(records().GetHonorTodayDiamond(101, 2), 5);
    // The 7 of scene 3 belonged to day 100, so a new day starts all scenes at zero.
    EXPECT_EQ(records().GetHonorTodayDiamond(101, 3), 0);
    // The total runs over the days: 10 + 10 + 5.
    EXPECT_EQ(records().GetHonorTotalDiamond(2), 25);
}

} // namespace
