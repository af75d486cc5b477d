#pragma once

#include <cstdint>

namespace engine {

// The only source of time in the game. A test or a tool sets the clock by hand: then it stands still and
// moves only with engine::Step.
class Clock {
public:
    // The device's clock: milliseconds since 1970, UTC.
    static int64_t UnixMilliseconds();

    // Seconds since the program started; unaffected by changes of the device's clock.
    static double RealTime();

    // Milliseconds since the machine was started, its sleep included. Nobody can set this clock.
    static int64_t MachineMilliseconds();

    // Frame time: the sum of all steps, and the length of the current one.
    static double Time();
    static float DeltaTime();

    // Seconds to add to UTC to get the device's local time at that moment.
    static int64_t ZoneOffset(int64_t unixSeconds);

    // From now on only steps move the clock.
    static void SetByHand(int64_t unixMilliseconds);
    static void UseDevice();

    // The device's clock jumps, as when somebody sets it wrong or right again: no time has passed. Only for a clock that
    // is set by hand.
    static void Jump(int64_t milliseconds);

private:
    friend void Step(double);
    static void Advance(double seconds);
};

} // namespace engine
