/*
 * Runs the market screen, with auctions on one tab and scouted footballers on two others that
 * share one area. The constructor ties buttons and events to the Show methods, which read the
 * market, the scouts and the user's balances anew and keep no copy beyond what the rows hold.
 * Signing a footballer or refreshing the offers goes through a question first, and the action runs
 * from its confirmation. The market is marked as shown from opening until hiding.
 */
#include "ui/versus/market/VersusMarketUI.h"

#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "ui/common/AudioManager.h"
#include "ui/versus/VersusFootballers.h"
#include "versus/club/VersusTutorialManager.h"
#include "versus/market/VersusMarket.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

VersusMarket& Market() { return VersusMarket::Instance(); }

void Ask(std::string question, std::function<void()> yes) {
    SecondaryConfirmationProperties properties{.description = std::move(question)};
    properties.confirmAction = std::move(yes);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(properties));
}

void Ask(LangID question, const TextMap& names, std::function<void()> yes) {
    Ask(Lang::Get(question, names), std::move(yes));
}

// A sample in which the player bids for two footballers.
VersusMarketProperties Bid() {
    Market().SetShown(true);
    // A copy, because it is sorted here and the bids below act on the market's own list.
    std::vector<VersusMarketPlayer> offers = Market().GetTradePlayerList();
    std::ranges::sort(offers, {}, &VersusMarketPlayer::NextAuctionPrice);
    for (size_t i = 0; i < std::min<size_t>(offers.size(), 2); ++i) Market().MakeUserAuction(offers[i].PlayerId);
    return {};
}

// The other two samples open the scouts on tab 1 and the senior scouts on tab 2.
const ScreenEntry<VersusMarketUI> entry{ScreenIds::VersusMarketUI, Bid, [] { return VersusMarketProperties{1}; },
                                        [] { return VersusMarketProperties{2}; }};

} // namespace

VersusMarketUI::VersusMarketUI() {
    // The notice that nobody was found belongs to the tab on which the refresh was made, so a
    // change of tab clears it. Both scout tabs use the same area and need it filled again. The
    // auctions do not, as ShowTradeCenter also runs while their tab is hidden.
    tabs.OnSelect([this](int tab) {
        Set("hasNobody", false);
        tradeTransform.SetActive(tab == Auctions);
        scountTransform.SetActive(tab != Auctions);
        if (tab != Auctions) ShowScoutCenter();
    });
    // Both sides are told, but ShowScoutCenter returns at once while the auctions are selected.
    Listen(EventConfig::VersusMarketChanged, [this] {
        ShowTradeCenter();
        ShowScoutCenter();
    });
    // A tick changes only the time left, so the rows are refreshed without handing the list new
    // data.
    Listen(EventConfig::VersusRefreshMarketCountDown, [this] { tradeOSA.Refresh(); });
    for (std::string_view change : {EventConfig::VersusMoneyCoinChanged, DiamondServiceManager::DiamondChanged})
        Listen(change, [this] { ShowScoutCenter(); });
    // Raised by a touched row of the auctions with the footballer's id as the first argument. An
    // event without an int64_t there is ignored.
    Listen(EventConfig::VersusMarketPlayer, [this](const EventArgs& args) {
        if (const int64_t* id = args.Find<int64_t>(0)) ShowTradePlayerPreview(static_cast<int>(*id));
    });

    normalRefreshBtn.OnClick([this] {
        Ask(freeQuestion.GetText(), [this] { Refreshed(VersusScouts::RefreshFree()); });
    });
    auto count = [](LangID unit, int cost) { return Lang::Get(unit, {{"Count", std::to_string(cost)}}); };
    coinRefreshBtn.OnClick([=, this] {
        AskForOthers(count(LangID::SoManyCoins, VersusScouts::ScoutRefreshCoinCost),
                     [this] { Refreshed(VersusScouts::RefreshForCoins()); });
    });
    moneyRefreshBtn.OnClick([this] {
        AskForOthers(StringUtil::MoneyToString(VersusScouts::ScoutRefreshMoneyCost),
                     [this] { Refreshed(VersusScouts::RefreshForMoney()); });
    });
    diamondRefreshBtn.OnClick([=, this] {
        AskForOthers(count(LangID::SoManyDiamonds, VersusScouts::ScoutRefreshDiamondCost),
                     [] { VersusScouts::RefreshForDiamonds(); });
    });
}

