#pragma once

#include "Game.h"
#include "Names.h"
#include "World.h"

#include <vector>

namespace Kickvale::world {

// The 23 footballers of every nation: the best of the world's clubs, and invented ones for places that they do not
// fill.
std::vector<NationalTeam> MakeNationalTeams(const World& world, const Game& game, Names& names);

} // namespace Kickvale::world
