/*
 * Leads the sheet of a match through its states: Show() fills it and waits, KickOff() plays the
 * story, FullTime() puts a shoot-out in between if there is one, and ShowRatings() ends with the
 * rated squads. SkipAhead() shortens the stage that is running. _state lets KickOff() work once
 * after a Show(), so a second call does nothing.
 */
#include "ui/widgets/MatchSheet.h"

namespace Kickvale {

using namespace engine;

void FiguresRow::Show(const std::array<SideFigures, 2>& sides, int) {
    figures.SetData(sides[0], sides[1]);
    figures.Play();
}

MatchSheet::MatchSheet(const Layout& page)
    : _page(page), titleText(page, "titleText"), noteText(page, "noteText"), flyScoreText(page, "flyScoreText"),
      homeInfo(page, "homeInfo"), awayInfo(page, "awayInfo"), skipBtn(page, "skipBtn"), testBtn(page, "testBtn"),
      testData(page, "testData"), story(page, "story"), squads(page, "squads"), shootoutPanel(page, "shootoutPanel") {
    skipBtn.OnClick([this] { SkipAhead(); });
    testBtn.OnClick([this] { testData.SetActive(!testData.IsActive()); });
}

void MatchSheet::Show(MatchReport report) {
    _report = std::move(report);
    // Works on the sheet's own copy, before the story and the squads take their names from it.
    TellApart(_report);
    _state = State::Waiting;
    _page.Set("competition", _report.competition);
    _page.Set("isFinal", _report.isFinal);
    titleText.SetText(_report.title);
    noteText.SetText(_report.note);
    homeInfo.SetText(_report.strengths[0]);
    awayInfo.SetText(_report.strengths[1]);
    testBtn.SetActive(!_report.strengths[0].empty());
    testData.SetActive(false);
    shootoutPanel.SetActive(false);
    flyScoreText.SetActive(false);
    skipBtn.SetActive(true);
    story.Show(_report.tale);
    squads.SetData(_report.lineups);
}

void MatchSheet::KickOff(double after) {
    if (_state != State::Waiting) return;
    _state = State::Told;
    story.Play(
        [this](int minute) {
            if (onMinute) onMinute(minute);
        },
        [this] { FullTime(); }, after);
}

void MatchSheet::Leave() {
    story.Stop();
    _pressPause.Kill();
    // In this state KickOff() does nothing until Show() sets up the next match.
    _state = State::Empty;
}

void MatchSheet::FullTime() {
    if (!_report.shootout) return ShowRatings();
    shootoutPanel.SetActive(true);
    shootoutPanel.SetData(*_report.shootout);
    shootoutPanel.Play();
}

void MatchSheet::ShowRatings() {
    _state = State::Over;
    skipBtn.SetActive(false);
    std::vector<decltype(squads)::Item> lines(_report.ratedSquads.begin(), _report.ratedSquads.end());
    if (_report.figures) lines.insert(lines.begin(), *_report.figures);
    squads.UpdateData(std::move(lines));
    IgnorePressesBriefly();
    if (onWhistle) onWhistle(); // may change the height of the list, so it comes before Reveal
    auto isOwn = [](const SheetLine& line) { return line.home.own || line.away.own; };
    auto own = std::ranges::find_if(_report.ratedSquads, isOwn); // the player's footballer; a coach has none
    squads.Reveal(own != _report.ratedSquads.end() ? int(own - _report.ratedSquads.begin()) : 0);
}

// Ignores presses for a moment after the final whistle, because they were meant to skip the match, not its result.
void MatchSheet::IgnorePressesBriefly() {
    constexpr double Glance = 0.7;
    _pressPause = Motion(_page).Pause(Glance).Play();
}

// Returns whether the press was used; false means that there was nothing left to skip. A press
// during the pause counts as used. While the shoot-out cannot be closed yet, a press finishes it,
// and a later one closes it.
bool MatchSheet::SkipAhead() {
    if (_pressPause.IsRunning()) return true;
    KickOff(); // pressed before the match began
    if (story.IsPlaying()) {
        story.Finish();
        _pressPause.Kill(); // a press that skips the match needs no pause after it
    } else if (!shootoutPanel.IsActive()) return false;
    else if (shootoutPanel.CanClose()) CloseShootout();
    else shootoutPanel.Finish();
    return true;
}

// Closes the shoot-out. Its score flies to the scoreboard, where it is added.
void MatchSheet::CloseShootout() {
    constexpr double Time = 0.4;
    flyScoreText.SetText(shootoutPanel.shootoutScore.GetText());
    flyScoreText.SetActive(true);
    flyScoreText.SetAlpha(1);
    flyScoreText.MoveTo(shootoutPanel.shootoutScore.Center());
    // An offset, not a distance: with the scoreboard at y 100, the flying score at 400 and its
    // present offset 250, it is 100 - 400 + 250 = -50. It is measured before ShowRatings(), where
    // onWhistle may change the layout.
    Point way{0, story.homeScoreText.Center().y - flyScoreText.Center().y + flyScoreText.Offset().y};
    ShowRatings();
    shootoutPanel.SetActive(false);
    // The fade starts at 0.25 and takes 0.15, so it ends with the flight at 0.4; only then are the
    // penalties added to the scoreboard.
    Move(flyScoreText, way, Time)
        .Join(Fade(flyScoreText, 0, 0.15).After(0.25))
        .Call([this] {
            flyScoreText.SetActive(false);
            story.AddPenalties();
        })
        .Play();
}

} // namespace Kickvale
