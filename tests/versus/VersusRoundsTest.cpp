/*
 * Checks the searches in a league's schedule against 38 made-up rounds, whose match numbers tell
 * the round: 1101 is club 1's match in round 11.
 */
#include "versus/season/VersusRounds.h"

#include <gtest/gtest.h>

using namespace Kickvale;

namespace {

// Club 1 meets club 2 in every round, at home in odd ones. It scores as many goals as the round's number.
std::vector<VersusCourseRound> MakeRounds(int played) {
    std::vector<VersusCourseRound> rounds;
    for (int id = 1; id <= 38; ++id) {
        VersusCourseRound& round = rounds.emplace_back();
        round.RoundId = id;
        round.RoundStatus = id <= played ? VersusRoundStatus::Played : VersusRoundStatus::Pending;
        // The match of two other clubs comes first in each round, so a search that ignored the
        // club would find a number ending in 00.
        round.BattleDic[id * 100] = {1, id * 100, 3, 4};
        bool isHome = id % 2 == 1;
        round.BattleDic[id * 100 + 1] = {
            1, id * 100 + 1, isHome ? 1 : 2, isHome ? 2 : 1, isHome ? id : 2, isHome ? 2 : id};
    }
    return rounds;
}

TEST(VersusRoundsTest, AClubFindsItsLastAndItsNextMatches) {
    struct Case {
        int played, asked, first, found, next;
    };
    // After 10 rounds the last five are 6 to 10, oldest first, so the list starts with 601.
    for (const Case& c : {Case{0, 5, 0, 0, 101}, {3, 5, 101, 3, 401}, {10, 5, 601, 5, 1101}, {38, 1, 3801, 1, 0}}) {
        SCOPED_TRACE(c.played);
        auto rounds = MakeRounds(c.played);
        auto last = VersusRounds::GetLastBattle(rounds, 1, c.asked);
        EXPECT_EQ(last.size(), c.found);
        EXPECT_EQ(last.empty() ? 0 : last.front()->BattleID, c.first);
        const VersusBattleMiniData* next = VersusRounds::GetNextBattle(rounds, 1);
        EXPECT_EQ(next ? next->BattleID : 0, c.next);
    }
    auto rounds = MakeRounds(10);
    EXPECT_EQ(VersusRounds::GetClubSchedule(rounds, 2).size(), 38u);
    // Club 1 loses round 1 by 1:2, draws round 2 at 2:2 and wins rounds 3 to 10.
    auto [won, drawn, lost] = VersusRounds::GetWinLostResult(rounds, 1);
    EXPECT_EQ((std::array{won, drawn, lost}), (std::array{8, 1, 1}));
}

} // namespace
