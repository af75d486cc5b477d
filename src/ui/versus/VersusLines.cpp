/*
 * Turns a season of the versus mode into ready lines and texts for lists: the table, the rankings,
 * results, fixtures and times. The functions read the season that is passed in and take the
 * player's own club from VersusUser to mark its rows. Clubs are looked up by id in the season, and
 * a failed lookup leads to a fallback. Times count as today by the server's game time, which
 * VersusTimeManager holds.
 */
#include "ui/versus/VersusLines.h"

#include "data/common/GlobalizationResource.h"
#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "framework/TimeUtils.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/widgets/Faces.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/season/VersusRounds.h"
#include "versus/user/VersusUser.h"

#include <fmt/ranges.h>

namespace Kickvale {

using Tavo::TimeUtils;

namespace {

// Clubs that people own go up or down from their own grade, which may differ from the league's.
std::string_view ProspectOf(const VersusClub& club) {
    // A greater number is the higher grade here: a next grade above the present one reads as "up",
    // a smaller one as "down" and an equal one as empty. The view points to literals, so it stays
    // valid after the return.
    bool isNpc = VersusFunctionHelper::IsNpcClub(club.ClubId);
    int grade = isNpc ? VersusUser::Instance().GetLeagueGrade() : club.Grade;
    int next = VersusClub::GetNextGrade(grade, club.Rank);
    return next > grade ? "up" : next < grade ? "down" : "";
}

// Both times are cut to the start of their day, so 00:05 and 23:50 of one date match, while 23:50
// and 00:05 of the next do not, though they lie minutes apart.
bool IsToday(int64_t time) {
    return TimeUtils::TimeOfStartDate(time) == TimeUtils::TimeOfStartDate(VersusTimeManager::Instance().ServerGameTime);
}

} // namespace

std::string LeagueNameOf(const VersusSeason& season) {
    const VersusClub* own = season.GetVersusClub(VersusUser::Instance().ClubId());
    // One grade is enough if the player's club is not in this season or plays in a league of its
    // own grade. Otherwise both letters go into the text.
    if (!own || own->Grade == season.LeagueGrade)
        return VersusFunctionHelper::GetLeagueGradeInShow(season.LeagueGrade, true);
    auto letter = [](int grade) { return VersusFunctionHelper::GetLeagueGradeInShow(grade, false); };
    return Lang::Get(LangID::VersusOtherGrade,
                     {{"LeagueGrade", letter(season.LeagueGrade)}, {"OwnGrade", letter(own->Grade)}});
}

// Rows come in the order of GetLeagueClubList, while the rank is copied from the club, so nothing
// is sorted here. Matches played are the sum of the results: 3 won, 1 drawn and 1 lost give 5.
std::vector<TableLine> TableOf(const VersusSeason& season) {
    std::vector<TableLine> lines;
    for (const VersusClub* club : season.GetLeagueClubList())
        lines.push_back({.rank = club->Rank,
                         .lastRank = club->LastRank,
                         .name = club->Name,
                         .icon = BadgePath(club->Icon),
                         .played = club->WinCount + club->DrawCount + club->LostCount,
                         .won = club->WinCount,
                         .drawn = club->DrawCount,
                         .lost = club->LostCount,
                         .goalDifference = club->DiffGoal(),
                         .points = club->Score,
                         .prospect = ProspectOf(*club),
                         .own = club->ClubId == VersusUser::Instance().ClubId(),
                         .led = !VersusFunctionHelper::IsNpcClub(club->ClubId)});
    return lines;
}

std::vector<RankingLine> RankingOf(const VersusSeason& season, int type) {
    constexpr int Shown = 20;
    std::vector<RankingLine> lines;
    for (const VersusPlayerStatisticsMin* entry : season.StatisticsHelper.GetRank(type, Shown)) {
        // The entry keeps a club name and icon of its own, which serve when the club is not found
        // in this season.
        const VersusClub* club = season.GetVersusClub(entry->ClubId); // it may have changed its name since
        std::string badge = club ? BadgePath(club->Icon) : std::string(ResPath::CLUB_ICON) + entry->ClubIcon;
        const auto* position = FindConfig<PositionConfigTable>(entry->Position);
        // The rank is the place in the list: the size is read before the line is added, so the
        // first gets 0 + 1 = 1. Footballers with equal counts therefore get different ranks.
        lines.push_back({.rank = static_cast<int>(lines.size()) + 1,
                         .name = entry->PlayerName,
                         .team = club ? club->Name : entry->ClubName,
                         .icon = badge,
                         .face = FaceOf(entry->Id, badge),
                         .count = entry->Count,
                         .own = entry->ClubId == VersusUser::Instance().ClubId(),
                         .position = position ? position->abbreviation() : std::string()});
    }
    return lines;
}

// Zero stands for no place yet, and RankOf turns it into an empty text. Callers must not take it
// for a rank.
int PlaceOf(const VersusSeason& season, int clubId) {
    return season.CurrentRoundPlayed > 0 ? season.GetClubLeagueRank(clubId) : 0;
}

std::string RankOf(const VersusSeason& season, int clubId) {
    int place = PlaceOf(season, clubId);
    return place > 0 ? RankString(place) : std::string();
}

std::string RecordOf(const VersusSeason& season, int clubId) {
    auto [won, drawn, lost] = VersusRounds::GetWinLostResult(season.RoundSchedule, clubId);
    return WinsDrawsLosses(won, drawn, lost);
}

std::string LastFiveOf(const VersusSeason& season, int clubId, bool isEmptyFirst) {
    constexpr int Shown = 5;
    std::vector<std::string> pictures;
    VersusRounds::Battles last = VersusRounds::GetLastBattle(season.RoundSchedule, clubId, Shown);
    for (int result : VersusRounds::GetBattleResult(last, clubId))
        pictures.push_back(VersusFunctionHelper::GetBattleResultIcon(result));
    // Fills up to five pictures: three results get two empty ones, in front or behind as the
    // caller asks. The difference is unsigned, so this relies on GetLastBattle keeping to the
    // limit that it was given.
    pictures.insert(isEmptyFirst ? pictures.begin() : pictures.end(), Shown - pictures.size(),
                    VersusFunctionHelper::GetEmptyBattleResultIcon());
    return fmt::to_string(fmt::join(pictures, " "));
}

// The home side is compared first; a fixture without the player's club gets an empty side. A club
// counts as led when it is not an NPC club.
FixtureLine FixtureOf(const VersusSeason& season, const VersusBattleMiniData& fixture) {
    int own = VersusUser::Instance().ClubId();
    FixtureLine line{.played = fixture.State == VersusRoundStatus::Played,
                     .own = fixture.HomeId == own   ? "home"
                            : fixture.AwayId == own ? "away"
                                                    : "",
                     .homeLed = !VersusFunctionHelper::IsNpcClub(fixture.HomeId),
                     .awayLed = !VersusFunctionHelper::IsNpcClub(fixture.AwayId)};
    // Fills the name and icon of one side through references into the line. An id that the season
    // does not know leaves both empty.
    auto show = [&](int id, std::string& name, std::string& icon) {
        const VersusClub* club = season.GetVersusClub(id);
        name = club ? club->Name : "";
        icon = club ? BadgePath(club->Icon) : "";
    };
    show(fixture.HomeId, line.homeName, line.homeIcon);
    show(fixture.AwayId, line.awayName, line.awayIcon);
    // One field serves both cases: the result of a played match, or else the moment of kick-off,
    // which leaves out the date if it is today.
    line.score = line.played ? StringUtil::Result(fixture.HomeGoal, fixture.AwayGoal) : MomentOf(fixture.Time);
    // A draw or a match still to come leaves the winner at its default.
    if (line.played && fixture.HomeGoal != fixture.AwayGoal)
        line.winner = fixture.HomeGoal > fixture.AwayGoal ? "home" : "away";
    return line;
}

std::string DayOf(int64_t time) { return GlobalizationResource::GetDateString(TimeUtils::ToDateTime(time)); }
std::string FullDayOf(int64_t time) { return GlobalizationResource::GetDayString(TimeUtils::ToDateTime(time)); }
std::string HourOf(int64_t time) { return TimeUtils::ToTimeStr(time, "HH:mm"); }
std::string DayOrHourOf(int64_t time) { return IsToday(time) ? HourOf(time) : DayOf(time); }

// Unlike DayOrHourOf, which gives just the date for another day, this keeps the hour as well.
std::string MomentOf(int64_t time) {
    return IsToday(time) ? HourOf(time) : StringUtil::Moment(DayOf(time), HourOf(time));
}

// A lack of room has a text of its own. Errors that end the mode show nothing here, and the others
// get the general text with their number in brackets.
void ShowVersusError(int state) {
    if (state == VersusErrorCode::NOT_ENOUGH_RESOURCE) ErrorTips::Show(LangID::VersusNoRoom);
    else if (!VersusErrorCode::EndsMode(state)) ErrorTips::Show(fmt::format("{} ({})", Lang::GetSystemError(), state));
}

} // namespace Kickvale
