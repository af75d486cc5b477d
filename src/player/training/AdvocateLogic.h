#pragma once

#include "data/constants/IAPConst.h"

namespace Kickvale {

struct AdvocateStatus {
    static constexpr int CanOpen = 0, HasBattle = 1, MoreThanOne = 2;
};

// Endorsements: money for diamonds, in a week without a match. Each pays some weeks of the footballer's salary.
class AdvocateLogic {
public:
    // Whether the footballer may sign one, an AdvocateStatus. The main screen calls SetStatus whenever it shows what
    // lies ahead.
    static inline int Status = AdvocateStatus::CanOpen;

    static void SetStatus(bool isFree); // isFree: a week without a match lies ahead; one can be signed in it
    static void ShowButton();           // hides it in the first months, and when the career is over
    static int GetMoney(int type);      // AdvocateType
    static void Cost(int type);
};

} // namespace Kickvale
