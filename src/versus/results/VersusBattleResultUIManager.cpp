/*
 * Shows result pages one after another. Each Show or Add method puts a screen id with its
 * properties at the end of _list, and _opened names the page on show, empty when there is none. A
 * page opens at once if none is on show; otherwise it waits until ShowNextBattleEndUI, or a failed
 * opening, calls ShowNextUI.
 */
#include "versus/results/VersusBattleResultUIManager.h"

#include "data/common/Lang.h"
#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "versus/club/VersusScreenProperties.h"

namespace Kickvale {

using Tavo::EventManager;

void VersusBattleResultUIManager::Init() {
    // Drops earlier handlers first, so that a second Init does not make one event advance the list
    // twice.
    Logout();
    _events.On(EventConfig::ShowNextBattleEndUI, [this] { ShowNextUI(); });
    _events.On(EventConfig::UIOpenFailed, [this](const Tavo::EventArgs& args) {
        // Only the failure of the page on show moves the list on; that of some other screen must
        // not skip a page.
        if (const std::string* id = args.Find<std::string>(0); id && *id == _opened) ShowNextUI();
    });
}

void VersusBattleResultUIManager::Logout() {
    _events.Clear();
    _list.clear();
    _opened = {};
}

// A page that still waits will tell these rounds, too. If it is to begin at a later round, its league is over.
void VersusBattleResultUIManager::ShowNews(const VersusNewsProperties& seen) {
    auto waiting = std::ranges::find(_list, ScreenIds::VersusNewsUI, [](const auto& item) { return item.first; });
    if (waiting != _list.end()) {
        // If round 3 waits and round 5 comes, nothing is added; if 5 waits and 3 comes, the new
        // page replaces it at the end of the list. A page already open has left the list and does
        // not count. The cast throws if this screen id was queued with other properties.
        if (std::any_cast<const VersusNewsProperties&>(waiting->second).round <= seen.round) return;
        _list.erase(waiting);
    }
    Add(ScreenIds::VersusNewsUI, seen);
}

void VersusBattleResultUIManager::ShowHonorGetUI(std::vector<int> honorIdList) {
    Add(ScreenIds::HonorGetUI, HonorProperties{std::move(honorIdList)});
}

void VersusBattleResultUIManager::AddSeasonBegin(SeasonBeginType type) {
    Add(ScreenIds::SeasonBeginUI, SeasonBeginProperties{type});
}

void VersusBattleResultUIManager::ShowTradePlayer(const VersusMarketPlayer& player) {
    bool isFromAuction = player.AuctionClubId != 0; // a scout's footballer comes when the player signs him
    Add(ScreenIds::VersusTradeSuccUI, VersusTradeSuccessProperties{player}, isFromAuction);
}

void VersusBattleResultUIManager::ShowSeasonEndUI() {
    for (auto screen :
         {ScreenIds::VersusSeasonEndUI, ScreenIds::VersusClubSeasonEndUI, ScreenIds::VersusLeagueSeasonEndUI})
        Add(screen);
}

void VersusBattleResultUIManager::ShowRetired(const std::vector<std::string>& names) {
    if (names.empty()) return;
    Add(ScreenIds::VersusScrollTextTipUI,
        VersusScrollTextTipProperties{
            Lang::Get(LangID::VersusPlayerRetireTipTitle),
            Lang::Get(LangID::VersusPlayerRetireTip, {{"PlayerName", StringUtil::List(names)}})});
}

void VersusBattleResultUIManager::Add(std::string_view screenId, std::any properties, bool interrupts) {
    _list.emplace_back(screenId, std::move(properties));
    // `interrupts` matters only for a page that opens right now; one that has to wait does not
    // keep it.
    if (_opened.empty()) ShowNextUI(interrupts);
}

void VersusBattleResultUIManager::ShowNextUI(bool interrupts) {
    // Emptied first, so that with nothing left to show the next Add opens its page at once.
    std::string_view last = std::exchange(_opened, {});
    if (_list.empty()) return;
    // Moved into locals before pop_front destroys the entry.
    auto [screenId, properties] = std::move(_list.front());
    _list.pop_front();
    // Set before the dispatch, because the handler of UIOpenFailed compares with it.
    _opened = screenId;
    interrupts |= screenId == last; // the same screen again: a hasty press would close it unseen
    EventManager::Dispatch(EventConfig::UIOpenPanel, screenId, std::move(properties), interrupts);
}

} // namespace Kickvale
