#pragma once

#include "career/turn/DatedChecks.h"

namespace Kickvale {

// The dates of the footballer's year.
class PlayerDates {
public:
    static std::span<const DatedChecks::Row> Checks();
};

} // namespace Kickvale
