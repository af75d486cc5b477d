#include "ui/widgets/RankFX.h"

namespace Kickvale {

using namespace engine;

void RankFX::Show() {
    bool isWhite = rank.Color() == "#ffffff";
    if (isWhite && isShowing) return;
    sequence.Kill();
    up.SetScale(1);
    down.SetScale(1);
    if (isWhite) {
        const View& arrow = up.IsActive() ? up : down;
        sequence = Scale(arrow, 1.4, 0.5).Append(Scale(arrow, 1, 0.5)).Pause(0.5).Loop().Play();
    }
    isShowing = isWhite;
}

} // namespace Kickvale
