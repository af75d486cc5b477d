#pragma once

#include "ui/widgets/FixtureView.h"

#include <algorithm>
#include <vector>

namespace Kickvale {

// The player's match, above the other matches of its round.
class OwnMatch : public engine::Layout {
public:
    using Layout::Layout;

    // Moves his match out of `round` into this card. Hides the card and returns false if there is none.
    bool TakeFrom(std::vector<FixtureLine>& round) {
        auto own = std::ranges::find_if(round, [](const FixtureLine& match) { return !match.own.empty(); });
        SetActive(own != round.end());
        if (own == round.end()) return false;
        Show(*own);
        round.erase(own);
        return true;
    }

    void Show(const FixtureLine& match) const {
        _sides.Show(match);
        Set("score", match.score);
        Set("played", match.played);
        Set("shootout", match.shootout);
        Set("result", match.winner.empty() ? "" : match.winner == match.own ? "won" : "lost");
    }

private:
    MatchSides _sides{*this};
};

} // namespace Kickvale
