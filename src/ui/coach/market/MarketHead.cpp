#include "ui/coach/market/MarketHead.h"

#include "coach/world/CoachClub.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "ui/coach/lineup/CoachCard.h"

namespace Kickvale {

void MarketHead::Show(const CoachNPCPlayer& player) {
    card.SetData(CardOf(player));
    nameText.SetText(player.Name());
    positionText.SetText(player.GetPositionName());
    clubText.SetText(player.GetClubName());
    clubIcon.SetPicture(player.Club ? fmt::format("{}{}", ResPath::CLUB_ICON, player.Club->Icon) : std::string());
    formText.SetText(player.GetSeasonShowText());
}

std::string ArrivalOf(PlayerDeal deal) {
    deal.DealTime = GameTime::NowTime;
    return GlobalizationResource::GetDateString(deal.ExpectComeTime());
}

} // namespace Kickvale
