#pragma once

#include "engine/Routine.h"

namespace Kickvale {

// Offers to restore careers from their copies at the service when this device lacks them.
struct CopyOffers {
    // Restores a career that cannot be read. "SaveSelect" then asks the screen of the saves to open it.
    static engine::Routine<> OfCareer(int recordId);

    // Restores all careers on a device that has none. A player who declines finds them in the settings later.
    static engine::Routine<> OfAll();
    static engine::Routine<> RestoreAll(); // without asking
};

} // namespace Kickvale
