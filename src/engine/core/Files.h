#pragma once

#include <filesystem>
#include <string>
#include <string_view>

namespace engine {

// Bytes and text are both kept in std::string. These operations throw std::system_error when the disk refuses.

std::string ReadFile(const std::filesystem::path& path);

// The new content is written beside the old, flushed and renamed: after a crash or on a full disk either the
// old file is there or the new one, never a piece. Missing folders are made.
void WriteFile(const std::filesystem::path& path, std::string_view content);

// Renames a file that nobody can read, so that nothing overwrites it. Returns its new path.
std::filesystem::path SetAside(const std::filesystem::path& path);

} // namespace engine
