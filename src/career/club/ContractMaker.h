#pragma once

#include "persistence/records/Contract.h"

namespace Kickvale {

// Makes the clubs' offers to the user. What they pay depends on the kind of offer, the club and his present salary.
class ContractMaker {
public:
    // An offer that stands for four weeks.
    template <class Club>
    static Contract Make(int id, int type, const Club& club) {
        return Make(id, type, club.Id, club.GetSalaryBase());
    }
    static Contract Make(int id, int type, int clubId, int clubSalaryBase);

    static int GetContractSalary(int type, int clubSalaryBase);
    static int GetUserContractSalary(int type, int clubSalaryBase);
    static int GetCoachContractSalary(int type, int clubSalaryBase);

    static float GetRandomRatio(int a, int b); // from a/100 to b/100, both included
    static int GetMaxInt(float a, float b);
};

} // namespace Kickvale
