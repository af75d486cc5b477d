#pragma once

#include "screen/Layout.h"
#include "screen/Several.h"
#include "screen/Tween.h"
#include "ui/widgets/MatchTale.h"

namespace Kickvale {

// A scorer, and the minutes of his goals.
struct ScorerLine {
    std::string name, face;
    std::vector<int> minutes;
    bool own = false;
};

class ScorerRow : public engine::Layout {
public:
    static constexpr std::string_view File = "ScorerRow";
    using Layout::Layout;

    void Show(const ScorerLine& scorer, int);
};

// The score of a match, and how it came about: the clock runs, the ball rolls, and goals fall at their minutes. A
// screen shows the picture of the ground behind its upper part: `MatchStory story{*this, "story"};`
class MatchStory : public engine::Layout {
public:
    MatchStory(const Layout& owner, std::string_view id) : Layout(owner, id) {}

    void Show(MatchTale tale); // shows the match before its first minute

    // Tells the match in less than four seconds, however many goals there are. `minute` is called at each minute, `end`
    // at the final whistle.
    void Play(std::function<void(int minute)> minute, std::function<void()> end, double after = 0);
    void Finish() { _telling.Complete(); } // shows the end at once, and calls `end`
    void Stop() { _telling.Kill(); }
    bool IsPlaying() const { return _telling.IsRunning(); }

    // Adds the goals of the shoot-out to the score, one by one.
    void AddPenalties();

    engine::Text homeScoreText{*this, "homeScoreText"}, awayScoreText{*this, "awayScoreText"};

private:
    engine::Motion Clock(int from, int to);
    engine::Motion Celebrate(const MatchGoal& goal, double seconds);
    void ShowMinute(double minute);
    void ShowBall(engine::Point ball) const;
    void Score(size_t goals);
    void ShowScorer(const MatchGoal& goal);
    void Flash();
    void ShowResult();

    engine::Text homeTeamName{*this, "homeTeamName"}, awayTeamName{*this, "awayTeamName"},
        homeTeamCoachName{*this, "homeTeamCoachName"}, awayTeamCoachName{*this, "awayTeamCoachName"},
        clockText{*this, "clockText"};
    engine::Image homeTeamIcon{*this, "homeTeamIcon"}, awayTeamIcon{*this, "awayTeamIcon"};
    engine::View field{*this, "field"}, flash{*this, "flash"}, goalCard{*this, "goalCard"};
    engine::Several<ScorerRow> homeGoalPlayers{*this, "homeGoalPlayers"}, awayGoalPlayers{*this, "awayGoalPlayers"};
    MatchTale _tale;
    int _minute = -1;
    size_t _goals = 0; // that have been told
    double _lastFlash = -1;
    std::function<void(int minute)> _tellMinute;
    engine::Tween _telling;
};

} // namespace Kickvale
