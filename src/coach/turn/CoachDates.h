#pragma once

#include "career/turn/DatedChecks.h"

namespace Kickvale {

// The dates of the coach's year.
class CoachDates {
public:
    static std::span<const DatedChecks::Row> Checks();
};

} // namespace Kickvale
