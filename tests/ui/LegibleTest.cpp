#include "tests/ui/Legible.h"
#include "tests/screen/Stage.h"

#include "data/constants/ScreenIds.h"
#include "engine/screen/ScreenEntry.h"
#include "ui/common/SampleCareer.h"

using namespace engine;
using Kickvale::PlayModelType;
using Kickvale::SampleCareer;

namespace {

// In pixels: on phones, short and long, and on a desktop.
constexpr std::pair<int, int> sizes[] = {{720, 1080}, {720, 1280}, {720, 1584}, {1920, 1080}};

class LegibleTest : public StageTest, public testing::WithParamInterface<int> {
protected:
    ~LegibleTest() override { display.Open(720, 1280); }

    void Measure(const ScreenEntryBase& entry, const std::any& properties) {
        ScreenFrame frame;
        frame.ShowScreen(entry.id, properties);
        double seconds = entry.id == Kickvale::ScreenIds::TipsUI ? 1 : 3; // a notice is gone before a match is told
        for (double time = 0; time < seconds; time += 0.1) Step(0.1);
        QImage picture = display.Picture();
        std::string size = fmt::format("{} x {}", picture.width(), picture.height());
        for (const std::string& fault : Legible(picture).FaultsOf(frame.GetScreenById(entry.id)->Item()))
            ADD_FAILURE() << entry.id << " at " << size << ": " << fault;
    }
};

// By whoever holds the game at arm's length, on a bus.
TEST_P(LegibleTest, LettersCanBeReadAndButtonsCanBeHit) {
    SampleCareer career(SampleCareer::Stage::MidSeason, GetParam());
    for (auto [width, height] : sizes) {
        display.Open(width, height);
        for (const ScreenEntryBase* entry : ScreenEntryBase::All())
            if (career.CanShow(*entry) && !entry->LiesIn("ui/makers"))
                for (const auto& sample : entry->samples)
                    if (std::optional<std::any> properties = sample()) Measure(*entry, *properties);
    }
}

INSTANTIATE_TEST_SUITE_P(Careers, LegibleTest,
                         testing::Values(PlayModelType::Player, PlayModelType::Coach, PlayModelType::Versus));

} // namespace
