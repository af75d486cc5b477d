#pragma once

#include <cstdint>
#include <map>
#include <mutex>
#include <set>
#include <string>

namespace backend {

struct Settings;

// Counts what each address does to the databases in a day, so that no single one can fill the disk or the leagues.
class Shares {
public:
    explicit Shares(const Settings& settings);

    // Counts bytes that were added. Throws when the address has then added more than it may. A change that takes no more
    // room is always allowed. `isScarce`: the database is nearly full, so that everybody may add only a little.
    void Add(const std::string& address, int64_t bytes, bool isScarce);

    // Counts a club that is founded or enrolled. Throws when there were too many others.
    void AddClub(const std::string& address, int64_t club);

private:
    struct Share {
        int64_t bytes = 0;
        std::set<int64_t> clubs;
    };
    Share& Today(const std::string& address);

    const int64_t _largest;
    const size_t _mostClubs;
    std::mutex _lock;
    int64_t _day = 0;
    std::map<std::string, Share> _shares;
};

} // namespace backend
