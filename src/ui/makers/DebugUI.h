#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Shows which build this is and where it runs, so that a player can tell it to support. Opened by many clicks on the
// ability radar.
class DebugUI : public Panel<> {
public:
    DebugUI();

private:
    void OnPropertiesSet() override;

    Text DescText{*this, "descText"};
    Button ConfirmButton{*this, "confirmButton"}, UploadButton{*this, "uploadButton"};
};

} // namespace Kickvale
