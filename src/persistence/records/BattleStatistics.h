#pragma once

#include "persistence/records/GameData.h"

namespace Kickvale {

// One row of a table.
struct PlayerStatisticsMin {
    int Id = 0, Count = 0;

    NAMED_RECORD((0, Id)(1, Count))
};

// A season's table of one StatisticsType, by footballer.
struct PlayerStatisticsHelper {
    int Type = 0;
    OrderedMap<int, PlayerStatisticsMin> Dic;

    void Add(int playerId, int count);
    int GetPlayerCount(int playerId) const;

    // The highest count first, of equal ones the lower id.
    std::vector<PlayerStatisticsMin> GetRank(int maxCount) const;

    // None when the table has fewer than two rows.
    std::optional<PlayerStatisticsMin> GetTop() const;

    NAMED_RECORD((0, Type)(1, Dic))
};

// What the user's footballer did for one club in a season.
struct UserPlayerStatisticsData {
    int Goal = 0, Assists = 0, StealsStls = 0;

    void AddData(int type, int count);
    int GetPlayerCount(int type) const;

    NAMED_RECORD((0, Goal)(1, Assists)(2, StealsStls))
};

// The player statistics of one season of a competition: a table for each of the types 1 to 8.
struct BattleStatisticsHelper {
    OrderedMap<int, PlayerStatisticsHelper> StatisticsDic = EmptyTables();
    bool HaveUserPlayerData = false;
    double UserPlayerTotalScore = 0;
    OrderedMap<int, UserPlayerStatisticsData> ClubUserDic;

    // The user's footballer also counts for his club, which he may change within the season.
    void Add(int type, int clubId, int playerId, int count);
    void AddUserPlayerStatistics(int clubId, int type, int count);
    void AddUserPlayerScore(int clubId, double score);

    int GetPlayerCount(int type, int playerId) const;
    int GetClubPlayerCount(int type, int playerId, int clubId) const;
    std::vector<PlayerStatisticsMin> GetRank(int type, int maxCount) const;
    std::optional<PlayerStatisticsMin> GetRankTop(int type) const;
    int GetMaxGoalPlayerId() const;
    const OrderedMap<int, PlayerStatisticsMin>* GetGoalList() const;
    std::string GetPlayerShowString(int playerId) const; // "Goals 12, Assists 4, Tackles 31"

    NAMED_RECORD((0, StatisticsDic)(1, HaveUserPlayerData)(2, UserPlayerTotalScore)(3, ClubUserDic))

private:
    static OrderedMap<int, PlayerStatisticsHelper> EmptyTables();
};

// A coach career counts its coaches' ratings too. They are counted again at every start, not stored.
struct CoachStatisticsData {
    int Score = 0, Win = 0, Draw = 0, Lose = 0;
};

struct BattleCoachStatisticsHelper {
    OrderedMap<int, CoachStatisticsData> StatisticsDic;

    void Add(int type, int clubId, int coachId, int count);
};

// The goals of one side of a match.
struct BattleGoal {
    int FirstHalfGoal = 0, SecondHalfGoal = 0, ExtraTimeGoal = 0, ShootoutGoal = 0;

    int GetTotal() const { return GetBattleGoal() + ShootoutGoal; } // the score that is shown
    int GetBattleGoal() const { return GetBattleGoalWithoutExtra() + ExtraTimeGoal; }
    int GetBattleGoalWithoutExtra() const { return FirstHalfGoal + SecondHalfGoal; }

    void SetGoal(int goal) { SecondHalfGoal = goal; } // a match without halves
    void DebugGoal(int count) { SecondHalfGoal += count; }
    void ClearGoal() { FirstHalfGoal = SecondHalfGoal = ExtraTimeGoal = 0; }

    void Describe(auto& record) { record(0, FirstHalfGoal)(1, SecondHalfGoal)(2, ExtraTimeGoal)(3, ShootoutGoal); }
};

} // namespace Kickvale
