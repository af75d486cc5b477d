#pragma once

#include "engine/screen/Controls.h"
#include "engine/screen/Layout.h"

namespace Kickvale {

struct LineUpSide {
    std::string name, icon; // the icon by its path
    int strength = 0;       // StrengthOf; 0 where nobody is to know
    int coachsPart = 0;     // on top of it
};

// Who plays whom, above a line-up. The opponent can be touched, to hear more of him.
class LineUpBar : public engine::Layout {
public:
    using Layout::Layout;

    // `own` is "home" or "away". Without an opponent there is only the home side.
    void Show(const LineUpSide& home, const LineUpSide& away, std::string_view own);
    void ShowStrength(const LineUpSide& home, const LineUpSide& away);

    engine::Text scoreText{*this, "scoreText"};                            // or when it begins
    engine::Text homeNote{*this, "homeNote"}, awayNote{*this, "awayNote"}; // in place of their strength
    engine::Button opponentBtn{*this, "opponentBtn"};

private:
    engine::Text homeName{*this, "homeName"}, awayName{*this, "awayName"};
    engine::Image homeIcon{*this, "homeIcon"}, awayIcon{*this, "awayIcon"};
};

} // namespace Kickvale
