/*
 * Checks who may stand where in the coach's line-up, before a match and at half time. The fixture
 * turns the calendar until a match is waiting and takes the line-up for it; the tests rearrange it
 * and compare the refusal that Move or Check gives. After an injury, a card or a departure they
 * fetch the line-up from the match again, because the one in hand was made before it.
 * PlayFirstHalf leads from the free choice before kick-off to the half-time rules, where changes
 * are limited.
 */
#include "tests/coach/CoachCareerTest.h"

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

    // Everybody can play on, whatever has happened.
    void PlayFirstHalf() {
        FirstHalf();
        // The red card has to be looked up before the yellow cards are cleared, since two of them
        // also count as a sending-off.
        for (BattlePlayer& player : Match().GetUserClub()->Players) {
            if (player.HaveRedCard()) player.EndBattleTime = BattleTime::TOTAL_TIME;
            player.yellowCard = 0;
        }
        for (CoachNPCPlayer* player : club.CoachNpcPlayers) player->InjuredRecovery();
        // Fetched last, so that the line-up already knows of the healed injuries and the cleared
        // cards.
        sheet = Match().GetLineUp(club.Id);
    }

    CoachNPCPlayer& Man(int id) { return *club.GetCoachNpcPlayer(id); }
    static int LineOf(int position) { return FindConfig<PositionConfigTable>(position)->type; }
    // Just the men without their places, for checks where they may be moved around but not
    // exchanged.
    std::vector<int> Team() const {
        std::vector<int> team;
        for (auto [slot, id] : sheet.GetSlots()) team.push_back(id);
        return team;
    }

    // Bound once, so the coach needs a club before the fixture is built. It stands before the
    // constructor's body runs, which already uses its id.
    CoachClub& club = *coach().GetClub();
    LineUp sheet;
};

TEST_F(CoachLineUpTest, BeforeTheMatchAnyFitManMayPlayAnywhere) {
    ASSERT_EQ(sheet.GetSlots().size(), 11u);
    std::vector<int> bench = sheet.GetBench();
    ASSERT_EQ(bench.size() + 11, club.CoachNpcPlayers.size());
    EXPECT_TRUE(
        std::ranges::is_sorted(bench, std::greater(), [&](int id) { return Man(id).GetPositionAbilityScore(); }));

    // Moving a man to a place that is taken swaps the two, so nobody drops out of the team.
    int left = sheet.GetPlayer(3), right = sheet.GetPlayer(4);
    EXPECT_EQ(sheet.Move(left, 4), Refusal::None);
    EXPECT_EQ(std::pair(sheet.GetPlayer(3), sheet.GetPlayer(4)), std::pair(right, left));
    for (size_t i = 0; i < 5; ++i) EXPECT_EQ(sheet.Move(bench[i], int(i) + 2), Refusal::None);
    EXPECT_EQ(sheet.GetPlayer(2), bench[0]);
    EXPECT_EQ(sheet.Check(), Refusal::None);

    // The first five reserves have just been moved into the team, so the next two are taken, who
    // are still on the bench.
    Man(bench[5]).InjuredType = InjuryType::SLIGHT_INJURY;
    Man(bench[6]).SetYellowCard(BattleType::LEAGUE, 2);
    sheet = Match().GetLineUp(club.Id);
    // Kept to show that a refused move leaves the places as they were.
    LineUp before = sheet;
    EXPECT_EQ(sheet.Move(bench[5], 2), Refusal::Hurt);
    EXPECT_EQ(sheet.Move(bench[6], 2), Refusal::Banned);
    EXPECT_EQ(sheet.GetSlots(), before.GetSlots());

    for (const CoachFormationConfig& formation : ConfigList<CoachFormationConfigTable>()) {
        sheet.SetFormation(formation.id);
        EXPECT_EQ(sheet.GetSlots().size(), 11u) << formation.id;
        EXPECT_EQ(sheet.Check(), Refusal::None) << formation.id;
    }
}

TEST_F(CoachLineUpTest, AtHalfTimeThreeMenMayBeChanged) {
    PlayFirstHalf();
    std::vector<int> bench = sheet.GetBench();
    int starter = sheet.GetPlayer(5);
    EXPECT_EQ(sheet.GetChangesLeft(), 3);
    // The first three reserves take places 5, 6 and 7, which uses up the changes, so a fourth is
    // refused.
    for (int i = 0; i < 3; ++i) EXPECT_EQ(sheet.Move(bench[size_t(i)], 5 + i), Refusal::None);
    EXPECT_EQ(sheet.GetChangesLeft(), 0);
    EXPECT_EQ(sheet.Move(bench[3], 8), Refusal::ChangesMade);
    EXPECT_EQ(sheet.Move(bench[0], 9), Refusal::None)
        << "moving a footballer who is on the pitch must not need a change";
    // He was replaced at place 5 and now takes place 6 from the second reserve. Two of the three
    // reserves are left on the pitch, which frees one change for the move after this.
    EXPECT_EQ(sheet.Move(starter, 6), Refusal::None) << "a starter may come back, and his change is free again";
    EXPECT_EQ(sheet.Move(bench[3], 8), Refusal::None);

    std::vector<int> team = Team();
    sheet.SetFormation(5);
    EXPECT_THAT(Team(), UnorderedElementsAreArray(team)) << "another formation must keep the same eleven";
}

