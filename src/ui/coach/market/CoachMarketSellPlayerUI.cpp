/*
 * Shows the coach's squad as a table in which each row can start a sale or end one. Lines builds
 * the rows afresh from the club, and the row's action opens either the sale panel or a question
 * that leads to TakeBack. Both ways end in the UpdateSellPlayerList event, which this panel hears
 * itself. It then refreshes the rows in the order remembered in _order, whereas opening the panel
 * or clicking the head sorts them anew.
 */
#include "ui/coach/market/CoachMarketSellPlayerUI.h"

#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "ui/coach/market/CoachMarketSellDetailUI.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachMarketSellPlayerUI> entry{ScreenIds::CoachMarketSellPlayerUI};

void Sell(int playerId) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachMarketSellDetailUI,
                           CoachMarketSellProperties{playerId});
}

// The footballer may have been bought while the question was open.
void TakeBack(int dealId) {
    const PlayerDeal* deal = MarketManager::Instance().GetDeal(dealId);
    if (!deal || deal->State != PlayerDealState::SHELVES)
        return ErrorTips::Show(Lang::Get(LangID::ErrorSystemError) + "-40005");
    // The deal is closed and saved before the event goes out, because the listeners read the deals
    // again at once.
    MarketManager::Instance().CloseDeal(dealId);
    MarketManager::Instance().SaveData();
    EventManager::Dispatch(EventConfig::UpdateSellPlayerList);
}

// Hands on the id and not the deal, so that TakeBack looks the deal up when the answer comes.
void AskToTakeBack(int dealId, const std::string& name) {
    EventManager::Dispatch(
        EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
        SecondaryConfirmationProperties{.description = Lang::Get(LangID::CancelDeal, {{"PlayerName", name}}),
                                        .confirmAction = [dealId] { TakeBack(dealId); }});
}

MarketLine LineOf(const CoachNPCPlayer& player) {
    MarketLine line(player);
    line.own = false; // else all rows would be marked
    line.note = player.GetSeasonShowText();
    line.clubIcon.clear(); // the same in all rows
    line.kind = "squad";
    const PlayerDeal* deal = player.GetMarketDeal();
    bool isOnSale = deal && deal->State == PlayerDealState::SHELVES;
    // Being on sale is tested before being sold. UpdateSellPlayerList ranks the rows by these same
    // words, so a new word here needs a place there.
    line.action = isOnSale ? "keep" : player.IsSold() ? "yes" : "sell";
    if (player.IsSold())
        line.note = fmt::format("{} · {}", Lang::Get(LangID::SellOut),
                                GlobalizationResource::GetDateString(deal->ExpectComeTime()));
    // The handlers hold copies of the id and name, since the line and the footballer reference end
    // with this call.
    if (isOnSale) line.act = [id = deal->Id, name = line.name] { AskToTakeBack(id, name); };
    else line.act = [id = player.GetID()] { Sell(id); };
    return line;
}

std::vector<MarketLine> Lines() {
    std::vector<MarketLine> lines;
    // Without a club the table is simply empty.
    if (const CoachClub* club = CoachUser::Instance().GetClub())
        for (const CoachNPCPlayer* player : club->CoachNpcPlayers) lines.push_back(LineOf(*player));
    return lines;
}

} // namespace

CoachMarketSellPlayerUI::CoachMarketSellPlayerUI() {
    Listen(EventConfig::UpdateSellPlayerList, [this] { RefreshSellPlayerList(); });
    head.OnSort([this] { UpdateSellPlayerList(); });
}

void CoachMarketSellPlayerUI::OnPropertiesSet() {
    // Forgets the chosen column, so that the panel opens in its own order.
    head.Set("sortedBy", "");
    UpdateSellPlayerList();
}

// Footballers for sale stand on top, then those who are sold, unless the player has sorted the table.
void CoachMarketSellPlayerUI::UpdateSellPlayerList() {
    std::vector<MarketLine> lines = Lines();
    SortBy(head, lines);
    // Ranks the rows 0, 1 and 2. If footballers 3 and 8 are on sale and 5 is sold, the order is 3,
    // 8, 5 and then the rest by id, because SortBy has sorted by id and the stable sort keeps that
    // within a rank.
    auto place = [](const MarketLine& line) { return line.action == "keep" ? 0 : line.action == "yes" ? 1 : 2; };
    if (head.SortedBy().empty()) std::ranges::stable_sort(lines, {}, place);
    // Remembered after all sorting is done, as RefreshSellPlayerList repeats exactly this order.
    _order.clear();
    for (const MarketLine& line : lines) _order.push_back(line.player);
    list.SetData(lines);
}

// Keeps the order, so that the row which was touched stays in its place.
void CoachMarketSellPlayerUI::RefreshSellPlayerList() {
    std::vector<MarketLine> lines = Lines();
    // Each row is ranked by where its footballer stands in _order: with {7, 3, 9}, footballer 3
    // gets the second place whatever his action is now. One who is not in _order gets the end
    // position and so comes last.
    std::ranges::stable_sort(lines, {},
                             [this](const MarketLine& line) { return std::ranges::find(_order, line.player); });
    list.UpdateData(lines);
}

} // namespace Kickvale
