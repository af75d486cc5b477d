#pragma once

#include "engine/screen/Layout.h"
#include "engine/screen/Several.h"
#include "engine/screen/Tween.h"

#include <string>
#include <vector>

namespace Kickvale {

struct MatchSide {
    std::string name, icon, coach; // the icon by its path
    int goals = 0, penalties = 0;  // without the shoot-out, and in it
};

struct MatchGoal {
    int minute = 0;
    bool isHome = true;
    std::string scorer;
    bool own = false; // the player's
};

// A match as it is told: everything but the shoot-out.
struct MatchTale {
    MatchSide home, away;
    std::vector<MatchGoal> goals; // by minute
    int minutes = 90;             // that it lasted
    std::string_view own = {};    // "home" or "away"
    std::string_view result = {}; // the player's: "won", "drawn", "lost"
};

// Who scored, and when.
struct ScorerLine {
    std::string name, minutes;
    bool own = false;
};

class ScorerRow : public engine::Layout {
public:
    static constexpr std::string_view File = "ScorerRow";
    using Layout::Layout;

    void Show(const ScorerLine& scorer, int);
};

class GoalMark : public engine::Layout {
public:
    static constexpr std::string_view File = "GoalMark";
    using Layout::Layout;

    void Show(const MatchGoal& goal, int);
};

// The score of a match, and how it came about: the clock runs, and goals fall at their minutes. A screen has it as a card:
// `MatchStory story{*this, "story"};`
class MatchStory : public engine::Layout {
public:
    MatchStory(const Layout& owner, std::string_view id) : Layout(owner, id) {}

    void Show(MatchTale tale); // before the first minute

    // Under three seconds, however many goals there are. `minute` hears the clock, `end` the final whistle.
    void Play(std::function<void(int minute)> minute, std::function<void()> end);
    void Finish() { _telling.Complete(); } // at once, with the whistle
    void Stop() { _telling.Kill(); }
    bool IsPlaying() const { return _telling.IsRunning(); }

    // The goals of the shoot-out count, one by one.
    void AddPenalties();

    engine::Text homeScoreText{*this, "homeScoreText"}, awayScoreText{*this, "awayScoreText"};

private:
    engine::Motion Clock(int from, int to);
    void ShowMinute(double minute);
    void Score(size_t goals);
    void ShowResult();

    engine::Text homeTeamName{*this, "homeTeamName"}, awayTeamName{*this, "awayTeamName"},
        homeTeamCoachName{*this, "homeTeamCoachName"}, awayTeamCoachName{*this, "awayTeamCoachName"},
        clockText{*this, "clockText"};
    engine::Image homeTeamIcon{*this, "homeTeamIcon"}, awayTeamIcon{*this, "awayTeamIcon"};
    engine::Several<GoalMark> marks{*this, "marks"};
    engine::Several<ScorerRow> homeGoalPlayers{*this, "homeGoalPlayers"}, awayGoalPlayers{*this, "awayGoalPlayers"};
    MatchTale _tale;
    int _minute = -1;
    std::function<void(int minute)> _tellMinute;
    engine::Tween _telling;
};

} // namespace Kickvale
