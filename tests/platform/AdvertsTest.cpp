#include "platform/ads/AppOpenAdManager.h"
#include "platform/ads/BannerAdManager.h"
#include "tests/platform/PlatformTest.h"

using namespace Kickvale;
using engine::Clock;
using testing::ElementsAre;

namespace {

// The game on a clock that the test moves.
class AdvertsTest : public PlatformTest {
protected:
    AdvertsTest() {
        Clock::SetByHand(1'760'000'000'000);
        Begin();
    }
    ~AdvertsTest() override { End(); }

    // Notes each event with its first argument.
    void Listen(std::initializer_list<std::string_view> events) {
        for (std::string_view event : events)
            listeners.On(event, [=, this](const Tavo::EventArgs& args) {
                const int64_t* value = args.Find<int64_t>(0);
                heard.push_back(std::string(event) + (value ? " " + std::to_string(*value) : ""));
            });
    }
    // Counts the seconds until a service loads an advertisement.
    static int SecondsToLoad(const int& loads) {
        int seconds = 0;
        for (int before = loads; loads == before && seconds < 1000; ++seconds) engine::Step(1);
        return seconds;
    }

    std::vector<std::string> heard;
};

// A service whose answers come when the test says so.
struct OpenAd : AppOpenAdBase {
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
        OpenAd service;
        manager.ShowAppOpenAd("splash", count);
        for (int seconds : {5, 25, 120, 120}) {
            service.OnAdPrepareFailed(7, "nothing");
            EXPECT_EQ(SecondsToLoad(service.loads), seconds);
        }
        service.OnAdPrepareSucc();
        service.isReady = true;
        manager.ShowAppOpenAd("splash", count);
        EXPECT_EQ(calls, 0);
        for (int answer = 0; answer < 2; ++answer) service.OnAdOpened("splash");
        service.OnAdClosed();
        service.OnAdError(7, "nothing");
        EXPECT_EQ(calls, 1);

        // Who has been away for more than three minutes sees one.
        for (int seconds : {180, 181}) {
            manager.CheckAppOpenAdvWhenAppFocusChanged(false);
            Clock::SetByHand(Clock::UnixMilliseconds() + seconds * 1000);
            manager.CheckAppOpenAdvWhenAppFocusChanged(true);
            Pass(1);
        }
        EXPECT_THAT(service.shown, ElementsAre("splash", "focus"));
        service.OnAdPrepareFailed(7, "nothing"); // the service ends before it loads again
    }
    Pass(10);
    EXPECT_FALSE(AppOpenAdManager::IsReady());
    EXPECT_THAT(heard,
                ElementsAre("APP_OPEN_AD_READY 200", "APP_OPEN_AD_READY 200", "APP_OPEN_AD_READY 200",
                            "APP_OPEN_AD_READY 200", "APP_OPEN_AD_READY 0", "APP_OPEN_AD_OPEN 0", "APP_OPEN_AD_OPEN 0",
                            "APP_OPEN_AD_CLOSE 0", "APP_OPEN_AD_SHOW_ERROR -1", "APP_OPEN_AD_READY 200"));
}

} // namespace
