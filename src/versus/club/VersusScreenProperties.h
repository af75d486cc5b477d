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

// All fixtures of a club in one of the user's seasons.
struct VersusScheduleUIProperties {
    int leagueId = 0; // 0: the running one
    int clubId = 0;   // 0: his own
};

// An honour of the versus mode, and each time that it was won.
struct VersusHonorDetailProperties {
    int honorId = 0;
};

// The squad with its condition, and with what it has done in a season; without one as it is.
struct VersusClubPlayerListUIProperties {
    int leagueId = 0;
};

} // namespace Kickvale
