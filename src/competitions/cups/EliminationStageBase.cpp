/*
 * Fills the bracket and moves the season through its knockout rounds, with State as the only
 * counter.
 */
#include "competitions/cups/EliminationStageBase.h"

#include "competitions/cups/CupSeason.h"

namespace Kickvale {

void EliminationStageBase::AddClub(CupTeam& team) {
    team.IsUpgrade = true;
    // Taken before the push, so the first side gets 0.
    team.EliminationIndex = static_cast<int>(AllList.size());
    team.SetRank(ChampionsLeagueRankType::TOP_16);
    AllList.push_back(&team);
}

void EliminationStageBase::Decide(CupTeam& team, int roundType, bool upgrade) {
    team.Upgrade(roundType, upgrade);
    _season.SideDecided(team, roundType, upgrade);
}

// The season's states have the same order as the round types.
int EliminationStageBase::GetRoundType() const {
    return _season.State - CLSeasonState::GROUP_STAGE + ChampionsLeagueRoundType::GROUP_STAGE;
}

void EliminationStageBase::MakeNextCourse() {
    if (_season.State == CLSeasonState::FINALS) return _season.SeasonEnd();
    // State goes up first, because GetRoundType derives the new round from it.
    ++_season.State;
    MakeCourse(GetRoundType());
}

} // namespace Kickvale
