#pragma once

#include <csignal>

#include <sys/resource.h>

// Limits all files to a few bytes, as on a full disk.
class FullDisk {
public:
    FullDisk() {
        getrlimit(RLIMIT_FSIZE, &_before);
        rlimit full = _before;
        full.rlim_cur = 16;
        std::signal(SIGXFSZ, SIG_IGN);
        setrlimit(RLIMIT_FSIZE, &full);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &_before); }

private:
    rlimit _before{};
};
