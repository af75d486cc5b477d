#pragma once

#include <csignal>

#include <sys/resource.h>

// Limits the size of all files, as on a full disk.
class FullDisk {
public:
    explicit FullDisk(rlim_t bytes = 16) {
        getrlimit(RLIMIT_FSIZE, &_before);
        rlimit full = _before;
        full.rlim_cur = bytes;
        std::signal(SIGXFSZ, SIG_IGN);
        setrlimit(RLIMIT_FSIZE, &full);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &_before); }

private:
    rlimit _before{};
};
