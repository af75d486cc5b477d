#include "engine/Clock.h"

#include <chrono>
#include <cmath>
#include <ctime>
#include <utility>

namespace engine {

namespace {

struct ClockState {
    std::chrono::steady_clock::time_point start = std::chrono::steady_clock::now();
    bool byHand = false;
    double unixMilliseconds = 0;
    double jumped = 0; // milliseconds, all jumps together
    double realTime = 0;
    double time = 0;
    float deltaTime = 0;
};

ClockState& State() {
    static ClockState state;
    return state;
}

// Counts from the program's start, not from the first use of the clock.
const ClockState& startNow = State();

int64_t DeviceUnixMilliseconds() {
    auto now = std::chrono::system_clock::now().time_since_epoch();
    return std::chrono::duration_cast<std::chrono::milliseconds>(now).count();
}

int64_t DeviceMachineMilliseconds() {
    std::timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return int64_t{now.tv_sec} * 1000 + now.tv_nsec / 1'000'000;
}

double DeviceRealTime() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - startNow.start).count();
}

} // namespace

int64_t Clock::UnixMilliseconds() {
    return State().byHand ? static_cast<int64_t>(State().unixMilliseconds) : DeviceUnixMilliseconds();
}

double Clock::RealTime() { return State().byHand ? State().realTime : DeviceRealTime(); }

// Setting the clock by hand moves both clocks, so that they stay as far apart as the device's.
int64_t Clock::MachineMilliseconds() {
    static const int64_t ahead = DeviceUnixMilliseconds() - DeviceMachineMilliseconds();
    if (!State().byHand) return DeviceMachineMilliseconds();
    return static_cast<int64_t>(State().unixMilliseconds - State().jumped) - ahead;
}

double Clock::Time() { return State().time; }

float Clock::DeltaTime() { return State().deltaTime; }

int64_t Clock::ZoneOffset(int64_t unixSeconds) {
    std::time_t moment = unixSeconds;
    std::tm local{};
    tzset(); // the player may have changed the zone since the last call
    return localtime_r(&moment, &local) ? local.tm_gmtoff : 0;
}

// A clock that is set by hand begins with a whole second. With a fraction, ten steps of a second could add up to a little
// less than ten seconds.
void Clock::SetByHand(int64_t unixMilliseconds) {
    if (!State().byHand) State().realTime = std::ceil(DeviceRealTime());
    State().byHand = true;
    State().unixMilliseconds = static_cast<double>(unixMilliseconds);
}

// RealTime goes on from the value that was set by hand, so that routines that wait for a later time still wake.
void Clock::UseDevice() {
    if (!std::exchange(State().byHand, false)) return;
    State().jumped = 0;
    std::chrono::duration<double> ahead(State().realTime - DeviceRealTime());
    State().start -= std::chrono::duration_cast<std::chrono::steady_clock::duration>(ahead);
}

void Clock::Jump(int64_t milliseconds) {
    State().unixMilliseconds += static_cast<double>(milliseconds);
    State().jumped += static_cast<double>(milliseconds);
}

void Clock::Advance(double seconds) {
    ClockState& state = State();
    state.deltaTime = static_cast<float>(seconds);
    state.time += seconds;
    state.realTime += seconds;
    state.unixMilliseconds += seconds * 1000;
}

} // namespace engine
