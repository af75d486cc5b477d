/*
 * Hands one line of a table to the card's layout, with the rank left blank before the first match.
 */
#pragma once

#include "data/common/RankString.h"
#include "ui/widgets/LeagueRows.h"

namespace Kickvale {

// A side's place in its table.
class PlaceCard : public engine::Layout {
public:
    using Layout::Layout;

    void Show(const TableLine& line) const {
        Set("side", line.icon);
        Set("name", line.name);
        Set("own", line.own);
        Set("rank", line.played > 0 ? RankString(line.rank) : "");
        // Positive after a rise: from 5th to 3rd gives 2. A negative last rank counts as no
        // change.
        Set("climbed", line.lastRank < 0 ? 0 : line.lastRank - line.rank);
        Set("points", line.points);
    }
};

} // namespace Kickvale
