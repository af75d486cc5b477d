#pragma once

#include "ui/career/club/ClubPage.h"

namespace Kickvale {

// How many footballers of the club play a position.
class CoachClubPlayerItem : public Layout {
public:
    static constexpr std::string_view File = "CoachClubPlayerItem";
    using Layout::Layout;

    struct Line {
        std::string name; // of the position
        int count = 0;
    };
    void Show(const Line& line, int index);

private:
    Text positionNameText{*this, "positionNameText"}, countText{*this, "countText"};
};

// The page of the coach's club. It counts the footballers by position, and shows the club's money.
class CoachClubUI : public ClubPage {
public:
    CoachClubUI();

private:
    void ShowSquad(const ClubBase& club) override;
    bool HasTable(const CupBase&) const override { return true; }

    Text assetText{*this, "assetText"};
    Several<CoachClubPlayerItem> positions{*this, "positions"};
};

} // namespace Kickvale
