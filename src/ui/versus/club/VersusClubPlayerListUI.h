#pragma once

#include "ui/versus/club/VersusSquadRows.h"
#include "versus/club/VersusScreenProperties.h"

namespace Kickvale {

struct VersusClub;

// The player's squad in one of his seasons: each footballer's condition, and what he has done.
class VersusClubPlayerListUI : public Panel<VersusClubPlayerListUIProperties> {
public:
    VersusClubPlayerListUI();

private:
    void OnPropertiesSet() override;
    void RefreshPlayerDataList();

    ToggleGroup tabs{*this, "tabs"};
    List<VersusClubPlayerOSA> players{*this, "players"};
    List<VersusClubDataTitle, VersusClubDataOSA> data{*this, "data"};
};

} // namespace Kickvale
