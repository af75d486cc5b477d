#pragma once

#include "screen/ListView.h"
#include "screen/Presence.h"
#include "screen/Tween.h"

namespace Kickvale {

// Turns the rows of a table over, one after another, each time the table appears. Closing the screen meanwhile ends it
// at once.
class ReverseFX {
public:
    explicit ReverseFX(const engine::View& table);

    void Show();                             // all children of the view, from the top down
    void Show(const engine::ListView& list); // the visible rows of a list

    double showTime = 0.5, gap = 0.05;

private:
    void Reveal(const std::vector<engine::View>& rows);

    engine::View _table;
    engine::Tween sequence;
    bool flag = false;
    engine::Presence _presence;
};

} // namespace Kickvale
