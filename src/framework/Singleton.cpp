#include "framework/Singleton.h"

#include "engine/core/Frame.h"

#include <vector>

namespace Tavo {

namespace {

// Hooks and routines of a singleton need the frame: it is made first, so it outlives the list.
struct Kept {
    Kept() { engine::RoutineSet awake; }
    ~Kept() { Singletons::End(); }

    std::mutex lock;
    std::vector<void (*)()> ends;
};

Kept& TheKept() {
    static Kept kept;
    return kept;
}

} // namespace

void Singletons::Keep(void (*end)()) {
    std::lock_guard guard(TheKept().lock);
    TheKept().ends.push_back(end);
}

void Singletons::End() {
    while (true) {
        void (*end)() = nullptr;
        {
            std::lock_guard guard(TheKept().lock);
            if (TheKept().ends.empty()) return;
            end = TheKept().ends.back();
            TheKept().ends.pop_back();
        }
        end();
    }
}

} // namespace Tavo
