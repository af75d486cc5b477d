#pragma once

namespace Kickvale {

// How long a career rests after a season.
class SeasonCdTimeLogic {
public:
    struct Terms {
        int seconds; // of real time
        bool canClear = false;
    };
    static Terms Get(int career, int seasonRoundId); // PlayModelType

    static int GetCD(int seasonRoundId);
    static int GetCoachCD(int seasonRoundId);
};

} // namespace Kickvale
