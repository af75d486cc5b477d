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
    bool IsRookie = true; // in his first league

    // How many times faster squads recover, so that stamina means the same however fast the rounds follow.
    virtual int GetRecoverySpeed() const;

    // Reports of a match: to the player's club, and to the tables of the season that is played.
    virtual void EndBattle(int /*goalDifference*/, int /*award*/) {}
    virtual void AddLegendStatistics(int /*type*/, int /*playerid*/, const std::string& /*name*/, int /*count*/) {}
    virtual void AddSeasonPlayerStatics(int /*type*/, int /*playerid*/, const std::string& /*playerName*/,
                                        int /*position*/, int /*clubid*/, int /*count*/) {}

    // Shows honours that were just won.
    virtual void ShowHonorGetUI(const std::vector<int>& /*honorIds*/) {}

    // Cheats for developers: the player's club always wins (1) or loses (2), or has an injury or a card in each match.
    int AlwaysWinStatus = 0;
    bool SomeOneInjured = false, SomeOneYellowCard = false;
};

} // namespace Kickvale
