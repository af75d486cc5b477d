#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/Screens.h"
#include "ui/widgets/MatchSheet.h"

namespace Kickvale {

// Tells the first half, before the coach changes his line-up.
class CoachFirstHalfUI : public Panel<CoachBattleDetailProperties> {
public:
    CoachFirstHalfUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { sheet.KickOff(MatchSheet::CurtainTime); }
    void OnHide() override;

    MatchSheet sheet{*this};
    Button nextBtn{*this, "nextBtn"};
};

} // namespace Kickvale
