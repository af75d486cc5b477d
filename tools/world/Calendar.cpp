#include "Calendar.h"

#include "Balance.h"
#include "Chance.h"
#include "engine/Date.h"

namespace Kickvale::world {

namespace {

// All pairings in which each club meets every other once: all slots but the last move around a circle. Home and away
// change as evenly as possible.
std::vector<PairList> RoundRobin(int slots) {
    std::vector<PairList> rounds;
    for (int round = 0; round < slots - 1; ++round) {
        PairList& pairs = rounds.emplace_back();
        auto slotAt = [&](int place) { return (round + place) % (slots - 1) + 1; };
        auto add = [&](int a, int b, bool swap) { pairs.emplace_back(swap ? b : a, swap ? a : b); };
        add(slotAt(0), slots, round % 2 == 1);
        for (int i = 1; i < slots / 2; ++i) add(slotAt(i), slotAt(slots - 1 - i), i % 2 == 1);
    }
    return rounds;
}

int64_t DayTime(int year, int month, int day, int hour) {
    return engine::Date{.year = year, .month = month, .day = day, .hour = hour}.ToSeconds();
}

// Ten candidates from the fifty best of the top divisions, drawn anew for each year.
PairList DrawCandidates(const World& world) {
    std::vector<const Footballer*> best;
    for (const Club& club : world.clubs)
        if (club.division == 1)
            for (const Footballer& one : club.squad) best.push_back(&one);
    std::ranges::stable_sort(best, std::greater(), [](const Footballer* one) { return one->level; });
    best.resize(50);
    ArrayUtil::Shuffle(best);
    PairList candidates;
    for (int i = 0; i < 10; ++i) {
        const Footballer& one = *At(best, i);
        candidates.emplace_back(one.id, static_cast<int>(std::exp2((one.level - 80) / 2.5)) + 1);
    }
    return candidates;
}

} // namespace

std::vector<RoundBattleRuleConfig> Pairings() {
    struct Rule {
        int id, slots;
        bool twice;
    };
    std::vector<RoundBattleRuleConfig> rows;
    for (auto [id, slots, twice] : {Rule{2, 20, true}, Rule{3, 4, true}, Rule{4, 4, false}}) {
        std::vector<PairList> rounds = RoundRobin(slots);
        if (twice) {
            for (size_t i = 0, half = rounds.size(); i < half; ++i) {
                PairList back;
                for (auto [home, away] : rounds[i]) back.emplace_back(away, home);
                rounds.push_back(back);
            }
        }
        for (size_t i = 0; i < rounds.size(); ++i) {
            RoundBattleRuleConfig& row = rows.emplace_back();
            row.id = static_cast<int>(rows.size());
            row.roundBattleRule = id;
            row.round = static_cast<int>(i) + 1;
            row.battles = rounds[i];
        }
    }
    return rows;
}

std::vector<RoundConfig> Rounds(const Game& game) {
    constexpr int domestic = 1001;
    std::vector<RoundConfig> rows;
    for (const LeagueConfig& league : game.leagues) {
        if (league.Type != domestic) continue;
        // The season that begins on a career's last day needs its rounds too.
        for (int season = 1; season <= footballersSeasons + 1; ++season)
            for (const CoachRoundConfig& day : game.matchDays) {
                RoundConfig& row = rows.emplace_back();
                row.id = static_cast<int>(rows.size());
                row.league = league.id;
                row.season = season;
                row.round = day.RoundName;
                int date = std::stoi(day.Date);
                row.time = DayTime(footballersFirstYear + season - 1 + day.NextYear, date / 100, date % 100, 0);
            }
    }
    return rows;
}

std::vector<SeasonCDConfig> Breaks(int firstYear, int seasons) {
    std::vector<SeasonCDConfig> rows;
    for (int season = 1; season <= seasons; ++season) {
        SeasonCDConfig& row = rows.emplace_back();
        int year = firstYear + season - 1;
        row.id = season;
        row.SeasonName.key = fmt::format("{}/{:02}", year, (year + 1) % 100);
        row.CDName.key = fmt::format("{} minutes", balance::seasonBreakSeconds / 60); // as the list of breaks shows it
        row.CD = balance::seasonBreakSeconds;
        row.CanClear = 1;
    }
    return rows;
}

std::vector<WorldHonorConfig> WorldHonours(const World& world) {
    struct Day {
        int month, day;
    };
    // The golden boot is awarded between the cup final and the day on which the goal tables are emptied, at least a
    // whole turn before that day. The world's best footballer is nominated in autumn and honoured in the new year.
    struct Honour {
        int id, career;
        Day notice, reward;
        int rewardYear;
    };
    constexpr int footballers = 1, coaches = 2;
    constexpr std::array honours{
        Honour{1, footballers, {12, 5}, {1, 9}, 1}, Honour{3, footballers, {6, 18}, {6, 23}, 0},
        Honour{2, footballers, {7, 22}, {7, 28}, 0}, Honour{1005, coaches, {7, 10}, {7, 20}, 0}};
    constexpr int noon = 4; // in UTC+8; at midnight, when turns end, a date would count for two of them
    std::vector<WorldHonorConfig> rows;
    SeedFor(1005);
    auto add = [&](int career, int firstYear, int seasons) {
        for (int season = 0; season < seasons; ++season)
            for (const Honour& honour : honours) {
                if (honour.career != career) continue;
                WorldHonorConfig& row = rows.emplace_back();
                int year = firstYear + season + (honour.rewardYear ? 0 : 1);
                row.id = static_cast<int>(rows.size());
                row.YearTitle = year;
                row.HonorId = honour.id;
                row.NoticeTime = DayTime(year, honour.notice.month, honour.notice.day, noon);
                row.RewardTime = DayTime(year + honour.rewardYear, honour.reward.month, honour.reward.day, noon);
                if (honour.id == 1 || honour.id == 2) row.Candidates = DrawCandidates(world);
                row.Type = career;
            }
    };
    add(footballers, footballersFirstYear, footballersSeasons);
    add(coaches, coachesFirstYear, coachesSeasons);
    return rows;
}

} // namespace Kickvale::world
