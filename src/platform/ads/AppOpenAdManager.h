#pragma once

#include "data/common/AppEventDispatcher.h"
#include "engine/RoutineSet.h"
#include "framework/Ports.h"
#include "framework/Singleton.h"

#include <functional>
#include <string_view>

namespace Kickvale {

// A service that shows an advertisement on the whole screen when the game starts, or when the player comes back to it.
// Derive from this to bring one.
class AppOpenAdBase : public Tavo::Port<AppOpenAdBase> {
public:
    enum Error { UNKNOWN = -1, OK = 0, NOT_READY = 200 };

    virtual void ShowOpenAd(std::string_view from) = 0; // `from` is "splash" or "focus"
    virtual bool IsReady() = 0;
    virtual void LoadAd() = 0;
    virtual void Test() = 0; // for developers
    virtual bool IsOpenAdvIsShowing() { return false; }

protected:
    ~AppOpenAdBase() = default;

    // The service calls these. After a failure and after each advertisement, LoadAd is called again.
    void OnAdPrepareSucc(const AppEventRecord& ext = {});
    void OnAdPrepareFailed(int errorId, const std::string& desc, const AppEventRecord& ext = {});
    void OnAdOpened(std::string_view from, const AppEventRecord& ext = {});
    void OnAdImpression(const AppEventRecord& ext = {});
    void OnAdClosed(const AppEventRecord& ext = {});
    void OnAdError(int errorId, const std::string& desc, const AppEventRecord& ext = {});
    void OnAdHandlePaidEvent(std::string_view from, const std::string& currencyCode, int64_t value,
                             const AppEventRecord& ext = {});

private:
    engine::Routine<> LoadAfter(double seconds);

    int _loadAdFailedCount = 0; // since the last success
    engine::RoutineSet _loads;
};

// Has no advertisements.
class AppOpenAdDefault final : public AppOpenAdBase, public Tavo::Singleton<AppOpenAdDefault> {
public:
    void ShowOpenAd(std::string_view) override {}
    bool IsReady() override { return false; }
    void LoadAd() override {}
    void Test() override {}
};

// Passes calls on to the service. The game shows none of these advertisements while IsSupportOpenAdv is false.
class AppOpenAdManager : public Tavo::Singleton<AppOpenAdManager> {
public:
    // Each is raised with an AppOpenAdBase::Error, PAID with a currency and an amount.
    struct Event {
        static constexpr std::string_view READY = "APP_OPEN_AD_READY", OPEN = "APP_OPEN_AD_OPEN",
                                          SHOW = "APP_OPEN_AD_SHOW", CLOSE = "APP_OPEN_AD_CLOSE",
                                          SHOW_ERROR = "APP_OPEN_AD_SHOW_ERROR", PAID = "APP_OPEN_AD_PAID";
    };
    static constexpr std::string_view APP_LAUNCH_TIME = "AppLaunchTime"; // a setting: how often the game has started
    static constexpr std::string_view ENABLE_OPENAD_KEY = "ENABLE_OPENAD_KEY"; // a setting: 1 if the backend wants them

    AppOpenAdManager();

    bool IsSupportOpenAdv = false;
    void CheckSupportOpenAdv() { IsSupportOpenAdv = false; }
    void IncrAppLaunchTime() const;
    int WaitUnFocusTime() const { return _waitUnfocusTime; }

    static bool IsReady() { return Service().IsReady(); }
    static bool IsOpenAdvIsShowing() { return Service().IsOpenAdvIsShowing(); }
    static void Test() { Service().Test(); }

    // Calls `action` once, when the advertisement has opened, was seen or has closed. Does nothing when none is ready.
    void ShowAppOpenAd(std::string_view from, std::function<void()> action);
    void invokeCompleteAction();

    // To be called when the game's window comes to the front (true) or leaves it.
    void CheckAppOpenAdvWhenAppFocusChanged(bool focus);

private:
    static AppOpenAdBase& Service() { return AppOpenAdBase::FindOr<AppOpenAdDefault>(); }

    int64_t _lastLostFocusTimeInSec;
    int _waitUnfocusTime = 180; // seconds away from the game
    std::function<void()> completeAction;
};

} // namespace Kickvale
