#pragma once

#include "ui/widgets/MatchTale.h"

namespace Kickvale {

// The way of the ball through a match that is told: it drifts to where one side presses, ends in the net at every goal,
// and begins again in the middle. Places go from 0 to 1, from the home side's goal line to the guests' and from the far
// touchline to the near one; beyond a goal line lies the net.
engine::Point BallAt(const MatchTale& tale, double minute, size_t goals); // so many have fallen by then

// From the net back to the middle, while they celebrate.
engine::Point BallAfter(const MatchGoal& goal, double joy);

} // namespace Kickvale
