#pragma once

#include "ui/Screens.h"
#include "ui/widgets/PriceButton.h"

namespace Kickvale {

// Shortens the present course by half a year, for diamonds.
class SkillSpeedUpUI : public Panel<> {
public:
    SkillSpeedUpUI();

private:
    void OnPropertiesSet() override;

    PriceButton diamondBtn{*this, "diamondBtn"};
    Button cancelBtn{*this, "cancelBtn"};
};

} // namespace Kickvale
