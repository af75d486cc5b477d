#pragma once

#include "screen/Controls.h"
#include "screen/Layout.h"

namespace Kickvale {

struct LineUpSide {
    std::string name, icon; // the icon is a path
};

// The two clubs of the match, above a line-up. A press on the opponent shows more about that club.
class LineUpBar : public engine::Layout {
public:
    using Layout::Layout;

    // `own` is "home" or "away". Without an opponent there is only the home side.
    void Show(const LineUpSide& home, const LineUpSide& away, std::string_view own);

    engine::Text scoreText{*this, "scoreText"};                            // the score, or the time of kick-off
    engine::Text homeNote{*this, "homeNote"}, awayNote{*this, "awayNote"}; // below their names
    engine::Button opponentBtn{*this, "opponentBtn"};

private:
    engine::Text homeName{*this, "homeName"}, awayName{*this, "awayName"};
    engine::Image homeIcon{*this, "homeIcon"}, awayIcon{*this, "awayIcon"};
};

} // namespace Kickvale
