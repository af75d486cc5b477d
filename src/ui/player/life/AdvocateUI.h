#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Money for diamonds, in a week without a match.
class AdvocateUI : public Panel<> {
public:
    AdvocateUI();

private:
    void OnPropertiesSet() override;

    Button lowLevel{*this, "lowLevel"}, midLevel{*this, "midLevel"}, highLevel{*this, "highLevel"};
};

} // namespace Kickvale
