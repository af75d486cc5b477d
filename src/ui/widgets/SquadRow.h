#pragma once

#include "data/constants/ResPath.h"
#include "engine/screen/Layout.h"

#include <fmt/format.h>

#include <string>

namespace Kickvale {

// A footballer among the men of his club.
struct SquadLine {
    int num = 0; // on his shirt
    std::string name, role;
    std::string face = {}; // see Faces.h
    int position = 0;      // its id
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
        nameText.Set("note", man.role);
        face.SetPicture(man.face);
        positionIcon.SetPicture(man.position ? fmt::format("{}{}", ResPath::POSITION_ICON, man.position) : "");
    }

private:
    engine::Text numberText{*this, "numberText"}, nameText{*this, "nameText"};
    engine::Image face{*this, "face"}, positionIcon{*this, "positionIcon"};
};

} // namespace Kickvale
