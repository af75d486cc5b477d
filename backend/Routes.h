#pragma once

#include "backend/Request.h"

#include <string_view>

namespace backend {

// An address of the service, and the function that answers there.
struct Route {
    // A save file has 16 MB at most.
    static constexpr size_t LongestRequest = 1 << 20, LongestCopy = 17 << 20;

    std::string_view method, path; // "*" stands for any one part
    const Envelope& envelope;
    Reply (*answer)(const Request&);
    // `answer` runs in one transaction of this store. Without a store or an envelope it opens its own.
    Store World::*store = &World::store;
    size_t longestBody = LongestRequest;

    static const Route* Find(std::string_view method, std::string_view path);

    // What stands in an address in the place of "*".
    std::string_view TypeIn(std::string_view address) const;

    // The answer as text. Throws a Refusal.
    std::string Answer(Request& request) const;
};

} // namespace backend
