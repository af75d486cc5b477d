/*
 * Works through a queue of lines: DoText types the front line, removes it, and after a pause calls
 * itself for the next. `_typing` holds the motion of the current line, so Stop can end the talk at
 * any point.
 */
#include "ui/widgets/TalkDialog.h"

#include "ui/common/AudioManager.h"
#include "data/constants/SoundId.h"

namespace Kickvale {

using namespace engine;

namespace {

constexpr double Pause = 1;

} // namespace

TalkDialog::TalkDialog(Text contentText)
    : ContentText(contentText), _presence(contentText, [this](bool isThere) {
          if (!isThere) Stop();
      }) {}

// Also stops the typing sound, which would go on without end.
void TalkDialog::Stop() {
    // Without this check, Stop would also silence the same sound when something else is playing
    // it.
    if (!_typing.IsRunning()) return;
    _typing.Kill();
    AudioManager::Instance().StopSound(SoundId::TUTORIAL_TEXT);
}

Tween TalkDialog::ShowText(std::vector<std::string> strs, double duration, std::function<void()> completeCb) {
    Stop();
    ContentText.SetActive(true);
    _contentList.assign(strs.begin(), strs.end());
    _duration = duration;
    _completeCb = std::move(completeCb);
    return DoText();
}

Tween TalkDialog::DoText() {
    if (_contentList.empty()) return {};
    ContentText.SetText("");
    // With a `duration` of 0.5, a line of 25 letters takes 0.5 * 25 / 10 = 1.25 s.
    const std::string& line = _contentList.front();
    Motion typing;
    typing.Call([] { AudioManager::Instance().PlaySound(SoundId::TUTORIAL_TEXT, true); })
        .Append(TypeText(ContentText, line, _duration * CountLetters(line) / 10))
        .Call([this] {
            AudioManager::Instance().StopSound(SoundId::TUTORIAL_TEXT);
            _contentList.pop_front();
            if (_contentList.empty() && _completeCb) _completeCb();
        });
    // Decided before the typing starts, while the current line is still in the queue, so more than
    // one means that another follows.
    if (_contentList.size() > 1) typing.Pause(Pause).Call([this] { DoText(); });
    // The caller gets the motion of this line only; later lines store theirs in `_typing`.
    return _typing = typing.Play();
}

} // namespace Kickvale
