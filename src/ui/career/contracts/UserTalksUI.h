#pragma once

#include "persistence/records/Contract.h"
#include "ui/Screens.h"

namespace Kickvale {

// One offer. It can be opened while it waits for an answer.
class UserTalksItem : public Layout {
public:
    static constexpr std::string_view File = "UserTalksItem";
    using Layout::Layout;

    void Show(const Contract& offer, int index);

private:
    Image clubIcon{*this, "clubIcon"};
    Text nameText{*this, "nameText"}, dateTime{*this, "dateTime"}, salaryText{*this, "salaryText"},
        contentText{*this, "contentText"};
    Button btn{*this, "btn"};
};

// All offers that clubs have made to the player, in either career.
class UserTalksUI : public Panel<> {
private:
    void OnPropertiesSet() override;

    List<UserTalksItem> list{*this, "list"};
    View emptyText{*this, "emptyText"};
};

} // namespace Kickvale
