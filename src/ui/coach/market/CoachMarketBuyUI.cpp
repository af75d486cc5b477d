/*
 * Asks the coach to confirm the purchase of a footballer and then carries it out. The properties
 * hold only the id of the deal, and both the display and the purchase look it up again, so a deal
 * that has vanished in the meantime is noticed. After a successful purchase the market opens at
 * its trading center.
 */
#include "ui/coach/market/CoachMarketBuyUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"

namespace Kickvale {

namespace {

CoachUserClubManager& Clubs() { return *CoachUser::Instance().ClubManager; }

// Sample: the dearest footballer whom the coach's club can pay.
std::optional<CoachMarketBuyProperties> BestOffer() {
    const PlayerDeal* best = nullptr;
    // Skips the club's own offers and those above its assets. With 5 million and offers of 3, 4
    // and 6 million, the one of 4 million wins; at equal prices the first stays.
    for (const PlayerDeal* deal : MarketManager::Instance().GetDealList())
        if (deal->SellerClubId != CoachUser::Instance().GetClubId() && deal->Price <= Clubs().GetClubAsset() &&
            (!best || deal->Price > best->Price))
            best = deal;
    if (!best) return std::nullopt;
    return CoachMarketBuyProperties{best->Id};
}

const ScreenEntry<CoachMarketBuyUI> entry{ScreenIds::CoachMarketBuyUI, BestOffer};

} // namespace

CoachMarketBuyUI::CoachMarketBuyUI() {
    confirmBtn.OnClick([this] { OnClickBuy(); });
    cancelBtn.OnClick([this] { Hide(); });
}

void CoachMarketBuyUI::OnPropertiesSet() {
    const PlayerDeal* deal = MarketManager::Instance().GetDeal(Properties().dealId);
    const CoachNPCPlayer* player = deal ? CoachPlayerManager::Instance().GetNpcPlayer(deal->PlayerId) : nullptr;
    // The pointer is null when the deal or its footballer cannot be found. The button is then
    // disabled and nothing else is filled in.
    confirmBtn.SetInteractable(player);
    if (!player) return;
    head.Show(*player);
    priceText.SetText(BigMoneyLogic::Show(deal->Price));
    arrivalText.SetText(MarketHead::ArrivalDate());
    // Shows what the club would have left after paying, not what it has now.
    assetText.SetText(BigMoneyLogic::Show(Clubs().GetClubAsset() - deal->Price));
}

void CoachMarketBuyUI::OnClickBuy() {
    PlayerDeal* deal = MarketManager::Instance().GetDeal(Properties().dealId);
    // On failure the page stays open behind the message, and the coach can try again or cancel.
    if (!deal || !Clubs().Transfers.DoPlayerDeal(*deal)) return ErrorTips::Show(LangID::MarketDealFailed);
    Hide();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachMarketUI,
                           CoachMarketProperties{MarketShowType::TRADING_CENTER});
}

} // namespace Kickvale
