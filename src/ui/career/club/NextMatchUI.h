#pragma once

#include "ui/Screens.h"
#include "ui/widgets/LeagueRows.h"
#include "ui/widgets/OwnMatch.h"

namespace Kickvale {

class League;

// All matches of a league's season, round by round. Opens with the league of the player's club; arrows lead to the
// others.
class NextMatchUI : public Panel<> {
public:
    explicit NextMatchUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void ShowLeague(const League& league);

    int _leagueId = 0;

    Text titleText{*this, "titleText"};
    OwnMatch ownMatch{*this, "ownMatch"};
    List<HeadRow, FixtureRow> list{*this, "list"};
    View emptyText{*this, "emptyText"};
};

} // namespace Kickvale
