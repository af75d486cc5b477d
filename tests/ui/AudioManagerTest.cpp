/*
 * Checks what is heard by reading `Playing()` after frames that the test steps itself, so no real
 * time has to pass. The fixture writes short sound files into a directory of its own and makes the
 * resources read from there. The tests then cover sounds that replace each other, cues that queue,
 * music that pauses for a video, and switches that survive a restart of the services.
 */
#include "tests/screen/Stage.h"

#include "data/constants/EventConfig.h"
#include "data/constants/SoundId.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "ui/common/AudioManager.h"

using namespace Kickvale;
using testing::ElementsAre;

namespace {

class AudioManagerTest : public StageTest {
protected:
    AudioManagerTest() {
        // This many bytes play for one second, which the times in the tests below rely on.
        constexpr int Second = 44'100; // bytes
        std::filesystem::create_directories(assets / "Audio");
        for (std::string name : {"MainBgm", "a", "b", "experience_number", "TakeAward", "big_news", "mvp"})
            std::ofstream(assets / "Audio" / (name + ".wav")) << std::string(Second, ' ');
        engine::Resources::SetDirectory(assets);
    }
    ~AudioManagerTest() override {
        // The switches are saved outside the fixture, so a test that turns them off would silence
        // the next one.
        for (const char* choice : {"BgmSet", "SoundSet"}) engine::Settings::Delete(choice);
        engine::Resources::SetDirectory({});
        std::filesystem::remove_all(assets);
    }

    // Asks for the instance at each call, because a reference kept across a restart of the
    // services could be stale.
    static AudioManager& Audio() { return AudioManager::Instance(); }
    // The process number keeps test processes that run at the same time out of each other's files.
    std::filesystem::path assets =
        std::filesystem::path(testing::TempDir()) / ("kickvale-sounds-" + std::to_string(getpid()));
};

TEST_F(AudioManagerTest, ASoundReplacesTheLastOneButNotThatOfExperience) {
    Audio().StartBgm();
    Audio().PlaySound("a", true);
    Audio().PlaySound(SoundId::EXPERIENCE_NUMBER, true);
    Audio().PlaySound("b", true);
    // The places are music, sound and experience, in this order, and a silent one is an empty
    // string.
    EXPECT_THAT(Audio().Playing(), ElementsAre("MainBgm", "b", "experience_number"));
    // "b" has already replaced "a", yet stopping "a" is expected to empty that place.
    Audio().StopSound("a");
    EXPECT_THAT(Audio().Playing(), ElementsAre("MainBgm", "", "experience_number"));
    Tavo::EventManager::Dispatch(EventConfig::PlaySound, std::string_view("b")); // as the careers request it
    engine::Step(0);
    EXPECT_THAT(Audio().Playing(), ElementsAre("MainBgm", "b", "experience_number"));

    std::vector<std::string> errors;
    engine::LogListener log([&](const auto& entry) { errors.push_back(entry.text); });
    Audio().PlaySound("no_such_cue");
    EXPECT_THAT(errors, ElementsAre("不存在的音效名:no_such_cue"));
}

TEST_F(AudioManagerTest, RewardsAndNewsAreHeardOneAfterAnotherUntilAButtonIsPressed) {
    WriteLayout("Buttons", "Item { ActionButton { id: loud; sound: \"a\" } ActionButton { id: silent; sound: \"\" } }");
    engine::Layout page("Buttons");
    page.SetParent(engine::View(display.Canvas()));
    engine::Button loud(page, "loud"), silent(page, "silent");
    auto playingAfter = [](double seconds) {
        engine::Step(seconds);
        return Audio().Playing()[1];
    };
    auto playAll = [] {
        for (std::string_view cue : {SoundId::TAKE_AWARD, SoundId::BIG_NEWS, SoundId::MVP, SoundId::BIG_NEWS})
            Audio().PlaySound(cue);
    };
    playAll();
    EXPECT_EQ(playingAfter(0.9), SoundId::TAKE_AWARD);
    // Looks at 1.9, 2.9 and 3.9 seconds. Nothing is left at the last one, because the second
    // BIG_NEWS was asked for while the first was still waiting and is not queued again.
    for (std::string_view next : {SoundId::BIG_NEWS, SoundId::MVP, std::string_view()})
        EXPECT_EQ(playingAfter(1), next);

    Audio().PlaySound(SoundId::BIG_NEWS); // an achievement, and then new letters
    engine::Step(0.5);
    Audio().PlaySound(SoundId::BIG_NEWS);
    // This is 1.1 seconds after the first request, so that sound is over and a queued repeat would
    // be heard now.
    EXPECT_EQ(playingAfter(0.6), "") << "it must not begin a second time";

    for (const engine::Button& button : {loud, silent}) {
        playAll();
        // Even the button without a sound of its own must empty the queue, or MVP would have to
        // wait for TAKE_AWARD and BIG_NEWS.
        button.Click();
        Audio().PlaySound(SoundId::MVP); // of the next page
        EXPECT_EQ(playingAfter(0), SoundId::MVP);
        EXPECT_EQ(playingAfter(1), "") << "a sound of the page that the player has left";
    }
}

TEST_F(AudioManagerTest, TheMusicWaitsForTheEndOfAVideo) {
    using Event = RewardVideoAdManager::Event;
    // All events go out before the first frame, so the last call below closes the video before any
    // frame has seen it open.
    auto tell = [](std::initializer_list<std::string_view> events) {
        for (std::string_view event : events) Tavo::EventManager::Dispatch(event);
        for (int frame = 0; frame < 3; ++frame) engine::Step(0);
        return Audio().Playing().front();
    };
    Audio().StartBgm();
    EXPECT_EQ(tell({Event::OPEN}), "");
    EXPECT_EQ(tell({Event::CLOSE}), "MainBgm");
    EXPECT_EQ(tell({Event::OPEN, Event::CLOSE}), "MainBgm");
}

TEST_F(AudioManagerTest, TheSwitchesForMusicAndSoundsAreSaved) {
    Audio().SetBgmSet(false);
    Audio().SetSoundSet(false);
    Audio().StartBgm();
    Audio().PlaySound("a", true);
    EXPECT_THAT(Audio().Playing(), ElementsAre("", "", ""));

    // Restarting the services shows that the choices come from the saved settings and not from
    // memory.
    Tavo::EndServices();
    Tavo::StartServices();
    EXPECT_FALSE(Audio().BgmSet());
    EXPECT_FALSE(Audio().SoundSet());
    Audio().SetBgmSet(true);
    EXPECT_EQ(Audio().Playing()[0], "MainBgm") << "the music must begin when it is switched on";
}

} // namespace
