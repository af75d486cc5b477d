/*
 * Leads a cup season from the group draw to the knockouts and passes daily calls to the stage in
 * play. State decides which stage that is, and the stages themselves move it on after the groups.
 * Both stages must be set before these methods are used.
 */
#include "competitions/cups/CupSeason.h"

#include <algorithm>

namespace Kickvale {

// For a club already entered, emplace adds nothing and the existing side is returned.
CupTeam& CupSeason::AddTeam(ClubBase& club) { return Teams.emplace(club.Id, CupTeam(club, Rules)).first.value(); }

const CupTeam* CupSeason::GetChampion() const {
    const std::vector<CupTeam*>& bracket = _eliminationStage->AllList;
    auto champion = std::ranges::find(bracket, ChampionsLeagueRankType::CHAMPION, &CupTeam::GetRank);
    return State == SeasonState::END && champion != bracket.end() ? *champion : nullptr;
}

CupStage& CupSeason::GetNowStage() const {
    if (State == SeasonState::PLAYING || State == CLSeasonState::GROUP_STAGE) return *_groupStage;
    return *_eliminationStage;
}

void CupSeason::BeginGroupStage() {
    State = CLSeasonState::GROUP_STAGE;
    // The draw comes first, since the fixtures look sides up by their drawn index.
    _groupStage->GroupedClub();
    _groupStage->InitBattleCourse();
}

void CupSeason::BeginEliminationStage() {
    // MakeNextCourse raises State, so a second call stops here and draws nothing.
    if (State != CLSeasonState::GROUP_STAGE) return;
    _eliminationStage->GroupedClub();
    _eliminationStage->MakeNextCourse();
}

void CupSeason::BattleByDate(int64_t nowTime) {
    if (IsRunning()) GetNowStage().BattleByDate(nowTime);
}

bool CupSeason::IsBattleDay(int64_t date) const { return IsRunning() && !GetNowStage().GetRoundsByDate(date).empty(); }

const BattleMiniData* CupSeason::GetUserBattleByDate(int64_t date) const {
    return GetNowStage().GetUserBattleByDate(date);
}

std::vector<const BattleMiniData*> CupSeason::GetCourse(int clubId) const {
    std::vector<const BattleMiniData*> battles = _groupStage->GetCourse(clubId);
    std::ranges::copy(_eliminationStage->GetCourse(clubId), std::back_inserter(battles));
    return battles;
}

} // namespace Kickvale
