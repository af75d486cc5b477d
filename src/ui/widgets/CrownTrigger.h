#pragma once

#include "engine/screen/Tween.h"

namespace Kickvale {

// Sets a crown on the badge of the continental cup. The long form darkens the rest first and has something to say.
class CrownTrigger {
public:
    struct Views {
        engine::View Crown;
        engine::Text dialog;     // in its bubble
        engine::View background; // a Spotlight over the screen
    };
    explicit CrownTrigger(Views views) : _views(std::move(views)) {}

    void Play(bool isFirst, std::function<void()> endCallback = {});

private:
    void Finished(bool isFirst, std::function<void()> endCallback);

    Views _views;
    engine::Tween _reveal;
};

} // namespace Kickvale
