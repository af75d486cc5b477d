#pragma once

#include <cstdint>

namespace Kickvale {

// What is saved of the season of every competition. The season in the game derives from it too.
struct SeasonProgress {
    int Id = 0; // competition x 100 + season number
    int SeasonRound = 0;
    int NowRoundId = 0; // the day that is played or was played last
    int64_t BeginTime = 0, EndTime = 0;
    int State = 0; // SeasonState, or CLSeasonState in a cup
};

} // namespace Kickvale
