#pragma once

#include "data/tables/PlayerConfig.h"

#include <vector>

namespace Kickvale::world {

// How footballers get better and worse from 16 to 60, in percent of their best year.
const std::vector<PlayerGrowConfig>& GrowthCurves();

int PickGrowth(int position);

// What somebody of this level will be worth in his best year.
double Potential(double level, int growth, int age);

} // namespace Kickvale::world
