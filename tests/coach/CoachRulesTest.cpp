/*
 * Plays through a coach's career and checks which achievements come out of it. The first test
 * moves the clock past the last course of the domestic league, runs the season-end check and looks
 * for an id in the achievement manager's pop list. The second test loads one career with results,
 * transfers, counters and a hand-made match, then walks the achievement table and repeats the
 * check for each coach row until it completes. The career must be built up before that walk,
 * because the arguments passed to a check describe just the event itself.
 */
#include "career/achievements/AchievementLogic.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/match/CoachBattleResult.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/person/CoachUserTacticsManager.h"
#include "data/tables/LeagueConfig.h"
#include "tests/coach/CoachTest.h"

#include <gmock/gmock.h>

using namespace Kickvale;
using Tavo::EventArgs;

namespace {

class CoachRulesTest : public CoachTest {
protected:
    // Checks as the game does: achievements of the moment `Call` by their id, all others of a moment together.
    static void CheckRow(const AchievementConfig& row, const EventArgs& args) {
        // The script of the row must be one that AchievementLogic knows, since the result of Find
        // is dereferenced at once.
        AchievementMoment moment = AchievementLogic::Find(row.script)->moment;
        if (moment == AchievementMoment::Call) AchievementManager::Instance().Check(row.id, args);
        else AchievementManager::Instance().CheckAll(moment, args);
    }
};

TEST_F(CoachRulesTest, TheEndOfASeasonIsCheckedForAchievements) {
    League& league = *CoachLeagueManager::Instance().GetDomesticLeague(Hire().LeagueId);
    // One day past the last course, so that no course lies ahead of the clock when the season end
    // is checked.
    GameTime::SetTime(league.NowSeason->Courses.back().second.Time + GameConst::DAY);
    league.CheckSeasonEnd();
    EXPECT_THAT(AchievementManager::Instance().PopList,
                testing::Contains(int{AchievementId::CoachClubNeverLoseInOneSeason}));
}

// Everything that an achievement counts happens in this career.
TEST_F(CoachRulesTest, AFullCareerCompletesAllAchievements) {
    constexpr int Many = 20;
    CoachClub& club = Hire(1013);
    for (int match = 0; match < 30; ++match) club.AddResult(3, 0, BattleResultType::WIN);
    club.LeagueId = GameConst::S_LEAGUES[0];
    coach().ClubManager->GetLeague()->NowSeason->Champion = &club;
    GameTime::SetTime(CoachConst::RETIRE_DAY_TICK(GameTables::Csv_Version));

    // The best footballers of the world join the coach's club, in good form.
    std::vector<CoachNPCPlayer*> best;
    // GetPlayers is walked as const, so each footballer is fetched again by his id to get a
    // pointer that the transfer below may change.
    for (const CoachNPCPlayer& player : CoachPlayerManager::Instance().GetPlayers())
        best.push_back(CoachPlayerManager::Instance().GetNpcPlayer(player.GetID()));
    // Sorted from best to worst; footballers with equal scores stay in the order in which they
    // were collected. The world needs at least 20 footballers, or first(Many) would reach past the
    // end.
    std::ranges::stable_sort(best, std::greater(),
                             [](const auto* player) { return player->GetPositionAbilityScore(); });
    for (CoachNPCPlayer* player : std::span(best).first(Many))
        CoachPlayerManager::Instance().PlayerChangeClub(*player, club);
    coach().ChangePlayersStatus(2);
    for (const auto& [id, count] : coach().TacticsManager->TacticsCountDic) coach().TacticsManager->AddCount(id);
    for (const auto& [id, level] : coach().FormationManager->FormationDic)
        coach().FormationManager->SetFormationExpByLevel(id, Many);

    coach().ClubManager->NowClubTime = Many * 365;
    for (int CoachUserClubManager::*count :
         {&CoachUserClubManager::ContinuousTargetAchieveCount, &CoachUserClubManager::ClubChangeCount,
          &CoachUserClubManager::playersSignedByScout})
        (*coach().ClubManager).*count = Many;
    using Stats = CoachUserStatisticsSaveData;
    CoachUserStatisticsManager& statistics = *coach().StatisticsManager;
    // These counters are raised through the manager's own methods, one step per round, so they end
    // as runs of twenty and not as values written from outside.
    for (int time = 0; time < Many; ++time) {
        for (int Stats::*count :
             {&Stats::ContinuousTacticsRestrict, &Stats::ContinuousGoalThree, &Stats::ContinuousZeroKeeper,
              &Stats::ContinuousCandidateWorldYearMvp, &Stats::ContinuousWorldYearMvp})
            statistics.Count(count);
        statistics.AddContinuousSLeagueChampion();
        statistics.AddContinuousCLChampion();
    }
    for (int league : GameConst::S_LEAGUES) statistics.AddChampion(league);

    // A comeback with ten men: the opponent leads 1:0 at half time, the coach's club scores twice
    // afterwards and wins 2:1, and its one listed footballer has two yellow cards. The result is
    // built from pointers to both sides, so they must live until the last check.
    BattleClubBase own(club.Id, club.Name), opponent(Clubs().back()->Id, Clubs().back()->Name);
    own.Goal = {.SecondHalfGoal = 2};
    opponent.Goal = {.FirstHalfGoal = 1};
    own.AddToPlaying(own.AddPlayer(*club.Players.front()), 0);
    own.PlayingList.front()->yellowCard = 2;
    CoachBattleResult result{&own, &opponent, 71, 29};
    // Arguments for rows that need their own; a row that is not in this map is checked with the
    // match result.
    const std::map<int, EventArgs> asked = {
        {AchievementId::CoachTurnTheTide, EventArgs(&result)},
        {AchievementId::CoachBallControl, EventArgs(&result)},
        {AchievementId::CoachWinWhenRedCard, EventArgs(&result)},
        {AchievementId::CoachSignPlayer, EventArgs(MarketTalkSuccessProbabilityType::ONE)},
        {AchievementId::CoachAbilityLevel, EventArgs(AbilityMin{6, CoachConst::COACH_ABILITY_MAX_LEVEL})},
        {AchievementId::CoachMonthMVPInOneYear, EventArgs(std::vector<int>(4, coach().Id))},
    };
    AchievementManager& achievements = AchievementManager::Instance();
    for (const AchievementConfig& row : ConfigList<AchievementConfigTable>()) {
        if (row.model != AchievementModel::Coach) continue;
        const AchievementData& achievement = *Tavo::Find(achievements.AchievementDic, row.id);
        // A row with target 3 gets up to three checks. Rows of the same moment are checked
        // together, so a row may already be complete when its turn comes, and then the loop does
        // nothing.
        for (int time = 0; time < row.target && !achievement.IsComplete(); ++time)
            CheckRow(row, asked.contains(row.id) ? asked.at(row.id) : EventArgs(&result));
        EXPECT_TRUE(achievement.IsComplete())
            << row.id << " " << row.script << " was not completed: add its event to this test, or correct its rule";
    }
    // The message after << is evaluated only if the expectation fails, so front() is not called on
    // an empty list.
    EXPECT_TRUE(run.problems.empty()) << run.problems.front();
}

} // namespace
