#pragma once

#include <atomic>
#include <set>
#include <string>

// The disk as the tests of this program see it. It can refuse one read of the main thread, be slow, and remembers which
// folders were flushed, so that a power cut would not change them.
struct BrokenDisk {
    // Counts down with each opening, reading and listing; the one that reaches 0 fails. 0 at first: none fails
    static inline int readsLeft = 0;
    static inline std::set<std::string> flushed;
    static inline std::atomic<int> delay = 0; // of each flush, in milliseconds
};
