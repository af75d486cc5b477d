#pragma once

#include <cstdint>

namespace Kickvale {

class League;
class Person;

// How to make a mode's sample career: begin() makes its first day, play() goes on to the middle of it.
struct SampleLife {
    int mode; // PlayModelType
    int64_t (*firstDay)(int version);
    void (*begin)(int country);
    void (*play)();
    void (*end)();

    static const SampleLife footballer, coach, versus;

    // For play(). Spends the experience of the last match, ends the rest after a season, and gives all stamina back.
    static void PrepareForTurn(Person& me);
    static bool HasReached(const League* league, int season, int round);
};

} // namespace Kickvale
