#pragma once

#include "engine/core/Frame.h"
#include "engine/screen/Presence.h"
#include "engine/screen/Tween.h"

namespace Kickvale {

// Lets the arrow beside a changed rank beat while the rank is written in white.
class RankFX {
public:
    RankFX(engine::Text rank, const engine::View& up, const engine::View& down) : rank(rank), up(up), down(down) {}

    void Show();

private:
    engine::Text rank;
    engine::View up, down;
    engine::Tween sequence;
    bool isShowing = false;
    engine::Presence _presence{rank, [this](bool) { isShowing = false; }};
    engine::FrameHook _update{engine::Phase::Updates, [this] {
                                  if (rank.IsOnScreen()) Show();
                              }};
};

} // namespace Kickvale
