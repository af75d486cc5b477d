/*
 * Keeps the leagues' time steady by storing how far the device's clock is ahead of the machine's
 * running time. Now and IsCertain compare the present difference with the stored one, and Watch
 * alone replaces it later.
 */
#include "backend/ServiceClock.h"

#include "engine/Clock.h"
#include "engine/Log.h"

#include <cstdlib>

namespace backend {

using engine::Clock;

namespace {

constexpr int64_t Doubt = 300'000;   // milliseconds that another time has to stand
constexpr int64_t SmallStep = 2'000; // by which systems correct their clocks

bool AreSame(int64_t ahead, int64_t other) { return std::abs(ahead - other) <= SmallStep; }

} // namespace

ServiceClock::ServiceClock()
    : _ahead(Ahead()), _lastAhead(_ahead), _certainFrom(Clock::MachineMilliseconds() + Doubt) {}

int64_t ServiceClock::Now() const {
    int64_t ahead = Ahead();
    // A correction of up to two seconds counts at once; after a larger jump the stored difference
    // goes on.
    return (Clock::MachineMilliseconds() + (AreSame(ahead, _ahead) ? ahead : _ahead.load())) / 1000;
}

bool ServiceClock::IsCertain() const {
    return Clock::MachineMilliseconds() >= _certainFrom && AreSame(Ahead(), _ahead);
}

void ServiceClock::Watch() {
    int64_t ahead = Ahead(), now = Clock::MachineMilliseconds();
    bool isNew = !AreSame(ahead, _ahead) && !AreSame(ahead, _lastAhead);
    if (isNew) {
        engine::LogWarning(
            "This machine's clock has jumped by {} seconds. Leagues follow it if it stays for five minutes",
            (ahead - _lastAhead) / 1000);
        _stoodFrom = now;
    }
    // A return to the counted time is noted too. Otherwise a second jump to the same wrong time
    // would not be new and would inherit the first one's _stoodFrom.
    if (isNew || AreSame(ahead, _ahead)) _lastAhead = ahead;
    if (AreSame(ahead, _ahead) || now - _stoodFrom >= Doubt) _ahead = ahead;
}

int64_t ServiceClock::Ahead() { return Clock::UnixMilliseconds() - Clock::MachineMilliseconds(); }

} // namespace backend
