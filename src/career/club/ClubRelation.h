#pragma once

#include "career/club/ContractMaker.h"
#include "career/person/Person.h"
#include "persistence/records/ClubRelationData.h"
#include "world/Club.h"

#include <algorithm>
#include <string>
#include <vector>

namespace Kickvale {

class League;

// The user and the clubs, in both careers: offers, his contract, how much his club likes him, and how long he served
// each club. Each career derives from this and decides which clubs want him, and when.
class ClubRelation : public ClubRelationData {
public:
    explicit ClubRelation(Person& user) : _user(user) {}
    virtual ~ClubRelation() = default;

    // The user's club. Without one GetClubName returns "None" in the player's language, and the numbers are 0.
    virtual const ClubBase* GetClub() const = 0;
    int GetClubId() const;
    std::string GetClubName() const;
    double GetClubPrestige() const;
    void ClearClub();          // the user leaves his club
    void DoClubTarget() const; // shows what the board wants of the season that begins

    void AddGoodFeeling(int addon);
    void DelGoodFeeling(int delon);
    virtual bool IsOnBadTerms() const { return false; } // when he leaves now, the club never makes him an offer again

    // Offers.
    const Contract* GetContract(int cid) const { return Tavo::Find(ContractDic, cid); }
    virtual void AgreeContract(int cid) = 0;
    void RefuseContract(int cid);
    void RefuseAllContract(int signedId = 0); // except the signed one
    void ChangeRedPointNotice(bool flag);

    // The user can ask to leave, and for a higher salary.
    int CheckCanJobHopping() const;                    // 0, or the Reason why the user cannot leave
    virtual void TriggerContractJobHopping() = 0;      // clubs that want the user make their offers at once
    virtual bool CheckCanSalaryAdjustment() const = 0; // shows the reason if the user cannot ask
    virtual int ApplySalaryAdjustmentSuccessPercentage() const = 0;
    int ApplySalaryAdjustment(); // the new salary; 0 when it was refused

    // Time served.
    Tavo::OrderedMap<int, int> GetAllStayTimes() const; // seconds by club, with the present contract so far
    std::string GetMostLastingClubName() const;

protected:
    Person& _user;

    bool IsCareerOver() const;             // the user has played his last match: no club makes him an offer any more
    virtual bool GiveClub(int clubId) = 0; // false when there is no such club
    virtual void LeaveClub() = 0;
    int GetClubRank() const;
    virtual bool CheckClubWillRenewal() const = 0;
    virtual int GetApplySalaryAdjustmentSalary() const = 0;

    static bool Refuse(LangID why, const char* code = ""); // shows why a request is refused, and returns false

    void RaiseSalary(int salary); // in the club's open offer for a new contract too
    bool HadRiseThisYear() const; // of those that he asks for, clubs grant one a year

    // The conditions for a rise that both careers have. Each shows the reason when it fails. `noLeague` and `noSeason`
    // are error codes.
    bool CheckNotAskedLately() const;
    static bool CheckSeasonIsOnItsWay(const League* league, const char* noLeague, const char* noSeason);

    // Offers.
    void MakeClubContract(int type, const ClubBase& club);
    bool HasOfferOf(int clubId) const;
    bool SignContract(int cid); // false when the offer is not open
    void BeginContract();
    const Contract* RenewalContract() const; // the club's offer to renew, answered or not; null without one

    // The calendar calls these, every day or every week.
    void TriggerRenewalContract();
    void CheckClubContractEndTime();
    void CheckContractWeek();

private:
    void CheckRedPoint();
    void AddClubStayTime();
};

} // namespace Kickvale
