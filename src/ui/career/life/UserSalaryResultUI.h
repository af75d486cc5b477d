#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/Screens.h"

namespace Kickvale {

// The club's answer to a request for more pay.
class UserSalaryResultUI : public Panel<UserSalaryResultProperties> {
public:
    UserSalaryResultUI();

private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"}, salaryText{*this, "salaryText"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
