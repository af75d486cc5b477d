/*
 * Checks the word that ReasonOf gives for the outcome of a match, seen from the side that is
 * passed first. Each table varies one influence, such as tactics, strength or shots, and keeps the
 * others level, so that a word can be traced to its cause. The last test checks that a suitable
 * tactic exists for each formation. All of it reads configuration tables, which the fixture loads
 * before each test.
 */
#include "match/MatchReason.h"

#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/world/BattleMiniData.h"
#include "match/CoachBattlePropertyLogic.h"

#include <gtest/gtest.h>

using namespace Kickvale;

namespace {

class MatchReasonTest : public testing::Test {
protected:
    MatchReasonTest() { GameTables::LoadAll(); }
};

TEST_F(MatchReasonTest, ATacticIsPraisedOnlyWhereItHasAnEffect) {
    constexpr int Possession = 1, Counter = 3, HighPress = 2; // possession beats counter-attack, and loses to pressing
    constexpr int Suits = 1, Clashes = 7;                     // formations, for possession
    constexpr int Won = BattleResultType::WIN, Lost = BattleResultType::LOSE;
    // The rows show which cause goes first. The better tactic earns praise only with a suitable
    // formation and no unrest; otherwise the win is "lucky". After a defeat an unsuitable
    // formation is named even if the opponent's tactic was also better, and unrest likewise comes
    // before "outwitted".
    struct Case {
        int result;
        SideInMatch own;
        int theirTactics;
        std::string_view reason;
    } cases[] = {
        {Won, {.tacticsId = Possession, .formationId = Suits}, Counter, "outwits"},
        {Won, {.tacticsId = Possession, .formationId = Clashes}, Counter, "lucky"},
        {Won, {.tacticsId = Possession, .formationId = Suits, .hadUnrest = true}, Counter, "lucky"},
        {Lost, {.tacticsId = Possession, .formationId = Suits}, Counter, "inVain"},
        {Lost, {.tacticsId = Possession, .formationId = Clashes}, Counter, "unsuited"},
        {Lost, {.tacticsId = Possession, .formationId = Clashes}, HighPress, "unsuited"},
        {Lost, {.tacticsId = Possession, .formationId = Suits}, HighPress, "outwitted"},
        {Lost, {.tacticsId = Possession, .formationId = Suits, .hadUnrest = true}, HighPress, "unrest"},
    };
    for (Case& c : cases) {
        // Strength and goals are the same on both sides in each row, which leaves tactics,
        // formation and unrest to decide. The equal goals do no harm, as the result is passed
        // separately.
        c.own.strength = 100;
        c.own.goals = 1;
        SideInMatch theirs{.tacticsId = c.theirTactics, .formationId = Suits, .strength = 100, .goals = 1};
        // The difference of the pointers is the index of the row, for the message.
        EXPECT_EQ(ReasonOf(c.result, c.own, theirs), c.reason) << &c - cases;
    }
}

TEST_F(MatchReasonTest, TheMenArePraisedOnlyForTheirOwnStrength) {
    constexpr int Won = BattleResultType::WIN, Lost = BattleResultType::LOSE;
    // Without the coach's part the other side has 100 - 10 = 90. The first winner has 110 - 10 =
    // 100, so the men themselves are better. The second has 110 - 20 = 90, so the lead is the
    // coach's work. In the third row the total lead of 2 is too small to explain anything.
    struct Case {
        int strength, coachsPart; // of the winner
        std::string_view won, lost;
    } cases[] = {
        {110, 10, "stronger", "weaker"},
        {110, 20, "prepared", "unprepared"},
        {102, 20, "lucky", "unlucky"},
    };
    for (const Case& c : cases) {
        SideInMatch better{
            .tacticsId = 1, .formationId = 1, .strength = c.strength, .coachsPart = c.coachsPart, .goals = 2};
        SideInMatch other{.tacticsId = 1, .formationId = 1, .strength = 100, .coachsPart = 10, .goals = 1};
        EXPECT_EQ(ReasonOf(Won, better, other), c.won) << c.strength << " " << c.coachsPart;
        // The same match seen by the loser, with the sides exchanged.
        EXPECT_EQ(ReasonOf(Lost, other, better), c.lost) << c.strength << " " << c.coachsPart;
    }
}

TEST_F(MatchReasonTest, AMatchWithMostShotsOnOneSideWasNotEven) {
    constexpr int Won = BattleResultType::WIN, Drawn = BattleResultType::DRAW, Lost = BattleResultType::LOSE;
    // 25 shots to 5 are one-sided and 12 to 10 are not. A side that shoots far more and does not
    // win is "denied", for a draw as well as for a defeat.
    struct Case {
        int result, shots, theirShots;
        std::string_view reason;
    } cases[] = {{Won, 25, 5, "outshoots"}, {Won, 12, 10, "lucky"},   {Won, 5, 25, "outshot"},
                 {Drawn, 25, 5, "denied"},  {Lost, 25, 5, "denied"},  {Lost, 5, 25, "besieged"},
                 {Lost, 10, 12, "unlucky"}, {Drawn, 5, 25, "outshot"}};
    // Each row has to give the same word at all three strengths, so a gap of 3 in 100 must not
    // turn into "stronger" or "weaker".
    for (int strength : {97, 100, 103}) // makes no difference when it is that small
        for (const Case& c : cases) {
            SideInMatch own{.tacticsId = 1, .formationId = 1, .strength = 100, .shots = c.shots, .goals = 1};
            SideInMatch theirs{
                .tacticsId = 1, .formationId = 1, .strength = strength, .shots = c.theirShots, .goals = 1};
            EXPECT_EQ(ReasonOf(c.result, own, theirs), c.reason) << strength << " " << c.shots << " " << c.theirShots;
        }
    // Here the gap in strength is large, yet the shots still decide the word for a weak side that
    // wins.
    SideInMatch weak{.tacticsId = 1, .formationId = 1, .strength = 80, .shots = 5, .goals = 1};
    SideInMatch strong{.tacticsId = 1, .formationId = 1, .strength = 100, .shots = 25};
    EXPECT_EQ(ReasonOf(Won, weak, strong), "outshot");
}

TEST_F(MatchReasonTest, EachFormationHasATacticToBeginWith) {
    using Logic = CoachBattlePropertyLogic;
    // Goes through every pair of formation and usual tactic, because the replacement may depend on
    // both.
    for (const CoachFormationConfig& formation : ConfigList<CoachFormationConfigTable>())
        for (const CoachTacticsConfig& usual : ConfigList<CoachTacticsConfigTable>()) {
            int tactics = Logic::GetSuitableTactics(usual.id, formation.id);
            EXPECT_TRUE(Logic::CheckFormationForTactics(tactics, formation.id)) << usual.id << " " << formation.id;
            // A tactic that already suits the formation must come back unchanged, not be swapped
            // for another suitable one.
            if (Logic::CheckFormationForTactics(usual.id, formation.id)) {
                EXPECT_EQ(tactics, usual.id);
            }
        }
}

} // namespace
