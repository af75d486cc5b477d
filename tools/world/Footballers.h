#pragma once

#include "Game.h"
#include "Names.h"
#include "World.h"

#include <vector>

namespace Kickvale::world {

// Whom a team looks for. Bold teams like men who storm, careful ones men who stay.
struct Wanted {
    int position;
    double level, age, boldness;
};

// Somebody like that, with the abilities and prices that go with it.
Footballer MakeFootballer(const Wanted& wanted, const Nation& nation, const Game& game, Names& names,
                          const std::vector<Footballer>& squad);

// A first eleven, a deputy for nearly everyone and some youngsters, with shirts and a captain.
void FillSquad(Club& club, const World& world, const Game& game, Names& names);

// The numbers that a team gives to its men, the first eleven first.
void GiveShirts(std::vector<Footballer>& squad, int highest);

} // namespace Kickvale::world
