#pragma once

#include "competitions/leagues/League.h"

namespace Kickvale {

// The footballers' awards of a finished league season in which the user has played.
class SeasonAwards {
public:
    SeasonAwards(League& league, Season& season);

    void Give();

private:
    void SelectLeagueMvp();
    void SelectLeagueBestTeam();
    void SelectGoldenBootAward();
    void CheckUserStatisticsBest();

    bool CheckUserPlayerLeagueMvp() const;
    double UserAverage() const; // 0 when the user played too little or his club finished too low

    League& _league;
    Season& _season;
    const BattleStatisticsHelper& _statistics;
    int _userId;
    const Club* _userClub;
};

} // namespace Kickvale
