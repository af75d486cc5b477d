#pragma once

#include "framework/Ports.h"

#include <string>
#include <vector>

namespace Kickvale {

// The user of the mode, as clubs and matches see him and what they tell him. While nobody is logged in no club is his,
// and nobody is told.
class VersusUserPort : public Tavo::Port<VersusUserPort> {
public:
    virtual ~VersusUserPort() = default;
    static VersusUserPort& Current();

    // Who he is.
    virtual int ClubId() const { return 0; }
    bool IsRookie = true; // in his first league

    // How much faster than time squads recover, so that stamina means the same at any pace of the rounds.
    virtual int GetRecoverySpeed() const;

    // What a match means for his club, and for the tables of the season that is played.
    virtual void EndBattle(int /*goalDifference*/, int /*award*/) {}
    virtual void AddLegendStatistics(int /*type*/, int /*playerid*/, const std::string& /*name*/, int /*count*/) {}
    virtual void AddSeasonPlayerStatics(int /*type*/, int /*playerid*/, const std::string& /*playerName*/,
                                        int /*position*/, int /*clubid*/, int /*count*/) {}

    // The screens' part: honours wait to be shown.
    virtual void ShowHonorGetUI(const std::vector<int>& /*honorIds*/) {}

    // The developer's wishes: his club always wins (1) or loses (2), somebody is hurt or booked in each of its matches.
    int AlwaysWinStatus = 0;
    bool SomeOneInjured = false, SomeOneYellowCard = false;
};

} // namespace Kickvale
