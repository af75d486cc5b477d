/*
 * Picks the arrow that should pulse and changes the animation only when that choice changes.
 */
#include "ui/widgets/RankFX.h"

#include "screen/pictures/Palette.h"

namespace Kickvale {

using namespace engine;

void RankFX::Show() {
    static const std::string white = palette::floodlight.name().toStdString();
    View arrow;
    if (rank.Color() == white) arrow = up.IsActive() ? up : down.IsActive() ? down : View();
    // Show runs in each frame while the rank is on screen; without this the pulse would start over
    // every time.
    if (arrow == _arrow) return;
    sequence.Kill();
    // The pulse may have been stopped halfway, at a scale of up to 1.4.
    if (_arrow) _arrow.SetScale(1);
    _arrow = arrow;
    if (arrow) sequence = Scale(arrow, 1.4, 0.5).Append(Scale(arrow, 1, 0.5)).Pause(0.5).Loop().Play();
}

} // namespace Kickvale
