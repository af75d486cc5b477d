#pragma once

namespace Kickvale::sim {

// The achievements of one kind of career that nobody has reached since the program began, and how close somebody came.
void PrintUnreached(int model);

} // namespace Kickvale::sim
