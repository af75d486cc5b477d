/*
 * Tells whether the match just counted was the footballer's first or brought his first goal, by
 * holding it against the career totals.
 */
#include "player/results/Milestone.h"

#include "match/BattlePlayer.h"
#include "player/person/User.h"
#include "player/person/UserStatisticsManager.h"

namespace Kickvale {

Milestone MilestoneOf(const BattlePlayer* player) {
    const auto& career = User::Instance().StatisticsManager->PackData(); // includes this match
    if (player && player->IsPlaying()) {
        // With 2 goals today, a total of 2 means that none came earlier, while a total of 5 means
        // that three did.
        bool isFirstGoal = player->goal > 0 && career.TotalGoal == player->goal;
        if (career.TotalPlayingCount == 1) return isFirstGoal ? Milestone::FirstMatchAndGoal : Milestone::FirstMatch;
        if (isFirstGoal) return Milestone::FirstGoal;
    }
    return Milestone::None;
}

} // namespace Kickvale
