#pragma once

#include "career/person/CareerStatistics.h"
#include "persistence/records/StatisticsSaveData.h"

namespace Kickvale {

class BattlePlayer;
class PlayerBattle;

// The footballer's career in numbers. All of them are changed here.
class UserStatisticsManager : public CareerStatistics<StatisticsSaveData> {
public:
    void LoadData(const Record& data);

    void BattleEnd(PlayerBattle& battle);
    void Count(int Record::*counter, int addon = 1) { this->*counter += addon; }
    void Miss(int Record::*run) { this->*run = 0; } // ends a run

    void AddStatisticsBest(int statisticsType, int lid) { ++StatisticsBest[statisticsType][lid]; }

    // The continental cup: the years in which the footballer won it, and his run of titles with the present club.
    void AddContinuousCLChampion();
    void MissContinuousCLChampion() { ContinuousCLChampion.Miss(); }

    // Notes the abilities once a year, and after an inheritance: the season's end shows what was learnt since.
    void YearLog();
    void LogAbilities();

private:
    void CountResult(int resultType);
    GameData CountShow(const BattlePlayer& player); // the star man also gets his honour, trust and achievement
};

} // namespace Kickvale
