#pragma once

#include "engine/Frame.h"
#include "screen/View.h"

namespace Kickvale {

// The red dot that marks something new. When it is switched on it jumps once, as soon as the player sees it.
class RedPointTrigger {
public:
    explicit RedPointTrigger(const engine::View& dot) : _dot(dot) {}

    void Play(bool t);

private:
    void Update();

    engine::View _dot;
    bool flag = false, canPlay = false;
    engine::FrameHook _update{engine::Phase::Updates, [this] { Update(); }};
};

} // namespace Kickvale
