/*
 * Announces the start of a season, a winter or a world cup by choosing one of three faces. The
 * type in the properties picks a row of a table, and that row says which words to show, which
 * scene and picture to set and where the dates come from.
 */
#include "ui/hub/SeasonBeginUI.h"

#include "data/common/GameTime.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

namespace {

const ScreenEntry<SeasonBeginUI> entry{ScreenIds::SeasonBeginUI,
                                       [] { return SeasonBeginProperties{SeasonBeginType::Normal}; },
                                       [] { return SeasonBeginProperties{SeasonBeginType::Winter}; },
                                       [] { return SeasonBeginProperties{SeasonBeginType::WorldCup}; }};

std::string SeasonDates() { return PlayMode::Current().SeasonDates(); }
// In 2026 this gives "2026.06 — 2026.07".
std::string WorldCupMonths() { return fmt::format("{0}.06 — {0}.07", GameTime::GetYearInt()); }

} // namespace

SeasonBeginUI::SeasonBeginUI() {}

void SeasonBeginUI::OnPropertiesSet() {
    struct Face {
        View words;
        std::string_view scene, thing;
        std::string (*dates)();
    };
    // The rows must stand in the order of SeasonBeginType, because the type's number is the index.
    // A new type needs its row at the same place.
    const Face faces[] = {{seasonWinter, "winter", "", nullptr},
                          {normalSeasonBegin, "season", "", SeasonDates},
                          {worldCupBegin, "world_cup", "Sprites/HonorIcon/201", WorldCupMonths}};
    // All are switched off first, so that a face shown earlier does not stay beside the new one.
    for (const Face& face : faces) face.words.SetActive(false);
    const Face& face = faces[size_t(Properties().type)];
    face.words.SetActive(true);
    // Winter has no function for dates, so its note is left alone.
    if (face.dates) face.words.Set("note", face.dates());
    Set("scene", face.scene);
    Set("thing", face.thing);
    Set("snow", face.scene == "winter");
    AudioManager::Instance().PlaySound(SoundId::SEASON_START);
}

} // namespace Kickvale
