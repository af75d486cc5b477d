#pragma once

#include "career/results/ScreenProperties.h"
#include "ui/common/QueuePanel.h"

namespace Kickvale {

// After each of his first three seasons: would he say what he thinks of the game? Once he has, never again.
class EvaluateUI : public QueuePanel<EvaluateProperties> {
public:
    EvaluateUI();

private:
    void OnPropertiesSet() override;

    Text desText{*this, "desText"};
    Button evaluateBtn{*this, "evaluateBtn"};
};

} // namespace Kickvale
