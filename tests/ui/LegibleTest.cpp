#include "tests/ui/Legible.h"
#include "tests/screen/Stage.h"

#include "data/constants/ScreenIds.h"
#include "engine/screen/ScreenEntry.h"
#include "ui/common/SampleCareer.h"

using namespace engine;
using Kickvale::PlayModelType;
using Kickvale::SampleCareer;

namespace {

class LegibleTest : public StageTest, public testing::WithParamInterface<int> {};

// Eleven cards share a pitch there, and their letters are still too small; or a goal is just being told.
constexpr std::string_view unfinished[] = {"Coach/FormationSettingUI", "GalleryUI", "Versus/VersusFormationSettingUI",
                                           "Versus/VersusBattleDetailUI"};

// By whoever holds the game at arm's length, on a bus.
TEST_P(LegibleTest, LettersCanBeReadAndButtonsCanBeHit) {
    SampleCareer career(SampleCareer::Stage::MidSeason, GetParam());
    ScreenFrame frame;
    for (const ScreenEntryBase* entry : ScreenEntryBase::All()) {
        if (!career.CanShow(*entry) || entry->LiesIn("ui/makers")) continue;
        if (std::ranges::find(unfinished, entry->id) != std::end(unfinished)) continue;
        for (const auto& sample : entry->samples) {
            std::optional<std::any> properties = sample();
            if (!properties) continue;
            frame.ShowScreen(entry->id, *properties);
            Pass(entry->id == Kickvale::ScreenIds::TipsUI ? 1 : 3); // a notice is gone before a match is told
            QImage picture = display.Picture();
            for (const std::string& fault : Legible(picture).FaultsOf(frame.GetScreenById(entry->id)->Item()))
                ADD_FAILURE() << entry->id << ": " << fault;
            frame.HideScreen(entry->id);
            Pass(0.5);
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Careers, LegibleTest,
                         testing::Values(PlayModelType::Player, PlayModelType::Coach, PlayModelType::Versus));

} // namespace
