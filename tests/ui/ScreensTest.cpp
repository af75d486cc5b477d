#include "tests/screen/Stage.h"

#include "data/tables/GameTables.h"
#include "engine/core/Log.h"
#include "engine/screen/ScreenEntry.h"

using namespace engine;

namespace {

class ScreensTest : public StageTest {
protected:
    ScreensTest() { Kickvale::GameTables::LoadAll(); }
};

// Whatever a class asks of its layout, and whatever the layout asks of its parts, shows here.
TEST_F(ScreensTest, EveryScreenOpensWithEachOfItsSamplesWithoutAWarning) {
    ScreenFrame frame;
    std::string opened;
    LogListener log([&](const LogEntry& entry) {
        if (entry.type != LogType::Log) ADD_FAILURE() << opened << ": " << entry.text;
    });
    for (const ScreenEntryBase* entry : ScreenEntryBase::All()) {
        opened = entry->id;
        std::vector<std::any> samples;
        for (const auto& sample : entry->samples) samples.push_back(sample());
        if (samples.empty()) samples.emplace_back();
        for (const std::any& sample : samples) {
            ASSERT_NO_THROW(frame.ShowScreen(entry->id, sample)) << opened;
            EXPECT_TRUE(frame.IsPanelShow(entry->id)) << opened;
            Pass(0.5);
            frame.HideScreen(entry->id);
            Pass(0.5);
        }
        EXPECT_FALSE(frame.IsPanelShow(entry->id)) << opened;
    }
}

} // namespace
