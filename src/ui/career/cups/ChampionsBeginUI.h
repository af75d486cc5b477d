#pragma once

#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Announces that the continental cup begins, and that the player's club is in it.
class ChampionsBeginUI : public QueuePanel<> {
private:
    void OnPropertiesSet() override;
};

} // namespace Kickvale
