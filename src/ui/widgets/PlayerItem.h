#pragma once

#include "engine/screen/Layout.h"

#include <string>
#include <vector>

namespace Kickvale {

// Names in a list all have one form: "A. Ben Achour". One that would need smaller letters loses its initial.
std::string FittingName(const std::string& name, int letters);

// As on a shirt, where there is less room: "Ben Achour".
std::string LastName(const std::string& name);

// A footballer on a match sheet.
struct SheetMan {
    std::string position, name, rating; // no rating before the end
    std::string face;                   // see Faces.h
    int goals = 0, cards = 0;           // two cards are a red one
    bool isCaptain = false, isMvp = false;
    bool own = false;    // the user's
    bool stayed = false; // on the pitch until the end
};

// The same place in both line-ups. The first eleven began.
struct SheetLine {
    SheetMan home, away;  // without a name: nobody
    bool isBench = false; // the first who did not begin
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
