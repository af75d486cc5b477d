#pragma once

#include "persistence/records/GameData.h"

namespace Kickvale {

// A footballer's career in numbers. Titles are won by his club, awards by himself.
struct StatisticsSaveData {
    int Mvp = 0, WinCount = 0, TotalGoal = 0, TotalPlayingCount = 0;
    int GoldenBootAward = 0, BestTeam = 0, LeagueMvp = 0, WCLMvp = 0, WCLGoldenBoot = 0;
    int EuropeMvp = 0, EuropeGoldenBoot = 0, WorldPlayer = 0; // yearly honours of the world

    OrderedMap<int, int> LeagueChampion, LeagueMvpDic;    // by league
    OrderedMap<int, int> ChampionsLeagueChampion;         // by calendar year
    OrderedMap<int, OrderedMap<int, int>> StatisticsBest; // seasons as leader, by StatisticsType and league

    Kickvale::YearLogData YearLogData; // read from older saves, written empty
    Kickvale::NewYearLogData NewYearLogData;
    GameDataManager ChampionsLeagueGameDataManager, NormalLeagueGameDataManager, WCLGameDataManager;

    // Runs: successes one after the other.
    ContinuousCountWithClub ContinuousCLChampion, ContinuousNoLose;
    int ContinuousFirst = 0, ContinuousEuropeGoldenBoot = 0, ContinuousEuropeMvp = 0, ContinuousSeasonReward = 0,
        ContinuousWorldPlayerCandidate = 0, ContinuousHealthSeason = 0;

    int diamondCost = 0;
    int BattleCountInOneWorldCupWithGoal = 0;
    int Promotions = 0; // of his clubs, while he was there

    NAMED_RECORD((0, Mvp)(1, GoldenBootAward)(2, BestTeam)(3, LeagueMvp)(4, WinCount)(5, TotalGoal)
        (6, TotalPlayingCount)(7, EuropeMvp)(8, EuropeGoldenBoot)(9, LeagueChampion)(10, LeagueMvpDic)
        (11, YearLogData)(12, NewYearLogData)(13, WorldPlayer)(14, ChampionsLeagueGameDataManager)
        (15, NormalLeagueGameDataManager)(16, WCLGameDataManager)(17, WCLMvp)(18, WCLGoldenBoot)
        (19, ChampionsLeagueChampion)(20, StatisticsBest)
        (21, ContinuousCLChampion)(22, ContinuousNoLose)(23, ContinuousFirst)(24, ContinuousEuropeGoldenBoot)
        (25, ContinuousEuropeMvp)(26, ContinuousSeasonReward)(27, ContinuousWorldPlayerCandidate)(28, diamondCost)
        (29, ContinuousHealthSeason)(30, BattleCountInOneWorldCupWithGoal)
        (31, Promotions))
};

} // namespace Kickvale
