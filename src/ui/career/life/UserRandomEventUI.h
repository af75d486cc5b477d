#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/OptionBtn.h"

namespace Kickvale {

struct EventChoice {
    CareerEvent::Answer answer;
    std::function<void()> whenChosen;
    bool isFirst = false; // of those that he can choose
};

// One answer to an event.
class EventOption : public Layout {
public:
    static constexpr std::string_view File = "EventOption";
    using Layout::Layout;

    void Show(const EventChoice& choice, int) {
        Set("enterKey", choice.isFirst);
        Set("prices", choice.answer.prices);
        Set("lacking", !choice.answer.canPay);
        option.SetData(choice.answer.id, choice.answer.words, choice.whenChosen);
    }

private:
    OptionBtn option{Button(*this, "btn")};
};

// An event of the career, and the possible answers. It closes only when the player has chosen one.
class UserRandomEventUI : public QueuePanel<> {
private:
    void OnPropertiesSet() override;
    void OnChoose();

    Text titleText{*this, "titleText"}, des{*this, "des"};
    Several<EventOption> optionBtns{*this, "optionBtns"};
};

} // namespace Kickvale
