#pragma once

#include "Game.h"
#include "Names.h"
#include "World.h"

#include <vector>

namespace Kickvale::world {

// Every nation's 23: its best men from the world's clubs, and where it has none, men who play at home.
std::vector<NationalTeam> MakeNationalTeams(const World& world, const Game& game, Names& names);

} // namespace Kickvale::world