void VersusMarketUI::OnPropertiesSet() {
    Set("club", OwnBadge());
    Market().SetShown(true);
    VersusTutorialManager& guide = VersusTutorialManager::Instance(); // the guide need not lead here any more
    if (!guide.IsTutored(TutorialEnums::TutorialId::VersusOperate))
        guide.Save(TutorialEnums::TutorialId::VersusOperate);
    tabs.SetAllOff();
    tabs.Select(std::exchange(Properties().tab, Auctions)); // the next opening begins with the auctions
    ShowTradeCenter();
}

// The counterpart of SetShown(true) in OnPropertiesSet.
void VersusMarketUI::OnHide() { Market().SetShown(false); }

void VersusMarketUI::ShowTradeCenter() {
    const std::vector<VersusMarketPlayer>& players = Market().GetTradePlayerList();
    int own = VersusUser::Instance().ClubId();
    // Counts the auctions in which the user's club holds the leading bid.
    Set("leads", int64_t{std::ranges::count(players, own, &VersusMarketPlayer::AuctionClubId)});
    Set("bound", StringUtil::MoneyToString(VersusUser::Instance().TradeCoin));
    Set("squadFull", Market().IsSquadFull() ? Lang::Get(LangID::VersusSquadFull) : "");
    tradeNone.SetActive(players.empty());
    auto wasThere = [&](const VersusMarketPlayer& player) {
        return std::ranges::count(tradeOSA.Data(), player.PlayerId, &VersusMarketPlayer::PlayerId) > 0;
    };
    // Must be read before the list gets its new data, because the row's index is looked up in the
    // old data. The id is kept instead of the index, since an ended auction moves the rows below
    // it up.
    int focused = 0; // the footballer whose row has the keyboard focus
    for (const View& row : tradeOSA.VisibleRows())
        if (row.Is("activeFocus")) focused = tradeOSA.Data()[size_t(tradeOSA.IndexOf(row))].PlayerId;
    // One footballer in common is enough for an update in place: from 1, 2, 3 to 3, 4, 5 the list
    // is updated, from 1, 2, 3 to 7, 8 it is set afresh. An empty list is set afresh too, as
    // any_of finds nothing in it.
    if (std::ranges::any_of(players, wasThere)) tradeOSA.UpdateData(players);
    else tradeOSA.SetData(players); // all are new: scroll to the top
    if (focused != 0) FocusOn(focused);
}

// Keeps the focus on the same footballer when auctions above his have ended. Without him nothing has the focus, so that
// Enter opens no other auction.
void VersusMarketUI::FocusOn(int playerId) {
    DropFocus();
    const std::vector<VersusMarketPlayer>& players = tradeOSA.Data();
    auto player = std::ranges::find(players, playerId, &VersusMarketPlayer::PlayerId);
    if (player == players.end()) return;
    int index = int(player - players.begin());
    // Only visible rows are searched below, so the row has to be brought into view first.
    tradeOSA.Reveal(index);
    for (const View& row : tradeOSA.VisibleRows())
        if (tradeOSA.IndexOf(row) == index) Button(row.Item()).Focus();
}

void VersusMarketUI::ShowTradePlayerPreview(int playerId) {
    const VersusMarketPlayer* player = Market().GetVersusTradePlayerById(playerId);
    // The row may be older than the market, so the auction is looked up again. Nothing opens when
    // it is gone, when its end time has been reached, even to the same unit of time, or when the
    // footballer is signed.
    if (!player || player->EndTime <= Market().GetTime() || VersusScouts::IsSigned(*player)) return;
    // The preview is opened without properties and reads this id from the market, so it has to be
    // set before the event is sent.
    Market().previewTradePlayer = playerId;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusTradePlayerPreview);
}

