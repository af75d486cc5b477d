#pragma once

#include "match/LineUp.h"
#include "ui/widgets/lineup/FormationPlayer.h"
#include "ui/widgets/lineup/LineUpChoice.h"

namespace Kickvale {

// A side's line-up before a half. The mode fills it for the editor, and reads the result from it.
struct LineUpSheet {
    LineUp lineUp;
    std::function<FootballerCard(int player, int position)> card; // the man at this position; 0 is his own
    std::vector<PlayableFormation> formations = {};
    int tacticsId = 1;

    FootballerCard CardIn(int player, int slot) const { return card(player, lineUp.GetPosition(slot)); }

    // The formation's line-up, made anew of men who are neither injured nor banned.
    LineUp Best() const {
        LineUp best = lineUp;
        best.SetFormation(best.GetFormationId(), [this](int player) { return card(player, 0).trouble.empty(); });
        return best;
    }
};

} // namespace Kickvale
