#include "ui/widgets/lineup/LineUpSheet.h"

#include <algorithm>

namespace Kickvale {

// The most tired man comes first, because changes may run out at half time. Injured men are replaced only then.
// A man stays when nobody on the bench is stronger today.
LineUp LineUpSheet::WithoutTiredMen() const {
    bool isHalfTime = lineUp.GetChangesLeft() != LineUp::AnyNumber;
    std::vector<std::pair<double, int>> tired; // stamina, slot
    AutoFormationMaker::Candidates fresh;
    for (auto [slot, player] : lineUp.GetSlots()) {
        FootballerCard man = card(player, 0);
        bool isHurt = !man.trouble.empty();
        if (isHurt ? isHalfTime : !man.tiredness.empty()) tired.emplace_back(isHurt ? 0 : man.hp, slot);
    }
    for (int player : lineUp.GetBench()) {
        FootballerCard man = card(player, 0);
        if (man.IsFit())
            fresh.push_back({player, man.line, [=, this](int position) { return card(player, position).score; }});
    }
    std::ranges::sort(tired);
    LineUp side = lineUp;
    for (auto [stamina, slot] : tired) {
        int position = side.GetPosition(slot);
        int player = AutoFormationMaker::GetOnePositionTopPlayer(position, fresh, side.GetSlots());
        if (player != 0 && card(player, position).scoreToday > card(side.GetPlayer(slot), position).scoreToday)
            side.Move(player, slot);
    }
    return side;
}

LineUp LineUpSheet::Best() const {
    LineUp best = lineUp;
    best.SetFormation(best.GetFormationId());
    return best;
}

} // namespace Kickvale
