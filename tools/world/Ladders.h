#pragma once

#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/PlayerConfig.h"

#include <vector>

// The small tables that follow from the numbers in Balance.h.
namespace Kickvale::world {

// What a level costs, for footballers and coaches.
std::vector<AbilityLevelConfig> AbilityLevels150();
std::vector<CoachAbilityLevelConfig> CoachLevels150();

// What a year of age does to the user's footballer.
std::vector<AgeConfig> Ages();

// What a grade is worth, and whom its clubs take.
std::vector<ClubGrade> Grades();
std::vector<ClubAssetConfig> Assets();
std::vector<MatchClubGradeConfig> FootballersGrades();
std::vector<CoachMatchClubGradeConfig> CoachesGrades();

// What practice with a formation brings.
std::vector<CoachFormationUpgradeConfig> FormationUpgrades();

} // namespace Kickvale::world
