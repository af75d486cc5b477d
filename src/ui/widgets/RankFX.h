#pragma once

#include "engine/Frame.h"
#include "screen/Layout.h"
#include "screen/Tween.h"

namespace Kickvale {

// Lets the arrow beside a changed rank pulse while the rank is written in white: in all rows but the player's own.
class RankFX {
public:
    RankFX(engine::Text rank, const engine::View& up, const engine::View& down) : rank(rank), up(up), down(down) {}

    void Show();

private:
    engine::Text rank;
    engine::View up, down, _arrow; // _arrow is the one that pulses now
    engine::Tween sequence;
    engine::FrameHook _update{engine::Phase::Updates, [this] {
                                  if (rank.IsOnScreen()) Show();
                              }};
};

} // namespace Kickvale
