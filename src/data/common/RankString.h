#pragma once

#include <string>

namespace Kickvale {

// A place in a table, as the player's language writes it: "18th". A club without a place has "–".
std::string RankString(int rank);

} // namespace Kickvale
