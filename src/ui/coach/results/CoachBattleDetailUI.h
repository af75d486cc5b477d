#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/coach/results/CoachMatchCard.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/MatchSheet.h"

namespace Kickvale {

// The page of the match that the coach has just led, or that was played without him.
class CoachBattleDetailUI : public QueuePanel<CoachBattleDetailProperties> {
public:
    CoachBattleDetailUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { sheet.KickOff(MatchSheet::CurtainTime); }
    void OnHide() override;
    void OnWhistle();
    void ShowExperience();
    void OpenGuide();

    MatchSheet sheet{*this};
    CoachMatchCard own{*this, "own"};
    Button nextBtn{*this, "nextBtn"};
    CoachBattle* _battle = nullptr;
    Tween _guide;
};

} // namespace Kickvale
