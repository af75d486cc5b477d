#pragma once

#include "screen/Tween.h"

namespace engine {

// Small ready-made motions that many screens share.
enum class Clip {
    Show,     // something new slides in
    Idle,     // back at rest
    Crown,    // drops onto what it crowns
    RedPoint, // asks for attention, once
    Flash,    // has just changed
    Beat,     // pulses until Clip::Idle: something to touch
    Train,    // rocks from side to side until Clip::Idle: at work
};

// `delay` is counted in lengths of the clip: the rows of a list come in at 0.4 * index.
Tween PlayClip(const View& view, Clip clip, double delay = 0);

} // namespace engine
