#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// Small values by key that outlive the run. They are on disk a moment after they were set, whole or not at all;
// a damaged file is set aside and every value is absent again.
class Settings {
public:
    // Reads the file, and throws std::system_error when the disk refuses. The program calls this when it starts,
    // so that no later use throws.
    static void Load() { Has(""); }

    static bool Has(std::string_view key);
    static int64_t GetInt(std::string_view key, int64_t absent = 0);
    static std::string GetText(std::string_view key, std::string_view absent = "");

    static void SetInt(std::string_view key, int64_t value);
    static void SetText(std::string_view key, std::string_view value);
    static void Delete(std::string_view key);

    // Writes now what was set since the last write. The frame does this by itself.
    static void Save();
};

} // namespace engine
