#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Shows one entry of the help.
class HelpTipsUI : public Panel<HelpTipProperties> {
private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"};
    Text contentText{*this, "contentText"};
};

} // namespace Kickvale
