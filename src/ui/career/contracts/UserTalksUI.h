#pragma once

#include "persistence/records/Contract.h"
#include "ui/Screens.h"

namespace Kickvale {

// One offer. What waits for an answer can be opened.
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

// All offers that he has had, in either career.
class UserTalksUI : public Panel<> {
private:
    void OnPropertiesSet() override;

    List<UserTalksItem> list{*this, "list"};
    View emptyText{*this, "emptyText"};
};

} // namespace Kickvale
