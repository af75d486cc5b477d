#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/player/results/OwnMatchCard.h"
#include "ui/widgets/MatchSheet.h"

namespace Kickvale {

// The page of the match that was just played, with what the footballer did in it.
class BattleDetailUI : public QueuePanel<BattleDetailProperties> {
public:
    BattleDetailUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { sheet.KickOff(); }
    void OnHide() override;
    void OnWhistle();
    void ShowExperience();

    void OnNext();
    void CheckTutorial();
    void ShowTutorialArrow();

    MatchSheet sheet{*this};
    OwnMatchCard own{*this, "own"};
    Button nextBtn{*this, "nextBtn"};
    View arrow{*this, "arrow"};
    PlayerBattle* _battle = nullptr;
    Tween _arrow, _guide;
};

} // namespace Kickvale
