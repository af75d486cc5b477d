/*
 * Holds the test that both careers use to find clubs for the user; a club whose league has no
 * table row fails it.
 */
#include "competitions/ClubRegistry.h"

#include "competitions/LeagueBase.h"
#include "data/tables/LeagueConfig.h"

namespace Kickvale {

bool CouldSignUser(const ClubBase& club, int userClubId, int grade) {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(club.LeagueId);
    return league && league->Type == LeagueType::NORMAL && club.Id != userClubId && club.GetConfig()->Grade == grade;
}

} // namespace Kickvale
