#include "ui/versus/purse/VersusPurse.h"

#include "data/common/StringUtil.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "versus/season/VersusUser.h"

namespace Kickvale {

VersusPurse::VersusPurse(const Layout& owner, std::string_view id) : Layout(owner, id) {
    for (std::string_view change : {EventConfig::VersusMoneyCoinChanged, DiamondServiceManager::DiamondChanged})
        _events.On(change, [this] { Update(); });
    Button(Item()).OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusSponsorUI); });
    Update();
}

void VersusPurse::Update() {
    const VersusUser& user = VersusUser::Instance();
    moneyText.SetText(StringUtil::MoneyToString(user.VersusMoney()));
    coinText.SetText(StringUtil::MoneyToString(user.ShowCoin()));
    diamondText.SetText(StringUtil::MoneyToString(DiamondServiceManager::Instance().Diamond()));
}

} // namespace Kickvale
