#pragma once

#include "competitions/CompetitionPort.h"
#include "data/world/CareerPort.h"

namespace Kickvale {

// What a career answers to the world and its competitions in the same way, whoever is played. It is there for as long as
// the career.
class CareerPorts : public CareerPort, public CompetitionPort {
public:
    CareerPorts();

    void CheckAchievement(int id, const Tavo::EventArgs& args) final;
    void LeagueSeasonEnd(League& league) final;

protected:
    virtual void EndLeagueSeason(League& league) = 0; // of the user's own league, before achievements are checked
};

} // namespace Kickvale
