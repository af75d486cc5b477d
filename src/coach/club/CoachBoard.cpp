/*
 * Turns season results and runs of poor matches into changes of trust and, in the end, into
 * dismissal. The counters, the trust and the blacklist live in the CoachUserClubManager behind
 * _clubs, so this class keeps no state of its own. Both ways to dismissal, TriggerFire through
 * BeFire and SellPlayerTooMuch, meet in BeFireImpl, which pays the coach and clears his club. What
 * depends on the club, such as the damages, has to be read before that.
 */
#include "coach/club/CoachBoard.h"

#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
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

#include <cmath>

namespace Kickvale {

using Tavo::EventManager;

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

void CoachBoard::ClubSeasonTargetAchieve(bool targetAchieve) {
    _clubs.LastSeasonTargetAchieve = targetAchieve;
    if (targetAchieve) {
        _clubs.AddGoodFeeling(GoodFeelingConst::COACH_CLUB_TARGET_ACHIEVE);
        ++_clubs.CurClubTargetAchieveTimes;
        ++_clubs.TargetAchieveTimes;
        ++_clubs.ContinuousTargetAchieveCount;
        AchievementManager::Instance().Check(AchievementId::CoachContinuousClubSeasonTargetComplete);
    } else {
        _clubs.DelGoodFeeling(GoodFeelingConst::COACH_CLUB_TARGET_NOT_ACHIEVE);
        ++_clubs.TargetNotAchieveTimes;
        // One missed target ends the streak, while the totals stay.
        _clubs.ContinuousTargetAchieveCount = 0;
    }
    _clubs.SaveData();
}

// The longer his club has not won, the likelier he is dismissed.
void CoachBoard::TriggerFire() {
    const CoachUserBattleManager& matches = *Me().BattleManager;
    const CoachClub* club = _clubs.GetClub();
    if (!club || !matches.CurBattle) return;
    int run = matches.GetInClubContinueNotWinCount(club->Id);
    const CoachUserBattleHistory* last = matches.GetLastBattle();
    // A club without a season target cannot lose patience over one, however long the run is.
    bool isImpatient = run >= ShortRun && !_clubs.LastSeasonTargetAchieve && club->GetSeasonTarget();
    // A run of 11 gives 10 percent, 15 gives 50 and 20 gives 100. If the draw spares him, the
    // checks below still get their turn, so he can be dismissed for another reason after the same
    // match.
    if (run >= LongRun && XShake::PercentageResult(10 * (run - LongRun + 1))) BeFire(Reason::FIRE_CONTINUE_LOSE);
    else if (isImpatient && XShake::PercentageResult(GoodFeelingConst::INIT_MAX - _clubs.ClubGoodFeeling))
        BeFire(Reason::FIRE_CLUBTARGET);
    else if (_clubs.ClubGoodFeeling < 1 && last && last->ResultType != BattleResultType::WIN)
        BeFire(Reason::FIRE_GOODFEELING);
}

void CoachBoard::BeFire(int reason) {
    // Worked out while he still has the job, since it rests on his salary and on the day he
    // started at this club.
    int64_t damages = GetFireDamage();
    BeFireImpl(damages);
    CoachBattleResultUIManager::Instance().AddFireUI(reason, damages);
    Me().AddMessage(CoachFireMessage());
}

void CoachBoard::BeFireImpl(int64_t damages) {
    ++_clubs.FireTimes;
    _clubs.WasFired = true;
    Me().AddMoney(static_cast<double>(damages));
    AchievementManager::Instance().Check(AchievementId::CoachLoseJob);
    if (const Contract* renewal = _clubs.RenewalContract())
        _clubs.RefuseContract(renewal->Id); // the club takes it back
    _clubs.ClearClub();
}

// Four salaries, and four more for every year that the coach has begun at this club.
int64_t CoachBoard::GetFireDamage() const {
    // Rounding up counts a year as soon as it has begun: 1.5 years become 2, which makes 4 * 2 + 4
    // = 12 salaries.
    float years = static_cast<float>(GameTime::NowTime - _clubs.CurClubStartTime) / static_cast<float>(GameConst::YEAR);
    return (4 * static_cast<int64_t>(std::ceil(years)) + 4) * Me().GetSalary();
}

void CoachBoard::AddToBlack(int clubId) {
    const CoachClub* club = CoachClubManager::Instance().GetClub(clubId);
    Me().AddMessage(CoachBlacklistMessage(club ? club->Name : std::string()));
    // The value 1 equals Blacklist::Forever, which RemoveExpired leaves in place.
    _clubs.BlackClubDic[clubId] = 1;
}

void CoachBoard::AllClubToBlack() {
    for (const CoachClub* club : CoachClubManager::Instance().GetClubs()) _clubs.BlackClubDic[club->Id] = 1;
    _clubs.SaveData();
}

// A coach who sells too many footballers is dismissed, and no club ever makes him an offer again. Those that he has stay
// open.
void CoachBoard::SellPlayerTooMuch() {
    // Kept for the letter below, which is written when the club is already cleared.
    std::string clubName = _clubs.GetClubName();
    int64_t damages = GetFireDamage();
    BeFireImpl(damages);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ClubFireUI,
                           ClubFireProperties{Reason::FIRE_MAKETROUBLE, damages});
    AllClubToBlack();
    Me().AddMessage(MakeTroubleFireMessage(clubName));
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::CoachMarketSellPlayerUI);
    EventManager::Dispatch(EventConfig::GoToMainUI);
}

} // namespace Kickvale
