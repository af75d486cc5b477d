/*
 * Turns events into calls on the screen frame, which owns the opened screens. Opening goes through
 * Open(), whether it comes from an event or from OpenPanel(), so failures are reported in one way.
 * The update looks at the visible screens in each frame to find out whether the hub is covered and
 * whether a banner may be shown. Which screens count as covering is decided by their layer.
 */
#include "ui/common/UIController.h"

#include "career/person/Person.h"
#include "career/turn/Calendar.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "engine/Log.h"
#include "platform/ads/AppOpenAdManager.h"
#include "platform/ads/BannerAdManager.h"
#include "platform/start/SDKEvent.h"
#include "ui/common/PictureFacts.h"
#include "ui/modes/PlayMode.h"
#include "ui/widgets/ScreenUtil.h"

#include <algorithm>

namespace Kickvale {

namespace {

constexpr std::string_view hubs[] = {ScreenIds::MainUI, ScreenIds::CoachMainUI, ScreenIds::NavigationUI,
                                     ScreenIds::CoachNavigationUI};

// Gives an empty id if the first argument is no string. The view points at the event's own string,
// so it must not be kept after the handler.
std::string_view ScreenOf(const Tavo::EventArgs& args) {
    const std::string* id = args.Find<std::string>(0);
    return id ? *id : std::string_view();
}

// Notices and toasts are over soon, and leave the keyboard to the screen below.
bool CoversNothing(const engine::ScreenBase& screen) {
    return screen.GetLayer() == engine::Layer::Notices || screen.GetLayer() == engine::Layer::Toasts;
}

} // namespace

// Listens from the start, because the first screen may raise events while it opens.
void UIController::OnCreate() {
    SceneSingleton::OnCreate();
    // A second instance must not listen, or two controllers would answer the same event.
    if (&Instance() != this) return;
    _events.On(EventConfig::UIOpenPanel, [this](const Tavo::EventArgs& args) {
        const bool *interrupts = args.Find<bool>(2), *onlyReports = args.Find<bool>(3);
        // After a failure there may be no screen to look up, so the flags below are skipped. Both
        // flags are optional and are null if the event leaves them out.
        if (!Open(ScreenOf(args), args.At(1))) return;
        engine::ScreenBase& screen = *GetScreenById(ScreenOf(args));
        if (interrupts && *interrupts) screen.Interrupt();
        if (onlyReports) screen.Set("onlyReports", *onlyReports);
    });
    _events.On(EventConfig::UIClosePanel, [this](const Tavo::EventArgs& args) { uiFrame.HideScreen(ScreenOf(args)); });
    _events.On(EventConfig::UICloseAll, [this] { uiFrame.HideAll(); });
    _events.On(SDKEvent::ApplicationFocus, [](const Tavo::EventArgs& args) {
        AppOpenAdManager& adverts = AppOpenAdManager::Instance();
        if (adverts.IsSupportOpenAdv) adverts.CheckAppOpenAdvWhenAppFocusChanged(args.Get<bool>(0));
    });
    _events.On(EventConfig::TablesLoaded, PictureFacts::LoadFromTables); // before new screens load their pictures
}

void UIController::OnUpdate() {
    constexpr int UntilTheNextOpens = 3; // two results can lie two frames apart
    const Person* person = Person::Current();
    bool isTurnRunning = person && person->Days().IsRunning();
    // While a turn runs or a screen covers the hub, the count stays at 3. Afterwards it falls 2,
    // 1, 0, so IsHubSeen() turns true in the third free frame, and a screen that opens in between
    // starts the count again.
    _framesToWait = isTurnRunning || IsHubCovered() ? UntilTheNextOpens : std::max(_framesToWait - 1, 0);
    if (ScreenUtil::IsNormal()) CheckBanner();
}

bool UIController::Open(std::string_view screenId, const std::any* properties) {
    bool isOpen = false;
    // `isOpen` stays false if ShowScreen() throws, so an exception and a plain refusal both raise
    // the event below.
    engine::Guarded(screenId, [&] { isOpen = uiFrame.ShowScreen(screenId, properties); });
    if (!isOpen) Tavo::EventManager::Dispatch(EventConfig::UIOpenFailed, screenId);
    return isOpen;
}

engine::Routine<> UIController::CloseScreens() {
    // Waits for two quiet frames, because a closing screen may open another one in the next frame.
    for (int quietFrames = 0; quietFrames < 2; co_await engine::NextFrame{}) {
        // Counts the frame as quiet until a screen is found in it. After a frame that closes
        // something the count is 0, and two empty frames bring it to 2.
        ++quietFrames;
        for (engine::ScreenBase* screen : uiFrame.Visible()) {
            if (CoversNothing(*screen)) continue;
            screen->Hide();
            quietFrames = 0;
        }
    }
    uiFrame.DeleteHidden(CoversNothing);
}

void UIController::HidePanels() {
    for (engine::ScreenBase* screen : uiFrame.Visible())
        if (screen->GetLayer() == engine::Layer::Panels) screen->Hide();
}

bool UIController::IsHubCovered() const {
    // Compares layers by their order, so a new layer above Bars covers the hub unless
    // CoversNothing() excepts it.
    for (const engine::ScreenBase* screen : uiFrame.Visible())
        if (screen->GetLayer() > engine::Layer::Bars && !CoversNothing(*screen)) return true;
    return false;
}

const engine::ScreenBase* UIController::ShownResult() const {
    const engine::ScreenBase* shown = nullptr;
    // The last match wins, which relies on Visible() listing lower screens first.
    for (const engine::ScreenBase* screen : uiFrame.Visible())
        if (screen->GetLayer() == engine::Layer::Results) shown = screen;
    return shown;
}

// Tells the hub whether nothing but the hub and its bar is open. Then it may show a banner.
void UIController::CheckBanner() {
    bool onlyHubs = true;
    for (const engine::ScreenBase* screen : uiFrame.Visible())
        if (!CoversNothing(*screen))
            onlyHubs &= std::find(std::begin(hubs), std::end(hubs), screen->Id()) != std::end(hubs);
    // Goes on only when the answer changes, so the event is not raised in each frame.
    if (onlyHubs == isBannerShow) return;
    isBannerShow = onlyHubs;
    if (!onlyHubs) BannerAdManager::HideAd();
    Tavo::EventManager::Dispatch(EventConfig::CheckBanner, onlyHubs);
}

} // namespace Kickvale
