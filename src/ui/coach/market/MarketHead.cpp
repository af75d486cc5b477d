/*
 * Fills the strip that introduces a footballer in the market panels, and works out when one signed
 * today would arrive.
 */
#include "ui/coach/market/MarketHead.h"

#include "coach/world/CoachClub.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "persistence/records/PlayerDeal.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

void MarketHead::Show(const CoachNPCPlayer& player) {
    portrait.SetPicture(std::to_string(player.GetID()));
    scoreText.SetText(player.GetPositionAbilityScore());
    nameText.SetText(player.Name());
    positionText.SetText(player.GetPositionName());
    clubText.SetText(player.GetClubName());
    // A footballer without a club gets no badge.
    clubIcon.SetPicture(player.Club ? BadgePath(player.Club->Icon) : std::string());
    Set("isHurt", player.InjuredType != InjuryType::NORMAL);
    formText.SetText(player.GetSeasonShowText());
}

std::string MarketHead::ArrivalDate() {
    // A blank deal dated today is enough, so the date follows the same rule as that of a real
    // deal.
    PlayerDeal today;
    today.DealTime = GameTime::NowTime;
    return GlobalizationResource::GetDateString(today.ExpectComeTime());
}

} // namespace Kickvale
