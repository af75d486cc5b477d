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

    // The eleven whose cards show the most strength together, without injured and banned men. Of equal men the one who
    // stands there stays, or else comes the one whose own position it is.
    LineUp Best() const {
        LineUp best = lineUp;
        best.SetBest([this](int player) { return card(player, 0).trouble.empty(); },
                     [this](int player, int slot) {
                         FootballerCard there = CardIn(player, slot);
                         bool stays = lineUp.GetPlayer(slot) == player;
                         bool isHis = there.position == card(player, 0).position;
                         return 1'000 * there.score + 20 * stays + isHis;
                     });
        return best;
    }
};

} // namespace Kickvale
