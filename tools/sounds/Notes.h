#pragma once

#include "Score.h"

namespace Kickvale {

struct Note {
    const Instrument* instrument;
    double start, length; // seconds
    double pitch;         // hertz
    double level;
};

// What the players make of a piece: never quite the same stroke twice, yet the same at every reading.
std::vector<Note> Read(const Piece& piece);

} // namespace Kickvale
