/*
 * Counts the coach's wins, titles and awards, and the runs that last only while each match or
 * season goes well. BattleEnd handles a finished match, CoachPorts reports titles and awards, and
 * YearLog notes the ability levels for later comparison. Changes are saved as soon as they are
 * made.
 */
#include "coach/person/CoachUserStatisticsManager.h"

#include "coach/competitions/CoachLeagueManager.h"
#include "coach/match/CoachBattle.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserTacticsManager.h"

namespace Kickvale {

namespace {

// A run of 4 becomes 5 when it goes on and 0 when it breaks.
int NextOf(int run, bool goesOn) { return goesOn ? run + 1 : 0; }

} // namespace

// Counts the tactic of the second half. That of the first half was counted at half time.
void CoachUserStatisticsManager::BattleEnd(CoachBattle& battle) {
    constexpr int Many = 3;
    const LeagueBase* league = CoachLeagueManager::Instance().GetLeague(battle.LeagueId);
    CoachBattleClub* own = battle.GetUserClub();
    // A match without a known league, a current season or a club of the user counts for nothing,
    // and breaks no run either.
    if (!league || !league->GetNowSeason() || !own) return;
    CoachBattleClub& opponent = *battle.GetOpponentClub(own->Id());
    WinCount += own->ResultType == BattleResultType::WIN;
    ContinuousGoalThree = NextOf(ContinuousGoalThree, own->Goal.GetTotal() >= Many);
    ContinuousZeroKeeper = NextOf(ContinuousZeroKeeper, opponent.Goal.GetBattleGoal() == 0);
    ContinuousTacticsRestrict =
        NextOf(ContinuousTacticsRestrict,
               !CoachBattlePropertyLogic::CheckRestictTacticsForTactics(opponent.GetTacticsId(), own->GetTacticsId()));
    CoachUser::Instance().TacticsManager->AddCount(own->GetTacticsId());
    SaveData();
}

// The caller names the counter by a pointer to member, so one method serves any int field of the
// record.
void CoachUserStatisticsManager::Set(int Record::*counter, int value) {
    this->*counter = value;
    SaveData();
}

void CoachUserStatisticsManager::AddChampion(int lid) {
    CareerStatistics::AddChampion(lid, 1);
    SaveData();
}

void CoachUserStatisticsManager::AddLeagueMvp(int lid) {
    CareerStatistics::AddLeagueMvp(lid);
    SaveData();
}

void CoachUserStatisticsManager::AddContinuousSLeagueChampion() {
    // The run is given the club's id along with the title, so he must still be at the club that
    // won it.
    ContinuousSLeagueChampion.Succeed(CoachUser::Instance().GetClubId());
    SaveData();
}
void CoachUserStatisticsManager::AddContinuousCLChampion() {
    ContinuousCLChampion.Succeed(CoachUser::Instance().GetClubId());
    SaveData();
}

void CoachUserStatisticsManager::MissContinuousSLeagueChampion() {
    ContinuousSLeagueChampion.Miss();
    SaveData();
}
void CoachUserStatisticsManager::MissContinuousCLChampion() {
    ContinuousCLChampion.Miss();
    SaveData();
}

void CoachUserStatisticsManager::YearLog() {
    if (!CheckClearSeason()) return;
    // Starts from an empty list with the present time, so levels from an earlier log don't remain.
    NewYearLogData = {{}, GameTime::NowTime};
    for (const auto& [id, ability] : CoachUser::Instance().AbilityManager->AbilityDic)
        NewYearLogData.AbilityList.push_back({id, ability.Level});
    SaveData();
}

bool CoachUserStatisticsManager::LoadData() {
    std::optional<Record> save = ILoadExtension::LoadData<Record>();
    // Only the saved part of the object is replaced; without a save the present values stay.
    if (save) static_cast<Record&>(*this) = std::move(*save);
    return save.has_value();
}

void CoachUserStatisticsManager::Save() { ILoadExtension::SaveData<Record>(*this, true); }

} // namespace Kickvale
