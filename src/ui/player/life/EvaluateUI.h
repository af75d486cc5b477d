#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Asks the player for a review of the game after each of the first three seasons, but not again after a yes.
class EvaluateUI : public QueuePanel<EvaluateProperties> {
public:
    EvaluateUI();

private:
    void OnPropertiesSet() override;

    Text desText{*this, "desText"};
    Button evaluateBtn{*this, "evaluateBtn"};
};

} // namespace Kickvale
