#pragma once

#include "persistence/records/StatisticsSaveData.h"

namespace Kickvale {

class BattlePlayer;
class PlayerBattle;

// The footballer's career in numbers: everybody may read them, and they grow here.
class UserStatisticsManager : private StatisticsSaveData {
public:
    using Record = StatisticsSaveData;
    const Record& PackData() const { return *this; }
    void LoadData(const Record& data);

    void BattleEnd(PlayerBattle& battle);
    void Count(int Record::*counter, int addon = 1) { this->*counter += addon; }
    void Miss(int Record::*run) { this->*run = 0; } // it ends

    // Titles and awards; a league id of 0 asks for all leagues.
    void AddChampion(int lid, int count) { LeagueChampion[lid] += count; }
    void AddLeagueMvp(int lid);
    int GetLeagueMvpCount(int lid) const;
    int GetLeagueChampionCount(int lid) const;
    int GetTotalChampionCount() const;
    void AddStatisticsBest(int statisticsType, int lid) { ++StatisticsBest[statisticsType][lid]; }

    // The continental cup: the year that he won it in, and his run with the present club.
    void AddContinuousCLChampion();
    void MissContinuousCLChampion() { ContinuousCLChampion.Miss(); }

    // His abilities at the start of the year. CheckClearSeason: none were written down this year.
    bool CheckClearSeason() const;
    void YearLog();

private:
    void CountResult(int resultType);
    GameData CountShow(const BattlePlayer& player);
};

} // namespace Kickvale
