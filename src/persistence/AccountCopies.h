#pragma once

#include "engine/core/Routine.h"

#include <string>

namespace Kickvale {

// All copies of an account: they go when it is deleted.
struct AccountCopies {
    // Goes to the backend with every copy. Nobody can tell the account from it.
    static std::string GetOwner();

    // Waits until no copy is on its way.
    static engine::Routine<> WaitForAll();

    // While one of these lives no copy sets out: none may arrive behind the deletion.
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
