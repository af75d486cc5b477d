#pragma once

#include "engine/Routine.h"

#include <vector>

namespace Kickvale {

// The careers of an account on all its devices. Their copies at the service are named by the career's id, so every
// device counts its careers from a number of its own, and no copy replaces another device's.
struct AccountCareers {
    static constexpr int IdsOfADevice = 1'000;

    static int FirstId();             // what this device counts from
    static void Delete(int recordId); // also for a career of another device that has no copy

    // Careers that have copies and are not on this device.
    static std::vector<int> IdsOnOtherDevices();

    // Takes over what another device of the account has copied and this one lacks: the names of its careers,
    // achievements, slots, modes and best footballers. Must come before these files are copied, or their contents would
    // be lost. Careers of this device whose ids belong to another device get new ones. False when the service cannot
    // tell.
    static engine::Routine<bool> MergeCopies();
};

} // namespace Kickvale
