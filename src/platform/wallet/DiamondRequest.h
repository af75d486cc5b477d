#pragma once

#include "engine/core/Routine.h"

#include <string>

#include <nlohmann/json.hpp>

namespace Kickvale {

// A request to the service that keeps the diamonds. Only its own answers count: they are signed as well.
struct DiamondRequest {
    using Json = nlohmann::ordered_json;

    // Sends `members` for the player's account to "/diamond/get" and the like. An object without members when no valid
    // answer came. A service of the game's own may die over it: then the next one is asked, and so whatever changes
    // something carries an id by which the service knows it again.
    static engine::Routine<Json> Send(std::string path, Json members);
};

} // namespace Kickvale
