#pragma once

#include "engine/screen/ListView.h"
#include "ui/widgets/MatchReport.h"
#include "ui/widgets/MatchStory.h"

namespace Kickvale {

// Both sides in five figures, between the result and the men who made it.
class FiguresRow : public engine::Layout {
public:
    static constexpr std::string_view File = "FiguresRow";
    using Layout::Layout;

    void Show(const std::array<SideFigures, 2>& figures, int);

private:
    HalftimeStatisticsContainer figures{*this, "figures"};
};

// The page of a match in any mode: it is told in less than four seconds, then it is read. A press in the meantime shows the
// end at once. For a screen whose layout is made of MatchSheet:
//
//     MatchSheet sheet{*this};
class MatchSheet {
public:
    static constexpr double CurtainTime = 0.5; // until it has opened on a half that was played behind it

    explicit MatchSheet(const engine::Layout& page);

    // What the screen has to add while the clock runs, and when all is over.
    std::function<void(int minute)> onMinute;
    std::function<void()> onWhistle;

    void Show(MatchReport report);
    void KickOff(double after = 0); // once; nothing happens without a match
    void Leave();

    // Brings to its end whatever is under way. False when everything has been told, and could be seen.
    bool GoOn();

private:
    void FullTime();
    void ShowMarks();
    void LetHimLook();
    void CloseShootout();

    const engine::View _page;
    engine::Text titleText, noteText, flyScoreText, homeInfo, awayInfo;
    engine::Button skipBtn, testBtn;
    engine::View testData;
    MatchStory story;
    engine::List<FiguresRow, SheetRow> squads;
    ShootoutPanel shootoutPanel;
    MatchReport _report;
    engine::Tween _looking;
    enum class State { Empty, Waiting, Told, Over } _state = State::Empty;
};

} // namespace Kickvale
