#pragma once

#include "engine/screen/ListView.h"
#include "engine/screen/Presence.h"
#include "engine/screen/Tween.h"

namespace Kickvale {

// Slides rows into place, one after another, when they appear: once each time they do. Whoever leaves
// meanwhile need not wait.
class ShiftFX {
public:
    enum Mode { FromBothSides, FromOneSide, FromAbove };

    explicit ShiftFX(const engine::View& rows);
    ~ShiftFX();

    void Show();                             // all that the view holds
    void Show(const engine::ListView& list); // the visible rows of a list

    // The one on a view or nearest above it; null when there is none.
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

// On a row: whenever the row appears, the rows around it slide in.
class ShitfFXTigger {
public:
    explicit ShitfFXTigger(const engine::View& row);

private:
    engine::Presence _presence;
};

} // namespace Kickvale
