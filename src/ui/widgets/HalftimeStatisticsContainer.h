#pragma once

#include "persistence/records/SideFigures.h"
#include "screen/Layout.h"
#include "screen/Tween.h"

namespace Kickvale {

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
