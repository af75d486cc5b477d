#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/Screens.h"
#include "ui/widgets/MatchSheet.h"

namespace Kickvale {

// The first half, told before the coach meets his men. It leaves by itself, and sooner when it is touched.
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
