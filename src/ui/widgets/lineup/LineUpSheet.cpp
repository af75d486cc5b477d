#include "ui/widgets/lineup/LineUpSheet.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

namespace {

bool IsKickOff(const LineUp& side) { return side.GetChangesLeft() == LineUp::AnyNumber; }

} // namespace

std::vector<FootballerCard> LineUpSheet::CardsOf(const LineUp& side) const {
    std::vector<FootballerCard> cards;
    for (auto [slot, player] : Playing(side))
        if (player != 0 && !side.IsSentOff(player)) cards.push_back(card(player, side.GetPosition(slot)));
    return cards;
}

double LineUpSheet::SumOf(const LineUp& side) const {
    double sum = 0;
    for (const FootballerCard& man : CardsOf(side)) sum += man.scoreToday;
    return sum;
}

bool LineUpSheet::IsAtHome(const LineUp& side) const {
    return std::ranges::all_of(CardsOf(side), &FootballerCard::IsAtHome);
}

int LineUpSheet::StrengthOf(const LineUp& side) const {
    constexpr int Men = 11;
    return static_cast<int>(std::lround(SumOf(side) / Men));
}

int LineUpSheet::GainOf(int player, int slot) const {
    LineUp moved = lineUp;
    moved.Move(player, slot);
    return static_cast<int>(std::lround(SumOf(moved) - SumOf(lineUp)));
}

int LineUpSheet::GetStandIn(int slot) const {
    FormationSlots playing = Playing(lineUp);
    auto man = playing.find(slot);
    return man == playing.end() || man->second == lineUp.GetPlayer(slot) ? 0 : man->second;
}

int LineUpSheet::GetManReplacedBy(int player) const {
    std::vector<int> bench = lineUp.GetBench();
    auto absent = std::ranges::find(bench, player, standInFor);
    return absent == bench.end() ? 0 : *absent;
}

// Before a match, injured and banned men are left as they are: stand-ins play, and they come back to their places. At
// half time injured men are replaced, too, and men in a position that does not suit them at all.
LineUp LineUpSheet::WithoutTiredMen(LineUp side) const {
    FormationSlots playing = Playing(side);
    auto plays = [&](int player) {
        return std::ranges::any_of(playing, [=](const auto& slot) { return slot.second == player; });
    };
    std::vector<int> excluded;
    for (auto [slot, player] : side.GetSlots()) {
        FootballerCard man = card(player, side.GetPosition(slot));
        bool isLost = !IsKickOff(side) && (!man.trouble.empty() || man.Suits() == "never");
        if (plays(player) && (!man.tiredness.empty() || isLost)) excluded.push_back(player);
    }
    for (int player : side.GetBench()) // men who play already or cannot play are no help
        if (plays(player) || !card(player, 0).trouble.empty()) excluded.push_back(player);
    side.ReplaceByBetter(excluded, [&](int player, int position) {
        FootballerCard man = card(player, position); // a man from the bench counts less where he is not at home
        return LineUp::WorthInGap(man.scoreToday,
                                  side.GetSlot(player) != 0 ? LineUp::MostFamiliarity : man.familiarity);
    });
    return side;
}

LineUp LineUpSheet::Best() const {
    LineUp best = lineUp;
    best.SetBest([&](int player, int position) {
        FootballerCard man = card(player, position);
        return LineUp::WorthInEleven(man.scoreToday, man.familiarity, man.trouble.empty());
    });
    return best;
}

LineUp LineUpSheet::BestToday() const {
    LineUp best = Best();
    auto familiarity = [this](const LineUp& side) {
        int sum = 0;
        for (const FootballerCard& man : CardsOf(side)) sum += man.familiarity;
        return sum;
    };
    constexpr double Nothing = 1e-6; // rounding: sums of the same men differ in their last digits
    double gain = SumOf(best) - SumOf(lineUp);
    return gain > Nothing || (gain > -Nothing && familiarity(best) > familiarity(lineUp)) ? best : lineUp;
}

} // namespace Kickvale
