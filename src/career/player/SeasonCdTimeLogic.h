#pragma once

namespace Kickvale {

// How long a career rests after a season, in real seconds.
class SeasonCdTimeLogic {
public:
    static int GetCD(int seasonRoundId);
    static int GetCoachCD(int seasonRoundId);
};

} // namespace Kickvale
