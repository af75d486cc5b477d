#pragma once

#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

// One row of a table. Names and badge stay as they were when it was made.
struct VersusPlayerStatisticsMin {
    int Id = 0, ClubId = 0, Count = 0, Position = 0;
    std::string ClubIcon, ClubName, PlayerName;

    void Describe(auto& record) {
        record(0, Id)(1, ClubId)(2, Count)(4, ClubIcon)(5, ClubName)(6, PlayerName)(7, Position);
    }
};

// A season's table of one StatisticsType. A footballer who changes his club has a row for each club.
struct VersusPlayerStatisticsHelper {
    int Type = 0, SecondType = 0;                           // the second decides between equals; 0 for none
    OrderedMap<std::string, VersusPlayerStatisticsMin> Dic; // by footballer and club: "17_104"

    static std::string GetDicKey(int playerId, int clubId);
    void Add(int playerId, const std::string& playerName, int position, int clubId, int count);
    int GetPlayerCount(int playerId, int clubId) const;

    void Describe(auto& record) { record(0, Type)(1, SecondType)(2, Dic); }
};

// The player statistics of one season of a versus league.
struct VersusBattleStatisticsHelper {
    OrderedMap<int, VersusPlayerStatisticsHelper> StatisticsDic{
        {1, {1, 2, {}}}, {2, {2, 1, {}}}, {5, {5, 1, {}}}, {9, {9, 6, {}}}, {6, {6, 0, {}}}};
    bool HaveUserPlayerData = false;

    void Add(int type, int clubId, int playerId, const std::string& playerName, int position, int count);
    int GetPlayerCount(int type, int playerId, int clubId) const;
    void Clear() { StatisticsDic.clear(); }

    // The highest count first. A table needs two rows to have a leader; null when it has none.
    std::vector<const VersusPlayerStatisticsMin*> GetRank(int type, int maxCount) const;
    const VersusPlayerStatisticsMin* GetRankTop(int type) const;
    int GetMaxGoalPlayerId() const;
    const OrderedMap<std::string, VersusPlayerStatisticsMin>* GetGoalList() const;

    void Describe(auto& record) { record(0, StatisticsDic)(1, HaveUserPlayerData); }
};

} // namespace Kickvale
