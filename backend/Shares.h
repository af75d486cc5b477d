#pragma once

#include <cstdint>
#include <map>
#include <mutex>
#include <string>

namespace backend {

// How much each address has added to the databases today. Otherwise one could fill the disk, and nobody could save any
// more.
class Shares {
public:
    explicit Shares(int megabytes) : _largest(int64_t{megabytes} << 20) {}

    // Throws when that is more than it may add in a day. Who saves no more than before always may.
    void Add(const std::string& address, int64_t bytes);

private:
    const int64_t _largest;
    std::mutex _lock;
    int64_t _day = 0;
    std::map<std::string, int64_t> _added;
};

} // namespace backend
