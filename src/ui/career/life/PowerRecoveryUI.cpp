/*
 * Offers two ways to regain stamina: paying diamonds, or watching a video. Both add it in their
 * own callback and then meet in OnRecovered, which saves and closes the page. The price and the
 * bar are refreshed by events, so they stay current while the page is open.
 */
#include "ui/career/life/PowerRecoveryUI.h"

#include "career/person/Person.h"
#include "data/common/AppEventManager.h"
#include "data/common/GameTime.h"
#include "data/constants/IAPConst.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"

namespace Kickvale {

namespace {

// One class serves two screen ids, one for each career.
const ScreenEntry<PowerRecoveryUI> footballer{ScreenIds::PowerRecoveryUI}, coach{ScreenIds::CoachPowerRecoveryUI};

// Needs a current person: the pointer is not tested.
Person& Me() { return *Person::Current(); }

std::string InPercent(double hp) { return StringUtil::Percent(Me().GetPercentOfHP(hp)); }

} // namespace

// The id varies, but both screens use the same layout name.
PowerRecoveryUI::PowerRecoveryUI(std::string_view id) : Panel(id, "PowerRecoveryUI") {
    confirmBtn.OnClick([this] { OnConfirm(); });
    napBtn.OnClick(RewardVideoAdManager::VideoBtn(VideoId::PowerRecovery, [this] {
        Me().AddHPByAD();
        OnRecovered();
    }));
    Listen(DiamondServiceManager::DiamondChanged, [this] { confirmBtn.SetPrice(Me().GetRestPrice()); });
    Listen(EventConfig::HP, [this] { ShowStamina(); });
}

void PowerRecoveryUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    AppEventManager::RewardVideoAdButtonShowed(VideoId::PowerRecovery);
    confirmBtn.SetPrice(Me().GetRestPrice());
    Set("week", GameTime::NowTime / GameConst::WEEK);
    ShowStamina();
}

void PowerRecoveryUI::ShowStamina() {
    stamina.Set("text", InPercent(Me().GetHP()));
    stamina.Set("fill", Me().GetHP() / Me().GetMaxHP());
}

void PowerRecoveryUI::OnConfirm() {
    // Stamina is added only in the callback of the purchase, so nothing changes before that runs.
    Me().Buy(IAPOperation::COACH_POWER, Me().GetRestPrice(), [this] {
        Me().AddHPByDiamond(Me().GetRestHP());
        std::string stamina = Lang::Get(CareerMode::Current().words.stamina);
        // The no-break space keeps the amount on the same line as the word before it.
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TipsUI,
                               TipProperties(fmt::format("{}\u00A0+{}", stamina, InPercent(Me().GetRestHP()))));
        AudioManager::Instance().PlaySound(SoundId::NORMAL_BTN_CLICK);
        OnRecovered();
    });
}

void PowerRecoveryUI::OnRecovered() {
    // Saved before the page closes, so that the new stamina and what it cost are stored together.
    Me().SaveData();
    Hide();
}

} // namespace Kickvale
