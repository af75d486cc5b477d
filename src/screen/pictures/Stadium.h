#pragma once

#include "screen/pictures/Canvas.h"
#include "screen/pictures/Livery.h"

namespace engine {

// A full ground on the evening of a match, seen from the main stand, in any shape from a card to a wide window.
void PaintStadium(Canvas& canvas, const Livery& colors);

} // namespace engine
