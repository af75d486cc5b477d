#pragma once

#include "engine/screen/Tween.h"

namespace engine {

// Small ready-made motions that many screens share.
enum class Clip {
    Show,     // something new slides in
    Idle,     // at rest, whatever moved it before
    Crown,    // drops onto what it crowns
    RedPoint, // asks for attention, once
    Flash,    // has just changed
    Beat,     // waits to be touched, until it is idle
    Train,    // works, until it is idle
};

// Starts at a part of the clip's length; below 0 it waits so long first: a row of a list comes in at -0.4 * index.
Tween PlayClip(const View& view, Clip clip, double from = 0);

} // namespace engine
