/*
 * Runs the program frame by frame. Step moves the clock first, then calls the hooks phase by
 * phase, and within a phase in the order in which they were made. A hook's destructor only marks
 * its entry, and Step deletes marked entries after the last phase.
 */
#include "engine/Frame.h"

#include "engine/Clock.h"
#include "engine/Log.h"

#include <array>
#include <chrono>
#include <thread>

namespace engine {

namespace {

constexpr int PhaseCount = static_cast<int>(Phase::Drawing) + 1;
constexpr double OrdinaryFrame = 1.0 / 60;

const std::thread::id mainThread = std::this_thread::get_id();

} // namespace

bool IsMainThread() { return std::this_thread::get_id() == mainThread; }

std::list<FrameHook::Entry>& FrameHook::Entries(Phase phase) {
    // Made on first use, so that hooks in static objects of other files can register at any time
    // during startup.
    static std::array<std::list<Entry>, PhaseCount> entries;
    return entries[static_cast<size_t>(phase)];
}

FrameHook::FrameHook(Phase phase, std::function<void()> run) : _phase(phase) {
    _entry = Entries(phase).insert(Entries(phase).end(), Entry{std::move(run)});
}

// The entry itself is deleted at the end of the frame, because its function may be running right now.
FrameHook::~FrameHook() { _entry->alive = false; }

void Step(double seconds) {
    Clock::Advance(seconds);
    for (int phase = 0; phase < PhaseCount; ++phase) {
        auto& entries = FrameHook::Entries(static_cast<Phase>(phase));
        // Counted beforehand: a hook added to this phase while it runs waits for the next frame.
        size_t count = entries.size();
        for (auto entry = entries.begin(); count > 0; ++entry, --count) {
            if (entry->alive) Guarded("A frame step", entry->run);
        }
    }
    for (int phase = 0; phase < PhaseCount; ++phase)
        FrameHook::Entries(static_cast<Phase>(phase)).remove_if([](const auto& entry) { return !entry.alive; });
}

bool StepUntil(const std::function<bool()>& done, double seconds) {
    double end = Clock::RealTime() + seconds;
    while (!done()) {
        double before = Clock::RealTime();
        if (before >= end) return false;
        Step(OrdinaryFrame);
        // If the step itself moved the clock, as when it is set by hand, there is no need to wait.
        if (Clock::RealTime() < before + OrdinaryFrame / 2) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return true;
}

} // namespace engine
