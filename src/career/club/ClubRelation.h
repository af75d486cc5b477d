#pragma once

#include "career/person/Person.h"
#include "data/world/Club.h"
#include "persistence/records/Contract.h"

#include <string>

namespace Kickvale {

// The user and the clubs, in both careers: offers, his contract, how much his club likes him, and how long he served
// each club. Each career derives from this and decides which clubs want him, and when.
class ClubRelation {
public:
    explicit ClubRelation(Person& user) : _user(user) {}
    virtual ~ClubRelation() = default;

    // The user's club. Without one GetClubName returns "None" in the player's language, and the numbers are 0.
    virtual const ClubBase* GetClub() const = 0;
    int GetClubId() const;
    std::string GetClubName() const;
    double GetClubPrestige() const;
    int GetClubRank() const;
    void ClearClub(); // the user leaves his club

    // How much the club likes the user, from 0 to 100.
    int ClubGoodFeeling = 0;
    void AddGoodFeeling(int addon);
    void DelGoodFeeling(int delon);
    virtual bool IsOnNotice() const { return false; } // the club dismisses the user unless he wins the next match

    // Offers by their id, until they lapse. Until then the same club makes no other.
    Tavo::OrderedMap<int, Contract> ContractDic;
    const Contract* GetContract(int cid) const { return Tavo::Find(ContractDic, cid); }
    virtual void AgreeContract(int cid) = 0;
    void RefuseContract(int cid);
    void RefuseAllContract(int signedId = 0); // except the signed one
    bool RedPointNotice = false;              // an offer waits for the user's answer
    void CheckRedPoint();
    void ChangeRedPointNotice(bool flag);

    // The user's contract. Without one the times are 0.
    int64_t CurContractStartTime = 0, CurContractEndTime = 0;
    bool RenewalContractFlag = true; // the club is willing to renew it

    // The user can ask to leave, and for a higher salary.
    int64_t LastJobHoppingTime = 0, LastSalaryAdjustmentTime = 0, LastSalaryAdjustmentSuccessTime = 0;
    int CheckCanJobHopping() const;                    // 0, or the Reason why the user cannot leave
    std::string GetFirstJobHoppingText() const;        // the first day on which the user can leave
    virtual void TriggerContractJobHopping() = 0;      // clubs that want the user make their offers at once
    virtual bool CheckCanSalaryAdjustment() const = 0; // shows the reason if the user cannot ask
    virtual int ApplySalaryAdjustmentSuccessPercentage() const = 0;
    std::string GetRiseAdvice() const; // shown after a refusal
    int ApplySalaryAdjustment();       // the new salary; 0 when it was refused

    // Seconds served at each club before the present contract, and days at the present club.
    Tavo::OrderedMap<int, int> ClubStayTime;
    int NowClubTime = 0;
    Tavo::OrderedMap<int, int> GetAllStayTimes() const; // with the present contract so far
    std::string GetMostLastingClubName() const;

protected:
    Person& _user;

    virtual bool IsCareerOver() const { return _user.HasRetired(); }
    virtual int64_t LastDay() const = 0;   // of the career
    virtual bool GiveClub(int clubId) = 0; // false when there is no such club
    virtual void LeaveClub() = 0;
    virtual bool CheckClubWillRenewal() const = 0;
    virtual int GetApplySalaryAdjustmentSalary() const = 0;
    virtual std::string GetPerformanceText() const = 0; // how the user performs, and when a rise is certain
    virtual LangID GetRenewalTerms() const = 0;         // what the club would have needed to see

    // Shows why a request is refused, and what would help. Always returns false.
    static bool Refuse(LangID why, const std::string& help = {});
    bool CheckNotAskedLately() const; // for a rise; otherwise shows when the user can ask again

    // Offers.
    void MakeClubContract(int type, const ClubBase& club);
    bool HasOfferOf(int clubId) const;
    bool SignContract(int cid); // false when it is not open
    void BeginContract();
    const Contract* RenewalContract() const; // the club's offer to renew, answered or not; null without one

    // The calendar calls these, every day or every week.
    void TriggerRenewalContract();
    void CheckClubContractEndTime();
    void CheckContractWeek();

    bool HadRiseThisYear() const;

    // Every field that both careers save, beside its place in the record.
    static void ForEachField(auto& relation, auto& data, const auto& copy) {
        copy(relation._contractCount, data.ContractCount);
        copy(relation.CurContractEndTime, data.CurContractEndTime);
        copy(relation.ClubGoodFeeling, data.ClubGoodFeeling);
        copy(relation.LastSalaryAdjustmentTime, data.LastSalaryAdjustmentTime);
        copy(relation.LastJobHoppingTime, data.LastJobHoppingTime);
        copy(relation.CurContractStartTime, data.CurContractStartTime);
        copy(relation.RedPointNotice, data.RedPointNotice);
        copy(relation.RenewalContractFlag, data.RenewalContractFlag);
        copy(relation.LastSalaryAdjustmentSuccessTime, data.LastSalaryAdjustmentSuccessTime);
        copy(relation.ContractDic, data.ContractDic);
        copy(relation.ClubStayTime, data.ClubStayTime);
        copy(relation.NowClubTime, data.NowClubTime);
    }

private:
    void AddClubStayTime();

    int _contractCount = 0;
};

} // namespace Kickvale
