#pragma once

#include "screen/ListView.h"
#include "screen/Presence.h"
#include "screen/Tween.h"

namespace Kickvale {

// Slides rows into place, one after another, each time they appear. Closing the screen meanwhile ends it at once.
class ShiftFX {
public:
    enum Mode { FromBothSides, FromOneSide, FromAbove };

    explicit ShiftFX(const engine::View& rows);
    ~ShiftFX();

    void Show();                             // all children of the view
    void Show(const engine::ListView& list); // the visible rows of a list

    // Finds the ShiftFX of this view, or of the nearest one around it; null if there is none.
    static ShiftFX* Above(const engine::View& view);

    int mode = FromBothSides;
    double showTime = 1.5, gap = 0.05;
    bool mode1Reverse = false; // from the right

private:
    void Reveal(std::vector<engine::View> rows);

    engine::View _rows;
    engine::Tween sequence;
    bool flag = false;
    engine::Presence _presence;
};

// Belongs to a row: whenever the row appears, the rows around it slide in.
class ShitfFXTigger {
public:
    explicit ShitfFXTigger(const engine::View& row);

private:
    engine::Presence _presence;
};

} // namespace Kickvale
