#pragma once

#include "persistence/records/BattleStatistics.h"

#include <vector>

namespace Kickvale {

// Turns the strength of two sides into goals, for all three modes.
class GoalHelp {
public:
    // Steps of attack / defence. From each step on, another table draws more goals.
    static constexpr double CALCULATE_MULTIPLE_1 = 2.0, CALCULATE_MULTIPLE_2 = 1.5, CALCULATE_MULTIPLE_3 = 1.2,
                            CALCULATE_MULTIPLE_4 = 1.0;

    // The goals of side A in regular time, in one half of it, and in extra time. Matches draw both halves with
    // CalculateFirstHalfGoal.
    static int CalculateGoal(double aAtk, double bDef);
    static int CalculateFirstHalfGoal(double aAtk, double bDef);
    static int CalculateSecondHalfGoal(double aAtk, double bDef);
    static int CalculateExtraTimeGoal(double aAtk, double bDef);

    // A penalty shoot-out, kick by kick: home first, 1 scored, -1 missed. It always has a winner.
    static std::vector<int> ShootoutResult();
    static int ShootOneGoal();

    // 1, 0 or -1.
    static int GetResult(int mineGoal, int opponentGoal) {
        return (mineGoal > opponentGoal) - (mineGoal < opponentGoal);
    }

    // The same for a match. A shoot-out decides it alone, also when the second leg itself was not level.
    static int GetResult(const BattleGoal& mine, const BattleGoal& opponent) {
        int shootout = GetResult(mine.ShootoutGoal, opponent.ShootoutGoal);
        return shootout != 0 ? shootout : GetResult(mine.GetTotal(), opponent.GetTotal());
    }
};

} // namespace Kickvale
