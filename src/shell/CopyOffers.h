#pragma once

#include "engine/core/Routine.h"

namespace Kickvale {

// Asks the player whether to go on from the copies at the backend, when there are any that his device lacks.
struct CopyOffers {
    // Of a career that cannot be read. "SaveSelect" says that it is back.
    static engine::Routine<> OfCareer(int recordId);

    // Of all careers, on a device that has none. Whoever does not want them now finds them in the settings later.
    static engine::Routine<> OfAll();
    static engine::Routine<> BringBack(); // at once
};

} // namespace Kickvale
