#pragma once

#include "ui/Screens.h"
#include "ui/versus/league/VersusMatchRow.h"
#include "ui/widgets/LeagueRows.h"
#include "versus/club/VersusScreenProperties.h"

namespace Kickvale {

// A season of a versus league, match by match: those of one club, and all of them. The one that is played goes on while it
// is looked at.
class VersusScheduleUI : public Panel<VersusScheduleUIProperties> {
public:
    VersusScheduleUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override { Properties() = {}; } // the next time it is the user's club again
    void Show();
    void ShowClub(const VersusSeason& season);
    void ShowAll(const VersusSeason& season);

    ToggleGroup tabs{*this, "tabs"};
    View clubHead{*this, "clubHead"};
    Image clubIcon{*this, "clubIcon"};
    Text clubName{*this, "clubName"}, clubRank{*this, "clubRank"}, resultText{*this, "resultText"};
    std::array<Image, 5> winLostImg{
        {{*this, "result1"}, {*this, "result2"}, {*this, "result3"}, {*this, "result4"}, {*this, "result5"}}};
    List<HeadRow, VersusMatchRow> list{*this, "list"};
};

} // namespace Kickvale
