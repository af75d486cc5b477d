#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Covers the title screen until an advertisement opens. Leaves by itself when none is ready within two seconds.
class AppOpenAdUI : public Panel<> {
public:
    AppOpenAdUI();

private:
    void OnPropertiesSet() override;
    void ShowOpenApp();
    engine::Routine<> HideInTime();

    bool _isOpenAdvShowed = false; // an advertisement was asked for
};

} // namespace Kickvale
