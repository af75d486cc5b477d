#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FixtureView.h"

namespace Kickvale {

// His club in a week without a match.
struct WeekLine {
    std::string opponent, opponentIcon, date;   // of its next match; empty after the last one
    std::string opponentRank, rank;             // of both in the table; empty before there is one
    std::vector<std::string_view> results = {}; // of its last matches: "won", "drawn", "lost"
};

// What lies ahead on the hub, and the one button that goes there: a match, a week without one, the end of the career or
// what comes after it.
class TurnCard : public Layout {
public:
    using Layout::Layout;

    void ShowMatch(const FixtureLine& match, int leagueId, bool isFinal = false);
    void ShowWeek(const WeekLine& week);
    void ShowRetirement() { ShowOnly(&retirement); }
    void ShowRebirth() { ShowOnly(&rebirth); }
    void ShowNothing() { ShowOnly(nullptr); }

    // For so many seconds no further turn can begin. A finger that stays there waits no longer than that.
    void Rest(double seconds);
    void CutRest(double seconds);

    Button nextMatchBtn{*this, "nextMatchBtn"}, nextWeekBtn{*this, "nextWeekBtn"}, retireBtn{*this, "retireBtn"},
        rebornBtn{*this, "rebornBtn"};
    View crown{*this, "crown"};
    Text bubble{*this, "bubble"};

private:
    void ShowOnly(const View* part);

    View nextMatch{*this, "nextMatch"}, nextWeek{*this, "nextWeek"}, retirement{*this, "retirement"},
        rebirth{*this, "nextLife"};
    MatchSides _sides{*this};
    Tween _rest;
    double _restEnds = 0;
    Image competitionIcon{*this, "competitionIcon"};
    Text competitionName{*this, "competitionName"}, matchDate{*this, "matchDate"};
};

} // namespace Kickvale
