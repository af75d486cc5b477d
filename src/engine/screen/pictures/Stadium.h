#pragma once

#include "engine/screen/pictures/Canvas.h"
#include "engine/screen/pictures/Livery.h"

namespace engine {

// A full ground on the evening of a match, seen from the main stand, in any shape from a card to a wide window.
void PaintStadium(Canvas& canvas, const Livery& colors);

} // namespace engine
