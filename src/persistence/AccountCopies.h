#pragma once

#include "engine/Routine.h"

#include <string>

namespace Kickvale {

// All copies of an account, which are deleted with it.
struct AccountCopies {
    // Identifies the owner of a copy. The account's id cannot be found out from it.
    static std::string GetOwner();

    // Waits until no copy is on its way.
    static engine::Routine<> WaitForAll();

    // While one of these exists no copy is sent, so that none can arrive after the account's deletion.
    class Hold {
    public:
        Hold() { ++_count; }
        ~Hold() { --_count; }
        Hold(const Hold&) = delete;
        static bool IsOn() { return _count > 0; }

    private:
        static inline int _count = 0;
    };
};

} // namespace Kickvale
