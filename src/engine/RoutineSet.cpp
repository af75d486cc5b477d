/*
 * Resumes waiting routines from one scheduler, which is hooked into the routines' phase of each
 * frame. A wait enters a queue, either as ready or with a due time, and the scheduler takes it out
 * and resumes its coroutine. A RoutineSet wraps each routine in an outer coroutine whose frame
 * owns it, and keeps the handle until the routine ends or is destroyed. Stop only notes the id;
 * the scheduler destroys the frame before it resumes the next routine.
 */
#include "engine/RoutineSet.h"

#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Log.h"

#include <algorithm>
#include <limits>
#include <set>

namespace engine {

// Keeps the queue of waits and wakes what is due, once a frame. What was stopped is destroyed between two
// routines, never under a running one.
class Scheduler {
public:
    static Scheduler& Instance() {
        static Scheduler scheduler;
        return scheduler;
    }

    // A due time of 0 means ready. Due time and order must be set before the insertion and stay
    // unchanged while queued, since both sets sort by them; ready waits all have 0 and so run
    // first come, first served.
    void Queue(Wait& wait, double due) {
        wait._due = due;
        wait._timed = due > 0;
        wait._order = ++_lastOrder;
        (wait._timed ? _timed : _ready).insert(&wait);
    }

    void Remove(Wait& wait) {
        if (wait._order == 0) return;
        (wait._timed ? _timed : _ready).erase(&wait);
        wait._order = 0;
    }

    void StopLater(RoutineSet& set, RoutineId id) { _stopped.emplace_back(&set, id); }

    bool IsStopped(RoutineId id) const {
        return std::any_of(_stopped.begin(), _stopped.end(), [&](const auto& entry) { return entry.second == id; });
    }

    // The entries hold plain pointers to their set, so none may remain once the set is gone.
    void Forget(RoutineSet& set) {
        std::erase_if(_stopped, [&](const auto& entry) { return entry.first == &set; });
    }

    RoutineId NextId() { return ++_lastId; }
    bool HasReady() const { return !_ready.empty(); }

private:
    struct ByTime {
        bool operator()(const Wait* a, const Wait* b) const {
            return a->_due != b->_due ? a->_due < b->_due : a->_order < b->_order;
        }
    };
    using Queued = std::set<Wait*, ByTime>;

    // A wait that begins during this pass has a later number and is left for the next frame.
    void Wake() {
        // If this is 7, a routine that waits again during the pass gets 8 or more and is passed
        // over.
        uint64_t newest = _lastOrder;
        double now = Clock::RealTime();
        while (true) {
            // Must come before the choice, because destroying a frame can take its waits out of
            // the queue.
            DestroyStopped();
            Wait* next = First(newest, now);
            if (!next) return;
            // Leaves the queue before the resume; otherwise the next round could choose the same
            // wait again.
            Remove(*next);
            next->_routine.resume();
        }
    }

    Wait* First(uint64_t newest, double now) const {
        // Ready waits are sorted by order, so if the first is too new, all are.
        if (!_ready.empty() && (*_ready.begin())->_order <= newest) return *_ready.begin();
        for (Wait* wait : _timed) {
            if (wait->_due > now) return nullptr;
            // Here a newer wait may stand before older ones that are also due, so it is skipped
            // and the search goes on.
            if (wait->_order <= newest) return wait;
        }
        return nullptr;
    }

    void DestroyStopped() {
        while (!_stopped.empty()) {
            // Copied and popped first, because Destroy runs destructors that may stop further
            // routines and so change the list.
            auto [set, id] = _stopped.back();
            _stopped.pop_back();
            set->Destroy(id);
        }
    }

    Queued _ready, _timed;
    std::vector<std::pair<RoutineSet*, RoutineId>> _stopped;
    uint64_t _lastOrder = 0;
    RoutineId _lastId = 0;
    FrameHook _hook{Phase::Routines, [this] { Wake(); }};
};

// Made before the program begins, so that it outlives whatever waits at the end.
const Scheduler& earliest = Scheduler::Instance();

bool HasReadyRoutines() { return Scheduler::Instance().HasReady(); }

Wait::~Wait() { Scheduler::Instance().Remove(*this); }

void Wait::UntilTime(std::coroutine_handle<> routine, double realTime) {
    _routine = routine;
    // Keeps the due time above 0, which Queue would take for ready. A time of 0 or less becomes
    // the smallest normal positive double and is due at once.
    Scheduler::Instance().Queue(*this, std::max(std::numeric_limits<double>::min(), realTime));
}

void Wait::UntilNextFrame(std::coroutine_handle<> routine) {
    _routine = routine;
    Tell();
}

void Wait::Tell() { Scheduler::Instance().Queue(*this, 0); }

void Seconds::await_suspend(std::coroutine_handle<> routine) { UntilTime(routine, Clock::RealTime() + _seconds); }

// The outermost coroutine. Nothing waits for it, so it destroys itself at its end.
struct RoutineSet::Root {
    struct promise_type {
        Root get_return_object() { return {std::coroutine_handle<promise_type>::from_promise(*this)}; }
        std::suspend_always initial_suspend() const noexcept { return {}; }
        std::suspend_never final_suspend() const noexcept { return {}; }
        void return_void() const {}
        // Run catches only what derives from std::exception; anything else that is thrown ends the
        // program here.
        void unhandled_exception() const { std::terminate(); }
    };
    std::coroutine_handle<> handle;
};

// The routine is taken by value and so lives in this coroutine's frame: destroying the handle
// destroys the routine too.
RoutineSet::Root RoutineSet::Run(RoutineSet& set, RoutineId id, Routine<> routine) {
    try {
        co_await routine;
    } catch (const std::exception& error) {
        LogError("A routine ended with an error: {}", error.what());
    }
    // Has to happen before the end, where the frame frees itself and the stored handle becomes
    // invalid.
    std::erase_if(set._running, [&](const auto& entry) { return entry.first == id; });
}

// Destroying a routine may stop others, so the scheduler forgets the set last.
void RoutineSet::End() {
    while (!_running.empty()) Destroy(_running.back().first);
    Scheduler::Instance().Forget(*this);
}

RoutineId RoutineSet::Start(Routine<> routine) {
    RoutineId id = Scheduler::Instance().NextId();
    std::coroutine_handle<> handle = Run(*this, id, std::move(routine)).handle;
    // Recorded before the resume, because a routine that never waits reaches its end inside it and
    // removes its own entry.
    _running.emplace_back(id, handle);
    handle.resume();
    return id;
}

void RoutineSet::Stop(RoutineId id) {
    if (IsRunning(id)) Scheduler::Instance().StopLater(*this, id);
}

// A stopped routine counts as ended from the call of Stop on, even while its frame still exists.
bool RoutineSet::IsRunning(RoutineId id) const {
    return !Scheduler::Instance().IsStopped(id) &&
           std::any_of(_running.begin(), _running.end(), [&](const auto& entry) { return entry.first == id; });
}

void RoutineSet::Destroy(RoutineId id) {
    auto found = std::find_if(_running.begin(), _running.end(), [&](const auto& entry) { return entry.first == id; });
    if (found == _running.end()) return;
    std::coroutine_handle<> handle = found->second;
    // The entry goes first, so that destructors run by the frame no longer find this id.
    _running.erase(found);
    handle.destroy();
}

void StepThrough(RoutineSet& set, RoutineId id) {
    StepUntil([&] { return !set.IsRunning(id); }, std::numeric_limits<double>::infinity());
}

} // namespace engine
