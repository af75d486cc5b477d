#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/Screens.h"
#include "ui/widgets/MatchSheet.h"

namespace Kickvale {

// Tells the first half, before the coach changes his line-up. Closes by itself, or sooner with a click.
class CoachFirstHalfUI : public Panel<CoachBattleDetailProperties> {
public:
    CoachFirstHalfUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { sheet.KickOff(MatchSheet::CurtainTime); }
    void OnHide() override;
    void OnWhistle();

    MatchSheet sheet{*this};
    Button nextBtn{*this, "nextBtn"};
    Tween _leaving;
};

} // namespace Kickvale
