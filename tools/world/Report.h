#pragma once

#include "Game.h"
#include "World.h"

namespace Kickvale::world {

// Prints what matters for the balance of matches: strengths as the match engine computes them, ages, prices.
void Report(const World& world, const Game& game);

} // namespace Kickvale::world
