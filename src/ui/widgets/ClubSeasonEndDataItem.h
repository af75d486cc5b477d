#pragma once

#include "ui/widgets/TextFX.h"

namespace Kickvale {

// A number that counts up when it appears.
struct ClubSeasonEndDataItem {
    engine::Text text;
    TextFX effect{text};

    void SetData(int number) {
        text.SetText(number);
        if (effect.Init()) effect.Show();
    }
};

} // namespace Kickvale
