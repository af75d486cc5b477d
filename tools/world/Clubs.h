#pragma once

#include "Balance.h"
#include "Game.h"
#include "Names.h"
#include "World.h"

#include <string_view>
#include <vector>

namespace Kickvale::world {

// What kind of club it is. Its strength, money and squad follow from it.
struct Character {
    std::string_view name;
    double stature;  // the level within its division, in spreads
    double fame;     // prestige beyond its strength
    double purse;    // what it pays, compared with clubs of the same strength
    double boldness; // how much its footballers prefer attack to defence
    double age;      // years above the average squad
    double home;     // added to the division's share of home-grown footballers
    int squad;       // footballers in the squad
    int school;      // the routine trainings that it offers: 1 attack, 2 defence, 3 technique, 4 athletics
    std::vector<int> formations; // that it may prefer
};
const Character& CharacterOf(std::string_view name);

// The clubs with strength, money, formations, tactics and coaches, but without footballers.
std::vector<Club> MakeClubs(const std::vector<ClubPlan>& plans, const std::vector<Nation>& nations, const Game& game,
                            Names& names);

// The nation of a club's next footballer: mostly its own, otherwise one that sends many to its country.
const Nation& PickNation(const Club& club, const std::vector<Nation>& nations);

// The grade of clubs and national teams of this level.
int GradeOf(double level);
std::vector<uint8_t> PickFormations(const std::vector<int>& liked);

// The price for a level, rounded to two digits so that people can read it.
int Worth(double level, const balance::Ladder& ladder, double factor = 1);

} // namespace Kickvale::world
