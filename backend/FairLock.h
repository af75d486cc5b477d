#pragma once

#include <chrono>
#include <condition_variable>
#include <cstdint>
#include <map>
#include <mutex>
#include <set>
#include <string>

namespace backend {

// Lets one request at a time be answered. Next comes the client who has sent least lately, this request included. So who
// sends much waits for the others, and not the other way round.
class FairLock {
public:
    // Waits until it is this request's turn, which ends with the object.
    class Turn {
    public:
        Turn(FairLock& lock, const std::string& client, size_t bytes);
        ~Turn();
        Turn(const Turn&) = delete;

    private:
        FairLock& _lock;
    };

private:
    void Forget();

    std::mutex _guard;
    std::condition_variable _next;
    bool _isTaken = false;
    uint64_t _arrivals = 0;
    std::set<std::pair<size_t, uint64_t>> _waiting; // how much the client has sent, and as which the request came
    std::map<std::string, size_t> _sent;            // by client, in bytes; half of it is forgotten every minute
    std::chrono::steady_clock::time_point _forgotten = std::chrono::steady_clock::now();
};

} // namespace backend
