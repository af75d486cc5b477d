#pragma once

#include <array>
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
    // room is always allowed. `isScarce`: the database is nearly full, so that everybody may add only a little. A club
    // (0: none) still has a share of its own then: others at its address cannot stop its league.
    void Add(const std::string& address, int64_t club, int64_t bytes, bool isScarce);

    // Counts a club that is founded or enters its first league. Throws when there were too many others.
    void AddClub(const std::string& address, int64_t club);

    // Counts what else an address may do only so often: add a career's season to a board, and try a code.
    enum Deed { SentSeason, TriedCode };
    void Count(const std::string& address, Deed deed);

private:
    struct Share {
        int64_t bytes = 0;
        std::set<int64_t> clubs;
        std::array<int, 2> deeds{};
    };
    Share& Today(const std::string& owner);
    bool TryToAdd(const std::string& owner, int64_t bytes, int64_t most);

    const int64_t _largest;
    const size_t _mostClubs; // and deeds of each kind
    std::mutex _lock;
    int64_t _day = 0;
    std::map<std::string, Share> _shares; // of addresses, and of clubs by their numbers: an owner may change the key
};

} // namespace backend
