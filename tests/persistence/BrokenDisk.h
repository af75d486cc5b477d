#pragma once

#include <set>
#include <string>

// The disk as the tests of this program see it. It can refuse one read of the main thread, and remembers which folders
// were flushed, so that a power cut would not change them.
struct BrokenDisk {
    // Counts down with each opening, reading and listing; the one that reaches 0 fails. 0 at first: none fails
    static inline int readsLeft = 0;
    static inline std::set<std::string> flushed;
};
