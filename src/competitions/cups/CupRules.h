#pragma once

#include "data/constants/Vocabulary.h"
#include "data/tables/LeagueConfig.h"
#include "data/world/Club.h"

#include <span>

namespace Kickvale {

class CupRound;

// Where the cups differ in data only.
struct CupRules {
    // How far a side has come with a knockout round; 0 leaves it where it was.
    struct Place {
        int roundType, won, lost;
    };

    int BattleType;
    int RoundIdFactor; // a round's id: the season's, times this, and its number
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
