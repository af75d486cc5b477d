#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// What one entry of the help explains.
class HelpTipsUI : public Panel<HelpTipProperties> {
private:
    void OnPropertiesSet() override;

    Text titleText{*this, "titleText"};
    Text contentText{*this, "contentText"};
};

} // namespace Kickvale
