#pragma once

#include "data/world/UserMessage.h"
#include "ui/Screens.h"

namespace Kickvale {

class Inbox;

// A message as its row shows it. `answer` is written on its button, or on its mark once it has been dealt with; one that
// only tells something has none.
struct MessageLine {
    std::string text, icon, answer;
    bool isOpen = false;
    bool isGone = false;     // before he took it
    bool isUrgent = false;   // before the next turn
    bool takesEnter = false; // the first of those
    std::function<void()> open;
};

class PersonalMessageRow : public Layout {
public:
    static constexpr std::string_view File = "PersonalMessageRow";
    using Layout::Layout;

    void Show(const MessageLine& message, int index);

private:
    Text text{*this, "text"}, stateText{*this, "stateText"};
    Image icon{*this, "icon"};
    Button btn{*this, "btn"};
};

// The inbox on the hub, of either career. What is new slides in, row after row, the first time that it is seen.
class PersonalMessageOSA {
public:
    PersonalMessageOSA(const Layout& screen, std::string_view id) : _list(screen, id) {}

    void SetData(Inbox& inbox);
    void ClearData() { _list.SetData(std::vector<MessageLine>()); }
    int Count() const { return _list.Count(); }
    bool IsUrgent() const { return _isUrgent; } // one of them

private:
    void PlayAnimator(Inbox& inbox) const;

    List<PersonalMessageRow> _list;
    bool _isUrgent = false;
};

} // namespace Kickvale
