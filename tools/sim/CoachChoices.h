#pragma once

#include "coach/match/CoachBattle.h"

#include <memory>
#include <vector>

namespace Kickvale::sim {

// What a coach's choices are worth to his club, in points of a season against the clubs of its league as they are now.
class CoachChoices {
public:
    explicit CoachChoices(CoachClub& club);

    void Print();

private:
    struct Plan {
        int formation = 1, tactic = Best;
        int formationLevel = 1; // how often it was played
        int knowledge = 0;      // his abilities for both
        int assistant = 0;      // percent that a trainer for tactics adds
        int tired = 0;          // men who should have rested
    };
    static constexpr int Best = 0, Worst = -1; // tactics against each opponent; above 0 always the same

    double GetPoints(const Plan& plan);
    static double Play(CoachBattle& battle, const Plan& plan);

    CoachClub& _club;
    std::vector<std::unique_ptr<CoachBattle>> _battles; // the others have chosen their men
};

} // namespace Kickvale::sim
