/*
 * Builds the card of a footballer from his condition, injury and ban, and adds his face, status
 * and, if he is injured, the date of his return.
 */
#include "ui/coach/lineup/CoachCard.h"

#include "coach/world/CoachClub.h"
#include "data/common/GlobalizationResource.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

FootballerCard CardOf(const CoachNPCPlayer& man, int position) {
    FootballerCard card = FootballerCard::Of(man, position, man.HP(), man.InjuredType, man.IsBanned());
    // A footballer without a club gets an empty icon.
    card.face = FaceOf(man.GetID(), man.Club ? man.Club->Icon : std::string());
    card.status = man.Status;
    if (man.InjuredType != InjuryType::NORMAL) card.fitAgain = GlobalizationResource::GetDateString(man.InjuredEndTime);
    return card;
}

} // namespace Kickvale
