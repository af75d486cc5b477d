#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// Small values by key that outlive the run. They are on disk a moment after they were set, whole or not at all.
// A damaged file is set aside and every value is absent again. A file that the disk refuses to read may be sound: every
// value is absent, and the file stays as it is.
class Settings {
public:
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
