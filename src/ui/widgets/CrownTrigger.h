#pragma once

#include "screen/Tween.h"

namespace Kickvale {

// Puts a crown on the badge of the continental cup. The first time it also darkens everything else and shows a speech
// bubble.
class CrownTrigger {
public:
    struct Views {
        engine::View Crown;
        engine::Text dialog;     // the text in the speech bubble
        engine::View background; // a Spotlight that covers the screen
    };
    explicit CrownTrigger(Views views) : _views(std::move(views)) {}

    void Play(bool isFirst, std::function<void()> endCallback = {});

private:
    void Finished(bool isFirst, std::function<void()> endCallback);

    Views _views;
    engine::Tween _reveal;
};

} // namespace Kickvale
