#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// What footballers the coach's scouts look for. Each wish but the position costs more.
class CoachMarketScoutsUI : public Panel<> {
public:
    CoachMarketScoutsUI();

private:
    void OnPropertiesSet() override;
    void OnConfirm();
    int CalculateCostMoney() const;
    void UpdateCostMoney();

    int selectedPositionId = 0, scoreMin = 0, scoreMax = 0, priceMax = 0, showType = 0; // 0: any

    Dropdown positionDropdown{*this, "positionDropdown"}, scoreMinDropdown{*this, "scoreMinDropdown"},
        scoreMaxDropdown{*this, "scoreMaxDropdown"}, priceMaxDropdown{*this, "priceMaxDropdown"},
        showDropdown{*this, "showDropdown"};
    Text purseText{*this, "purseText"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
