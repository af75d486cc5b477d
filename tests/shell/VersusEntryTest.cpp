/*
 * Takes the versus mode through registration, logout and login against a service started inside
 * the test, which keeps its data under the run's directory. `device.Run()` drives each routine to
 * its result, while listeners note the events sent on the way. The second test shuts the service
 * down first and then leaves, to see whether the mode still ticks once its screens are gone.
 */
#include "backend/Service.h"
#include "data/common/PlayModel.h"
#include "data/common/ScreenPort.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "framework/EventManager.h"
#include "shell/GameManager.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"
#include "versus/storage/VersusStorageHelper.h"

using namespace Kickvale;
using testing::ElementsAre;

namespace {

TEST(VersusEntryTest, TheModeIsEnteredWithAClubAndLeftWithoutATrace) {
    ShippedRun run;
    backend::Service service{backend::ServiceOptions{run.directory / "service"}};
    VersusDevice device(run.directory, "ada", service.Address());
    std::vector<std::string> opened;
    Tavo::EventListeners events;
    events.On(EventConfig::UIOpenPanel,
              [&](const Tavo::EventArgs& args) { opened.push_back(args.Get<std::string>(0)); });

    GameManager& game = GameManager::Instance();
    EXPECT_EQ(device.Run(game.LoginVersus()), VersusErrorCode::CLUB_NOT_EXISTS);
    EXPECT_FALSE(game.IsPlaying());
    EXPECT_EQ(device.Run(game.RegistVersus("Rovers", 101101, 1)), VersusErrorCode::OK);
    EXPECT_TRUE(game.IsPlaying());
    EXPECT_EQ(PlayModel::Type, PlayModelType::Versus);
    engine::Step(0);
    EXPECT_THAT(opened, ElementsAre(ScreenIds::VersusMainUI, ScreenIds::VersusNavigationUI));

    // A coroutine reads its captures through the lambda object, so the lambda has a name and
    // outlives every run of it.
    auto leave = [&]() -> engine::Routine<bool> {
        co_await game.Logout();
        co_return !game.IsPlaying();
    };
    EXPECT_TRUE(device.Run(leave()));
    EXPECT_EQ(VersusUser::Instance().ClubId(), 0);
    // The local club was cleared, but the service still knows it, so the same login now succeeds.
    EXPECT_EQ(device.Run(game.LoginVersus()), VersusErrorCode::OK);
    EXPECT_EQ(VersusUser::Instance().ClubName(), "Rovers");
    EXPECT_TRUE(device.Run(leave()));
}

// The service is silent, so the game waits before it gives up sending. A page of the mode would open over the menus.
TEST(VersusEntryTest, NothingHappensInTheModeOnceItsScreensAreClosed) {
    struct Screens : ScreenPort {
        engine::Routine<> CloseScreens() override {
            co_await engine::NextFrame();
            areClosed = true;
        }
        bool areClosed = false;
    } screens;
    engine::Clock::SetByHand(1'760'000'000'000);
    ShippedRun run;
    // Held in an optional so that `reset()` can end it while the device still has its address.
    std::optional<backend::Service> service(std::in_place, backend::ServiceOptions{run.directory / "service"});
    VersusDevice device(run.directory, "ada", service->Address());
    EXPECT_EQ(device.Run(GameManager::Instance().RegistVersus("Rovers", 101101, 1)), VersusErrorCode::OK);
    service.reset();
    // Saved after the service has ended, so there is something left to send when the mode is left.
    VersusStorageHelper::Instance().SaveVersusUserData();
    int before = 0, after = 0;
    Tavo::EventListeners events;
    events.On(EventConfig::VersusRefreshMarketCountDown, [&] { ++(screens.areClosed ? after : before); });
    device.Pass(3);
    GameManager::Instance().LeaveTo(ScreenIds::LoadingUI);
    EXPECT_TRUE(device.Wait([] { return VersusUser::Instance().ClubId() == 0; }));
    // Without a tick before the closing, the zero below would prove nothing.
    EXPECT_GT(before, 0);
    EXPECT_EQ(after, 0);
    engine::Clock::UseDevice();
}

} // namespace
