#pragma once

#include "screen/Layout.h"
#include "screen/Tween.h"

namespace Kickvale {

// "Half-time" slides over the pitch from both sides, and then becomes the title above the figures.
class BattleHalfTopFX {
public:
    explicit BattleHalfTopFX(const engine::Layout& screen);

    void Init(); // hides what Play brings

    // Calls `showRatings` when the text has become the title, and `playNumbers` a moment later.
    void Play(std::function<void()> showRatings, std::function<void()> playNumbers);

    void Quit(); // leaves only the title, and calls nothing more

private:
    static constexpr double showTime = 0.5;

    engine::View titleBack, expressionImg, expressionText, expressionCopy, homePlayerText, awayPlayerText;
    engine::Tween _sequence;
};

} // namespace Kickvale
