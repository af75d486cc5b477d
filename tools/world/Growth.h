#pragma once

#include "data/tables/PlayerConfig.h"

#include <vector>

namespace Kickvale::world {

// How good footballers are from 16 to 60, in percent of their best year.
const std::vector<PlayerGrowConfig>& GrowthCurves();

int PickGrowth(int position);

// The level that a footballer of this level will have in his best year.
double Potential(double level, int growth, int age);

} // namespace Kickvale::world
