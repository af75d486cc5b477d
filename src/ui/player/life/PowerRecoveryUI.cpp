/*
 * Restores the footballer's stamina, either for diamonds or through the favour button. Both ways
 * add the HP first and then meet in OnRecovered, which saves and closes the page. While the page
 * is open, events keep the price and the stamina bar current.
 */
#include "ui/player/life/PowerRecoveryUI.h"

#include "persistence/RecordManager.h"
#include "platform/events/AppEventManager.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/person/User.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

constexpr int PowerGain = 180;

const ScreenEntry<PowerRecoveryUI> entry{ScreenIds::PowerRecoveryUI};

} // namespace

PowerRecoveryUI::PowerRecoveryUI() : Panel(ScreenIds::PowerRecoveryUI) {
    confirmBtn.OnClick([this] { OnConfirm(); });
    napBtn.OnFavour(VideoId::PowerRecovery, [this] {
        User::Instance().AddHPByAD();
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
    ShowStamina();
}

void PowerRecoveryUI::ShowStamina() {
    const User& user = User::Instance();
    // Only the text drops the fraction of the HP; the bar below gets the ratio of the uncut value.
    stamina.Set("text", fmt::format("{} / {}", int(user.GetHP()), user.GetMaxHP()));
    stamina.Set("fill", user.GetHP() / user.GetMaxHP());
}

void PowerRecoveryUI::OnConfirm() {
    // The gain is in the callback of the purchase, so HP is not added before the purchase calls
    // back. The tip shows the same PowerGain that is added, here +180.
    User::Instance().Buy(IAPOperation::COACH_POWER, IAPConst::POWER, [this] {
        User::Instance().AddHPByDiamond(PowerGain);
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TipsUI,
                               TipProperties(fmt::format("{}+{}", Lang::Get(LangID::ThingHP), PowerGain)));
        AudioManager::Instance().PlaySound(SoundId::NORMAL_BTN_CLICK);
        OnRecovered();
    });
}

void PowerRecoveryUI::OnRecovered() {
    // Saved after the HP was added, so the record includes the gain.
    RecordManager::Instance().SaveRecord();
    Hide();
}

} // namespace Kickvale
