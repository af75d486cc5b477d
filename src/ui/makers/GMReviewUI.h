#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Lets a reviewer see the coach's career without playing up to it. It lies behind the name of the game on the first
// screen, and asks for the access code of the build.
class GMReviewUI : public Panel<> {
public:
    GMReviewUI();

private:
    void OnPropertiesSet() override { SetBusy(false); }
    void OnOK();
    engine::Routine<> Regist();
    void SetBusy(bool busy);
    void End(std::string_view word);

    InputField InputText{*this, "inputText"};
    Button CloseBtn{*this, "closeBtn"}, okBtn{*this, "okBtn"};
};

} // namespace Kickvale
