#pragma once

#include <cstdint>
#include <filesystem>
#include <string_view>

namespace backend {

// Copies what can still be read of a damaged database into an empty file, and returns the number of rows. A damaged page
// loses only its own rows. Throws when the new file is not complete, as on a full disk.
int64_t Rescue(const std::filesystem::path& damaged, const std::filesystem::path& fresh, std::string_view tables);

// False when wrong letters in a database's definitions have changed a column. SQLite's own checks do not see it.
bool HasAllColumns(const std::filesystem::path& file, std::string_view tables);

} // namespace backend
