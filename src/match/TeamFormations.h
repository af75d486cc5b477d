#pragma once

#include <filesystem>

namespace Kickvale {

// For the makers of the tables: which formations every team can fill with its own men, the strongest first. The columns
// `Formations` of the clubs and `formations` of the national teams take them as they are. Both need the tables of a
// career, and throw when the file cannot be written.
class TeamFormations {
public:
    static void CalcClubTeamFormations(const std::filesystem::path& folder);     // cfg_club_formation.csv
    static void CalcNationalTeamFormations(const std::filesystem::path& folder); // cfg_national_formation.csv
};

} // namespace Kickvale
