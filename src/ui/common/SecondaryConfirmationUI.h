#pragma once

#include "ui/Screens.h"

#include <deque>

namespace Kickvale {

// Asks the player a question, or tells him something that he has to confirm. The action runs once the dialog has
// closed, so it may open the next one. While the dialog fades out, the player can still change a yes to a no, but not a
// no to a yes, because some questions delete a career. Further questions wait until this one is answered, except for one
// that goes first. The same question is asked only once.
class SecondaryConfirmationUI : public Panel<SecondaryConfirmationProperties> {
public:
    SecondaryConfirmationUI();

    // Whether the question that the player reads now has this topic, and he has not answered it yet.
    bool IsAsking(std::string_view topic) const;

    // Takes the question with this topic back, unless the player has answered it. All others stay.
    void TakeBack(std::string_view topic);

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

    std::deque<SecondaryConfirmationProperties> _questions; // the first one is shown
    enum { None, Confirmed, Cancelled } ConfirmState = None;
};

} // namespace Kickvale
