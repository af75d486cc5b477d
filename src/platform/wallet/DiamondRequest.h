#pragma once

#include "engine/Routine.h"

#include <string>

#include <nlohmann/json.hpp>

namespace Kickvale {

// A request to the service that keeps the diamonds. Its answers count only when they are signed.
struct DiamondRequest {
    using Json = nlohmann::ordered_json;

    // Sends `members` for the player's account to "/diamond/get" and the like. Returns an empty object when no valid
    // answer came. When the game's own service dies meanwhile, the request goes to the next one again; so a request
    // that changes something must carry an id, by which the service recognises it.
    static engine::Routine<Json> Send(std::string path, Json members);
};

} // namespace Kickvale
