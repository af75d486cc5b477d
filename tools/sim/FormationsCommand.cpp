/*
 * Has the formations of club teams and national teams calculated into the one folder given as
 * argument, then tells where they are; any other number of arguments is refused.
 */
#include "Commands.h"
#include "Terminal.h"
#include "match/TeamFormations.h"

namespace Kickvale::sim {

int WriteFormations(const Options& options) {
    if (options.arguments.size() != 1) return Refuse("Into which folder? For example: formations /tmp");
    const std::string& folder = options.arguments.front();
    TeamFormations::CalcClubTeamFormations(folder);
    TeamFormations::CalcNationalTeamFormations(folder);
    Say("  {}/cfg_club_formation.csv and cfg_national_formation.csv tell what every team can play.\n", folder);
    return 0;
}

} // namespace Kickvale::sim
