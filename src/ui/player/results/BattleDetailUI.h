#pragma once

#include "ui/career/results/OwnMatchPage.h"
#include "ui/player/results/OwnMatchCard.h"

namespace Kickvale {

// The page of the match that was just played, with what the footballer did in it.
class BattleDetailUI : public OwnMatchPage<BattleDetailProperties> {
public:
    BattleDetailUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { sheet.KickOff(); }
    void OnHide() override;
    void ShowRating() override { own.ShowRating(); }
    void ShowExperience() override;
    void ShowTutorialArrow();

    OwnMatchCard own{*this, "own"};
    View arrow{*this, "arrow"};
    Tween _arrow;
};

} // namespace Kickvale
