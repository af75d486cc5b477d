#pragma once

#include "data/common/AppEventDispatcher.h"
#include "framework/Ports.h"
#include "framework/Singleton.h"
#include "platform/start/SDKTask.h"

namespace Kickvale {

struct AdVector {
    float x = 0, y = 0;
};
struct AdLayout {
    float x = 0, y = 0, width = 0, height = 0;
};

// A service that shows a strip with an advertisement on the hub. Derive from this to bring one.
class BannerAd : public Tavo::Port<BannerAd> {
public:
    virtual bool IsReady() = 0;
    virtual void Init(AdVector adPos, AdVector adSize) = 0;
    virtual void UpdatePos(AdVector adPos) = 0;
    virtual AdLayout GetLayout() = 0;
    virtual void LoadAd() = 0;
    virtual void ShowAd() = 0;
    virtual void HideAd() = 0;

protected:
    ~BannerAd() = default;

    // The service calls these. `ext` is told to the analytics, too.
    void OnAdPrepareSucc(const AppEventRecord& ext = {});
    void OnAdPrepareFailed(int errorId, const std::string& desc, const AppEventRecord& ext = {});
    void OnAdOpened(const AppEventRecord& ext = {});
    void OnAdClosed(const AppEventRecord& ext = {});
};

// Shows nothing.
class BannerAdDefault final : public BannerAd, public Tavo::Singleton<BannerAdDefault> {
public:
    bool IsReady() override { return true; }
    void Init(AdVector adPos, AdVector adSize) override;
    void UpdatePos(AdVector adPos) override;
    AdLayout GetLayout() override { return {0, 0, 350, 50}; }
    void LoadAd() override;
    void ShowAd() override;
    void HideAd() override;
};

// Passes calls on to the service. The game never asks for a banner, it only hides one.
class BannerAdManager : public SDKTask {
public:
    std::string GetTaskName() const override { return "BannerAdManager"; }

    static void Init(AdVector /*adPos*/, AdVector /*adSize*/) {}
    static bool IsReady() { return Service().IsReady(); }
    static void UpdatePos(AdVector adPos) { Service().UpdatePos(adPos); }
    static AdLayout GetLayout() { return Service().GetLayout(); }
    static void ShowAd() { Service().ShowAd(); }
    static void HideAd() { Service().HideAd(); }

protected:
    engine::Routine<> Work() override { co_return; }

private:
    static BannerAd& Service() { return BannerAd::FindOr<BannerAdDefault>(); }
};

} // namespace Kickvale
