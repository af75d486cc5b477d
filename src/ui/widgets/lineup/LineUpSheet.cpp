#include "ui/widgets/lineup/LineUpSheet.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

int LineUpSheet::WorthOf(int player, int position) const { return player != 0 ? card(player, position).today : 0; }

int LineUpSheet::StrengthOf(const LineUp& side) const {
    constexpr int Men = 11;
    double sum = 0;
    for (auto [slot, player] : side.GetSlots()) sum += WorthOf(player, side.GetPosition(slot));
    return int(std::lround(sum / Men));
}

int LineUpSheet::GainOf(int player, int slot) const {
    int from = lineUp.GetSlot(player), other = lineUp.GetPlayer(slot);
    auto change = [&](int there) {
        int position = lineUp.GetPosition(there);
        return WorthOf(player, position) - WorthOf(other, position);
    };
    return from == 0 ? change(slot) : change(slot) - change(from);
}

LineUp LineUpSheet::Rested(LineUp side) const {
    std::vector<int> weary;
    for (auto [slot, player] : side.GetSlots()) {
        FootballerCard there = card(player, side.GetPosition(slot));
        if (!there.IsFit() || there.Suits() == "never") weary.push_back(player);
    }
    side.Relieve(weary, [this](int player, int position) { return WorthOf(player, position); });
    return side;
}

LineUp LineUpSheet::BestToday() const {
    LineUp best = lineUp;
    best.SetBest([this](int player, int position) { return WorthOf(player, position); });
    return best;
}

bool LineUpSheet::HasFresher() const {
    LineUp best = BestToday();
    return std::ranges::any_of(lineUp.GetSlots(), [&](const auto& slot) {
        std::string_view suits = CardIn(slot.second, slot.first).Suits();
        return best.GetSlot(slot.second) == 0 && (suits == "badly" || suits == "never");
    });
}

} // namespace Kickvale
