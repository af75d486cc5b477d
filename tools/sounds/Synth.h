#pragma once

#include "Notes.h"

namespace Kickvale {

constexpr int Rate = 22050; // samples a second

// Samples around zero.
using Sound = std::vector<double>;

// Adds a note. In a loop, the part beyond the end is added at the start.
void Perform(const Note& note, Sound& sound, bool loop);

} // namespace Kickvale
