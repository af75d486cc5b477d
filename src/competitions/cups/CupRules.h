#pragma once

#include "data/constants/Vocabulary.h"
#include "data/tables/LeagueConfig.h"
#include "world/Club.h"

#include <span>

namespace Kickvale {

class CupRound;

// Where the cups differ in data only.
struct CupRules {
    // The rank of a side that has won or lost a knockout round; 0 leaves its rank as it was.
    struct Place {
        int roundType, won, lost;
    };

    int BattleType;
    int RoundIdFactor; // a round's id is the season's id times this, plus the round's number
    const std::vector<ChampionsLeagueRoundConfig>& (*GetRounds)();
    std::vector<BattleStruct> (*GetGroupBattles)(int seasonId, int groupId, int roundName);
    std::string (*GetRoundTitle)(const CupRound& round);
    std::span<const Place> Places;

    // What a side did in this cup.
    int ClubBase::*WinCount;
    int ClubBase::*DrawCount;
    int ClubBase::*LoseCount;
    int ClubBase::*TotalGetGoal;
    int ClubBase::*TotalLoseGoal;
    int ClubBase::*Rank;
};

} // namespace Kickvale