void VersusMarketUI::ShowScoutCenter() {
    // Listeners call this on any tab. Auctions is 0, so the test also holds while no tab is
    // selected.
    if (tabs.Selected() <= Auctions) return;
    std::vector<ScoutOfferLine> offers;
    // Each offer takes its place in the scouts' list as index, read before it is added, so the
    // first gets 0. AskToSign looks the footballer up by that index, so offers must not be sorted
    // or left out here.
    for (const VersusMarketPlayer& player : VersusScouts::GetPlayers(IsSenior()))
        offers.push_back({player, [this, index = int(offers.size())] { AskToSign(index); }});
    scountPlayers.SetData(offers);
    UpdateRefreshBtns();
}

void VersusMarketUI::UpdateRefreshBtns() {
    const VersusUser& user = VersusUser::Instance();
    struct Way {
        const Button& button;
        bool ofSeniors;
        int cost, balance;
    };
    // Balances are read at each call, which is why changes of money, coins and diamonds all lead
    // here through ShowScoutCenter.
    const Way ways[] = {
        {diamondRefreshBtn, false, VersusScouts::ScoutRefreshDiamondCost, DiamondServiceManager::Instance().Diamond()},
        {coinRefreshBtn, true, VersusScouts::ScoutRefreshCoinCost, user.ShowCoin()},
        {moneyRefreshBtn, true, VersusScouts::ScoutRefreshMoneyCost, user.VersusMoney()}};
    // Diamonds pay on the scouts' tab, coins and money on that of the senior scouts. A balance
    // equal to the cost is enough: at a cost of 50, a balance of 50 enables the button and 49 does
    // not.
    for (const auto& [button, ofSeniors, cost, balance] : ways) {
        button.SetActive(ofSeniors == IsSenior());
        button.Set("price", StringUtil::MoneyToString(cost));
        button.SetInteractable(balance >= cost);
    }
    const int free = VersusScouts::GetRefreshCount();
    // The free refresh is offered for ordinary scouts only, and stays visible but disabled when
    // none is left.
    normalRefreshBtn.SetActive(!IsSenior());
    normalRefreshBtn.SetInteractable(free > 0);
    Set("refreshesLeft", int64_t{free});
}

// Asks first, because new offers cost as much as a footballer, and an arrow key leads from his button to this one.
void VersusMarketUI::AskForOthers(const std::string& price, std::function<void()> refresh) {
    Ask(LangID::VersusRefreshTip, {{"Price", price}}, std::move(refresh));
}

void VersusMarketUI::Refreshed(VersusScouts::Result result) {
    // Any other result takes away the notice of an earlier refresh.
    Set("hasNobody", result == VersusScouts::Result::NobodyFound);
}

void VersusMarketUI::AskToSign(int index) {
    bool isSenior = IsSenior();
    // Both the list and the footballer are fixed when the question is asked. The copy lets
    // SignScoutPlayer compare him with whoever holds the index once the player confirms, and a
    // change of tab in between does not switch the list.
    VersusMarketPlayer player = VersusScouts::GetPlayers(isSenior)[size_t(index)];
    Ask(LangID::VersusSignTip,
        {{"Price", StringUtil::MoneyToString(player.ScoutPrice)},
         {"Name", FootballerOf(player.PlayerId, player.Age, "").name}},
        [=, this] { SignScoutPlayer(isSenior, index, player); });
}

// Does nothing when another footballer is on offer by now: a new day may have begun while the question was open.
void VersusMarketUI::SignScoutPlayer(bool isSenior, int index, const VersusMarketPlayer& asked) {
    if (VersusScouts::GetPlayers(isSenior)[size_t(index)].PlayerId != asked.PlayerId) return;
    VersusScouts::Result result = VersusScouts::SignScoutPlayer(isSenior, index);
    // A full squad only brings a tip, while too little money leads to a second question that opens
    // the sponsors.
    if (result == VersusScouts::Result::SquadIsFull) ErrorTips::Show(LangID::VersusSquadFull);
    if (result == VersusScouts::Result::TooLittleMoney)
        Ask(LangID::VersusPropertyNotEnough, {},
            [] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusSponsorUI); });
}

} // namespace Kickvale
