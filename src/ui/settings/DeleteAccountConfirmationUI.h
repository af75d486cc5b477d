#pragma once

#include "ui/Screens.h"

namespace Kickvale {

struct DeleteAccountConfirmationProperties {
    std::function<void()> confirmAction;
};

// Asks the player to type a word before the account is deleted. `confirmAction` runs when the dialog has closed.
class DeleteAccountConfirmationUI : public Panel<DeleteAccountConfirmationProperties> {
public:
    DeleteAccountConfirmationUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override;
    void OnConfirm();

    Text deleteWarningText{*this, "deleteWarningText"}, deleteConfirmText{*this, "deleteConfirmText"};
    InputField deleteInput{*this, "deleteInput"};
    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"}, closeBtn{*this, "closeBtn"};

    enum { None, Confirmed, Cancelled } ConfirmState = None;
};

} // namespace Kickvale
