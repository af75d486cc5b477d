#pragma once

#include "Game.h"
#include "Names.h"
#include "World.h"

#include <vector>

namespace Kickvale::world {

// What kind of footballer a team looks for.
struct Wanted {
    int position;
    double level, age, boldness;
};

// Makes such a footballer, with matching abilities and prices.
Footballer MakeFootballer(const Wanted& wanted, const Nation& nation, const Game& game, Names& names,
                          const std::vector<Footballer>& squad);

// Adds a first eleven, substitutes and some youngsters, with shirt numbers and a captain.
void FillSquad(Club& club, const World& world, const Game& game, Names& names);

// Gives shirt numbers up to `highest`. The first eleven chooses first.
void GiveShirts(std::vector<Footballer>& squad, int highest);

} // namespace Kickvale::world
