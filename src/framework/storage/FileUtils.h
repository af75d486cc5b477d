#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace Tavo {

// Files by their full path. A file that cannot be read is logged and absent; all other errors of the disk throw
// std::system_error. A file is replaced whole or not at all.
class FileUtils {
public:
    using Path = std::filesystem::path;

    static void CreateDirectory(const Path& path);
    static void Delete(const Path& path);
    static bool Exists(const Path& path);

    // An existing file keeps its content.
    static void CreateFile(const Path& path);

    // ReadFile leaves out a UTF-8 mark (BOM) at the beginning.
    static std::optional<std::string> ReadFile(const Path& path);
    static std::optional<std::string> ReadFileBytes(const Path& path);
    static void WriteFile(const Path& path, std::string_view data);
    static void WriteFileBytes(const Path& path, std::string_view data) { WriteFile(path, data); }

    // A file that cannot be read is left alone.
    static void ReplaceFileContent(const Path& path, std::string_view source, std::string_view target);
};

} // namespace Tavo
