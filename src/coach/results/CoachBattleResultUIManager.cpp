/*
 * Collects what the user is shown after a turn. The reporting methods put a screen and its
 * properties into a slot of the shared ResultReports while the turn runs. ShowBattleEndUI then
 * makes the queue and sends the event for the next screen, and AddBattle supplies the screens of
 * the match itself.
 */
#include "coach/results/CoachBattleResultUIManager.h"

#include "coach/competitions/CoachLeagueManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/constants/EventConfig.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

ResultReports& Reports() { return ResultReports::Instance(); }

// Matches after which a copy of the save should not wait: the end of a league season, and a cup's last rounds.
bool IsImportant(const CoachBattle& battle) {
    constexpr int EndOfSeason = 34;
    // The cup is judged by round type, so this relies on the order of the enumerators: the
    // quarter-final type and those after it count.
    if (battle.Type == BattleType::CHAMPIONS_LEAGUE)
        return battle.GetRoundType() >= ChampionsLeagueRoundType::ELIMINATION_8_IN_4;
    const LeagueBase* league = CoachLeagueManager::Instance().GetLeague(battle.LeagueId);
    const CourseBase* round = league ? league->GetNowRound() : nullptr;
    // The test is "at least", so in a league of 38 rounds each of the rounds 34 to 38 counts.
    // Without a league or a current round the match is not important.
    return round && round->RoundName >= EndOfSeason;
}

} // namespace

void CoachBattleResultUIManager::AddUserSeasonEnd(int type, int seasonId, int beginYear) {
    Reports().Put(ResultSlot::UserSeasonEnd, ScreenIds::CoachSeasonEndUI,
                  CoachSeasonEndProperties{type, beginYear, seasonId});
}

void CoachBattleResultUIManager::AddSeasonEnd(int leagueId, int clubId) {
    Reports().Put(ResultSlot::LeagueSeasonEnd, ScreenIds::CoachLeagueSeasonEndUI,
                  CoachLeagueSeasonEndProperties{leagueId});
    // With clubId 0 only the league's screen is reported.
    if (clubId != 0)
        Reports().Put(ResultSlot::ClubSeasonEnd, ScreenIds::CoachClubSeasonEndUI,
                      CoachClubSeasonEndProperties{leagueId, clubId});
}

void CoachBattleResultUIManager::AddSalaryAdjustment(const CoachSalaryAdjustmentProperties& properties) {
    Reports().Put(ResultSlot::SalaryAdjustment, ScreenIds::CoachSalaryAdjustmentUI, properties);
}

void CoachBattleResultUIManager::AddFireUI(int reason, int64_t damages) {
    Reports().Put(ResultSlot::ClubFire, ScreenIds::ClubFireUI, ClubFireProperties{reason, damages});
}

void CoachBattleResultUIManager::AddLostJob() { Reports().Put(ResultSlot::LostJob, ScreenIds::LostJobUI); }

// The first screen opens in the next frame, when the turn has ended.
void CoachBattleResultUIManager::ShowBattleEndUI() {
    // The queue has to be made before the event asks for its next screen.
    MakeBattleResultUIList();
    EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
}

void CoachBattleResultUIManager::AddBattle() {
    CoachBattle* battle = CoachUser::Instance().BattleManager->CurBattle.get();
    // A turn without a match adds no screens here.
    if (!battle) return;
    if (IsImportant(*battle)) EventManager::Dispatch(EventConfig::UploadRecordQuickly);
    bool isFirst = CoachUser::Instance().BattleManager->TotalPlayTimes == 1;
    // The order of these calls is the order in which the parts are added: the match, the
    // experience, then the league's results and table. The properties hold a plain pointer, so
    // CurBattle must stay alive while these screens use it.
    Add(ScreenIds::CoachBattleDetailUI, CoachBattleDetailProperties{battle}, !isFirst);
    AddAssignedExp();
    Add(ScreenIds::LeagueResultUI, LeagueResultProperties{battle}, true);
    Add(ScreenIds::CoachFullScreenLeagueRankUI, CoachLeagueRankProperties{battle->LeagueId}, true);
}

// The results wait until the turn's match is over, also when the user closes other screens before it.
bool CoachBattleResultUIManager::IsComplete() const {
    return !CoachTimeManager::Instance().DaysPass() && !CoachUser::Instance().BattleManager->IsWaiting();
}

} // namespace Kickvale
