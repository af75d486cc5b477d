#pragma once

#include "ui/common/QueuePanel.h"

namespace Kickvale {

// Announces that the groups of the club's cup are over and the knockout rounds begin.
class EliminationBeginUI : public QueuePanel<> {
private:
    void OnPropertiesSet() override;
};

} // namespace Kickvale
