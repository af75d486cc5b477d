#pragma once

#include "engine/screen/Layout.h"
#include "engine/screen/Tween.h"

namespace Kickvale {

// What one side of a match has done, told in figures.
struct SideFigures {
    int BallControl = 0, ShootCount = 0, ShootRightCount = 0, CornerKickCount = 0, YellowCardCount = 0;
};

// Any side that counts them itself.
SideFigures FiguresOf(const auto& side) {
    return {side.BallControl, side.ShootCount, side.ShootRightCount, side.CornerKickCount, side.YellowCardCount};
}

// Two sides compared in five figures, at half time and after the match:
// `HalftimeStatisticsContainer figures{*this, "figures"};`
class HalftimeStatisticsContainer : public engine::Layout {
public:
    using Layout::Layout;

    void SetData(const SideFigures& home, const SideFigures& away); // all stand at zero until Play
    void Play();                                                    // they count up, and the bars grow

private:
    engine::Tween _growing;
};

} // namespace Kickvale