TEST_F(CoachLineUpTest, EachPlaceGetsTheBestManOfItsLine) {
    for (const CoachFormationConfig& formation : ConfigList<CoachFormationConfigTable>()) {
        sheet.SetFormation(formation.id);
        // Everybody who could still be chosen. Each man is struck off when his place is reached,
        // so a place is compared only with those who were left over for it; the lower places
        // choose first.
        std::vector<int> later = Team();
        std::ranges::copy(sheet.GetBench(), std::back_inserter(later));
        for (int slot = 1; slot <= 11; ++slot) {
            int id = sheet.GetPlayer(slot), position = sheet.GetPosition(slot);
            std::erase(later, id);
            // Pairs compare their first part first: a man of the right line with a score of 60
            // ranks above one of another line with 90. The score decides only between men who are
            // equal in that.
            auto rank = [&](int man) {
                return std::pair(Man(man).GetPositionType() == LineOf(position),
                                 Man(man).GetPositionAbilityScore(position));
            };
            for (int other : later) EXPECT_LE(rank(other), rank(id)) << formation.id << ", slot " << slot;
        }
    }
}

TEST_F(CoachLineUpTest, TheCoachsOwnElevenIsKept) {
    // A deliberately odd swap, so that the stored eleven differs from the one that was proposed;
    // if it were ignored, the comparison would show it.
    sheet.Move(sheet.GetPlayer(2), 11);
    matches().SetCurBattleFormation(club.Id, sheet.GetFormationId(), 1, sheet.GetSlots());
    EXPECT_EQ(Match().GetLineUp(club.Id).GetSlots(), sheet.GetSlots());
}

TEST_F(CoachLineUpTest, ASentOffManIsNotReplacedAndTheGoalIsNeverEmpty) {
    PlayFirstHalf();
    int keeper = sheet.GetPlayer(1), back = sheet.GetPlayer(3), hurt = sheet.GetPlayer(7);
    // Keeper and back may change places as long as both can play. The same swap is refused below,
    // where the back has been sent off and could not go in goal.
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

    // With the keeper sent off as well, the line-up is refused until a teammate from the pitch,
    // here the one at place 9, goes in goal.
    Match().GetUserClub()->GetPlayer(keeper)->yellowCard = 2;
    sheet = Match().GetLineUp(club.Id);
    EXPECT_EQ(sheet.Check(), Refusal::NobodyInGoal);
    EXPECT_EQ(sheet.Move(sheet.GetPlayer(9), 1), Refusal::None);
    EXPECT_EQ(sheet.Check(), Refusal::None);
}

TEST_F(CoachLineUpTest, WhoHasLeftTheClubIsInNoLineUp) {
    // Both rounds use the same match and club, so four men have left by the end: a starter and a
    // reserve before kick-off, and two more at half time.
    for (bool isHalfTime : {false, true}) {
        if (isHalfTime) PlayFirstHalf();
        std::vector<int> gone = {sheet.GetPlayer(9), sheet.GetBench().front()};
        for (int id : gone) club.PlayerLeave(Man(id));
        sheet = Match().GetLineUp(club.Id);
        // Another formation assigns the places again, which must not bring back a man who has
        // left.
        sheet.SetFormation(2);
        for (int id : gone) {
            EXPECT_EQ(sheet.GetSlot(id), 0) << isHalfTime;
            EXPECT_EQ(std::ranges::count(sheet.GetBench(), id), 0) << isHalfTime;
        }
    }
}

TEST_F(CoachLineUpTest, ElevenMenBeginUnlessThereAreFewer) {
    FormationSlots ten = sheet.GetSlots();
    ten.erase(10);
    // Ten men can be restored, but Check refuses them while there are fit reserves for the empty
    // place.
    sheet.Restore(sheet.GetFormationId(), ten);
    EXPECT_EQ(sheet.Check(), Refusal::PlacesEmpty);

    // Everybody without a place is injured, including the man who was just taken out of place 10.
    // Only ten fit men remain, so the same number that was refused above is now accepted.
    for (CoachNPCPlayer* player : club.CoachNpcPlayers)
        if (sheet.GetSlot(player->GetID()) == 0) player->InjuredType = InjuryType::SERIOUS_INJURY;
    sheet = Match().GetLineUp(club.Id);
    EXPECT_EQ(sheet.GetSlots().size(), 10u);
    EXPECT_EQ(sheet.Check(), Refusal::None);
}

} // namespace
