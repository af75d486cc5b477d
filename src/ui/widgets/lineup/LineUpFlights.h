#pragma once

#include "screen/Tween.h"
#include "ui/widgets/lineup/LineUpBoard.h"

namespace Kickvale {

// A card on its way to its man's place.
struct CardFlight {
    int player = 0;
    engine::Point from = {};
};

// The cards that move over the board: the one that the player holds, and those that fly to the places of their men.
class LineUpFlights {
public:
    LineUpFlights(const engine::Layout& editor, const LineUpSheet& sheet, LineUpBoard& board);

    void Begin(const CardFlight& one, const CardFlight& two = {});
    void End();  // shows the cards in their places
    void Stop(); // does not show anything any more: the match behind the cards may be over

    bool IsFlying(int player) const; // his place looks empty until his card arrives

    FormationPlayer held;

private:
    engine::Motion Fly(const FormationPlayer& card, const CardFlight& flight);

    const LineUpSheet& _sheet;
    LineUpBoard& _board;
    FormationPlayer other;
    std::vector<int> _flying;
    engine::Tween _motion;
};

} // namespace Kickvale
