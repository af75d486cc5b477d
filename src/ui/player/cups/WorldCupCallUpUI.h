#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/Shirt.h"

namespace Kickvale {

// Whether his country plays in the world cup, and later whether he does.
class WorldCupCallUpUI : public QueuePanel<WorldCupCallUpProperties> {
public:
    WorldCupCallUpUI();

private:
    void OnPropertiesSet() override;
    void OnShown() override;

    Shirt shirt{*this, "shirt"};
    Image flag{*this, "flag"};
    Text desText{*this, "desText"}, callUpText{*this, "callUpText"}, helpText{*this, "helpText"};
};

} // namespace Kickvale
