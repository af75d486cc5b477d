/*
 * Measures how the board feels about the coach after seasons and matches, and carries out his
 * dismissal. ClubSeasonTargetAchieve moves the trust and the counters, TriggerFire weighs them
 * together with the run of matches without a win, and IsOnNotice foresees that judgement for the
 * next match. BeFire and SellPlayerTooMuch both go through BeFireImpl and differ in how the coach
 * is told. BeFireImpl ends by clearing the club, so the steps that need the club come before it.
 */
#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
#include "career/results/ResultReports.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/inbox/CoachMessages.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/constants/EventConfig.h"
#include "framework/EventManager.h"

#include <algorithm>
#include <cmath>

// When the board loses patience with the coach.
namespace Kickvale {

using Tavo::EventManager;

constexpr int LongRun = 11, ShortRun = 3; // of matches without a win

void CoachUserClubManager::DoClubTarget() {
    const CoachClub* club = GetClub();
    // The target stays null without a club or after the career, and also when the club has set
    // none, so one test covers all these cases.
    if (const ClubTargetConfig* target = club && !IsCareerOver() ? club->GetSeasonTarget() : nullptr)
        ResultReports::Instance().AddClubTarget(*target, target->GetTargetContent(club->LastSeasonRank));
}

void CoachUserClubManager::ClubSeasonTargetAchieve(bool targetAchieve) {
    LastSeasonTargetAchieve = targetAchieve;
    if (targetAchieve) {
        AddGoodFeeling(GoodFeelingConst::COACH_CLUB_TARGET_ACHIEVE);
        ++_curClubTargetAchieveTimes;
        ++TargetAchieveTimes;
        ++ContinuousTargetAchieveCount;
        AchievementManager::Instance().Check(AchievementId::CoachContinuousClubSeasonTargetComplete);
    } else {
        DelGoodFeeling(GoodFeelingConst::COACH_CLUB_TARGET_NOT_ACHIEVE);
        ++TargetNotAchieveTimes;
        // The streak starts again from zero, while the totals of met and missed targets only grow.
        ContinuousTargetAchieveCount = 0;
    }
    SaveData();
}

bool CoachUserClubManager::IsImpatient(int run) const {
    // Dereferences the club without a test, so callers must have made sure that there is one.
    return run >= ShortRun && !LastSeasonTargetAchieve && GetClub()->GetSeasonTarget();
}

bool CoachUserClubManager::IsOnNotice() const {
    if (!GetClub()) return false;
    // The added 1 stands for the next match, taken as not won: a run of 10 already counts as 11
    // here.
    int run = CoachUser::Instance().BattleManager->GetInClubContinueNotWinCount(GetClubId()) + 1;
    // Mirrors the three checks of TriggerFire. Full trust is left out of the second because the
    // chance there, INIT_MAX less the trust, would then be 0.
    return run >= LongRun || (IsImpatient(run) && ClubGoodFeeling < GoodFeelingConst::INIT_MAX) ||
           ClubGoodFeeling <= GoodFeelingConst::COACH_BATTEL_LOSE;
}

// Only after a match of the coach's club. The longer it has not won, the likelier he is dismissed.
void CoachUserClubManager::TriggerFire() {
    const CoachUserBattleManager& matches = *CoachUser::Instance().BattleManager;
    const CoachClub* club = GetClub();
    if (!club || !matches.CurBattle) return;
    int run = matches.GetInClubContinueNotWinCount(club->Id);
    const CoachUserBattleHistory* last = matches.GetLastBattle();
    // The chance grows by 10 percent a match, from 10 at a run of 11 to 100 at 20. Each reason is
    // tried only if those before it did not dismiss him, so at most one dismissal follows a match.
    if (run >= LongRun && XShake::PercentageResult(10 * run - 100)) BeFire(Reason::FIRE_CONTINUE_LOSE);
    else if (IsImpatient(run) && XShake::PercentageResult(GoodFeelingConst::INIT_MAX - ClubGoodFeeling))
        BeFire(Reason::FIRE_CLUBTARGET);
    else if (ClubGoodFeeling < 1 && last && last->ResultType != BattleResultType::WIN) BeFire(Reason::FIRE_GOODFEELING);
}

void CoachUserClubManager::BeFire(int reason) {
    // Must come before BeFireImpl, because the sum depends on the start at this club and on the
    // salary.
    int64_t damages = GetFireDamage();
    BeFireImpl(damages);
    CoachBattleResultUIManager::Instance().AddFireUI(reason, damages);
    _user.AddMessage(CoachFireMessage());
}

void CoachUserClubManager::BeFireImpl(int64_t damages) {
    ++FireTimes;
    WasFired = true;
    _user.AddMoney(static_cast<double>(damages));
    AchievementManager::Instance().Check(AchievementId::CoachLoseJob);
    // The renewal is withdrawn before ClearClub, while the coach still belongs to the club that
    // offered it.
    if (const Contract* offer = RenewalContract()) RefuseContract(offer->Id); // the club takes its offer back
    ClearClub();
}

// Four salaries, and four more for every year that the coach has begun at this club.
int64_t CoachUserClubManager::GetFireDamage() const {
    // A started year counts in full: 2.5 years become 3, so he gets 4 * 3 + 4 = 16 salaries. At
    // the very start the years are 0 and four salaries remain.
    float years = static_cast<float>(GameTime::NowTime - CurClubStartTime) / static_cast<float>(GameConst::YEAR);
    return (4 * static_cast<int64_t>(std::ceil(years)) + 4) * _user.GetSalary();
}

void CoachUserClubManager::AddToBlack(int clubId) {
    const CoachClub* club = CoachClubManager::Instance().GetClub(clubId);
    // A club that cannot be found leaves the name empty, but its id is still entered below.
    _user.AddMessage(CoachBlacklistMessage(club ? club->Name : std::string()));
    BlackClubDic[clubId] = 1;
}

void CoachUserClubManager::AllClubToBlack() {
    // Goes through the whole list of clubs, so the one that has just dismissed him is entered too.
    for (const CoachClub* club : CoachClubManager::Instance().GetClubs()) BlackClubDic[club->Id] = 1;
    SaveData();
}

// A coach who sells too many footballers is dismissed, and no club ever makes him an offer again. Those that he has stay
// open.
void CoachUserClubManager::SellPlayerTooMuch() {
    // The letter at the end needs the name, and by then BeFireImpl has cleared the club.
    std::string clubName = GetClubName();
    int64_t damages = GetFireDamage();
    BeFireImpl(damages);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ClubFireUI,
                           ClubFireProperties{Reason::FIRE_MAKETROUBLE, damages});
    AllClubToBlack();
    _user.AddMessage(MakeTroubleFireMessage(clubName));
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::CoachMarketSellPlayerUI);
    EventManager::Dispatch(EventConfig::GoToMainUI);
}

} // namespace Kickvale
