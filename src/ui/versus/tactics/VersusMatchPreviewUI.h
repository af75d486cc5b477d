#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FixtureView.h"
#include "versus/season/VersusMatchProperties.h"

namespace Kickvale {

// A figure of both sides, to compare them.
struct ComparisonLine {
    std::string home, away;
    double part = 0.5; // the home side's share of the sum
};

// The strength of two footballers, one of each side.
struct StarLine {
    ComparisonLine skill;
    std::string homeFace, awayFace;
    bool isHome = false; // the player's club plays at home
};

class ComparisonRow : public Layout {
public:
    static constexpr std::string_view File = "Duel";
    using Layout::Layout;

    void Show(const ComparisonLine& line, int = 0);
};

class VersusStarRow : public ComparisonRow {
public:
    static constexpr std::string_view File = "VersusStarRow";
    using ComparisonRow::ComparisonRow;

    void Show(const StarLine& line, int = 0);
};

// Two clubs before their match: their last results, how they play, and their best footballers.
class VersusMatchPreviewUI : public Panel<VersusMatchPreviewProperties> {
public:
    VersusMatchPreviewUI();

private:
    void OnPropertiesSet() override;
    void ShowKickOff(); // or the result
    void ShowHabits(const VersusClub& club, std::string_view side);

    MatchSides _sides{*this};
    ComparisonRow strength{*this, "strength"}, attack{*this, "attack"}, defence{*this, "defence"};
    Several<VersusStarRow> stars{*this, "stars"};
};

} // namespace Kickvale
