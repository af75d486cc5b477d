#pragma once

#include "engine/screen/View.h"

#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {

struct MatchSide {
    std::string name, icon, coach; // the icon by its path
    int goals = 0, penalties = 0;  // without the shoot-out, and in it
};

struct MatchGoal {
    int minute = 0;
    bool isHome = true;
    std::string scorer, face; // the face by its path
    bool own = false;         // the player's
};

// A match as it is told: everything but the shoot-out.
struct MatchTale {
    MatchSide home, away;
    std::vector<MatchGoal> goals; // by minute
    int from = 0, minutes = 90;   // told from there on, to its end
    int known = 0;                // goals that were told before
    double pressure = 0.5;        // how much of the play is the home side's, from 0 to 1
    std::string ground;           // where it is played, by the path of its picture
    std::string_view own = {};    // "home" or "away"
    std::string_view result = {}; // the player's: "won", "drawn", "lost"; "half" when there is more to come

    // The player's footballer: where he belongs on the pitch, seen from his own goal, and when he is there.
    struct {
        engine::Point place;
        int from = 0, to = 0;
    } ownMan;
};

} // namespace Kickvale
