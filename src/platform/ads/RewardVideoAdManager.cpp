/*
 * Reports every request for a video as a click on its button before the advertising service gets
 * it, and builds the actions that make such requests.
 */
#include "platform/ads/RewardVideoAdManager.h"

#include "data/common/AppEventManager.h"

namespace Kickvale {

void RewardVideoAdManager::ShowRewardVideoAd(std::string_view from, std::function<void()> completeCallback) {
    AppEventManager::RewardVideoAdButtonClicked(from);
    Service().ShowAd(from, std::move(completeCallback));
}

std::function<void()> RewardVideoAdManager::VideoBtn(std::string_view videoId, std::function<void()> rewardCallback,
                                                     std::function<bool()> checkFunc) {
    // The callbacks are copied, but `videoId` is only a view: its text must outlive the button, as
    // the constants of VideoId do.
    return [=] {
        if (!checkFunc || checkFunc()) ShowRewardVideoAd(videoId, rewardCallback);
    };
}

} // namespace Kickvale
