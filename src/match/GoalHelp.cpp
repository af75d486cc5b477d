/*
 * Draws goals at random from the attack of one side and the defence of the other. In regular time
 * their ratio selects a table of weights, and one number of goals is drawn from it; the half-time
 * methods split such a draw. Extra time has a simpler draw of 0 to 2, and a shoot-out is played
 * kick by kick.
 */
#include "match/GoalHelp.h"

#include "data/common/XShake.h"
#include "engine/Log.h"
#include "engine/Number.h"

#include <cmath>
#include <span>

namespace Kickvale {

namespace {

// How likely a number of goals is: fixed + perRatio x attack / defence.
struct GoalWeight {
    int goals;
    double fixed, perRatio;
};

constexpr GoalWeight firstGear[] = {{3, 1510, -500}, {4, 300, 0}, {5, 0, 150}, {6, 0, 75},
                                    {7, 0, 15},      {8, 0, 15},  {9, 0, 15}};
constexpr GoalWeight secondGear[] = {{2, 1010, -500}, {3, 200, 0}, {4, 0, 100}, {5, 0, 50}, {6, 0, 10}};
constexpr GoalWeight thirdGear[] = {{1, 810, -500}, {2, 200, 0}, {3, 0, 100}, {4, 0, 60}};
// With equal sides, ratio 1, the weights for 0 to 3 goals are 150, 150, 100 and 60, so a goalless
// draw comes up in 150 of 460 cases.
constexpr GoalWeight fourthGear[] = {{0, 450, -300}, {1, 150, 0}, {2, 0, 100}, {3, 0, 60}};
constexpr GoalWeight fifthGear[] = {{0, 500, -300}, {1, 0, 300}, {2, 0, 60}};

// Compares products instead of dividing, so a defence of 0 leads to the first table.
std::span<const GoalWeight> Gear(double aAtk, double bDef) {
    if (aAtk >= GoalHelp::CALCULATE_MULTIPLE_1 * bDef) return firstGear;
    if (aAtk >= GoalHelp::CALCULATE_MULTIPLE_2 * bDef) return secondGear;
    if (aAtk >= GoalHelp::CALCULATE_MULTIPLE_3 * bDef) return thirdGear;
    if (aAtk >= GoalHelp::CALCULATE_MULTIPLE_4 * bDef) return fourthGear;
    return fifthGear;
}

} // namespace

int GoalHelp::CalculateGoal(double aAtk, double bDef) {
    double ratio = aAtk / bDef;
    XShakeBucket<int> bucket;
    for (const GoalWeight& entry : Gear(aAtk, bDef)) {
        // Without a defence the ratio is not a number; only what does not depend on it counts.
        double weight = entry.perRatio == 0 ? entry.fixed : entry.fixed + entry.perRatio * ratio;
        // With a defence of 0 just the fixed entry of the first table is left, and the result is 4
        // goals.
        if (std::isfinite(weight)) bucket.AddItem(engine::ToInt(weight), entry.goals);
    }
    return bucket.GetOne();
}

int GoalHelp::CalculateFirstHalfGoal(double aAtk, double bDef) {
    int goals = CalculateGoal(aAtk, bDef);
    // An odd number is split by a coin toss: 5 goals become 2 or 3.
    bool extra = goals % 2 == 1 && XShake::PercentageResult(50);
    return goals / 2 + (extra ? 1 : 0);
}

int GoalHelp::CalculateSecondHalfGoal(double aAtk, double bDef) { return (CalculateGoal(aAtk, bDef) + 1) / 2; }

int GoalHelp::CalculateExtraTimeGoal(double aAtk, double bDef) {
    int attack = engine::ToInt(aAtk);
    XShakeBucket<int> bucket;
    // Attack and defence of 500 each give weights 500, 500 and 50 for 0, 1 and 2 goals.
    bucket.AddItem(engine::ToInt(bDef), 0);
    bucket.AddItem(attack, 1);
    bucket.AddItem(attack / 10, 2);
    return bucket.GetOne();
}

int GoalHelp::ShootOneGoal() { return XShake::PercentageResult(75) ? 1 : -1; }

std::vector<int> GoalHelp::ShootoutResult() {
    constexpr int rounds = 5;
    while (true) {
        // A level series is thrown away with its kicks, so the returned list holds the deciding
        // series alone, ten kicks at most.
        std::vector<int> kicks;
        int scored[2] = {0, 0}, left[2] = {rounds, rounds};
        for (int side = 0; left[0] + left[1] > 0; side = 1 - side) {
            kicks.push_back(ShootOneGoal());
            scored[side] += kicks.back() == 1;
            --left[side];
            // Over as soon as one side cannot be caught any more.
            bool decided = scored[0] + left[0] < scored[1] || scored[1] + left[1] < scored[0];
            if (side == 1) engine::Log("home {} away {}", kicks[kicks.size() - 2], kicks.back());
            else if (decided) engine::Log("home {}", kicks.back());
            if (decided) return kicks;
        }
        // Level after all kicks: a new series.
    }
}

} // namespace Kickvale
