#pragma once

#include "ui/widgets/MatchTale.h"

namespace Kickvale {

// Says where the ball is while a match is told, after `goals` goals. It drifts towards the goal of the side under
// pressure, ends in the net at each goal, and begins again in the middle. Coordinates go from 0 to 1: from the home
// side's goal line to the guests', and from the far touchline to the near one. Beyond the goal lines are the nets.
engine::Point BallAt(const MatchTale& tale, double minute, size_t goals);

// Brings the ball from the net back to the middle while the side celebrates; `joy` goes from 0 to 1.
engine::Point BallAfter(const MatchGoal& goal, double joy);

} // namespace Kickvale
