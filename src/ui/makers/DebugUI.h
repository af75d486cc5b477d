#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// What a player can read out to whoever helps him: which build this is, and where it runs. Many touches on the ability
// radar open it.
class DebugUI : public Panel<> {
public:
    DebugUI();

private:
    void OnPropertiesSet() override;

    Text DescText{*this, "descText"};
    Button ConfirmButton{*this, "confirmButton"}, UploadButton{*this, "uploadButton"};
};

} // namespace Kickvale
