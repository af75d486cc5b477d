#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "engine/core/Log.h"
#include "engine/screen/ScreenEntry.h"
#include "ui/common/SampleCareer.h"

using namespace engine;
using Kickvale::SampleCareer;

namespace {

// Whatever a class asks of its layout, whatever the layout asks of its parts, and what a screen asks of a career that has
// little or much, shows here.
class ScreensTest : public StageTest, public testing::WithParamInterface<SampleCareer::Stage> {};

TEST_P(ScreensTest, EveryScreenOpensWithEachOfItsSamplesWithoutAWarning) {
    SampleCareer career(GetParam());
    Reader reader(display.Canvas()->window());
    ScreenFrame frame;
    std::string opened;
    LogListener log([&](const LogEntry& entry) {
        if (entry.type != LogType::Log) ADD_FAILURE() << opened << ": " << entry.text;
    });
    for (const ScreenEntryBase* entry : ScreenEntryBase::All()) {
        opened = entry->id;
        for (const auto& sample : entry->samples) {
            std::optional<std::any> properties = sample();
            if (!properties) continue;
            ASSERT_NO_THROW(frame.ShowScreen(entry->id, *properties)) << opened;
            EXPECT_TRUE(frame.IsPanelShow(entry->id)) << opened;
            Pass(0.5);
            display.Draw();
            EXPECT_THAT(reader.Nameless(), testing::IsEmpty()) << opened << " has buttons that say nothing";
            frame.HideScreen(entry->id);
            Pass(0.5);
        }
        EXPECT_FALSE(frame.IsPanelShow(entry->id)) << opened;
    }
}

INSTANTIATE_TEST_SUITE_P(Careers, ScreensTest,
                         testing::Values(SampleCareer::Stage::FirstDay, SampleCareer::Stage::MidSeason));

} // namespace
