#pragma once

#include "ui/Screens.h"

namespace Kickvale {

struct DeleteAccountConfirmationProperties {
    std::function<void()> confirmAction;
};

// Nobody deletes his account by a touch too many: he has to type a word. What follows runs when the dialog is gone.
class DeleteAccountConfirmationUI : public Panel<DeleteAccountConfirmationProperties> {
public:
    DeleteAccountConfirmationUI();

private:
    void OnPropertiesSet() override;
    void OnHidden() override;

    Text deleteWarningText{*this, "deleteWarningText"}, deleteConfirmText{*this, "deleteConfirmText"};
    InputField deleteInput{*this, "deleteInput"};
    Button confirmBtn{*this, "confirmBtn"}, cancelBtn{*this, "cancelBtn"}, closeBtn{*this, "closeBtn"};

    enum { None, Confirmed, Cancelled } ConfirmState = None;
};

} // namespace Kickvale
