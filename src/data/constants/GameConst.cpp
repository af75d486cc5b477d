#include "data/constants/GameConst.h"

namespace Kickvale {

namespace {

struct Dates {
    int versionsFrom;
    int64_t firstDay, retireDay, firstVacation, coachRetireDay;
};

// The newest calendar first; a career with an unknown version runs on the one before it.
constexpr Dates calendars[] = {
    {202510, 1753977600, 2385129600, 1766246400, 3647433600},
    {202409, 1722441600, 2353593600, 1734710400, 3615897600},
    {202305, 1690819200, 2321971200, 1703088000, 3584275200},
    {0, 1627747200, 2258899200, 1640016000, 3521203200},
};

const Dates& Of(int version) {
    for (const Dates& dates : calendars)
        if (version >= dates.versionsFrom) return dates;
    return calendars[0];
}

} // namespace

int64_t GameConst::FIRST_DAY_TICK(int version) { return Of(version).firstDay; }
int64_t GameConst::RETIRE_DAY_TICK(int version) { return Of(version).retireDay; }
int64_t GameConst::FIRST_VACATION(int version) { return Of(version).firstVacation; }
int64_t CoachConst::RETIRE_DAY_TICK(int version) { return Of(version).coachRetireDay; }

} // namespace Kickvale
