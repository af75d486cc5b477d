#pragma once

#include "persistence/records/SideFigures.h"
#include "versus/club/VersusBattlePlayer.h"

namespace Kickvale {

// One side of a match that was played.
struct VersusBattleClub : SideFigures {
    int BattleAward = 0; // money for its owner; a heavy defeat pays nothing and may stand below 0
    std::vector<VersusBattlePlayer> PlayingList; // starters, then substitutes as they came on
    int TacticId = 0, FormationId = 0;

    // Whether one match can bring all this: another player's game may have written the record.
    static constexpr int LeastMen = 5, MostGoals = 15;
    bool IsPossible() const;

    // As lists show them: starters before substitutes, one of them the captain.
    std::vector<const VersusBattlePlayer*> GetShowPlayerList() const;

    // Scorers with their minutes, two at a time, in order of their first goals.
    int GetGoalPlayerCount() const;
    std::string GetGoalPlayerNames(int startIndex) const;

    void Describe(auto& record) {
        record(0, BallControl)(1, ShootCount)(2, ShootRightCount)(3, CornerKickCount)(4, YellowCardCount);
        record(5, BattleAward)(6, PlayingList)(7, TacticId)(8, FormationId).Dropped(9);
    }
};

} // namespace Kickvale
