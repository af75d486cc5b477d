#pragma once

namespace Kickvale {

// A side's figures in a match that is played by halves.
struct SideFigures {
    int BallControl = 0, ShootCount = 0, ShootRightCount = 0, CornerKickCount = 0, YellowCardCount = 0;
};

} // namespace Kickvale
