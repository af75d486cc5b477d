#pragma once

#include "match/LineUp.h"
#include "ui/widgets/lineup/FormationPlayer.h"
#include "ui/widgets/lineup/LineUpChoice.h"

namespace Kickvale {

// A side's line-up before a half. The mode fills it for the editor, and reads the result from it.
struct LineUpSheet {
    LineUp lineUp;
    std::function<FootballerCard(int player, int position)> card; // the man at this position; 0 is his own
    // Who will really play; without it, everybody in the line-up.
    std::function<FormationSlots(const LineUp& side)> kickOff = {};
    // Who plays for this man, who sits on the bench until he is back; 0 for nobody.
    std::function<int(int player)> standInFor = [](int) { return 0; };
    std::vector<PlayableFormation> formations = {};
    int tacticsId = 1;

    FootballerCard CardIn(int player, int slot) const { return card(player, lineUp.GetPosition(slot)); }

    int GetStrength() const;                // of the side today. Only the men who will really play count.
    int GetStandIn(int slot) const;         // who plays in place of the man in this slot; 0 if he plays himself
    int GetManReplacedBy(int player) const; // the man whose place he keeps until that man is back; 0 for none
    LineUp WithoutTiredMen() const;         // with fresh men from the bench in their places
    LineUp Best() const;                    // the formation's line-up, made anew

private:
    FormationSlots Playing() const { return kickOff ? kickOff(lineUp) : lineUp.GetSlots(); }
};

} // namespace Kickvale
