#pragma once

#include "match/LineUp.h"
#include "ui/widgets/lineup/FormationPlayer.h"
#include "ui/widgets/lineup/LineUpChoice.h"

namespace Kickvale {

// A side before a half, as its mode gives it to the editor and finds it afterwards.
struct LineUpSheet {
    LineUp lineUp;
    std::function<FootballerCard(int player, int position)> card; // as he would be there; position 0: where he belongs
    std::vector<PlayableFormation> formations;
    int tacticsId = 1, opponentTacticsId = 0; // 0: nobody knows

    FootballerCard CardIn(int player, int slot) const { return card(player, lineUp.GetPosition(slot)); }

    // What they are worth today, and who would be worth more.
    int StrengthOf(const LineUp& side) const;
    int GainOf(int player, int slot) const; // what the side wins when he goes there
    LineUp Rested(LineUp side) const;       // whoever is not fit, or lost there, has sat down for somebody who does more
    LineUp BestToday() const;
    bool HasFresher() const; // somebody is on who should not be, and would not be

private:
    int WorthOf(int player, int position) const;
};

} // namespace Kickvale
