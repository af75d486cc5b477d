#include "ui/player/hub/NavigationUI.h"

#include "career/tutorial/TutorialManager.h"
#include "data/common/Tips.h"
#include "player/club/UserClubManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"
#include "player/training/UserTrainManager.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/ScreenUtil.h"

namespace Kickvale {

namespace {

const ScreenEntry<NavigationUI> entry{ScreenIds::NavigationUI};

} // namespace

NavigationUI::NavigationUI() : Panel(ScreenIds::NavigationUI) {
    for (const Tab& tab : _tabs) tab.button.OnClick([this, &tab] { Press(tab); });
    Listen(EventConfig::MainUIRedPoint, [this] { RefreshRedPoints(); });
    Listen(EventConfig::AddRoutineTrain, [this] { RefreshTrainTip(); });
    Listen(EventConfig::DelRoutineTrain, [this] { RefreshTrainTip(); });
    Listen(EventConfig::UIOpenFailed, [this](const EventArgs& args) {
        if (args.Get<std::string>(0) == curPanel && curPanel != ScreenIds::MainUI) Open(ScreenIds::MainUI);
    });
    Listen(EventConfig::TutorialTrigger, [this](const EventArgs& args) {
        auto id = args.Get<TutorialId>(0);
        if (id == TutorialId::Train || id == TutorialId::RoutineTrain) Press(_tabs[1]);
    });
}

void NavigationUI::OnPropertiesSet() {
    curPanel = ScreenIds::MainUI;
    ShowCurrent();
    RefreshRedPoints();
    RefreshTrainTip();
}

// --- The pages -------------------------------------------------------------------------------------------------

void NavigationUI::Press(const Tab& tab) {
    if (tab.mayOpen && !(this->*tab.mayOpen)()) return;
    AudioManager::Instance().PlaySound(SoundId::MAIN_BTN_SWITCH);
    EventManager::Dispatch(EventConfig::UIClosePanel, curPanel);
    Open(tab.screen);
}

void NavigationUI::Open(std::string_view screen) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, screen);
    curPanel = screen;
    ShowCurrent();
}

void NavigationUI::ShowCurrent() {
    for (const Tab& tab : _tabs) tab.button.Set("on", tab.screen == curPanel);
}

// In his first minutes the guide still leads him there.
bool NavigationUI::HasSeenClub() { return TutorialManager::Instance().IsTutored(TutorialId::ClubEnter); }

bool NavigationUI::HasClub() {
    if (User::Instance().ClubManager->Club) return true;
    AudioManager::Instance().PlaySound(SoundId::MAIN_BTN_SWITCH);
    ErrorTips::Show(LangID::ErrorClubNull);
    return false;
}

// --- What waits on them ----------------------------------------------------------------------------------------

void NavigationUI::RefreshRedPoints() {
    const User& user = User::Instance();
    if (!user.IsPlayed()) return;
    auto show = [this](const char* tab, RedPointTrigger& point, bool hasNews) {
        View(*this, tab).Set("news", hasNews);
        point.Play(hasNews);
    };
    show("userBtn", userRedPoint, user.ClubManager->RedPointNotice);
    show("trainBtn", trainRedPoint, user.TrainManager->RedPointNotice);
    show("honorBtn", honorRedPoint, user.HonorManager->RedPointNotice);
}

void NavigationUI::RefreshTrainTip() {
    int points = User::Instance().TrainManager->RoutineTrainPoint;
    trainArrowTween.Kill();
    trainPointTip.SetOffset({});
    trainPointTip.SetActive(points > 0);
    trainPointTip.SetText(points);
    if (points > 0) trainArrowTween = AnimationUtil::Arrow(trainPointTip, 15, 5, 0.5);
}

} // namespace Kickvale
