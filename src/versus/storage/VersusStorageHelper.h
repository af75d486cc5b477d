#pragma once

#include "engine/core/Routine.h"
#include "versus/season/VersusUserSave.h"

#include <functional>

namespace Kickvale {

struct VersusMarketSave;

// The user's records of the versus mode: on the disk at once, at the service as soon as it answers. What it has not
// confirmed is sent again, also by the next run.
class VersusStorageHelper {
public:
    // After each change. `done` hears whether the service has it.
    static void SaveVersusClubBase(std::function<void(bool)> done = {});
    static void SaveVersusUserData();
    static void SaveClubLegendData();
    static void SaveClubSeasonData(const VersusSeason& season);
    static void CheckStorageSaveStatus();

    // A season of the user's list that is not loaded, for whoever looks back. False when it cannot be had now.
    static engine::Routine<bool> GetClubSeasonData(int leagueId);

    // The transfer market is this device's own.
    static void SaveCurrentMarketTradePlayerList(const VersusMarketSave& market);
    static std::optional<VersusMarketSave> LoadCurrentMarketTradePlayerList();
};

} // namespace Kickvale
