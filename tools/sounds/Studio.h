#pragma once

#include "Synth.h"

#include <filesystem>

namespace Kickvale {

// Computes a piece as it is shipped: notes, echo, cut at the end, and brought to its loudness.
Sound Record(const Piece& piece);

// 1 is the most that a file can hold.
double MeasurePeak(const Sound& sound);

// 16-bit mono WAV.
void Save(const Sound& sound, const std::filesystem::path& path);

} // namespace Kickvale
