#pragma once

#include "persistence/records/StatisticsSaveData.h"

namespace Kickvale {

class BattlePlayer;
class PlayerBattle;

// The footballer's career in numbers: the record itself, and how it grows.
class UserStatisticsManager : public StatisticsSaveData {
public:
    void BattleEnd(PlayerBattle& battle);

    // Titles and awards; a league id of 0 asks for all leagues.
    void AddChampion(int lid, int count) { LeagueChampion[lid] += count; }
    void AddLeagueMvp(int lid);
    int GetLeagueMvpCount(int lid) const;
    int GetLeagueChampionCount(int lid) const;
    int GetTotalChampionCount() const;

    // Runs with the present club, and without an injury.
    void AddContinuousNoLoseCount();
    void MissContinuousNoLoseCount() { ContinuousNoLose.Miss(); }
    void AddContinuousCLChampion();
    void MissContinuousCLChampion() { ContinuousCLChampion.Miss(); }
    void AddContinuousHealthSeasonCount() { ++ContinuousHealthSeason; }
    void MissContinuousHealthSeasonCount() { ContinuousHealthSeason = 0; }

    // His abilities at the start of the year. CheckClearSeason: none were written down this year.
    bool CheckClearSeason() const;
    void YearLog();

    void LoadData(const StatisticsSaveData& data);
    const StatisticsSaveData& PackData() const { return *this; }

private:
    void CountResult(int resultType);
    GameData CountShow(const BattlePlayer& player);
};

} // namespace Kickvale
