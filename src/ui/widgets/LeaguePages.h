#pragma once

#include "engine/screen/ListView.h"
#include "ui/widgets/PlaceCard.h"

namespace Kickvale {

// The table of a league, and behind further tabs its best footballers: what the layout LeagueRankUI shows of every league,
// in whichever mode.
class LeaguePages {
public:
    explicit LeaguePages(const engine::Layout& screen);

    // At every opening; and when another tab is chosen.
    void Begin() const { tabs.Select(0); }
    void OnSelect(std::function<void()> show) const {
        tabs.OnSelect([show = std::move(show)](int) { show(); });
    }
    bool IsOnTable() const { return tabs.Selected() <= 0; }

    // One of them is seen, or none. Those who play the ranking know a StatisticsType.
    void Hide() const;
    void ShowTable(std::vector<TableLine> lines);
    void ShowPlayers(const std::function<std::vector<RankingLine>(int type)>& ranking);

private:
    engine::ToggleGroup tabs;
    PlaceCard standing; // of his own, elsewhere of the leader
    engine::View clubRank, playerRank, playerTitle, emptyText;
    engine::List<LeagueRow> clubRankList;
    LeagueLegend legend;
    engine::List<RankingRow> playerRankList;
};

} // namespace Kickvale
