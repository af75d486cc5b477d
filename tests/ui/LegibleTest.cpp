#include "tests/ui/Choices.h"
#include "tests/ui/Legible.h"
#include "tests/ui/LongNames.h"
#include "tests/screen/Stage.h"

#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "screen/Controls.h"
#include "screen/ScreenEntry.h"
#include "ui/common/SampleCareer.h"

using namespace engine;
using Kickvale::EventConfig;
using Kickvale::PlayModelType;
using Kickvale::SampleCareer;
using Kickvale::ScreenIds;

namespace {

// The size of the canvas in pixels: phones of three lengths, and a desktop.
constexpr std::pair<int, int> sizes[] = {{720, 1080}, {720, 1280}, {720, 1584}, {1920, 1080}};

class LegibleTest : public StageTest, public testing::WithParamInterface<std::tuple<int, std::pair<int, int>>> {
protected:
    LegibleTest() { display.Open(std::get<1>(GetParam()).first, std::get<1>(GetParam()).second); }
    ~LegibleTest() override { display.Open(720, 1280); }

    // Passes what a match still tells, because texts are hard to read while they fade.
    static void EndMatch(const ScreenBase& page) {
        constexpr int Presses = 4; // the match, the penalties, their page
        engine::Button skip(page, "skipBtn");
        for (int press = 0; press < Presses && skip.IsActive(); ++press) {
            skip.Click();
            Pass(1);
        }
        EXPECT_FALSE(skip.IsActive()) << "the match does not end";
    }

    const LongNames names;
};

// Texts and buttons must be large enough for a phone at arm's length. Each size has its own career, since time passes
// while the screens are open.
TEST_P(LegibleTest, LettersCanBeReadAndButtonsCanBeHit) {
    SampleCareer career(SampleCareer::Stage::MidSeason, std::get<0>(GetParam()));
    Tavo::EventListeners notices; // closes notices, which would cover the prices
    notices.On(EventConfig::UIOpenPanel, [](const Tavo::EventArgs& args) {
        if (args.Get<std::string>(0) == ScreenIds::TipsUI)
            Tavo::EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::TipsUI);
    });
    for (const ScreenEntryBase* entry : ScreenEntryBase::All()) {
        if (!career.CanShow(*entry) || entry->LiesIn("ui/makers")) continue;
        for (const auto& sample : entry->samples) {
            std::optional<std::any> properties = sample();
            if (!properties) continue;
            ScreenFrame frame;
            frame.ShowScreen(entry->id, *properties);
            Pass(entry->id == ScreenIds::TipsUI ? 1 : 3); // a notice closes by itself
            if (entry->id.ends_with("BattleDetailUI") || entry->id == ScreenIds::CoachFirstHalfUI)
                EndMatch(*frame.GetScreenById(entry->id));
            QQuickItem* page = frame.GetScreenById(entry->id)->Item();
            std::set<std::string> faults;
            ForEachChoice(page, [&] { faults.merge(Legible(display.Picture()).FaultsOf(page)); });
            for (const std::string& fault : faults) ADD_FAILURE() << entry->id << ": " << fault;
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Careers, LegibleTest,
                         testing::Combine(testing::Values(PlayModelType::Player, PlayModelType::Coach,
                                                          PlayModelType::Versus),
                                          testing::ValuesIn(sizes)));

} // namespace
