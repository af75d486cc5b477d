#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/Screens.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/PriceButton.h"

namespace Kickvale {

class Person;

// The rest after a season, in either career: how long it still takes, and how to end it at once.
class SeasonCdUI : public Panel<SeasonCdUIProperties> {
public:
    SeasonCdUI();

private:
    void OnPropertiesSet() override;
    void OnHide() override { _countdown.Stop(); }
    int GetCost() const;
    void ShowCost();
    void OnClear();
    void OnDiamond();
    void EndRest(void (Person::*end)());

    Text cdTimeText{*this, "cdTimeText"};
    Button clearBtn{*this, "clearBtn"}, waitBtn{*this, "waitBtn"}, showListBtn{*this, "showListBtn"};
    PriceButton diamondBtn{*this, "diamondBtn"};
    Countdown _countdown{cdTimeText};
};

} // namespace Kickvale
