#pragma once

#include "data/constants/IAPConst.h"
#include "ui/Screens.h"
#include "ui/widgets/PriceButton.h"

namespace Kickvale {

// A potion in the shop, and what its button does. Without a price there is no button.
struct PotionOffer {
    const ExpMedicine* medicine = nullptr;
    std::string_view deal; // "Buy", "More", "Upgrade"
    int price = 0;
    int matches = 0;
    bool active = false;
    std::function<void()> take;
};

class ShopItemMedicine : public Layout {
public:
    static constexpr std::string_view File = "ShopItemMedicine";
    using Layout::Layout;

    void Show(const PotionOffer& offer, int index);

private:
    Image icon{*this, "icon"};
    Text buffText{*this, "buffText"}, battleText{*this, "battleText"};
    PriceButton buyBtn{*this, "buyBtn"};
};

} // namespace Kickvale
