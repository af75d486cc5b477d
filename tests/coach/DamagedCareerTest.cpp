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

    int refused = 0, played = 0;

private:
    template <class Save>
    void DamageOne() {
        const int id = coach().Id;
        const std::string folder = std::to_string(id), file = Save().GetFileName();
        std::optional<Save> save = RecordLogic::GetData<Save>(folder, file);
        ASSERT_TRUE(save) << file;
        SaveHold nothing; // nothing that is played here is saved
        auto enter = [&] {
            RecordLogic::SaveData(folder, file, *save);
            CoachSession::Instance().Logout();
            return engine::RunToEnd(CoachSession::Instance().Login(id));
        };
        DamageRecord(*save).ForEach([&](const std::string&) {
            if (!enter()) return void(++refused);
            Turn();
            ++played;
        });
        ASSERT_TRUE(enter()) << file;
    }
};

TEST_F(DamagedCareerTest, ACareerWithADamagedNumberIsRefusedOrPlayable) {
    while (GameTime::GetNowTimeDate() < "2046/01/10") Turn();
    market().CreateDeal(PlayerDealType::Scouts, *Clubs()[9]->CoachNpcPlayers.front(), 1);
    CoachSession::Instance().SaveAll();
    engine::Step(0);
    Damage<CoachCreateSave, CoachUserSave, CoachUserClubManagerSaveData, CoachUserBattleManagerSaveData,
           CoachAbilityManagerSave, CoachFormationManagerSave, CoachTacticsManagerSave, CoachUserTrainManagerSaveData,
           CoachUserMessageSaveData, CoachUserStatisticsSaveData, CoachTimeSave, CoachGameEventSaveData,
           MarketManagerSaveData, CoachPlayerManagerSaveData, CoachClubManagerSaveData, CoachLeagueManagerSaveData>();
    EXPECT_GT(played, 150);
    EXPECT_LT(refused, 10);
}

} // namespace
