/*
 * Reads and writes whole files through descriptors that close themselves, and turns a refusal of
 * the disk into std::system_error with the path in it. WriteFile depends on its order: the content
 * is flushed, then renamed, then the folder is flushed, so that the new name reaches the disk too.
 */
#include "engine/core/Files.h"

#include "engine/core/Log.h"

#include <cerrno>
#include <fcntl.h>
#include <sys/stat.h>
#include <system_error>
#include <unistd.h>

namespace engine {

namespace fs = std::filesystem;

namespace {

[[noreturn]] void Fail(const fs::path& path) { throw std::system_error(errno, std::generic_category(), path.string()); }

// An open file that closes itself.
class Descriptor {
public:
    Descriptor(const fs::path& path, int flags) : _path(path), _number(::open(path.c_str(), flags | O_CLOEXEC, 0644)) {
        if (_number < 0) Fail(path);
    }
    ~Descriptor() { ::close(_number); }
    Descriptor(const Descriptor&) = delete;

    void Write(std::string_view content) {
        // One call may take less than it was given: if it takes 4 of 10 bytes, the loop offers the
        // other 6.
        while (!content.empty()) {
            ssize_t count = ::write(_number, content.data(), content.size());
            if (count < 0 && errno == EINTR) continue;
            if (count < 0) Fail(_path);
            content.remove_prefix(static_cast<size_t>(count));
        }
    }

    std::string ReadAll() {
        struct stat status {};
        if (::fstat(_number, &status) != 0) Fail(_path);
        std::string content(static_cast<size_t>(status.st_size), '\0');
        size_t filled = 0;
        while (filled < content.size()) {
            ssize_t count = ::read(_number, content.data() + filled, content.size() - filled);
            if (count < 0 && errno == EINTR) continue;
            if (count < 0) Fail(_path);
            // The file has become shorter since its size was asked; resize cuts off the unfilled
            // zeros.
            if (count == 0) break;
            filled += static_cast<size_t>(count);
        }
        content.resize(filled);
        return content;
    }

    // Some file systems cannot flush a folder and say that the wish is invalid.
    void Flush() {
        if (::fsync(_number) != 0 && errno != EINVAL) Fail(_path);
    }

private:
    // A reference, so the caller's path must outlive the descriptor.
    const fs::path& _path;
    int _number;
};

} // namespace

std::string ReadFile(const fs::path& path) { return Descriptor(path, O_RDONLY).ReadAll(); }

void WriteFile(const fs::path& path, std::string_view content) {
    // A bare file name has no parent, and an empty path cannot be opened for the last flush.
    fs::path folder = path.parent_path().empty() ? fs::path(".") : path.parent_path();
    fs::create_directories(folder);
    fs::path fresh = path;
    fresh += ".new";
    try {
        Descriptor file(fresh, O_WRONLY | O_CREAT | O_TRUNC);
        file.Write(content);
        file.Flush();
    } catch (...) {
        // With an error code, remove does not throw, and the first error is the one that goes on.
        std::error_code ignored;
        fs::remove(fresh, ignored);
        throw;
    }
    fs::rename(fresh, path);
    Descriptor(folder, O_RDONLY | O_DIRECTORY).Flush();
}

fs::path SetAside(const fs::path& path) {
    fs::path aside = path;
    aside += ".damaged";
    for (int number = 2; fs::exists(aside); ++number) {
        // Starts from the path again, so that endings do not pile up: a.json.damaged,
        // a.json.damaged2, a.json.damaged3.
        aside = path;
        aside += fmt::format(".damaged{}", number);
    }
    fs::rename(path, aside);
    return aside;
}

} // namespace engine
