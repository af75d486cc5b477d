#include "ui/coach/market/CoachMarketSellPlayerUI.h"

#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/Tips.h"
#include "ui/coach/market/CoachMarketSellDetailUI.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachMarketSellPlayerUI> entry{ScreenIds::CoachMarketSellPlayerUI};

void Sell(int playerId) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachMarketSellDetailUI,
                           CoachMarketSellProperties{playerId});
}

// Somebody may have bought him while the question was open.
void TakeBack(int dealId) {
    const PlayerDeal* deal = MarketManager::Instance().GetDeal(dealId);
    if (!deal || deal->State != PlayerDealState::SHELVES)
        return ErrorTips::Show(Lang::Get(LangID::ErrorSystemError) + "-40005");
    MarketManager::Instance().CloseDeal(dealId);
    MarketManager::Instance().SaveData();
    EventManager::Dispatch(EventConfig::UpdateSellPlayerList);
}

void AskToTakeBack(int dealId, const std::string& name) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(LangID::CancelDeal, {{"PlayerName", name}}),
                                                           .confirmAction = [=] { TakeBack(dealId); }});
}

MarketLine LineOf(const CoachNPCPlayer& player) {
    MarketLine line(player);
    line.own = false; // all of them are his
    line.note = player.GetSeasonShowText();
    line.clubIcon.clear(); // it is his own
    line.kind = "squad";
    const PlayerDeal* deal = player.GetMarketDeal();
    bool isOnSale = deal && deal->State == PlayerDealState::SHELVES;
    if (deal) line.price = deal->Price;
    line.action = isOnSale ? "keep" : player.IsSold() ? "yes" : "sell";
    if (line.action == "sell") line.gain = -player.Club->GetLoss(player);
    if (isOnSale) line.act = [id = deal->Id, name = player.Name()] { AskToTakeBack(id, name); };
    else line.act = [id = player.GetID()] { Sell(id); };
    return line;
}

} // namespace

CoachMarketSellPlayerUI::CoachMarketSellPlayerUI() {
    Listen(EventConfig::UpdateSellPlayerList, [this] { UpdateSellPlayerList(); });
    head.OnSort([this] { UpdateSellPlayerList(); });
}

void CoachMarketSellPlayerUI::OnPropertiesSet() {
    head.Set("sortedBy", "");
    UpdateSellPlayerList();
}

// Those who are on the market stand on top, until he wants another order.
void CoachMarketSellPlayerUI::UpdateSellPlayerList() {
    const CoachClub* club = CoachUser::Instance().GetClub();
    if (!club) return;
    std::vector<MarketLine> lines;
    for (const CoachNPCPlayer* player : club->CoachNpcPlayers) lines.push_back(LineOf(*player));
    SortBy(head, lines);
    auto isOnMarket = [](const MarketLine& line) { return line.action != "sell"; };
    if (head.SortedBy().empty()) std::ranges::stable_partition(lines, isOnMarket);
    list.UpdateData(lines);
}

} // namespace Kickvale
