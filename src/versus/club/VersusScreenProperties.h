#pragma once

#include <functional>
#include <string>

namespace Kickvale {

// Properties of the mode's screens.

// A notice with a text of any length.
struct VersusScrollTextTipProperties {
    std::string title, description;
    std::function<void()> confirmAction = {};
};

// One of the player's footballers, with all that can be done for him.
struct VersusPlayerDetailInfoProperties {
    int playerId = 0;
};

// All fixtures of a club in one of the player's seasons.
struct VersusScheduleUIProperties {
    int leagueId = 0; // 0: the running one
    int clubId = 0;   // 0: the player's own
};

// An honour of the versus mode, and each time that it was won.
struct VersusHonorDetailProperties {
    int honorId = 0;
};

// The squad with its condition and, when a league is named, with what it has done in that season.
struct VersusClubPlayerListUIProperties {
    int leagueId = 0;
};

} // namespace Kickvale
