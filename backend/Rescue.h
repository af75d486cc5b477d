#pragma once

#include <cstdint>
#include <filesystem>

struct sqlite3;

namespace backend {

// Takes over what can still be read of a damaged database: a bad page costs only those who had something on it. Returns
// how many rows those were that came along.
int64_t Rescue(const std::filesystem::path& damaged, sqlite3* fresh);

} // namespace backend
