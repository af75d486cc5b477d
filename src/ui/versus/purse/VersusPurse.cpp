/*
 * Keeps three balances on screen by listening for changes, and opens the sponsor screen when it is
 * clicked. Update rewrites all the texts; a change of diamonds may play an animation instead.
 */
#include "ui/versus/purse/VersusPurse.h"

#include "data/common/StringUtil.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "ui/guide/DiamondAnimUI.h"
#include "ui/widgets/DiamondCount.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

VersusPurse::VersusPurse(const Layout& owner, std::string_view id) : Layout(owner, id) {
    _events.On(EventConfig::VersusMoneyCoinChanged, [this] { Update(); });
    _events.On(DiamondServiceManager::DiamondChanged, [this] { UpdateDiamonds(); });
    Button(Item()).OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusSponsorUI); });
    // The events report only later changes, so the first amounts are written here.
    Update();
}

void VersusPurse::Update() {
    const VersusUser& user = VersusUser::Instance();
    moneyText.SetText(StringUtil::MoneyToString(user.VersusMoney()));
    coinText.SetText(StringUtil::MoneyToString(user.ShowCoin()));
    diamondText.SetText(DiamondCount(StringUtil::MoneyToString));
}

void VersusPurse::UpdateDiamonds() {
    // The animation needs its own panel to exist and this purse to be active; otherwise the new
    // amounts are written at once.
    if (DiamondAnimUI::Instance && IsActive()) DiamondAnimUI::Instance->PlayFlyDiamond(diamondText, diamondObject);
    else Update();
}

} // namespace Kickvale
