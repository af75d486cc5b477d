#include "ui/versus/league/VersusMatchRow.h"

#include "ui/versus/VersusLines.h"
#include "versus/season/VersusMatchProperties.h"

namespace Kickvale {

void VersusMatchRow::Show(const VersusMatchLine& match, int index) {
    FixtureLine line = FixtureOf(*match.season, *match.battle);
    line.marked = !match.isOneClubs;
    FixtureRow::Show(line, index);
    bool isSettled = line.played && !line.own.empty();
    Set("outcome", !isSettled ? "" : line.winner.empty() ? "drawn" : line.winner == line.own ? "won" : "lost");
    btn.SetActive(match.battle->BattleData.has_value());
    btn.Set("label", fmt::format("{} {} {}", line.homeName, line.score, line.awayName));
    btn.OnClick([season = match.season, battle = match.battle] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusBattleDetailUI,
                               VersusBattleDetailProperties(*season, *battle));
    });
}

} // namespace Kickvale
