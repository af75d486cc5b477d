#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// He asks his club for more money, in either career.
class SalaryAskUI : public Panel<> {
public:
    SalaryAskUI();

private:
    void OnPropertiesSet() override;
    void OnConfirm();

    Text salaryText{*this, "salaryText"}, performanceText{*this, "performanceText"},
        successRatioText{*this, "successRatioText"}, helpText{*this, "helpText"};
    Button confirmBtn{*this, "confirmBtn"}, laterBtn{*this, "laterBtn"};
};

} // namespace Kickvale
