#pragma once

#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/PlayerConfig.h"

#include <vector>

// The small tables that follow from the numbers in Balance.h.
namespace Kickvale::world {

// The experience that each level costs, for footballers and coaches.
std::vector<AbilityLevelConfig> AbilityLevels150();
std::vector<CoachAbilityLevelConfig> CoachLevels150();

// What a year of age changes for the user's footballer.
std::vector<AgeConfig> Ages();

// What a grade adds in matches and pays in transfer money, and from which level its clubs sign the user.
std::vector<ClubGrade> Grades();
std::vector<ClubAssetConfig> Assets();
std::vector<MatchClubGradeConfig> FootballersGrades();
std::vector<CoachMatchClubGradeConfig> CoachesGrades();

// What a formation adds at each level of practice.
std::vector<CoachFormationUpgradeConfig> FormationUpgrades();

} // namespace Kickvale::world
