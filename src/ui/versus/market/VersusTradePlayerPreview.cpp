/*
 * Shows one auction and lets the player bid on it after a question. The footballer is named by
 * previewTradePlayer in the market, and each method looks the offer up again through Player(), so
 * what is shown follows the market's events. A bid runs from the button to OnBtnUserMakeAuction,
 * through the confirmation to UserMakeAuction, which checks the price once more. The flag
 * isQueryAuction is set while that question is open and ties it to this screen.
 */
#include "ui/versus/market/VersusTradePlayerPreview.h"

#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "ui/common/SecondaryConfirmationUI.h"
#include "ui/common/UIController.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/market/VersusTradeOSA.h"
#include "ui/versus/purse/VersusSponsorUI.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Faces.h"
#include "versus/market/VersusMarket.h"
#include "versus/user/VersusUser.h"

#include <ranges>

namespace Kickvale {

namespace {

using Bid = VersusMarket::Bid;

constexpr std::string_view BidTopic = "bid";

VersusMarket& Market() { return VersusMarket::Instance(); }
// May be null once the auction is gone, so callers check it and fetch it again rather than keep
// it.
const VersusMarketPlayer* Player() { return Market().GetVersusTradePlayerById(Market().previewTradePlayer); }

std::string_view NameOf(Bid refusal) {
    // Only these three refusals have a name; any other value, Done among them, gives an empty
    // text.
    if (refusal == Bid::Leads) return "leads";
    if (refusal == Bid::SquadIsFull) return "full";
    return refusal == Bid::TooFewCoins ? "coins" : "";
}

// Picks among the auctions that would accept a bid: the one with the cheapest next price when it
// is to bid, otherwise the footballer with the highest score.
std::optional<engine::NoProperties> AuctionSample(bool bids) {
    Market().SetShown(true);
    const auto& players = Market().GetTradePlayerList();
    auto open =
        players | std::views::filter([](const auto& offer) { return Market().CanBid(offer.PlayerId) == Bid::Done; });
    // The minimum or maximum of an empty range is undefined, so this case has to leave first.
    if (open.empty()) return std::nullopt;
    auto chosen = bids ? std::ranges::min(open, {}, &VersusMarketPlayer::NextAuctionPrice)
                       : std::ranges::max(open, {}, &VersusMarketPlayer::TotalScore);
    Market().previewTradePlayer = chosen.PlayerId;
    if (bids) Market().MakeUserAuction(Market().previewTradePlayer);
    return engine::NoProperties();
}

const ScreenEntry<VersusTradePlayerPreview> entry{
    ScreenIds::VersusTradePlayerPreview, [] { return AuctionSample(false); }, [] { return AuctionSample(true); }};

} // namespace

VersusTradePlayerPreview::VersusTradePlayerPreview() {
    for (std::string_view change : {EventConfig::VersusRefreshMarketPlayer, EventConfig::VersusMoneyCoinChanged})
        Listen(change, [this] { ShowTradePlayerPreview(); });
    Listen(EventConfig::VersusRefreshMarketCountDown, [this] { RefreshPreviewPlayerCountDownTime(); });
    previewAuctionBtn.OnClick([this] { OnBtnUserMakeAuction(); });
    sponsorBtn.OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusSponsorUI); });
}

// Also closes the question before a bid.
void VersusTradePlayerPreview::OnHide() {
    Market().previewTradePlayer = 0;
    engine::ScreenBase* dialog = UIController::Instance().GetScreenById(ScreenIds::SecondaryConfirmationUI);
    // The exchange stands first in the condition, so the flag is cleared even when there is no
    // dialog. A late confirmation then finds it false and makes no bid. The cast relies on the
    // dialog's id belonging to SecondaryConfirmationUI.
    if (std::exchange(isQueryAuction, false) && dialog)
        static_cast<SecondaryConfirmationUI*>(dialog)->TakeBack(BidTopic);
}

void VersusTradePlayerPreview::ShowTradePlayerPreview() {
    const VersusMarketPlayer* offer = Player();
    // When the auction is gone the last content stays, and only the countdown falls to 0.
    if (!offer) return;
    VersusBidder bidder(*offer);
    player.SetPlayer(*offer);
    previewPlayerPrice.SetText(StringUtil::MoneyToString(offer->InitAuctionPrice));
    // Before the first bid there is no leading club and so no current price, and a text for none
    // takes its place.
    previewCurClubInfo.SetText(bidder.name.empty() ? Lang::Get(LangID::None)
                                                   : StringUtil::MoneyToString(offer->AuctionPrice));
    previewCurClubIcon.SetPicture(bidder.icon);
    leader.SetText(bidder.name);
    Set("price", StringUtil::MoneyToString(offer->NextAuctionPrice()));
    // What the next bid adds to the current one: 200 now and 220 next give 20.
    Set("step", int64_t{offer->NextAuctionPrice() - offer->AuctionPrice});
    Set("coins", StringUtil::MoneyToString(VersusUser::Instance().ShowCoin()));
    Set("refusal", NameOf(Market().CanBid(offer->PlayerId)));
    Set("squadFull", Lang::Get(LangID::VersusSquadFull));
    RefreshPreviewPlayerCountDownTime();
}

void VersusTradePlayerPreview::RefreshPreviewPlayerCountDownTime() {
    const VersusMarketPlayer* offer = Player();
    // A missing offer and an ended auction both end up as 0 time left.
    int64_t left = offer ? offer->EndTime - Market().GetTime() : 0;
    previewEndTimeText.Set("text", Countdown::Format(std::max<int64_t>(left, 0)));
}

void VersusTradePlayerPreview::OnBtnUserMakeAuction() {
    const VersusMarketPlayer* offer = Player();
    if (!offer) return;
    int price = offer->NextAuctionPrice();
    SecondaryConfirmationProperties question{
        .description =
            Lang::Get(LangID::VersusAuctionTip, {{"Price", StringUtil::MoneyToString(price)},
                                                 {"Name", FootballerOf(offer->PlayerId, offer->Age, "").name}})};
    question.speaker = BustOf(std::to_string(offer->PlayerId), "");
    // The price is captured as it was asked, so UserMakeAuction can tell whether it has changed
    // since.
    question.confirmAction = [this, price] { UserMakeAuction(price); };
    question.cancelAction = [this] { isQueryAuction = false; };
    question.topic = BidTopic;
    // Set before the question opens. Cancelling, confirming and hiding this screen each clear it
    // again.
    isQueryAuction = true;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(question));
}

// Asks again when another club was faster, so that the player never pays more than the question said.
void VersusTradePlayerPreview::UserMakeAuction(int price) {
    const VersusMarketPlayer* offer = Player();
    // The flag is taken back before anything else, so one question allows one bid at most. If it
    // is already false, the question was withdrawn and nothing is bid.
    if (!std::exchange(isQueryAuction, false) || !offer) return;
    // If the question said 220 and the next price is now 240, the player is asked again with 240.
    // When a bid would be refused anyway there is no new question, and the call below returns the
    // reason for the tip.
    if (Market().CanBid(offer->PlayerId) == Bid::Done && offer->NextAuctionPrice() != price)
        return OnBtnUserMakeAuction();
    Bid result = Market().MakeUserAuction(offer->PlayerId);
    if (result == Bid::SquadIsFull) ErrorTips::Show(LangID::VersusSquadFull);
    if (result == Bid::TooFewCoins) ErrorTips::Show(LangID::VersusCoinNotEnough2);
    // The screen closes only after an accepted bid; after a refusal it stays open with the tip.
    if (result == Bid::Done) Hide();
}

} // namespace Kickvale
