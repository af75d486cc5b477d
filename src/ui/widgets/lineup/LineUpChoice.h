#pragma once

#include "screen/Controls.h"
#include "screen/Layout.h"

namespace Kickvale {

// A formation that the side can play, and its level; 0 where formations have no levels.
struct PlayableFormation {
    int id = 0, level = 0;
};

// A formation or a tactic to choose from.
struct LineUpChoice {
    int id = 0;
    std::string name, picture = {}, note = {}; // a tactic has only a name
    bool isChosen = false;
    std::function<void(int id)> choose = {};
};

class LineUpChoiceItem : public engine::Layout {
public:
    static constexpr std::string_view File = "LineUpChoiceItem";
    using Layout::Layout;

    void Show(const LineUpChoice& choice, int);
};

} // namespace Kickvale
