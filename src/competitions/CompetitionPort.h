#pragma once

#include "match/PlayerBattle.h"

#include <memory>

namespace Kickvale {

class League;

// What the competitions tell the career that is being played: the user's matches, titles and awards, and the ends of
// seasons. While none is played nobody listens.
class CompetitionPort {
public:
    virtual ~CompetitionPort();

    static CompetitionPort& Current();
    static void Set(CompetitionPort* career); // null when the career is left

    // His side's match of the day. The career keeps it for the result screens.
    virtual void EndBattle(std::unique_ptr<PlayerBattle>) {}
    virtual bool HasBattleToday() const { return false; }

    // Titles and awards of the user's footballer.
    virtual void AddHonor(int /*honorId*/) {}
    virtual void AddChampion(int /*leagueId*/) {}
    virtual void AddLeagueMvp(int /*leagueId*/) {}
    virtual void AddBestTeam() {}
    virtual void AddGoldenBootAward() {}
    virtual void AddStatisticsBest(int /*statisticsType*/, int /*leagueId*/) {}

    // Seasons.
    virtual void LeagueSeasonBegin(League&) {} // the user's own league
    virtual void LeagueSeasonEnd(League&) {}   // the user's own league
    virtual void AnySeasonFinished() {}
    virtual void ClubChangedLeague(int /*clubId*/, int /*leagueId*/) {}
};

} // namespace Kickvale
