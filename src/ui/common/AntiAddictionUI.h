#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Tells a young player that he may not play at this hour, and ends the game.
class AntiAddictionUI : public Panel<> {
public:
    AntiAddictionUI();

private:
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
