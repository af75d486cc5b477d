#pragma once

#include "career/club/ClubRelation.h"
#include "coach/club/CoachBoard.h"
#include "coach/club/CoachOffers.h"
#include "coach/club/CoachTransfers.h"
#include "coach/club/CollectiveTalk.h"
#include "coach/results/CoachScreenProperties.h"
#include "coach/world/CoachClub.h"
#include "persistence/IRecord.h"

#include <optional>

namespace Kickvale {

class CoachBattle;
class League;

// The coach and the clubs: his contract, the club that he leads, and everything about both that is saved.
class CoachUserClubManager : public ClubRelation, public IRecord {
public:
    using ClubRelation::ClubRelation;

    CoachBoard Board{*this};
    CoachOffers Offers{*this};
    CollectiveTalk Talk{*this};
    CoachTransfers Transfers{*this};

    // The coach's club; null without one.
    CoachClub* GetClub() const override;
    League* GetLeague() const;
    int64_t GetClubAsset() const;
    int64_t CurClubStartTime = 0; // when the coach came
    int64_t JoinTime = 0;         // when the coach last signed a contract or a renewal

    // The calendar: after a turn, after a week, and after the club's match.
    void OnTimeChange(int days);
    void OnWeekChange();
    void BattleEnd(CoachBattle& battle);
    void IgnoreOpenTalks(); // ends a talk or unrest in the dressing room that the coach has not answered

    // The targets of seasons, met or not.
    bool LastSeasonTargetAchieve = false;                  // a new coach has not met any yet
    int ContinuousTargetAchieveCount = 0;                  // met in a row
    int CurClubTargetAchieveTimes = 0;                     // under the present contract
    int TargetAchieveTimes = 0, TargetNotAchieveTimes = 0; // since the career was opened

    // Dismissals. Clubs on the blacklist make the coach no offer.
    bool IsOnBadTerms() const override;
    int FireTimes = 0;                       // since the career was opened
    bool WasFired = false;                   // in this career
    Tavo::OrderedMap<int, int> BlackClubDic; // by club, always 1
    bool IsTrustWarningDue = false;          // the board warns of little trust every other week

    // Offers.
    void AgreeContract(int cid) override;
    void TriggerContractJobHopping() override;
    int ContinueLostJob = 0; // weeks in a row without a club and without a new offer
    bool HasLostJob() const; // so many that his career is over
    int ClubChangeCount = 0; // moves in a row to a club of another grade
    int playersSignedByScout = 0;
    using ClubRelation::HasOfferOf, ClubRelation::IsCareerOver, ClubRelation::MakeClubContract,
        ClubRelation::RenewalContract;

    // Salary: the rise that the coach asks for, and the one at a season's end.
    bool CheckCanSalaryAdjustment() const override;
    int ApplySalaryAdjustmentPerformance() const; // wins in the last five matches here
    int ApplySalaryAdjustmentSuccessPercentage() const override;
    std::optional<CoachSalaryAdjustmentProperties> GetSalaryAdjustmentInfo(int seasonId); // also sets the new salary

    bool LoadData() override;
    void Save() override;

private:
    bool GiveClub(int clubId) override;
    void LeaveClub() override;
    bool CheckClubWillRenewal() const override;
    int GetApplySalaryAdjustmentSalary() const override;
};

} // namespace Kickvale
