#pragma once

#include "Terminal.h"
#include "competitions/leagues/League.h"

namespace Kickvale::sim {

// A league's table. With `club` only the top and the places around that club.
Grid LeagueTable(const League& league, const ClubBase* club = nullptr);

// The best scorers of a league's season.
std::vector<PlayerStatisticsMin> GetScorers(const League& league, int count);
std::string GetPlayerName(int id);

// "2025/26", for the season that is played in the career's present year.
std::string GetSeasonName();

} // namespace Kickvale::sim
