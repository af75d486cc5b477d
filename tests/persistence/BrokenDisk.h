#pragma once

#include <set>
#include <string>

// The disk that the tests of this program see. It can refuse one read of the main thread, and it knows which folders
// were flushed: only then does a power cut leave them as they are.
struct BrokenDisk {
    static inline int readsLeft = 0; // the one that leaves none fails: opening, reading or listing; 0: none does
    static inline std::set<std::string> flushed;
};
