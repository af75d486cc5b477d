#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/Screens.h"

namespace Kickvale {

// The opponent: its coach with his formation and tactic, and its best footballer.
class CoachClubBattleInfoUI : public Panel<CoachClubBattleInfoProperties> {
public:
    CoachClubBattleInfoUI();

private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"}, coachName{*this, "coachName"}, coachLevel{*this, "coachLevel"},
        tacticText{*this, "tacticText"}, starText{*this, "starText"};
    Image formationIcon{*this, "formationIcon"}, starFace{*this, "starFace"}, clubIcon{*this, "clubIcon"};
};

} // namespace Kickvale
