/*
 * Fills in what Season leaves open for the player career: rounds come from the config rows of this
 * league and season round, a match is played to its end inside PlayBattle and handed to the league
 * with its fixture.
 */
#include "competitions/leagues/PlayerSeason.h"

#include "competitions/leagues/SeasonAwards.h"
#include "match/RoundHelp.h"

namespace Kickvale {

std::vector<CourseRound> PlayerSeason::MakeRounds() const {
    std::vector<CourseRound> rounds;
    for (const RoundConfig* row : RoundHelp::GetRoundConfigs(Lid, SeasonRound))
        rounds.emplace_back(Lid, row->id, row->round, row->time);
    return rounds;
}

bool PlayerSeason::PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) {
    auto battle = std::make_unique<PlayerLeagueBattle>(fixture.BattleID, home, away, Lid, Id, round.RoundID);
    battle->RoundName = round.RoundName;
    battle->BeginBattle();
    _league.EndBattle(std::move(battle), fixture);
    return true;
}

void PlayerSeason::GiveAwards() { SeasonAwards(_league, *this).Give(); }

} // namespace Kickvale
