#pragma once

#include "ui/Screens.h"

#include <deque>

namespace Kickvale {

// Asks the player, or tells him something that he has to confirm. What follows runs when the dialog is gone, so it
// may ask again. While the dialog fades he can still say no, but a no stays one: careers are deleted here. Whatever comes
// while another is open waits for its turn; the same words are not said twice in a row.
class SecondaryConfirmationUI : public Panel<SecondaryConfirmationProperties> {
public:
    SecondaryConfirmationUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override;
    void ShowQuestion();
    void OnConfirm();
    void OnClose();

    Text titleText{*this, "titleText"};
    Text desText{*this, "desText"};
    Button confirmBtn{*this, "confirmBtn"};
    Button confirmBtn2{*this, "confirmBtn2"};
    Button cancelBtn{*this, "cancelBtn"};
    Button closeBtn{*this, "closeBtn"};

    std::deque<SecondaryConfirmationProperties> _questions; // the first is on the screen
    enum { None, Confirmed, Cancelled } ConfirmState = None;
};

} // namespace Kickvale
