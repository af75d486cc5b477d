#include "coach/competitions/CoachCLSeason.h"

#include "competitions/continental/ChampionsLeague.h"

namespace Kickvale {

CoachCLSeason::CoachCLSeason(ChampionsLeague& league, int seasonRound)
    : CLSeason(league, seasonRound), CoachSeasonBase(static_cast<SeasonBase&>(*this)), _groupFile(league.Lid),
      _eliminationFile(league.Lid) {}

void CoachCLSeason::SeasonBegin() {
    CLSeason::SeasonBegin();
    _groupFile.Begin();
    _eliminationFile.Begin();
}

CoachBattleFile& CoachCLSeason::GetFile() {
    if (State == CLSeasonState::GROUP_STAGE) return _groupFile;
    return _eliminationFile;
}

// Notes the wins in the groups, because they raise a club's fame up to another limit than later wins.
void CoachCLSeason::SideDecided(const CLClub& team, int roundType, bool) {
    if (roundType == ChampionsLeagueRoundType::GROUP_STAGE)
        static_cast<CoachClub*>(team.Club)->CLGroupWinCount = team.GroupWinCount();
}

void CoachCLSeason::LoadBattle() {
    Load(_groupFile, GetGroupStage().Courses, GetGroupStage().NowRoundId);
    Load(_eliminationFile, GetEliminationStage().Courses, GetEliminationStage().NowRoundId);
}

} // namespace Kickvale
