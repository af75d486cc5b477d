/*
 * Shows the injury and offers an operation for money, a conservative treatment through a rewarded
 * video, a treatment for diamonds, or giving up. The buttons hand the choice to User, which holds
 * the rules and the costs. The panel keeps no state of its own: ShowInjury reads everything anew
 * from the UserModel. An Injury event makes it redraw or close, and a successful operation also
 * closes it directly.
 */
#include "ui/player/life/TreatmentUI.h"

#include "data/common/AppEventManager.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/LangID.h"
#include "engine/Log.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

UserModel& Body() { return *User::Instance().Model; }

const ScreenEntry<TreatmentUI> entry{ScreenIds::TreatmentUI,
                                     [] {
                                         Body().SetHurt();
                                         return engine::NoProperties();
                                     },
                                     [] { // a treatment is under way, and there is no money
                                         // SetHurt comes first, so that the injury type, treatment
                                         // and money set below are the ones that stand.
                                         Body().SetHurt();
                                         Body().InjuredType = InjuryType::SERIOUS_INJURY;
                                         Body().TreatedType = TreatmentType::CONSERVATIVE;
                                         Body().Money = 0;
                                         return engine::NoProperties();
                                     }};

} // namespace

TreatmentUI::TreatmentUI() {
    operationBtn.OnClick([this] { OnTreat(); });
    conservativeBtn.OnClick(RewardVideoAdManager::VideoBtn(
        VideoId::Treatment, [] { User::Instance().Treatment(TreatmentType::CONSERVATIVE); }));
    diamondBtn.OnClick([] {
        AudioManager::Instance().PlaySound(SoundId::NORMAL_BTN_CLICK);
        User::Instance().TreatmentWithDiamond();
    });
    goBackBtn.OnClick([this] { OnGoHome(); });
    Listen(DiamondServiceManager::DiamondChanged, [this] { ShowDiamondPrice(); });
    // One event serves for a healed injury, a finished treatment and a changed one. In the last
    // case the panel stays open, and the redraw switches its texts to the new treatment.
    Listen(EventConfig::Injury, [this] {
        if (Body().InjuredType == InjuryType::NORMAL || Body().IsTreatedEnd) Hide();
        else ShowInjury();
    });
}

void TreatmentUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    AppEventManager::RewardVideoAdButtonShowed(VideoId::Treatment);
    ShowInjury();
}

void TreatmentUI::ShowInjury() {
    // Zero means that no treatment has been chosen yet. Any other value switches the title and the
    // label of the conservative button.
    bool isTreated = Body().TreatedType != 0;
    std::string left = TimeStamp::GetWeekString(Body().InjuredEndTime - GameTime::NowTime);
    Set("treated", isTreated);
    Set("serious", Body().InjuredType == InjuryType::SERIOUS_INJURY);
    titleText.SetText(Lang::Get(isTreated ? LangID::ConservativeTreatment : LangID::InjuryTreatment));
    remainTimeText.SetText(
        Lang::Get(LangID::ConservativeTreatmentMessage, {{"Time", ColorString::GetColorString("#0EDE35", left)}}));
    healingTime.SetText(left);
    conservativeBtn.SetText(Lang::Get(isTreated ? LangID::ContinueTreatment : LangID::ConservativeTreatment));

    int cost = User::Instance().GetOperationCost();
    operationBtn.SetText(Amount(cost));
    // This only marks the button, it does not block the click. Money equal to the cost is enough:
    // at a cost of 500, 500 is not lacking but 499 is.
    operationBtn.Set("lacking", User::Instance().GetMoney() < cost);
    ShowDiamondPrice();
}

// Kept apart from ShowInjury because the diamonds can change while the panel is open; then the
// price alone is set again.
void TreatmentUI::ShowDiamondPrice() {
    int cost = User::Instance().GetDiamondCost();
    diamondBtn.SetPrice(cost);
    engine::Log("TreatmenUI:{}  {}", cost, DiamondServiceManager::Instance().Diamond());
}

void TreatmentUI::OnTreat() {
    AudioManager::Instance().PlaySound(SoundId::NORMAL_BTN_CLICK);
    // When User refuses the operation the panel stays open, so that another treatment can be
    // chosen.
    if (User::Instance().Treatment(TreatmentType::OPERATION)) Hide();
}

// Gives up all treatment: the injury heals by itself, and cannot be treated any more.
void TreatmentUI::OnGoHome() {
    AudioManager::Instance().PlaySound(SoundId::NORMAL_BTN_CLICK);
    // The panel is not hidden here. It closes when an Injury event finds the injury gone or the
    // treatment ended.
    User::Instance().Treatment(TreatmentType::GIVE_UP);
}

} // namespace Kickvale
