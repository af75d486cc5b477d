/*
 * Turns three shared tables of times of day into the dates of leagues and their rounds.
 * ParseRoundSchedule has to fill the tables first; while a table is empty, questions for its times
 * are answered with 0 or an empty result. The dates of a league follow from its creation time and
 * its table: TimesOfLeague finds the first and last in advance, and InitBattleCourse writes them
 * into the fixtures through SetTimes.
 */
#include "versus/season/VersusScheduleHelper.h"

#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "framework/TimeUtils.h"
#include "versus/season/VersusFixtures.h"
#include "versus/season/VersusSeasonConfig.h"

namespace Kickvale {

using Tavo::TimeUtils;

namespace {

constexpr int64_t MostLate = 60; // seconds that a league's next round may come after the next time of its table

std::string DayOf(int64_t time) { return GlobalizationResource::GetDateString(TimeUtils::ToDateTime(time)); }
bool AreOneDay(int64_t time, int64_t other) {
    return TimeUtils::TimeOfStartDate(time) == TimeUtils::TimeOfStartDate(other);
}

} // namespace

void VersusScheduleHelper::ParseRoundSchedule(std::string_view groupTimeText, std::string_view roundTimeText,
                                              std::string_view rookieTimeText) {
    // All three texts are read before any table is touched, so a throw for the last one cannot
    // leave new group times beside old round times.
    DayTable group{std::string(groupTimeText)}, round{std::string(roundTimeText)}, rookie{std::string(rookieTimeText)};
    _GroupSchedule = std::move(group);
    _RoundSchedule = std::move(round);
    _RookieSchedule = std::move(rookie);
}

void VersusScheduleHelper::Clear() { _RoundSchedule = _GroupSchedule = _RookieSchedule = {}; }

int VersusScheduleHelper::GetRecoverySpeed(bool isRookie) {
    constexpr int RestHours = 5, HoursOfDay = 24;
    // Whole-number division: a table of 24 times gives 24 * 5 / 24 = 5, while one of 4 gives 20 /
    // 24 = 0, which the lower bound raises to 1.
    return std::max(Table(isRookie).Size() * RestHours / HoursOfDay, 1);
}

int VersusScheduleHelper::MinutesBetweenRounds(int64_t sysTime, bool isRookie) {
    int64_t next = CalcNextGroupTime(sysTime, isRookie);
    return static_cast<int>((CalcNextGroupTime(next, isRookie) - next) / TimeUtils::Min);
}

int64_t VersusScheduleHelper::CalcNextGroupTime(int64_t sysTime, bool isRookie) {
    // Rookies have a single table, which serves both for forming their leagues and for playing the
    // rounds; the other leagues have one for each.
    const DayTable& times = isRookie ? _RookieSchedule : _GroupSchedule;
    return times.IsEmpty() ? 0 : times.Next(sysTime);
}

VersusScheduleHelper::SeasonTimes VersusScheduleHelper::TimesOfLeague(int64_t createTime, bool isRookie) {
    if (Table(isRookie).IsEmpty()) return {};
    std::vector<int64_t> rounds = Table(isRookie).Next(createTime, VersusConst::LEAGUE_ROUNDS);
    return {rounds.front(), rounds.back()};
}

VersusScheduleHelper::SeasonTimes VersusScheduleHelper::CalcNextSeasonStartAndEndTime(int64_t sysTime, bool isRookie) {
    return TimesOfLeague(CalcNextGroupTime(sysTime, isRookie), isRookie);
}

std::string VersusScheduleHelper::MakeSeasonTitle(int64_t CreateTime, bool isRookie) {
    // Without this test the zero times that TimesOfLeague returns for an empty table would be
    // shown as a date.
    if (Table(isRookie).IsEmpty()) return "";
    SeasonTimes times = TimesOfLeague(CreateTime, isRookie);
    return AreOneDay(times.firstRoundTime, times.lastRoundTime) ? DayOf(times.firstRoundTime) : MakeSeasonTitle(times);
}

// A league that ends on the day on which it begins is named with its hours.
std::string VersusScheduleHelper::MakeSeasonTitle(const SeasonTimes& times) {
    auto [first, last] = times;
    if (!AreOneDay(first, last)) return DayOf(first) + " — " + DayOf(last);
    auto hourOf = [](int64_t time) { return TimeUtils::ToTimeStr(time, "HH:mm"); };
    // The no-break spaces keep the two hours on one line when the title is wrapped.
    return StringUtil::Moment(DayOf(first), fmt::format("{}\u00A0—\u00A0{}", hourOf(first), hourOf(last)));
}

std::vector<VersusCourseRound> VersusScheduleHelper::InitBattleCourse(const VersusSeasonConfig& seasonConfig,
                                                                      bool isRookie) {
    if (Table(isRookie).IsEmpty()) return {};
    auto rounds = VersusFixtures::Make(seasonConfig.GetClubIds(), ConfigList<RoundBattleRuleConfigTable>());
    SetTimes(rounds, seasonConfig.CreateTime, isRookie);
    return rounds;
}

void VersusScheduleHelper::SetTimes(std::vector<VersusCourseRound>& rounds, int64_t createTime, bool isRookie) {
    // Asks for as many times as there are rounds, so times[i] belongs to rounds[i]. Each battle
    // carries the time of its round as well, and both are set here so that they agree.
    std::vector<int64_t> times = Table(isRookie).Next(createTime, static_cast<int>(rounds.size()));
    for (size_t i = 0; i < rounds.size(); ++i) {
        rounds[i].RoundTime = times[i];
        for (VersusBattleMiniData& battle : rounds[i].BattleDic.Values()) battle.Time = times[i];
    }
}

bool VersusScheduleHelper::IsFarAhead(const std::vector<VersusCourseRound>& rounds, int64_t sysTime, bool isRookie) {
    auto next = std::ranges::find_if_not(rounds, &VersusCourseRound::IsPlayed);
    // A league with no round left to play is not far ahead, and an empty table is ruled out before
    // Next is asked. If the table's next time is 36000, a round at 36060 still passes and one at
    // 36061 lies too far ahead.
    return next != rounds.end() && !Table(isRookie).IsEmpty() &&
           next->RoundTime > Table(isRookie).Next(DayTable::LatestBegin(sysTime)) + MostLate;
}

// The service moves its own date of the league in the same way.
void VersusScheduleHelper::MoveToPresent(std::vector<VersusCourseRound>& rounds, int count, int64_t sysTime,
                                         bool isRookie) {
    // Before yields the moment from which SetTimes deals out the times again. Played rounds get
    // new times too, while their results and status stay.
    if (!Table(isRookie).IsEmpty()) SetTimes(rounds, Table(isRookie).Before(sysTime, count), isRookie);
}

} // namespace Kickvale
