#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The dressing room of the coach's club, with three of its footballers: `DressingRoom room{*this, "room"};`
class DressingRoom : public Layout {
public:
    using Layout::Layout;

    void Show(); // the captain, and two others from the last line-up

private:
    Image captain{*this, "captain"}, left{*this, "left"}, right{*this, "right"};
};

} // namespace Kickvale
