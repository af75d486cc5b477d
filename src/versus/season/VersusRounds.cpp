/*
 * Picks one club's matches out of a league's rounds and reads them as wins, draws and losses. The
 * searches rely on the rounds standing in playing order and return pointers into the caller's
 * vector, so the rounds must stay in place as long as a result is in use. GetWinLostResult chains
 * the others: GetLastBattle gathers the played matches, GetBattleResult judges them from the
 * club's side, and the results are counted.
 */
#include "versus/season/VersusRounds.h"

#include "world/BattleMiniData.h"

#include <algorithm>

namespace Kickvale {

namespace {

const VersusBattleMiniData* BattleOf(const VersusCourseRound& round, int clubId) {
    for (const auto& [id, battle] : round.BattleDic)
        if (battle.HomeId == clubId || battle.AwayId == clubId) return &battle;
    return nullptr;
}

} // namespace

const VersusBattleMiniData* VersusRounds::GetNextBattle(const std::vector<VersusCourseRound>& RoundSchedule,
                                                        int clubId) {
    for (const VersusCourseRound& round : RoundSchedule)
        if (const VersusBattleMiniData* battle = round.IsPlayed() ? nullptr : BattleOf(round, clubId)) return battle;
    return nullptr;
}

VersusRounds::Battles VersusRounds::GetLastBattle(const std::vector<VersusCourseRound>& RoundSchedule, int clubId,
                                                  int count) {
    Battles battles;
    for (auto round = RoundSchedule.rbegin(); round != RoundSchedule.rend(); ++round) {
        if (!round->IsPlayed()) continue;
        if (const VersusBattleMiniData* battle = BattleOf(*round, clubId)) battles.push_back(battle);
        // Counts played rounds, even one without a match of this club, so fewer than `count`
        // battles may come back. A count of 0 becomes -1 here and does not meet the test, which is
        // how GetWinLostResult asks for all played rounds.
        if (--count == 0) break;
    }
    // The search ran from the newest round back, but callers get the oldest match first.
    std::reverse(battles.begin(), battles.end());
    return battles;
}

VersusRounds::Battles VersusRounds::GetClubSchedule(const std::vector<VersusCourseRound>& RoundSchedule, int clubId) {
    Battles battles;
    for (const VersusCourseRound& round : RoundSchedule)
        if (const VersusBattleMiniData* battle = BattleOf(round, clubId)) battles.push_back(battle);
    return battles;
}

std::vector<int> VersusRounds::GetBattleResult(const Battles& battleList, int clubId) {
    std::vector<int> results;
    for (const VersusBattleMiniData* battle : battleList) {
        int difference = battle->DifferenceFor(clubId);
        results.push_back(difference > 0   ? BattleResultType::WIN
                          : difference < 0 ? BattleResultType::LOSE
                                           : BattleResultType::DRAW);
    }
    return results;
}

VersusRounds::WinLost VersusRounds::GetWinLostResult(const std::vector<VersusCourseRound>& RoundSchedule, int clubId) {
    std::vector<int> results = GetBattleResult(GetLastBattle(RoundSchedule, clubId, 0), clubId);
    auto count = [&](int result) { return static_cast<int>(std::ranges::count(results, result)); };
    return {count(BattleResultType::WIN), count(BattleResultType::DRAW), count(BattleResultType::LOSE)};
}

} // namespace Kickvale
