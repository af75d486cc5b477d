#pragma once

#include "data/tables/MessageConfig.h"

#include <filesystem>
#include <vector>

namespace Kickvale::world {

// An item a fortnight for both careers, from the texts that people write. None comes again within five years.
std::vector<WorldMessageConfig> MakeNews(const std::filesystem::path& texts);

} // namespace Kickvale::world
