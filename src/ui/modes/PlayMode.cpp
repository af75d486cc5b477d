/*
 * Keeps the table in which modes enter themselves on construction, and finds the one that
 * PlayModel::Type selects. For careers it also builds texts from the calendar, the career port and
 * the world; an empty string means that there is nothing to show.
 */
#include "ui/modes/CareerMode.h"

#include "career/turn/Calendar.h"
#include "competitions/leagues/League.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/PlayModel.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "world/CareerPort.h"

#include <fmt/format.h>

#include <array>
#include <stdexcept>

namespace Kickvale {

namespace {

// Filled by constructors of static objects in other files, whose order is not fixed. constinit
// puts the null pointers in place before any of them runs, so no entry is wiped afterwards.
constinit std::array<const PlayMode*, 4> modes{}; // by PlayModelType

} // namespace

PlayMode::PlayMode(int type, const Screens& screens) : screens(screens) { modes.at(size_t(type)) = this; }

const PlayMode& PlayMode::Current() {
    const PlayMode* mode = modes.at(size_t(PlayModel::Type));
    if (!mode) throw std::logic_error(fmt::format("Nobody has said how mode {} looks", PlayModel::Type));
    return *mode;
}

const CareerMode& CareerMode::Current() {
    auto* career = dynamic_cast<const CareerMode*>(&PlayMode::Current());
    if (!career) throw std::logic_error("A screen of careers is open in a mode without one");
    return *career;
}

// Retirement is asked first and wins when both conditions hold.
LangID CareerMode::NoClubNotice(LangID usual) const {
    if (Days().IsTimeToRetire()) return LangID::ErrorRetired;
    return Days().HasPlayedLastMatch() ? LangID::NoClubForASummer : usual;
}

// The world's award in January is that of the year before.
std::string CareerMode::Engraving(int honour) const {
    std::string name = CareerPort::Current().Name();
    int year = GameTime::GetYearInt();
    // The loop goes on after a match, so the last fitting row decides. An award with RewardTime in
    // January 2027 and YearTitle 2026 is engraved 2026, though the game's year is 2027.
    for (const WorldHonorConfig& award : ConfigList<WorldHonorConfigTable>())
        if (award.HonorId == honour && award.RewardTime <= GameTime::NowTime) year = award.YearTitle;
    return name.empty() ? name : fmt::format("{} · {}", name, year);
}

// From the month in which it begins to that of its last match.
std::string CareerMode::SeasonDates() const {
    const ClubBase* club = World().FindClub(CareerPort::Current().GetClubId());
    const auto* league = club ? dynamic_cast<const League*>(World().GetLeague(club->LeagueId)) : nullptr;
    if (!league || !league->NowSeason || league->NowSeason->Courses.empty()) return {};
    int64_t end = -1;
    // Takes the latest time of all rounds, so the order of the keys does not matter.
    for (const auto& [id, round] : league->NowSeason->Courses) end = std::max(end, round.Time);
    return fmt::format("{} — {}", GlobalizationResource::GetMonthString(league->NowSeason->BeginTime),
                       GlobalizationResource::GetMonthString(end));
}

} // namespace Kickvale
