#pragma once

#include "ui/Screens.h"
#include "ui/widgets/LeagueRows.h"

namespace Kickvale {

// A line of the table in a few words: where a club stands, and with how many points.
class VersusMainRankOSA : public Layout {
public:
    static constexpr std::string_view File = "VersusMainRankOSA";
    using Layout::Layout;

    void Show(const TableLine& line, int) {
        Set("own", line.own);
        Set("climbed", line.lastRank < 0 ? 0 : line.lastRank - line.rank);
        rankText.SetText(line.played > 0 ? std::to_string(line.rank) : "–"); // ordered by name before the first round
        clubIcon.SetPicture(line.icon);
        clubIcon.Set("led", line.led);
        clubNameText.SetText(line.name);
        scoreText.SetText(line.points);
    }

private:
    Image clubIcon{*this, "clubIcon"};
    Text rankText{*this, "rankText"}, clubNameText{*this, "clubNameText"}, scoreText{*this, "scoreText"};
};

} // namespace Kickvale
