#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/Screens.h"

namespace Kickvale {

// Whom he plays against: the other coach with what he likes, and his best man.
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
