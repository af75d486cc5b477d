#pragma once

#include "versus/season/VersusSeason.h"

namespace Kickvale {

// Tells a user who does not look of the league that begins, of his next matches and of the season's end.
class VersusNotices {
public:
    // He has enrolled, or changed his mind.
    static void AnnounceSeason(int64_t sysTime);
    static void ForgetSeason();

    // Whenever time has passed. A season that has just begun is shown once, and rounds that were played without him.
    static void Update(const VersusSeason& season, int64_t sysTime);
};

} // namespace Kickvale
