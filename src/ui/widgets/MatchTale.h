#pragma once

#include "screen/View.h"

#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {

struct MatchSide {
    std::string name, icon, coach; // the icon is a path
    int goals = 0, penalties = 0;  // without the shoot-out, and only in it
};

struct MatchGoal {
    int minute = 0;
    bool isHome = true;
    std::string scorer, face; // the face is a path
    bool own = false;         // scored by the player's footballer
};

// What is needed to tell a match, without the shoot-out.
struct MatchTale {
    MatchSide home, away;
    std::vector<MatchGoal> goals; // by minute
    int from = 0, minutes = 90;   // the first and the last minute that are told
    int known = 0;                // goals that were told before
    double pressure = 0.5;        // the home side's share of the play, from 0 to 1
    std::string ground;           // picture of the ground, as a path
    std::string_view own = {};    // "home" or "away"
    std::string_view result = {}; // of the player's side: "won", "drawn", "lost"; "half" at half-time

    // The player's footballer: his place on the pitch, seen from his own goal, and the minutes in which he plays.
    struct {
        engine::Point place;
        int from = 0, to = 0;
    } ownMan;
};

} // namespace Kickvale
