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
    int tacticsId = 1, opponentTacticsId = 0; // 0: not known yet
    std::vector<int> recentTactics = {};      // the opponent's latest tactics, the newest first
    int usualTacticsId = 0;                   // the opponent's usual one, shown before it has played

    FootballerCard CardIn(int player, int slot) const { return card(player, lineUp.GetPosition(slot)); }

    // The side's strength today. Only the men who will really play count.
    int StrengthOf(const LineUp& side) const;
    int GainOf(int player, int slot) const;    // change in the side's strength if he moves there, summed over all men
    int GetStandIn(int slot) const;            // who plays in place of the man in this slot; 0 if he plays himself
    int GetManReplacedBy(int player) const;    // the man whose place he keeps until that man is back; 0 for none
    LineUp WithoutTiredMen(LineUp side) const; // with tired men replaced, where somebody else is stronger
    LineUp Best() const;                       // the strongest eleven today, each man in any position
    LineUp BestToday() const;                  // Best(), or the line-up as it is if that gains nothing

    bool IsAtHome(const LineUp& side) const; // everybody plays in his own position

private:
    FormationSlots Playing(const LineUp& side) const { return kickOff ? kickOff(side) : side.GetSlots(); }
    std::vector<FootballerCard> CardsOf(const LineUp& side) const; // of the men who will really play
    double SumOf(const LineUp& side) const;
};

} // namespace Kickvale
