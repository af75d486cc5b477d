#pragma once

#include "Lists.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/LangConfig.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/PlayerConfig.h"

#include <filesystem>
#include <string>
#include <vector>

namespace Kickvale::world {

// The game's tables that people write by hand. The generated world has to fit them.
struct Game {
    explicit Game(const std::filesystem::path& tables);

    const PositionConfig& Position(int id) const;
    const FormationConfig& Formation(int id) const;
    std::vector<int> Places(int formation) const; // the positions of its eleven, the goalkeeper first
    int Country(const std::string& code) const;   // as a career stores a nationality; 0 when it cannot be chosen

    std::vector<AbilityConfig> abilities;
    std::vector<PositionConfig> positions;
    std::vector<FormationConfig> formations;
    std::vector<CoachTacticsConfig> tactics;
    std::vector<LeagueConfig> leagues;
    std::vector<CoachRoundConfig> matchDays;
    std::vector<CountryConfig> countries;
    std::vector<CountryCodeConfig> countryCodes;
};

constexpr int goalkeeper = 13;

} // namespace Kickvale::world
