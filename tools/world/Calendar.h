#pragma once

#include "Game.h"
#include "World.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/LeagueConfig.h"

#include <vector>

namespace Kickvale::world {

// The pairings of leagues, of the continental cup's groups and of the world cup's groups.
std::vector<RoundBattleRuleConfig> Pairings();

// Every match day of every league in a footballer's career.
std::vector<RoundConfig> Rounds(const Game& game);

// The breaks after the seasons of a career.
std::vector<SeasonCDConfig> Breaks(int firstYear, int seasons);

// The dates and candidates of the world's honours in both careers.
std::vector<WorldHonorConfig> WorldHonours(const World& world);

constexpr int footballersFirstYear = 2025, footballersSeasons = 20;
constexpr int coachesFirstYear = 2045, coachesSeasons = 40;

} // namespace Kickvale::world
