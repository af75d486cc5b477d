#include "tests/coach/CoachCareerTest.h"

#include "match/Assignment.h"

#include <gmock/gmock.h>

using namespace Kickvale;
using testing::UnorderedElementsAreArray;

namespace {

using Refusal = LineUpRefusal;

// The user's side before a half, with the changes that are allowed.
class CoachLineUpTest : public CoachCareerTest {
protected:
    CoachLineUpTest() {
        while (!matches().IsWaiting()) Next();
        sheet = Match().GetLineUp(club.Id);
    }

    void PlayFirstHalf() {
        FirstHalf();
        for (BattlePlayer& player : Match().GetUserClub()->Players) player.yellowCard = 0;
        sheet = Match().GetLineUp(club.Id);
    }

    CoachNPCPlayer& Man(int id) { return *club.GetCoachNpcPlayer(id); }
    static int LineOf(int position) { return FindConfig<PositionConfigTable>(position)->type; }
    std::vector<int> Team() const {
        std::vector<int> team;
        for (auto [slot, id] : sheet.GetSlots()) team.push_back(id);
        return team;
    }

    CoachClub& club = *coach().GetClub();
    LineUp sheet;
};

TEST_F(CoachLineUpTest, BeforeTheMatchAnyFitManMayPlayAnywhere) {
    ASSERT_EQ(sheet.GetSlots().size(), 11u);
    std::vector<int> bench = sheet.GetBench();
    ASSERT_EQ(bench.size() + 11, club.CoachNpcPlayers.size());
    EXPECT_TRUE(
        std::ranges::is_sorted(bench, std::greater(), [&](int id) { return Man(id).GetPositionAbilityScore(); }));

    int left = sheet.GetPlayer(3), right = sheet.GetPlayer(4);
    EXPECT_EQ(sheet.Move(left, 4), Refusal::None);
    EXPECT_EQ(std::pair(sheet.GetPlayer(3), sheet.GetPlayer(4)), std::pair(right, left));
    for (size_t i = 0; i < 5; ++i) EXPECT_EQ(sheet.Move(bench[i], int(i) + 2), Refusal::None);
    EXPECT_EQ(sheet.GetPlayer(2), bench[0]);
    EXPECT_EQ(sheet.Check(), Refusal::None);

    Man(bench[5]).InjuredType = InjuryType::SLIGHT_INJURY;
    Man(bench[6]).SetYellowCard(BattleType::LEAGUE, 2);
    sheet = Match().GetLineUp(club.Id);
    LineUp before = sheet;
    EXPECT_EQ(sheet.Move(bench[5], 2), Refusal::Hurt);
    EXPECT_EQ(sheet.Move(bench[6], 2), Refusal::Banned);
    EXPECT_EQ(sheet.GetSlots(), before.GetSlots());

    int star = sheet.GetPlayer(9);
    Man(star).DelHP(CoachConst::NPC_FULL_HP);
    for (const CoachFormationConfig& formation : ConfigList<CoachFormationConfigTable>()) {
        sheet.SetFormation(formation.id);
        EXPECT_EQ(sheet.GetSlots().size(), 11u) << formation.id;
        EXPECT_EQ(sheet.Check(), Refusal::None) << formation.id;
        EXPECT_EQ(sheet.GetSlot(star), 0) << "an exhausted footballer must not be chosen";
    }
}

TEST_F(CoachLineUpTest, AtHalfTimeThreeMenMayBeChanged) {
    PlayFirstHalf();
    std::vector<int> bench = sheet.GetBench();
    int starter = sheet.GetPlayer(5);
    EXPECT_EQ(sheet.GetChangesLeft(), 3);
    for (int i = 0; i < 3; ++i) EXPECT_EQ(sheet.Move(bench[size_t(i)], 5 + i), Refusal::None);
    EXPECT_EQ(sheet.GetChangesLeft(), 0);
    EXPECT_EQ(sheet.Move(bench[3], 8), Refusal::ChangesMade);
    EXPECT_EQ(sheet.Move(bench[0], 9), Refusal::None)
        << "moving a footballer who is on the pitch must not need a change";
    EXPECT_EQ(sheet.Move(starter, 6), Refusal::None) << "a starter may come back, and his change is free again";
    EXPECT_EQ(sheet.Move(bench[3], 8), Refusal::None);

    std::vector<int> team = Team();
    sheet.SetFormation(5);
    EXPECT_THAT(Team(), UnorderedElementsAreArray(team)) << "another formation must keep the same eleven";
}

TEST_F(CoachLineUpTest, TiredMenAreReplacedByBetterOnes) {
    auto worth = [this](int id, int position) {
        return int(float(Man(id).GetPositionAbilityScore(position)) * Man(id).GetPropertyRatio());
    };
    PlayFirstHalf();
    std::vector<int> weary{sheet.GetPlayer(2), sheet.GetPlayer(5), sheet.GetPlayer(7), sheet.GetPlayer(8)};
    EXPECT_EQ(LineUp(sheet).ReplaceByBetter({}, worth), 0);
    for (int id : weary) Man(id).DelHP(CoachConst::NPC_FULL_HP);
    int resting = sheet.GetBench().front(), rival = sheet.GetPlayer(3);
    Man(resting).DelHP(CoachConst::NPC_FULL_HP);
    EXPECT_EQ(sheet.ReplaceByBetter(weary, worth), 3) << "only three changes are allowed";
    EXPECT_EQ(std::ranges::count_if(weary, [&](int id) { return sheet.GetSlot(id) != 0; }), 1);
    EXPECT_EQ(sheet.GetSlot(resting), 0) << "an exhausted substitute must stay on the bench";
    EXPECT_EQ(sheet.GetPlayer(3), rival);
    Man(rival).DelHP(CoachConst::NPC_FULL_HP);
    for (int id : weary) Man(id).AddHP(CoachConst::NPC_FULL_HP / 2.0, false);
    EXPECT_EQ(sheet.ReplaceByBetter({rival}, worth), 0) << "a footballer who was replaced must not come back";
}

TEST(AssignmentTest, ChoosesThePlacesWithTheHighestSum) {
    using Places = std::vector<int>;
    EXPECT_EQ(Assign({{63, 65, 0}, {62, 72, 66}, {58, 0, 68}}), (Places{0, 1, 2}));
    EXPECT_EQ(Assign({{9, 8, 0}, {8, 0, 7}, {0, 7, 5}}), (Places{0, 2, 1}));
    EXPECT_EQ(Assign({{5, 4}, {9, 9}, {7, 1}}), (Places{-1, 1, 0}));
    EXPECT_EQ(Assign({{1, 2, 3, 4}}), Places{3});
    EXPECT_EQ(Assign({}), Places{});
}

TEST_F(CoachLineUpTest, NoMoveImprovesTheBestEleven) {
    auto worth = [this](int id, int position) { return Man(id).GetPositionAbilityScore(position); };
    auto total = [&](const LineUp& side) {
        int sum = 0;
        for (auto [slot, id] : side.GetSlots()) sum += worth(id, side.GetPosition(slot));
        return sum;
    };
    std::vector<int> bench = sheet.GetBench();
    sheet.Move(sheet.GetPlayer(2), 11);
    sheet.Move(bench.back(), 1); // a field player becomes the goalkeeper
    sheet.SetBest(worth);
    EXPECT_EQ(sheet.Check(), Refusal::None);
    int most = total(sheet);
    std::vector<int> squad = Team();
    std::ranges::copy(sheet.GetBench(), std::back_inserter(squad));
    for (int id : squad) {
        for (int slot = 1; slot <= 11; ++slot) {
            LineUp other = sheet;
            if (other.Move(id, slot) != Refusal::None) continue;
            EXPECT_LE(total(other), most) << id << " at " << slot;
        }
    }
}

TEST_F(CoachLineUpTest, TheFirstElevenIsTheBestAndTheCoachsOwnElevenIsKept) {
    auto worth = [this](int id, int position) {
        double today = Man(id).GetPositionAbilityScore(position) * double{Man(id).GetMatchRatio()};
        return LineUp::WorthInEleven(today, LineUp::FamiliarityOf(Man(id), position));
    };
    auto total = [&](const LineUp& side) {
        int sum = 0;
        for (auto [slot, id] : side.GetSlots()) sum += worth(id, side.GetPosition(slot));
        return sum;
    };
    int first = sheet.GetFormationId();
    for (int formation : {first, 2, 5}) {
        if (formation != first) sheet.SetFormation(formation);
        LineUp best = sheet;
        best.SetBest(worth);
        EXPECT_EQ(total(sheet), total(best)) << formation;
        for (auto [slot, id] : sheet.GetSlots())
            EXPECT_LE(std::abs(LineOf(Man(id).GetPositionId()) - LineOf(sheet.GetPosition(slot))), 1)
                << "somebody plays too far from his own position in formation " << formation;
    }

    sheet.Move(sheet.GetPlayer(2), 11);
    matches().SetCurBattleFormation(club.Id, sheet.GetFormationId(), 1, sheet.GetSlots());
    EXPECT_EQ(Match().GetLineUp(club.Id).GetSlots(), sheet.GetSlots());
}

// Also when a midfielder on the bench would be a little better in that position.
TEST_F(CoachLineUpTest, AMissingBackIsReplacedByABackAndNobodyElseMoves) {
    matches().SetCurBattleFormation(club.Id, sheet.GetFormationId(), 1, sheet.GetSlots());
    for (int place : {2, 3, 4, 5}) {
        CoachNPCPlayer& back = Man(sheet.GetPlayer(place));
        back.InjuredType = InjuryType::SLIGHT_INJURY;
        LineUp later = Match().GetLineUp(club.Id);
        back.InjuredType = InjuryType::NORMAL;
        for (auto [slot, id] : sheet.GetSlots()) EXPECT_EQ(later.GetPlayer(slot) == id, slot != place) << slot;
        EXPECT_EQ(LineOf(Man(later.GetPlayer(place)).GetPositionId()), PlayerPositionType::BACK_FIELD) << place;
    }
}

// A half costs ten points of stamina. A footballer with fifty or less is tired.
TEST_F(CoachLineUpTest, AManWhoWillTireInTheMatchCountsForLess) {
    CoachNPCPlayer& man = Man(sheet.GetPlayer(11));
    struct Case {
        int stamina;
        bool tires;
        float share;
    };
    for (auto [stamina, tires, share] : {Case{61, false, 1}, {60, true, 0.8f}, {51, true, 0.8f}, {50, false, 0.6f}}) {
        man.ClearStatus();
        man.DelHP(man.HP() - stamina);
        EXPECT_EQ(man.TiresInMatch(), tires) << stamina;
        EXPECT_FLOAT_EQ(man.GetMatchRatio(), share) << stamina;
    }
}

TEST_F(CoachLineUpTest, ASentOffManIsNotReplacedAndTheGoalIsNeverEmpty) {
    PlayFirstHalf();
    int keeper = sheet.GetPlayer(1), back = sheet.GetPlayer(3), hurt = sheet.GetPlayer(7);
    EXPECT_EQ(sheet.Check(keeper, 3), Refusal::None);
    Match().GetUserClub()->GetPlayer(back)->yellowCard = 2;
    Man(hurt).InjuredType = InjuryType::SLIGHT_INJURY;
    sheet = Match().GetLineUp(club.Id);
    int reserve = sheet.GetBench().front();
    EXPECT_EQ(sheet.GetPlayer(7), hurt) << "an injured footballer must stay until his coach replaces him";
    EXPECT_EQ(sheet.Move(reserve, 3), Refusal::SentOff);
    EXPECT_EQ(sheet.Move(back, 4), Refusal::SentOff);
    EXPECT_EQ(sheet.Move(keeper, 3), Refusal::NobodyInGoal);
    EXPECT_EQ(sheet.Move(hurt, 3), Refusal::None) << "a teammate may take the place of the footballer who was sent off";
    std::vector<int> team = Team();
    sheet.SetFormation(2);
    EXPECT_THAT(Team(), UnorderedElementsAreArray(team));
    EXPECT_EQ(sheet.GetPlayer(1), keeper);

    Match().GetUserClub()->GetPlayer(keeper)->yellowCard = 2;
    sheet = Match().GetLineUp(club.Id);
    EXPECT_EQ(sheet.Check(), Refusal::NobodyInGoal);
    EXPECT_EQ(sheet.Move(sheet.GetPlayer(9), 1), Refusal::None);
    EXPECT_EQ(sheet.Check(), Refusal::None);
}

TEST_F(CoachLineUpTest, ElevenMenBeginUnlessThereAreFewer) {
    FormationSlots ten = sheet.GetSlots();
    ten.erase(10);
    sheet.Restore(sheet.GetFormationId(), ten);
    EXPECT_EQ(sheet.Check(), Refusal::PlacesEmpty);

    for (CoachNPCPlayer* player : club.CoachNpcPlayers)
        if (sheet.GetSlot(player->GetID()) == 0) player->InjuredType = InjuryType::SERIOUS_INJURY;
    sheet = Match().GetLineUp(club.Id);
    EXPECT_EQ(sheet.GetSlots().size(), 10u);
    EXPECT_EQ(sheet.Check(), Refusal::None);
}

} // namespace
