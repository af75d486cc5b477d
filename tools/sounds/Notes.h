#pragma once

#include "Score.h"

namespace Kickvale {

struct Note {
    const Instrument* instrument;
    double start, length; // seconds
    double pitch;         // hertz
    double level;
};

// Turns a piece into notes with small random differences in time, pitch and level. They are the same at every call.
std::vector<Note> Read(const Piece& piece);

} // namespace Kickvale
