#pragma once

#include <filesystem>
#include <optional>
#include <set>
#include <string>
#include <string_view>

namespace engine {

// Bytes and text are both kept in std::string. These operations throw std::system_error when the disk refuses. Its
// text says what could not be done with which file.

std::string ReadFile(const std::filesystem::path& path);

// Empty only when there is no such file. Reads no more than `most` bytes.
std::optional<std::string> ReadFileIfAny(const std::filesystem::path& path, size_t most = std::string::npos);

// The new content is written beside the old, flushed and renamed: after a crash, a power cut or on a full disk either
// the old file is there or the new one, never a piece. Missing folders are made.
void WriteFile(const std::filesystem::path& path, std::string_view content);

// Makes a folder and all folders above it. They survive a power cut.
void MakeFolder(const std::filesystem::path& folder);

// Renames a file that nobody can read, so that nothing overwrites it. Returns its new path.
std::filesystem::path SetAside(const std::filesystem::path& path);

// The same, and puts a complete new file in its place. A crash leaves one of them there, except on disks without hard
// links, as on most memory cards: there it may leave both under their other names.
std::filesystem::path Replace(const std::filesystem::path& path, const std::filesystem::path& complete);

// Several changes at once. Each file is whole at any moment, as with WriteFile; what is written, made and removed
// surely outlasts a power cut once Flush has returned.
class FileChanges {
public:
    void Write(const std::filesystem::path& path, std::string_view content);
    void Remove(const std::filesystem::path& path); // a file, or a folder with all that is in it
    void Flush();

private:
    std::set<std::filesystem::path> _folders; // in which something has changed
};

} // namespace engine
