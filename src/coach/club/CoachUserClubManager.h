#pragma once

#include "career/club/ClubRelation.h"
#include "coach/club/CoachTransfers.h"
#include "coach/results/CoachScreenProperties.h"
#include "coach/world/CoachClub.h"
#include "persistence/IRecord.h"

#include <optional>

namespace Kickvale {

class CoachBattle;
class CoachBattleClub;
class League;

// The coach and the clubs: his contract, dismissal, offers, the blacklist, and talks with his squad.
class CoachUserClubManager : public ClubRelation, public IRecord {
public:
    using ClubRelation::ClubRelation;

    // The coach's club; null without one.
    CoachClub* GetClub() const override;
    League* GetLeague() const;
    int64_t GetClubAsset() const;
    int64_t CurClubStartTime = 0; // when the coach came
    int64_t JoinTime = 0;         // when the coach last signed a contract or a renewal

    // The calendar: after a turn, after a week, after the club's match, and when a season begins.
    void OnTimeChange(int days);
    void OnWeekChange();
    void BattleEnd(CoachBattle& battle);
    void DoClubTarget();

    // The target of a season, met or not. LastSeasonTargetAchieve is about this club, and true for a new coach. The
    // first two counts begin anew whenever the career is opened.
    void ClubSeasonTargetAchieve(bool targetAchieve);
    bool LastSeasonTargetAchieve = true;
    int TargetAchieveTimes = 0, TargetNotAchieveTimes = 0, ContinuousTargetAchieveCount = 0;

    // Dismissals. Clubs on the blacklist make the coach no offer.
    int64_t GetFireDamage() const;
    bool IsOnNotice() const override;
    bool IsOnBadTerms() const override;
    int FireTimes = 0;     // since the career was opened
    bool WasFired = false; // in this career

    bool IsTrustWarningDue = false; // the board warns of little trust every other week

    Tavo::OrderedMap<int, int> BlackClubDic; // by club, always 1

    // Offers.
    void AgreeContract(int cid) override;
    void TriggerContractForNew(); // the first ones of a career
    void TriggerContractJobHopping() override;
    int GetClubGradeByLevel() const; // of the clubs that are interested; 0 for none
    int ContinueLostJob = 0;         // weeks without a club and without an offer; only a new offer sets them back
    bool HasLostJob() const;         // so many that his career is over
    int ClubChangeCount = 0;         // moves in a row to a club of another grade

    // Salary: the rise that the coach asks for, and the one at a season's end.
    bool CheckCanSalaryAdjustment() const override;
    int ApplySalaryAdjustmentPerformance() const; // wins in the last five matches here
    int ApplySalaryAdjustmentSuccessPercentage() const override;
    std::optional<CoachSalaryAdjustmentProperties> GetSalaryAdjustmentInfo(int seasonId); // also sets the new salary
    int GetHighestSalary() const; // that the club would ever pay

    // After a poor match the coach can talk to his squad. That helps its form for a week.
    void DoCollectiveTalk();
    void CancelCollectiveTalk();
    bool CollectiveTalkBuff() const;
    int GetCollectiveTalkState() const { return _collectiveTalkState; }
    void IgnoreOpenTalks(); // ends a talk or unrest in the dressing room that the coach has not answered

    // The transfer market.
    CoachTransfers Transfers{*this};
    void SellPlayerTooMuch(); // dismisses a coach who has sold too many
    int playersSignedByScout = 0;

    bool LoadData() override;
    void Save() override;

private:
    bool GiveClub(int clubId) override;
    void LeaveClub() override;
    bool CheckClubWillRenewal() const override;
    int GetApplySalaryAdjustmentSalary() const override;
    std::string GetPerformanceText() const override;
    LangID GetRenewalTerms() const override;

    void TriggerFire();
    bool IsImpatient(int run) const; // after so many matches without a win
    void BeFire(int reason);
    void BeFireImpl(int64_t damages);
    void AddToBlack(int clubId);
    void AllClubToBlack();

    int TriggerContract(int type, int grade, int count); // returns the number of offers
    int TriggerContractInFree(int type);
    void TriggerContractWeek();
    void TriggerContractPoaching();

    void TriggerCollectiveTalk(const CoachBattleClub& userClub);
    void SetCollectiveTalk(int state, int64_t buffEndTime);

    int _curClubTargetAchieveTimes = 0; // under the present contract
    int _collectiveTalkState = CollectiveTalkState::INIT;
    int64_t _collectiveTalkBuffEndTime = 0; // 0: no talk has an effect
};

} // namespace Kickvale
