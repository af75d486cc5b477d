#pragma once

#include <string_view>

namespace Kickvale {

// What is heard while a match is told, penalty by penalty too.
struct MatchSounds {
    static constexpr std::string_view KICK_OFF = "kick_off";
    static constexpr std::string_view GOAL = "goal";
    static constexpr std::string_view GROAN = "groan"; // when the others score, or a penalty is missed
};

} // namespace Kickvale
