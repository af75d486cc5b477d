#pragma once

#include "engine/core/Routine.h"

#include <string>

namespace Kickvale {

// All copies of an account: they go when it is deleted.
struct AccountCopies {
    // Goes to the backend with every copy. Nobody can tell the account from it.
    static std::string GetOwner();

    // Waits until no copy is on its way: none may arrive behind the deletion.
    static engine::Routine<> WaitForAll();
};

} // namespace Kickvale
