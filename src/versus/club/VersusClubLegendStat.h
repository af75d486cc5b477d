#pragma once

#include "framework/Record.h"
#include "versus/club/VersusProgress.h"
#include "versus/club/VersusStatistics.h"

namespace Kickvale {

// One honour, won once.
struct VersusHonor {
    int LeagueGrade = 0, HonorId = 0;
    int64_t Time = 0;
    std::string Title; // the footballer who won it; empty for a title of the club
    int PlayerId = 0;
    std::string PlayerName; // what it was won with: ":21"

    void Describe(auto& record) { record(0, LeagueGrade)(1, HonorId)(2, Time)(3, Title)(4, PlayerId)(5, PlayerName); }
};

// A club's history: its honours, and what its footballers did in all seasons.
struct VersusClubLegendStat {
    VersusStatistics LegendStatistics{{1, {}}, {2, {}}, {7, {}}, {5, {}}, {6, {}}};
    OrderedMap<int, std::vector<VersusHonor>> HornorStatistics; // oldest first
    OrderedMap<int, std::string> LegendPlayerNameDic;           // also of those who left
    VersusProgress Progress;

    // Footballers. The name that was recorded first stays.
    void AddLegendStatistics(int type, int playerid, const std::string& name, int count);
    int GetLegendPlayCount(int playerId) const;
    std::string GetLegendPlayerName(int playerId) const;
    VersusCounts::Rank GetTopStatisticRank(int type, int count) const;

    // Honours.
    void AddHornorStatistics(int hornorId, int grade, int64_t _time, int playerId, const std::string& playerName,
                             const std::string& detail);
    const std::vector<VersusHonor>* GetHornorStatistics(int hornorId) const; // null before the first one
    int GetHornorStatisticsCount(int hornorId) const;

    void Describe(auto& record) {
        record(0, LegendStatistics)(1, HornorStatistics)(2, LegendPlayerNameDic)(3, Progress);
    }
};

} // namespace Kickvale
