#pragma once

#include "coach/world/CoachNPCPlayer.h"
#include "ui/widgets/lineup/FormationPlayer.h"

namespace Kickvale {

// A footballer of the coach's world as his card shows him: in a position, or where he belongs.
FootballerCard CardOf(const CoachNPCPlayer& man, int position = 0);

} // namespace Kickvale
