#pragma once

#include "match/LineUp.h"
#include "ui/widgets/lineup/FormationPlayer.h"
#include "ui/widgets/lineup/LineUpChoice.h"

namespace Kickvale {

// A side before a half, as its mode gives it to the editor and finds it afterwards.
struct LineUpSheet {
    LineUp lineUp;
    std::function<FootballerCard(int player, int position)> card; // as he would be there; position 0: where he belongs
    std::function<FormationSlots(const LineUp& side)> kickOff =
        {}; // who will really play; without it all who stand there
    std::function<int(int player)> reserve = [](int) { return 0; }; // who keeps a place warm for this man on the bench
    std::vector<PlayableFormation> formations = {};
    int tacticsId = 1, opponentTacticsId = 0; // 0: nobody knows yet
    std::vector<int> recentTactics = {};      // what the opponent played lately, the latest first

    FootballerCard CardIn(int player, int slot) const { return card(player, lineUp.GetPosition(slot)); }

    // What those who will really play are worth today, and who would be worth more.
    int StrengthOf(const LineUp& side) const;
    int GainOf(int player, int slot) const; // what the side wins when he goes there
    int GetStandIn(int slot) const;         // who will really play there; 0 for the man who stands there
    int GetAbsent(int player) const;        // for whom he plays until that man is back; 0 for nobody
    LineUp Rested(LineUp side) const;       // tired men have sat down for somebody who does more
    LineUp Best() const;                    // whoever does most today, wherever that is: no move betters it
    LineUp BestToday() const;               // the same, but nobody moves for nothing

    bool IsAtHome(const LineUp& side) const; // everybody plays where he belongs

private:
    FormationSlots Playing(const LineUp& side) const { return kickOff ? kickOff(side) : side.GetSlots(); }
    std::vector<FootballerCard> CardsOf(const LineUp& side) const; // of those who will really play
    double SumOf(const LineUp& side) const;
};

} // namespace Kickvale
