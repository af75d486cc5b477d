#pragma once

#include "coach/world/CoachNPCPlayer.h"
#include "ui/widgets/lineup/FormationPlayer.h"

namespace Kickvale {

// The card of a footballer in the coach's career, with his strength in a position. 0 is his own position.
FootballerCard CardOf(const CoachNPCPlayer& man, int position = 0);

} // namespace Kickvale
