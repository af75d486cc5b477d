#pragma once

#include "framework/Record.h"

namespace Kickvale {

struct ContractType {
    static constexpr int IN_FREE = 1, POACHING = 2, JOB_HOPPING = 3, RENEWAL = 4, FIRST_MVP = 5;
};

struct ContractState {
    static constexpr int INIT = 1, AGREE = 3, REFUSE = 4, REMOVE = 5;
};

struct ContractMessageTriggerType {
    static constexpr int AGREE_CONTRACT = 1, RENEW_CONTRACT = 2, COACH_AGREE_CONTRACT = 3, COACH_RENEW_CONTRACT = 4;
};

// A club's offer to the user; once he has agreed, his contract.
struct Contract {
    int Id = 0;
    int64_t BeginTime = 0, EndTime = 0; // an offer lapses at its end
    int Salary = 0;                     // a week
    int ClubId = 0;
    int State = ContractState::INIT;
    int Type = 0;
    int langID = 0; // the text that presents the offer

    NAMED_RECORD((0, Id)(1, BeginTime)(2, EndTime)(3, Salary)(4, ClubId)(5, State)(6, Type)(7, langID))
};

} // namespace Kickvale
