#pragma once

#include "screen/Controls.h"
#include "screen/Layout.h"
#include "ui/modes/CareerMode.h"

namespace Kickvale {

// Tells the screen of personal trainers which kind to show.
struct PersonalTrainProperties {
    int type = PTType::POWER;
};

// "300 a week", "40K a week"
std::string WeekCostText(int weekCost);

// A place for a personal trainer, with the one who works there. A touch opens the list of this kind.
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
