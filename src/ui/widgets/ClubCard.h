#pragma once

#include "engine/screen/Layout.h"

#include <string>

namespace Kickvale {

// A club in its season.
struct ClubLine {
    std::string name, icon, league;
    int rank = -1; // before there is a table
    int won = 0, drawn = 0, lost = 0;
    std::string target;  // what the board wants of it
    int targetRank = 0;  // the last place that it is content with
    bool isOver = false; // the season
    int trust = 0;       // in him, of 100
    std::string contractEnd;       // of his
    bool isContractEnding = false; // soon
    std::string job;     // "safe" or "shaky", where he can lose it
};

// The card that says so: `ClubCard club{*this, "club"};`
class ClubCard : public engine::Layout {
public:
    using Layout::Layout;

    void Show(const ClubLine& club);

private:
    engine::Image clubIcon{*this, "clubIcon"};
    engine::Text clubNameText{*this, "clubNameText"}, leagueText{*this, "leagueText"}, rankText{*this, "rankText"},
        winText{*this, "winText"}, drawText{*this, "drawText"}, loseText{*this, "loseText"},
        clubTargetText{*this, "clubTargetText"}, trustText{*this, "trustText"}, contractText{*this, "contractText"};
};

} // namespace Kickvale
