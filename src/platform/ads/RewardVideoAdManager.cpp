#include "platform/ads/RewardVideoAdManager.h"

#include "data/common/AppEventManager.h"
#include "data/common/Tips.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/LangID.h"
#include "engine/core/Settings.h"
#include "platform/Ports.h"

namespace Kickvale {

namespace {

constexpr const char* WatchedKey = "reward_video_ad_watched_count";

void OnAdRewarded(std::string_view from, const std::function<void()>& completeCallback) {
    int count = static_cast<int>(engine::Settings::GetInt(WatchedKey)) + 1;
    engine::Settings::SetInt(WatchedKey, count);
    AppEventManager::RewardVideoAdRewarded(from, count);
    if (completeCallback) completeCallback();
    if (GamePort* game = GamePort::Find())
        for (int id : {AchievementId::OnAdReward10, AchievementId::OnAdReward200}) game->CheckAchievement(id);
}

} // namespace

bool RewardVideoAdManager::IsReady() {
    RewardVideoAd* service = RewardVideoAd::Find();
    return !service || service->IsReady();
}

void RewardVideoAdManager::ShowRewardVideoAd(std::string_view from, std::function<void()> completeCallback) {
    if (!IsReady()) return ErrorTips::Show(LangID::AdPrepareError);
    auto rewarded = [from, completeCallback = std::move(completeCallback)] { OnAdRewarded(from, completeCallback); };
    if (RewardVideoAd* service = RewardVideoAd::Find()) service->ShowAd(from, rewarded);
    else rewarded();
}

std::function<void()> RewardVideoAdManager::VideoBtn(std::string_view videoId, std::function<void()> rewardCallback,
                                                     std::function<bool()> checkFunc) {
    return [=] {
        if (!checkFunc || checkFunc()) ShowRewardVideoAd(videoId, rewardCallback);
    };
}

} // namespace Kickvale
