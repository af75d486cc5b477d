/*
 * Switches one screen between a league's table on the first tab and rankings of footballers on the
 * others. The caller supplies the data: it asks IsOnTable and then calls ShowTable or ShowPlayers,
 * each of which shows its own page and hides the other.
 */
#include "ui/widgets/LeaguePages.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "persistence/records/GameData.h"

namespace Kickvale {

namespace {

// The rankings of the tabs, from the second tab on.
struct Ranking {
    int type;
    LangID what;
};
// Tab 1 shows the first entry, so this order has to match the tabs in the layout.
constexpr Ranking rankings[] = {{StatisticsType::Goal, LangID::GoalCount},
                                {StatisticsType::Assists, LangID::AssistCount},
                                {StatisticsType::StealsStls, LangID::StealstlText},
                                {StatisticsType::ZeroKeeper, LangID::ZeroKeeperCount}};

} // namespace

LeaguePages::LeaguePages(const engine::Layout& screen)
    : tabs(screen, "tabs"), standing(screen, "standing"), clubRank(screen, "clubRank"),
      playerRank(screen, "playerRank"), playerTitle(screen, "playerTitle"), emptyText(screen, "emptyText"),
      clubRankList(screen, "clubRankList"), legend(screen, "legend"), playerRankList(screen, "playerRankList") {}

void LeaguePages::Hide() const {
    clubRank.SetActive(false);
    playerRank.SetActive(false);
}

void LeaguePages::ShowTable(std::vector<TableLine> lines) {
    clubRank.SetActive(true);
    playerRank.SetActive(false);
    legend.Show(lines);
    auto own = std::ranges::find(lines, true, &TableLine::own);
    standing.SetActive(!lines.empty());
    if (!lines.empty()) standing.Show(own == lines.end() ? lines.front() : *own);
    int ownRow = own == lines.end() ? 0 : int(own - lines.begin()); // the player's club may be in another league
    // The lines are moved away here, so legend, standing and ownRow have to be worked out first.
    clubRankList.SetData(std::move(lines));
    clubRankList.Reveal(ownRow);
}

void LeaguePages::ShowPlayers(const std::function<std::vector<RankingLine>(int type)>& ranking, Place place) {
    // Valid only from tab 1 on; on the table's tab the index would be -1.
    const Ranking& shown = rankings[tabs.Selected() - 1];
    clubRank.SetActive(false);
    playerRank.SetActive(true);
    playerTitle.Set("what", Lang::Get(shown.what));
    std::vector<RankingLine> lines = ranking(shown.type);
    // Checked before the lines are moved into the list.
    emptyText.SetActive(lines.empty());
    if (place == Place::Kept) playerRankList.UpdateData(std::move(lines));
    else playerRankList.SetData(std::move(lines));
}

} // namespace Kickvale
