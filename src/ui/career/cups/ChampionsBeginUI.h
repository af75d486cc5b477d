#pragma once

#include "ui/common/QueuePanel.h"

namespace Kickvale {

// The club is in the continental cup, which begins.
class ChampionsBeginUI : public QueuePanel<> {
public:
    ChampionsBeginUI();

private:
    void OnPropertiesSet() override;
};

} // namespace Kickvale
