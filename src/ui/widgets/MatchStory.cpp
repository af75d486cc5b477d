/*
 * Tells a match as one chain of timed steps. Show loads a tale and sets the opening picture; Play
 * then builds the chain: the clock runs to a goal, the score and the scorer's card change, the
 * clock stops for a celebration, and so on to the last minute. `_goals` holds how many goals have
 * been told, and both Play and the ball's path start from it, so Show has to come before Play. A
 * match with a shoot-out keeps its result open until AddPenalties is called.
 */
#include "ui/widgets/MatchStory.h"

#include "data/constants/SoundId.h"
#include "engine/Clock.h"
#include "engine/Number.h"
#include "match/BattlePlayer.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/BallWay.h"
#include "ui/widgets/PlayerItem.h"

#include <algorithm>
#include <fmt/ranges.h>
#include <ranges>

namespace Kickvale {

using namespace engine;

namespace {

constexpr double Run = 1.9;                      // seconds for the whole match, without celebrations
constexpr double LongestJoy = 0.5, AllJoy = 1.3; // seconds that the clock stops: after one goal, and after all goals

// The scorers of one side with their minutes, ordered by their first goal.
std::vector<ScorerLine> ScorersOf(const MatchTale& tale, bool isHome) {
    std::vector<ScorerLine> scorers;
    for (const MatchGoal& goal : tale.goals) {
        if (goal.isHome != isHome) continue;
        auto known = std::ranges::find(scorers, goal.scorer, &ScorerLine::name);
        // insert returns the place of the new line, so `known` stays valid even if the vector
        // grows. Goals by A at 10, B at 20 and A at 30 become A with 10 and 30, then B with 20.
        if (known == scorers.end()) known = scorers.insert(known, {goal.scorer, goal.face, {}, goal.own});
        known->minutes.push_back(goal.minute);
    }
    return scorers;
}

// One side's goals, with its scorers, as a screen reader says them.
std::string Told(const MatchTale& tale, bool isHome) {
    const MatchSide& side = isHome ? tale.home : tale.away;
    std::string told = fmt::format("{} {}", side.name, side.goals + side.penalties);
    for (const ScorerLine& scorer : ScorersOf(tale, isHome))
        told += fmt::format(", {} {}", LastName(scorer.name),
                            fmt::join(scorer.minutes | std::views::transform(BattleTime::Text), " "));
    return told;
}

void Drop(const Text& number) {
    Move(number, From(Point{0, -15}), 0.25).With(Ease::Linear).Play();
    Scale(number, From(1.5), 0.25).Play();
}

// Counts a score up, goal by goal.
void CountUp(const Text& text, int from, int to) {
    Motion motion(text);
    // The number is captured by value because the steps run after the loop has ended. From 2 to 4,
    // the text shows 3, and 4 a quarter of a second later.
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
    constexpr int MostMinutes = 3;
    // Five goals leave two over, so three minutes and an ellipsis are shown; three goals leave
    // none.
    int more = int(scorer.minutes.size()) - MostMinutes;
    auto shown = scorer.minutes | std::views::take(MostMinutes) | std::views::transform(BattleTime::Text);
    std::string minutes = fmt::format("{}", fmt::join(shown, " "));
    if (more > 0) minutes += " …";
    Set("name", LastName(scorer.name));
    Set("face", scorer.face);
    Set("minutes", minutes);
    Set("own", scorer.own);
}

void MatchStory::Show(MatchTale tale) {
    // Has to come before the new tale is moved in, because the steps made by Celebrate hold
    // references to goals in `_tale`.
    _telling.Kill();
    _tellMinute = {}; // the last listener belongs to another match
    _tale = std::move(tale);
    homeTeamName.SetText(_tale.home.name);
    awayTeamName.SetText(_tale.away.name);
    homeTeamIcon.SetPicture(_tale.home.icon);
    awayTeamIcon.SetPicture(_tale.away.icon);
    homeTeamCoachName.SetText(_tale.home.coach);
    awayTeamCoachName.SetText(_tale.away.coach);
    Set("ground", _tale.ground);
    Set("own", _tale.own);
    Set("result", "");
    Set("length", _tale.minutes);
    Set("goals", _tale.home.goals + _tale.away.goals);
    field.Set("home", _tale.home.icon);
    field.Set("away", _tale.away.icon);
    field.Set("joy", 0.0);
    goalCard.SetActive(false);
    flash.SetAlpha(0);
    homeGoalPlayers.SetData(ScorersOf(_tale, true)); // fills them now, so that their place is kept free
    awayGoalPlayers.SetData(ScorersOf(_tale, false));
    Set("lines", int(std::max(homeGoalPlayers.Count(), awayGoalPlayers.Count())));
    // ShowMinute places the ball by `_goals`, so the known goals are counted first.
    Score(size_t(_tale.known));
    ShowMinute(_tale.from);
}

void MatchStory::Play(std::function<void(int minute)> minute, std::function<void()> end, double after) {
    _tellMinute = std::move(minute);
    // Two goals stop the clock for 0.5 s each, because 1.3 / 2 = 0.65 is over the limit; four
    // goals get 0.325 s each. The max avoids a division by zero when no goal is left to tell.
    double joy = std::min(LongestJoy, AllJoy / double(std::max<size_t>(_tale.goals.size() - _goals, 1)));
    Motion motion(*this);
    motion.Pause(after).Call([] { AudioManager::Instance().PlaySound(SoundId::KICK_OFF); });
    int now = _tale.from;
    for (size_t i = _goals; i < _tale.goals.size(); ++i) {
        // Keeps the clock from running backwards or past the end: a goal at 93 in a tale of 90
        // minutes falls when the clock reaches 90.
        int next = std::clamp(_tale.goals[i].minute, now, _tale.minutes);
        motion.Append(Clock(now, next)).Call([this, i] {
            Score(i + 1);
            Drop(_tale.goals[i].isHome ? homeScoreText : awayScoreText);
            ShowScorer(_tale.goals[i]);
            bool isAgainst = !_tale.own.empty() && _tale.goals[i].isHome != (_tale.own == "home");
            AudioManager::Instance().PlaySound(isAgainst ? SoundId::GROAN : SoundId::GOAL);
        });
        motion.Append(Celebrate(_tale.goals[i], joy));
        now = next;
    }
    motion.Append(Clock(now, _tale.minutes)).Call([this, end = std::move(end)] {
        homeScoreText.SetText(_tale.home.goals); // includes goals without a known scorer
        awayScoreText.SetText(_tale.away.goals);
        goalCard.SetActive(false);
        // With penalties the result stays empty for now, and AddPenalties shows it.
        if (_tale.home.penalties + _tale.away.penalties == 0) ShowResult();
        if (end) end();
    });
    _telling = motion.Play();
}

Motion MatchStory::Clock(int from, int to) {
    // Each stretch gets its share of the 1.9 s: from 0 to 45 of 90 minutes takes 0.95 s. The last
    // minute of the tale has to be later than its first.
    return Count(*this, from, to, Run * (to - from) / (_tale.minutes - _tale.from),
                 [this](double minute) { ShowMinute(minute); })
        .With(Ease::Linear);
}

Motion MatchStory::Celebrate(const MatchGoal& goal, double seconds) {
    return Count(field, 0, 1, seconds,
                 [this, &goal](double joy) {
                     field.Set("homeJoy", goal.isHome);
                     // At 1 the value falls back to 0, so that no celebration is left on the field
                     // when the clock goes on.
                     field.Set("joy", joy < 1 ? joy : 0);
                     ShowBall(BallAfter(goal, joy));
                 })
        .With(Ease::Linear);
}

void MatchStory::ShowMinute(double minute) {
    Set("minute", minute);
    ShowBall(BallAt(_tale, minute, _goals));
    // The minute arrives in fractions, so the clock text, the own footballer and the listener are
    // only touched when the whole minute changes.
    if (int whole = ToInt(minute); std::exchange(_minute, whole) != whole) {
        clockText.SetText(BattleTime::Text(whole));
        bool isThere = !_tale.own.empty() && whole >= _tale.ownMan.from && whole < _tale.ownMan.to;
        Point place = _tale.ownMan.place;
        // -1 means that he is not on the pitch. His place is seen from his own goal, so it is
        // mirrored for the away side: 0.2 becomes 0.8.
        field.Set("ownX", !isThere ? -1 : _tale.own == "home" ? place.x : 1 - place.x);
        field.Set("ownY", place.y);
        if (_tellMinute) _tellMinute(whole);
    }
}

void MatchStory::ShowBall(Point ball) const {
    field.Set("ballX", ball.x);
    field.Set("ballY", ball.y);
}

void MatchStory::Score(size_t goals) {
    _goals = goals;
    auto home = std::count_if(_tale.goals.begin(), _tale.goals.begin() + int(goals), [](auto& g) { return g.isHome; });
    homeScoreText.SetText(home);
    awayScoreText.SetText(int(goals) - home);
}

// Slides the scorer's card in from his side of the pitch. It fades after a moment.
void MatchStory::ShowScorer(const MatchGoal& goal) {
    constexpr double Entry = 0.12, Stay = 0.7, Leave = 0.1;
    // Goals can follow each other faster than a card fades, and the old fade would then hide the
    // new card.
    Tween::KillAll(goalCard);
    for (const auto& [name, value] : {std::pair("name", goal.scorer), std::pair("face", goal.face)})
        goalCard.Set(name, value);
    for (const View& colored : {goalCard, flash}) colored.Set("isHome", goal.isHome);
    goalCard.Set("own", goal.own);
    goalCard.Set("minute", BattleTime::Text(goal.minute));
    goalCard.SetActive(true);
    goalCard.SetAlpha(1);
    Move(goalCard, From(Point{goal.isHome ? -400. : 400., 0}), Entry).Play();
    Fade(goalCard, 0, Leave).After(Stay).Play();
    Flash();
}

// Lights up the pitch, weakly and never three times within a second, because that can make people ill.
void MatchStory::Flash() {
    constexpr double Glow = 0.35, Apart = 0.5;
    // Needs the namespace, because `Clock` alone means the method in here.
    double now = engine::Clock::Time();
    // After a flash at 10.0 s, a goal at 10.3 s gets none, and `_lastFlash` stays at 10.0.
    if (now < _lastFlash + Apart) return;
    _lastFlash = now;
    Fade(flash, From(Glow), 0.4).Play();
}

void MatchStory::ShowResult() {
    Set("shootout", _tale.home.penalties + _tale.away.penalties > 0);
    Set("told", Told(_tale, true) + ". " + Told(_tale, false));
    Set("result", _tale.result.empty() ? "over" : _tale.result);
}

void MatchStory::AddPenalties() {
    ShowResult();
    // Both sides count at the same time, starting from the goals of normal play, so the match has
    // to be told to its end first.
    CountUp(homeScoreText, _tale.home.goals, _tale.home.goals + _tale.home.penalties);
    CountUp(awayScoreText, _tale.away.goals, _tale.away.goals + _tale.away.penalties);
}

} // namespace Kickvale
