#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The offer of a training at four in the morning. It stays open for whoever only looks.
class LosAngeles4amUI : public Panel<> {
public:
    LosAngeles4amUI();

private:
    void OnPropertiesSet() override;

    Text experience{*this, "experience"}, abilitys{*this, "abilitys"};
    Button trainBtn{*this, "trainBtn"};
};

} // namespace Kickvale
