#include "tests/ui/StartTest.h"

#include "engine/core/Files.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

using namespace Kickvale;

namespace {

TEST_F(StartTest, FromTheFirstStartToACareerAndBackToItTheNextDay) {
    Start();
    EXPECT_TRUE(Reads("Start here"));
    ASSERT_TRUE(PressUntil("Versus", ScreenIds::TipsUI)); // is not there yet, and says so
    ASSERT_TRUE(PressUntil("Coach", ScreenIds::WarningUI));
    ASSERT_TRUE(Press("All right"));
    ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
    ASSERT_TRUE(PressUntil("Back", ScreenIds::LoadingUI));
    ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
    ASSERT_TRUE(Press("Position 13"));
    ASSERT_TRUE(Press("Face 2"));
    ASSERT_TRUE(Press("France"));
    ASSERT_TRUE(PressUntil("Sign the form", ScreenIds::MainUI));
    EXPECT_EQ(User::Instance().Model->Position, PositionId::GK);
    EXPECT_EQ(User::Instance().Model->Icon, "2");
    std::string name = User::Instance().Name();

    Start();
    EXPECT_FALSE(Reads("Start here"));
    ASSERT_TRUE(PressUntil("Play", ScreenIds::SaveUI));
    EXPECT_TRUE(Wait([&] { return Reads(name); }));
    ASSERT_TRUE(PressUntil("Play on", ScreenIds::MainUI));
    EXPECT_EQ(User::Instance().Name(), name);
    EXPECT_TRUE(Wait([] { return !IsOpen(ScreenIds::SaveUI); }));
}

TEST_F(StartTest, ADamagedCareerIsNamedAndTheOthersPlayOn) {
    Start();
    for (const char* name : {"Ada Brook", "Cy Denholm"}) {
        engine::RunToEnd(GameManager::Instance().Regist(name, "1", PositionId::FW, 101));
        engine::RunToEnd(GameManager::Instance().Logout());
    }
    RecordManager::Instance().Flush();
    int last = RecordManager::Instance().GetLastPlayerId();
    engine::WriteFile(RecordLogic::MakeFileDir("Player", "Save" + std::to_string(last)), "not a save");

    Start();
    ASSERT_TRUE(PressUntil("Play", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("Play on", ScreenIds::TipsUI));
    EXPECT_TRUE(IsOpen(ScreenIds::SaveUI));
    EXPECT_FALSE(GameManager::Instance().IsPlaying());
    ASSERT_TRUE(PressRow("Ada Brook"));
    Pass(0.1);
    ASSERT_TRUE(PressUntil("Play on", ScreenIds::MainUI));
    EXPECT_EQ(User::Instance().Name(), "Ada Brook");
}

TEST_F(StartTest, TheLastCareerThatIsDeletedLeadsToANewOne) {
    Start();
    engine::RunToEnd(GameManager::Instance().Regist("Ada Brook", "1", PositionId::FW, 101));
    Start();
    ASSERT_TRUE(PressUntil("Play", ScreenIds::SaveUI));
    ASSERT_TRUE(PressUntil("Delete this career", ScreenIds::SecondaryConfirmationUI));
    ASSERT_TRUE(PressUntil("Yes", ScreenIds::CreateUI));
    EXPECT_EQ(RecordManager::Instance().GetLastPlayerId(), 0);
}

} // namespace
