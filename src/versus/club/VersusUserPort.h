#pragma once

#include "framework/Ports.h"

#include <string>

namespace Kickvale {

// The user of the mode, as clubs and matches see him and what they tell him. While nobody is logged in no club is his,
// and nobody is told.
class VersusUserPort : public Tavo::Port<VersusUserPort> {
public:
    virtual ~VersusUserPort() = default;
    static VersusUserPort& Current();

    // Who he is.
    virtual int ClubId() const { return 0; }
    virtual int ClubGrade() const { return 0; } // which table row pays for his matches
    bool IsRookie = true;                       // in his first league: his squad recovers four times as fast

    // What has changed and must be saved.
    bool IsSaveClubBaseData = false, IsSaveUserData = false, IsSaveClubLegendData = false, IsSaveSeasonData = false;

    // What a match means for his club, and for the tables of the season that is played.
    virtual void EndBattle(int /*goalDifference*/, int /*award*/) {}
    virtual void AddLegendStatistics(int /*type*/, int /*playerid*/, const std::string& /*name*/, int /*count*/) {}
    virtual void AddSeasonPlayerStatics(int /*type*/, int /*playerid*/, const std::string& /*playerName*/,
                                        int /*position*/, int /*clubid*/, int /*count*/) {}

    // The screens' part: an honour waits to be shown.
    virtual void ShowHonorGetUI(int /*honorId*/) {}

    // The developer's wishes: his club always wins (1) or loses (2), somebody is hurt or booked in each of its matches.
    int AlwaysWinStatus = 0;
    bool SomeOneInjured = false, SomeOneYellowCard = false;
};

} // namespace Kickvale
