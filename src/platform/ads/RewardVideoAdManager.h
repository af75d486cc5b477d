#pragma once

#include "framework/Ports.h"

#include <functional>
#include <string_view>

namespace Kickvale {

// The places where a video is offered, as advertising services and statistics call them.
struct VideoId {
    static constexpr std::string_view SaveExpand = "SaveExpand", Treatment = "Treatment",
                                      PowerRecovery = "PowerRecovery", SkillTrain = "SkillTrain", SeasonCd = "SeasonCd",
                                      DoubleSkillExp = "DoubleSkillExp", LosAngelesTrain = "LosAngelesTrain",
                                      CoachCollectiveTalk = "CoachCollectiveTalk",
                                      CoachLockerRoomRiot = "CoachLockerRoomRiot",
                                      VersusRefreshScout = "VersusRefreshScout", VersusSponsor = "VersusSponsor",
                                      VersusPowerRecovery = "VersusPowerRecovery";
};

// An advertising service. Whoever derives from this plays its videos.
class RewardVideoAd : public Tavo::Port<RewardVideoAd> {
public:
    virtual bool IsReady() = 0;
    virtual void ShowAd(std::string_view from, std::function<void()> rewarded) = 0; // calls once, if he watched it

protected:
    ~RewardVideoAd() = default;
};

// The player watches a video and gets something for it. Without an advertising service there is nothing to watch, and he
// gets it at once.
class RewardVideoAdManager {
public:
    static bool IsReady();
    static void ShowRewardVideoAd(std::string_view from, std::function<void()> completeCallback);

    // What a button does that offers a video: btn.OnClick(RewardVideoAdManager::VideoBtn(VideoId::Treatment, reward)).
    // The check may still refuse.
    static std::function<void()> VideoBtn(std::string_view videoId, std::function<void()> rewardCallback,
                                          std::function<bool()> checkFunc = {});
};

} // namespace Kickvale
