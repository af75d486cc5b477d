/*
 * Opens a hub, presses one of its buttons and then holds a key or the mouse on whatever has
 * appeared, checking that the hold changes none of the figures that Book() puts into one string.
 * The string is taken after the button's own press and again after the hold, so that only the hold
 * is judged. Before each hold the hub is opened anew, but the career is shared by all the checks
 * of one hub, so what an earlier press has changed stays changed.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "career/person/Person.h"
#include "data/common/GameTime.h"
#include "data/constants/ScreenIds.h"
#include "engine/RoutineSet.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "shell/GameManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/modes/CareerMode.h"
#include "versus/user/VersusUser.h"

using namespace Kickvale;

namespace {

struct Hub {
    std::string_view name, page, bar;
    int mode;
    // Left empty for hubs without such a button; then no button with a text is skipped below.
    std::string_view turn; // the button that goes on by itself while it is held
};
const Hub hubs[] = {
    {"Footballer", ScreenIds::MainUI, ScreenIds::NavigationUI, PlayModelType::Player, "On to next week"},
    {"Coach", ScreenIds::CoachMainUI, ScreenIds::CoachNavigationUI, PlayModelType::Coach},
    {"Versus", ScreenIds::VersusMainUI, ScreenIds::VersusNavigationUI, PlayModelType::Versus}};

// Opens everything that a hub leads to.
class HeldPageTest : public StageTest, public testing::WithParamInterface<Hub> {
protected:
    HeldPageTest() {
        GameManager::Instance();
        UIController::Instance();
    }
    // Runs before the members are destroyed, so the screens close while the career still exists.
    ~HeldPageTest() override { engine::RunToEnd(UIController::Instance().CloseScreens()); }

    void OpenHub() {
        engine::RunToEnd(UIController::Instance().CloseScreens());
        for (std::string_view screen : {GetParam().page, GetParam().bar}) UIController::Instance().OpenPanel(screen);
        Pass(0.5);
    }

    // The key stays down for 40 × 0.05 = 2 seconds, with a repeat after each step, as a keyboard
    // sends them.
    void HoldKey(int key) {
        SendKey(QEvent::KeyPress, key, 0);
        for (int repeat = 0; repeat < 40; ++repeat) {
            Pass(0.05);
            RepeatKey(key);
        }
        SendKey(QEvent::KeyRelease, key, 0);
        Pass(1);
    }
    // Does nothing if the page has no such button, so the check then passes without a hold.
    void HoldMouse(std::string_view button) {
        std::optional<QPoint> place = reader.PlaceOf(button);
        if (!place) return;
        engine::Point at = display.ToCanvas({double(place->x()), double(place->y())});
        Mouse(QEvent::MouseButtonPress, at);
        Pass(2);
        Mouse(QEvent::MouseButtonRelease, at);
        Pass(1);
    }

    // What a press that only opens or closes a page must not change.
    static std::string Book() {
        std::string book = fmt::format("{} diamonds", DiamondServiceManager::Instance().Diamond());
        if (GetParam().mode == PlayModelType::Versus) {
            const VersusUser& me = VersusUser::Instance();
            return fmt::format("{}, {} coins, status {}", book, me.ShowCoin(), me.UserGameStatus());
        }
        const ClubRelation& clubs = CareerMode::Current().Clubs();
        book += fmt::format(", day {}, club {}", GameTime::NowTime / GameConst::DAY, clubs.GetClubId());
        // The state of each offer is part of the string, so accepting or declining one shows even
        // if the club stays the same.
        for (const auto& [id, offer] : clubs.ContractDic) book += fmt::format(", offer {}: {}", id, offer.State);
        return book;
    }

    // Built before the constructor's body runs, so the career is there before the managers are
    // asked for.
    SampleCareer career{SampleCareer::Stage::MidSeason, GetParam().mode};
    Reader reader{display.Canvas()->window()};
};

TEST_P(HeldPageTest, WhatIsHeldOnAPageOfTheHubPlaysBuysAndAnswersNothing) {
    OpenHub();
    const std::vector<std::string> buttons = reader.Buttons();
    // Without this, a hub that had not opened would give an empty list, and the loop would pass
    // without checking anything.
    ASSERT_GT(buttons.size(), 8u);
    for (const std::string& button : buttons) {
        auto check = [&](const std::string& held, const std::function<void()>& hold) {
            OpenHub();
            // Leaves only this check; the next one opens the hub and tries the same button again.
            if (!reader.Press(button)) return; // settled by an earlier press
            Pass(1);
            const std::string before = Book();
            hold();
            EXPECT_EQ(Book(), before) << held << " was held after pressing " << button;
        };
        check("Escape", [&] { HoldKey(Qt::Key_Escape); });
        // Time may pass while this button is held, so only Escape is checked after it.
        if (button == GetParam().turn) continue;
        check("Enter", [&] { HoldKey(Qt::Key_Return); });
        check("Space", [&] { HoldKey(Qt::Key_Space); });
        check("an arrow", [&] { HoldKey(Qt::Key_Down); });
        check("the mouse on the cross", [&] { HoldMouse("Close"); });

        OpenHub();
        // Here the figures are taken before the button is touched, so its own click is judged
        // together with the hold.
        const std::string before = Book();
        HoldMouse(button);
        EXPECT_EQ(Book(), before) << "the mouse was held on " << button;
    }
}

INSTANTIATE_TEST_SUITE_P(Hubs, HeldPageTest, testing::ValuesIn(hubs),
                         [](const auto& hub) { return std::string(hub.param.name); });

} // namespace
