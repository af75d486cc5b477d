#pragma once

#include <cstdint>
#include <filesystem>

struct sqlite3;

namespace backend {

// Copies what can still be read of a damaged database into `fresh`, and returns the number of rows. A damaged page
// loses only its own rows.
int64_t Rescue(const std::filesystem::path& damaged, sqlite3* fresh);

} // namespace backend
