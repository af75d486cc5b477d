/*
 * Fills in what the screen of an opponent is told, from the club's config row and its present
 * squad.
 */
#include "coach/results/CoachScreenProperties.h"

#include "coach/world/CoachClub.h"

#include <algorithm>

namespace Kickvale {

CoachClubBattleInfoProperties::CoachClubBattleInfoProperties(const CoachClub& club) : club(&club) {
    const ClubConfig& row = *club.GetConfig();
    defaultFormationId = row.GetCoachFormation();
    tacticsId = row.TacticsId;
    auto score = [](const CoachNPCPlayer* player) { return player->GetPositionAbilityScore(); };
    // Among equal scores the first man is taken; an empty squad leaves superStar null.
    auto best = std::ranges::max_element(club.CoachNpcPlayers, {}, score);
    if (best != club.CoachNpcPlayers.end()) superStar = *best;
}

} // namespace Kickvale
