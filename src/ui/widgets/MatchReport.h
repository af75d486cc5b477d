#pragma once

#include "ui/widgets/HalftimeStatisticsContainer.h"
#include "ui/widgets/MatchTale.h"
#include "ui/widgets/PlayerItem.h"
#include "ui/widgets/ShootoutPanel.h"

#include <optional>

namespace Kickvale {

class BattleBase;

// Everything that the sheet of a match shows, in plain values.
struct MatchReport {
    std::string title, note;                 // the round; the day and the attendance
    std::string_view competition = "league"; // the backdrop
    bool isFinal = false;                    // the match is the final of a cup
    MatchTale tale;
    std::vector<SheetLine> lineups, ratedSquads;       // squads before the match, and with ratings after it
    std::optional<std::array<SideFigures, 2>> figures; // home and away; empty where they are not counted
    std::optional<Shootout> shootout;
    std::array<std::string, 2> strengths; // of both sides, for developers
};

// Makes the report of a match that was just played in a career.
MatchReport ReportOf(const BattleBase& battle);

// A starter's position, in short. Others read "Sub", or that they did not play.
std::string RoleOf(int battlePlayerState, int positionId);

// Adds the first letter of their first names to footballers who share a last name: "P. Osterkamp".
void TellApart(MatchReport& report);

// The picture of a side's ground, by the path of its icon, with one to three stands and the weather of a month.
std::string GroundOf(std::string_view icon, int stands, int month);

} // namespace Kickvale
