#include "tests/ui/StartTest.h"

#include "data/common/GameTime.h"
#include "data/constants/EventConfig.h"
#include "engine/core/Log.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/turn/TimeManager.h"

#include <QKeyEvent>
#include <random>
#include <set>

using namespace Kickvale;

namespace {

// Somebody who knows nothing of the game: he reads, and presses what is written there.
class RoadTest : public StartTest {
protected:
    void Begin() {
        Start();
        Watch();
        ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
        ASSERT_TRUE(PressUntil("Sign the form", ScreenIds::MainUI));
    }
    void GoOnTheNextDay() {
        Start();
        Watch();
        ASSERT_TRUE(PressUntil("Play", ScreenIds::SaveUI));
        ASSERT_TRUE(PressUntil("Play on", ScreenIds::MainUI));
    }

    // Enter leads on. Where it does not, he presses something else.
    void PlayUntil(const std::function<bool()>& done) {
        std::vector<std::string> before;
        int sameFor = 0;
        while (!done() && !HasFailure()) {
            std::vector<std::string> texts = reader.Texts();
            sameFor = texts == before ? sameFor + 1 : 0;
            ASSERT_LT(sameFor, 100) << "There is no way out of " << testing::PrintToString(texts);
            before = std::move(texts);
            if (sameFor < 8) PressEnter();
            else PressSomething();
            Wait(6);
        }
    }

    std::set<std::string> seen;

private:
    void Watch() {
        _opened.Clear();
        _opened.On(EventConfig::UIOpenPanel,
                   [this](const Tavo::EventArgs& args) { seen.insert(args.Get<std::string>(0)); });
    }
    void PressEnter() const {
        for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent key(type, Qt::Key_Return, Qt::NoModifier);
            QCoreApplication::sendEvent(display.Canvas()->window(), &key);
        }
    }
    // Frames take a moment, so that the service can answer. While the days go by, nobody presses anything.
    static void Wait(int frames) {
        for (int frame = 0; frame < frames || TimeManager::Instance().IsRunning(); ++frame) {
            engine::Step(1.0 / 60);
            std::this_thread::sleep_for(std::chrono::microseconds(200));
        }
    }
    void PressSomething() {
        std::vector<std::string> buttons = reader.Buttons();
        if (buttons.empty()) return;
        reader.Press(buttons[_choice() % buttons.size()]);
    }

    std::mt19937 _choice{7};
    Tavo::EventListeners _opened;
    engine::LogListener _log{[](const engine::LogEntry& entry) {
        if (entry.type != engine::LogType::Log) ADD_FAILURE() << entry.text;
    }};
};

TEST_F(RoadTest, AFirstSeasonIsPlayedFromItsFirstDayToItsEnd) {
    Begin();
    const int64_t firstDay = GameTime::NowTime;
    auto hasPlayed = [&](int weeks) { return [=] { return GameTime::NowTime >= firstDay + weeks * GameConst::WEEK; }; };
    PlayUntil(hasPlayed(20));
    GoOnTheNextDay();
    EXPECT_TRUE(hasPlayed(20)());
    PlayUntil(hasPlayed(54));
    EXPECT_THAT(seen, testing::IsSupersetOf({"UserClubSignUI", "BattleDetailUI", "PropertyUI", "SeasonEndUI", "SeasonBeginUI"}));
}

} // namespace
