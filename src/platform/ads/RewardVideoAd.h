#pragma once

#include "data/common/AppEventDispatcher.h"
#include "engine/RoutineSet.h"
#include "framework/Ports.h"
#include "framework/Singleton.h"

#include <functional>
#include <string>
#include <string_view>

namespace Kickvale {

// A service that rewards players for watching its videos. Derive from this to bring one. It has one request at a time:
// a later one takes the place of one that was not rewarded.
class RewardVideoAd : public Tavo::Port<RewardVideoAd> {
public:
    using Callback = std::function<void()>;

    // Keeps the request. A derived class calls this first, and then shows its video if it IsReady. Without a video the
    // player is told so, or one is loaded for his next request.
    virtual void ShowAd(std::string_view from, Callback completeCallback);
    virtual bool IsReady() = 0;
    virtual void LoadAd() = 0;
    virtual void Test() {} // for developers

    void ForgetRequest() { _completeCallback = nullptr; }

protected:
    ~RewardVideoAd() = default;

    // The service calls these. The analytics get `ext`, too.
    void OnAdPrepareSucc(const AppEventRecord& ext = {});
    void OnAdPrepareFailed(int errorId, const std::string& desc, const AppEventRecord& ext = {});
    void OnAdOpened(const AppEventRecord& ext = {});
    void OnAdRewarded(const AppEventRecord& ext = {});
    void OnAdClosed(const AppEventRecord& ext = {});
    void OnAdError(int errorId, const std::string& desc, const AppEventRecord& ext = {});
    void OnAdClicked(const AppEventRecord& ext = {});
    void OnAdPaied(double revenue, const AppEventRecord& ext = {});

private:
    static constexpr int MAX_LOAD_AD_FAIL_COUNT = 3; // then it rests until the player asks for a video

    engine::Routine<> LoadAfter(double seconds);

    std::string _from;
    Callback _completeCallback;
    int _loadAdFailedCount = 0;   // since the last success
    bool _isTrigerByUser = false; // the player waits for the video that is loaded now
    engine::RoutineSet _loads;
};

// Shows no video, and rewards the player at once.
class RewardVideoAdDefault final : public RewardVideoAd, public Tavo::Singleton<RewardVideoAdDefault> {
public:
    void ShowAd(std::string_view from, Callback completeCallback) override;
    bool IsReady() override { return true; }
    void LoadAd() override {}
};

} // namespace Kickvale
