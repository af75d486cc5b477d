#pragma once

#include "framework/Ports.h"

#include <functional>
#include <string_view>

namespace Kickvale {

// The places where a video is offered, by their names in advertising services and statistics.
struct VideoId {
    static constexpr std::string_view SaveExpand = "SaveExpand", Treatment = "Treatment",
                                      PowerRecovery = "PowerRecovery", SkillTrain = "SkillTrain", SeasonCd = "SeasonCd",
                                      DoubleSkillExp = "DoubleSkillExp", LosAngelesTrain = "LosAngelesTrain",
                                      CoachCollectiveTalk = "CoachCollectiveTalk",
                                      CoachLockerRoomRiot = "CoachLockerRoomRiot",
                                      VersusRefreshScout = "VersusRefreshScout", VersusSponsor = "VersusSponsor",
                                      VersusPowerRecovery = "VersusPowerRecovery";
};

// An advertising service. Derive from this to play its videos.
class RewardVideoAd : public Tavo::Port<RewardVideoAd> {
public:
    virtual bool IsReady() = 0;
    // Calls `rewarded` once, if the player has watched the video.
    virtual void ShowAd(std::string_view from, std::function<void()> rewarded) = 0;

protected:
    ~RewardVideoAd() = default;
};

// Shows a video and rewards the player for watching it. Without an advertising service he gets the reward at once.
class RewardVideoAdManager {
public:
    static bool IsReady();
    static void ShowRewardVideoAd(std::string_view from, std::function<void()> completeCallback);

    // The action of a button that offers a video: btn.OnClick(RewardVideoAdManager::VideoBtn(VideoId::Treatment,
    // reward)). Nothing happens when `checkFunc` returns false.
    static std::function<void()> VideoBtn(std::string_view videoId, std::function<void()> rewardCallback,
                                          std::function<bool()> checkFunc = {});
};

} // namespace Kickvale
