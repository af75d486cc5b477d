#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Says that the game is running already. Its button ends this second one.
class RunningNotice : public Panel<> {
public:
    static constexpr std::string_view ScreenId = "RunningNotice";

    RunningNotice();

private:
    Button okBtn{*this, "okBtn"};
};

} // namespace Kickvale
