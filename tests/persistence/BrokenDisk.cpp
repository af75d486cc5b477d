/*
 * Takes the place of the system's open, read, readdir and fsync, so that tests can make a read
 * fail or a flush slow. The first three ask IsRefused before they pass the call on. The flush
 * notes the path of its file in BrokenDisk::flushed.
 */
#include "tests/persistence/BrokenDisk.h"

#include "engine/Frame.h"

#include <cerrno>
#include <cstdarg>
#include <filesystem>
#include <mutex>

#include <dirent.h>
#include <dlfcn.h>
#include <fcntl.h>
#include <sys/syscall.h>
#include <unistd.h>

namespace {

// With readsLeft at 2, the first call lowers it to 1 and passes, the second reaches 0 and fails
// with EIO, and later ones pass again. Calls on other threads are not counted.
bool IsRefused() {
    if (BrokenDisk::readsLeft == 0 || !engine::IsMainThread() || --BrokenDisk::readsLeft > 0) return false;
    errno = EIO;
    return true;
}

} // namespace

// These definitions replace the system's functions in this program.
extern "C" {

int open(const char* path, int flags, ...) {
    va_list arguments;
    va_start(arguments, flags);
    mode_t mode = flags & O_CREAT ? va_arg(arguments, mode_t) : 0;
    va_end(arguments);
    return (flags & O_ACCMODE) == O_RDONLY && IsRefused() ? -1 : int(syscall(SYS_openat, AT_FDCWD, path, flags, mode));
}

ssize_t read(int file, void* to, size_t size) { return IsRefused() ? -1 : syscall(SYS_read, file, to, size); }

dirent* readdir(DIR* folder) {
    static auto real = reinterpret_cast<dirent* (*)(DIR*)>(dlsym(RTLD_NEXT, "readdir"));
    return IsRefused() ? nullptr : real(folder);
}

int fsync(int file) {
    // Waits before it takes the lock, so flushes on several threads are slow side by side and not
    // one after another.
    usleep(unsigned(BrokenDisk::delay) * 1000);
    static std::mutex lock;
    std::error_code ignored;
    auto path = std::filesystem::read_symlink("/proc/self/fd/" + std::to_string(file), ignored);
    std::lock_guard guard(lock);
    BrokenDisk::flushed.insert(path);
    return int(syscall(SYS_fsync, file));
}
}
