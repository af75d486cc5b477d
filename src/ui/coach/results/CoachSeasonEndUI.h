#pragma once

#include "coach/results/CoachScreenProperties.h"
#include "ui/common/QueuePanel.h"
#include "ui/widgets/AbilityRows.h"

namespace Kickvale {

// A footballer whom the coach lined up most often, with his figures in the league.
struct RegularPlayer {
    std::string name, face;
    int goals = 0, assists = 0, steals = 0;
    std::string deeds; // the three of them in words
};

class RegularPlayerItem : public Layout {
public:
    static constexpr std::string_view File = "RegularPlayerItem";
    using Layout::Layout;

    void Show(const RegularPlayer& player, int);

private:
    Text nameText{*this, "nameText"};
    Image face{*this, "face"};
};

// The coach's own season in a competition: his usual formation and tactic, the footballers he lined up most often, and
// how his abilities have grown.
class CoachSeasonEndUI : public QueuePanel<CoachSeasonEndProperties> {
private:
    void OnPropertiesSet() override;
    void ShowHabits();

    Text levelText{*this, "levelText"}, tacticText{*this, "tacticText"};
    Image formationIcon{*this, "formationIcon"}, portrait{*this, "portrait"};
    Several<RegularPlayerItem> regulars{*this, "regulars"};
    List<AbilityGrowthRow> abilities{*this, "abilities"};
};

} // namespace Kickvale
