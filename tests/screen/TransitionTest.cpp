/*
 * Plays screen transitions on a small window with three buttons and checks when they call back,
 * what they leave behind and how they look midway. The fixture writes the layout, loads it and
 * hands its parts to the transitions that need them. The tests then start an animation and step
 * the manual clock to chosen moments.
 */
#include "tests/screen/Stage.h"

#include "screen/items/Transition.h"

using namespace engine;

namespace {

class TransitionTest : public StageTest {
protected:
    TransitionTest() {
        // All tests here reuse this name although a layout is read only once, which works because
        // the text is the same each time.
        WriteLayout("Window", R"(Item { width: 720; height: 1280
            Item { id: content; width: 400; height: 400
                Touchable { id: one; width: 100; height: 50; Text { text: "1" } }
                Touchable { id: two; width: 100; height: 50; Text { text: "2" } }
                Touchable { id: three; width: 100; height: 50; Text { text: "3" } } } })");
        window.emplace("Window");
        window->SetParent(View(display.Canvas()));
        views = {View(*window, "one"), View(*window, "two"), View(*window, "three")};
        content = View(*window, "content");
        windowFx.panel = content.Item();
        windowFx.buttons = {views[0].Item(), views[1].Item()};
        flatPop.flag = false;
        exit.isOutAnimation = true;
    }

    // Optional because the layout must be written before it can be loaded.
    std::optional<Layout> window;
    View content;
    std::vector<View> views;

    FadeInTransition fadeIn;
    FadeOutTransition fadeOut;
    ScaleAndFadeTransition entry, exit;
    PopWindowFX pop, flatPop;
    WindowFX windowFx;
};

TEST_F(TransitionTest, EachCallsBackOnceAtItsTimeAndLeavesAnOpaqueScreen) {
    struct Case {
        const char* name;
        Transition& transition;
        double seconds;
    };
    for (const Case& c : std::initializer_list<Case>{{"fade in", fadeIn, 0.2},
                                                     {"fade out", fadeOut, 0.3},
                                                     {"scale in", entry, 0.5},
                                                     {"scale out", exit, 0.5},
                                                     {"pop with three buttons", pop, 0.4},
                                                     {"pop without buttons", flatPop, 0.2},
                                                     {"window with two buttons", windowFx, 0.4}}) {
        // The second run reuses the same window and transition, so it also needs the first to have
        // restored everything.
        for (bool cut : {false, true}) {
            int calls = 0;
            Tween tween = c.transition.Animate(*window, [&] { ++calls; });
            // For 0.2 seconds this computes 10 frames, to about 0.167; the next 4 reach about
            // 0.233, just past the end.
            Pass(c.seconds - 0.03);
            EXPECT_EQ(calls, 0) << c.name;
            // Completing early must not lead to a second call when the regular end passes.
            if (cut) tween.Complete();
            Pass(0.06);
            EXPECT_EQ(calls, 1) << c.name;
            Pass(1);
            EXPECT_EQ(calls, 1) << c.name;
            // Holds even after fading or scaling out.
            EXPECT_EQ(window->Alpha(), 1) << c.name;
            EXPECT_EQ(content.ScaleFactor(), (Point{1, 1})) << c.name;
            for (const View& button : views) EXPECT_EQ(button.Alpha(), 1) << c.name;
        }
    }
}

TEST_F(TransitionTest, ContentSpringsALittleTooFar) {
    entry.Animate(*window, [] {});
    // One large step suffices, since the scale depends on elapsed time.
    Step(0.4);
    EXPECT_NEAR(content.ScaleFactor().x, 1.1, 1e-6);
    Step(0.1);
    EXPECT_NEAR(content.ScaleFactor().x, 1, 1e-6);
}

TEST_F(TransitionTest, ButtonsComeOneAfterAnother) {
    pop.Animate(*window, [] {});
    auto shown = [&] {
        return std::count_if(views.begin(), views.end(), [](const View& view) { return view.Alpha() > 0; });
    };
    double start = Clock::Time();
    for (auto [at, count] : {std::pair{0.19, 0}, {0.24, 1}, {0.29, 2}, {0.34, 3}}) {
        // Steps by the remaining difference, first 0.19, then about 0.05 each.
        Step(start + at - Clock::Time());
        EXPECT_EQ(shown(), count) << at;
    }
}

} // namespace
