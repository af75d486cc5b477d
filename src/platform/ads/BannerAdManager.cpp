/*
 * Passes a banner's reports to the log and the analytics, and supplies a banner that only writes
 * what it was asked to do. No game event is raised from here.
 */
#include "platform/ads/BannerAdManager.h"

#include "data/common/AppEventManager.h"
#include "engine/Log.h"
#include "platform/ads/AdThread.h"

namespace Kickvale {

using engine::Log;

void BannerAd::OnAdPrepareSucc(const AppEventRecord& ext) {
    // This only logs a call from the wrong thread and does not move it: the lines below run on
    // whichever thread the service used.
    AdThread::Check("Banner", "OnAdPrepareSucc");
    Log("OnAdPrepareSucc");
    AppEventManager::BannerAdPrepareSucc(ext);
}

void BannerAd::OnAdPrepareFailed(int errorId, const std::string& desc, const AppEventRecord& ext) {
    AdThread::Check("Banner", "OnAdPrepareFailed");
    Log("OnAdPrepareFailed: [{}]: {}", errorId, desc);
    AppEventManager::BannerAdPrepareFiled(errorId, desc, ext);
}

void BannerAd::OnAdOpened(const AppEventRecord& ext) {
    AdThread::Check("Banner", "OnAdOpened");
    Log("OnAdOpened");
    AppEventManager::BannerAdOpened(ext);
}

void BannerAd::OnAdClosed(const AppEventRecord& ext) {
    AdThread::Check("Banner", "OnAdClosed");
    Log("OnAdClosed");
    AppEventManager::BannerAdClosed(ext);
}

void BannerAdDefault::Init(AdVector adPos, AdVector adSize) {
    Log("Init: adSzie: {}, {}, adPos: {}, {}", adSize.x, adSize.y, adPos.x, adPos.y);
    LoadAd();
}

void BannerAdDefault::UpdatePos(AdVector adPos) { Log("UpdatePos: {}, {}", adPos.x, adPos.y); }

void BannerAdDefault::LoadAd() {
    Log("LoadAd");
    // Reports success within the call, so Init has already told the analytics of a prepared banner
    // when it returns.
    OnAdPrepareSucc();
}

void BannerAdDefault::ShowAd() { Log("ShowAd"); }
void BannerAdDefault::HideAd() { Log("Hide"); }

} // namespace Kickvale
