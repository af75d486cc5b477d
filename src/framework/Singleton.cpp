#include "framework/Singleton.h"

#include "engine/core/Frame.h"

#include <mutex>
#include <vector>

namespace Tavo {

namespace {

struct Made {
    std::atomic<void*>* instance;
    void (*end)(void*);
};

// Makes the frame's lists before its own, so that they outlive it: hooks and routines of singletons need them.
struct Kept {
    Kept() { engine::RoutineSet awake; }
    ~Kept() { Singletons::End(); }

    std::recursive_mutex lock; // one singleton may need another while it is made
    std::vector<Made> all;
};

Kept& TheKept() {
    static Kept kept;
    return kept;
}

} // namespace

void* Singletons::Make(std::atomic<void*>& instance, void* (*make)(), void (*end)(void*)) {
    std::lock_guard guard(TheKept().lock);
    if (!instance) {
        instance = make();
        TheKept().all.push_back({&instance, end});
    }
    return instance;
}

void Singletons::End() {
    while (true) {
        Made youngest;
        {
            std::lock_guard guard(TheKept().lock);
            if (TheKept().all.empty()) return;
            youngest = TheKept().all.back();
            TheKept().all.pop_back();
        }
        youngest.end(youngest.instance->exchange(nullptr));
    }
}

} // namespace Tavo
