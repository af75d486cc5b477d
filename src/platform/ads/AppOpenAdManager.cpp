/*
 * Turns the reports of an advertising service into analytics records and game events, and decides
 * when to load and show the next advertisement. The base class handles the reports and starts each
 * new load after a pause. The manager holds the action of the current request, which the reports
 * of opening, impression and closing all try to run, and it measures how long the player was away.
 */
#include "platform/ads/AppOpenAdManager.h"

#include "data/common/AppEventManager.h"
#include "engine/Settings.h"
#include "framework/EventManager.h"
#include "framework/TimeUtils.h"
#include "framework/tasks/DelayTaskService.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

using engine::Settings;
using Event = AppOpenAdManager::Event;
using Tavo::EventManager;

namespace {

constexpr double BeforeTheNext = 0.5, LongestWait = 120; // seconds

} // namespace

engine::Routine<> AppOpenAdBase::LoadAfter(double seconds) {
    co_await engine::Seconds(seconds);
    LoadAd();
}

void AppOpenAdBase::OnAdPrepareSucc(const AppEventRecord& ext) {
    AppEventManager::AppOpenAdPrepareSucc(ext);
    EventManager::Dispatch(Event::READY, OK);
    _loadAdFailedCount = 0;
}

void AppOpenAdBase::OnAdPrepareFailed(int errorId, const std::string& desc, const AppEventRecord& ext) {
    AppEventManager::AppOpenAdPrepareFailed(errorId, desc, ext);
    EventManager::Dispatch(Event::READY, NOT_READY);
    // The pause grows with each failure in a row: 5 seconds, then 25, then 120, because 125 is cut
    // to the longest wait. A success starts the series again.
    _loads.Start(LoadAfter(std::min(std::pow(5, ++_loadAdFailedCount), LongestWait)));
}

void AppOpenAdBase::OnAdOpened(std::string_view from, const AppEventRecord& ext) {
    AppOpenAdManager::Instance().invokeCompleteAction();
    AppEventManager::AppOpenAdOpened(from, ext);
    EventManager::Dispatch(Event::OPEN, OK);
}

void AppOpenAdBase::OnAdImpression(const AppEventRecord& ext) {
    AppOpenAdManager::Instance().invokeCompleteAction();
    AppEventManager::AppOpenAdImpression(ext);
    EventManager::Dispatch(Event::SHOW, OK);
}

void AppOpenAdBase::OnAdClosed(const AppEventRecord& ext) {
    AppOpenAdManager::Instance().invokeCompleteAction();
    AppEventManager::AppOpenAdClosed(ext);
    EventManager::Dispatch(Event::CLOSE, OK);
    _loads.Start(LoadAfter(BeforeTheNext));
}

void AppOpenAdBase::OnAdError(int errorId, const std::string& desc, const AppEventRecord& ext) {
    AppEventManager::AppOpenAdError(errorId, desc, ext);
    EventManager::Dispatch(Event::SHOW_ERROR, UNKNOWN);
    _loads.Start(LoadAfter(BeforeTheNext));
}

void AppOpenAdBase::OnAdHandlePaidEvent(std::string_view from, const std::string& currencyCode, int64_t value,
                                        const AppEventRecord& ext) {
    AppEventManager::AppOpenAdPaid(from, currencyCode, value, ext);
    EventManager::Dispatch(Event::PAID, currencyCode, value);
}

AppOpenAdManager::AppOpenAdManager() : _lastLostFocusTimeInSec(Tavo::TimeUtils::Now()) {}

void AppOpenAdManager::IncrAppLaunchTime() const {
    if (!IsSupportOpenAdv) Settings::SetInt(APP_LAUNCH_TIME, Settings::GetInt(APP_LAUNCH_TIME) + 1);
}

void AppOpenAdManager::ShowAppOpenAd(std::string_view from, std::function<void()> action) {
    if (!IsReady()) return;
    // Stored before the service is called, so that the action is in place even if the service
    // reports the opening from within that call.
    completeAction = std::move(action);
    Service().ShowOpenAd(from);
}

void AppOpenAdManager::invokeCompleteAction() {
    // Emptied before it runs: later reports find nothing to call, and an action that asks for
    // another advertisement does not lose the new request's action.
    if (auto action = std::exchange(completeAction, nullptr)) action();
}

void AppOpenAdManager::CheckAppOpenAdvWhenAppFocusChanged(bool focus) {
    constexpr double AfterTheWindow = 0.1; // seconds
    int64_t now = Tavo::TimeUtils::Now();
    bool wasLongAway = now - _lastLostFocusTimeInSec > _waitUnfocusTime;
    // A return that is too early, or finds no advertisement, keeps the old time. Leaving at 1000
    // and returning at 1180 shows nothing, as 180 is not more than 180; returning at 1181 can show
    // one.
    if (focus && (!wasLongAway || !IsReady())) return;
    _lastLostFocusTimeInSec = now;
    // ShowAppOpenAd asks again whether one is ready, since that can change during the delay.
    if (focus) Tavo::DelayTaskService::Run(AfterTheWindow, [this] { ShowAppOpenAd("focus", {}); });
}

} // namespace Kickvale
