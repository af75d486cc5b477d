#pragma once

#include "ui/Screens.h"

namespace Kickvale {

struct RunningProperties {
    bool changesService = false; // this start was to join another service
};

// Says that the game is running already. Its button ends this second one.
class RunningNotice : public Panel<RunningProperties> {
public:
    static constexpr std::string_view ScreenId = "RunningNotice";

    RunningNotice();

private:
    void OnPropertiesSet() override;

    View serviceText{*this, "serviceText"};
    Button okBtn{*this, "okBtn"};
};

} // namespace Kickvale
