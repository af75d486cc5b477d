#pragma once

#include "ui/common/QueuePanel.h"

namespace Kickvale {

// The club has survived its group; from now on somebody goes home after each tie.
class EliminationBeginUI : public QueuePanel<> {
public:
    EliminationBeginUI();
};

} // namespace Kickvale
