#pragma once

#include "framework/OrderedMap.h"
#include "persistence/records/Contract.h"

namespace Kickvale {

// What both careers save of the user and the clubs. Each has a record of its own that derives from this.
struct ClubRelationData {
    int ClubGoodFeeling = 0; // how much the user's club likes him, from 0 to 100

    // Offers by their id, until they lapse. Until then the same club makes no other.
    Tavo::OrderedMap<int, Contract> ContractDic;
    int ContractCount = 0;       // offers so far
    bool RedPointNotice = false; // an offer waits for the user's answer

    // The user's contract. Without one the times are 0.
    int64_t CurContractStartTime = 0, CurContractEndTime = 0;
    bool RenewalContractFlag = true; // the club is willing to renew it

    // When the user last asked to leave, and for a higher salary.
    int64_t LastJobHoppingTime = 0, LastSalaryAdjustmentTime = 0, LastSalaryAdjustmentSuccessTime = 0;

    // Seconds served at each club before the present contract, and days at the present club.
    Tavo::OrderedMap<int, int> ClubStayTime;
    int NowClubTime = 0;
};

} // namespace Kickvale
