#include "data/common/TimeStamp.h"
#include "data/constants/GameConst.h"
#include "authored/Rules.h"

#include <map>

namespace Kickvale {

namespace {

// Days as "MMdd": their order is the order of the texts.
std::string DayOf(int64_t time) { return TimeStamp::GetUnixTimeString(time, "MMdd"); }

// The days on which the leagues play, with their years. No cup match is played on such a day, and a round that is
// missed is never made up. Coaches have the same days every year, so one year with a world cup stands for all.
std::multimap<std::string, int> LeagueDays() {
    constexpr int worldCupYear = 2026;
    std::multimap<std::string, int> days;
    for (const RoundConfig& round : ConfigList<RoundConfigTable>())
        days.emplace(DayOf(round.time), TimeStamp::GetDateTime(round.time).year);
    for (const CoachRoundConfig& round : ConfigList<CoachRoundConfigTable>()) days.emplace(round.Date, worldCupYear);
    return days;
}

struct Span {
    std::string_view first, last;
    bool Holds(const std::string& day) const { return first <= day && day <= last; }
};

constexpr Span summerBreak{"0520", "0808"}; // of the leagues

// The match days of a cup must be free of league matches, in order, and within the time of their stage.
template <class Table>
void CheckCup(const std::multimap<std::string, int>& leagueDays, Span groups, Span knockout, bool worldCup,
              Faults& faults) {
    std::string last;
    int lastType = 0;
    for (const auto& round : ConfigList<Table>()) {
        auto expect = [&](bool right, std::string what) {
            Expect<Table>(faults, right, round, &Table::Row::Date, round.Date + " " + std::move(what));
        };
        auto [day, end] = leagueDays.equal_range(round.Date);
        bool taken = std::any_of(day, end, [=](const auto& found) { return !worldCup || found.second % 4 == 2; });
        expect(!taken, "is a match day of the leagues");
        expect((round.Type == 1 ? groups : knockout).Holds(round.Date), "lies outside its part of the season");
        expect((round.Type == 2 && lastType == 1 && !worldCup) || last < round.Date,
               "does not come after the round before");
        last = round.Date;
        lastType = round.Type;
    }
}

void CheckLeagueDays(Faults& faults) {
    int64_t last = 0;
    for (const RoundConfig& round : ConfigList<RoundConfigTable>()) {
        auto expect = [&](bool right, std::string what) {
            Expect<RoundConfigTable>(faults, right, round, &RoundConfig::time,
                                     DayOf(round.time) + " " + std::move(what));
        };
        if (round.round == 1)
            expect(Span{"0809", "0815"}.Holds(DayOf(round.time)), "is no day for a first round: 0809 to 0815 are");
        else expect(round.time > last, "does not come after the round before");
        expect(!summerBreak.Holds(DayOf(round.time)), "lies in the summer break");
        last = round.time;
    }
}

// An honour at midnight would be given twice: a turn ends at midnight, and both ends of a turn count.
void CheckHonours(Faults& faults) {
    for (const WorldHonorConfig& honor : ConfigList<WorldHonorConfigTable>())
        for (auto time : {&WorldHonorConfig::NoticeTime, &WorldHonorConfig::RewardTime})
            Expect<WorldHonorConfigTable>(faults, (honor.*time + TimeStamp::ZoneOffset) % GameConst::DAY != 0, honor,
                                          time, "this is midnight");
}

// The news line must change often enough, and a joke must not come again while players remember it. What it says must be
// true on the first and on the last day on which it is told.
void CheckNews(Faults& faults) {
    constexpr int64_t fortnight = 14 * GameConst::DAY, longest = 15 * GameConst::DAY, memory = 5 * GameConst::YEAR;
    constexpr Span worldCup{"0617", "0718"};
    std::map<std::string, int64_t> told;
    int64_t last = 0;
    for (const WorldMessageConfig& news : ConfigList<WorldMessageConfigTable>()) {
        auto expect = [&](bool right, auto column, std::string what) {
            Expect<WorldMessageConfigTable>(faults, right, news, column, std::move(what));
        };
        expect(last == 0 || (news.Time > last && news.Time <= last + longest), &WorldMessageConfig::Time,
               "does not come within a fortnight after the item before");
        auto [before, isNew] = told.try_emplace(news.Content(), news.Time);
        expect(isNew || news.Time > before->second + memory, &WorldMessageConfig::Content,
               "was told less than five years ago");
        before->second = last = news.Time;
        auto speaksOf = [&](std::string_view what) { return news.Content().find(what) != std::string::npos; };
        for (int64_t time : {news.Time - fortnight, news.Time}) {
            std::string day = DayOf(time);
            bool isCup = TimeStamp::GetDateTime(time).year % 4 == 2 && worldCup.Holds(day);
            expect(!speaksOf("match") || !summerBreak.Holds(day), &WorldMessageConfig::Content,
                   "speaks of matches in the summer break");
            expect(!speaksOf("World Cup") || isCup, &WorldMessageConfig::Content,
                   "speaks of a World Cup that is not played");
        }
    }
}

} // namespace

void CheckCalendar(Faults& faults) {
    std::multimap<std::string, int> leagueDays = LeagueDays();
    CheckLeagueDays(faults);
    CheckCup<ChampionsLeagueRoundConfigTable>(leagueDays, {"0702", "1231"}, {"0121", "0630"}, false, faults);
    CheckCup<WorldCupRoundConfigTable>(leagueDays, {"0617", "0701"}, {"0702", "0804"}, true, faults);
    CheckHonours(faults);
    CheckNews(faults);
}

} // namespace Kickvale
