/*
 * Plays the small effects and widgets of the screens on a hand-written layout and checks texts,
 * offsets, scales and opacity at chosen moments. Most tests borrow the shared `text` or another
 * view of `page`, start an effect and let the clock run to just before and just after a turning
 * point. The sums of delays and durations in the checks are therefore the timing that the effects
 * must keep. A change of speed in a widget moves these points and needs new numbers here.
 */
#include "tests/screen/Stage.h"

#include "engine/Log.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "screen/Display.h"
#include "ui/common/UIController.h"
#include "ui/guide/DiamondAnimUI.h"
#include "ui/widgets/AbilityAnimation.h"
#include "ui/widgets/BreathFX.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/FlyEffect.h"
#include "ui/widgets/HalftimeFX.h"
#include "ui/widgets/LeagueRows.h"
#include "ui/widgets/NumberConverter.h"
#include "ui/widgets/PropertyGraph.h"
#include "ui/widgets/RedPointTrigger.h"
#include "ui/widgets/ReverseFX.h"
#include "ui/widgets/ScreenUtil.h"
#include "ui/widgets/ShiftFX.h"
#include "ui/widgets/TalkDialog.h"
#include "ui/widgets/TargetClubFX.h"
#include "ui/widgets/TavoToggleGroup.h"
#include "ui/widgets/TextFX.h"
#include "ui/widgets/Transparency.h"
#include "ui/widgets/TrottingHorseLamp.h"
#include "ui/widgets/lineup/BenchPlayerFX.h"

using namespace Kickvale;
using engine::InputLock;
using engine::Point;
using engine::View;
using testing::ElementsAre;

namespace {

class EffectsTest : public StageTest {
protected:
    EffectsTest() {
        WriteLayout("Effects", R"(import Screens
            Item { width: 720; height: 1280
            Text { id: text }
            Text { id: second; property bool large }
            FillBar { id: bar }
            Item { id: rows
                Item { y: 0; width: 100; height: 50 } Item { y: 50; width: 100; height: 50 }
                Item { y: 100; width: 100; height: 50 } Item { y: 150; width: 100; height: 50 } }
            Item { id: toggles; Touchable {} Touchable {} Touchable {} }
            ActionButton { id: close } Touchable { id: hidden }
            PropertyGraph { id: graph } })");
        // The page is optional because its layout is written only in this constructor; it cannot
        // be built together with the other members.
        page.emplace("Effects");
        page->SetParent(View(display.Canvas()));
        text = engine::Text(*page, "text");
        // Ends the test here if a view was looked up by a name that the layout lacks, before an
        // effect works on nothing.
        engine::Layout::ThrowIfViewsAreMissing();
    }

