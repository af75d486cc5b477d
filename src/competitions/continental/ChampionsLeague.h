#pragma once

#include "competitions/cups/CupBase.h"

namespace Kickvale {

class League;
class LeagueManagerBase;

// The continental cup: the best clubs of the top leagues, and guests from everywhere else.
class ChampionsLeague : public CupBase {
public:
    static constexpr int MAX_CLUB_COUNT = 32;

    ChampionsLeague(LeagueManagerBase& world, int lid) : CupBase(lid, LeagueType::CHAMPIONS_LEAGUE), World(world) {}

    LeagueManagerBase& World;
    ClubBase* ChampClub = nullptr; // the holder, who need not qualify

    // In summer: entry, draw and group fixtures. In winter: the knockouts.
    void NewSeason() override;
    void BeginEliminationStage();

    // Each career has its own records, which differ in what they keep of a season.
    template <class Saved> // ChampionsLeagueSaveData or CoachChampionsLeagueSaveData
    Saved PackData() const;
    template <class Saved>
    void LoadData(const Saved& data);

protected:
    Title GetTitle() const override;
    int GetUserTeamId() const override;
    void Settle(const CLClub* champion) override;
    void SyncRankingData(const UserCupRecord& season) const override { CupRanking::Upload("cl", season); }

private:
    void MakeClubs();
    void PickUpLeagueClubs(const League& league, int count);
};

} // namespace Kickvale
