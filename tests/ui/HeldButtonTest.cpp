#include "tests/ui/RandomPlayer.h"

#include "career/turn/Calendar.h"
#include "data/common/GameTime.h"
#include "data/constants/GameConst.h"
#include "screen/ScreenEntry.h"
#include "ui/modes/CareerMode.h"

#include <map>

using namespace Kickvale;
using testing::PrintToString;

namespace {

struct Career {
    std::string_view card, creation, sign, home;
    int mostPresses;                           // in a season; a coach's first one took 151
    std::vector<std::string_view> isAskedHere; // screens that must ask for a decision although the key is held
};
const Career careers[] = {
    {"Play", ScreenIds::CreateUI, "Sign the form", ScreenIds::MainUI, 100, {ScreenIds::UserRandomEventUI}},
    {"Coach",
     ScreenIds::CoachCreateUI,
     "Become a coach",
     ScreenIds::CoachMainUI,
     170,
     {ScreenIds::UserRandomEventUI, ScreenIds::FormationSettingUI}}};

// Buttons that are pressed before the player goes on, and for how many days they are not pressed again.
constexpr Wish wishes[] = {{"Heal now"},          {"See the doctor", 21}, {"Lie down"}, {"Rest and recover", 14},
                           {"Sign, for 2 years"}, {"Stay, for 2 years"}};

// Holds the Enter key until nothing goes on by itself, makes the decision that is asked for, and holds the key again.
class HeldButtonTest : public RandomPlayer, public testing::WithParamInterface<Career> {
protected:
    void Begin() {
        StartGame();
        events.On(EventConfig::UIOpenPanel, [this] { ++_opened; });
        RecordManager::Instance().SavePlayerSeasonFinished(); // unlocks the coach's career
        ASSERT_TRUE(PressUntil(GetParam().card, GetParam().creation));
        ASSERT_TRUE(PressUntil(GetParam().sign, GetParam().home));
    }

    // Plays a year. Returns the number of presses for each screen on which they were made.
    std::map<std::string, int> PlayYear() {
        _presses.clear();
        const int64_t end = GameTime::NowTime + GameConst::YEAR;
        constexpr int Endless = 1000;
        for (int press = 0; GameTime::NowTime < end && !HasFailure(); ++press) {
            EXPECT_LT(press, Endless) << "the game does not go on; on the screen: " << PrintToString(reader.Texts());
            if (press == Endless) break;
            PressOnce();
        }
        return _presses;
    }

    bool summerStops = false; // the summer's page has stopped a held key

private:
    void PressOnce() {
        const bool hasMoved = std::exchange(_hasMoved, false);
        const std::string front = Front();
        ++_presses[front];
        std::vector<std::string> buttons = reader.Buttons();
        if (PressWish(wishes, buttons, GameTime::NowTime / GameConst::DAY)) {
        } else if (front == ScreenIds::UserRandomEventUI) return HoldRandomAnswer(buttons.size());
        else if (hasMoved) return HoldEnter();
        else if (!HasClub() && testing::Value(buttons, testing::Contains("Open")))
            PressButton("Open"); // a club's offer
        else if (!reader.Press("Today")) PressKey(Qt::Key_Return);
        _hasMoved = true; // next time the key is tried again, even if this press has changed nothing
        for (int moment = 0; moment < 3; ++moment) WaitForServices();
    }

    void HoldRandomAnswer(size_t answers) {
        for (size_t steps = 1 + choice() % answers; steps > 0; --steps) PressKey(Qt::Key_Down);
        HoldEnter();
    }

    void HoldEnter() {
        constexpr int Still = 12; // moments without a change; the screen with the club's target needs some
        SendKey(QEvent::KeyPress);
        auto where = [this] { return std::pair(GameTime::NowTime, _opened); };
        for (int still = 0; still < Still;) {
            auto before = where();
            RepeatKey(Qt::Key_Return);
            WaitForServices();
            still = where() == before ? still + 1 : 0;
            _hasMoved |= still == 0;
        }
        summerStops |= Front() == ScreenIds::SeasonCdUI;
        SendKey(QEvent::KeyRelease);
        WaitForServices();
    }
    void SendKey(QEvent::Type type) {
        QKeyEvent key(type, Qt::Key_Return, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &key);
    }

    static bool HasClub() { return CareerMode::Current().Clubs().GetClub(); }
    static std::string Front() {
        std::string front;
        for (const auto* entry : engine::ScreenEntryBase::All()) {
            const engine::ScreenBase* screen = UIController::Instance().GetScreenById(entry->id);
            if (screen && screen->IsVisible() && screen->Item()->isEnabled() &&
                screen->GetLayer() < engine::Layer::Toasts && screen->GetLayer() != engine::Layer::Bars &&
                screen->GetLayer() != engine::Layer::Notices)
                front = entry->id;
        }
        return front;
    }

    std::map<std::string, int> _presses;
    int _opened = 0;
    bool _hasMoved = true; // whether the last press has changed anything
};

// Prints the figures. KICKVALE_YEARS=5 plays five years.
TEST_P(HeldButtonTest, ASeasonTakesFewPressesAndAsksForEachDecision) {
    Begin();
    std::map<std::string, int> all;
    for (unsigned year = 1; year <= Number("KICKVALE_YEARS", 2) && !HasFailure(); ++year) {
        int presses = 0;
        std::cout << "year " << year << ":";
        for (const auto& [screen, count] : PlayYear()) {
            std::cout << " " << screen << " " << count;
            all[screen] += count;
            presses += count;
        }
        std::cout << ", in all " << presses << " presses\n";
        EXPECT_LT(presses, GetParam().mostPresses) << "in year " << year;
    }
    for (std::string_view screen : GetParam().isAskedHere) EXPECT_GT(all[std::string(screen)], 0) << screen;
    EXPECT_FALSE(summerStops) << "a held key must lead through the summer's page";
}

INSTANTIATE_TEST_SUITE_P(Careers, HeldButtonTest, testing::ValuesIn(careers),
                         [](const auto& career) { return std::string(career.param.card); });

} // namespace
