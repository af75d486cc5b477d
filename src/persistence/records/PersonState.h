#pragma once

#include <cstdint>
#include <vector>

namespace Kickvale {

// What the user's footballer or coach has. The model of either derives from it, and saves it.
struct PersonState {
    double Money = 0, HP = 0;

    // Experience of the last match: one share, the number of shares left, and what the potion adds to each.
    int AssignedExp = 0, AssignedExpCount = 0, MedicineExp = 0;
    std::vector<int> LearntLast; // the abilities that the last shares went to

    // The potion, 0 for none, and the matches that it still lasts.
    int ExperienceBuff = 0, ExperienceBuffCount = 0;

    bool IsRetire = false; // the career is over
    bool CreateCd = true;  // false while the rest after a season still has to be set up
};

// The rest after a season, by the server's clock; 0 when there is none.
struct SeasonRest {
    int64_t SeasonCdEndTime = 0;
    int SeasonEndRoundId = 0; // the season that it follows
};

} // namespace Kickvale
