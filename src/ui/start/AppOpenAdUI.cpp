/*
 * Holds a splash screen until an advertisement takes over or time runs out. ShowOpenApp is reached
 * from the READY event or at once if one is ready, and the later events or the timer hide the
 * screen.
 */
#include "ui/start/AppOpenAdUI.h"

#include "platform/ads/AppOpenAdManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<AppOpenAdUI> entry{ScreenIds::AppOpenAdUI};

} // namespace

AppOpenAdUI::AppOpenAdUI() {
    using Event = AppOpenAdManager::Event;
    Listen(Event::READY, [this](const EventArgs& args) {
        // A READY event without a code, or with another code than OK, is ignored.
        const int64_t* error = args.Find<int64_t>(0);
        if (error && *error == AppOpenAdBase::OK) ShowOpenApp();
    });
    for (std::string_view end : {Event::OPEN, Event::SHOW, Event::CLOSE, Event::SHOW_ERROR})
        Listen(end, [this] { Hide(); });
}

void AppOpenAdUI::OnPropertiesSet() {
    _isOpenAdvShowed = false;
    if (AppOpenAdManager::IsReady()) ShowOpenApp();
    Start(HideInTime());
}

void AppOpenAdUI::ShowOpenApp() {
    // Both callers may arrive during one opening, and only the first asks for an advertisement.
    if (std::exchange(_isOpenAdvShowed, true)) return;
    AppOpenAdManager::Instance().ShowAppOpenAd(
        "splash", [] { EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::AppOpenAdUI); });
}

engine::Routine<> AppOpenAdUI::HideInTime() {
    constexpr double WaitForSeconds = 2, LongestWait = 10;
    co_await engine::Seconds(WaitForSeconds);
    // Once one was asked for, the screen may stay 8 seconds longer, 10 in all.
    if (_isOpenAdvShowed) co_await engine::Seconds(LongestWait - WaitForSeconds);
    Hide();
}

} // namespace Kickvale
