#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "career/tutorial/TutorialManager.h"
#include "data/common/GameTime.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "engine/core/Application.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/RoutineSet.h"
#include "persistence/RecordManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/turn/TimeManager.h"
#include "shell/GameManager.h"
#include "ui/common/UIController.h"

#include <QKeyEvent>

using namespace Kickvale;

namespace {

// A career as a player has it: he sees the screens and presses what is written on them.
class HubTest : public StageTest {
protected:
    HubTest() {
        GameTables::LoadAll();
        engine::Random::Seed(3);
        RecordManager::Instance().Init();
        UIController::Instance();
        GameManager::Instance();
        Pass(0.1);
        engine::RunToEnd(GameManager::Instance().Regist("Sam Calloway", "3", PositionId::FW, 101));
        Pass(0.5);
    }
    ~HubTest() override { engine::RunToEnd(GameManager::Instance().Logout()); }

    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }
    void Press(Qt::Key key) {
        QKeyEvent down(QEvent::KeyPress, key, Qt::NoModifier), up(QEvent::KeyRelease, key, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &down);
        QCoreApplication::sendEvent(display.Canvas()->window(), &up);
    }

    // Enter leads on, whatever is open.
    bool GoOnUntil(const std::function<bool()>& done) {
        for (int press = 0; press < 200; ++press) {
            if (done()) return true;
            Press(Qt::Key_Return);
            Pass(0.6);
        }
        return false;
    }

    Reader reader{display.Canvas()->window()};
};

TEST_F(HubTest, WhoeverPressesWhatIsWrittenPlaysHisFirstMatches) {
    const User& user = User::Instance();
    auto isAtTheHub = [] { return !UIController::Instance().IsHubCovered() && !TimeManager::Instance().IsRunning(); };
    EXPECT_TRUE(GoOnUntil([&] { return user.ClubManager->Club && IsOpen(ScreenIds::UserClubSignUI); }));
    EXPECT_TRUE(GoOnUntil([&] { return isAtTheHub() && TimeManager::Instance().GetUserNextBattleInfo(); }));

    for (int match = 0; match < 3; ++match) {
        Pass(2);
        int64_t before = GameTime::NowTime;
        ASSERT_TRUE(reader.Press("Play the match")) << testing::PrintToString(reader.Texts());
        reader.Press("Play the match"); // twice by mistake
        Pass(0.4);
        EXPECT_TRUE(user.BattleManager->CurBattle);
        EXPECT_LE(GameTime::NowTime, before + GameConst::WEEK);
        ASSERT_TRUE(GoOnUntil(isAtTheHub)) << testing::PrintToString(reader.Texts());
    }
}

} // namespace
