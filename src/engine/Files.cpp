/*
 * Reads and writes whole files so that a crash leaves no half-written one. Descriptor wraps the
 * system calls and turns their failures into exceptions. FileChanges writes each file under a
 * temporary name, flushes it, renames it and remembers its folder; its Flush then makes the
 * renames themselves last. WriteFile is one such change, while SetAside and Replace keep the old
 * file under a free name and flush the folder at once.
 */
#include "engine/Files.h"

#include "engine/Log.h"

#include <cerrno>
#include <fcntl.h>
#include <sys/stat.h>
#include <system_error>
#include <unistd.h>

namespace engine {

namespace fs = std::filesystem;

namespace {

// Must directly follow the failed call, because it reads errno.
[[noreturn]] void Fail(const char* what, const fs::path& path) {
    throw std::system_error(errno, std::generic_category(), fmt::format("{} {}", what, path.string()));
}

// An open file that closes itself.
class Descriptor {
public:
    Descriptor(const char* purpose, const fs::path& path, int flags)
        : _purpose(purpose), _path(path), _number(::open(path.c_str(), flags | O_CLOEXEC, 0644)) {
        if (_number < 0) Fail(purpose, path);
    }
    ~Descriptor() { ::close(_number); }
    // A copy would close the same descriptor twice.
    Descriptor(const Descriptor&) = delete;

    void Write(std::string_view content) {
        // The system may take only a part of the content; the rest goes out in the next round.
        // EINTR means that nothing was written, so the same part is tried again.
        while (!content.empty()) {
            ssize_t count = ::write(_number, content.data(), content.size());
            if (count < 0 && errno == EINTR) continue;
            if (count < 0) Fail(_purpose, _path);
            content.remove_prefix(static_cast<size_t>(count));
        }
    }

    std::string Read(size_t most) {
        struct stat status {};
        if (::fstat(_number, &status) != 0) Fail(_purpose, _path);
        // The size at this moment is the limit: what is appended later is not read. If the file
        // shrinks meanwhile, read returns 0 and the text is cut to what came.
        std::string content(std::min(static_cast<size_t>(status.st_size), most), '\0');
        size_t filled = 0;
        while (filled < content.size()) {
            ssize_t count = ::read(_number, content.data() + filled, content.size() - filled);
            if (count < 0 && errno == EINTR) continue;
            if (count < 0) Fail(_purpose, _path);
            if (count == 0) break;
            filled += static_cast<size_t>(count);
        }
        content.resize(filled);
        return content;
    }

    // Some file systems cannot flush a folder and answer EINVAL.
    void Flush() {
        if (::fsync(_number) != 0 && errno != EINVAL) Fail(_purpose, _path);
    }

private:
    const char* _purpose;
    fs::path _path;
    int _number;
};

constexpr const char *Reading = "Cannot read", *Writing = "Cannot write";

// A bare file name has an empty parent, which cannot be opened; "." stands for it.
fs::path FolderOf(const fs::path& path) { return path.parent_path().empty() ? fs::path(".") : path.parent_path(); }

// The path of a new file until it is complete.
fs::path TemporaryPath(fs::path path) { return path += ".new"; }

// The first free path for a damaged file.
fs::path PathAside(const fs::path& path) {
    fs::path aside = path;
    aside += ".damaged";
    // Existing damaged files are kept: after "save.damaged" comes "save.damaged2", then
    // "save.damaged3".
    for (int number = 2; fs::exists(aside); ++number) {
        aside = path;
        aside += fmt::format(".damaged{}", number);
    }
    return aside;
}

// A folder can be opened only for reading, even to flush it; Writing merely words the error.
void FlushFolder(const fs::path& folder) { Descriptor(Writing, folder, O_RDONLY | O_DIRECTORY).Flush(); }

} // namespace

std::string ReadFile(const fs::path& path) { return Descriptor(Reading, path, O_RDONLY).Read(std::string::npos); }

std::optional<std::string> ReadFileIfAny(const fs::path& path, size_t most) {
    try {
        return Descriptor(Reading, path, O_RDONLY).Read(most);
    } catch (const std::system_error& error) {
        // A file that exists but cannot be opened still throws, so that callers do not take it for
        // a missing one.
        if (error.code() == std::errc::no_such_file_or_directory) return {};
        throw;
    }
}

void WriteFile(const fs::path& path, std::string_view content) {
    FileChanges changes;
    changes.Write(path, content);
    changes.Flush();
}

// Flushes the parent of each new folder, so that a power cut does not lose it. A folder with files was flushed before.
void MakeFolder(const fs::path& folder) {
    fs::path above = FolderOf(folder);
    // The recursion ends at "/" or ".", which are their own parents here. An empty folder may be
    // left from a crash before its parent was flushed, so it goes through the steps again;
    // create_directory accepts an existing folder.
    if (folder == above || (fs::exists(folder) && !fs::is_empty(folder))) return;
    MakeFolder(above);
    fs::create_directory(folder);
    FlushFolder(above);
}

fs::path SetAside(const fs::path& path) {
    fs::path aside = PathAside(path);
    fs::rename(path, aside);
    FlushFolder(FolderOf(path));
    return aside;
}

fs::path Replace(const fs::path& path, const fs::path& complete) {
    fs::path aside = PathAside(path);
    std::error_code noLinks;
    // With a second name for the old content, the rename below replaces the file in one step.
    // Without links the old file has to move away first.
    fs::create_hard_link(path, aside, noLinks);
    if (noLinks) fs::rename(path, aside);
    fs::rename(complete, path);
    FlushFolder(FolderOf(path));
    return aside;
}

void FileChanges::Write(const fs::path& path, std::string_view content) {
    MakeFolder(FolderOf(path));
    try {
        Descriptor file(Writing, TemporaryPath(path), O_WRONLY | O_CREAT | O_TRUNC);
        file.Write(content);
        // Must come before the rename, or a power cut could leave the final name on incomplete
        // content.
        file.Flush();
    } catch (...) {
        std::error_code ignored;
        fs::remove(TemporaryPath(path), ignored);
        throw;
    }
    fs::rename(TemporaryPath(path), path);
    // A set, so that many files in one folder cost a single flush.
    _folders.insert(FolderOf(path));
}

// Also removes new content that was never renamed.
void FileChanges::Remove(const fs::path& path) {
    // Neither call fails when there is nothing to remove.
    fs::remove(TemporaryPath(path));
    fs::remove_all(path);
    _folders.insert(FolderOf(path));
}

void FileChanges::Flush() {
    for (const fs::path& folder : std::exchange(_folders, {}))
        if (fs::exists(folder)) FlushFolder(folder); // it may have been removed too
}

} // namespace engine
