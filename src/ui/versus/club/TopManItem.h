#pragma once

#include "ui/Screens.h"

namespace Kickvale {

struct TopMan {
    std::string name, face;
    int count = 0;
};

// One of a club's best footballers, with his name and count: `Several<TopManItem> scorers{*this, "scorers"};`
class TopManItem : public Layout {
public:
    static constexpr std::string_view File = "TopManItem";
    using Layout::Layout;

    void Show(const TopMan& man, int) {
        Set("name", man.name);
        Set("face", man.face);
        Set("count", std::to_string(man.count));
    }
};

} // namespace Kickvale
