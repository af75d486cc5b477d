/*
 * SetData hands both lists of figures to the layout and sets its growth to 0; Play then raises the
 * growth to 1 within ShowTime.
 */
#include "ui/widgets/HalftimeStatisticsContainer.h"

#include <cmath>

namespace Kickvale {

namespace {

constexpr double ShowTime = 0.5;

// Possession of the home side in percent; 50 before the match has begun.
double ShareOf(int home, int away) {
    // 5 of 8 is 62.5, and nearbyint rounds a half to the even 62 in the default rounding mode.
    return home + away == 0 ? 50 : std::nearbyint(static_cast<float>(home) * 100 / static_cast<float>(home + away));
}

std::vector<double> InOrder(const SideFigures& side, double ballControl) {
    return {ballControl, double(side.ShootCount), double(side.ShootRightCount), double(side.CornerKickCount),
            double(side.YellowCardCount)};
}

} // namespace

void HalftimeStatisticsContainer::SetData(const SideFigures& home, const SideFigures& away) {
    double share = ShareOf(home.BallControl, away.BallControl);
    _growing.Kill();
    Set("grown", 0.0);
    Set("home", InOrder(home, share));
    // Taken as the rest to 100, so that the two shares add up despite the rounding.
    Set("away", InOrder(away, 100 - share));
}

void HalftimeStatisticsContainer::Play() {
    _growing.Kill();
    _growing = engine::Count(*this, 0, 1, ShowTime, [this](double part) { Set("grown", part); }).Play();
}

} // namespace Kickvale
