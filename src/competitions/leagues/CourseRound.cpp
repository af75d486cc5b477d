/*
 * Makes the fixtures of a league match day and its title. The pairings name slots, which the
 * season's club map turns into club ids, so the same pairings serve any draw.
 */
#include "competitions/leagues/CourseRound.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "match/RoundHelp.h"

namespace Kickvale {

CourseRound::CourseRound(int leagueId, int roundId, int roundName, int64_t time) : _leagueId(leagueId) {
    RoundID = roundId;
    RoundName = roundName;
    Time = time;
}

void CourseRound::MakeBattleCourse(const Tavo::OrderedMap<int, int>& clubMap) {
    for (const BattleStruct& battle : RoundHelp::GetNormalRoundBattles(_leagueId, RoundID, RoundName)) {
        int home = GetClubInMap(battle.home, clubMap), away = GetClubInMap(battle.away, clubMap);
        // A slot that yields 0 has no club, and its pairing is dropped.
        if (home != 0 && away != 0) AddBattleData(BattleType::LEAGUE, battle.battleID, home, away, Time);
    }
}

std::string CourseRound::GetRoundTitle() const {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(_leagueId);
    // Without a config row the title is still made, with an empty league name.
    std::string name = league ? league->ShortName() : std::string();
    return Lang::Get(LangID::LeagueRoundName, {{"LeagueShortName", name}, {"RoundName", std::to_string(RoundName)}});
}

} // namespace Kickvale
