#include "coach/results/CoachScreenProperties.h"

#include "coach/world/CoachClub.h"

#include <algorithm>

namespace Kickvale {

CoachClubBattleInfoProperties::CoachClubBattleInfoProperties(const CoachClub& club) : club(&club) {
    if (const ClubConfig* row = club.GetConfig()) {
        tacticsId = row->TacticsId;
        if (!row->Formations.empty()) defaultFormationId = row->Formations.front();
    }
    auto score = [](const CoachNPCPlayer* player) { return player->GetPositionAbilityScore(); };
    auto best = std::ranges::max_element(club.CoachNpcPlayers, {}, score);
    if (best != club.CoachNpcPlayers.end()) superStar = *best;
}

} // namespace Kickvale
