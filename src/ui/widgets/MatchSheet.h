#pragma once

#include "screen/ListView.h"
#include "ui/widgets/MatchReport.h"
#include "ui/widgets/MatchStory.h"

namespace Kickvale {

// Both sides compared in five figures, between the result and the squads.
class FiguresRow : public engine::Layout {
public:
    static constexpr std::string_view File = "FiguresRow";
    using Layout::Layout;

    void Show(const std::array<SideFigures, 2>& figures, int);

private:
    HalftimeStatisticsContainer figures{*this, "figures"};
};

// The page of a match in any mode. It tells the match in less than four seconds; a press shows the end at once. Then
// the player can read the squads and ratings. For a screen whose layout is made of MatchSheet: `MatchSheet
// sheet{*this};`
class MatchSheet {
public:
    static constexpr double CurtainTime = 0.5; // how long the curtain takes to open on a half that was played behind it

    explicit MatchSheet(const engine::Layout& page);

    // Called at each minute of the match, and when it is over.
    std::function<void(int minute)> onMinute;
    std::function<void()> onWhistle;

    void Show(MatchReport report);
    void KickOff(double after = 0); // works once; does nothing without a match
    void Leave();

    // Ends what is running now: the match, the shoot-out, or the first moment of its result. False once there is
    // nothing left to end.
    bool SkipAhead();

private:
    void FullTime();
    void ShowRatings();
    void IgnorePressesBriefly();
    void CloseShootout();

    const engine::View _page;
    engine::Text titleText, noteText, flyScoreText, homeInfo, awayInfo;
    engine::Button skipBtn, testBtn;
    engine::View testData;
    MatchStory story;
    engine::List<FiguresRow, SheetRow> squads;
    ShootoutPanel shootoutPanel;
    MatchReport _report;
    engine::Tween _pressPause;
    enum class State { Empty, Waiting, Told, Over } _state = State::Empty;
};

} // namespace Kickvale