    std::optional<engine::Layout> page;
    engine::Text text;
    std::vector<std::string> heard;
};

TEST_F(EffectsTest, NumbersCountUpToWhatTheTextHeld) {
    TextFX fx(text);
    // The effect is made before the text gets its number, so Show must read the goal at the moment
    // it is called. With 0.5 seconds of delay and one of counting, 25 is reached between 1.45 and
    // 1.55 seconds.
    fx.delay = 0.5;
    text.SetText("25");
    fx.Show();
    EXPECT_EQ(text.GetText(), "0");
    Pass(1.45);
    EXPECT_NE(text.GetText(), "25");
    Pass(0.1);
    EXPECT_EQ(text.GetText(), "25");

    TextFX pair(text);
    pair.Init(3, 1);
    EXPECT_EQ(text.GetText(), "0(+0)");
    pair.Show2();
    Pass(1.1);
    EXPECT_EQ(text.GetText(), "3(+1)");

    // A text that is no plain number must stay as it is and cost exactly one logged error. The
    // listener lives for one round, so the count starts at zero for each text.
    for (const char* noNumber : {"1,000", ""}) {
        int errors = 0;
        engine::LogListener log([&](const auto&) { ++errors; });
        text.SetText(noNumber);
        TextFX(text).Show();
        Pass(1.1);
        EXPECT_EQ(text.GetText(), noNumber);
        EXPECT_EQ(errors, 1);
    }
    EXPECT_EQ(NumberConverter::Converter(9999, 10000, "K"), "9999");
    // Above the limit the number is divided and cut, not rounded: 25000 / 10000 is 2.5 and gives
    // 2W. Numbers below the limit, negative ones included, keep their digits.
    EXPECT_EQ(NumberConverter::Converter(25000, 10000, "W"), "2W");
    EXPECT_EQ(NumberConverter::Converter(-5, 10000, "W"), "-5");
}

TEST_F(EffectsTest, ACountdownShowsWhatIsLeftAndEndsOnce) {
    // 28799 seconds are 7 hours, 59 minutes and 59 seconds; the hours appear only when there are
    // any and get no leading zero.
    EXPECT_EQ(Countdown::Format(8 * 3600 - 1), "7:59:59");
    EXPECT_EQ(Countdown::Format(725), "12:05");
    int over = 0;
    Countdown countdown(text);
    countdown.Start(2, [&] { ++over; });
    Pass(0.5);
    // 1.5 seconds are left, and the display rounds up to 2. So zero appears only when the time is
    // really over, and it must stay at zero afterwards.
    EXPECT_EQ(text.GetText(), "00:02");
    Pass(3);
    EXPECT_EQ(text.GetText(), "00:00");
    EXPECT_EQ(over, 1);
}

TEST_F(EffectsTest, RowsAreRevealedOnceEachTimeTheyAppearAndBlockNoInput) {
    View rows(*page, "rows");
    ReverseFX reverse(rows);
    ShiftFX shift(rows);
    // At rest a row has its natural size and no offset; both effects must end there.
    auto isSettled = [&] {
        return std::ranges::all_of(rows.Children(), [](const View& row) {
            return row.ScaleFactor() == Point{1, 1} && row.Offset() == Point{};
        });
    };
    struct Case {
        const char* name;
        std::function<void()> show;
        double seconds;
    };
    // Four rows start 0.05 seconds apart, so the last begins at 0.15. With 0.25 seconds for a turn
    // and 1.5 for a shift, the ends are at 0.40 and 1.65, and the checks lie 0.05 seconds on
    // either side.
    for (const Case& c : std::initializer_list<Case>{{"reverse", [&] { reverse.Show(); }, 0.05 * 3 + 0.25},
                                                     {"shift", [&] { shift.Show(); }, 0.05 * 3 + 1.5}}) {
        c.show();
        Pass(c.seconds - 0.05);
        EXPECT_FALSE(isSettled()) << c.name;
        EXPECT_FALSE(InputLock::IsOn()) << c.name;
        Pass(0.1);
        EXPECT_TRUE(isSettled()) << c.name;
        c.show();
        Pass(0.05);
        EXPECT_TRUE(isSettled()) << c.name << " must not begin again";
        // Hiding the rows makes the effect ready to run again; without that, a repeated Show does
        // nothing.
        rows.SetActive(false);
        rows.SetActive(true);
        c.show();
        Pass(0.05);
        EXPECT_FALSE(isSettled()) << c.name;
        rows.SetActive(false); // after an interruption the rows are in their places again
        rows.SetActive(true);
        EXPECT_TRUE(isSettled()) << c.name;
    }
}

TEST_F(EffectsTest, APanelThatSlidAwayIsBackInItsPlaceTheNextTime) {
    View panel(*page, "rows");
    engine::Button close(*page, "close");
    HalftimeFX half(panel);
    BenchPlayerFX bench(panel, close);
    for (const auto& leave :
         std::initializer_list<std::function<void()>>{[&] { half.Quit(); }, [&] { bench.Play(); }}) {
        // The second round starts from the panel as Quit left it. If leaving did not put the
        // offset back to zero, the panel would come in from the wrong place.
        half.ShowUpInit();
        half.ShowUp();
        Pass(0.4);
        EXPECT_TRUE(panel.IsActive() && panel.Offset() == Point{});
        leave();
        Pass(1.1);
        EXPECT_TRUE(!panel.IsActive() && panel.Offset() == Point{});
        // The close button is handed to BenchPlayerFX, so it must be usable and fully opaque again
        // once the panel is gone.
        EXPECT_TRUE(close.IsInteractable() && close.Alpha() == 1);
    }
}

TEST_F(EffectsTest, IconsArriveOneByOneAndCallOnceAtTheEnd) {
    FlyEffect fly("Sprites/Mark/diamond");
    fly.parentOfCurrency = View(*page, "toggles");
    for (int run = 0; run < 2; ++run) {
        int arrived = 0, complete = 0;
        // The last callback adds 1 only if all 30 icons have arrived. A call too early leaves
        // `complete` at 0 and a second call makes it 2, so the check for 1 catches both. The
        // counters belong to one round, so no callback may come after it.
        fly.Play(
            View(*page, "bar"), [&] { ++arrived; }, [&] { complete += arrived == 30; });
        Pass(0.95);
        EXPECT_EQ(arrived, 0);
        Pass(0.85);
        EXPECT_EQ(arrived, 30);
        EXPECT_EQ(complete, 1);
        // Three toggles plus 30 icons make 33 children; new icons in the second run would make 63.
        EXPECT_EQ(fly.parentOfCurrency.Children().size(), 3u + 30) << "the second run must use the same icons";
    }
    int complete = 0;
    fly.PlayBoom({}, [&] { ++complete; });
    Pass(0.85);
    EXPECT_EQ(complete, 1);
}

TEST_F(EffectsTest, ACounterOfDiamondsRunsOnFromWhatItShows) {
    UIController::Instance().OpenPanel(ScreenIds::DiamondAnimUI);
    text.SetText("1,250");
    DiamondAnimUI::Instance->PlayFlyDiamond(text, text); // counts down to zero, since the purse is empty
    Pass(1);
    // The count takes two seconds, so half of 1250 is left after one. The tolerance of 50 is 0.08
    // seconds at this speed.
    EXPECT_NEAR(std::atoi(text.GetText().c_str()), 625, 50);
    Pass(1.1);
    EXPECT_EQ(text.GetText(), "0");

    // A large balance is shown in short, so the counter cannot tell where it begins.
    DiamondServiceManager::Instance().SetDiamond(200'000);
    Pass(0.1);
    text.SetText("200K");
    DiamondServiceManager::Instance().SetDiamond(300'000);
    DiamondAnimUI::Instance->PlayFlyDiamond(text, View(*page, "bar"));
    Pass(1);
    // Halfway between the old balance of 200K and the new one of 300K lies 250K, and atoi stops at
    // the letter. Starting from the 200 in the text would give a far smaller number.
    EXPECT_NEAR(std::atoi(text.GetText().c_str()), 250, 5);
    Pass(1.1);
    EXPECT_EQ(text.GetText(), "300K");
    // Empties the purse again, since the first half of this test counts on that.
    DiamondServiceManager::Instance().SetDiamond(0);
}

TEST_F(EffectsTest, BlinkingBreathingAndFillingKeepTheirTimes) {
    double done = 0;
    UIVFX::TwinkleFX::DoTwinkle(text, [&, start = engine::Clock::Time()] { done = engine::Clock::Time() - start; });
    Pass(0.35);
    EXPECT_LT(text.Alpha(), 0.1);
    Pass(1);
    EXPECT_NEAR(done, 1.2, 0.02);
    EXPECT_EQ(text.Alpha(), 1);

    engine::Bar bar(*page, "bar");
    AbilityAnimation ability(bar, 0.5);
    ability.time = 0.6;
    // Three runs from 0.2 to 1 share 0.6 seconds, so each takes 0.2. Steps of 0.199 land just
    // before the end of each run, where the bar is almost full and rounds to 10 tenths. The fourth
    // step is past the end, and the bar shows its own value, 0.5.
    ability.Show(0.2, 1, 3);
    std::vector<int> fills;
    for (int step = 0; step < 4; ++step) {
        engine::Step(0.199);
        fills.push_back(int(bar.Fill() * 10 + 0.5));
    }
    EXPECT_THAT(fills, ElementsAre(10, 10, 10, 5));

    BreathFX breath(text);
    breath.Show();
    engine::Step(0.8);
    EXPECT_NEAR(text.ScaleFactor().x, 1.2, 1e-6);
    // Hiding the text in the middle of a breath must give it back its natural size, or it would
    // reappear enlarged.
    text.SetActive(false);
    EXPECT_EQ(text.ScaleFactor().x, 1);
}

TEST_F(EffectsTest, ATextLongerThanItsWindowRunsThroughIt) {
    text.SetText("The transfer window closes at midnight");
    TrottingHorseLamp lamp(*page, text);
    // At this speed the whole text needs three seconds to pass. It rests for two, so at 3.5
    // seconds it has run for 1.5 and moved by half its width. At 5.1 the run is over and the
    // offset is zero again.
    lamp.speed = text.PreferredWidth() / 3;
    lamp.Show();
    Pass(1.9);
    EXPECT_EQ(text.Offset().x, 0);
    Pass(1.6);
    EXPECT_NEAR(text.Offset().x, -text.PreferredWidth() / 2, 5);
    Pass(1.6);
    EXPECT_EQ(text.Offset().x, 0) << "the text must go back to its beginning";
}

TEST_F(EffectsTest, TalksTypeLineAfterLine) {
    TalkDialog talk(text);
    double start = engine::Clock::Time(), done = 0;
    // The first line has 20 characters and the second 5. At 0.1 seconds each, with one second
    // between the lines, that is 2 + 1 + 0.5 = 3.5 seconds.
    talk.ShowText({"Twenty letters here.", "Five!"}, 1, [&] { done = engine::Clock::Time() - start; });
    Pass(2.5);
    EXPECT_EQ(text.GetText(), "Twenty letters here.");
    Pass(1.2);
    EXPECT_EQ(text.GetText(), "Five!");
    EXPECT_NEAR(done, 3.5, 0.1);
}

TEST_F(EffectsTest, TheBoardsTalkCanBeClosedOnlyAtItsEnd) {
    engine::Text target(*page, "second");
    engine::Button close(*page, "close"), hidden(*page, "hidden");
    TargetClubFX board({text, text, target, close, hidden});
    board.FirstDialogAnimation("We talked.", "Top four", 0);
    Pass(0.4);
    EXPECT_NE(target.GetText(), "Top four");
    // Skip completes what is still running and tells whether there was anything to complete. After
    // the first talk the board must stay open, so the close button remains off.
    EXPECT_TRUE(board.Skip());
    EXPECT_EQ(target.GetText(), "Top four");
    EXPECT_FALSE(board.Skip()) << "there is nothing left to skip";
    EXPECT_FALSE(close.IsInteractable());

    board.SecondDialogAnimation("The target:", "Top four", 0, "Because.", true);
    // The button accepts clicks between 1.6 and 1.8 seconds, and one second later it must be fully
    // opaque.
    Pass(1.6);
    EXPECT_FALSE(close.IsInteractable());
    Pass(0.2);
    EXPECT_TRUE(close.IsInteractable());
    EXPECT_EQ(target.Color(), "#4fd98c");
    Pass(1);
    EXPECT_EQ(close.Alpha(), 1);

    board.SecondDialogAnimation("The target:", "Top two", 0, "Because.", true);
    EXPECT_TRUE(board.Skip());
    EXPECT_EQ(target.GetText(), "Top two");
    // Skipping must lead to the same end as waiting, with the close button ready at once and the
    // other one still off.
    EXPECT_TRUE(close.IsInteractable() && close.Alpha() == 1 && !hidden.IsInteractable());
}

TEST_F(EffectsTest, TwentyOneTapsOnTheRadarOpenTheDiagnostics) {
    PropertyGraph graph(*page, "graph");
    engine::Layout::ThrowIfViewsAreMissing();
    int opened = 0;
    Tavo::EventListeners listeners;
    listeners.On("UIOpenPanel", [&] { ++opened; });
    auto tap = [&](int times, double pause) {
        for (int i = 0; i < times; ++i) {
            engine::Step(pause);
            graph.OnDebug();
        }
        engine::Step(0);
    };
    tap(20, 9);
    EXPECT_EQ(opened, 0);
    tap(1, 9);
    EXPECT_EQ(opened, 1);
    // Opening resets the count, so these are taps 1 to 20 of a new series. The next comes 11
    // seconds later and counts as the first of yet another, so 20 more taps complete 21 and open
    // the panel a second time.
    tap(20, 0.1);
    tap(1, 11);
    EXPECT_EQ(opened, 1) << "after a pause of 11 seconds the count must begin again";
    tap(20, 0.1);
    EXPECT_EQ(opened, 2);

    std::string five[] = {"A", "B", "C", "D", "E"};
    // Only five names are given, so the sixth label must keep the text it had.
    engine::Text(graph, "name6").SetText("F");
    graph.SetPropertyNames(five);
    EXPECT_EQ(engine::Text(graph, "name5").GetText() + engine::Text(graph, "name6").GetText(), "EF");
}

TEST_F(EffectsTest, ATavoToggleGroupSaysWhatChangesUnlessItIsForbidden) {
    Tavo::TavoToggleGroup group(View(*page, "toggles"));
    for (int i = 0; i < 3; ++i) {
        group.IndexOf(i).OnSelect = [this, i] { heard.push_back("select " + std::to_string(i)); };
        group.IndexOf(i).OnDeselect = [this, i] { heard.push_back("deselect " + std::to_string(i)); };
    }
    group.OnChanged = [this](int from, int to) { heard.push_back(fmt::format("{} to {}", from, to)); };
    // Choosing the start calls none of the callbacks, and neither does a click on the toggle that
    // is already selected.
    group.Init(2);
    group.IndexOf(2).Btn.Click();
    EXPECT_THAT(heard, ElementsAre());
    group.IndexOf(0).Btn.Click();
    // The order matters to listeners: the group reports the change first, then the old toggle is
    // told, then the new one.
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("2 to 0", "deselect 2", "select 0"));
    EXPECT_TRUE(group.IndexOf(0).IsSelected());

    bool allowed = false;
    group.OnHandle = [&](int, int) { return allowed; };
    EXPECT_FALSE(group.Switch(1));
    EXPECT_EQ(group.Index(), 0);
    allowed = true;
    // Unlike a click, Switch to the current toggle goes through and reports a change from 0 to 0.
    EXPECT_TRUE(group.Switch(0));
    EXPECT_THAT(heard, ElementsAre("0 to 0", "deselect 0", "select 0"));
}

TEST_F(EffectsTest, TheRedPointJumpsOnceAsSoonAsNothingLiesOverTheHub) {
    RedPointTrigger dot(text);
    // Watches half a second frame by frame, since a single look could miss a short jump.
    auto jumps = [&] {
        bool jumped = false;
        for (int frame = 0; frame < 30; ++frame) {
            Pass(1.0 / 60);
            jumped |= text.ScaleFactor().x > 1;
        }
        return jumped;
    };
    UIController::Instance().OpenPanel("SecondaryConfirmationUI");
    dot.Play(true);
    EXPECT_FALSE(jumps());
    // The request made under the open panel was kept, so closing the panel sets off the jump
    // without another Play.
    Tavo::EventManager::Dispatch("UIClosePanel", "SecondaryConfirmationUI");
    EXPECT_TRUE(jumps());
    Pass(1);
    dot.Play(true);
    EXPECT_FALSE(jumps()) << "a point that is on already must not jump again";
    // Switching the point off makes the next Play(true) count as new.
    dot.Play(false);
    dot.Play(true);
    EXPECT_TRUE(jumps());
}

TEST_F(EffectsTest, ArrowsOfATablePulseInAllRowsButTheOwn) {
    LeagueRow row("LeagueRow");
    row.SetParent(View(display.Canvas()));
    View up(row, "up"), down(row, "down");
    auto sizes = [&](int rank, int lastRank, bool own) {
        row.Show({.rank = rank, .lastRank = lastRank, .own = own}, 0);
        Pass(0.5);
        return std::pair(up.ScaleFactor().x > 1.3, down.ScaleFactor().x > 1.3);
    };
    // A smaller rank is better: from 5 to 3 is a rise and moves the upper arrow. In the player's
    // own row both arrows stay still.
    EXPECT_EQ(sizes(3, 5, false), std::pair(true, false));
    EXPECT_EQ(sizes(5, 3, false), std::pair(false, true));
    EXPECT_EQ(sizes(5, 3, true), std::pair(false, false));
}

TEST_F(EffectsTest, LongScreensAreRecognisedAndArrowsMoveUpAndDown) {
    struct Case {
        int width, height;
        bool isNormal, isLong;
    };
    // Height divided by width is 1.78, 2.17, 1.5 and 0.56. The first two count as normal, and of
    // these only the second as long.
    for (const Case& c : std::initializer_list<Case>{{1080, 1920, true, false},
                                                     {1080, 2340, true, true},
                                                     {720, 1080, false, false},
                                                     {1280, 720, false, false}}) {
        display.Open(c.width, c.height);
        EXPECT_EQ(ScreenUtil::IsNormal(), c.isNormal) << c.height;
        EXPECT_EQ(ScreenUtil::IsLongScreen(), c.isLong) << c.height;
    }
    AnimationUtil::Arrow(text, 30, 10, 0.5);
    text.SetOffset({});
    std::vector<double> heights;
    for (int i = 0; i < 5; ++i) {
        engine::Step(0.5);
        heights.push_back(text.Offset().y);
    }
    // One round goes to 30, 10, 30 and back to 0, half a second each; the fifth value is the start
    // of the next round.
    EXPECT_THAT(heights, ElementsAre(30, 10, 30, 0, 30));
}

} // namespace
