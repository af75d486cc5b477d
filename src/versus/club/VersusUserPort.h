#pragma once

#include "framework/Ports.h"

#include <string>
#include <vector>

namespace Kickvale {

// What clubs and matches need to know about the player, and what they report to him. While nobody is logged in, ClubId
// is 0 and nothing is recorded.
class VersusUserPort : public Tavo::Port<VersusUserPort> {
public:
    virtual ~VersusUserPort() = default;
    static VersusUserPort& Current();

    virtual int ClubId() const { return 0; }

    virtual bool HasCounted(int /*leagueId*/, int /*round*/) const { return false; } // in each of his records

    // Squads recover this many times faster when rounds follow faster, so that a match costs the same.
    virtual int GetRecoverySpeed() const { return 1; }

    // Reports of a match: to the player's club, and to the tables of the season that is played.
    virtual void EndBattle(int /*goalDifference*/, int /*award*/) {}
    virtual void AddLegendStatistics(int /*type*/, int /*playerid*/, const std::string& /*name*/, int /*count*/) {}
    virtual void AddSeasonPlayerStatics(int /*type*/, int /*playerid*/, const std::string& /*playerName*/,
                                        int /*position*/, int /*clubid*/, int /*count*/) {}

    // Shows honours that were just won.
    virtual void ShowHonorGetUI(const std::vector<int>& /*honorIds*/) {}

    // Cheats for developers: results that the player's club always gets, and an injury or a card in each match.
    int AlwaysWinStatus = 0; // 0: its own results, 1: it always wins, 2: it always loses
    bool SomeOneInjured = false, SomeOneYellowCard = false;
};

} // namespace Kickvale
