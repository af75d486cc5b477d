#pragma once

#include "Terminal.h"

#include <functional>
#include <vector>

namespace Kickvale::sim {

// Plays several worlds at once, each in a process of its own, and returns their results in order. A world neither
// changes the caller's nor knows the others, so its result only depends on its number. At most four run at a time.
std::vector<Json> PlaySideBySide(int count, const std::function<Json(int number)>& play);

} // namespace Kickvale::sim
