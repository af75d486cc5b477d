#include "versus/season/VersusScheduleHelper.h"

#include "data/common/GlobalizationResource.h"
#include "data/constants/Vocabulary.h"
#include "framework/StringUtils.h"
#include "framework/TimeUtils.h"
#include "match/RoundHelp.h"
#include "versus/season/VersusSeasonConfig.h"

#include <stdexcept>

namespace Kickvale {

using Tavo::TimeUtils;

namespace {

constexpr int LeagueRule = 2; // of the round rules: twenty clubs, home and away

// Times of day one after another, from the first that is later than a moment.
class Slots {
public:
    Slots(const std::vector<int64_t>& times, int64_t after) : _times(times), _day(TimeUtils::TimeOfStartDate(after)) {
        _day += (after - _day) / TimeUtils::Day * TimeUtils::Day; // the 25th hour of a day belongs to the next
        while (_slot < _times.size() && _day + _times[_slot] <= after) ++_slot;
    }

    int64_t Next() {
        if (_slot >= _times.size()) {
            _slot = 0;
            _day += TimeUtils::Day;
        }
        return _day + _times[_slot++];
    }

private:
    const std::vector<int64_t>& _times;
    int64_t _day;
    size_t _slot = 0;
};

std::vector<int64_t> ReadTimes(std::string_view text) {
    std::vector<int64_t> times = Tavo::StringUtils::ReadNumbers(text);
    for (int64_t time : times)
        if (time < 0 || time >= TimeUtils::Day) throw std::invalid_argument("no time of a day");
    return times;
}

VersusCourseRound MakeRound(const std::vector<int>& clubIds, int roundId, int64_t roundTime) {
    VersusCourseRound round{roundId, roundTime, VersusRoundStatus::Pending, {}};
    const RoundBattleRuleConfig* rule = RoundHelp::GetRuleConfig(LeagueRule, roundId);
    for (const BattleStruct& pair : rule ? rule->GetBattles(roundId) : std::vector<BattleStruct>()) {
        auto clubOf = [&](int slot) { return slot > 0 && slot <= std::ssize(clubIds) ? clubIds[slot - 1] : 0; };
        VersusBattleMiniData battle{1, pair.battleID, clubOf(pair.home), clubOf(pair.away)};
        battle.Time = roundTime;
        battle.State = VersusRoundStatus::Pending;
        if (battle.HomeId != 0 && battle.AwayId != 0) round.BattleDic[pair.battleID] = battle;
    }
    return round;
}

} // namespace

void VersusScheduleHelper::ParseRoundSchedule(std::string_view groupTimeText, std::string_view roundTimeText,
                                              std::string_view rookieTimeText) {
    auto group = ReadTimes(groupTimeText), round = ReadTimes(roundTimeText), rookie = ReadTimes(rookieTimeText);
    _GroupSchedule = std::move(group);
    _RoundSchedule = std::move(round);
    _RookieSchedule = std::move(rookie);
}

void VersusScheduleHelper::Clear() {
    for (auto* times : {&_RoundSchedule, &_GroupSchedule, &_RookieSchedule}) times->clear();
}

int VersusScheduleHelper::GetRecoverySpeed(bool isRookie) {
    constexpr int RestHours = 5, HoursOfDay = 24;
    const std::vector<int64_t>& times = isRookie ? _RookieSchedule : _RoundSchedule;
    return std::max(static_cast<int>(times.size()) * RestHours / HoursOfDay, 1);
}

int64_t VersusScheduleHelper::CalcNextGroupTime(int64_t sysTime, bool isRookie) {
    const auto& times = isRookie ? _RookieSchedule : _GroupSchedule;
    return times.empty() ? 0 : Slots(times, sysTime).Next();
}

std::vector<int64_t> VersusScheduleHelper::RoundTimes(int64_t createTime, bool isRookie) {
    const auto& times = isRookie ? _RookieSchedule : _RoundSchedule;
    std::vector<int64_t> rounds;
    for (Slots slots(times, createTime); !times.empty() && rounds.size() < Rounds;) rounds.push_back(slots.Next());
    return rounds;
}

VersusScheduleHelper::SeasonTimes VersusScheduleHelper::CalcNextSeasonStartAndEndTime(int64_t sysTime, bool isRookie) {
    std::vector<int64_t> rounds = RoundTimes(CalcNextGroupTime(sysTime, isRookie), isRookie);
    return rounds.empty() ? SeasonTimes() : SeasonTimes{rounds.front(), rounds.back()};
}

std::string VersusScheduleHelper::MakeSeasonTitle(int64_t CreateTime, bool isRookie) {
    std::vector<int64_t> rounds = RoundTimes(CreateTime, isRookie);
    return rounds.empty() ? "" : MakeSeasonTitle({rounds.front(), rounds.back()});
}

// A quick league is over on the same day.
std::string VersusScheduleHelper::MakeSeasonTitle(const SeasonTimes& times) {
    auto [first, last] = times;
    auto dayOf = [](int64_t time) { return GlobalizationResource::GetDateString(TimeUtils::ToDateTime(time)); };
    if (TimeUtils::TimeOfStartDate(first) != TimeUtils::TimeOfStartDate(last))
        return dayOf(first) + " — " + dayOf(last);
    return fmt::format("{}, {} — {}", dayOf(first), TimeUtils::ToTimeStr(first, "HH:mm"),
                       TimeUtils::ToTimeStr(last, "HH:mm"));
}

std::vector<VersusCourseRound> VersusScheduleHelper::InitBattleCourse(const VersusSeasonConfig& seasonConfig,
                                                                      bool isRookie) {
    std::vector<VersusCourseRound> rounds;
    std::vector<int> clubIds = seasonConfig.GetClubIds();
    for (int64_t time : RoundTimes(seasonConfig.CreateTime, isRookie))
        rounds.push_back(MakeRound(clubIds, static_cast<int>(rounds.size()) + 1, time));
    return rounds;
}

} // namespace Kickvale
