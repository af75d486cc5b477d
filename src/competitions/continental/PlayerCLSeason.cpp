/*
 * Adds the user's side to a continental season: the achievement for entry, matches played as
 * PlayerCLBattle, and news when his club goes on or out.
 */
#include "competitions/continental/PlayerCLSeason.h"

#include "competitions/continental/ChampionsLeague.h"
#include "data/constants/AchievementConst.h"
#include "world/CareerPort.h"

namespace Kickvale {

void PlayerCLSeason::SeasonBegin() {
    CLSeason::SeasonBegin();
    CareerPort& user = CareerPort::Current();
    // Looks at the cup's list of entrants, as this season has no teams yet when it begins.
    if (_league.Clubs.contains(user.GetClubId())) user.CheckAchievement(AchievementId::BringFirstClubToCL);
}

bool PlayerCLSeason::PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) {
    auto battle = std::make_unique<PlayerCLBattle>(fixture.BattleID, home, away, Lid, Id, round.RoundID);
    battle->RoundType = round.RoundType;
    // Set before the match begins, so that it starts with the result of the first meeting, if
    // there was one.
    battle->LastResult = GetLastResult(home.Id, away.Id);
    battle->BeginBattle();
    _league.EndBattle(std::move(battle), fixture);
    return true;
}

void PlayerCLSeason::SideDecided(const CLClub& team, int roundType, bool upgrade) {
    if (!team.Club->UserIn) return;
    CareerPort::Current().AddMessage(ChampionsLeagueUpgradeMessage(roundType, team.Club->Name, upgrade));
    // The cup is over for the user when his club goes out, and after the final whether it was won
    // or lost.
    if (!upgrade || roundType == ChampionsLeagueRoundType::FINALS) CompetitionPort::Current().CupIsOver();
}

} // namespace Kickvale
