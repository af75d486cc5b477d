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
    bool isBreak = false; // between two seasons: in the next match everybody is fit and rested

    FootballerCard CardIn(int player, int slot) const { return card(player, lineUp.GetPosition(slot)); }
    LineUp Best() const; // the eleven who are strongest together, without injured and banned men

private:
    int WorthIn(int player, int slot) const;
};

} // namespace Kickvale
