#pragma once

#include "ui/common/QueuePanel.h"
#include "ui/widgets/OptionBtn.h"

namespace Kickvale {

struct EventChoice {
    int id = 0; // its row
    std::string desc;
    std::function<void()> whenChosen;
};

// One answer to an event.
class EventOption : public Layout {
public:
    static constexpr std::string_view File = "EventOption";
    using Layout::Layout;

    void Show(const EventChoice& choice, int index) {
        Set("enterKey", index == 0);
        option.SetData(choice.id, choice.desc, choice.whenChosen);
    }

private:
    OptionBtn option{Button(*this, "btn")};
};

// Something that has happened to him, and what he can do about it. Only a choice leads on.
class UserRandomEventUI : public QueuePanel<> {
public:
    UserRandomEventUI();

private:
    void OnPropertiesSet() override;
    void OnChoose();

    Text titleText{*this, "titleText"}, des{*this, "des"};
    Several<EventOption> optionBtns{*this, "optionBtns"};
};

} // namespace Kickvale
