/*
 * Plays the part of the advertising services and checks how the managers for rewarded videos and
 * full-screen adverts react. The fake services derive from the platform's base classes and make
 * their answers public, so a test decides when a load fails, a video opens or a reward is
 * reported. What the managers do shows in three places: calls of LoadAd, events noted by Listen,
 * and reports to a dispatcher. The clock is set by hand, so waits of minutes take a few frames.
 */
#include "data/common/AppEventManager.h"
#include "platform/Ports.h"
#include "platform/ads/AppOpenAdManager.h"
#include "platform/ads/BannerAdManager.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "tests/platform/PlatformTest.h"

using namespace Kickvale;
using engine::Clock;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The game on a clock that the test moves.
class AdvertsTest : public PlatformTest {
protected:
    AdvertsTest() {
        Clock::SetByHand(1'760'000'000'000);
        Begin();
    }
    // Ends the run here and not just in the base class, because the listeners write to `heard`,
    // which is gone by the time the base destructor runs. The base calls End once more, so End has
    // to bear a second call.
    ~AdvertsTest() override { End(); }

    // Notes each event with its first argument.
    void Listen(std::initializer_list<std::string_view> events) {
        // The listener keeps a view of the name, not a copy, so the names passed in must outlive
        // the listeners.
        for (std::string_view event : events)
            listeners.On(event, [=, this](const Tavo::EventArgs& args) {
                const int64_t* value = args.Find<int64_t>(0);
                // An event whose first argument is no int64_t is noted by its name alone; one with
                // 200 becomes "APP_OPEN_AD_READY 200".
                heard.push_back(std::string(event) + (value ? " " + std::to_string(*value) : ""));
            });
    }
    // Counts the seconds until a service loads an advertisement.
    static int SecondsToLoad(const int& loads) {
        // Takes the service's own counter by reference, since it changes during the steps. If no
        // load comes, the result is 1000 instead of an endless loop.
        int seconds = 0;
        for (int before = loads; loads == before && seconds < 1000; ++seconds) engine::Step(1);
        return seconds;
    }

    std::vector<std::string> heard;
};

// The achievements for watched videos.
struct Game : GamePort {
    void OnDiamondsSpent(int) override {}
    void CheckAchievement(int id) override { checked.push_back(id); }
    void ReportAchievements() override {}
    void ClearAchievements() override {}
    void LoadRecords() override {}
    std::vector<int> checked;
};

// Notes the reports about videos.
struct Reports : AppEventDispatcher {
    explicit Reports(std::vector<std::string>& heard) : heard(heard) {}
    std::string_view getDispatcherName() const override { return "Reports"; }
    void Dispatch(const AppEventRecord& record) override { heard.push_back(std::get<std::string>(record.at("event"))); }
    std::vector<std::string>& heard;
};

TEST_F(AdvertsTest, WithoutVideosTheRewardComesAtOnce) {
    using Event = RewardVideoAdManager::Event;
    Game game;
    Listen({Event::READY, Event::OPEN, Event::CLOSE, Event::SHOW_ERROR});
    std::vector<std::string> order;
    AppEventManager::Instance().AddDispatcher(std::make_unique<Reports>(order));
    auto reward = [&] { order.emplace_back("reward"); };
    // VideoBtn returns the handler of a button, and the last pair of brackets presses it. The
    // condition is refused here, so not even the click is reported.
    RewardVideoAdManager::VideoBtn(VideoId::Treatment, reward, [] { return false; })();
    EXPECT_THAT(order, IsEmpty());
    RewardVideoAdManager::VideoBtn(VideoId::Treatment, reward)();
    EXPECT_THAT(order,
                ElementsAre("REWARD_VIDEO_AD_BUTTON_CLICKED", "REWARD_VIDEO_AD_PREPARE_SUCC", "REWARD_VIDEO_AD_OPENED",
                            "REWARD_VIDEO_AD_REWARDED", "reward", "REWARD_VIDEO_AD_CLOSED"));
    // A single rewarded video has both of these achievements checked.
    EXPECT_THAT(game.checked, ElementsAre(301001, 301002));
    // Computes a frame without moving the clock before the test looks at the noted events.
    engine::Step(0);
    EXPECT_THAT(heard, ElementsAre(Event::READY, Event::OPEN, Event::CLOSE));
}

