#pragma once

#include "competitions/LeagueManagerBase.h"
#include "competitions/worldcup/WorldCupLeague.h"
#include "framework/Singleton.h"
#include "persistence/records/ChampionsLeagueSaveData.h"

namespace Kickvale {

// Every competition of the player career. Its world also has a world cup.
class LeagueManager : public Tavo::Singleton<LeagueManager>, public LeagueManagerBase {
public:
    LeagueManager();
    ~LeagueManager();

    void LoadConfig() override;
    void Logout() override;

    LeagueBase* GetLeague(int id) const override;
    ClubBase* FindClub(int id) const override;
    std::unique_ptr<Season> MakeSeason(League& league, int seasonRound) override;
    std::unique_ptr<CupSeason> MakeSeason(ChampionsLeague& cup, int seasonRound) override;

    void BeginOn(std::string_view date) override;

    // In a world cup's year: chooses the teams, and later calls up the user if he is good enough.
    WorldCupLeague* GetWorldCupLeague() const { return _worldCupLeague.get(); }
    WorldCupLeague& StartWorldCup();
    bool WorldCupCallUpPlayer();

    Tavo::OrderedMap<int, LeagueSaveData> PackData() const;
    void LoadData(const Tavo::OrderedMap<int, LeagueSaveData>& data);
    LeagueManagerSaveData PackChampionsLeagueData() const;
    void LoadChampionsLeagueData(const LeagueManagerSaveData& data);
    WCLSaveData PackWorldCupData() const;
    void LoadWorldCupLeagueData(const WCLSaveData& data);

private:
    std::vector<CupBase*> GetCups() const override;

    std::unique_ptr<WorldCupLeague> _worldCupLeague;
};

} // namespace Kickvale
