/*
 * Runs the market's three pages in one table: footballers for sale, the scouts' finds and the
 * club's own transfers. Each page is a Tab with one function that fetches deals and one that makes
 * a row of a deal, and Refresh puts the selected pair to work. ShowFromTop adds a scroll to the
 * first row, and ShowPage also remembers and restores the place on each page. Row actions open the
 * panels for buying and talking by deal id, and events from the other market panels lead back to
 * Refresh or ShowFromTop.
 */
#include "ui/coach/market/CoachMarketUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "ui/coach/market/CoachMarketBuyUI.h"
#include "ui/coach/market/CoachMarketTalkUI.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

MarketManager& Market() { return MarketManager::Instance(); }
CoachClub* Own() { return CoachUser::Instance().GetClub(); }

// Sample: a market with something to see on every page.
CoachMarketProperties SamplePage(int showType) {
    // Runs only while the club has no transfer under way, so opening a second sample page does not
    // buy again.
    if (Own() && Market().GetClubInDealList(Own()->Id).empty()) {
        CoachUser::Instance().ClubManager->Transfers.DoScoutsSearch(0, 60, 0, 0, 0);
        std::vector<PlayerDeal*> found = Market().GetScoutsList();
        std::ranges::sort(found, {}, &PlayerDeal::Price); // the cheapest first
        // Five deals at most; if the scouts found three, it makes three.
        for (size_t i = 0; i < std::min<size_t>(found.size(), 5); ++i) {
            // The price is credited before the deal is made, so that the club's own assets need
            // not cover it.
            Own()->AddClubAsset(found[i]->Price);
            CoachUser::Instance().ClubManager->Transfers.DoPlayerDeal(*found[i]);
        }
    }
    return {showType};
}

const ScreenEntry<CoachMarketUI> entry{ScreenIds::CoachMarketUI, [] { return SamplePage(MarketShowType::MARKET); },
                                       [] { return SamplePage(MarketShowType::SCOUTS); },
                                       [] { return SamplePage(MarketShowType::TRADING_CENTER); }};

// Opens the purchase, or says why the club cannot buy.
void Buy(int dealId) {
    const PlayerDeal* deal = Market().GetDeal(dealId);
    if (!deal || !Own()) return;
    // The first reason that applies is the only one shown: own footballer, full squad, then money.
    // Assets equal to the price are enough.
    if (deal->SellerClubId == Own()->Id) ErrorTips::Show(LangID::ErrorSellMinClubPlayer);
    else if (Own()->Trade.GetPlayerTotalCount() >= PlayerDealConst::CLUB_PLAYER_MAX)
        ErrorTips::Show(LangID::ErrorClubPlayerMax);
    else if (Own()->GetAsset() < deal->Price) ErrorTips::Show(LangID::ErrorClubAssetNotEnough);
    else
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachMarketBuyUI, CoachMarketBuyProperties{dealId});
}

void Talk(int dealId) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachMarketTalkUI, CoachMarketTalkProperties{dealId});
}

MarketLine ForSale(const PlayerDeal& deal) {
    MarketLine line(deal);
    line.action = "buy";
    line.act = [id = deal.Id] { Buy(id); };
    return line;
}

MarketLine Found(const PlayerDeal& deal) {
    MarketLine line(deal);
    // Only a deal still on the shelves can be talked about; one under way shows "yes", and all
    // other states show "no".
    line.action = deal.State == PlayerDealState::SHELVES   ? "talk"
                  : deal.State == PlayerDealState::IN_DEAL ? "yes"
                                                           : "no";
    line.act = [id = deal.Id] { Talk(id); };
    return line;
}

MarketLine OnTheWay(const PlayerDeal& deal) {
    MarketLine line(deal);
    // A deal on this page that the own club does not buy is treated as a sale, with the text and
    // the action word for a footballer who leaves.
    bool comes = Own() && deal.BuyerClubId == Own()->Id;
    line.note = fmt::format("{}\n{}", Lang::Get(comes ? LangID::InDeal : LangID::SellOut),
                            GlobalizationResource::GetDateString(deal.ExpectComeTime()));
    line.own = false; // else all rows would be marked
    line.action = comes ? "comes" : "goes";
    line.isTooExpensive = false;
    return line;
}