// A service whose answers come when the test says so.
struct Video : RewardVideoAd {
    void ShowAd(std::string_view from, Callback callback) override {
        // The base class gets the request first, so that the opening reported next belongs to it.
        // While the service is not ready, nothing opens and the request stays unanswered until the
        // test answers.
        RewardVideoAd::ShowAd(from, std::move(callback));
        if (isReady) OnAdOpened();
    }
    bool IsReady() override { return isReady; }
    void LoadAd() override { ++loads; }

    using RewardVideoAd::OnAdClosed;
    using RewardVideoAd::OnAdPaied;
    using RewardVideoAd::OnAdPrepareFailed;
    using RewardVideoAd::OnAdPrepareSucc;
    using RewardVideoAd::OnAdRewarded;

    bool isReady = false;
    int loads = 0;
};

TEST_F(AdvertsTest, AVideoIsLoadedThreeTimesAndThenOnlyForAPlayerWhoWantsIt) {
    using Event = RewardVideoAdManager::Event;
    Listen({Event::SHOW_ERROR});
    Video service;
    // No video arrives in this test, so a reward would be an error.
    auto ask = [] { RewardVideoAdManager::ShowRewardVideoAd(VideoId::Treatment, [] { ADD_FAILURE(); }); };
    auto fail = [&](int errorId) {
        // After the first failure the next load comes 10 seconds later, after the second 20. The
        // third failure ends the attempts, and the 100 seconds that follow would reveal another
        // load.
        for (int seconds : {10, 20}) {
            service.OnAdPrepareFailed(errorId, "nothing");
            EXPECT_EQ(SecondsToLoad(service.loads), seconds);
        }
        service.OnAdPrepareFailed(errorId, "nothing");
        Pass(100);
    };
    ask();
    fail(7);
    // Both loads are repeats after failures; the request itself started none.
    EXPECT_EQ(service.loads, 2);
    EXPECT_THAT(heard, ElementsAre("REWARD_VIDEO_AD_SHOW_ERROR 200"));
    // With the attempts used up, a request starts one load at once and opens a new round of
    // repeats. Listeners hear a failure with id 0 as 200, while id 7 reaches them unchanged.
    for (int errorId : {0, 7}) {
        int loads = service.loads;
        ask();
        EXPECT_EQ(service.loads, loads + 1);
        fail(errorId);
    }
    EXPECT_THAT(heard, ElementsAre("REWARD_VIDEO_AD_SHOW_ERROR 200", "REWARD_VIDEO_AD_SHOW_ERROR 200",
                                   "REWARD_VIDEO_AD_SHOW_ERROR 7"));
}

TEST_F(AdvertsTest, EachRequestIsRewardedOnceHoweverLateAndOftenTheServiceReportsIt) {
    Game game;
    Video service;
    service.isReady = true;
    std::vector<int> rewards;
    auto ask = [&](int request) {
        // The number is captured by value, so that a late reward still tells which request it
        // belongs to.
        RewardVideoAdManager::ShowRewardVideoAd(VideoId::Treatment, [&, request] { rewards.push_back(request); });
    };
    ask(1);
    service.OnAdClosed(); // without watching it
    // Closing a video makes room for the next one, which is loaded a second later.
    EXPECT_EQ(SecondsToLoad(service.loads), 1);
    ask(2);
    // Ten minutes go by before the reward is reported. The first report pays request 2, the second
    // finds nothing left to pay.
    Pass(600);
    service.OnAdRewarded();
    service.OnAdRewarded();
    EXPECT_THAT(rewards, ElementsAre(2));
    EXPECT_EQ(game.checked.size(), 4u);
    ask(3);
    // Leaving the career drops request 3, so a reward that arrives afterwards no longer runs its
    // callback.
    RewardVideoAdManager::LeaveCareer();
    service.OnAdRewarded();
    EXPECT_THAT(rewards, ElementsAre(2));

    std::vector<std::string> reports;
    AppEventManager::Instance().AddDispatcher(std::make_unique<Reports>(reports));
    // Payments are added up: 0.004 and 0.008 bring no extra report, 0.012 after the third does,
    // and the fourth does not repeat it.
    for (int payment = 0; payment < 4; ++payment) service.OnAdPaied(0.004);
    EXPECT_THAT(reports, ElementsAre("REWARD_VIDEO_AD_PAIED", "REWARD_VIDEO_AD_PAIED", "REWARD_VIDEO_AD_PAIED",
                                     "REWARD_VIDEO_AD_PAIED_001", "REWARD_VIDEO_AD_PAIED"));
}

