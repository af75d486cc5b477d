#pragma once

#include <functional>
#include <list>

namespace engine {

// One frame runs these in this order, on the main thread.
enum class Phase {
    Input,
    Posted,   // callbacks that other threads handed over
    Events,   // queued events
    Routines, // due delays and routines
    Updates,  // components, in order of creation
    Tweens,
    LateUpdates,
    Drawing,
};

// Runs one frame that lasts `seconds`. The window does this at the display's rate, tests and tools by hand.
void Step(double seconds);

// Runs frames until `done` says so, or until `seconds` have passed; tells whether it was done. With the device's
// clock this waits in real time, with a clock set by hand it is over in a moment.
bool StepUntil(const std::function<bool()>& done, double seconds = 10);

// Whether a routine goes on in the next frame, so that frames should follow each other quickly.
bool HasReadyRoutines();

// The thread that runs the frames: the one that started the program.
bool IsMainThread();

// Runs a function in its phase of every frame for as long as the hook lives. A hook made during a phase
// first runs in the next frame.
class FrameHook {
public:
    FrameHook(Phase phase, std::function<void()> run);
    ~FrameHook();
    FrameHook(const FrameHook&) = delete;
    FrameHook& operator=(const FrameHook&) = delete;

private:
    struct Entry {
        std::function<void()> run;
        bool alive = true;
    };
    friend void Step(double);
    static std::list<Entry>& Entries(Phase phase);

    Phase _phase;
    std::list<Entry>::iterator _entry;
};

} // namespace engine
