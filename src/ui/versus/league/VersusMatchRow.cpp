/*
 * Turns a match of a versus season into a fixture row: the line is built from season and battle,
 * adjusted to the list it stands in, given its touch action and outcome, and then drawn by
 * FixtureRow.
 */
#include "ui/versus/league/VersusMatchRow.h"

#include "ui/versus/VersusLines.h"
#include "versus/season/VersusMatchProperties.h"

namespace Kickvale {

namespace {

// A battle with data leads to its details, an unplayed match of the own club to the preview, and
// anything else to an empty function. The action copies the pointers, not the objects, so season
// and battle must outlive it.
std::function<void()> WayTo(const VersusMatchLine& match, const FixtureLine& line) {
    if (match.battle->BattleData)
        return [season = match.season, battle = match.battle] {
            EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusBattleDetailUI,
                                   VersusBattleDetailProperties(*season, *battle));
        };
    if (line.played || line.own.empty()) return {};
    return [season = match.season, battle = match.battle] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusMatchPreviewUI,
                               VersusMatchPreviewProperties(*season, *battle));
    };
}

} // namespace

void VersusMatchRow::Show(const VersusMatchLine& match, int index) {
    FixtureLine line = FixtureOf(*match.season, *match.battle);
    line.highlightsOwn = !match.isOneClubs;
    if (!line.played) line.score = HourOf(match.battle->Time);
    // Must follow the line above: an unplayed match may now have its hour as the score, and the
    // same hour in the note would say it twice.
    if (match.when != line.score) line.note = match.when;
    line.open = WayTo(match, line);
    bool isSettled = line.played && !line.own.empty();
    Set("outcome", !isSettled ? "" : line.winner.empty() ? "drawn" : line.winner == line.own ? "won" : "lost");
    FixtureRow::Show(line, index);
}

} // namespace Kickvale
