#pragma once

#include "ui/Screens.h"
#include "ui/widgets/SquadRow.h"

namespace Kickvale {

// The squad of the player's club, and its coach.
class ClubPlayerUI : public Panel<> {
public:
    explicit ClubPlayerUI(std::string_view id);

private:
    void OnPropertiesSet() override;

    Text coachNameText{*this, "coachNameText"};
    List<SquadRow> squad{*this, "squad"};
    View emptyText{*this, "emptyText"};
};

} // namespace Kickvale
