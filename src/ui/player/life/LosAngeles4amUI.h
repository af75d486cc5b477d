#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The offer of an extra training at four in the morning. Closing the page does not refuse it.
class LosAngeles4amUI : public Panel<> {
public:
    LosAngeles4amUI();

private:
    void OnPropertiesSet() override;

    Button trainBtn{*this, "trainBtn"};
};

} // namespace Kickvale
