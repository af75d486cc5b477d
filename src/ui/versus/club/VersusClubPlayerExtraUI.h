#pragma once

#include "ui/Screens.h"
#include "versus/club/VersusPlayer.h"

namespace Kickvale {

// A footballer's stamina, strength and injury.
class VersusClubPlayerExtraOSA : public Layout {
public:
    static constexpr std::string_view File = "VersusClubPlayerExtraOSA";
    using Layout::Layout;

    void Show(const VersusPlayer& player, int index);

private:
    Image face{*this, "face"};
    Text nameText{*this, "nameText"}, abilityText{*this, "abilityText"}, hpText{*this, "hpText"},
        injuredText{*this, "injuredText"};
};

struct VersusClubPlayerExtraProperties {
    std::vector<VersusPlayer> players;
};

// The condition of some footballers, in the order in which they were passed. The game has no button for it:
// kickvale --show VersusClubPlayerExtraUI
class VersusClubPlayerExtraUI : public Panel<VersusClubPlayerExtraProperties> {
private:
    void OnPropertiesSet() override { players.SetData(Properties().players); }

    List<VersusClubPlayerExtraOSA> players{*this, "players"};
};

} // namespace Kickvale
