#pragma once

#include <cstdint>

namespace Kickvale {

class LeagueManagerBase;

// What both careers do on certain dates: each names the day, and its own leagues.
class CommonDates {
public:
    static void OnCheckSeasonWinner(); // the winter break

    // The continental cup, and what the user hears of it when his club is in it.
    static void OnCheckChampionsLeagueGroup(LeagueManagerBase& leagues);
    static void OnCheckChampionsLeagueElimination(LeagueManagerBase& leagues);

    // Shows an offer of the shop, in four years only: those that follow the year of the career's first day.
    static void OnCheckHotShop(int64_t firstDay);
};

} // namespace Kickvale
