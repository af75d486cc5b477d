/*
 * Runs the bar that switches between the pages of the footballer's career, with news badges and a
 * tip for unspent training points. The tabs and their conditions go to NavigationBar; events then
 * refresh either the badges or the tip. Setting the properties refreshes both, so the bar is right
 * before the first event arrives.
 */
#include "ui/player/hub/NavigationUI.h"

#include "career/tutorial/TutorialManager.h"
#include "player/club/UserClubManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"
#include "player/training/UserTrainManager.h"
#include "ui/widgets/ScreenUtil.h"

namespace Kickvale {

namespace {

const ScreenEntry<NavigationUI> entry{ScreenIds::NavigationUI};

// The guide shows the club first, and then these pages can be opened.
bool HasSeenClub() { return TutorialManager::Instance().IsTutored(TutorialId::ClubEnter); }

} // namespace

// A tab with a third entry opens only when that condition holds; mainBtn and honorBtn have none.
NavigationUI::NavigationUI()
    : NavigationBar(ScreenIds::NavigationUI, ScreenIds::MainUI,
                    {{"userBtn", ScreenIds::UserUI, HasSeenClub},
                     {"trainBtn", ScreenIds::TrainUI, HasSeenClub},
                     {"mainBtn", ScreenIds::MainUI},
                     {"clubBtn", ScreenIds::ClubUI, HasClub},
                     {"honorBtn", ScreenIds::HonorUI}}) {
    Listen(EventConfig::MainUIRedPoint, [this] { RefreshRedPoints(); });
    Listen(EventConfig::AddRoutineTrain, [this] { RefreshTrainTip(); });
    Listen(EventConfig::DelRoutineTrain, [this] { RefreshTrainTip(); });
    Listen(EventConfig::Club, [this] { RefreshTrainTip(); });       // each club has its own training plan
    Listen(EventConfig::TimeChange, [this] { RefreshTrainTip(); }); // the last match of the career may be over
    Listen(EventConfig::TutorialTrigger, [this](const EventArgs& args) {
        auto id = args.Get<TutorialId>(0);
        // These two guide steps take place on the training page, so the bar goes there itself.
        if (id == TutorialId::Train || id == TutorialId::RoutineTrain) Press(ScreenIds::TrainUI);
    });
}

void NavigationUI::OnPropertiesSet() {
    NavigationBar::OnPropertiesSet();
    RefreshRedPoints();
    RefreshTrainTip();
}

void NavigationUI::RefreshRedPoints() {
    const User& user = User::Instance();
    // Without a user in play the badges keep their last state.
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
    int points = User::Instance().TrainManager->GetUsefulPoints();
    // Stops the old tween before the offset is reset; otherwise it would go on moving the tip, and
    // a new one would start from a shifted place.
    trainArrowTween.Kill();
    trainPointTip.SetOffset({});
    trainPointTip.SetActive(points > 0);
    trainPointTip.SetText(points);
    if (points > 0) trainArrowTween = AnimationUtil::Arrow(trainPointTip, 15, 5, 0.5);
}

} // namespace Kickvale
