#pragma once

#include <cstdint>

namespace Kickvale {

// How to make a mode's sample career: begin() makes its first day, play() goes on to the middle of it.
struct SampleLife {
    int mode; // PlayModelType
    int64_t (*firstDay)(int version);
    void (*begin)();
    void (*play)();
    void (*end)();

    static const SampleLife footballer, coach, versus;
};

} // namespace Kickvale
