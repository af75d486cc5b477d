#pragma once

#include <functional>
#include <string>

namespace Kickvale {

// What the screens of the mode are told.

// A notice with a text of any length.
struct VersusScrollTextTipProperties {
    std::string title, description;
    std::function<void()> confirmAction = {};
};

// One of his footballers, with all that can be done for him.
struct VersusPlayerDetailInfoProperties {
    int playerId = 0;
};

} // namespace Kickvale
