/*
 * Works out the ball's place from the arguments alone and keeps no state, so minutes can be asked
 * for in any order. BallAt blends from the middle into open play and from there into the next net;
 * BallAfter leads from that same net back to the middle.
 */
#include "ui/widgets/BallWay.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Kickvale {

using engine::Point;

namespace {

constexpr Point Middle{0.5, 0.5};

double Smooth(double part) {
    part = std::clamp(part, 0.0, 1.0);
    return part * part * (3 - 2 * part);
}

Point Between(Point from, Point to, double part) {
    return {from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part};
}

Point NetOf(const MatchGoal& goal) {
    return {goal.isHome ? 1.022 : -0.022, 0.5 + 0.09 * std::sin(goal.minute)}; // not always the same corner
}

double Swing(double minute, double period) { return std::sin(2 * std::numbers::pi * minute / period); }

// Where the ball rolls between goals. Every match has its own rhythm.
Point Play(const MatchTale& tale, double minute) {
    constexpr double Most = 0.2;
    double press = std::clamp((tale.pressure - 0.5) * 3, -Most, Most);
    minute += double(tale.home.name.size() * 7 + tale.away.name.size() * 3);
    // Pressure and waves can add up to 1.09, hence the clamp; across the field the waves reach
    // 0.38 from the middle at most and need none.
    return {std::clamp(0.5 + press + 0.27 * Swing(minute, 37) + 0.12 * Swing(minute, 15), 0.05, 0.95),
            0.5 + 0.26 * Swing(minute, 23) + 0.12 * Swing(minute, 9)};
}

} // namespace

Point BallAt(const MatchTale& tale, double minute, size_t goals) {
    constexpr double Run = 8; // minutes of the match that the ball takes from midfield into the net
    bool willFall = goals < tale.goals.size();
    double begin = goals > 0 ? tale.goals[goals - 1].minute : tale.from;
    double end = willFall ? tale.goals[goals].minute : tale.minutes;
    // Half the gap at most, so that the two blends do not overlap: goals at 20 and 30 give 5. The
    // lower bound avoids dividing by zero when two goals share a minute.
    double run = std::clamp((end - begin) / 2, 0.01, Run);
    Point ball = Between(Middle, Play(tale, minute), Smooth((minute - begin) / run));
    return Between(willFall ? NetOf(tale.goals[goals]) : Middle, ball, Smooth((end - minute) / run));
}

Point BallAfter(const MatchGoal& goal, double joy) {
    constexpr double Enough = 0.7;
    // Stays in the net until joy reaches 0.7; at 0.85 it is halfway back.
    return Between(NetOf(goal), Middle, Smooth((joy - Enough) / (1 - Enough)));
}

} // namespace Kickvale
