#pragma once

#include "ui/widgets/HalftimeStatisticsContainer.h"
#include "ui/widgets/MatchTale.h"
#include "ui/widgets/PlayerItem.h"
#include "ui/widgets/ShootoutPanel.h"

#include <optional>

namespace Kickvale {

class BattleBase;

// All that the sheet of a match shows, in plain values.
struct MatchReport {
    std::string title, note;                 // the round; day and attendance
    std::string_view competition = "league"; // the backdrop
    bool isFinal = false;                    // a cup will be handed over
    MatchTale tale;
    std::vector<SheetLine> lineups, marks;             // until the end nobody knows what becomes of them
    std::optional<std::array<SideFigures, 2>> figures; // home and away, where they are counted
    std::optional<Shootout> shootout;
    std::array<std::string, 2> strengths; // of both sides, for developers
};

// Of any match that a career has just played.
MatchReport ReportOf(const BattleBase& battle);

// The ground of a side, by the path of its icon: one to three stands under the sky of a month.
std::string GroundOf(std::string_view icon, int stands, int month);

} // namespace Kickvale
