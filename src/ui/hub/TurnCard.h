#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The match that comes next, as the hub announces it. Pictures by their path.
struct NextMatch {
    std::string homeName, homeIcon, awayName, awayIcon;
    std::string competition, date;
    int kind = 0;              // BattleType
    std::string_view own = {}; // "home" or "away"
};

// What lies ahead on the hub, and the one button that goes there: a match, a week without one, the end of the career or
// what comes after it.
class TurnCard : public Layout {
public:
    using Layout::Layout;

    void ShowMatch(const NextMatch& match);
    void ShowWeek() { ShowOnly(&nextWeek); }
    void ShowRetirement() { ShowOnly(&retirement); }
    void ShowRebirth() { ShowOnly(&rebirth); }
    void ShowNothing() { ShowOnly(nullptr); }

    Button nextMatchBtn{*this, "nextMatchBtn"}, nextWeekBtn{*this, "nextWeekBtn"}, retireBtn{*this, "retireBtn"},
        rebornBtn{*this, "rebornBtn"};
    View competitionIcon{*this, "competitionIcon"};

private:
    void ShowOnly(const View* part);

    View nextMatch{*this, "nextMatch"}, nextWeek{*this, "nextWeek"}, retirement{*this, "retirement"},
        rebirth{*this, "rebirth"};
    View homeTeam{*this, "homeTeam"}, awayTeam{*this, "awayTeam"};
    Text competitionName{*this, "competitionName"}, matchDate{*this, "matchDate"};
};

} // namespace Kickvale
