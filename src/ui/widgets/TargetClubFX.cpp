/*
 * Runs the talk as one motion at a time, held in `sequence`. Both steps call Prepare first, which
 * ends the old motion and resets the views, then type their words through Speak. The first step
 * types the description and the target; the second types the lecture and, if it is the last, goes
 * on to Conclude. Only Conclude enables the close button, so until then touches go to `hidden`.
 */
#include "ui/widgets/TargetClubFX.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/constants/SoundId.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

using namespace engine;

TargetClubFX::TargetClubFX(Views views)
    : _views(std::move(views)), _presence(_views.desText, [this](bool isThere) {
          // The typing sound loops, so killing the motion alone would leave it playing: the call
          // that stops it would no longer run.
          if (isThere || !sequence.IsRunning()) return;
          sequence.Kill();
          AudioManager::Instance().StopSound(SoundId::TUTORIAL_TEXT);
      }) {}

void TargetClubFX::Prepare(bool isLarge) {
    sequence.Kill();
    _views.desText.SetText("");
    _views.targetText.SetText("");
    _views.targetText.Set("large", isLarge);
    _views.targetText.SetScale(1);
    _views.closeBtn.SetText(Lang::Get(LangID::Continuous));
    // Disabled as well as transparent, so that an unseen button takes no touch.
    _views.closeBtn.SetInteractable(false);
    _views.closeBtn.SetAlpha(0);
    _views.hidden.SetInteractable(true);
}

Motion TargetClubFX::Speak(Text text, std::string words, double duration, std::string_view cue, bool loop) const {
    return Motion()
        .Call([=] { AudioManager::Instance().PlaySound(cue, loop); })
        .Append(TypeText(text, std::move(words), duration));
}

void TargetClubFX::FirstDialogAnimation(std::string des, std::string tar, double delay) {
    Prepare(false);
    _views.targetText.SetAlpha(1);
    _views.targetText.SetColor("#FFFFFF");
    // One looping sound covers both texts, 0.5 s and 0.7 s, and stops after the second.
    sequence = Speak(_views.desText, std::move(des), 0.5, SoundId::TUTORIAL_TEXT, true)
                   .Append(TypeText(_views.targetText, std::move(tar), 0.7))
                   .Call([] { AudioManager::Instance().StopSound(SoundId::TUTORIAL_TEXT); })
                   .After(delay)
                   .Play();
}

void TargetClubFX::SecondDialogAnimation(std::string des, std::string tar, double delay, std::string lect,
                                         bool isLast) {
    Prepare(true);
    _views.targetText.SetAlpha(0);
    _views.lectureText.SetText("");
    sequence = Speak(_views.lectureText, std::move(lect), 1, SoundId::SPEAK, false)
                   .Call([this, des, tar, isLast] {
                       // `des` and `tar` are captured as copies, because this runs long after the
                       // method has returned. Without `isLast` the talk ends here, with the close
                       // button still disabled.
                       AudioManager::Instance().StopSound(SoundId::SPEAK);
                       if (isLast) Conclude(des, tar);
                   })
                   .After(delay)
                   .Play();
}

bool TargetClubFX::Skip() {
    if (!sequence.IsRunning()) return false;
    while (sequence.IsRunning()) sequence.Complete(); // the last words start another motion
    return true;
}

// Shows the target in large letters, then the button that closes the screen.
void TargetClubFX::Conclude(const std::string& des, const std::string& tar) {
    // The target shrinks from triple to normal size in 0.2 s. The button begins to fade in at 0.5
    // s, when the target has already landed.
    Motion drop;
    drop.Call([this, tar] {
            _views.targetText.SetText(tar);
            _views.targetText.SetColor("#00FF00");
            _views.targetText.SetAlpha(1);
            AudioManager::Instance().PlaySound(SoundId::NEXT_WEEK);
            // The two buttons swap roles in the same step, so a touch no longer leads onwards but
            // can close the screen.
            _views.closeBtn.SetInteractable(true);
            _views.hidden.SetInteractable(false);
        })
        .Append(Count(_views.targetText, 3, 1, 0.2, [text = _views.targetText](double size) { text.SetScale(size); }))
        .Insert(0.5, Fade(_views.closeBtn, 1, 0.2));
    sequence = Speak(_views.desText, des, 0.5, SoundId::TUTORIAL_TEXT, true)
                   .Call([] { AudioManager::Instance().StopSound(SoundId::TUTORIAL_TEXT); })
                   .Pause(0.2)
                   .Append(drop)
                   .Play();
}

} // namespace Kickvale
