#include "framework/Singleton.h"

#include "engine/Frame.h"

#include <mutex>
#include <vector>

namespace Tavo {

namespace {

struct Made {
    std::atomic<void*>* instance;
    void (*end)(void*);
};

// Static objects end in reverse order. This one makes the frame's scheduler before itself, so that the scheduler
// outlives all singletons: their hooks and routines need it.
struct SingletonList {
    SingletonList() { MakeScheduler(); }
    ~SingletonList() { Singletons::End(); }
    static void MakeScheduler() { engine::RoutineSet(); } // the first set makes it

    std::recursive_mutex lock; // one singleton may need another while it is made
    std::vector<Made> all;
};

SingletonList& List() {
    static SingletonList list;
    return list;
}

} // namespace

void* Singletons::Make(std::atomic<void*>& instance, void* (*make)(), void (*end)(void*)) {
    std::lock_guard guard(List().lock);
    if (!instance) {
        instance = make();
        List().all.push_back({&instance, end});
    }
    return instance;
}

void Singletons::End() {
    while (true) {
        Made youngest;
        {
            std::lock_guard guard(List().lock);
            if (List().all.empty()) return;
            youngest = List().all.back();
            List().all.pop_back();
        }
        youngest.end(youngest.instance->exchange(nullptr));
    }
}

} // namespace Tavo
