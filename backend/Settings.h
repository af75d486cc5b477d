#pragma once

#include "backend/Envelope.h"

#include <filesystem>
#include <string>
#include <vector>

namespace backend {

// The settings of a service: the members of settings.json in its folder. What the file does not name keeps the value
// that it has here; `kickvale-service --help` and docs/service.md name these values too.
struct Settings {
    int new_wallet = 100;        // diamonds of a new account
    int every_day = 50;          // more on each new day on which the account plays,
    int every_day_until = 1'000; // as long as its wallet holds fewer than these
    int added_a_day = 500;       // most that games may add to an account in a day

    // Megabytes that each of the three databases, and one account's copies, may take: strangers must not fill the disk.
    int largest_store = 20'000, largest_account = 100;

    // Limits of one address: connections at a time, and what it does in a day: clubs that it founds or enrols for their
    // first league, and megabytes that it adds. It may also send so many seasons of careers and try so many codes.
    // Players behind one router share them.
    int most_connections = 8, most_clubs = 50, largest_address = 200;

    // The versus mode: minutes between two rounds, for beginners and for all others; leagues are formed at the same
    // moments. A number that divides 15 gives the same moments in every time zone; times of day ("20:30") suit players
    // of one time zone.
    int versus_beginner_minutes = 3, versus_minutes = 15;
    std::vector<std::string> versus_times; // in place of versus_minutes

    // Oldest version of the game that may enrol. Raise it whenever the games would compute a round in another way.
    std::string versus_oldest_game = "1.2.0";

    Json environment = Json::object(); // switches that games read at their start
    Json recruit = Json::object();     // a notice for a country ("DE") or, as "", for all others

    // For countries whose law asks for it: addresses ("36.110.") at which games refuse to start, and the hours in which
    // minors may play.
    std::vector<std::string> closed_to;
    int minors_from = 0, minors_until = 24;

    void Describe(auto& setting) {
        setting("new_wallet", new_wallet)("every_day", every_day)("every_day_until", every_day_until);
        setting("added_a_day", added_a_day)("largest_store", largest_store)("largest_account", largest_account);
        setting("most_connections", most_connections)("most_clubs", most_clubs)("largest_address", largest_address);
        setting("versus_beginner_minutes", versus_beginner_minutes)("versus_minutes", versus_minutes);
        setting("versus_times", versus_times)("versus_oldest_game", versus_oldest_game);
        setting("environment", environment)("recruit", recruit);
        setting("closed_to", closed_to)("minors_from", minors_from)("minors_until", minors_until);
    }

    // A value with a fault is logged and left out; the others count.
    static Settings Read(const std::filesystem::path& folder);
};

} // namespace backend
