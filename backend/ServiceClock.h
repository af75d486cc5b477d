#pragma once

#include <atomic>
#include <cstdint>

namespace backend {

// The time by which leagues are played. It is the device's. When that jumps, the former time goes on until the new one
// has stood for five minutes: a clock that is wrong for a moment costs no league its rounds.
class ServiceClock {
public:
    ServiceClock();

    int64_t Now() const; // seconds

    // False for some minutes after the start, and while the device's clock shows another time. Either may be wrong then,
    // so no date is corrected that lies ahead of this clock.
    bool IsCertain() const;

    // Takes over another time of the device when it has stood for long enough. A thread calls this twice a second.
    void Watch();

private:
    static int64_t Ahead(); // milliseconds by which the device's clock is ahead of the machine's running time

    std::atomic<int64_t> _ahead; // as it counts
    int64_t _lastAhead;          // as Watch has seen it,
    int64_t _stoodFrom = 0;      // and since when, in the machine's running time
    const int64_t _certainFrom;
};

} // namespace backend
