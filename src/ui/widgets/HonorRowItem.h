#pragma once

#include "engine/screen/Controls.h"
#include "engine/screen/Layout.h"
#include "ui/widgets/HonorAnimation.h"
#include "ui/modes/PlayMode.h"

#include <array>
#include <functional>
#include <vector>

namespace Kickvale {

// An honour on a wall, with how often it was won.
struct HonorLine {
    HonorText text;
    int count = 0;
    bool achieved = false;           // some ask for more than one
    std::function<void()> open = {}; // where a touch leads; nowhere when it is empty
};

class HonorItem : public engine::Layout {
public:
    HonorItem(const Layout& owner, std::string_view id) : Layout(owner, id) {}

    void Show(const HonorLine& honor);

private:
    engine::Image HonorImg{*this, "honorImg"};
    engine::Text CountText{*this, "countText"};
    engine::View NotAchieveText{*this, "notAchieveText"};
    HonorAnimation _animation{HonorImg, {*this, "halo"}, {*this, "haloGroup"}};
};

// A row of a wall: `List<HonorRowItem> honors{*this, "honors"}; honors.SetData(HonorRowItem::RowsOf(lines));`
class HonorRowItem : public engine::Layout {
public:
    static constexpr std::string_view File = "HonorRowItem";
    using Layout::Layout;

    using Row = std::vector<HonorLine>; // up to three
    static std::vector<Row> RowsOf(const std::vector<HonorLine>& honors);

    void Show(const Row& honors, int index);

private:
    std::array<HonorItem, 3> honorItemList{{{*this, "honorItem1"}, {*this, "honorItem2"}, {*this, "honorItem3"}}};
};

} // namespace Kickvale
