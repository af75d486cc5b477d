/*
 * Computes what an offer pays and how it is worded, and packs both into a Contract that starts
 * now. GetContractSalary sends coaches and footballers down separate paths, which differ only for
 * IN_FREE and in the coach's upper limit; the other types meet in CommonSalary. Apart from
 * renewals and unknown types, the pay hangs on a random draw, so two calls with the same arguments
 * can differ.
 */
#include "career/club/ContractMaker.h"

#include "data/common/GameTime.h"
#include "data/common/Wordings.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "engine/Number.h"
#include "persistence/Ports.h"

namespace Kickvale {

using engine::ToInt;

namespace {

constexpr int SalaryOfUnknownOffers = 1000;

// False without a user too, so GetContractSalary then takes the footballer's path.
bool IsCoach() { return UserPort::Find() && !UserPort::Find()->IsFootballer(); }
float Salary() { return UserPort::Find() ? static_cast<float>(UserPort::Find()->GetSalary()) : 0; }
float SalaryBase() { return UserPort::Find() ? static_cast<float>(UserPort::Find()->GetSalaryBase()) : 0; }

// Salaries that both careers compute in the same way.
int CommonSalary(int type, float clubBase) {
    switch (type) {
    case ContractType::POACHING:
    case ContractType::FIRST_MVP:
        // The club's base is the lower limit: a salary of 2000 at a ratio of 1.08 gives 2160, but
        // a club with a base of 2500 offers 2500.
        return ContractMaker::GetMaxInt(ContractMaker::GetRandomRatio(101, 115) * Salary(), clubBase);
    case ContractType::JOB_HOPPING:
        return ContractMaker::GetMaxInt(ContractMaker::GetRandomRatio(91, 111) * Salary(), clubBase);
    // No draw and no lower limit here: the club's base plays no part in a renewal.
    case ContractType::RENEWAL: return ToInt(Salary() * 1.1f);
    default: return SalaryOfUnknownOffers;
    }
}

// In turn, so that offers of one week do not repeat each other's words.
LangID OfferText(int type, int id) {
    if (type == ContractType::RENEWAL) return LangID::RenewalContractMessage;
    // With a count of 4 the cycle is 7 long, so id 9 gives turn 2 and takes Get(0).
    int turn = id % (3 + OfferWordings.count);
    return turn == 0 ? LangID::ContractMessage1 : turn == 1 ? LangID::ContractMessage2 : OfferWordings.Get(turn - 2);
}

} // namespace

Contract ContractMaker::Make(int id, int type, int clubId, int clubSalaryBase) {
    Contract contract;
    contract.Id = id;
    contract.Type = type;
    contract.ClubId = clubId;
    contract.Salary = GetContractSalary(type, clubSalaryBase);
    contract.BeginTime = GameTime::NowTime;
    contract.EndTime = contract.BeginTime + 4 * GameConst::WEEK;
    contract.langID = static_cast<int>(OfferText(type, id));
    return contract;
}

int ContractMaker::GetContractSalary(int type, int clubSalaryBase) {
    return IsCoach() ? GetCoachContractSalary(type, clubSalaryBase) : GetUserContractSalary(type, clubSalaryBase);
}

int ContractMaker::GetUserContractSalary(int type, int clubSalaryBase) {
    float clubBase = static_cast<float>(clubSalaryBase);
    return type == ContractType::IN_FREE ? ToInt(GetRandomRatio(97, 103) * clubBase) : CommonSalary(type, clubBase);
}

int ContractMaker::GetCoachContractSalary(int type, int clubSalaryBase) {
    float clubBase = static_cast<float>(clubSalaryBase);
    int salary;
    if (type == ContractType::IN_FREE) {
        float byClub = GetRandomRatio(97, 103) * clubBase;
        // The second draw ties the offer to the coach's own base: a club base of 1000 at 1.00
        // gives 1000, but his base of 2000 at 0.75 gives 1500, which wins.
        salary = GetMaxInt(byClub, GetRandomRatio(70, 80) * SalaryBase());
    } else {
        salary = CommonSalary(type, clubBase);
    }
    // The limit holds for both branches; the footballer's path has none.
    return std::min(salary, CoachConst::MAX_SALARY);
}

// The cast comes before the division, because 97 / 100 in whole numbers would be 0 instead of
// 0.97.
float ContractMaker::GetRandomRatio(int a, int b) { return static_cast<float>(XShake::GetPointBetween(a, b)) / 100; }

int ContractMaker::GetMaxInt(float a, float b) { return ToInt(std::max(a, b)); }

} // namespace Kickvale
