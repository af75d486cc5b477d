#pragma once

#include "data/constants/IAPConst.h"

namespace Kickvale {

struct AdvocateStatus {
    static constexpr int CanOpen = 0, HasBattle = 1, MoreThanOne = 2;
};

// Endorsements: money for diamonds, in a week without a match.
class AdvocateLogic {
public:
    // Whether the footballer may sign one, an AdvocateStatus. The main screen sets it whenever it shows what lies ahead.
    static inline int Status = AdvocateStatus::CanOpen;

    static void ShowButton();   // hides it in the first months, and when the career is over
    static void Cost(int type); // AdvocateType
};

} // namespace Kickvale
