#include "backend/FairLock.h"

namespace backend {

FairLock::Turn::Turn(FairLock& lock, const std::string& client, size_t bytes) : _lock(lock) {
    std::unique_lock guard(_lock._guard);
    _lock.Forget();
    auto own = _lock._waiting.emplace(_lock._sent[client] += bytes, _lock._arrivals++).first;
    _lock._next.wait(guard, [&] { return !_lock._isTaken && _lock._waiting.begin() == own; });
    _lock._waiting.erase(own);
    _lock._isTaken = true;
}

FairLock::Turn::~Turn() {
    std::lock_guard guard(_lock._guard);
    _lock._isTaken = false;
    _lock._next.notify_all();
}

void FairLock::Forget() {
    constexpr std::chrono::minutes Pause{1};
    for (auto now = std::chrono::steady_clock::now(); now - _forgotten >= Pause; _forgotten += Pause) {
        for (auto& [client, bytes] : _sent) bytes /= 2;
        std::erase_if(_sent, [](const auto& entry) { return entry.second == 0; });
    }
}

} // namespace backend
