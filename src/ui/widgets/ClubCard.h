#pragma once

#include "screen/Layout.h"

#include <string>

namespace Kickvale {

// A club in the current season, and the player's place in it.
struct ClubLine {
    std::string name, icon, league;
    int rank = -1; // -1 before there is a table
    int won = 0, drawn = 0, lost = 0;
    std::string target;            // what the board asks for
    int targetRank = 0;            // the lowest rank that the board accepts
    bool isOver = false;           // the season is over
    std::string contractEnd;       // of the player's contract
    bool isContractEnding = false; // the contract ends soon
};

// The card that shows it: `ClubCard club{*this, "club"};`
class ClubCard : public engine::Layout {
public:
    using Layout::Layout;

    void Show(const ClubLine& club);

private:
    engine::Image clubIcon{*this, "clubIcon"};
    engine::Text clubNameText{*this, "clubNameText"}, leagueText{*this, "leagueText"}, rankText{*this, "rankText"},
        winText{*this, "winText"}, drawText{*this, "drawText"}, loseText{*this, "loseText"},
        clubTargetText{*this, "clubTargetText"}, contractText{*this, "contractText"};
};

} // namespace Kickvale
