#pragma once

#include "ui/Screens.h"
#include "ui/versus/league/VersusMatchRow.h"
#include "ui/widgets/LeagueRows.h"
#include "versus/club/VersusScreenProperties.h"

namespace Kickvale {

// The matches of a versus season: those of one club, or all. A running season is updated while the screen is open.
class VersusScheduleUI : public Panel<VersusScheduleUIProperties> {
public:
    VersusScheduleUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override { Properties() = {}; } // opens with the player's club next time
    void Show();
    void ShowClub(const VersusSeason& season);
    void ShowAll(const VersusSeason& season);

    ToggleGroup tabs{*this, "tabs"};
    View clubHead{*this, "clubHead"};
    Image clubIcon{*this, "clubIcon"};
    Text clubName{*this, "clubName"}, clubRank{*this, "clubRank"}, resultText{*this, "resultText"};
    List<HeadRow, VersusMatchRow> list{*this, "list"};
};

} // namespace Kickvale
