#pragma once

#include <chrono>
#include <condition_variable>
#include <cstdint>
#include <map>
#include <mutex>
#include <set>
#include <string>

namespace backend {

// Lets one client work at a time. Next comes the one who has worked least lately, so that clients who ask for much wait
// for the others, and not the other way round.
class FairLock {
public:
    // Waits until it is this client's turn, which ends with the object.
    class Turn {
    public:
        Turn(FairLock& lock, const std::string& client);
        ~Turn();
        Turn(const Turn&) = delete;

    private:
        FairLock& _lock;
        const std::string _client;
        std::chrono::steady_clock::time_point _begin;
    };

private:
    using Duration = std::chrono::steady_clock::duration;
    void Forget(std::chrono::steady_clock::time_point now);

    std::mutex _guard;
    std::condition_variable _next;
    bool _isTaken = false;
    uint64_t _arrivals = 0;
    std::set<std::pair<Duration, uint64_t>> _waiting; // how long they have worked, and as which they came
    std::map<std::string, Duration> _worked;          // by client; half of it is forgotten every minute
    std::chrono::steady_clock::time_point _forgotten = std::chrono::steady_clock::now();
};

} // namespace backend
