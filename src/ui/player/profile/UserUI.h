#pragma once

#include "ui/widgets/AbilityRows.h"
#include "ui/widgets/CareerDesk.h"

namespace Kickvale {

// The footballer's profile: his club and his money, how famous he is, and what he can do.
class UserUI : public Panel<> {
public:
    UserUI();

private:
    void OnPropertiesSet() override;
    void ShowDesk();
    void ShowFame();
    void ShowAbilities();

    CareerDesk desk{*this, "desk"};
    Text fansText{*this, "fansText"}, prestigeText{*this, "prestigeText"}, nextText{*this, "nextText"};
    Bar prestigeProgress{*this, "prestigeProgress"};
    Several<AbilityItem> content{*this, "content"};
};

} // namespace Kickvale
