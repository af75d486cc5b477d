#pragma once

#include <cstdint>
#include <map>
#include <mutex>
#include <string>

namespace backend {

// Counts how much each address has added to the databases today. Its limit keeps one address from filling the disk.
class Shares {
public:
    explicit Shares(int megabytes) : _largest(int64_t{megabytes} << 20) {}

    // Throws when the address has then added more than it may in a day. A change that takes no more room is always
    // allowed.
    void Add(const std::string& address, int64_t bytes);

private:
    const int64_t _largest;
    std::mutex _lock;
    int64_t _day = 0;
    std::map<std::string, int64_t> _added;
};

} // namespace backend
