/*
 * Leafs through four tutorial talks in each language of the range and checks that the text on
 * every page ends above the leave button. A talk gets its own career and screen frame, and a click
 * on `btn` turns the page.
 */
#include "tests/screen/Stage.h"

#include "career/results/ScreenProperties.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "screen/Globalization.h"
#include "ui/common/LayoutTexts.h"
#include "ui/common/SampleCareer.h"

using namespace Kickvale;

namespace {

// A language of the game, as a row of cfg_support_lang.
class GuideTest : public StageTest, public testing::WithParamInterface<int> {
protected:
    GuideTest() {
        engine::Settings::SetInt(Tavo::Globalizer::LanguageSetting, GetParam());
        // The services are started anew after the language is set, so that they start with it.
        Tavo::EndServices();
        Tavo::StartServices();
        GameTables::LoadStart();
        LayoutTexts::Use();
    }
    // Translate is shared by the whole program; emptying it keeps this language out of later
    // tests.
    ~GuideTest() override { engine::GlobalizationTextFiller::Translate = {}; }
};

TEST_P(GuideTest, ItsButtonHidesNoLine) {
    using enum TutorialEnums::TutorialId;
    constexpr double LastLetter = 20; // seconds
    for (auto [talk, pages] : {std::pair(GameStart, 4), {ClubEnter, 3}, {TutorialEnd, 3}, {CoachStart, 3}}) {
        SampleCareer career(SampleCareer::Stage::FirstDay,
                            talk == CoachStart ? PlayModelType::Coach : PlayModelType::Player);
        engine::ScreenFrame frame;
        frame.ShowScreen(ScreenIds::TutorialUI, std::any(TutorialProperties{talk}));
        const engine::ScreenBase& guide = *frame.GetScreenById(ScreenIds::TutorialUI);
        const QQuickItem *text = engine::View(guide, "tutorialText").Item(),
                         *button = engine::View(guide, "leaveBtn").Item();
        for (int page = 0; page < pages; ++page) {
            engine::Step(LastLetter);
            // contentHeight is the height of the laid-out lines, which can exceed the item's own
            // height.
            EXPECT_LE(text->y() + text->property("contentHeight").toDouble(), button->y())
                << text->property("text").toString().toStdString();
            engine::Button(guide, "btn").Click();
        }
    }
}

// Range leaves out its end, so the rows are 1 to 14.
INSTANTIATE_TEST_SUITE_P(Languages, GuideTest, testing::Range(1, 15));

} // namespace
