#pragma once

#include "Synth.h"

#include <filesystem>

namespace Kickvale {

// From the score to what is shipped: played, with the hall around it, cut and brought to its loudness.
Sound Record(const Piece& piece);

// 1 is as much as a file holds.
double MeasurePeak(const Sound& sound);

// 16-bit mono WAV.
void Save(const Sound& sound, const std::filesystem::path& path);

} // namespace Kickvale
