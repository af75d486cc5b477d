#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/career/results/OwnMatchPage.h"
#include "ui/coach/results/CoachMatchCard.h"

namespace Kickvale {

// The page of the match that the coach has just led, or that was played without him.
class CoachBattleDetailUI : public OwnMatchPage<CoachBattleDetailProperties> {
public:
    CoachBattleDetailUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override { sheet.KickOff(MatchSheet::CurtainTime); }
    void ShowRating() override;
    void ShowExperience() override;

    CoachMatchCard own{*this, "own"};
};

} // namespace Kickvale
