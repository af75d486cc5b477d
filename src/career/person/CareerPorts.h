#pragma once

#include "competitions/CompetitionPort.h"
#include "world/CareerPort.h"

namespace Kickvale {

// Clubs and competitions ask the career that is played through this class. It has the answers that both careers share,
// and lives as long as the career.
class CareerPorts : public CareerPort, public CompetitionPort {
public:
    CareerPorts();

    void CheckAchievement(int id, const Tavo::EventArgs& args) final;
    void LeagueSeasonBegin(League&) final;
    void LeagueSeasonEnd(League& league) final;

protected:
    virtual void EndLeagueSeason(League& league) = 0; // of the user's own league, before achievements are checked
};

} // namespace Kickvale
