#pragma once

#include "ui/widgets/LeagueRows.h"

namespace Kickvale {

// Where a side stands in its table.
class PlaceCard : public engine::Layout {
public:
    using Layout::Layout;

    void Show(const TableLine& line) const {
        Set("side", line.icon);
        Set("name", line.name);
        Set("own", line.own);
        Set("place", line.played > 0 ? line.rank : 0);
        Set("climbed", line.lastRank < 0 ? 0 : line.lastRank - line.rank);
        Set("points", line.points);
    }
};

} // namespace Kickvale
