#include "backend/Service.h"
#include "data/common/PlayModel.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "framework/EventManager.h"
#include "shell/GameManager.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"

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

    auto leave = [&]() -> engine::Routine<bool> {
        co_await game.Logout();
        co_return !game.IsPlaying();
    };
    EXPECT_TRUE(device.Run(leave()));
    EXPECT_EQ(VersusUser::Instance().ClubId(), 0);
    EXPECT_EQ(device.Run(game.LoginVersus()), VersusErrorCode::OK);
    EXPECT_EQ(VersusUser::Instance().ClubName(), "Rovers");
    EXPECT_TRUE(device.Run(leave()));
}

} // namespace
