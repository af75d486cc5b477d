/*
 * Turns wait in a set ordered by time worked, then by arrival, and the first goes on once the lock
 * is free.
 */
#include "backend/FairLock.h"

namespace backend {

using namespace std::chrono_literals;

FairLock::Turn::Turn(FairLock& lock, const std::string& client) : _lock(lock), _client(client) {
    std::unique_lock guard(_lock._guard);
    auto known = _lock._worked.find(client);
    auto own = _lock._waiting.emplace(known == _lock._worked.end() ? 0s : known->second, _lock._arrivals++).first;
    _lock._next.wait(guard, [&] { return !_lock._isTaken && _lock._waiting.begin() == own; });
    _lock._waiting.erase(own);
    _lock._isTaken = true;
    _begin = std::chrono::steady_clock::now();
}

FairLock::Turn::~Turn() {
    std::lock_guard guard(_lock._guard);
    auto now = std::chrono::steady_clock::now();
    _lock._worked[_client] += now - _begin;
    _lock.Forget(now);
    _lock._isTaken = false;
    // Wakes all, as only the first in the set may go on and a single wake could reach another.
    _lock._next.notify_all();
}

void FairLock::Forget(std::chrono::steady_clock::time_point now) {
    // Steps by whole minutes, so the rest counts later: after 150 s, 8 s of work become 2 s.
    for (; now - _forgotten >= 1min; _forgotten += 1min) {
        for (auto& [client, time] : _worked) time /= 2;
        std::erase_if(_worked, [](const auto& entry) { return entry.second < 1ms; });
    }
}

} // namespace backend
