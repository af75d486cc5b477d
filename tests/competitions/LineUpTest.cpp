/*
 * Checks how a side is lined up and changed at half-time, once by the computer's coach and once
 * from a formation drawn by hand. CoachSide is a side that notes what the helpers report to it,
 * and Man gives the formation maker a footballer whose fitness the test can change. Men who go off
 * stay in PlayingList with an earlier end time, so the tests count the list and the men on the
 * pitch separately.
 */
#include "match/FormationHelper.h"
#include "match/ManualFormationHelper.h"
#include "match/PlayerShowHelper.h"
#include "match/SubstituteHelper.h"
#include "tests/World.h"

using namespace Kickvale;

namespace {

// A side that a coach leads.
class CoachSide : public BattleClubBase {
public:
    explicit CoachSide(ClubBase& club) : BattleClubBase(club) {
        for (IPlayer* player : club.GetPlayers()) AddPlayer(*player);
    }
    void CompleteFormation() override { isComplete = true; }
    void SetCoachModelFormationId(int id) override { formation = id; }

    int CountOnPitch() const { return static_cast<int>(GetPlayingToEndList().size()); }

    int formation = 0;
    bool isComplete = false;
};

// One of his men.
struct Man {
    const IPlayer* player;
    // 0 means that he can play; another value is the reason why he cannot.
    int reason = 0;

    int GetID() const { return player->GetID(); }
    int CanPlay(int) const { return reason; }
    int GetPositionAbilityScore(int positionId) const {
        // Counts half outside his own position: 800 gives 80 there and 40 elsewhere.
        return player->GetAtkAndDef() / (player->GetPositionId() == positionId ? 10 : 20);
    }
};

class LineUpTest : public testing::Test {
protected:
    LineUpTest() {
        PlayModel::Type = PlayModelType::Coach;
        for (const IPlayer* player : club.GetPlayers()) men.push_back({player});
        // Pointers are taken after men is full, since a growing vector would move its elements.
        for (Man& man : men) squad.push_back(&man);
    }
    // The play model is a static setting and would carry over into other tests.
    ~LineUpTest() override { PlayModel::Type = PlayModelType::Player; }

    // Declared before club, whose initializer looks the club up in this world.
    World world{8};
    Club& club = *ClubManager::Instance().GetClub(101101);
    std::vector<Man> men;
    std::vector<Man*> squad;
};

TEST_F(LineUpTest, AComputersCoachChangesHisMenAtHalfTime) {
    int changes = 0;
    for (int i = 0; i < 50; ++i) {
        CoachSide side(club);
        FormationHelper::Choose(side, BattleType::LEAGUE);
        EXPECT_EQ(side.PlayingList.size(), 11u);
        EXPECT_NE(FindConfig<CoachFormationConfigTable>(side.formation), nullptr);
        SubstituteHelper::CalculateSubstitutePlayer(side, BattleType::LEAGUE);
        EXPECT_EQ(side.CountOnPitch(), 11);
        // Each substitute lengthens the list of eleven by one.
        changes += static_cast<int>(side.PlayingList.size()) - 11;

        // Who went off has no part in the second half.
        PlayerShowHelper secondHalf(side.GetPlayingToEndList());
        secondHalf.CalculatePlayerGoal(5, BattleTime::FIRST_HALF_TIME, BattleTime::TOTAL_TIME);
        secondHalf.CalculatePlayerScore(BattleResultType::WIN);
        for (const BattlePlayer* player : side.PlayingList) {
            bool wentOff = player->EndBattleTime == BattleTime::FIRST_HALF_TIME;
            EXPECT_EQ(player->BeginBattleTime,
                      player->state == BattlePlayerState::FIRST ? 0 : BattleTime::FIRST_HALF_TIME);
            EXPECT_EQ(player->score == 0, wentOff);
            EXPECT_TRUE(player->goal == 0 || !wentOff);
        }
    }
    // A single side may go without a change, so the sum over 50 sides is checked.
    EXPECT_GT(changes, 0);
}

TEST_F(LineUpTest, ALineUpThatWasDrawnIsPlayed) {
    constexpr int formation = 2;
    const auto& row = *FindConfig<CoachFormationConfigTable>(formation);
    FormationSlots slots = AutoFormationMaker::MakeFormation(formation, squad);
    CoachSide side(club);
    ManualFormationHelper::MakeFormation(side, BattleState::INIT, formation, slots);
    EXPECT_EQ(side.PlayingList.size(), 11u);
    EXPECT_FALSE(side.isComplete);
    for (auto [slot, id] : slots) {
        ASSERT_NE(side.GetPlayer(id), nullptr) << slot;
        EXPECT_EQ(side.GetPlayer(id)->GetPositionId(), row.GetIndexPosition(slot));
    }

    // At half-time one of them is hurt.
    Man& hurt = **std::ranges::find(squad, slots[5], &Man::GetID);
    hurt.reason = Reason::NotPlayHurt;
    FormationSlots later = AutoFormationMaker::MakeLastBattleFormation(formation, squad, slots);
    // Ten men keep their slots and slot 5 gets somebody else.
    for (auto [slot, id] : slots) EXPECT_EQ(later[slot] == id, slot != 5);
    ManualFormationHelper::MakeFormation(side, BattleState::FIRST_HALF_END, formation, later);
    EXPECT_TRUE(side.isComplete);
    // Eleven starters and one substitute; the hurt man stays listed but ends at half-time.
    EXPECT_EQ(side.PlayingList.size(), 12u);
    EXPECT_EQ(side.CountOnPitch(), 11);
    EXPECT_EQ(side.GetPlayer(hurt.GetID())->EndBattleTime, BattleTime::FIRST_HALF_TIME);
    EXPECT_EQ(side.PlayingList.back()->GetID(), later[5]);
    EXPECT_EQ(side.PlayingList.back()->BeginBattleTime, BattleTime::FIRST_HALF_TIME);

    ManualFormationHelper::MakeFormation(side, BattleState::INIT, 999, slots); // there is no such formation
    EXPECT_EQ(side.PlayingList.size(), 12u);
}

} // namespace
