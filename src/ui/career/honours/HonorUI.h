#pragma once

#include "ui/Screens.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/HonorRowItem.h"

namespace Kickvale {

// All honours of a career, and which of them have been won.
class HonorUI : public Panel<> {
public:
    explicit HonorUI(std::string_view id);

private:
    void OnPropertiesSet() override;
    void UpdateHonors(int type);

    std::vector<HonorGain> _honours;
    Text gainText{*this, "gainText"};
    ToggleGroup tabs{*this, "tabs"};
    List<HonorRowItem> newHonorScroll{*this, "newHonorScroll"};
};

} // namespace Kickvale
