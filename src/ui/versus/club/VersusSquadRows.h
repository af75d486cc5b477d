/*
 * Declares the rows and titles from which the squad lists are built. A list creates each layout by
 * its File name and hands it one entry through Show, so the rows keep no data of their own beyond
 * their widgets.
 */
#pragma once

#include "ui/Screens.h"
#include "versus/club/VersusPlayer.h"

namespace Kickvale {

// Rows of the player's squad. A footballer who has left it has no card to open.

class VersusClubPlayerOSA : public Layout {
public:
    static constexpr std::string_view File = "VersusClubPlayerOSA";
    using Layout::Layout;

    void Show(const VersusPlayer& player, int index);

private:
    Image face{*this, "face"}, arrow{*this, "arrow"};
    Text nameText{*this, "nameText"}, powerText{*this, "powerText"}, abilityText{*this, "abilityText"};
};

// The figures of one footballer, ready to be drawn. It holds copies of name and face, so it does
// not depend on the season's records.
struct VersusDataLine {
    int playerId = 0;
    std::string name, face;
    int played = 0, goals = 0, assists = 0, steals = 0, cleanSheets = 0;
};

class VersusClubDataOSA : public Layout {
public:
    static constexpr std::string_view File = "VersusClubDataOSA";
    using Layout::Layout;

    void Show(const VersusDataLine& line, int index);

private:
    Image face{*this, "face"};
    Text nameText{*this, "nameText"}, playingCountText{*this, "playingCountText"}, goalText{*this, "goalText"},
        assistText{*this, "assistText"}, stealText{*this, "stealText"}, zeroKeeperText{*this, "zeroKeeperText"};
};

// Heads a group of data rows. The layout receives just the number and chooses the wording itself.
struct PositionTitle {
    int type = 0; // PlayerPositionType
};

class VersusClubDataTitle : public Layout {
public:
    static constexpr std::string_view File = "VersusClubDataTitle";
    using Layout::Layout;

    void Show(const PositionTitle& title, int) { Set("type", title.type); }
};

} // namespace Kickvale
