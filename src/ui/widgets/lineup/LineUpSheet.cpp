#include "ui/widgets/lineup/LineUpSheet.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

int LineUpSheet::GetStrength() const {
    constexpr int Men = 11;
    double sum = 0;
    for (auto [slot, player] : Playing())
        if (player != 0 && !lineUp.IsSentOff(player)) sum += CardIn(player, slot).scoreToday;
    return static_cast<int>(std::lround(sum / Men));
}

int LineUpSheet::GetStandIn(int slot) const {
    FormationSlots playing = Playing();
    auto man = playing.find(slot);
    return man == playing.end() || man->second == lineUp.GetPlayer(slot) ? 0 : man->second;
}

int LineUpSheet::GetManReplacedBy(int player) const {
    std::vector<int> bench = lineUp.GetBench();
    auto absent = std::ranges::find(bench, player, standInFor);
    return absent == bench.end() ? 0 : *absent;
}

// The most tired man comes first, because changes may run out at half time. Injured men are replaced only then: before a
// match, stand-ins play for them. A man stays when nobody on the bench is stronger today.
LineUp LineUpSheet::WithoutTiredMen() const {
    bool isHalfTime = lineUp.GetChangesLeft() != LineUp::AnyNumber;
    std::vector<std::pair<double, int>> tired; // stamina, slot
    AutoFormationMaker::Candidates fresh;
    FormationSlots playing = Playing();
    for (auto [slot, player] : lineUp.GetSlots()) {
        FootballerCard man = card(player, 0);
        bool isHurt = !man.trouble.empty();
        if (isHurt ? isHalfTime : !man.tiredness.empty()) tired.emplace_back(isHurt ? 0 : man.hp, slot);
    }
    for (int player : lineUp.GetBench()) {
        FootballerCard man = card(player, 0);
        auto isHe = [=](const auto& place) { return place.second == player; };
        if (man.IsFit() && std::ranges::none_of(playing, isHe))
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
