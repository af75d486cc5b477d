/*
 * Replays a shoot-out from a timetable that is built in advance. SetData must come first: it fills
 * both sides and clears the score, and Play then schedules a run-up and a result for each kick.
 * Those callbacks carry only the kick's number and look the rest up in `_shootout`, while `_shown`
 * counts the goals seen so far. One tween, `_replay`, spans the whole timetable and decides when
 * the panel can close.
 */
#include "ui/widgets/ShootoutPanel.h"

#include "data/constants/SoundId.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/PlayerItem.h"

#include <fmt/format.h>

namespace Kickvale {

using namespace engine;

namespace {

constexpr double ShowTime = 0.2;
constexpr double KickTime = 0.4; // from the run-up until the result is known

// The wait before a kick. It depends on the result of the last one.
double GetNextShootOutGoalTime(const Penalty* last) { return !last ? 1.5 : last->result == 1 ? 0.8 : 0.4; }

double LengthOf(const Penalty& kick) { return kick.result == 1 ? ShowTime : 0.6; }

} // namespace

void ShootPlayerItem::Show(const Penalty& kick, int) {
    _result = kick.result;
    roleText.SetText(kick.position);
    face.SetPicture(kick.face);
    nameText.SetText(LastName(kick.name));
    goalImage.SetActive(false);
    loseGoalImage.SetActive(false);
}

double ShootPlayerItem::GoalIconFlyIn() {
    // Relies on Show having stored the result and hidden both marks.
    const View& mark = _result == 1 ? goalImage : loseGoalImage;
    mark.SetActive(true);
    Fade(mark, From(0), ShowTime).With(Ease::Linear).Join(Scale(mark, From(3), ShowTime).With(Ease::Linear)).Play();
    return ShowTime;
}

const Penalty* ShootoutPanel::KickAt(size_t kick) const {
    // Even numbers are home kicks and odd ones away kicks: kick 5 is the third of the away side.
    const std::vector<Penalty>& side = _shootout.kicks[kick % 2];
    return kick / 2 < side.size() ? &side[kick / 2] : nullptr;
}

void ShootoutPanel::SetData(Shootout shootout) {
    // The old replay must end before the data changes, because its callbacks would look up their
    // kicks in the new shoot-out.
    _replay.Kill();
    _shootout = std::move(shootout);
    shootoutHomeClubName.SetText(_shootout.names[0]);
    shootoutAwayClubName.SetText(_shootout.names[1]);
    shootoutHomeClubIcon.SetPicture(_shootout.icons[0]);
    shootoutAwayClubIcon.SetPicture(_shootout.icons[1]);
    homeShootPlayer.SetData(_shootout.kicks[0]);
    awayShootPlayer.SetData(_shootout.kicks[1]);
    Set("ground", _shootout.ground);
    goal.Set("side", _shootout.icons[0]);
    goal.Set("progress", 0.0);
    _shown = {};
    UpdateShootOutScore();
}

void ShootoutPanel::Play() {
    constexpr double Entry = 0.5, Aside = 300, Above = 120;
    auto enter = [](const View& part, Point from) {
        return Fade(part, From(0), Entry).With(Ease::Linear).Join(Move(part, From(from), Entry).With(Ease::Linear));
    };
    Motion motion = Fade(backGround, From(0), Entry);
    motion.Join(enter(scorePanel, {0, -Above})).Join(enter(homePanel, {-Aside, 0})).Join(enter(awayPanel, {Aside, 0}));
    double at = Entry;
    const Penalty* last = nullptr;
    for (size_t kick = 0; const Penalty* next = KickAt(kick); ++kick) { // ends at the first missing taker
        if (next->result == 0) break;
        at += GetNextShootOutGoalTime(last);
        // The first kick falls at 0.5 + 1.5 = 2.0 s, with its run-up at 1.6. A goal (0.2 + 0.8)
        // and a miss (0.6 + 0.4) both put the next kick 1 s later, so a run-up does not begin
        // before the last mark has landed.
        motion.CallAt(at - KickTime, [this, kick] { RunUp(kick); });
        motion.CallAt(at, [this, kick] { TakeKick(kick); });
        at += LengthOf(*next);
        last = next;
    }
    motion.CallAt(at, [this] {
        // The closing score comes from the data and replaces the one counted kick by kick.
        _shown = _shootout.goals;
        UpdateShootOutScore();
        Scale(shootoutScore, 1.5, 0.25).Append(Scale(shootoutScore, 1, 0.25)).After(0.5).Play();
    });
    // An empty call that keeps the replay running one second longer. The score's pulse is a motion
    // of its own and takes just that long: 0.5 + 0.25 + 0.25.
    motion.CallAt(at + 1, [] {});
    _replay = motion.Play();
}

void ShootoutPanel::RunUp(size_t kick) {
    goal.Set("side", _shootout.icons[kick % 2]);
    goal.Set("kick", int(kick));
    goal.Set("scored", KickAt(kick)->result == 1);
    Count(goal, 0, 1, KickTime, [this](double progress) { goal.Set("progress", progress); }).With(Ease::Linear).Play();
}

void ShootoutPanel::TakeKick(size_t kick) {
    (kick % 2 == 0 ? homeShootPlayer : awayShootPlayer)[kick / 2].GoalIconFlyIn();
    // Not null here, since Play schedules only kicks that it has found.
    bool scored = KickAt(kick)->result == 1;
    AudioManager::Instance().PlaySound(scored ? SoundId::GOAL : SoundId::GROAN);
    if (!scored) return;
    ++_shown[kick % 2];
    UpdateShootOutScore();
}

void ShootoutPanel::UpdateShootOutScore() { shootoutScore.SetText(fmt::format("{} : {}", _shown[0], _shown[1])); }

} // namespace Kickvale
