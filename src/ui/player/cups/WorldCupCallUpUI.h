#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/Shirt.h"

namespace Kickvale {

// Tells whether the footballer's country plays in the world cup, and later whether he is in its team.
class WorldCupCallUpUI : public QueuePanel<WorldCupCallUpProperties> {
private:
    void OnPropertiesSet() override;
    void OnShown() override;

    Shirt shirt{*this, "shirt"};
    Image flag{*this, "flag"};
    Text desText{*this, "desText"}, callUpText{*this, "callUpText"};
};

} // namespace Kickvale
