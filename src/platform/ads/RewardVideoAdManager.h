#pragma once

#include "platform/ads/RewardVideoAd.h"
#include "platform/start/SDKTask.h"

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

// Shows a video and rewards the player for watching it. Without an advertising service he gets the reward at once.
class RewardVideoAdManager : public SDKTask {
public:
    // SHOW_ERROR is raised with the reason why the player sees no video: NOT_READY, or an error of the service.
    struct Event {
        static constexpr std::string_view READY = "REWARD_VIDEO_AD_READY", OPEN = "REWARD_VIDEO_AD_OPEN",
                                          CLOSE = "REWARD_VIDEO_AD_CLOSE", SHOW_ERROR = "REWARD_VIDEO_AD_SHOW_ERROR";
    };

    static constexpr int NOT_READY = 200;

    std::string GetTaskName() const override { return "RewardVideoAdManager"; }

    static bool IsReady() { return Service().IsReady(); }
    static void ShowRewardVideoAd(std::string_view from, std::function<void()> completeCallback);
    static void Test() { Service().Test(); }

    // The career is left: a reward that comes too late must not go to the next one.
    static void LeaveCareer() { Service().ForgetRequest(); }

    // The action of a button that offers a video: btn.OnClick(RewardVideoAdManager::VideoBtn(VideoId::Treatment,
    // reward)). Nothing happens when `checkFunc` returns false.
    static std::function<void()> VideoBtn(std::string_view videoId, std::function<void()> rewardCallback,
                                          std::function<bool()> checkFunc = {});

protected:
    engine::Routine<> Work() override { co_return; }

private:
    static RewardVideoAd& Service() { return RewardVideoAd::FindOr<RewardVideoAdDefault>(); }
};

} // namespace Kickvale
