#include "ui/career/life/PowerRecoveryUI.h"

#include "career/person/Person.h"
#include "platform/events/AppEventManager.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<PowerRecoveryUI> footballer{ScreenIds::PowerRecoveryUI}, coach{ScreenIds::CoachPowerRecoveryUI};

Person& Me() { return *Person::Current(); }

} // namespace

PowerRecoveryUI::PowerRecoveryUI(std::string_view id) : Panel(id, "PowerRecoveryUI") {
    confirmBtn.OnClick([this] { OnConfirm(); });
    napBtn.OnFavour(VideoId::PowerRecovery, [this] {
        Me().AddHPByAD();
        OnRecovered();
    });
    Listen(DiamondServiceManager::DiamondChanged, [this] { confirmBtn.SetPrice(IAPConst::POWER); });
    Listen(EventConfig::HP, [this] { ShowStamina(); });
}

void PowerRecoveryUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    AppEventManager::RewardVideoAdButtonShowed(VideoId::PowerRecovery);
    confirmBtn.SetPrice(IAPConst::POWER);
    napBtn.ShowFavours();
    Set("gain", fmt::format("+{}", Me().GetRestHP()));
    ShowStamina();
}

void PowerRecoveryUI::ShowStamina() {
    stamina.Set("text", fmt::format("{} / {}", int(Me().GetHP()), Me().GetMaxHP()));
    stamina.Set("fill", Me().GetHP() / Me().GetMaxHP());
}

void PowerRecoveryUI::OnConfirm() {
    Me().Buy(IAPOperation::COACH_POWER, IAPConst::POWER, [this] {
        Me().AddHPByDiamond(Me().GetRestHP());
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TipsUI,
                               TipProperties(fmt::format("{}+{}", Lang::Get(LangID::ThingHP), Me().GetRestHP())));
        AudioManager::Instance().PlaySound(SoundId::NORMAL_BTN_CLICK);
        OnRecovered();
    });
}

void PowerRecoveryUI::OnRecovered() {
    Me().SaveData();
    Hide();
}

} // namespace Kickvale
