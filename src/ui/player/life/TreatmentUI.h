#pragma once

#include "ui/Screens.h"
#include "ui/widgets/PriceButton.h"

namespace Kickvale {

// The footballer's injury, and the treatments for it. Closes when he is fit again.
class TreatmentUI : public Panel<> {
public:
    TreatmentUI();

private:
    void OnPropertiesSet() override;
    void ShowInjury();
    void ShowDiamondPrice();
    void OnTreat();
    void OnGoHome();

    Text titleText{*this, "titleText"}, remainTimeText{*this, "remainTimeText"}, healingTime{*this, "healingTime"};
    Button operationBtn{*this, "operationBtn"}, conservativeBtn{*this, "conservativeBtn"},
        goBackBtn{*this, "goBackBtn"};
    PriceButton diamondBtn{*this, "diamondBtn"};
};

} // namespace Kickvale
