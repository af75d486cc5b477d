#include "ui/widgets/lineup/LineUpSheet.h"

#include "data/constants/GameConst.h"
#include "match/Condition.h"

#include <cmath>

namespace Kickvale {

LineUp LineUpSheet::Best() const {
    LineUp best = lineUp;
    best.SetBest([this](int player) { return isBreak || card(player, 0).trouble.empty(); },
                 [this](int player, int slot) { return WorthIn(player, slot); });
    return best;
}

// His strength there in today's form, with the mean of his stamina before and after the match. Each line away from his own
// costs so much that hardly anybody is moved while a man of that line is fit. Of equal men the one who stands there stays,
// or else comes the one whose own position it is.
int LineUpSheet::WorthIn(int player, int slot) const {
    constexpr int Line = 25, Lines = 3, MatchHP = 2 * CoachConst::BATTLE_PLAYER_HP_CONSUME;
    FootballerCard own = card(player, 0), there = CardIn(player, slot);
    double hp = CoachConst::NPC_FULL_HP * (isBreak ? 1 : there.hp);
    double stamina = (Condition::HPRatio(hp) + Condition::HPRatio(hp - MatchHP)) / 2;
    double score = Condition::StatusRatio(there.status) * there.score;
    int nearness = Line * (Lines - std::abs(there.line - own.line));
    bool stays = lineUp.GetPlayer(slot) == player, isHis = there.position == own.position;
    return static_cast<int>(std::lround(1'000 * stamina * (score + nearness))) + 20 * stays + isHis;
}

} // namespace Kickvale
