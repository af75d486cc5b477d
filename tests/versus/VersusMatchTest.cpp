/*
 * Plays whole matches between clubs of a small league and checks what the match code leaves
 * behind. Constructing a VersusMatch plays it and writes the results into the two clubs passed in,
 * so a test prepares the footballers first and then reads the match record, the clubs or the
 * league's points. Form, fitness, injuries and bans stay in those clubs from one match to the
 * next, which is why several tests reset them before each match. Where chance decides, a test
 * plays many matches and checks a total or a maximum.
 */
#include "data/constants/Vocabulary.h"
#include "tests/versus/VersusLeague.h"
#include "versus/match/VersusMatchClub.h"

#include <gtest/gtest.h>

#include <ranges>

using namespace Kickvale;

namespace {

// A footballer's goals are stored as a list of minutes, so the lengths of these lists add up to
// the goals of the side.
int GoalsOf(const VersusBattleClub& side) {
    int goals = 0;
    for (const VersusBattlePlayer& player : side.PlayingList) goals += static_cast<int>(player.GetGoalTime.size());
    return goals;
}

// Checks one side of a match record against itself and against the final score. PlayingList holds
// the starters and the substitutes who came on, and a starter keeps the state FIRST after he has
// left, so the count of eleven holds in spite of changes.
void CheckSide(const VersusBattleClub& side, int goals) {
    int starters = 0, changes = 0, left = 0, sentOff = 0;
    for (const VersusBattlePlayer& player : side.PlayingList) {
        starters += player.State == BattlePlayerState::FIRST;
        changes += player.State == BattlePlayerState::SUBSTITUTE_PLAYING;
        left += !player.IsPlayingToEnd();
        // Counts a red card only for a man who did not play to the end, so that sentOff is a part
        // of left.
        sentOff += !player.IsPlayingToEnd() && player.HaveRedCard();
        EXPECT_GT(player.score, 0);
        EXPECT_LE(player.score, 10);
        // Nobody scores after he has gone off. A goal in the very minute of his leaving still
        // counts.
        for (int minute : player.GetGoalTime) EXPECT_LE(minute, player.EndBattleTime);
    }
    EXPECT_EQ(starters, 11);
    EXPECT_LE(changes, 3);
    // Each substitute takes one man off, and a man sent off leaves without a replacement. Two
    // changes and one red card make three who left early.
    EXPECT_EQ(left, changes + sentOff);
    EXPECT_EQ(GoalsOf(side), goals);
    EXPECT_GE(side.ShootCount, side.ShootRightCount);
    EXPECT_GE(side.ShootRightCount, goals);
}

// Plays a season on one device, and books the same matches from their records on another.
TEST(VersusMatchTest, ASeasonAddsUpAndIsTheSameOnEveryDevice) {
    VersusLeague league;
    // Copied before the first round, so that both devices start from equal clubs.
    auto elsewhere = league.Clubs;
    int goals = 0;
    for (int round = 1; round <= VersusLeague::Rounds; ++round) {
        league.PlayRound(round, [&](VersusClub& home, VersusClub& away) {
            VersusMatch match(home, away);
            CheckSide(match.BattleData.HomeClub, match.HomeGoalTotal);
            CheckSide(match.BattleData.AwayClub, match.AwayGoalTotal);
            goals += match.HomeGoalTotal + match.AwayGoalTotal;
            // Packing and unpacking leaves the second device only what a record carries. If the
            // booking needed anything else, the clubs would differ at the end of the season.
            auto copy = Tavo::UnpackRecord<VersusBattle>(Tavo::PackRecord(match.BattleData));
            copy.FakeBattleSummary(elsewhere[home.ClubId], elsewhere[away.ClubId], match.HomeGoalTotal,
                                   match.AwayGoalTotal);
        });
    }
    int scored = 0, conceded = 0;
    for (const auto& [id, club] : league.Clubs) {
        EXPECT_EQ(club.WinCount + club.DrawCount + club.LostCount, VersusLeague::Rounds);
        EXPECT_EQ(club.GetTotalStatistics(StatisticsType::Goal), club.TotalGoal);
        // Comparing the packed bytes covers each packed member at once, not just the totals.
        EXPECT_EQ(Tavo::PackRecord(club), Tavo::PackRecord(elsewhere[id]));
        scored += club.TotalGoal;
        conceded += club.ToalGoalLost;
    }
    // Each goal is scored by one club and conceded by another, so both sums must equal the goals
    // counted during the matches.
    EXPECT_EQ(scored, goals);
    EXPECT_EQ(conceded, goals);
}

// The club releases the footballer after the match, before another device books it.
TEST(VersusMatchTest, AStoredMatchSkipsMenWhoHaveLeftTheSquad) {
    VersusLeague league;
    VersusClub &home = league.Clubs[1], &away = league.Clubs[VersusLeague::Own];
    auto elsewhere = league.Clubs;
    VersusMatch match(home, away);
    const auto& men = match.BattleData.HomeClub.PlayingList;
    int gone = men.front().Id, stays = men.back().Id;
    VersusClub& copy = elsewhere[home.ClubId];
    copy.RemovePlayer(gone);
    match.BattleData.FakeBattleSummary(copy, elsewhere[away.ClubId], match.HomeGoalTotal, match.AwayGoalTotal);
    // The comparison yields 1 for the man who stayed and 0 for the one who has gone: booking must
    // neither fail on him nor bring him back.
    for (int id : {gone, stays})
        EXPECT_EQ(copy.GetPlayerStatistics(StatisticsType::PlayingCount, id), id == stays) << id;
    // The club keeps the full score, even if the man who left has scored.
    EXPECT_EQ(copy.TotalGoal, match.HomeGoalTotal);
}

// Plays a match against another club. Returns the user's side.
VersusBattleClub Play(VersusLeague& league) {
    return VersusMatch(league.Clubs[VersusLeague::Own], league.Clubs[1]).BattleData.HomeClub;
}

// Searches by the position played in this match, which can differ from the man's own. The result
// is used unchecked, so the side must have somebody in goal.
int WhoIsInGoal(const VersusBattleClub& side) {
    return std::ranges::find(side.PlayingList, PositionId::GK, &VersusBattlePlayer::FakePosition)->Id;
}

// The steps build on each other: each call of Play uses up the bans set before it, and the next
// one shows who returns.
TEST(VersusMatchTest, AMissingGoalkeeperIsReplacedUntilHeIsBack) {
    VersusLeague league;
    VersusClub& club = league.Clubs[VersusLeague::Own];
    int keeper = WhoIsInGoal(Play(league));

    club.GetVersusPlayer(keeper)->SetYellowCard(2);
    int other = WhoIsInGoal(Play(league));
    EXPECT_NE(other, keeper);
    EXPECT_EQ(club.GetVersusPlayer(other)->Position, PositionId::GK);
    EXPECT_FALSE(club.GetVersusPlayer(keeper)->BeBan()) << "the ban must end after one match";
    EXPECT_EQ(WhoIsInGoal(Play(league)), keeper);

    // Bans the substitute goalkeeper too, so that an outfield player has to go in goal.
    for (VersusPlayer* man : club.GetVersusPlayers())
        if (man->Position == PositionId::GK) man->SetYellowCard(2);
    int helper = WhoIsInGoal(Play(league));
    EXPECT_NE(club.GetVersusPlayer(helper)->Position, PositionId::GK);

    // The bans ended with the last match, but the first goalkeeper is now gone for good, so the
    // second one takes over.
    club.RemovePlayer(keeper);
    EXPECT_EQ(WhoIsInGoal(Play(league)), other);
}

// An injured man is replaced only by a stronger one of his position, and plays on otherwise.
TEST(VersusMatchTest, TheStrongestOfAPositionPlaysForAnInjuredMan) {
    VersusLeague league;
    VersusClub& club = league.Clubs[VersusLeague::Own];
    int own = 0, others = 0;
    for (int slot = 1; slot <= 11; ++slot) {
        // Restores the line-up and heals everybody, so that the injury of the previous slot does
        // not influence this one.
        league.Record().FormationPosition = club.GetFormationById(1);
        for (VersusPlayer* man : club.GetVersusPlayers()) man->RecoverInjury(360'000);
        int hurt = league.Record().FormationPosition.at(slot);
        int position = FindConfig<CoachFormationConfigTable>(1)->GetIndexPosition(slot);
        // Skips a slot whose man plays out of his own position, because the checks below compare
        // men of one position.
        if (club.GetVersusPlayer(hurt)->Position != position) continue;
        // At 28 the injured man is strong and tends to keep his place, at 59 he is weak and tends
        // to lose it.
        for (int age : {28, 59}) {
            club.GetVersusPlayer(hurt)->SetHurt(36'000);
            club.GetVersusPlayer(hurt)->CurAge = age;
            int plays = club.GetLineUpForKickOff().at(slot);
            for (const VersusPlayer* man : club.GetVersusPlayers()) {
                // Only the injured man himself and those outside the first team can fill the slot.
                // A stronger man who already plays elsewhere does not count.
                bool isFree = man->id == hurt || !league.Record().IsPlayerInFirstTeam(man->id);
                if (!isFree || man->Position != position) continue;
                EXPECT_GE(club.GetVersusPlayer(plays)->GetAtkAndDef(), man->GetAtkAndDef()) << slot;
            }
            EXPECT_EQ(club.GetVersusPlayer(plays)->Position, position);
            ++(plays == hurt ? own : others);
        }
    }
    // Both outcomes must have occurred, or the loop would have tested just one half of the rule.
    EXPECT_GT(own, 0);
    EXPECT_GT(others, 0);
}

// Sixty matches bring at most 60 * 3 = 180 points. The exhausted club must stay below 20, and with
// the cheat it must reach exactly 180.
TEST(VersusMatchTest, ATiredClubSeldomWinsWithoutTheDevelopersCheat) {
    VersusLeague league;
    VersusClub& club = league.Clubs[VersusLeague::Own];
    auto points = [&] {
        int before = league.Points;
        for (int match = 0; match < 60; ++match) {
            for (VersusPlayer* man : club.GetVersusPlayers()) man->Status = PlayerStatus::NORMAL;
            Play(league);
        }
        return league.Points - before;
    };
    for (VersusPlayer* man : club.GetVersusPlayers()) man->DelHP(200);
    int tired = points();
    EXPECT_LT(tired, 20);
    league.AlwaysWinStatus = 1;
    EXPECT_EQ(points(), 180);
}

// What the service and the other games refuse must never happen in a real match.
TEST(VersusMatchTest, TheMostOneSidedMatchIsPossible) {
    VersusLeague league;
    VersusClub &best = league.Clubs[VersusLeague::Own], &worst = league.Clubs[1];
    for (VersusPlayer* man : worst.GetVersusPlayers()) man->name_en = std::string(1'000, 'x'); // by a changed game
    int most = 0;
    // High scores are rare, so it takes thousands of matches to come near the highest one. The
    // loop restores the extreme conditions each time, because a match changes them.
    for (int match = 0; match < 3'000; ++match) {
        for (VersusClub* club : {&best, &worst})
            for (VersusPlayer* man : club->GetVersusPlayers()) {
                man->RecoverInjury(1'000'000);
                man->CurAge = club == &best ? 28 : 59;
                man->Status = club == &best ? PlayerStatus::VERY_GOOD : PlayerStatus::VERY_DOWN;
                if (club == &best) man->AddHp(200);
                else man->DelHP(200);
            }
        VersusMatch played(best, worst);
        EXPECT_TRUE(played.BattleData.HomeClub.IsPossible());
        EXPECT_TRUE(played.BattleData.AwayClub.IsPossible());
        most = std::max(most, played.HomeGoalTotal);
    }
    EXPECT_GE(most, 8) << "these matches must be one-sided";
    // Leaves a quarter of the limit as a margin for scores even rarer than those seen here.
    EXPECT_LE(most, VersusBattleClub::MostGoals * 3 / 4);
}

TEST(VersusMatchTest, AnExhaustedManSeldomComesOn) {
    VersusLeague league;
    VersusClub& club = league.Clubs[VersusLeague::Own];
    std::map<int, int> calls;
    // Plays 300 matches and counts how often each man comes on. Everybody is fresh before each
    // match except the man with the given id.
    auto play = [&](int exhausted) {
        calls.clear();
        for (int match = 0; match < 300; ++match) {
            for (VersusPlayer* man : club.GetVersusPlayers()) {
                man->RecoverInjury(1'000'000);
                man->Status = PlayerStatus::NORMAL;
                man->AddHp(200);
                if (man->id == exhausted) man->DelHP(200);
            }
            for (const VersusBattlePlayer& player : Play(league).PlayingList)
                calls[player.Id] += player.State == BattlePlayerState::SUBSTITUTE_PLAYING;
        }
    };
    play(0);
    // Copies the pair out of the map, since the next run clears it.
    auto [joker, before] = *std::ranges::max_element(calls, {}, [](const auto& man) { return man.second; });
    play(joker);
    EXPECT_LT(calls[joker], before / 2);
}

TEST(VersusMatchTest, AgeCountsInEveryPosition) {
    VersusLeague league;
    VersusClub& club = league.Clubs[VersusLeague::Own];
    // Builds the side anew on each call, so that it picks up the age set just before.
    auto strength = [&](int positionId) {
        VersusMatchClub side(club);
        side.Players.front().SetFakePositionId(positionId);
        return side.Players.front().GetAtk() + side.Players.front().GetDef();
    };
    VersusPlayer& man = *club.GetVersusPlayers().front();
    // Tries his own position and a foreign one: DC, or MC if he is a DC himself.
    for (int positionId : {man.Position, man.Position == PositionId::DC ? PositionId::MC : PositionId::DC}) {
        man.CurAge = 28;
        int atHisBest = strength(positionId);
        man.CurAge = 55;
        EXPECT_LT(strength(positionId), atHisBest * 8 / 10) << positionId;
    }
}

// Each row holds the base, the goal difference and the expected award. A draw pays the base, a
// defeat by seven pays nothing, and one by eight costs the owner 100, so the award is not cut off
// at zero.
TEST(VersusMatchTest, OwnersArePaidByGoalDifference) {
    for (auto [base, difference, award] : std::initializer_list<std::array<int, 3>>{{1000, 1, 1400},
                                                                                    {1000, 3, 1599},
                                                                                    {1000, 0, 1000},
                                                                                    {1000, -1, 599},
                                                                                    {1000, -7, 0},
                                                                                    {1000, -8, -100},
                                                                                    {100, -1, 59}})
        EXPECT_EQ(VersusMatchClub::CalcBattleAward(base, difference), award) << base << " " << difference;
}

} // namespace
