#pragma once

#include "Balance.h"
#include "Game.h"
#include "Names.h"
#include "World.h"

#include <string_view>
#include <vector>

namespace Kickvale::world {

// What sort of place a club is. Everything its people are follows from it.
struct Character {
    std::string_view name;
    double stature;  // where it stands in its division, in spreads
    double fame;     // prestige beyond its strength
    double purse;    // what it pays, compared with clubs of its strength
    double boldness; // ability levels moved from the back to the front
    double age;      // years above the ordinary squad
    double home;     // share of home-grown footballers above the division's
    int squad;       // men
    int school;      // the kind of routine trainings it gives: 1 attack, 2 defence, 3 technique, 4 athletics
    std::vector<int> formations; // it may like
};
const Character& CharacterOf(std::string_view name);

// The clubs with strength, money, formations, tactics and coaches, but without footballers.
std::vector<Club> MakeClubs(const std::vector<ClubPlan>& plans, const std::vector<Nation>& nations, const Game& game,
                            Names& names);

// Where the next man of a club comes from: mostly from home, else from a country that sends many there.
const Nation& PickNation(const Club& club, const std::vector<Nation>& nations);

// For clubs and national teams.
int GradeOf(double level);
std::vector<uint8_t> PickFormations(const std::vector<int>& liked);

// A price on a ladder, in two significant digits, so that people can read it.
int Worth(double level, const balance::Ladder& ladder, double factor = 1);

} // namespace Kickvale::world
