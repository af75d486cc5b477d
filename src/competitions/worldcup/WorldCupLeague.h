#pragma once

#include "competitions/cups/CupBase.h"
#include "persistence/records/WorldCupSaveData.h"

namespace Kickvale {

// The world cup of national teams, every four years.
class WorldCupLeague : public CupBase {
public:
    explicit WorldCupLeague(int lid) : CupBase(lid, LeagueType::WORLD_CUP) {}

    // Of the last world cup that was played to its end; 0 for nobody.
    int LastChampionTeamId = 0;
    int GoldBootPlayerId = 0; // also 0 once the teams of the next world cup are chosen

    // Chooses the teams and gives them their squads. The draw follows with NowSeason->BeginGroupStage.
    void NewSeason() override;

    int GetHostTeam() const;
    bool IsUserCountryIn() const { return GetUserTeam() != nullptr; }
    bool CallUpUser(); // false when the user is not good enough

    WorldCupLeagueSaveData PackData() const;
    void LoadData(const WorldCupLeagueSaveData& data);

protected:
    Title GetTitle() const override;
    int GetUserTeamId() const override;
    void Settle(const WCLTeam* champion) override;
    void UpdateRecord(const UserCupRecord& career) const override;
    void SyncRankingData(const UserCupRecord& season) const override;

private:
    void MakeTeams(CupSeason& season) const;
    Tavo::OrderedMap<int, int> GetPlaces() const;
};

} // namespace Kickvale
