/*
 * Plays motions on one view and moves time on by hand, so that alpha, offset, scale, rotation or
 * text can be compared with the value due at that moment. The fixture writes a layout and loads it
 * as the square; the tests build a motion, play it, step the clock and look at the square.
 * Callbacks made by Say write into a shared list, which shows what was called and in which order.
 */
#include "tests/screen/Stage.h"

#include "screen/Tween.h"

using namespace engine;
using testing::DoubleNear;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class TweenTest : public StageTest {
protected:
    TweenTest() {
        // The layout is loaded by its name, so it has to be written first.
        WriteLayout("Square", "Text { width: 100; height: 100 }");
        square.emplace("Square");
    }

    // Optional, so that a test can destroy the view while a motion still runs on it.
    std::optional<Layout> square;
    std::vector<std::string> heard;
    std::function<void()> Say(std::string word) {
        return [this, word] { heard.push_back(word); };
    }
};

TEST_F(TweenTest, AValueMovesToOrFromTheGivenOne) {
    square->SetAlpha(0.8);
    Tween to = Fade(*square, 0.2, 1).With(Ease::Linear).Play();
    // Halfway from 0.8 to 0.2 is 0.5. Kill leaves it there, where half a second more would have
    // led to 0.2.
    Step(0.5);
    EXPECT_NEAR(square->Alpha(), 0.5, 1e-6);
    to.Kill();
    Step(0.5);
    EXPECT_NEAR(square->Alpha(), 0.5, 1e-6);

    // From turns the motion round: it begins at 0 and ends at the alpha the square has now, 0.5.
    // After 1.5 s, of which 1 s is delay, half the way gives 0.25.
    Fade(*square, From(0), 1).With(Ease::Linear).After(1).Play();
    EXPECT_EQ(square->Alpha(), 0) << "the first value must be set at once, before the delay";
    Step(1.5);
    EXPECT_NEAR(square->Alpha(), 0.25, 1e-6);
    Step(1);
    EXPECT_NEAR(square->Alpha(), 0.5, 1e-6);
}

// Frames of any length call everything in the same order.
TEST_F(TweenTest, ASequenceKeepsItsOrderInLongFrames) {
    for (double frame : {1.0 / 60, 0.4, 10.0}) {
        heard.clear();
        square->SetOffset({});
        // The slide fills the first second, "half" is placed inside it although it is added later,
        // and the pause puts "end" at 1.5 s. The last move has no length and lands at that same
        // moment, so 2 s are enough for any frame.
        Motion()
            .Call(Say("start"))
            .Append(Move(*square, {100, 0}, 1).With(Ease::Linear))
            .CallAt(0.5, Say("half"))
            .Join(Fade(*square, 0.5, 0.2))
            .Pause(0.5)
            .Call(Say("end"))
            .Append(Move(*square, {100, 50}, 0))
            .Play();
        for (double passed = 0; passed < 2; passed += frame) Step(frame);
        EXPECT_THAT(heard, ElementsAre("start", "half", "end")) << frame;
        EXPECT_EQ(square->Offset(), (Point{100, 50}));
    }
}

TEST_F(TweenTest, LoopsBeginAgainAndCompleteEndsThem) {
    int rounds = 0;
    Tween loop = Count(*square, 0, 90, 1, [&](double angle) { square->SetRotation(angle); })
                     .With(Ease::Linear)
                     .Call([&] { ++rounds; })
                     .Loop()
                     .Play();
    square->SetParent(View(display.Canvas()));
    Step(2.5);
    EXPECT_EQ(rounds, 2);
    EXPECT_NEAR(square->Rotation(), 45, 1e-6);

    square->SetActive(false);
    Step(5);
    EXPECT_EQ(rounds, 2) << "an endless motion must rest while its view is hidden";

    // Completing ends the round that has begun: the angle jumps to 90, the call at its end is
    // still made, and no new round follows.
    loop.Complete();
    EXPECT_EQ(rounds, 3);
    EXPECT_NEAR(square->Rotation(), 90, 1e-6);
    EXPECT_FALSE(loop.IsRunning());
}

