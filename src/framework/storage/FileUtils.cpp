/*
 * Wraps the file functions of the engine and the standard library; the two reading functions turn
 * exceptions into a log entry and an empty result.
 */
#include "framework/storage/FileUtils.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "framework/StringUtils.h"

namespace Tavo {

namespace fs = std::filesystem;

// Makes missing parents too; an existing directory is no error.
void FileUtils::CreateDirectory(const Path& path) { fs::create_directories(path); }

void FileUtils::Delete(const Path& path) {
    // Exists is true for regular files only, so a directory stays and a missing file is no error.
    if (Exists(path)) fs::remove(path);
}

bool FileUtils::Exists(const Path& path) {
    // With an error code, a path that cannot be examined counts as absent instead of throwing.
    std::error_code ignored;
    return fs::is_regular_file(path, ignored);
}

void FileUtils::CreateFile(const Path& path) {
    if (!Exists(path)) engine::WriteFile(path, "");
}

std::optional<std::string> FileUtils::ReadFile(const Path& path) {
    try {
        std::string text = engine::ReadFile(path);
        // The mark is one character but three bytes in UTF-8: EF BB BF.
        if (text.starts_with("\uFEFF")) text.erase(0, 3);
        return text;
    } catch (const std::exception& error) {
        engine::LogError("Read File: {} Catch Exception: {}", path.string(), error.what());
        return {};
    }
}

std::optional<std::string> FileUtils::ReadFileBytes(const Path& path) {
    try {
        return engine::ReadFile(path);
    } catch (const std::exception& error) {
        engine::LogError("Read File Bytes: {} Catch Exception: {}", path.string(), error.what());
        return {};
    }
}

void FileUtils::WriteFile(const Path& path, std::string_view data) { engine::WriteFile(path, data); }

void FileUtils::ReplaceFileContent(const Path& path, std::string_view source, std::string_view target) {
    // ReadFile drops a UTF-8 mark, so the file is written back without it, even when `source` does
    // not occur.
    std::optional<std::string> text = ReadFile(path);
    if (!text) return;
    StringUtils::ReplaceAll(*text, source, target);
    WriteFile(path, *text);
}

} // namespace Tavo
