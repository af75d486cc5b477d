#include "coach/results/CoachScreenProperties.h"

#include "coach/match/CoachBattleClub.h"

namespace Kickvale {

CoachClubBattleInfoProperties::CoachClubBattleInfoProperties(CoachBattleClub& side)
    : club(&side.Club), defaultFormationId(side.FormationId) {
    for (const BattlePlayer* player : side.GetPlayingToEndList())
        if (const CoachNPCPlayer& man = CoachBattleClub::GetNpcPlayer(*player);
            !superStar || man.GetPositionAbilityScore() > superStar->GetPositionAbilityScore())
            superStar = &man;
}

} // namespace Kickvale
