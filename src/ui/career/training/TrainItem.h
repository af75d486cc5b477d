#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// A routine training: the abilities that it raises, and its levels.
struct RoutineLine {
    std::string name, picture;
    std::string abilities; // that it raises
    int clubLevel = 0, userLevel = 0;
    bool canAdd = false;
    std::function<void()> add, del;
};

class TrainItem : public Layout {
public:
    static constexpr std::string_view File = "TrainItem";
    using Layout::Layout;

    void Show(const RoutineLine& routine, int index);
    void Flash(int level); // the level that was just reached

private:
    Image icon{*this, "icon"};
    Text nameText{*this, "nameText"};
    Button addBtn{*this, "addBtn"}, delBtn{*this, "delBtn"};
    View progressList{*this, "progressList"}, backAnim{*this, "backAnim"};
};

} // namespace Kickvale
