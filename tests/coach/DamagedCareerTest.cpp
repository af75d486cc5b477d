/*
 * Breaks the save files of a coach's career and checks what the next login makes of them. One test
 * cuts whole files in half, expects a refusal and compares the file afterwards; another changes
 * single numbers in loaded records and plays a turn in each career that still opens. A further
 * test listens to the progress that loading reports. The damage has to be on disk before the
 * login, and nothing from the running career may be written over it.
 */
#include "persistence/records/CoachClubSaveData.h"
#include "persistence/records/CoachLeagueSaveData.h"
#include "persistence/records/CoachSaveData.h"
#include "persistence/records/CoachWorldSaveData.h"
#include "tests/coach/CoachCareerTest.h"
#include "tests/persistence/DamageRecord.h"

using namespace Kickvale;

namespace {

class DamagedCareerTest : public CoachCareerTest {
protected:
    // Moves the calendar on and, if that leads to a match, plays both halves, so that the next
    // turn does not begin with a match still waiting.
    static void Turn() {
        Next();
        coach().ForceClearSeasonCd();
        if (!matches().IsWaiting()) return;
        FirstHalf();
        SecondHalf();
    }

    // Damages one number after another in these files. The coach's career is then either refused or can be played on.
    template <class... Saves>
    void Damage() {
        (DamageOne<Saves>(), ...);
    }

    // Both add up over all the save types that are passed to Damage, not for each file.
    int refused = 0, played = 0;

private:
    template <class Save>
    void DamageOne() {
        const int id = coach().Id;
        const std::string folder = std::to_string(id), file = Save().GetFileName();
        std::optional<Save> save = RecordLogic::GetData<Save>(folder, file);
        ASSERT_TRUE(save) << file;
        SaveHold nothing; // nothing that is played here is saved
        // The record is captured by reference, so each login writes it as it is at that moment,
        // with the number that has just been changed.
        auto enter = [&] {
            RecordLogic::SaveData(folder, file, *save);
            CoachSession::Instance().Logout();
            return engine::RunToEnd(CoachSession::Instance().Login(id));
        };
        // A refused career has nothing to play, so it is counted and left; one that opens must get
        // through a whole turn.
        DamageRecord(*save).ForEach([&](const std::string&) {
            if (!enter()) return void(++refused);
            Turn();
            ++played;
        });
        // Puts the whole record back on disk for the next save type. This relies on DamageRecord
        // having restored the last number that it changed.
        ASSERT_TRUE(enter()) << file;
    }
};

// Everything in these files would be lost with the next save. A missing file only means that there is nothing yet.
TEST_F(DamagedCareerTest, ACareerWithHalfAFileIsRefusedAndTheFileIsKept) {
    while (GameTime::GetNowTimeDate() < "2045/10/01") Turn();
    const int id = coach().Id, league = coach().GetClub()->LeagueId;
    // Looks the league up anew on each call, so the same count can be taken again from the career
    // that is loaded at the end.
    const auto playedRounds = [&] {
        const auto& rounds = leagues().GetDomesticLeague(league)->NowSeason->Courses;
        return std::ranges::count_if(rounds, [](const auto& round) { return round.second.IsPlayed(); });
    };
    const auto played = playedRounds();
    ASSERT_GT(played, 0);
    CoachSession::Instance().SaveAll();
    // The files are read directly below, so pending writes have to reach the disk first.
    RecordManager::Instance().Flush();
    for (const std::string& name :
         {"LeagueBattle_" + std::to_string(league), std::string(SaveFileName::MarketManager),
          std::string(SaveFileName::MessageManager), std::string(SaveFileName::UserTacticsManager)}) {
        CoachSession::Instance().Logout();
        const std::string path = RecordLogic::MakeFileDir(std::to_string(id), name);
        const std::string whole = engine::ReadFile(path), half = whole.substr(0, whole.size() / 2);
        engine::WriteFile(path, half);
        EXPECT_FALSE(engine::RunToEnd(CoachSession::Instance().Login(id))) << name;
        // The step and the flush give a write that was still waiting its chance to happen; only
        // then does the comparison show that a refused login leaves the file alone.
        engine::Step(0);
        RecordManager::Instance().Flush();
        EXPECT_EQ(engine::ReadFile(path), half) << name;
        std::filesystem::remove(path);
        EXPECT_TRUE(engine::RunToEnd(CoachSession::Instance().Login(id))) << name;
        CoachSession::Instance().Logout();
        RecordManager::Instance().Flush(); // or it could still write the new file
        engine::WriteFile(path, whole);
    }
    ASSERT_TRUE(engine::RunToEnd(CoachSession::Instance().Login(id)));
    EXPECT_EQ(playedRounds(), played);
}

TEST_F(DamagedCareerTest, LoadingACareerTellsHowFarItIs) {
    const int id = coach().Id;
    std::vector<std::string> told;
    Tavo::EventListeners listeners;
    // Registered before the login, or the first reports would be missed.
    listeners.On(RecordManager::ProgressEvent,
                 [&](const Tavo::EventArgs& args) { told.push_back(args.Get<std::string>(0)); });
    CoachSession::Instance().Logout();
    ASSERT_TRUE(engine::RunToEnd(CoachSession::Instance().Login(id)));
    engine::Step(0);
    ASSERT_GT(told.size(), 10u);
    EXPECT_EQ(told.back(), "100%");
}

TEST_F(DamagedCareerTest, ACareerWithADamagedNumberIsRefusedOrPlayable) {
    while (GameTime::GetNowTimeDate() < "2046/01/10") Turn();
    // An open deal gives the market's file an entry with numbers that can be damaged.
    market().CreateDeal(PlayerDealType::Scouts, *Clubs()[9]->CoachNpcPlayers.front(), 1);
    CoachSession::Instance().SaveAll();
    engine::Step(0);
    Damage<CoachCreateSave, CoachUserSave, CoachUserClubManagerSaveData, CoachUserBattleManagerSaveData,
           CoachAbilityManagerSave, CoachFormationManagerSave, CoachTacticsManagerSave, CoachUserTrainManagerSaveData,
           CoachUserMessageSaveData, CoachUserStatisticsSaveData, CoachTimeSave, CoachGameEventSaveData,
           MarketManagerSaveData, CoachPlayerManagerSaveData, CoachClubManagerSaveData, CoachLeagueManagerSaveData>();
    // The two limits belong together: a loader that refused nearly everything would never crash,
    // but it would fail here.
    EXPECT_GT(played, 150);
    EXPECT_LT(refused, 10);
}

} // namespace
