#include "ui/coach/lineup/CoachCard.h"

#include "coach/world/CoachClub.h"
#include "data/tables/ConfigManger.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/Shirt.h"

namespace Kickvale {

namespace {

std::string_view TroubleOf(const CoachNPCPlayer& man) {
    if (man.IsBanned()) return "banned";
    if (man.InjuredType != InjuryType::NORMAL)
        return man.InjuredType == InjuryType::SLIGHT_INJURY ? "hurt" : "badlyHurt";
    return man.HP() <= PlayerHPStatus::EXHAUSTED ? "exhausted" : "";
}

} // namespace

FootballerCard CardOf(const CoachNPCPlayer& man, int position) {
    const auto* row = FindConfig<PositionConfigTable>(position != 0 ? position : man.GetPositionId());
    return {.face = FaceOf(man.GetID(), man.Club ? man.Club->Icon : std::string()),
            .name = Shirt::NameOn(man.Name()),
            .position = row ? row->abbreviation : std::string(),
            .score = man.GetPositionAbilityScore(position),
            .ownScore = man.GetPositionAbilityScore(),
            .status = man.Status,
            .hp = double(man.HP()) / CoachConst::NPC_FULL_HP,
            .trouble = TroubleOf(man)};
}

} // namespace Kickvale
