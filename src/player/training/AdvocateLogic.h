#pragma once

#include "data/constants/IAPConst.h"

namespace Kickvale {

struct AdvocateStatus {
    static constexpr int CanOpen = 0, HasBattle = 1, MoreThanOne = 2;
};

// Endorsements: money for diamonds, in a week without a match. A face is worth what its club pays for the legs.
class AdvocateLogic {
public:
    // Whether he may sign one. The main screen says so whenever it shows what lies ahead.
    static inline int Status = AdvocateStatus::CanOpen;

    static void ShowButton();      // or hides it, in his first months and after his last
    static int GetMoney(int type); // AdvocateType
    static void Cost(int type);
};

} // namespace Kickvale
