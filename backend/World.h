#pragma once

#include "backend/FairLock.h"
#include "backend/FolderLock.h"
#include "backend/ServiceClock.h"
#include "backend/Settings.h"
#include "backend/Shares.h"
#include "backend/Store.h"
#include "data/tables/LeagueConfig.h"
#include "versus/clock/DayTable.h"

namespace backend {

using Kickvale::DayTable;

// What a request may use of the service.
struct World {
    World(const std::filesystem::path& folder, bool trustsLogins, bool isTest);

    const Settings settings;
    FolderLock folderLock;
    Store store;  // small data, written quickly
    Store copies; // save files and logs, apart so that no other request waits for them
    Store versus; // clubs and leagues
    Shares shares;
    FairLock readers; // of whole seasons
    ServiceClock clock;
    const DayTable beginnerRounds, rounds;
    const std::vector<Kickvale::RoundBattleRuleConfig> fixtures;
    const bool trustsLogins, isTest;

    // Makes sure that a power cut cannot lose what was answered.
    void Sync();
};

} // namespace backend
