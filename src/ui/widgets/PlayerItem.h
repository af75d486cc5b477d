#pragma once

#include "screen/Layout.h"

#include <string>
#include <vector>

namespace Kickvale {

// Shortens a name for a list: "A. Ben Achour", or "Ben Achour" if that is longer than `letters`.
std::string FittingName(const std::string& name, int letters);

// The name without the first name: "Ben Achour".
std::string LastName(const std::string& name);

// The same words with spaces at which no line ends.
std::string KeptTogether(std::string words);

// A footballer on a match sheet.
struct SheetMan {
    std::string role, name, rating; // see RoleOf; no rating before the end of the match
    std::string face;               // see Faces.h
    int goals = 0, cards = 0;       // two cards mean a red one
    bool isCaptain = false, isMvp = false;
    bool own = false;    // the player's footballer
    bool stayed = false; // on the pitch until the end
};

// One footballer of each side, side by side. The first eleven lines are the starters.
struct SheetLine {
    SheetMan home, away;  // empty name: no footballer
    bool isBench = false; // the first line of the substitutes
};

std::vector<SheetLine> PairUp(std::vector<SheetMan> home, std::vector<SheetMan> away);

// Half a row of the match sheet.
class PlayerItem : public engine::Layout {
public:
    using Layout::Layout;

    void SetData(const SheetMan& man);

private:
    engine::Text roleText{*this, "roleText"}, nameText{*this, "nameText"}, scoreText{*this, "scoreText"};
    engine::Image face{*this, "face"}, cardImg{*this, "cardImg"}, goalImg{*this, "goalImg"};
    engine::View captainImg{*this, "captainImg"};
};

class SheetRow : public engine::Layout {
public:
    static constexpr std::string_view File = "SheetRow";
    using Layout::Layout;

    void Show(const SheetLine& line, int);

private:
    PlayerItem home{*this, "home"}, away{*this, "away"};
};

} // namespace Kickvale
