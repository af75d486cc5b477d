#pragma once

#include <cstdint>

namespace engine {

// The only source of random numbers. The same seed gives the same world again.
class Random {
public:
    // A whole number from `low` up to, not including, `high`; `low` when the range is empty.
    static int Range(int low, int high);

    // A real number from `low` to `high`.
    static double Real(double low, double high);

    static uint32_t Bits();

    static void Seed(uint64_t seed);
};

} // namespace engine
