#pragma once

#include "ui/Screens.h"
#include "ui/widgets/HonorRowItem.h"

namespace Kickvale {

// All that a footballer can win, and what he has won of it.
class HonorUI : public Panel<> {
public:
    HonorUI();

private:
    void OnPropertiesSet() override;
    void UpdateHonors(int type);

    Text gainText{*this, "gainText"};
    ToggleGroup tabs{*this, "tabs"};
    List<HonorRowItem> newHonorScroll{*this, "newHonorScroll"};
};

} // namespace Kickvale
