/*
 * Lists the running deals that MarketManager returns for the coach's club id, one row for each.
 * LineOf turns a deal into a row with the day, seller and buyer, and a click on the table head
 * runs OnPropertiesSet again, so the deals are read anew for every sorting.
 */
#include "ui/coach/market/CoachMarketOtherTradingUI.h"

#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/PlayerItem.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachMarketOtherTradingUI> entry{ScreenIds::CoachMarketOtherTradingUI};

MarketLine LineOf(const PlayerDeal& deal) {
    MarketLine line(deal);
    line.isTooExpensive = false;
    line.kind = "deals";
    // Whole days, negated for the ascending sort: a deal of day 20 gets -20 and stands before one
    // of day 19 with -19.
    line.position = -static_cast<int>(deal.DealTime / GameConst::DAY); // the latest first
    line.positionName = GlobalizationResource::GetDateString(deal.DealTime);
    if (const CoachClub* buyer = CoachClubManager::Instance().GetClub(deal.BuyerClubId)) {
        line.note = KeptTogether(line.note + " →") + " " + KeptTogether(buyer->Name); // each club has its own line
        line.buyerIcon = BadgePath(buyer->Icon);
    }
    return line;
}

} // namespace

CoachMarketOtherTradingUI::CoachMarketOtherTradingUI() {
    head.OnSort([this] { OnPropertiesSet(); });
}

void CoachMarketOtherTradingUI::OnPropertiesSet() {
    int own = CoachUser::Instance().GetClubId();
    std::vector<MarketLine> lines = LinesOf(MarketManager::Instance().GetOtherClubInDealList(own), LineOf);
    SortBy(head, lines);
    // With no column chosen, SortBy has left the rows in order of footballer id, and the stable
    // sort keeps that order within a day.
    if (head.SortedBy().empty()) std::ranges::stable_sort(lines, {}, &MarketLine::position);
    list.SetData(lines);
    emptyText.SetActive(lines.empty());
}

} // namespace Kickvale
