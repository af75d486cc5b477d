#pragma once

#include "versus/season/VersusSeason.h"

namespace Kickvale {

// Announces the next league, the player's next matches and the season's end with notices on the desktop.
class VersusNotices {
public:
    // Called when the player enrols; CancelSeasonStart when he withdraws, or when the season has begun.
    static void AnnounceSeasonStart(int64_t sysTime);
    static void CancelSeasonStart();

    // Called after each round. Also shows once that a season has begun, and which rounds were played while the player
    // was away.
    static void Update(const VersusSeason& season, int64_t sysTime);
};

} // namespace Kickvale
