/*
 * Fills the hub's card for the next turn and keeps at most one of its four parts visible.
 */
#include "ui/hub/TurnCard.h"

#include "data/constants/Vocabulary.h"
#include "data/world/BattleMiniData.h"

namespace Kickvale {

namespace {

// Every kind other than the two named here is coloured as a league.
const char* ColorOf(int kind) {
    return kind == BattleType::WORLD_CUP ? "worldCup" : kind == BattleType::CHAMPIONS_LEAGUE ? "continental" : "league";
}

} // namespace

void TurnCard::ShowOnly(const View* part) {
    // Compares addresses, so `part` must be one of these members; null matches none and hides them
    // all.
    for (const View* each : {&nextMatch, &nextWeek, &retirement, &rebirth}) each->SetActive(each == part);
}

void TurnCard::ShowMatch(const NextMatch& match) {
    ShowOnly(&nextMatch);
    Set("kind", ColorOf(match.kind));
    homeTeam.Set("name", match.homeName);
    homeTeam.Set("picture", match.homeIcon);
    // If `own` is neither "home" nor "away", no team is marked.
    homeTeam.Set("own", match.own == "home");
    awayTeam.Set("name", match.awayName);
    awayTeam.Set("picture", match.awayIcon);
    awayTeam.Set("own", match.own == "away");
    competitionName.SetText(match.competition);
    matchDate.SetText(match.date);
}

} // namespace Kickvale
