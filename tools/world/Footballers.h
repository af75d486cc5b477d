#pragma once

#include "Game.h"
#include "Names.h"
#include "World.h"

#include <vector>

namespace Kickvale::world {

// Somebody of this level: age, abilities and prices that go with it.
Footballer MakeFootballer(int position, double level, double age, const Nation& nation, const Game& game, Names& names,
                          const std::vector<Footballer>& squad);

// A first eleven, a deputy for nearly everyone and some youngsters, with shirts and a captain.
void FillSquad(Club& club, const World& world, const Game& game, Names& names);

// The numbers that a team gives to its men, the first eleven first.
void GiveShirts(std::vector<Footballer>& squad, int highest);

} // namespace Kickvale::world
