#include "ui/coach/market/MarketHead.h"

#include "coach/world/CoachClub.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

void MarketHead::Show(const CoachNPCPlayer& player) {
    portrait.SetPicture(std::to_string(player.GetID()));
    scoreText.SetText(player.GetPositionAbilityScore());
    nameText.SetText(player.Name());
    positionText.SetText(player.GetPositionName());
    clubText.SetText(player.GetClubName());
    clubIcon.SetPicture(player.Club ? BadgePath(player.Club->Icon) : std::string());
    Set("isHurt", player.InjuredType != InjuryType::NORMAL);
    formText.SetText(player.GetSeasonShowText());
}

} // namespace Kickvale
