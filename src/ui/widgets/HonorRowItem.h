#pragma once

#include "screen/Controls.h"
#include "screen/Layout.h"
#include "ui/widgets/HonorAnimation.h"
#include "ui/modes/PlayMode.h"

#include <array>
#include <functional>
#include <vector>

namespace Kickvale {

// An honour in the list of honours, and how often it was won.
struct HonorLine {
    HonorText text;
    int count = 0;
    bool achieved = false;           // not the same as count > 0: some honours must be won several times
    std::function<void()> open = {}; // what a touch opens; empty for nothing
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

// A row of up to three honours: `List<HonorRowItem> honors{*this, "honors"};
// honors.SetData(HonorRowItem::RowsOf(lines));`
class HonorRowItem : public engine::Layout {
public:
    static constexpr std::string_view File = "HonorRowItem";
    using Layout::Layout;

    using Row = std::vector<HonorLine>;
    static std::vector<Row> RowsOf(const std::vector<HonorLine>& honors);

    void Show(const Row& honors, int index);

private:
    std::array<HonorItem, 3> honorItemList{{{*this, "honorItem1"}, {*this, "honorItem2"}, {*this, "honorItem3"}}};
};

} // namespace Kickvale
