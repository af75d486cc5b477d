#pragma once

#include "screen/Presence.h"
#include "screen/Tween.h"

#include <deque>

namespace Kickvale {

// Types line after line into one text, with a pause between them.
class TalkDialog {
public:
    explicit TalkDialog(engine::Text contentText);

    // `duration` is the time for ten letters. `completeCb` runs after the last line.
    engine::Tween ShowText(std::vector<std::string> strs, double duration, std::function<void()> completeCb);

private:
    engine::Tween DoText();
    void Stop();

    engine::Text ContentText;
    std::deque<std::string> _contentList;
    double _duration = 1;
    std::function<void()> _completeCb;
    engine::Tween _typing;
    engine::Presence _presence;
};

} // namespace Kickvale
