/*
 * Steps small scenes through time and checks two lights, a rotation and the frame rate counter.
 * Each test starts with the clock at zero and no device time, so the lengths given to Step alone
 * decide the results.
 */
#include "engine/Frame.h"
#include "framework/scene/Lights.h"
#include "framework/scene/Rotation.h"
#include "framework/scene/StFPS.h"

using namespace Tavo;
using engine::SceneObject;
using engine::Step;

namespace {

class SceneTest : public testing::Test {
protected:
    SceneTest() { engine::Clock::SetByHand(0); }
    // Objects and the clock outlive a test, so both are put back for the next one.
    ~SceneTest() override {
        SceneObject::DestroyAll();
        engine::Clock::UseDevice();
    }
};

TEST_F(SceneTest, TwoLightsPassThroughTheirPhases) {
    SceneObject &first = SceneObject::Create("first"), &second = SceneObject::Create("second");
    SceneObject::Create("lights").Add<Lights>(first, second);
    std::string phases;
    // The state is noted before each step, so the first letter belongs to the start. The fifth
    // equals it again: four phases of five seconds make a round.
    for (int i = 0; i < 5; ++i) {
        phases += first.IsActive() ? second.IsActive() ? 'b' : '1' : second.IsActive() ? '2' : '-';
        Step(5);
    }
    EXPECT_EQ(phases, "b21-b");
}

TEST_F(SceneTest, ARotationSwingsItsAxis) {
    float degrees = 0;
    Rotation::Axis axis{};
    auto& rotation = SceneObject::Create("ball").Add<Rotation>([&](float by, const Rotation::Axis& about) {
        degrees += by;
        axis = about;
    });
    double start = engine::Clock::Time();
    for (int i = 0; i < 10; ++i) Step(1);
    // Climbs from 0 to `length` and back at 0.5 a second. With a length of 2 at second 10: 5
    // modulo 4 is 1, and 2 - |1 - 2| gives 1.
    auto swing = [&](double length) { return length - std::abs(std::fmod((start + 10) * 0.5, 2 * length) - length); };
    EXPECT_NEAR(degrees, 30, 1e-4);
    EXPECT_NEAR(axis[0], swing(rotation.rotLengthX), 1e-3);
    EXPECT_NEAR(axis[2], swing(rotation.rotLengthZ), 1e-3);
}

TEST_F(SceneTest, TheCounterGivesTheLowestMeanAndHighestFrameRate) {
    StFPS::Rates rates{};
    // 0.5, 0.25 and 1.0 together pass the one second measured, with rates of 2, 4 and 1. The last
    // frame, at a rate of 8, belongs to the next measurement and must not change the result.
    for (double frame : {2.0, 0.5, 0.25, 1.0, 0.125}) { // the first frame ends an earlier measurement
        Step(frame);
        rates = StFPS::Counter(1);
    }
    EXPECT_EQ(rates, (StFPS::Rates{1, 2, 4}));
}

} // namespace
