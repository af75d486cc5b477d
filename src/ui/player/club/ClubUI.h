#pragma once

#include "ui/Screens.h"
#include "ui/widgets/ClubCard.h"
#include "ui/widgets/FixtureView.h"

namespace Kickvale {

class ClubBase;

// The page of the footballer's club: how its season goes, who plays for it, and the way to every table.
class ClubUI : public Panel<> {
public:
    ClubUI();

private:
    void OnPropertiesSet() override;
    void ShowSquad(const ClubBase& club);

    ClubCard clubCard{*this, "clubCard"};
    Text captainText{*this, "captainText"}, forwardText{*this, "forwardText"}, midfieldText{*this, "midfieldText"},
        backText{*this, "backText"}, goalkeeperText{*this, "goalkeeperText"};
    List<FixtureRow> list{*this, "list"};
    View emptyText{*this, "emptyText"};
    Button rankBtn{*this, "rankBtn"}, clRankBtn{*this, "clRankBtn"}, wclRankBtn{*this, "wclRankBtn"},
        listBtn{*this, "listBtn"}, matchBtn{*this, "matchBtn"};
};

} // namespace Kickvale
