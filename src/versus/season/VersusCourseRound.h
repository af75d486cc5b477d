#pragma once

#include "versus/match/VersusBattle.h"

#include <optional>

namespace Kickvale {

// A fixture and, once it was played, its result.
struct VersusBattleMiniData {
    int LeagueType = 0, BattleID = 0, HomeId = 0, AwayId = 0, HomeGoal = 0, AwayGoal = 0;
    int64_t Time = 0;
    int State = 0, HomeReward = 0, AwayReward = 0;
    std::optional<VersusBattle> BattleData; // left out where results are enough

    void Describe(auto& record) {
        record(0, LeagueType)(1, BattleID)(2, HomeId)(3, AwayId)(4, HomeGoal)(5, AwayGoal)(6, Time)(7, State);
        record(8, HomeReward)(9, AwayReward)(10, BattleData);
    }
};

struct VersusCourseRound {
    int RoundId = 0;
    int64_t RoundTime = 0;
    int RoundStatus = 0;
    OrderedMap<int, VersusBattleMiniData> BattleDic;

    void Describe(auto& record) { record(0, RoundId)(1, RoundTime)(2, RoundStatus)(3, BattleDic); }
};

// The rounds alone, as the backend exchanges them.
struct VersusSeasonRoundSchedule {
    int CurrentRoundPlayed = 0;
    std::vector<VersusCourseRound> RoundSchedule;

    void Describe(auto& record) { record(0, CurrentRoundPlayed)(1, RoundSchedule); }
};

} // namespace Kickvale
