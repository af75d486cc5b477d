#pragma once

#include "career/club/ClubRelation.h"

namespace Kickvale {

// The clubs of whoever is played, for screens that serve both careers.
ClubRelation& CurrentClubs();

} // namespace Kickvale
