#pragma once

#include "backend/Envelope.h"

#include <filesystem>
#include <string>
#include <vector>

namespace backend {

// What whoever runs the service may decide: the members of settings.json in its folder. What the file does not name
// stays as it is here.
struct Settings {
    int new_wallet = 1'000; // diamonds of a new account
    int every_day = 500;    // each new day tops a wallet up to so many
    int added_a_day = 500;  // what games may give an account by themselves

    Json environment = Json::object(); // switches that games read at their start
    Json recruit = Json::object();     // a notice for a country ("DE") or, as "", for all others

    // Where the law wants it: addresses ("36.110.") that games refuse to start at, and the hours in which minors play.
    std::vector<std::string> closed_to;
    int minors_from = 0, minors_until = 24;

    void Describe(auto& setting) {
        setting("new_wallet", new_wallet)("every_day", every_day)("added_a_day", added_a_day);
        setting("environment", environment)("recruit", recruit);
        setting("closed_to", closed_to)("minors_from", minors_from)("minors_until", minors_until);
    }

    // A file with a fault is logged and left out as a whole.
    static Settings Read(const std::filesystem::path& folder);
};

} // namespace backend
