#pragma once

#include "backend/Envelope.h"

#include <filesystem>

namespace backend {

// What whoever runs the service may decide: the members of settings.json in its folder. What the file does not name
// stays as it is here.
struct Settings {
    int new_wallet = 1'000; // diamonds of a new account
    int every_day = 500;    // each new day tops a wallet up to so many
    int added_a_day = 500;  // what games may give an account by themselves

    // The switches that games read at their start, beside the version up to which they take redeem codes.
    Json environment = {{"enable_redeem", KICKVALE_VERSION}};

    // A fault in the file is logged and the whole file left out.
    static Settings Read(const std::filesystem::path& folder);
};

} // namespace backend
