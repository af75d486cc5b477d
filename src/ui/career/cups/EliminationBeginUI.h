#pragma once

#include "ui/common/QueuePanel.h"

namespace Kickvale {

// The groups of the club's cup are over; from now on somebody goes home after each tie.
class EliminationBeginUI : public QueuePanel<> {
public:
    EliminationBeginUI();
};

} // namespace Kickvale
