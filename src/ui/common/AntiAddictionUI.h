#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Tells a young player that his time is up.
class AntiAddictionUI : public Panel<> {
public:
    AntiAddictionUI();

private:
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
