#pragma once

#include "backend/Envelope.h"
#include "backend/Settings.h"
#include "backend/Store.h"

#include <limits>
#include <string>
#include <string_view>

namespace backend {

// What a request may use of the service.
struct World {
    Store& store;  // small things, quickly
    Store& copies; // large ones, which keep nobody else waiting
    const Settings& settings;
    bool trustsLogins;
};

// What a member of a request may not be. The answer has the state BadInput and changes nothing.
struct BadInput : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// One request. What it says is checked as it is read: every value has a kind and bounds.
class Request {
public:
    static constexpr size_t LongestText = 100;

    bool Has(std::string_view name) const { return members.contains(name); }

    // Texts hold no control characters.
    std::string Text(std::string_view name, size_t longest = LongestText) const;
    int64_t Number(std::string_view name, int64_t least = std::numeric_limits<int32_t>::min(),
                   int64_t most = std::numeric_limits<int32_t>::max()) const;

    // Letters, digits, "-" and "_"; at least so many.
    std::string Id(std::string_view name, size_t shortest = 1) const;

    // An account's id is all that its owner has to show, so it must be none that anybody could guess.
    std::string Account(std::string_view name) const { return Id(name, 32); }

    World& world;
    Json members;        // of the request, or of the address' query
    std::string body;    // when there is no envelope
    std::string type;    // what stood in the address in the place of "*"
    std::string address; // of whoever asks

private:
    const Json* Find(std::string_view name) const;
};

} // namespace backend
