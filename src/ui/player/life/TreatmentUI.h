#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// An injury, and what can be done about it. It goes when he is fit again.
class TreatmentUI : public Panel<> {
public:
    TreatmentUI();

private:
    void OnPropertiesSet() override;
    void ShowInjury();
    void OnTreat();

    Text titleText{*this, "titleText"}, remainTimeText{*this, "remainTimeText"}, healingTime{*this, "healingTime"};
    Button operationBtn{*this, "operationBtn"}, conservativeBtn{*this, "conservativeBtn"};
};

} // namespace Kickvale
