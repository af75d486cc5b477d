#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FixtureView.h"

namespace Kickvale {

// The player's club in a week without a match.
struct WeekLine {
    std::string opponent, opponentIcon, date;   // of its next match; empty after the last one
    bool isHome = false;                        // it plays that match on its own ground
    std::string opponentRank, rank;             // of both in the table; empty before there is one
    std::vector<std::string_view> results = {}; // of its last matches: "won", "drawn", "lost"
};

// The hub's card for what comes next, with the one button that begins it: a match, a week without one, the end of the
// career, or the next career.
class TurnCard : public Layout {
public:
    using Layout::Layout;

    void ShowMatch(const FixtureLine& match, int leagueId, bool isFinal = false);
    void ShowWeek(const WeekLine& week);
    void ShowRetirement() { ShowOnly(&retirement); }
    void ShowRebirth() { ShowOnly(&rebirth); }
    void ShowNothing() { ShowOnly(nullptr); }

    // Blocks the buttons that begin a turn. `BlockAtMost` shortens a block that would last longer.
    void BlockButtons(double seconds);
    void BlockAtMost(double seconds);

    Button nextMatchBtn{*this, "nextMatchBtn"}, nextWeekBtn{*this, "nextWeekBtn"}, retireBtn{*this, "retireBtn"},
        rebornBtn{*this, "rebornBtn"};
    View crown{*this, "crown"};
    Text bubble{*this, "bubble"};

private:
    void ShowOnly(const View* part);

    View nextMatch{*this, "nextMatch"}, nextWeek{*this, "nextWeek"}, retirement{*this, "retirement"},
        rebirth{*this, "nextLife"};
    MatchSides _sides{*this};
    Tween _block;
    double _blockEnd = 0;
    Image competitionIcon{*this, "competitionIcon"};
    Text competitionName{*this, "competitionName"}, matchDate{*this, "matchDate"};
};

} // namespace Kickvale
