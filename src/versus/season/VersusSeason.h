#pragma once

#include "versus/club/VersusBattleStatisticsHelper.h"
#include "versus/club/VersusClub.h"
#include "versus/season/VersusCourseRound.h"

namespace Kickvale {

// A versus league's season with its clubs, rounds and matches.
struct VersusSeason {
    int LeagueId = 0, LeagueGrade = 0, CurrentRoundPlayed = 0;
    std::vector<VersusCourseRound> RoundSchedule;
    OrderedMap<int, VersusClub> LeagueClubDict;
    VersusBattleStatisticsHelper StatisticsHelper;
    int BestPlayerId = 0, BestPlayerClubId = 0; // once the season has ended

    void Describe(auto& record) {
        record(0, LeagueId)(1, LeagueGrade)(2, CurrentRoundPlayed)(3, RoundSchedule)(4, LeagueClubDict);
        record(5, StatisticsHelper)(6, BestPlayerId)(7, BestPlayerClubId);
    }
};

} // namespace Kickvale
