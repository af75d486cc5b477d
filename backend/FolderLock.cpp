#include "backend/FolderLock.h"

#include <cerrno>
#include <system_error>

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace backend {

// The system frees the lock when the program ends, also after a crash.
FolderLock::FolderLock(const std::filesystem::path& folder) {
    std::filesystem::create_directories(folder);
    std::filesystem::path file = folder / "running";
    _file = ::open(file.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    if (_file < 0) throw std::system_error(errno, std::generic_category(), file.string());
    _isAlone = ::flock(_file, LOCK_EX | LOCK_NB) == 0;
    if (!_isAlone) ::flock(_file, LOCK_SH);
}

FolderLock::~FolderLock() { ::close(_file); }

void FolderLock::LetOthersBegin() { ::flock(_file, LOCK_SH); }

} // namespace backend
