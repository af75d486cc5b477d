/*
 * Checks how a side gets its eleven men and how it changes them at half time, once by the
 * computer's choice and once from a given line-up. PlayingList only grows when men are exchanged:
 * a substitute joins it, and the man he replaces stays with an earlier EndBattleTime. The tests
 * therefore count the men on the pitch with GetPlayingToEndList and the changes by the length of
 * PlayingList.
 */
#include "match/FormationHelper.h"
#include "match/ManualFormationHelper.h"
#include "match/PlayerShowHelper.h"
#include "match/SubstituteHelper.h"
#include "tests/World.h"

using namespace Kickvale;

namespace {

// A side that is led by a coach.
class CoachSide : public BattleClubBase {
public:
    explicit CoachSide(const ClubBase& club) : BattleClubBase(club.Id, club.Name, club.Icon, club.GetPlayers()) {}
    // Only notes the call, so that a test can tell at which stage the formation was completed.
    void CompleteFormation() override { isComplete = true; }
    void SetCoachModelFormationId(int id) override { formation = id; }

    int CountOnPitch() const { return static_cast<int>(GetPlayingToEndList().size()); }

    int formation = 0;
    bool isComplete = false;
};

class LineUpTest : public testing::Test {
protected:
    // All footballers of the club, with or without the line in which they play.
    AutoFormationMaker::Candidates Squad(bool linesFirst = false) const {
        AutoFormationMaker::Candidates squad;
        for (const IPlayer* player : club.GetPlayers()) {
            const auto* position = FindConfig<PositionConfigTable>(player->GetPositionId());
            // Rates a man for a position, with half the value outside his own: a sum of 200 gives
            // 20 there and 10 elsewhere. The function keeps a pointer to the player, so the club's
            // men must outlive the candidates.
            squad.push_back({player->GetID(), linesFirst ? position->type : 0, [player](int positionId) {
                                 return player->GetAtkAndDef() / (player->GetPositionId() == positionId ? 10 : 20);
                             }});
        }
        return squad;
    }

    World world{8};
    Club& club = *ClubManager::Instance().GetClub(101101);
};

TEST_F(LineUpTest, AComputersCoachChangesHisMenAtHalfTime) {
    int changes = 0;
    for (int i = 0; i < 50; ++i) {
        CoachSide side(club);
        FormationHelper::Choose(side, BattleType::LEAGUE);
        EXPECT_EQ(side.PlayingList.size(), 11u);
        // The id arrives through SetCoachModelFormationId while Choose runs.
        EXPECT_NE(FindConfig<CoachFormationConfigTable>(side.formation), nullptr);
        SubstituteHelper::CalculateSubstitutePlayer(side, BattleType::LEAGUE, SubstituteRule::Coach);
        EXPECT_EQ(side.CountOnPitch(), 11);
        changes += static_cast<int>(side.PlayingList.size()) - 11;

        // Who was taken off has no part in the second half.
        PlayerShowHelper secondHalf(side.GetPlayingToEndList());
        // The helper was given only the men who play to the end, so goals and ratings cannot reach
        // the others. They keep a score of 0, which the loop below uses to tell them apart.
        secondHalf.CalculatePlayerGoal(5, BattleTime::FIRST_HALF_TIME, BattleTime::TOTAL_TIME);
        secondHalf.CalculatePlayerScore(BattleResultType::WIN);
        for (const BattlePlayer* player : side.PlayingList) {
            bool wentOff = player->EndBattleTime == BattleTime::FIRST_HALF_TIME;
            // Starters begin at minute 0 and everyone else at half time, as there is no other
            // moment for a change here.
            EXPECT_EQ(player->BeginBattleTime,
                      player->state == BattlePlayerState::FIRST ? 0 : BattleTime::FIRST_HALF_TIME);
            EXPECT_EQ(player->score == 0, wentOff);
            EXPECT_TRUE(player->goal == 0 || !wentOff);
        }
    }
    EXPECT_GT(changes, 0);
}

TEST_F(LineUpTest, AChosenLineUpIsPlayed) {
    constexpr int formation = 2;
    const auto& row = *FindConfig<CoachFormationConfigTable>(formation);
    // Maps each slot of the formation to the id of a player.
    FormationSlots slots = AutoFormationMaker::MakeFormation(formation, Squad());
    CoachSide side(club);
    ManualFormationHelper::MakeFormation(side, BattleState::INIT, formation, slots);
    EXPECT_EQ(side.PlayingList.size(), 11u);
    // The first line-up leaves the formation open; only the one at half time completes it.
    EXPECT_FALSE(side.isComplete);
    for (auto [slot, id] : slots) {
        ASSERT_NE(side.GetPlayer(id), nullptr) << slot;
        EXPECT_EQ(side.GetPlayer(id)->GetPositionId(), row.GetIndexPosition(slot));
    }

    // At half time one of them is injured.
    int hurt = slots[5];
    AutoFormationMaker::Candidates fit = Squad();
    // Taking him out of the candidates is what forces a change, as the earlier slots still name
    // him.
    std::erase_if(fit, [&](const LineUpCandidate& man) { return man.Id == hurt; });
    FormationSlots later = AutoFormationMaker::MakeLastBattleFormation(formation, fit, slots);
    // The other men must keep their slots; a line-up made afresh could move them around although
    // only slot 5 is vacant.
    for (auto [slot, id] : slots) EXPECT_EQ(later[slot] == id, slot != 5);
    ManualFormationHelper::MakeFormation(side, BattleState::FIRST_HALF_END, formation, later);
    EXPECT_TRUE(side.isComplete);
    // Eleven starters and one substitute, while the count on the pitch stays at eleven.
    EXPECT_EQ(side.PlayingList.size(), 12u);
    EXPECT_EQ(side.CountOnPitch(), 11);
    EXPECT_EQ(side.GetPlayer(hurt)->EndBattleTime, BattleTime::FIRST_HALF_TIME);
    // The newcomer is appended, so he is found at the end of the list.
    EXPECT_EQ(side.PlayingList.back()->GetID(), later[5]);
    EXPECT_EQ(side.PlayingList.back()->BeginBattleTime, BattleTime::FIRST_HALF_TIME);

    // An unknown formation must leave the side as it was: the twelve entries remain, although INIT
    // otherwise stands for a new line-up.
    ManualFormationHelper::MakeFormation(side, BattleState::INIT, 999, slots); // there is no such formation
    EXPECT_EQ(side.PlayingList.size(), 12u);
}

} // namespace
