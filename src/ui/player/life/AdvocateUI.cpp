/*
 * Offers three endorsement deals and refuses them when AdvocateLogic::Status is not CanOpen. A
 * click hands the deal's type to AdvocateLogic, and a change of the diamonds refreshes the prices
 * and buttons.
 */
#include "ui/player/life/AdvocateUI.h"

#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "player/club/AdvocateLogic.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

template <int Status>
engine::NoProperties Week() {
    // Sets the shared status that the page reads, since the page has no properties to carry it.
    AdvocateLogic::Status = Status;
    return {};
}

const ScreenEntry<AdvocateUI> entry{ScreenIds::AdvocateUI, Week<AdvocateStatus::CanOpen>,
                                    Week<AdvocateStatus::HasBattle>};

} // namespace

AdvocateUI::AdvocateUI() {
    // Copies the type into the handler, because the loop variables are gone when the click comes.
    for (auto [deal, type] : Deals()) deal->OnClick([type = type] { AdvocateLogic::Cost(type); });
    Listen(DiamondServiceManager::DiamondChanged, [this] { ShowPrices(); });
}

void AdvocateUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    int status = AdvocateLogic::Status;
    refusalText.SetActive(status != AdvocateStatus::CanOpen);
    refusalText.SetText(
        Lang::Get(status == AdvocateStatus::HasBattle ? LangID::ErrorCantAdvocate : LangID::ErrorMoreThanOne));
    ShowPrices();
}

void AdvocateUI::ShowPrices() {
    for (auto [deal, type] : Deals()) {
        // Each type in Deals needs an entry in IAPConst, as the result is not checked.
        deal->SetPrice(IAPConst::FindAdvocate(type)->cost);
        deal->SetInteractable(AdvocateLogic::Status == AdvocateStatus::CanOpen && !deal->Is("lacking"));
    }
    constexpr std::pair<std::string_view, int> gains[] = {
        {"yoghurt", AdvocateType::Low}, {"bus", AdvocateType::Mid}, {"blue", AdvocateType::High}};
    for (auto [thing, type] : gains) Set(thing, "+" + Amount(IAPConst::FindAdvocate(type)->money));
}

} // namespace Kickvale
