#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// What the coach finds behind the door: `DressingRoom room{*this, "room"};`
class DressingRoom : public Layout {
public:
    using Layout::Layout;

    void Show(); // his captain, and two who agree with him

private:
    Image captain{*this, "captain"}, left{*this, "left"}, right{*this, "right"};
};

} // namespace Kickvale
