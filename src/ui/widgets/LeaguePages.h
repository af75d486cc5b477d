#pragma once

#include "screen/ListView.h"
#include "ui/widgets/PlaceCard.h"

namespace Kickvale {

// Fills the layout LeagueRankUI in any mode: a league's table, and its best footballers behind further tabs.
class LeaguePages {
public:
    explicit LeaguePages(const engine::Layout& screen);

    // Begin() opens the table, at every opening of the screen. OnSelect() sets what happens when another tab is chosen.
    void Begin() const { tabs.Select(0); }
    void OnSelect(std::function<void()> show) const {
        tabs.OnSelect([show = std::move(show)](int) { show(); });
    }
    bool IsOnTable() const { return tabs.Selected() <= 0; }

    // Shows the table, the best footballers, or neither. `ranking` gets the StatisticsType of the chosen tab. After a
    // change of the same ranking, `place` keeps the list where the player has scrolled it.
    void Hide() const;
    void ShowTable(std::vector<TableLine> lines);
    using Place = engine::ListView::Place;
    void ShowPlayers(const std::function<std::vector<RankingLine>(int type)>& ranking, Place place = Place::Start);

private:
    engine::ToggleGroup tabs;
    PlaceCard standing; // the player's club; in other leagues the leader
    engine::View clubRank, playerRank, playerTitle, emptyText;
    engine::List<LeagueRow> clubRankList;
    LeagueLegend legend;
    engine::List<RankingRow> playerRankList;
};

} // namespace Kickvale
