#pragma once

#include "ui/Screens.h"
#include "versus/club/VersusPlayer.h"

namespace Kickvale {

// A footballer for the club's doctor: what he can do, what strength he has left, and how long he is hurt.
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

// The doctor's list, in the order in which he got it.
class VersusClubPlayerExtraUI : public Panel<VersusClubPlayerExtraProperties> {
private:
    void OnPropertiesSet() override { players.SetData(Properties().players); }

    List<VersusClubPlayerExtraOSA> players{*this, "players"};
};

} // namespace Kickvale
