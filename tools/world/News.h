#pragma once

#include "data/tables/MessageConfig.h"

#include <filesystem>
#include <vector>

namespace Kickvale::world {

// A news item every fortnight for both careers. None is repeated within five years.
std::vector<WorldMessageConfig> MakeNews(const std::filesystem::path& texts);

} // namespace Kickvale::world
