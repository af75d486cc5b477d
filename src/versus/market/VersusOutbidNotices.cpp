/*
 * Gathers the footballers for whom the player was outbid and turns them into one dialog. Add fills
 * _playerIds and raises _hasDialog; Update opens the dialog once nothing holds it back. The ids
 * outlast the opening, so that an Add before the answer makes the next dialog name old and new
 * ones together. Either button, or showing the market, empties the list.
 */
#include "versus/market/VersusOutbidNotices.h"

#include "data/common/ScreenProperties.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/SoundId.h"
#include "framework/EventManager.h"
#include "versus/market/VersusMarket.h"
#include "versus/results/VersusBattleResultUIManager.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

std::string NamesOf(const std::vector<int>& playerIds) {
    std::vector<std::string> names;
    for (int id : playerIds) names.push_back(VersusMarketPlayer::NameOf(id));
    return StringUtil::List(names);
}

} // namespace

void VersusOutbidNotices::SetMarketShown(bool isShown) {
    _isMarketShown = isShown;
    if (isShown) Clear();
}

void VersusOutbidNotices::Add(const std::vector<int>& playerIds) {
    if (playerIds.empty() || _isMarketShown) return;
    if (_isBusy) {
        EventManager::Dispatch(EventConfig::PlaySound, SoundId::TIPS_POPUP);
        ErrorTips::Show(Lang::Get(LangID::VersusOutbid, {{"PlayerName", NamesOf(playerIds)}}));
    }
    _playerIds.insert(_playerIds.end(), playerIds.begin(), playerIds.end());
    // Set only when the list has at least one id, and Clear resets both, so a dialog that is due
    // has somebody to name.
    _hasDialog = true;
}

void VersusOutbidNotices::Update() {
    if (_isBusy || !_hasDialog || VersusBattleResultUIManager::Instance().IsShowing()) return;
    // Lowered before the dialog opens, so that the next call does not open it again.
    _hasDialog = false;
    ShowNpcAuctionOnMyPlayerTip();
}

void VersusOutbidNotices::Clear() {
    _playerIds.clear();
    _hasDialog = false;
}

// Names those whose auctions have ended separately: it is too late to bid for them.
void VersusOutbidNotices::ShowNpcAuctionOnMyPlayerTip() {
    std::vector<int> open, over;
    for (int id : _playerIds) {
        // Judged when the dialog opens, not when the bid was lost. An id that the market does not
        // find counts as over.
        const VersusMarketPlayer* player = VersusMarket::Instance().GetVersusTradePlayerById(id);
        (player && player->EndTime > VersusMarket::GetTime() ? open : over).push_back(id);
    }
    SecondaryConfirmationProperties notice;
    if (!open.empty()) notice.description = Lang::Get(LangID::VersusMarketAutionTip, {{"PlayerName", NamesOf(open)}});
    if (!open.empty() && !over.empty()) notice.description += "\n";
    if (!over.empty()) notice.description += Lang::Get(LangID::VersusMarketAutionTip2, {{"PlayerName", NamesOf(over)}});
    // Both actions hold `this`, so this object has to outlive the dialog.
    notice.cancelAction = [this] { Clear(); };
    notice.confirmAction = [this] {
        Clear();
        EventManager::Dispatch(EventConfig::VersusMarket);
    };
    notice.interrupts = true;
    notice.topic = "auctions";
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(notice));
}

} // namespace Kickvale