// For example while he reads, or while another window covers this one.
TEST_F(TweenTest, LoopsRestBetweenTwoRoundsWhileThePlayerDoesNothing) {
    square->SetParent(View(display.Canvas()));
    double angle = 0;
    Tween loop = Count(*square, 0, 90, 1, [&](double now) { angle = now; }).With(Ease::Linear).Loop().Play();
    Pass(10.5);
    EXPECT_NEAR(angle, 45, 3);
    Pass(20);
    // Three seconds are longer than a round, so a loop that still ran would be seen away from 90.
    for (int frame = 0; frame < 30; ++frame) {
        Pass(0.1);
        EXPECT_EQ(angle, 90) << "the motion must rest at the end of a round";
    }
    {
        engine::InputLock heWaits;
        Pass(0.5);
        EXPECT_NEAR(angle, 45, 3);
        Pass(1);
    }
    // The round begun under the lock ends and the loop rests. Had it run on, the next half second
    // would end a round at 90 instead of standing at 45.
    Pass(2);
    Mouse(QEvent::MouseMove, {});
    Pass(0.5);
    EXPECT_NEAR(angle, 45, 3);
    // The callback writes to a local variable, so the endless loop must not outlive this test.
    loop.Kill();
}

TEST_F(TweenTest, AMotionThatLosesItsViewEndsWithoutAWord) {
    auto play = [&] { return Fade(*square, 0, 1).Call(Say("over")).Play(); };
    play().Kill();
    play();
    Step(2);
    EXPECT_THAT(heard, ElementsAre("over"));
    Tween lost = play();
    square.reset();
    Step(0.1);
    EXPECT_FALSE(lost.IsRunning());
    Step(2);
    EXPECT_THAT(heard, ElementsAre("over"));
}

TEST_F(TweenTest, TheLaterOfTwoMotionsWins) {
    Fade(*square, 0, 1).Play();
    Tween later = Fade(*square, 1, 1).Play();
    Step(1);
    EXPECT_EQ(square->Alpha(), 1);
    later.Complete();
    EXPECT_EQ(square->Alpha(), 1);
}

TEST_F(TweenTest, AViewReturnsToItsStateAfterInterruptedMotions) {
    auto knock = [&] { return Scale(*square, From(2), 1).Join(Move(*square, From(Point{0, -10}), 1)).Play(); };
    auto expectRest = [&](double scale) {
        Step(2);
        EXPECT_EQ(square->ScaleFactor(), (Point{scale, scale}));
        EXPECT_EQ(square->Offset(), Point());
    };
    knock();
    Step(0.3);
    // The second knock starts while the first is still on its way. It must end at scale 1, not at
    // the value between 2 and 1 that it finds.
    knock();
    expectRest(1);
    knock();
    Step(0.3);
    knock().Kill(); // its state at that moment is not the one to return to
    knock();
    expectRest(1);
    knock();
    Step(0.3);
    square->SetScale(1.5); // a new state of its own is kept
    knock();
    expectRest(1.5);
}

TEST_F(TweenTest, TypingKeepsTagsWholeAndEveryLetterInItsPlace) {
    Text text(square->Item());
    // Four letters in one second make one letter for each step, and ö counts as one although it
    // has two bytes. Letters still to come stay in the text inside a second colour tag, so that
    // those already shown do not shift.
    TypeText(text, "<color=#FF0000>Gö</color>al", 1).Play();
    std::vector<std::string> seen;
    for (int i = 0; i < 4; ++i) {
        Step(0.25);
        seen.push_back(text.GetText());
    }
    EXPECT_THAT(seen,
                ElementsAre("<color=#FF0000>G<color=#00000000>öal</color>",
                            "<color=#FF0000>Gö</color><color=#00000000>al</color>",
                            "<color=#FF0000>Gö</color>a<color=#00000000>l</color>", "<color=#FF0000>Gö</color>al"));
}

} // namespace
