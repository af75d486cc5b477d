#pragma once

#include <string>

namespace Kickvale {

// A place in a table, as the player's language writes it: "18th". A club without a place has "–".
std::string RankString(int rank);

// Of an ability, a formation or a coach: "Lv 13".
std::string LevelString(int level);

// How a side has done: "3W 2D 1L".
std::string WinsDrawsLosses(int won, int drawn, int lost);

} // namespace Kickvale
