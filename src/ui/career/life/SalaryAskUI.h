#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The request for more pay, in either career: and how likely it succeeds.
class SalaryAskUI : public Panel<> {
public:
    SalaryAskUI();

private:
    void OnPropertiesSet() override;
    void OnConfirm();

    Text salaryText{*this, "salaryText"}, performanceText{*this, "performanceText"},
        successRatioText{*this, "successRatioText"};
    Button confirmBtn{*this, "confirmBtn"}, laterBtn{*this, "laterBtn"};
};

} // namespace Kickvale
