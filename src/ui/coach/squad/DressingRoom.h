#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The dressing room of the coach's club, with three of its footballers: `DressingRoom room{*this, "room"};`
class DressingRoom : public Layout {
public:
    using Layout::Layout;

    // The captain, or the man who began a quarrel, and two others from the last line-up.
    void Show(int ringleader = 0);

private:
    Image captain{*this, "captain"}, left{*this, "left"}, right{*this, "right"};
};

} // namespace Kickvale
