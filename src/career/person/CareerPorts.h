#pragma once

#include "competitions/CompetitionPort.h"
#include "data/world/CareerPort.h"

namespace Kickvale {

// Answers the world and its competitions for the career that is played, where both careers answer alike. It lives as
// long as the career.
class CareerPorts : public CareerPort, public CompetitionPort {
public:
    CareerPorts();

    void CheckAchievement(int id, const Tavo::EventArgs& args) final;
    void LeagueSeasonEnd(League& league) final;

protected:
    virtual void EndLeagueSeason(League& league) = 0; // of the user's own league, before achievements are checked
};

} // namespace Kickvale