// A service whose answers come when the test says so.
struct OpenAd : AppOpenAdBase {
    // Notes the place and opens nothing; the test reports the opening itself.
    void ShowOpenAd(std::string_view from) override { shown.emplace_back(from); }
    bool IsReady() override { return isReady; }
    void LoadAd() override { ++loads; }
    void Test() override {}

    using AppOpenAdBase::OnAdClosed;
    using AppOpenAdBase::OnAdError;
    using AppOpenAdBase::OnAdOpened;
    using AppOpenAdBase::OnAdPrepareFailed;
    using AppOpenAdBase::OnAdPrepareSucc;

    bool isReady = false;
    std::vector<std::string> shown;
    int loads = 0;
};

TEST_F(AdvertsTest, AFullScreenAdvertIsLoadedUntilItComesAndCallsBackOnce) {
    using Event = AppOpenAdManager::Event;
    Listen({Event::READY, Event::OPEN, Event::CLOSE, Event::SHOW_ERROR});
    AppOpenAdManager& manager = AppOpenAdManager::Instance();
    int calls = 0;
    auto count = [&] { ++calls; };
    manager.ShowAppOpenAd("splash", count); // there is no service yet
    {
        // The service lives in a block of its own, so that the manager can be watched after the
        // service is gone.
        OpenAd service;
        manager.ShowAppOpenAd("splash", count);
        // The waits grow from 5 to 25 to 120 seconds and then stay there. Unlike the videos, these
        // loads do not stop after the third failure.
        for (int seconds : {5, 25, 120, 120}) {
            service.OnAdPrepareFailed(7, "nothing");
            EXPECT_EQ(SecondsToLoad(service.loads), seconds);
        }
        service.OnAdPrepareSucc();
        service.isReady = true;
        manager.ShowAppOpenAd("splash", count);
        // Neither the request without a service nor the one whose loads failed has called back,
        // and the third still waits for its advert.
        EXPECT_EQ(calls, 0);
        // Two openings, a closing and an error all answer the same request, and the callback may
        // run for one of them only.
        for (int answer = 0; answer < 2; ++answer) service.OnAdOpened("splash");
        service.OnAdClosed();
        service.OnAdError(7, "nothing");
        EXPECT_EQ(calls, 1);

        // Who has been away for more than three minutes sees one.
        for (int seconds : {180, 181}) {
            manager.CheckAppOpenAdvWhenAppFocusChanged(false);
            // Sets the clock forward without computing frames, as for a game in the background. An
            // absence of 180 seconds shows nothing, 181 seconds show the advert named "focus".
            Clock::SetByHand(Clock::UnixMilliseconds() + seconds * 1000);
            manager.CheckAppOpenAdvWhenAppFocusChanged(true);
            Pass(1);
        }
        EXPECT_THAT(service.shown, ElementsAre("splash", "focus"));
        service.OnAdPrepareFailed(7, "nothing"); // the service ends before it loads again
    }
    Pass(10);
    EXPECT_FALSE(AppOpenAdManager::IsReady());
    // The service's id 7 does not reach the listeners: a failed load is told as 200 and an error
    // while showing as -1. The last entry comes from the failure just before the service ended.
    EXPECT_THAT(heard,
                ElementsAre("APP_OPEN_AD_READY 200", "APP_OPEN_AD_READY 200", "APP_OPEN_AD_READY 200",
                            "APP_OPEN_AD_READY 200", "APP_OPEN_AD_READY 0", "APP_OPEN_AD_OPEN 0", "APP_OPEN_AD_OPEN 0",
                            "APP_OPEN_AD_CLOSE 0", "APP_OPEN_AD_SHOW_ERROR -1", "APP_OPEN_AD_READY 200"));
}

} // namespace
