#pragma once

#include "engine/screen/Layout.h"

#include <string>

namespace Kickvale {

// A footballer among the men of his club.
struct SquadLine {
    int num = 0; // on his shirt
    std::string name, role;
    bool captain = false;
    bool own = false;
};

// The row that shows him: `List<SquadRow> squad{*this, "squad"};`, below `SquadRow { heading: true }`.
class SquadRow : public engine::Layout {
public:
    static constexpr std::string_view File = "SquadRow";
    using Layout::Layout;

    void Show(const SquadLine& man, int) {
        Set("own", man.own);
        Set("captain", man.captain);
        numberText.SetText(man.num);
        nameText.SetText(man.name);
        roleText.SetText(man.role);
    }

private:
    engine::Text numberText{*this, "numberText"}, nameText{*this, "nameText"}, roleText{*this, "roleText"};
};

} // namespace Kickvale
