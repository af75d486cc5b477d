#include "ui/coach/market/CoachMarketOtherTradingUI.h"

#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/TimeStamp.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachMarketOtherTradingUI> entry{ScreenIds::CoachMarketOtherTradingUI};

// In front of the club that he joins.
MarketLine LineOf(const PlayerDeal& deal) {
    MarketLine line(deal);
    line.isShort = false;
    const CoachClub* buyer = CoachClubManager::Instance().GetClub(deal.BuyerClubId);
    if (!buyer) return line;
    line.note += " → " + buyer->Name;
    line.clubIcon = fmt::format("{}{}", ResPath::CLUB_ICON, buyer->Icon);
    return line;
}

} // namespace

void CoachMarketOtherTradingUI::OnPropertiesSet() {
    std::vector<MarketLine> lines;
    for (const PlayerDeal* deal : MarketManager::Instance().GetOtherClubInDealList(CoachUser::Instance().GetClubId()))
        lines.push_back(LineOf(*deal));
    list.SetData(lines);
    emptyText.SetActive(lines.empty());
}

} // namespace Kickvale
