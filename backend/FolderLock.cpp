#include "backend/FolderLock.h"

#include <cerrno>
#include <system_error>

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

namespace backend {

// The system frees the lock when the program ends, also after a crash.
FolderLock::FolderLock(const std::filesystem::path& folder) {
    std::filesystem::create_directories(folder);
    const std::filesystem::path file = folder / "running";
    auto open = [&](int flags) { return (_file = ::open(file.c_str(), flags | O_CLOEXEC, 0600)) >= 0; };
    if (!open(O_RDWR | O_CREAT)) {
        const int refusal = errno;
        // After a start as root the file is root's. Earlier versions did not even let others read it.
        bool isOpen = open(O_RDONLY) || (::unlink(file.c_str()) == 0 && open(O_RDWR | O_CREAT));
        if (!isOpen) throw std::system_error(refusal, std::generic_category(), file.string());
    }
    if (::geteuid() == 0) ::fchmod(_file, 0644);
    _isAlone = ::flock(_file, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK; // some file systems have no locks
    if (!_isAlone) ::flock(_file, LOCK_SH);
}

FolderLock::~FolderLock() { ::close(_file); }

void FolderLock::LetOthersBegin() { ::flock(_file, LOCK_SH); }

} // namespace backend
