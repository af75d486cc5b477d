#pragma once

#include "engine/core/Routine.h"

#include <vector>

namespace Kickvale {

// The careers of an account on all its devices. Their copies at the backend are named by the career's id, so every
// device counts its own from another number, and none ever takes the place of another one's.
struct AccountCareers {
    static constexpr int IdsOfADevice = 1'000;

    static int FirstId(); // what this device counts from
    static void Delete(int recordId);

    // Those that have copies and are not on this device.
    static std::vector<int> Elsewhere();

    // Takes over what another device of the account has copied and this one lacks: the names of its careers,
    // achievements, slots, modes and best footballers. Whoever copies these files does this first, or they would be lost.
    // False when the backend cannot say.
    static engine::Routine<bool> Join();
};

} // namespace Kickvale
