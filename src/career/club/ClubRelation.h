#pragma once

#include "career/person/Person.h"
#include "data/world/Club.h"
#include "persistence/records/Contract.h"

#include <string>

namespace Kickvale {

// The user and the clubs, in either career: their offers, the contract that he has, what his club thinks of him and how
// long he served where. Who wants him, and when, is the rest of that career.
class ClubRelation {
public:
    explicit ClubRelation(Person& user) : _user(user) {}
    virtual ~ClubRelation() = default;

    // His club; without one there is no name to speak of, and all else is 0.
    virtual const ClubBase* GetClub() const = 0;
    int GetClubId() const;
    std::string GetClubName() const;
    double GetClubPrestige() const;
    int GetClubRank() const;
    void ClearClub(); // he leaves it

    // What it thinks of him, from 0 to 100.
    int ClubGoodFeeling = 0;
    void AddGoodFeeling(int addon);
    void DelGoodFeeling(int delon);
    virtual bool IsOnNotice() const { return false; } // his next match may be the last, unless he wins it

    // Offers by their id, until they lapse. For as long as one is here its club makes no other.
    Tavo::OrderedMap<int, Contract> ContractDic;
    const Contract* GetContract(int cid) const { return Tavo::Find(ContractDic, cid); }
    virtual void AgreeContract(int cid) = 0;
    void RefuseContract(int cid);
    void RefuseAllContract(int signedId = 0); // but the signed one
    bool RedPointNotice = false;              // one waits for his answer
    void CheckRedPoint();
    void ChangeRedPointNotice(bool flag);

    // His contract; without one all of it is 0.
    int64_t CurContractStartTime = 0, CurContractEndTime = 0;
    bool RenewalContractFlag = true; // the club would go on with him

    // He can ask to leave, and for more money.
    int64_t LastJobHoppingTime = 0, LastSalaryAdjustmentTime = 0, LastSalaryAdjustmentSuccessTime = 0;
    int CheckCanJobHopping() const;                    // 0, or the Reason why he cannot
    std::string TellFirstJobHopping() const;           // the day from which he can
    virtual void TriggerContractJobHopping() = 0;      // whoever wants him answers at once
    virtual bool CheckCanSalaryAdjustment() const = 0; // says why he cannot
    virtual int ApplySalaryAdjustmentSuccessPercentage() const = 0;
    std::string TellWhatRaises() const; // his chances, after a no
    int ApplySalaryAdjustment();        // the new salary; 0 when he does not get it

    // Seconds that he served each club before his present contract, and days at the present club.
    Tavo::OrderedMap<int, int> ClubStayTime;
    int NowClubTime = 0;
    Tavo::OrderedMap<int, int> GetAllStayTimes() const; // with the present one, as far as it has come
    std::string GetMostLastingClubName() const;

protected:
    Person& _user;

    virtual bool IsCareerOver() const { return _user.HasRetired(); }
    virtual int64_t LastDay() const = 0; // of his career
    virtual bool GiveClub(int clubId) = 0; // false when there is no such club
    virtual void LeaveClub() = 0;
    virtual bool CheckClubWillRenewal() const = 0;
    virtual int GetApplySalaryAdjustmentSalary() const = 0;
    virtual std::string TellPerformance() const = 0; // how he stands, and when nobody can refuse a rise
    virtual LangID GetRenewalTerms() const = 0;      // what would have kept him

    // A request is refused: why, and what would help. Always false.
    static bool Refuse(LangID why, const std::string& help = {});
    bool CheckNotAskedLately() const; // for a rise; says when he can ask again

    // Offers.
    void MakeClubContract(int type, const ClubBase& club);
    bool HasOfferOf(int clubId) const;
    bool SignContract(int cid); // false when it is not open
    void BeginContract();
    const Contract* RenewalContract() const; // his club's offer to go on, answered or not; null without one

    // What time does to them: every day, and every week.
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
