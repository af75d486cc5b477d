/*
 * Fits the common cup season to the continental cup. The rules tell the shared code which tables,
 * ranks and club counters to use, and the constructor supplies the two stages.
 */
#include "competitions/continental/CLSeason.h"

#include "competitions/LeagueManagerBase.h"
#include "competitions/continental/CLEliminationStage.h"
#include "competitions/continental/CLGroupStage.h"
#include "data/tables/ConfigManger.h"
#include "match/RoundHelp.h"

namespace Kickvale {

namespace {

using Type = ChampionsLeagueRoundType;
using Rank = ChampionsLeagueRankType;

// Ties a knockout round to the rank that its winner has secured: who wins a semifinal is at least
// runner-up, and the final makes the champion.
constexpr CupRules::Place places[] = {
    {Type::ELIMINATION_16_IN_8, Rank::TOP_EIGHT, 0},
    {Type::ELIMINATION_8_IN_4, Rank::TOP_FOUR, 0},
    {Type::SEMIFINALS, Rank::RUNNER_UP, 0},
    {Type::FINALS, Rank::CHAMPION, 0},
};

} // namespace

// The pointers to members let the shared code count into the fields that ClubBase keeps for this
// cup.
const CupRules CLSeason::Rules = {
    .BattleType = BattleType::CHAMPIONS_LEAGUE,
    .RoundIdFactor = 1000,
    .GetRounds = &ConfigList<ChampionsLeagueRoundConfigTable>,
    .GetGroupBattles = &RoundHelp::GetCLGroupRoundBattles,
    .GetRoundTitle = [](const ClCourseRound& round) { return round.GetStageName(); },
    .Places = places,
    .WinCount = &ClubBase::CLWinCount,
    .DrawCount = &ClubBase::CLDrawCount,
    .LoseCount = &ClubBase::CLLoseCount,
    .TotalGetGoal = &ClubBase::CLTotalGetGoal,
    .TotalLoseGoal = &ClubBase::CLTotalLoseGoal,
    .Rank = &ClubBase::CLRank,
};

CLSeason::CLSeason(ChampionsLeague& league, int seasonRound)
    : CupSeason(Rules, league.Lid, seasonRound), _league(league) {
    _groupStage = std::make_unique<CLGroupStage>(*this);
    _eliminationStage = std::make_unique<CLEliminationStage>(*this);
}

ClubBase* CLSeason::FindClub(int id) const { return _league.World.FindClub(id); }

std::optional<CLEliminationBattleResult> CLSeason::GetLastResult(int homeId, int awayId) const {
    // The earlier match of a pair was at the ground of today's visitor, so the ids are swapped.
    // The cast holds because the constructor puts a CLEliminationStage there. Meetings in the
    // group stage are not found.
    return static_cast<const CLEliminationStage&>(*_eliminationStage).GetClubResult(awayId, homeId);
}

void CLSeason::SeasonEnd() {
    // The season closes first, since the cup then reads its champion and ranks.
    CupSeason::SeasonEnd();
    _league.SeasonEnd();
}

} // namespace Kickvale
