/*
 * Puts one footballer of a squad into a row of the layout. Show always fills his name, number,
 * role and pictures, and passes on to ShowCondition only if the line carries a condition. The row
 * keeps no data of its own: texts and pictures go to child views, the rest to properties that the
 * layout reads by name.
 */
#pragma once

#include "data/common/GlobalizationResource.h"
#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "screen/Layout.h"
#include "ui/modes/SquadCondition.h"
#include "ui/widgets/PlayerItem.h"

#include <fmt/format.h>

#include <optional>
#include <string>

namespace Kickvale {

// A footballer in his club's squad.
struct SquadLine {
    int num = 0; // shirt number
    std::string name, role;
    std::string face = {}; // see Faces.h
    int position = 0;      // its id
    bool captain = false;
    bool own = false;
    std::optional<SquadCondition> condition = {}; // without it, these columns are empty
};

// The row of a SquadLine: `List<SquadRow> squad{*this, "squad"};`, below `SquadRow { heading: true }`.
class SquadRow : public engine::Layout {
public:
    static constexpr std::string_view File = "SquadRow";
    using Layout::Layout;

    void Show(const SquadLine& man, int) {
        constexpr int Letters = 18; // that fit beside his condition
        Set("own", man.own);
        Set("captain", man.captain);
        numberText.SetText(man.num);
        // A name is shortened only when the condition's columns need the room; otherwise it is
        // shown in full.
        nameText.SetText(man.condition ? FittingName(man.name, Letters) : man.name);
        Set("role", man.role);
        face.SetPicture(man.face);
        if (man.condition) ShowCondition(*man.condition);
        // Position 0 gives an empty path and so no icon; position 7 puts a 7 after the prefix.
        positionIcon.SetPicture(man.position ? fmt::format("{}{}", ResPath::POSITION_ICON, man.position) : "");
    }

private:
    void ShowCondition(const SquadCondition& man) {
        Set("condition", true);
        Set("cards", man.cards);
        Set("banned", man.banned);
        // An empty string stands for a fit man, so `fitAgain` is read only when he is injured.
        Set("fitAgain", man.injured ? GlobalizationResource::GetDateString(man.fitAgain) : std::string());
        // `leaves` is both the switch and the date: zero gives an empty string, anything else the
        // label followed by the day.
        Set("sold", man.leaves ? fmt::format("{} · {}", Lang::Get(LangID::SellOut),
                                             GlobalizationResource::GetDateString(man.leaves))
                               : std::string());
        abilityText.SetText(man.ability);
        // The cast drops any fraction, so 87.9 becomes 87, and the property and the text get the
        // same number.
        int stamina = static_cast<int>(man.stamina);
        Set("stamina", stamina);
        powerText.SetText(stamina);
        arrow.SetPicture(fmt::format("Sprites/PlayerStatus/{}", man.status));
    }

    engine::Text numberText{*this, "numberText"}, nameText{*this, "nameText"}, abilityText{*this, "abilityText"},
        powerText{*this, "powerText"};
    engine::Image face{*this, "face"}, positionIcon{*this, "positionIcon"}, arrow{*this, "arrow"};
};

} // namespace Kickvale
