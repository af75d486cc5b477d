/*
 * Runs the animation in two parts. Play resets the views, closes the hole in the background around
 * the crown and then shows the crown; Finished plays a sound and, the first time, brings in the
 * speech bubble and lifts the darkness. Both parts keep their motion in _reveal, so a new Play
 * stops whichever is running. The endCallback is handed from one part to the other.
 */
#include "ui/widgets/CrownTrigger.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/constants/SoundId.h"
#include "screen/Clips.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

using namespace engine;

void CrownTrigger::Play(bool isFirst, std::function<void()> endCallback) {
    constexpr double Wide = 1500, Narrow = 200, Slowly = 0.5, Quickly = 0.1, Wait = 0.2, Landing = 0.25;
    // Stopped before the views are reset, or the old motion could go on changing them.
    _reveal.Kill();
    _views.Crown.SetActive(false);
    PlayClip(_views.dialog, Clip::Idle); // undoes the last animation
    _views.dialog.SetActive(false);
    _views.background.SetActive(isFirst);
    // Finished has faded it to 0 if a first showing ran before.
    _views.background.SetAlpha(1);
    Point center = _views.Crown.Center();
    _views.background.Set("centerX", center.x);
    _views.background.Set("centerY", center.y);
    auto close = [hole = _views.background](double radius) { hole.Set("radius", radius); };
    // With the background hidden this still serves as a delay: the crown comes after 0.1 + 0.2
    // seconds, or after 0.5 + 0.2 the first time.
    _reveal = Count(_views.Crown.Parent(), Wide, Narrow, isFirst ? Slowly : Quickly, close)
                  .Pause(Wait)
                  .Call([crown = _views.Crown] {
                      crown.SetActive(true);
                      PlayClip(crown, Clip::Crown);
                  })
                  .Pause(Landing)
                  .Call([=, this] { Finished(isFirst, endCallback); })
                  .Play();
}

void CrownTrigger::Finished(bool isFirst, std::function<void()> endCallback) {
    constexpr double Wait = 0.3, Lift = 1, Appear = 0.3, Small = 0.5, Step = 50, Stay = 4;
    AudioManager::Instance().PlaySound(SoundId::CROWN_POPUP);
    if (!isFirst) {
        if (endCallback) endCallback();
        return;
    }
    const View& bubble = _views.dialog;
    _views.dialog.SetText(Lang::Get(LangID::ChampionsLeagueBeginContent));
    _reveal = Motion(_views.Crown)
                  .Pause(Wait)
                  .Call([bubble] {
                      bubble.SetActive(true);
                      AudioManager::Instance().PlaySound(SoundId::TIPS_POPUP);
                  })
                  .Append(Fade(bubble, From(0), Appear))
                  .Join(Scale(bubble, From(Small), Appear))
                  .Join(Move(bubble, From(Point{0, Step}), Appear))
                  .Call([endCallback] {
                      // Comes when the bubble has appeared, so the caller goes on while the bubble
                      // stays and fades.
                      if (endCallback) endCallback();
                  })
                  .Insert(Wait, Fade(_views.background, 0, Lift))
                  .Call([background = _views.background] { background.SetActive(false); })
                  .Pause(Stay)
                  .Append(Fade(bubble, 0, Appear))
                  .Call([bubble] { bubble.SetActive(false); })
                  .Play();
}

} // namespace Kickvale
