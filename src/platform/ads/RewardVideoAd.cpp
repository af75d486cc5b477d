/*
 * Keeps the player's request for a video and carries it through the service's reports to the
 * reward. ShowAd stores the request, OnAdRewarded uses it up, and OnAdClosed loads the next video.
 * Failed loads are repeated with growing pauses until a limit, after which only a new request
 * starts loading again. The count of watched videos and the revenue not yet reported are kept in
 * the settings, so they outlast the session.
 */
#include "platform/ads/RewardVideoAd.h"

#include "data/common/AppEventManager.h"
#include "data/common/Tips.h"
#include "data/constants/AchievementConst.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/EventManager.h"
#include "platform/Ports.h"
#include "platform/ads/AdThread.h"
#include "platform/ads/RewardVideoAdManager.h"

namespace Kickvale {

using engine::Log;
using engine::Settings;
using Event = RewardVideoAdManager::Event;
using Tavo::EventManager;

namespace {

constexpr const char *WatchedKey = "reward_video_ad_watched_count", *RevenueKey = "reward_video_ad_revenue";
constexpr int NotReady = RewardVideoAdManager::NOT_READY;
constexpr double PauseAfterFailure = 10, BeforeTheNext = 0.5; // seconds

void Check(const char* callback) { AdThread::Check("Reward", callback); }

} // namespace

engine::Routine<> RewardVideoAd::LoadAfter(double seconds) {
    co_await engine::Seconds(seconds);
    LoadAd();
}

void RewardVideoAd::ShowAd(std::string_view from, Callback completeCallback) {
    _from = from;
    _completeCallback = std::move(completeCallback);
    // The derived class shows the video after this returns.
    if (IsReady()) return;
    // Below the limit the player is only told that there is no video. At the limit no retry is
    // planned any more, so his request begins a new series of attempts.
    if (_loadAdFailedCount < MAX_LOAD_AD_FAIL_COUNT) return EventManager::Dispatch(Event::SHOW_ERROR, NotReady);
    _loadAdFailedCount = 0;
    _isTrigerByUser = true;
    LoadAd();
}

void RewardVideoAd::OnAdPrepareSucc(const AppEventRecord& ext) {
    Check("OnAdPrepareSucc");
    Log("OnAdPrepareSucc");
    AppEventManager::RewardVideoAdPrepareSucc(ext);
    EventManager::Dispatch(Event::READY);
    _loadAdFailedCount = 0;
}

void RewardVideoAd::OnAdPrepareFailed(int errorId, const std::string& desc, const AppEventRecord& ext) {
    Check("OnAdPrepareFailed");
    Log("OnAdPrepareFailed: [{}]: {}", errorId, desc);
    AppEventManager::RewardVideoAdPrepareFiled(errorId, desc, ext);
    // The first failure waits 10 seconds and the second 20; the third ends the series. If the
    // player's request began it, he hears of the failure only then, and an error id of 0 is
    // replaced by NotReady.
    if (++_loadAdFailedCount < MAX_LOAD_AD_FAIL_COUNT) _loads.Start(LoadAfter(_loadAdFailedCount * PauseAfterFailure));
    else if (std::exchange(_isTrigerByUser, false))
        EventManager::Dispatch(Event::SHOW_ERROR, errorId != 0 ? errorId : NotReady);
}

void RewardVideoAd::OnAdOpened(const AppEventRecord& ext) {
    Check("OnAdOpened");
    Log("OnAdOpened");
    AppEventManager::RewardVideoAdOpened(_from, ext);
    EventManager::Dispatch(Event::OPEN);
}

// A request is rewarded once, also when the service reports it again.
void RewardVideoAd::OnAdRewarded(const AppEventRecord& ext) {
    Check("OnAdRewarded");
    int count = static_cast<int>(Settings::GetInt(WatchedKey)) + 1;
    Settings::SetInt(WatchedKey, count);
    Log("OnAdRewarded, AdWatchedCount: {}", count);
    AppEventManager::RewardVideoAdRewarded(_from, count, ext);
    // Taken out before it is called, so a reward that asks for the next video does not wipe out
    // that new request.
    if (Callback reward = std::exchange(_completeCallback, nullptr)) reward();
    if (GamePort* game = GamePort::Find())
        for (int id : {AchievementId::OnAdReward10, AchievementId::OnAdReward200}) game->CheckAchievement(id);
}

void RewardVideoAd::OnAdClosed(const AppEventRecord& ext) {
    Check("OnAdClosed");
    Log("OnAdClosed no callback");
    AppEventManager::RewardVideoAdClosed(_from, ext);
    EventManager::Dispatch(Event::CLOSE);
    _loads.Start(LoadAfter(BeforeTheNext));
}

void RewardVideoAd::OnAdError(int errorId, const std::string& desc, const AppEventRecord& ext) {
    Check("OnAdError");
    // The tip is left out on other threads, while the log and the analytics get the error in
    // either case.
    if (engine::IsMainThread()) ErrorTips::Show(fmt::format("[{}]: {}", errorId, desc));
    Log("OnAdError: [{}]: {}", errorId, desc);
    AppEventManager::RewardVideoAdError(_from, errorId, desc, ext);
}

void RewardVideoAd::OnAdClicked(const AppEventRecord& ext) {
    Check("OnAdClicked");
    Log("OnAdClicked");
    AppEventManager::RewardVideoAdClicked(_from, ext);
}

// Small sums are collected until they are worth a report of their own.
void RewardVideoAd::OnAdPaied(double revenue, const AppEventRecord& ext) {
    constexpr double Worthwhile = 0.01;
    Check("OnAdPaied");
    AppEventManager::RewardVideoAdPaied(_from, revenue, ext);
    double total = std::atof(Settings::GetText(RevenueKey, "0").c_str()) + revenue;
    Log("OnAdPaied, Revenue: {}, TotalRevenue: {}", revenue, total);
    // With 0.004 stored, a revenue of 0.005 gives 0.009, which is only saved. Another 0.003 gives
    // 0.012: that sum is reported, and the exchange leaves 0 to be stored below.
    if (total > Worthwhile) AppEventManager::RewardVideoAdPaied001(_from, std::exchange(total, 0), ext);
    Settings::SetText(RevenueKey, std::to_string(total));
}

// The base class only keeps the request here, as IsReady is true. The reports then follow in the
// order of a watched video, so the callback has run before this method returns.
void RewardVideoAdDefault::ShowAd(std::string_view from, Callback completeCallback) {
    RewardVideoAd::ShowAd(from, std::move(completeCallback));
    Log("There is no video for {}", from);
    OnAdPrepareSucc();
    OnAdOpened();
    OnAdRewarded();
    OnAdClosed();
}

} // namespace Kickvale
