#pragma once

#include "data/constants/IAPConst.h"

#include <cstdint>

namespace Kickvale {

struct AdvocateStatus {
    static constexpr int CanOpen = 0, HasBattle = 1, MoreThanOne = 2;
};

// Endorsements: money for diamonds, in a week without a match. A face is worth what its club pays for the legs.
class AdvocateLogic {
public:
    // Whether he may sign one. The main screen says so whenever it shows what lies ahead.
    static inline int Status = AdvocateStatus::CanOpen;

    static void SetStatus(bool isFree); // a week without a match lies ahead; he signs one in it
    static void ShowButton();      // or hides it, in his first months and after his last
    static int GetMoney(int type); // AdvocateType
    static void Cost(int type);

private:
    static inline int64_t _signedOn = 0; // the day of the last one
};

} // namespace Kickvale
