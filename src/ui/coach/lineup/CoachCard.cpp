#include "ui/coach/lineup/CoachCard.h"

#include "coach/world/CoachClub.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

FootballerCard CardOf(const CoachNPCPlayer& man, int position) {
    FootballerCard card = FootballerCard::Of(man, position, man.HP(), man.InjuredType, man.IsBanned());
    card.face = FaceOf(man.GetID(), man.Club ? man.Club->Icon : std::string());
    card.status = man.Status;
    // Men recover at the end of a turn: one whose day has come still misses today's match.
    if (man.InjuredType != InjuryType::NORMAL && man.InjuredEndTime > GameTime::NowTime)
        card.fitAgain = GlobalizationResource::GetDateString(man.InjuredEndTime);
    return card;
}

} // namespace Kickvale
