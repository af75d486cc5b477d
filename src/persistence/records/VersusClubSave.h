#pragma once

#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

// A versus club between its seasons. The backend keeps these records too.

struct VersusDefaultPlayer {
    int id = 0, Age = 0, Num = 0;
    int Version = 0; // 1 once the members from name_cn on are filled from the player table
    std::string name_cn, name_en;
    uint8_t position = 0;
    OrderedMap<uint8_t, uint8_t> ability;
    uint8_t GrowType = 0, InitAge = 0;
    int AuctionValue = 0, NormalValue = 0; // for bids, for the value of the squad
    int AddHp = 0, AddStatus = 0, AddInjuredRecoverTime = 0; // what waits for the coming round

    void Describe(auto& record) {
        record(0, id)(1, Age)(2, Num)(3, Version)(4, name_cn)(5, name_en)(6, position)(7, ability)(8, GrowType)
            (9, AuctionValue)(10, InitAge)(11, NormalValue)(12, AddHp)(13, AddStatus)(14, AddInjuredRecoverTime);
    }
};

struct VersusClubBase {
    int ClubId = 0; // these two come from the backend and are not stored
    int64_t CreateTime = 0;

    std::string Name;
    int Icon = 0, Country = 0, Grade = 0;
    OrderedMap<int, VersusDefaultPlayer> defaultPlayerDict;
    OrderedMap<int, bool> RetiredPlayerDict;
    int FormationId = 0, TacticId = 0;
    OrderedMap<int, int> FormationPosition; // slot to footballer; empty for an automatic line-up

    // Matches with each formation and tactic (id - 1), by league.
    OrderedMap<int, std::array<int, 10>> FormationStatistics;
    OrderedMap<int, std::array<int, 8>> TaticsStatistics;
    int TreatEffectLeagueRound = 0; // the round that the squad's waiting effects are for

    void Describe(auto& record) {
        record(0, Name)(1, Icon)(2, Country)(3, Grade)(4, defaultPlayerDict)(5, FormationId)(6, TacticId)
            (7, FormationPosition)(8, RetiredPlayerDict)(9, FormationStatistics)(10, TaticsStatistics)
            (11, TreatEffectLeagueRound);
    }
};

struct VersusHonor {
    int LeagueGrade = 0, HonorId = 0;
    int64_t Time = 0;
    std::string Title;
    int PlayerId = 0;
    std::string PlayerName;

    void Describe(auto& record) {
        record(0, LeagueGrade)(1, HonorId)(2, Time)(3, Title)(4, PlayerId)(5, PlayerName);
    }
};

// Counts by StatisticsType and footballer.
using VersusStatistics = OrderedMap<int, OrderedMap<int, int>>;

// What a club will be remembered for.
struct VersusClubLegendStat {
    VersusStatistics LegendStatistics{{1, {}}, {2, {}}, {7, {}}, {5, {}}, {6, {}}};
    OrderedMap<int, std::vector<VersusHonor>> HornorStatistics;
    OrderedMap<int, std::string> LegendPlayerNameDic; // also of those who left

    void Describe(auto& record) { record(0, LegendStatistics)(1, HornorStatistics)(2, LegendPlayerNameDic); }
};

} // namespace Kickvale
