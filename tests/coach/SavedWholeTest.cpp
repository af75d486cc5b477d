#include "coach/events/CoachGameEventManager.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "persistence/records/CoachClubSaveData.h"
#include "persistence/records/CoachLeagueSaveData.h"
#include "persistence/records/CoachSaveData.h"
#include "persistence/records/CoachWorldSaveData.h"
#include "tests/coach/CoachCareerTest.h"
#include "tests/persistence/ChangeRecord.h"

using namespace Kickvale;

namespace {

class SavedWholeTest : public CoachCareerTest {
protected:
    using Paths = ChangeRecord::Paths;

    // Enters a career in which one file was changed, saves it, and compares. `kept` are members that must fit the world
    // and are not changed, `reckoned` those that are computed anew with each save.
    template <class Save>
    void Check(Paths kept = {}, Paths reckoned = {}) {
        SCOPED_TRACE(Save().GetFileName());
        SaveAndWait();
        std::optional<Save> saved = ILoadExtension::LoadData<Save>();
        ASSERT_TRUE(saved);
        Save before = *saved;
        ChangeRecord(std::move(kept)).Change(*saved);
        ILoadExtension::SaveData(*saved, false);
        Enter();
        SaveAndWait();
        std::optional<Save> back = ILoadExtension::LoadData<Save>();
        EXPECT_EQ(ChangeRecord::Compare(*saved, *back), reckoned);
        ILoadExtension::SaveData(before, false);
        Enter();
    }

private:
    static void SaveAndWait() {
        CoachSession::Instance().SaveAll();
        engine::Step(0);
    }
    static void Enter() {
        int id = coach().Id;
        CoachSession::Instance().Logout();
        ASSERT_TRUE(engine::RunToEnd(CoachSession::Instance().Login(id)));
    }
};

TEST_F(SavedWholeTest, NothingOfACoachsCareerIsForgotten) {
    leagues().GetChampionsLeague()->NewSeason();
    while (GameTime::GetNowTimeDate() < "2046/06/20") { // every competition has been played
        Next();
        coach().ForceClearSeasonCd();
        if (!coach().GetClub()) Hire(1021); // a coach is dismissed after too many defeats
        if (!matches().IsWaiting()) continue;
        FirstHalf();
        SecondHalf();
    }
    ASSERT_TRUE(coach().GetClub());
    market().CreateDeal(PlayerDealType::Scouts, *Clubs()[9]->CoachNpcPlayers.front(), 1);
    CoachGameEventManager::Instance().AddClubChangeLeagueEvent(Clubs().back()->Id, 1011);
    auto& abilities = coach().AbilityManager->AbilityDic;
    for (auto ability = abilities.begin(); ability != abilities.end(); ++ability)
        ability.value().Cur = 0; // so that one point more completes no level

    Check<CoachCreateSave>({"0", "8"}); // the career's id, and the version of its tables
    Check<CoachUserSave>({}, {"3"});    // honours are computed from the statistics
    // The coach's club, and the blacklist; the club's name and badge are computed anew for the save slots
    Check<CoachUserClubManagerSaveData>({"0", "14"}, {"25", "26"});
    Check<CoachUserBattleManagerSaveData>({"8", "11"}); // a match that has begun
    Check<CoachAbilityManagerSave>();
    Check<CoachFormationManagerSave>();
    Check<CoachTacticsManagerSave>();
    Check<CoachUserTrainManagerSaveData>();
    Check<CoachUserMessageSaveData>();
    Check<CoachUserStatisticsSaveData>();
    Check<CoachTimeSave>();
    Check<CoachTutorialSaveData>();
    Check<CoachGameEventSaveData>({"3", "5"}); // clubs and an event that exist
    Check<MarketManagerSaveData>({"1.0", "2.0"});
    Check<CoachPlayerManagerSaveData>({"0.0", "1", "2"});
    Check<CoachClubManagerSaveData>({"0.0"});
    // The results are in the files of the rounds.
    Check<CoachLeagueManagerSaveData>({"0.0", "0.4.0", "0.4.6", "1.0", "1.1", "1.3.6.1.0", "1.3.6.1.1", "1.3.6.2.1",
                                       "1.3.6.2.6", "1.3.7.1.0", "1.3.7.1.1", "1.3.7.2.1", "1.3.7.2.6"},
                                      {"1.3.6.1.6", "1.3.6.2.0", "1.3.7.2.0"});
}

} // namespace
