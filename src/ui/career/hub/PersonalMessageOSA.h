#pragma once

#include "ui/Screens.h"
#include "world/UserMessage.h"

namespace Kickvale {

class Inbox;

// A message as its row shows it. `answer` stands on its button, or on its mark once it has been dealt with. It is empty
// for a message that only tells something.
struct MessageLine {
    std::string text, icon, answer;
    bool isOpen = false;
    bool isGone = false;     // the offer was refused or has run out
    bool isUrgent = false;   // to be answered before the next turn
    bool takesEnter = false; // the first urgent one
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

// The inbox on the hub, in either career. New messages slide in one after another, the first time that the player sees
// it.
class PersonalMessageOSA {
public:
    PersonalMessageOSA(const Layout& hub, std::string_view id) : _hub(hub), _list(hub, id) {}

    void SetData(Inbox& inbox, bool isSeen);
    bool HasUnseen() const { return _hasUnseen; } // new messages that wait until the player sees the inbox
    void ClearData() { _list.SetData(std::vector<MessageLine>()); }
    int Count() const { return _list.Count(); }
    bool IsUrgent() const { return _isUrgent; } // any of the messages

private:
    void PlayAnimator(Inbox& inbox, bool isSeen);

    View _hub;
    List<PersonalMessageRow> _list;
    bool _isUrgent = false, _hasUnseen = false;
};

} // namespace Kickvale