// Plain function pointers are enough, because the lambdas below capture nothing.
struct Tab {
    std::vector<PlayerDeal*> (*deals)();
    MarketLine (*line)(const PlayerDeal& deal);
};
// The order is that of the tabs: a page's index is its MarketShowType less 1, as OnPropertiesSet
// and Refresh count it.
const Tab pages[] = {{[] { return Market().GetDealList(); }, ForSale},
                     {[] { return Market().GetScoutsList(); }, Found},
                     {[] { return Market().GetClubInDealList(CoachUser::Instance().GetClubId()); }, OnTheWay}};

} // namespace

CoachMarketUI::CoachMarketUI() {
    // A new search brings a new list, so it starts at the top. A purchase or sale only refreshes
    // the rows and does not scroll.
    Listen(EventConfig::FindScouts, [this] { ShowFromTop(); });
    Listen(EventConfig::UpdateSellPlayerList, [this] { Refresh(); });
    tabs.OnSelect([this](int) { ShowPage(); });
    head.OnSort([this] { ShowFromTop(); });
    // The club is looked up at the click and not here, since the coach may gain or lose one while
    // the panel exists.
    auto opens = [](const Button& button, std::string_view id) {
        button.OnClick([id] {
            if (Own()) EventManager::Dispatch(EventConfig::UIOpenPanel, id);
        });
    };
    opens(sellBtn, ScreenIds::CoachMarketSellPlayerUI);
    opens(findBtn, ScreenIds::CoachMarketScoutsUI);
    opens(otherBtn, ScreenIds::CoachMarketOtherTradingUI);
}

void CoachMarketUI::OnPropertiesSet() {
    Market().CheckShelvePlayerList();
    // On another day the lists may have changed, so the remembered places are dropped. The -1 also
    // keeps ShowPage from storing the old rows' place again.
    if (_day != GameTime::NowTime) {
        _day = GameTime::NowTime;
        _shown = -1;
        _tops = {};
    }
    tabs.Select(Properties().ShowType - 1);
    // If the page is already the shown one, it goes back to its top. Otherwise ShowPage stores the
    // place of the old page first.
    if (_shown == tabs.Selected()) ShowFromTop();
    else ShowPage();
}

void CoachMarketUI::ShowPage() {
    if (tabs.Selected() < 0) return;
    std::vector<View> rows = list.VisibleRows();
    // Must come before _shown changes and Refresh fills the list, because the visible rows still
    // belong to the page being left.
    if (_shown >= 0 && !rows.empty()) _tops[size_t(_shown)] = list.IndexOf(rows.front());
    _shown = tabs.Selected();
    ShowFromTop();
    // The list may have become shorter meanwhile: if row 12 was on top and 8 rows are left, it
    // scrolls to row 7. A place of 0 needs nothing, as ShowFromTop has just gone there.
    if (int top = _tops[size_t(_shown)]; top > 0) list.ScrollTo(std::min(top, list.Count() - 1));
}

void CoachMarketUI::ShowFromTop() {
    Refresh();
    list.ScrollTo(0);
}

void CoachMarketUI::Refresh() {
    // Guards the index into pages while no tab is selected.
    if (tabs.Selected() < 0) return;
    const Tab& page = pages[tabs.Selected()];
    // LinesOf leaves out deals whose footballer cannot be found, so there may be fewer rows than
    // deals.
    std::vector<MarketLine> lines = LinesOf(page.deals(), page.line);
    bool isForSale = tabs.Selected() + 1 == MarketShowType::MARKET;
    // On the sale page SortBy also runs with no column chosen, and then orders the rows by
    // footballer id.
    if (isForSale || !head.SortedBy().empty()) SortBy(head, lines); // finds and transfers keep the market's order
    list.UpdateData(lines);
    emptyText.SetActive(lines.empty());
    Set("showType", tabs.Selected() + 1);
    Set("club", OwnClubBadge());
    Set("onSale", Own() ? Market().GetClubShelvesPlayerCount(Own()->Id) : 0);
    // Without a club the figures are shown as 0, and the squad as 0 out of the maximum.
    int men = Own() ? Own()->Trade.GetPlayerTotalCount() : 0;
    Set("asset", BigMoneyLogic::Show(Own() ? Own()->GetAsset() : 0));
    Set("squad", fmt::format("{}/{}", men, PlayerDealConst::CLUB_PLAYER_MAX));
    Set("isFull", men >= PlayerDealConst::CLUB_PLAYER_MAX);
}

} // namespace Kickvale
