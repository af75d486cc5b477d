#pragma once

#include "career/person/CareerStatistics.h"
#include "persistence/records/StatisticsSaveData.h"

namespace Kickvale {

class BattlePlayer;
class PlayerBattle;

// The footballer's career in numbers: everybody may read them, and they grow here.
class UserStatisticsManager : public CareerStatistics<StatisticsSaveData> {
public:
    void LoadData(const Record& data);

    void BattleEnd(PlayerBattle& battle);
    void Count(int Record::*counter, int addon = 1) { this->*counter += addon; }
    void Miss(int Record::*run) { this->*run = 0; } // it ends

    void AddStatisticsBest(int statisticsType, int lid) { ++StatisticsBest[statisticsType][lid]; }

    // The continental cup: the year that he won it in, and his run with the present club.
    void AddContinuousCLChampion();
    void MissContinuousCLChampion() { ContinuousCLChampion.Miss(); }

    // His abilities, from which the season's end reckons what he has learnt: once a year, and when he has inherited some.
    void YearLog();
    void LogAbilities();

private:
    void CountResult(int resultType);
    GameData CountShow(const BattlePlayer& player);
};

} // namespace Kickvale
