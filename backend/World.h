#pragma once

#include "backend/Settings.h"
#include "backend/Store.h"
#include "backend/versus/DayTable.h"
#include "backend/versus/Schedule.h"

namespace backend {

// What a request may use of the service.
struct World {
    World(const std::filesystem::path& folder, bool trustsLogins, bool isTest);

    const Settings settings;
    Store store;  // small things, quickly
    Store copies; // large ones, which keep nobody else waiting
    Store versus; // clubs and leagues, which know nothing of accounts
    const DayTable beginnerRounds, rounds;
    const Fixtures fixtures;
    const bool trustsLogins, isTest;
};

} // namespace backend
