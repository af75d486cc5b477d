#include "ui/player/life/AdvocateUI.h"

#include "data/common/StringUtil.h"
#include "data/constants/IAPConst.h"
#include "player/training/AdvocateLogic.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<AdvocateUI> entry{ScreenIds::AdvocateUI};

} // namespace

AdvocateUI::AdvocateUI() {
    for (auto [deal, type] : Deals()) deal->OnClick([type = type] { AdvocateLogic::Cost(type); });
    Listen(DiamondServiceManager::DiamondChanged, [this] { ShowPrices(); });
}

void AdvocateUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    ShowPrices();
}

void AdvocateUI::ShowPrices() {
    for (auto [deal, type] : Deals()) deal->SetPrice(IAPConst::FindAdvocate(type)->cost);
    constexpr std::pair<std::string_view, int> gains[] = {
        {"yoghurt", AdvocateType::Low}, {"bus", AdvocateType::Mid}, {"blue", AdvocateType::High}};
    for (auto [thing, type] : gains) Set(thing, "+" + StringUtil::MoneyToString(AdvocateLogic::GetMoney(type)));
}

} // namespace Kickvale
