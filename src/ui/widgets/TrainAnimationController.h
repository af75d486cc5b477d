#pragma once

#include "screen/Clips.h"
#include "screen/Presence.h"

namespace Kickvale {

// Plays the training animation of a view for as long as it is shown.
class TrainAnimationController {
public:
    explicit TrainAnimationController(const engine::View& animator)
        : _presence(animator, [animator](bool isThere) {
              PlayClip(animator, isThere ? engine::Clip::Train : engine::Clip::Idle);
          }) {}

private:
    engine::Presence _presence;
};

} // namespace Kickvale
