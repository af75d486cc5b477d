#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// Creates a coach's career for reviewers, who then need not play up to it. Opened from the game's name on the first
// screen, with the access code of the build.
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
