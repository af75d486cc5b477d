#pragma once

#include "engine/screen/Layout.h"
#include "engine/screen/Tween.h"

namespace Kickvale {

// A side's statistics in a match.
struct SideFigures {
    int BallControl = 0, ShootCount = 0, ShootRightCount = 0, CornerKickCount = 0, YellowCardCount = 0;
};

// Works for any type of side that has these members.
SideFigures FiguresOf(const auto& side) {
    return {side.BallControl, side.ShootCount, side.ShootRightCount, side.CornerKickCount, side.YellowCardCount};
}

// Two sides compared in five figures, at half time and after the match:
// `HalftimeStatisticsContainer figures{*this, "figures"};`
class HalftimeStatisticsContainer : public engine::Layout {
public:
    using Layout::Layout;

    void SetData(const SideFigures& home, const SideFigures& away); // shows zeros until Play
    void Play();                                                    // counts the numbers up and lets the bars grow

private:
    engine::Tween _growing;
};

} // namespace Kickvale
