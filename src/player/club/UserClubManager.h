#pragma once

#include "career/club/ClubRelation.h"
#include "career/results/ScreenProperties.h"
#include "persistence/records/UserSaveData.h"

#include <optional>
#include <vector>

namespace Kickvale {

class League;

// The footballer and his clubs: who wants him, and what he is worth to them.
class UserClubManager : public ClubRelation {
public:
    UserClubManager();

    // The footballer's club; null while he is free.
    Kickvale::Club* Club = nullptr;
    const ClubBase* GetClub() const override { return Club; }
    League* GetLeague() const; // the club's league, or null

    // The footballer's matches in a row since he joined this club, matches for his country included: won, and not lost.
    int ContinuousWinCount = 0, ContinuousNoLoseCount = 0;

    // The calendar: after a turn, after a week, and after the footballer's match.
    void OnTimeChange(int days);
    void OnWeekChange();
    void TriggerContractPoaching();

    // What the footballer decides.
    void FirstGiveClub(); // at the end of the guided first steps
    void AgreeContract(int cid) override;
    void TriggerContractJobHopping() override;

    // A rise that the footballer asks for depends on his last ratings, the one at a season's end on the whole season.
    bool CheckCanSalaryAdjustment() const override;
    double ApplySalaryAdjustmentPerformance() const;
    int ApplySalaryAdjustmentSuccessPercentage() const override;
    std::optional<SalaryAdjustmentProperties> GetSalaryAdjustmentInfo(int seasonId); // also sets the new salary

    // Up to `count` clubs that would make the footballer an offer of this ContractType.
    std::vector<Kickvale::Club*> GetContractInterestedClub(int type, int count) const;
    void TriggerContractInFree();

    // What a club would pay the footballer while he is free.
    int GetExpectedSalary();

    void LoadData(const UserClubSaveData& data);
    UserClubSaveData PackData() const;

private:
    bool GiveClub(int clubId) override;
    void LeaveClub() override;
    bool LoadClub(int clubId);
    bool CheckClubWillRenewal() const override;
    int GetApplySalaryAdjustmentSalary() const override;

    void TriggerContract(int type, int count);
    void TriggerContractWeek();
    int GetInterest(int type, const Kickvale::Club& club) const;
    int GetJobHoppingContractCount() const;
    int GetPoachingChance() const;
    void CheckClubStayTime(int days);
    void DrawExpectedSalary();

    int _expectedSalary = 0; // 0 until it is drawn
};

} // namespace Kickvale
