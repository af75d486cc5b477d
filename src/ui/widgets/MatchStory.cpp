#include "ui/widgets/MatchStory.h"

#include "engine/core/Number.h"

#include <algorithm>

namespace Kickvale {

using namespace engine;

namespace {

constexpr double Run = 1.6;                       // what the clock takes for the whole match
constexpr double LongestJoy = 0.25, AllJoy = 1.2; // it stands still after a goal

// The goals that fell so far, by scorer, in the order of their first ones.
std::vector<ScorerLine> ScorersOf(const MatchTale& tale, bool isHome, size_t goals) {
    std::vector<ScorerLine> scorers;
    for (size_t i = 0; i < goals; ++i) {
        const MatchGoal& goal = tale.goals[i];
        if (goal.isHome != isHome) continue;
        auto known = std::ranges::find(scorers, goal.scorer, &ScorerLine::name);
        if (known == scorers.end()) known = scorers.insert(known, {goal.scorer, "", goal.own});
        known->minutes += fmt::format("{}{}'", known->minutes.empty() ? "" : " ", goal.minute);
    }
    return scorers;
}

void Drop(const Text& number) {
    Move(number, From(Point{0, -15}), 0.25).With(Ease::Linear).Play();
    Scale(number, From(1.5), 0.25).Play();
}

// One goal after another, up to the last.
void CountUp(const Text& text, int from, int to) {
    Motion motion(text);
    for (int goals = from + 1; goals <= to; ++goals)
        motion
            .Call([=] {
                text.SetText(goals);
                Drop(text);
            })
            .Pause(0.25);
    if (to > from) motion.Play();
}

} // namespace

void ScorerRow::Show(const ScorerLine& scorer, int) {
    Set("name", scorer.name);
    Set("minutes", scorer.minutes);
    Set("own", scorer.own);
}

void GoalMark::Show(const MatchGoal& goal, int) {
    Set("isHome", goal.isHome);
    Set("own", goal.own);
    Set("minute", goal.minute);
}

void MatchStory::Show(MatchTale tale) {
    _telling.Kill();
    _tellMinute = {}; // whoever listened knows another match
    _tale = std::move(tale);
    homeTeamName.SetText(_tale.home.name);
    awayTeamName.SetText(_tale.away.name);
    homeTeamIcon.SetPicture(_tale.home.icon);
    awayTeamIcon.SetPicture(_tale.away.icon);
    homeTeamCoachName.SetText(_tale.home.coach);
    awayTeamCoachName.SetText(_tale.away.coach);
    Set("own", _tale.own);
    Set("result", "");
    Set("length", _tale.minutes);
    size_t all = _tale.goals.size(); // their place is kept free from the start
    Set("lines", int(std::max(ScorersOf(_tale, true, all).size(), ScorersOf(_tale, false, all).size())));
    Score(0);
    ShowMinute(0);
}

Motion MatchStory::Clock(int from, int to) {
    return Count(*this, from, to, Run * (to - from) / _tale.minutes, [this](double minute) { ShowMinute(minute); })
        .With(Ease::Linear);
}

void MatchStory::Play(std::function<void(int minute)> minute, std::function<void()> end) {
    _tellMinute = std::move(minute);
    double joy = std::min(LongestJoy, AllJoy / double(std::max<size_t>(_tale.goals.size(), 1)));
    Motion motion(*this);
    int now = 0;
    for (size_t i = 0; i < _tale.goals.size(); ++i) {
        int next = std::clamp(_tale.goals[i].minute, now, _tale.minutes);
        motion.Append(Clock(now, next)).Call([this, i] { Score(i + 1); }).Pause(joy);
        now = next;
    }
    motion.Append(Clock(now, _tale.minutes)).Call([this, end = std::move(end)] {
        homeScoreText.SetText(_tale.home.goals); // also goals that nobody claims
        awayScoreText.SetText(_tale.away.goals);
        if (_tale.home.penalties + _tale.away.penalties == 0) ShowResult();
        if (end) end();
    });
    _telling = motion.Play();
}

void MatchStory::ShowMinute(double minute) {
    Set("minute", minute);
    if (int whole = ToInt(minute); std::exchange(_minute, whole) != whole) {
        clockText.SetText(fmt::format("{}'", whole));
        if (_tellMinute) _tellMinute(whole);
    }
}

void MatchStory::Score(size_t goals) {
    auto home = std::count_if(_tale.goals.begin(), _tale.goals.begin() + int(goals), [](auto& g) { return g.isHome; });
    homeScoreText.SetText(home);
    awayScoreText.SetText(int(goals) - home);
    marks.SetData(std::vector(_tale.goals.begin(), _tale.goals.begin() + int(goals)));
    homeGoalPlayers.SetData(ScorersOf(_tale, true, goals));
    awayGoalPlayers.SetData(ScorersOf(_tale, false, goals));
    if (goals > 0) Drop(_tale.goals[goals - 1].isHome ? homeScoreText : awayScoreText);
}

void MatchStory::ShowResult() { Set("result", _tale.result.empty() ? "over" : _tale.result); }

void MatchStory::AddPenalties() {
    ShowResult();
    CountUp(homeScoreText, _tale.home.goals, _tale.home.goals + _tale.home.penalties);
    CountUp(awayScoreText, _tale.away.goals, _tale.away.goals + _tale.away.penalties);
}

} // namespace Kickvale
