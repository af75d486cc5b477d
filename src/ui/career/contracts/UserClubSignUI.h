#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/Screens.h"
#include "ui/widgets/Shirt.h"
#include "ui/widgets/TurningLights.h"

namespace Kickvale {

// Celebrates a contract that was just signed, in either career.
class UserClubSignUI : public Panel<UserClubSignProperties> {
private:
    void OnPropertiesSet() override;
    void OnShown() override;
    void OnHide() override;
    void OnHidden() override;

    Image clubIcon{*this, "clubIcon"};
    Text clubName{*this, "clubName"}, continueText{*this, "continueText"};
    Shirt shirt{*this, "shirt"};
    TurningLights lights{{*this, "light1"}, {*this, "light2"}};
};

} // namespace Kickvale
