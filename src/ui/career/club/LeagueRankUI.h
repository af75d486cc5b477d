#pragma once

#include "ui/Screens.h"
#include "ui/widgets/LeaguePages.h"
#include "ui/widgets/MatchMapComponent.h"

namespace Kickvale {

class CupBase;
class LeagueBase;

struct ClubLeagueRankProperties {
    int LeagueId = 0;
};

// How a competition stands: the table of a league, or the groups or knockout rounds of a cup, and its best footballers.
// Arrows lead to the other leagues.
class LeagueRankUI : public Panel<ClubLeagueRankProperties> {
public:
    explicit LeagueRankUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void ShowLeague(const LeagueBase& league);
    void ShowRank(); // the page of the selected tab
    void ShowCup(const CupBase& cup);

    const LeagueBase* _league = nullptr;

    Text leagueNameText{*this, "titleText"};
    LeaguePages _pages{*this};
    View groupStage{*this, "groupStage"}, eliminationStage{*this, "eliminationStage"};
    List<HeadRow, LeagueRow> groups{*this, "groups"};
    MatchMapComponent matchMap{*this, "matchMap"};
};

} // namespace Kickvale
