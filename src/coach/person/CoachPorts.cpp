/*
 * Passes what the shared career code asks and reports through CareerPorts and UserPort on to the
 * coach and his managers. The class keeps no state of its own: the getters read the open career at
 * the moment of the call, so they need one between Regist or Login and Logout. News of matches,
 * titles and season ends goes to the statistics, the honours or the queue of result screens.
 */
#include "coach/person/CoachPorts.h"

#include "career/results/ResultReports.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/events/CoachGameEventManager.h"
#include "coach/honours/CoachUserHonorManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserModel.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"

namespace Kickvale {

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

// A league that the table doesn't know counts as not being a first division, and so does a cup,
// whatever its level.
bool IsFirstDivision(int leagueId) {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(leagueId);
    return league && league->Type == LeagueType::NORMAL && league->Level == 1;
}

} // namespace

int CoachPorts::GetID() const { return Me().Id; }
std::string CoachPorts::Name() const { return Me().GetName(); }
std::string CoachPorts::Icon() const { return Me().CreateModel->Icon; }
int CoachPorts::Country() const { return Me().CreateModel->Country; }
int CoachPorts::GetClubId() const { return Me().GetClubId(); }
int CoachPorts::GetTotalAbilityLevel() const { return Me().AbilityManager->GetTotalAbilityLevel(); }
int CoachPorts::GetSalary() const { return Me().UserModel->Salary; }
int CoachPorts::GetSalaryBase() const { return Me().UserModel->SalaryBase; }
int64_t CoachPorts::GetWeekSalary() const { return Me().GetWeekSalary(); }

void CoachPorts::AddMessage(UserMessage message) { Me().AddMessage(std::move(message)); }

void CoachPorts::SettleClubTarget(bool achieved, const std::string& content, int bonus) {
    // The bonus is paid only for a target that was met, but the board and the result screen hear
    // of both outcomes.
    if (achieved) Me().AddMoney(bonus);
    Me().ClubManager->Board.ClubSeasonTargetAchieve(achieved);
    ResultReports::Instance().AddClubTargetResult(achieved, content, bonus);
}

bool CoachPorts::HasBattleToday() const { return Me().BattleManager->CurBattle != nullptr; }

void CoachPorts::ClubChangedLeague(int clubId, int leagueId) {
    CoachGameEventManager::Instance().AddClubChangeLeagueEvent(clubId, leagueId);
}

// A title run ends with the first season of a first division that another club wins.
void CoachPorts::EndLeagueSeason(League& league) {
    // Only the losing side is handled here; a title that is won extends the run in AddChampion.
    // Lower divisions leave the run as it is.
    if (IsFirstDivision(league.Lid) && !league.NowSeason->Champion->UserIn)
        Me().StatisticsManager->MissContinuousSLeagueChampion();
    // The coach's own season report and salary adjustment are queued before the league's result.
    Me().SeasonEnd(*league.NowSeason);
    CoachBattleResultUIManager::Instance().AddSeasonEnd(league.Lid, GetClubId());
}

void CoachPorts::CupSeasonEnd(int leagueId, int, int sideId) {
    // The begin year that is passed in isn't needed, because the report takes it from the season
    // itself. The league must be known and have a current season.
    Me().CLSeasonEnd(*CoachLeagueManager::Instance().GetLeague(leagueId)->GetNowSeason());
    CoachBattleResultUIManager::Instance().AddSeasonEnd(leagueId, sideId);
}

void CoachPorts::ChampionsLeagueEnd(bool isChampion) {
    if (isChampion) Me().StatisticsManager->AddContinuousCLChampion();
    else Me().StatisticsManager->MissContinuousCLChampion();
}

void CoachPorts::AddHonor(int honorId) { Me().HonorManager->AddHonor(honorId); }

void CoachPorts::AddChampion(int leagueId) {
    Me().StatisticsManager->AddChampion(leagueId);
    // The title counts for its league in any case, but only a first division extends the run that
    // EndLeagueSeason breaks.
    if (IsFirstDivision(leagueId)) Me().StatisticsManager->AddContinuousSLeagueChampion();
}

void CoachPorts::AddLeagueMvp(int leagueId) { Me().StatisticsManager->AddLeagueMvp(leagueId); }
void CoachPorts::GainMvp() { Me().StatisticsManager->Count(&CoachUserStatisticsSaveData::Mvp); }
void CoachPorts::GainMonthMvp() { Me().StatisticsManager->Count(&CoachUserStatisticsSaveData::MonthMvp); }

} // namespace Kickvale
