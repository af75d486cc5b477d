/*
 * Builds the rounds of a league from the rule table, and holds other schedules against them. Clubs
 * are placed by slot, so the same club order and rules give the same fixtures; these then serve as
 * the pattern for checking a schedule round by round and match by match. The two remaining checks
 * work on played results alone, one for the top of the table and one for two versions of the same
 * past. Nothing is stored between calls.
 */
#include "versus/season/VersusFixtures.h"

#include "data/constants/VersusConst.h"
#include "versus/club/VersusFunctionHelper.h"

#include <algorithm>
#include <map>
#include <ranges>

namespace Kickvale {

namespace {

constexpr int LeagueRule = 2; // of the round rules: twenty clubs, home and away

bool IsPossibleResult(const VersusBattleMiniData& battle, const VersusBattleMiniData& fixture, int state) {
    auto isPossible = [](int goals) { return goals >= 0 && goals <= VersusBattleClub::MostGoals; };
    const std::optional<VersusBattle>& report = battle.BattleData;
    return battle.IsSameFixture(fixture) && battle.State == state && isPossible(battle.HomeGoal) &&
           isPossible(battle.AwayGoal) && (!report || (report->HomeClub.IsPossible() && report->AwayClub.IsPossible()));
}

} // namespace

std::vector<VersusCourseRound> VersusFixtures::Make(const std::vector<int>& clubIds,
                                                    const std::vector<RoundBattleRuleConfig>& rules) {
    std::vector<VersusCourseRound> rounds;
    for (int id = 1; id <= VersusConst::LEAGUE_ROUNDS; ++id) rounds.push_back({.RoundId = id});
    // Slots count from 1: with twenty clubs, slot 20 gives clubIds[19], while slots 0 and 21 give
    // 0. A pair with such a 0 is left out below.
    auto clubOf = [&](int slot) { return slot > 0 && slot <= std::ssize(clubIds) ? clubIds[size_t(slot) - 1] : 0; };
    for (const RoundBattleRuleConfig& rule : rules) {
        if (rule.roundBattleRule != LeagueRule || rule.round < 1 || rule.round > VersusConst::LEAGUE_ROUNDS) continue;
        for (const BattleStruct& pair : rule.GetBattles(rule.round)) {
            VersusBattleMiniData battle{
                .BattleID = pair.battleID, .HomeId = clubOf(pair.home), .AwayId = clubOf(pair.away)};
            if (battle.HomeId != 0 && battle.AwayId != 0)
                rounds[size_t(rule.round) - 1].BattleDic[pair.battleID] = battle;
        }
    }
    return rounds;
}

bool VersusFixtures::IsPossible(const VersusSeasonRoundSchedule& schedule,
                                const std::vector<VersusCourseRound>& fixtures) {
    // Equal lengths come first, because the loop uses one index for both lists.
    if (schedule.RoundSchedule.size() != fixtures.size()) return false;
    for (size_t i = 0; i < fixtures.size(); ++i) {
        const VersusCourseRound& round = schedule.RoundSchedule[i];
        // The status follows from the counter: at 5, rounds 1 to 5 must be played and round 6
        // onwards pending, so a gap is refused.
        int expected =
            round.RoundId <= schedule.CurrentRoundPlayed ? VersusRoundStatus::Played : VersusRoundStatus::Pending;
        if (round.RoundId != fixtures[i].RoundId || round.RoundStatus != expected) return false;
        auto isSound = [=](const auto& own, const auto& fixture) {
            return own.first == fixture.first && IsPossibleResult(own.second, fixture.second, expected);
        };
        if (!std::ranges::equal(round.BattleDic, fixtures[i].BattleDic, isSound)) return false;
    }
    // The loop alone would accept a counter of -1 with all rounds pending, or one beyond the last
    // round with all of them played.
    return schedule.CurrentRoundPlayed >= 0 && schedule.CurrentRoundPlayed <= std::ssize(fixtures);
}

std::vector<int> VersusFixtures::FindLeaders(const std::vector<VersusCourseRound>& rounds) {
    struct Line {
        int points = 0, difference = 0, goals = 0;
        // Compares in the order of the members: 40 points and +5 beat 40 points and +3, and goals
        // decide only when both are equal.
        auto operator<=>(const Line&) const = default;
    };
    std::map<int, Line> table;
    auto count = [&](int club, int goals, int against) {
        Line& line = table[club];
        line.points += VersusFunctionHelper::GetLeagueScore(goals - against);
        line.difference += goals - against;
        line.goals += goals;
    };
    for (const VersusCourseRound& round : rounds)
        for (const auto& [id, battle] : round.BattleDic) {
            // Clubs enter the table with their first played match, so without one the result is
            // empty.
            if (battle.State != VersusRoundStatus::Played) continue;
            count(battle.HomeId, battle.HomeGoal, battle.AwayGoal);
            count(battle.AwayId, battle.AwayGoal, battle.HomeGoal);
        }
    std::vector<int> leaders;
    for (const auto& [club, line] : table)
        if (line == std::ranges::max(std::views::values(table))) leaders.push_back(club);
    return leaders;
}

bool VersusFixtures::HaveSamePast(const std::vector<VersusCourseRound>& first,
                                  const std::vector<VersusCourseRound>& second) {
    return std::ranges::equal(first, second, [](const VersusCourseRound& one, const VersusCourseRound& other) {
        // A round that is still pending in either list counts as equal, but lists of different
        // lengths do not.
        return !one.IsPlayed() || !other.IsPlayed() ||
               std::ranges::equal(one.BattleDic, other.BattleDic, [](const auto& own, const auto& others) {
                   return own.second.IsSameResult(others.second);
               });
    });
}

} // namespace Kickvale
