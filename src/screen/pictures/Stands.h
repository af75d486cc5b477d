#pragma once

#include "screen/pictures/Canvas.h"
#include "screen/pictures/Livery.h"

#include <vector>

namespace engine {

// The spectators of a ground, in the colours of a side.
class Stands {
public:
    static constexpr double Seat = 1.75; // the width of a seat in a picture of usual size

    Stands(const Canvas& canvas, const Livery& colors, double seat = Seat, double bend = 2.4);

    // One row of seats above the other, around the pitch from one side to the other.
    void PaintTier(Canvas& canvas, double top, double bottom, int tier) const;

private:
    void PaintCrowd(Canvas& canvas, double top, double bottom, int tier) const;
    int ShirtOf(int row, int seat) const;

    const Livery _colors;
    const double _pixel, _seat, _bend;
    const int _seats;
    std::vector<QImage> _men; // one image for each kind of spectator, because hundreds are painted
};

} // namespace engine
