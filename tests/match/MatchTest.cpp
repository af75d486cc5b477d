/*
 * Checks the dice of a match and then whole matches built on them. The first tests compare many
 * draws of goals and shoot-outs with the expected frequencies and rules, from fixed seeds. The
 * others build a World, play matches between its clubs and check that line-ups, goals, minutes and
 * ratings agree with each other, and that cup ties find a winner.
 */
#include "match/GoalHelp.h"
#include "match/PlayerBattle.h"
#include "tests/World.h"

#include <set>

using namespace Kickvale;

namespace {

// How often each number of goals occurs, in percent.
std::map<int, double> Shares(double attack, double defence) {
    constexpr int draws = 40'000;
    std::map<int, double> shares;
    // Each draw adds 0.0025 percent. A number that never occurs gets no entry, so the size of the
    // map tells how many different results there were.
    for (int i = 0; i < draws; ++i) shares[GoalHelp::CalculateGoal(attack, defence)] += 100.0 / draws;
    return shares;
}

TEST(GoalHelpTest, GoalsFollowTheRatioOfAttackToDefence) {
    engine::Random::Seed(5);
    struct Case {
        double attack, defence;
        // Relative weights, which need not add up to 100: in the first row they sum to 460, so no
        // goal at all is expected in 150 / 460, or about 32.6 percent.
        std::map<int, double> weights;
    };
    const Case cases[] = {
        {1000, 1000, {{0, 150}, {1, 150}, {2, 100}, {3, 60}}},
        {500, 1000, {{0, 350}, {1, 150}, {2, 30}}},
        {1200, 1000, {{1, 210}, {2, 200}, {3, 120}, {4, 72}}},
        {1500, 1000, {{2, 260}, {3, 200}, {4, 150}, {5, 75}, {6, 15}}},
        {2000, 1000, {{3, 510}, {4, 300}, {5, 300}, {6, 150}, {7, 30}, {8, 30}, {9, 30}}},
        {4000, 1000, {{4, 300}, {5, 600}, {6, 300}, {7, 60}, {8, 60}, {9, 60}}},
        {0, 1000, {{0, 500}}},
        {1000, 0, {{4, 1}}}, // no defence at all
    };
    for (const Case& test : cases) {
        double total = 0;
        for (auto [goals, weight] : test.weights) total += weight;
        std::map<int, double> shares = Shares(test.attack, test.defence);
        // Finds results that no weight mentions. It has to come before the loop below, where the
        // index operator would insert missing numbers and change the size.
        EXPECT_EQ(shares.size(), test.weights.size()) << test.attack << " : " << test.defence;
        for (auto [goals, weight] : test.weights)
            EXPECT_NEAR(shares[goals], 100 * weight / total, 1.2)
                << test.attack << " : " << test.defence << ", " << goals;
    }
}

TEST(GoalHelpTest, AShootOutStopsAsSoonAsItIsDecidedAndAlwaysHasAWinner) {
    engine::Random::Seed(6);
    std::set<size_t> lengths;
    for (int i = 0; i < 5000; ++i) {
        std::vector<int> kicks = GoalHelp::ShootoutResult();
        lengths.insert(kicks.size());
        // Goals so far, and kicks still to come, for each side.
        int scored[2] = {}, left[2] = {5, 5};
        for (size_t kick = 0; kick < kicks.size(); ++kick) {
            // Decided when one side leads by more than the other can still score. At 3:0 after six
            // kicks the other has two left, and 3 > 0 + 2, so a seventh kick would be an error.
            bool decided = scored[0] > scored[1] + left[1] || scored[1] > scored[0] + left[0];
            EXPECT_FALSE(decided);
            scored[kick % 2] += kicks[kick] == 1;
            --left[kick % 2];
        }
        EXPECT_NE(scored[0], scored[1]);
    }
    EXPECT_EQ(*lengths.begin(), 6u);
    // Five kicks each are the limit, so the result must differ by then, without any extra rounds.
    EXPECT_EQ(*lengths.rbegin(), 10u);
}

TEST(MatchTest, EveryClubFieldsElevenDifferentMenWithOneKeeper) {
    World world;
    std::vector<Club*> clubs = ClubManager::Instance().GetClubs();
    ASSERT_GT(clubs.size(), 300u);
    for (size_t i = 0; i < clubs.size(); ++i) {
        // The remainder lets the last club meet the first, so each club plays at home once.
        PlayerLeagueBattle battle(1, *clubs[i], *clubs[(i + 1) % clubs.size()], 1011, 101101, 1);
        battle.BeginBattle();
        // A set, so that a man who is listed twice counts once and the total falls short of
        // eleven.
        std::set<const BattlePlayer*> starters;
        int keepers = 0;
        for (const BattlePlayer* player : battle.HomeClub.PlayingList) {
            // Substitutes are in the same list and would raise both counts.
            if (player->state != BattlePlayerState::FIRST) continue;
            starters.insert(player);
            keepers += player->GetPositionId() == PositionId::GK;
        }
        EXPECT_EQ(starters.size(), 11u) << clubs[i]->Name;
        EXPECT_EQ(keepers, 1) << clubs[i]->Name;
    }
}

TEST(MatchTest, GoalsAssistsAndMinutesOfAMatchAddUp) {
    World world(3);
    std::vector<Club*> clubs = ClubManager::Instance().GetClubs();
    // Neighbours meet without closing the circle. Writing i + 1 on the left avoids subtracting
    // from an unsigned size, which would wrap around for an empty list.
    for (size_t i = 0; i + 1 < clubs.size(); ++i) {
        PlayerLeagueBattle battle(1, *clubs[i], *clubs[i + 1], 1011, 101101, 1);
        battle.BeginBattle();
        for (PlayerBattleClub* side : {&battle.HomeClub, &battle.AwayClub}) {
            int goals = 0, assists = 0, men = 0;
            for (const BattlePlayer* player : side->PlayingList) {
                goals += player->goal;
                assists += player->assists;
                men += player->EndBattleTime == BattleTime::TOTAL_TIME;
                EXPECT_EQ(player->GetGoalTime.size(), static_cast<size_t>(player->goal));
                for (int minute : player->GetGoalTime) {
                    EXPECT_GE(minute, player->BeginBattleTime);
                    EXPECT_LE(minute, player->EndBattleTime);
                }
                EXPECT_GT(player->score, 0);
                EXPECT_LE(player->score, 10);
            }
            EXPECT_EQ(goals, side->Goal.GetTotal());
            // Not every goal needs an assist, so the sums may differ in this direction only.
            EXPECT_LE(assists, goals);
            EXPECT_EQ(men, 11); // as many came on as went off
        }
        auto players = battle.GetAllPlayingPlayers();
        // Among equal ratings this finds the first, so the award must follow the same order of
        // players.
        auto best =
            std::max_element(players.begin(), players.end(), [](auto* a, auto* b) { return a->score < b->score; });
        EXPECT_EQ(std::count_if(players.begin(), players.end(), [](auto* player) { return player->mvp; }), 1);
        EXPECT_TRUE((*best)->mvp);
    }
}

TEST(MatchTest, CupMatchesEndWithAWinnerWhereTheyMust) {
    World world(4);
    Club& home = *ClubManager::Instance().GetClub(101101);
    Club& away = *ClubManager::Instance().GetClub(101102);
    int shootOuts = 0;
    for (int i = 0; i < 300; ++i) {
        PlayerCLBattle final(1, home, away, 2001, 200101, 1);
        // The round has to be set before the match begins, as it decides whether a draw may stand.
        final.RoundType = 5;
        final.BeginBattle();
        // Holds after a shoot-out too, so its outcome must show in these totals.
        EXPECT_NE(final.HomeGoalTotal(), final.AwayGoalTotal());
        shootOuts += final.InShootoutTime;

        PlayerCLBattle secondLeg(1, home, away, 2001, 200101, 1);
        secondLeg.RoundType = 3;
        secondLeg.LastResult = CLEliminationBattleResult{2, 1}; // the other side won the first leg 2:1 at home
        secondLeg.BeginBattle();
        // Adds the first leg, in which today's home side scored 1 and today's visitors 2. A 1:0
        // would make it 2:2 overall and must not be the end.
        EXPECT_NE(secondLeg.HomeGoalTotal() + 1, secondLeg.AwayGoalTotal() + 2);
    }
    // Makes sure that the finals above did include drawn ones, or the rule would hold by luck.
    EXPECT_GT(shootOuts, 10);
}

} // namespace
