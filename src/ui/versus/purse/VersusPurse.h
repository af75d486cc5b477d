#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Money, coins and diamonds of the versus mode, always up to date: `VersusPurse purse{*this, "purse"};`
class VersusPurse : public Layout {
public:
    VersusPurse(const Layout& owner, std::string_view id);

private:
    void Update();
    void UpdateDiamonds();

    Text moneyText{*this, "moneyText"}, coinText{*this, "coinText"}, diamondText{*this, "diamondText"};
    View diamondObject{*this, "diamondText/symbol"};
    Tavo::EventListeners _events;
};

} // namespace Kickvale
