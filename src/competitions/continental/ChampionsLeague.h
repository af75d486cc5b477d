#pragma once

#include "competitions/cups/CupBase.h"
#include "persistence/records/ChampionsLeagueSaveData.h"

namespace Kickvale {

class League;

// The continental cup: the best clubs of the top leagues, and guests from everywhere else.
class ChampionsLeague : public CupBase {
public:
    static constexpr int MAX_CLUB_COUNT = 32;

    explicit ChampionsLeague(int lid) : CupBase(lid) { Type = LeagueType::CHAMPIONS_LEAGUE; }

    Club* ChampClub = nullptr; // the holder, who need not qualify

    // In summer: entry, draw and group fixtures. In winter: the knockouts.
    void NewSeason() override;
    void BeginEliminationStage();

    ChampionsLeagueSaveData PackData() const;
    void LoadData(const ChampionsLeagueSaveData& data);

protected:
    const Title& GetTitle() const override;
    int GetUserTeamId() const override;
    void Settle(const CLClub* champion) override;
    void SyncRankingData(const UserCupRecord& season) const override { CupRanking::Upload("cl", season); }

private:
    void MakeClubs();
    void PickUpLeagueClubs(const League& league, int count);
};

} // namespace Kickvale
