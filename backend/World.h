#pragma once

#include "backend/Settings.h"
#include "backend/Shares.h"
#include "backend/Store.h"
#include "data/tables/LeagueConfig.h"
#include "versus/clock/DayTable.h"

#include <thread>

namespace backend {

using Kickvale::DayTable;

// What a request may use of the service.
struct World {
    World(const std::filesystem::path& folder, bool trustsLogins, bool isTest);

    const Settings settings;
    Store store;  // small things, quickly
    Store copies; // large ones, which keep nobody else waiting
    Store versus; // clubs and leagues, which know nothing of accounts
    Shares shares;
    const DayTable beginnerRounds, rounds;
    const std::vector<Kickvale::RoundBattleRuleConfig>
        fixtures; // none when the service lies apart from the game's tables
    const bool trustsLogins, isTest;

    // Everything that was answered is on the disk then. It happens by itself twice a second.
    void Sync();

private:
    std::jthread _syncing;
};

} // namespace backend
