#pragma once

#include <cstdint>

namespace Kickvale {

// How the sample career of a mode is made: on its first day, and on to the middle of it.
struct SampleLife {
    int mode; // PlayModelType
    int64_t (*firstDay)(int version);
    void (*begin)();
    void (*play)();
    void (*end)();

    static const SampleLife footballer, coach, versus;
};

} // namespace Kickvale
