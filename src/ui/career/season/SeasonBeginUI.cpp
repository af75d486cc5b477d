/*
 * Opens a part of the season with one of three faces: the normal start, the winter or the world
 * cup. OnPropertiesSet hides the words of all three, shows those that the type picks, and sets
 * scene, thing and snow to match. A face with a months function also gets its span of months as a
 * note; the winter has none.
 */
#include "ui/career/season/SeasonBeginUI.h"

#include "competitions/leagues/League.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

const ScreenEntry<SeasonBeginUI> entry{ScreenIds::SeasonBeginUI,
                                       [] { return SeasonBeginProperties{SeasonBeginType::Normal}; },
                                       [] { return SeasonBeginProperties{SeasonBeginType::Winter}; },
                                       [] { return SeasonBeginProperties{SeasonBeginType::WorldCup}; }};

// From its first month to the one of its last match; empty without a league.
std::string SeasonMonths() {
    const ClubBase* club = OwnClub();
    const auto* league = club ? dynamic_cast<const League*>(FindLeague(club->LeagueId)) : nullptr;
    // Without rounds there is no last match, and `end` would stay at -1.
    if (!league || !league->NowSeason || league->NowSeason->Courses.empty()) return {};
    int64_t end = -1;
    // Looks at every round, so their order in time doesn't matter: times 30, 50 and 40 give 50.
    for (const auto& [id, round] : league->NowSeason->Courses) end = std::max(end, round.Time);
    return fmt::format("{} — {}", TimeStamp::GetUnixTimeString(league->NowSeason->BeginTime, "yyyy.MM"),
                       TimeStamp::GetUnixTimeString(end, "yyyy.MM"));
}

// In 2026 this gives "2026.06 — 2026.07".
std::string WorldCupMonths() { return fmt::format("{0}.06 — {0}.07", GameTime::GetYearInt()); }

} // namespace

SeasonBeginUI::SeasonBeginUI() : QueuePanel(ScreenIds::SeasonBeginUI) {}

void SeasonBeginUI::OnPropertiesSet() {
    struct Face {
        View words;
        std::string_view scene, thing;
        std::string (*months)();
    };
    // The type's number is the index below, so the rows must keep the order of SeasonBeginType.
    const Face faces[] = {{seasonWinter, "winter", "", nullptr},
                          {normalSeasonBegin, "season", "", SeasonMonths},
                          {worldCupBegin, "world_cup", "Sprites/HonorIcon/201", WorldCupMonths}};
    for (const Face& face : faces) face.words.SetActive(false);
    const Face& face = faces[size_t(Properties().type)];
    face.words.SetActive(true);
    if (face.months) face.words.Set("note", face.months());
    Set("scene", face.scene);
    Set("thing", face.thing);
    Set("snow", face.scene == "winter");
    AudioManager::Instance().PlaySound(SoundId::SEASON_START);
}

} // namespace Kickvale
