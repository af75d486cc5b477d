/*
 * Declares a page for the queue that shows one of three parts at a time, each with its own
 * container view. `ShowLeague` and `ShowGroups` both use `ShowOwn` for the player's side, while
 * the knockout rounds do without it.
 */
#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/LeagueRows.h"
#include "ui/widgets/MatchMapComponent.h"
#include "ui/widgets/PlaceCard.h"
#include "ui/widgets/ReverseFX.h"

namespace Kickvale {

class CupBase;
class League;

// The standings after the player's match: the table of a league, the groups of a cup, or its knockout rounds.
class FullScreenLeagueRankUI : public QueuePanel<LeagueRankProperties> {
public:
    explicit FullScreenLeagueRankUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void OnShown() override;
    void ShowLeague(const League& league);
    void ShowOwn(const TableLine& side);
    void ShowGroups(const CupBase& cup);
    void ShowKnockouts(const CupBase& cup);

    Text titleText{*this, "titleText"}, noteText{*this, "noteText"};
    Button nextBtn{*this, "nextBtn"};
    PlaceCard standing{*this, "standing"};
    View normalLeague{*this, "normalLeague"}, groupStage{*this, "groupStage"},
        eliminationStage{*this, "eliminationStage"};
    List<LeagueRow> table{*this, "table"};
    LeagueLegend legend{*this, "legend"};
    List<HeadRow, LeagueRow> groups{*this, "groups"};
    MatchMapComponent matchMap{*this, "matchMap"};
    // Built from `table`. Members are initialized in the order of their declaration, so this one
    // must stay below it.
    ReverseFX _turn{table};
};

} // namespace Kickvale
