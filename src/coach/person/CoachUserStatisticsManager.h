#pragma once

#include "career/person/CareerStatistics.h"
#include "persistence/IRecord.h"
#include "persistence/records/CoachSaveData.h"

namespace Kickvale {

class CoachBattle;

// The coach's career in numbers. All of them are changed here.
class CoachUserStatisticsManager : public CareerStatistics<CoachUserStatisticsSaveData>, public IRecord {
public:
    void BattleEnd(CoachBattle& battle);
    void Count(int Record::*counter) { Set(counter, this->*counter + 1); }
    void Miss(int Record::*run) { Set(run, 0); } // ends a run

    void AddChampion(int lid);
    void AddLeagueMvp(int lid);

    // The coach's runs of titles with the present club: in a first division, and in the continental cup.
    void AddContinuousSLeagueChampion();
    void MissContinuousSLeagueChampion();
    void AddContinuousCLChampion();
    void MissContinuousCLChampion();

    void YearLog(); // notes the abilities once a year

    bool LoadData() override;
    void Save() override;

private:
    void Set(int Record::*counter, int value);
};

} // namespace Kickvale
