/*
 * Fills one page with one of three faces, chosen by the type in the properties. A face brings its
 * block of words, its scene, an optional picture and an optional function for the dates. The line
 * about results is set on opening and again whenever a versus match changes, since both paths call
 * ShowResults().
 */
#include "ui/guide/SeasonBeginUI.h"

#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/TimeStamp.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

namespace {

const ScreenEntry<SeasonBeginUI> entry{ScreenIds::SeasonBeginUI,
                                       [] { return SeasonBeginProperties{SeasonBeginType::Normal}; },
                                       [] { return SeasonBeginProperties{SeasonBeginType::Winter}; },
                                       [] { return SeasonBeginProperties{SeasonBeginType::WorldCup}; }};

std::string SeasonDates() { return PlayMode::Current().SeasonDates(); }
std::string WorldCupMonths() {
    auto month = [](int number) {
        // The first day merely stands for its month; the text names months 6 and 7 of the current
        // game year.
        return GlobalizationResource::GetMonthString(
            TimeStamp::DateTimeToTimeStamp({.year = GameTime::GetYearInt(), .month = number, .day = 1}));
    };
    return fmt::format("{} — {}", month(6), month(7));
}

} // namespace

// A versus league goes on while the page waits for the player.
SeasonBeginUI::SeasonBeginUI() {
    Listen(EventConfig::VersusMatchChange, [this] { ShowResults(); });
}

void SeasonBeginUI::ShowResults() {
    Set("hasResults", PlayMode::Current().HasPlayedThisSeason());
}

void SeasonBeginUI::OnPropertiesSet() {
    struct Face {
        View words;
        std::string_view scene, thing;
        std::string (*dates)();
    };
    // The type's number picks the row, so the rows must keep the order of the values in
    // SeasonBeginType.
    const Face faces[] = {{seasonWinter, "winter_break", "", nullptr},
                          {normalSeasonBegin, "season", "", SeasonDates},
                          {worldCupBegin, "world_cup", "Sprites/HonorIcon/201", WorldCupMonths}};
    // All blocks are hidden first, because an earlier showing may have left another one active.
    for (const Face& face : faces) face.words.SetActive(false);
    const Face& face = faces[size_t(Properties().type)];
    face.words.SetActive(true);
    // The winter break has no function for dates, so its note is left alone.
    if (face.dates) face.words.Set("note", face.dates());
    ShowResults();
    Set("scene", face.scene);
    // Set even when empty, so that the world cup's picture does not remain on a later season page.
    Set("thing", face.thing);
    Set("snow", face.scene == "winter_break");
    AudioManager::Instance().PlaySound(SoundId::SEASON_START);
}

} // namespace Kickvale
