#pragma once

#include "competitions/leagues/League.h"

namespace Kickvale {

// Who was the best of a finished league season: the champion, and where the user played, the awards of its men.
class SeasonAwards {
public:
    SeasonAwards(League& league, Season& season);

    void Give();

private:
    void SelectChampion();
    void SelectLeagueMvp();
    void SelectLeagueBestTeam();
    void SelectGoldenBootAward();
    void CheckUserStatisticsBest();

    int HonorOfTitle() const;
    bool CheckUserPlayerLeagueMvp() const;
    double UserAverage() const; // 0 when he played too little or his club came too low

    League& _league;
    Season& _season;
    const BattleStatisticsHelper& _statistics;
    int _userId;
    const Club* _userClub;
};

} // namespace Kickvale
