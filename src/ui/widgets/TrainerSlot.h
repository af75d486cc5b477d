#pragma once

#include "engine/screen/Controls.h"
#include "engine/screen/Layout.h"
#include "ui/modes/CareerMode.h"

namespace Kickvale {

// What the screen of personal trainers is told: which kind is looked for.
struct PersonalTrainProperties {
    int type = PTType::POWER;
};

// "300 a week", "40K a week"
std::string WeekCostText(int weekCost);

// The place of a personal trainer, and who has it. A touch leads to all of his kind.
class TrainerSlot : public engine::Layout {
public:
    TrainerSlot(const Layout& owner, std::string_view id, int type);

    void Refresh();

private:
    engine::Image icon{*this, "icon"}, iconBack{*this, "iconBack"};
    engine::Text nameText{*this, "nameText"}, rateText{*this, "rateText"}, costText{*this, "costText"};
    int _type;
};

} // namespace Kickvale
