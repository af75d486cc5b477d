#include "career/achievements/AchievementManager.h"
#include "coach/achievements/CoachFigures.h"
#include "coach/achievements/CoachRules.h"
#include "data/tables/ConfigManger.h"
#include "match/PlayerBattle.h"
#include "persistence/RecordManager.h"
#include "persistence/records/PlayerDeal.h"
#include "tests/World.h"
#include "tests/framework/TestRun.h"

using namespace Kickvale;
using Tavo::EventArgs;

namespace {

// A coach to whom everything happens completes everything that his career promises.
TEST(CoachRulesTest, AFullCareerReachesEverything) {
    const std::filesystem::path shipped = engine::Resources::Directory();
    TestRun run;
    engine::Resources::SetDirectory(shipped);
    World world;
    RecordManager::Instance().Init();
    AchievementManager& achievements = AchievementManager::Instance();
    achievements.Init();
    achievements.LoadData();
    AchievementLogic::Use(CoachRules::All());

    std::vector<Club*> clubs = ClubManager::Instance().GetClubs();
    Club& club = **std::ranges::find(clubs, 3, [](const Club* each) {
        const LeagueConfig* league = FindConfig<LeagueConfigTable>(each->LeagueId);
        return league ? league->Level : 0;
    });
    for (int match = 0; match < 30; ++match) club.AddResult(3, 0, BattleResultType::WIN);
    club.LeagueId = GameConst::S_LEAGUES[0];
    GameTime::SetTime(CoachConst::RETIRE_DAY_TICK(GameTables::Csv_Version));

    constexpr int Many = 20;
    struct Coach : CoachFiguresPort {
        CoachFigures figures;
        CoachFigures GetFigures() const override { return figures; }
    } coach;
    std::vector<int> squad(Many, PlayerStatus::VERY_GOOD), best(Many, 95);
    coach.figures = {.Id = 200'000'001,
                     .Club = &club,
                     .NowClubTime = Many * 365,
                     .ContinuousTargetAchieveCount = Many,
                     .ClubChangeCount = Many,
                     .playersSignedByScout = Many,
                     .PlayerStatus = squad,
                     .PlayerScores = best,
                     .TacticsCounts = best,
                     .FormationLevels = best,
                     .ContinuousTacticsRestrict = Many,
                     .ContinuousGoalThree = Many,
                     .ContinuousZeroKeeper = Many,
                     .ContinuousSLeagueChampion = Many,
                     .ContinuousCLChampion = Many,
                     .ContinuousCandidateWorldYearMvp = Many,
                     .ContinuousWorldYearMvp = Many};
    for (int league : GameConst::S_LEAGUES) coach.figures.LeagueChampion[league] = 1;

    PlayerLeagueBattle match(1, club, *clubs.front(), club.LeagueId, 1, 1);
    match.BeginBattle();
    match.HomeClub.Goal = {.SecondHalfGoal = 2};
    match.AwayClub.Goal = {.FirstHalfGoal = 1};
    match.HomeClub.PlayingList.front()->yellowCard = 2;
    CoachBattleResult result{&match.HomeClub, &match.AwayClub, 71, 29};
    const std::map<int, EventArgs> asked = {
        {AchievementId::CoachTurnTheTide, EventArgs(&result)},
        {AchievementId::CoachBallControl, EventArgs(&result)},
        {AchievementId::CoachWinWhenRedCard, EventArgs(&result)},
        {AchievementId::CoachSignPlayer, EventArgs(MarketTalkSuccessProbabilityType::ONE)},
        {AchievementId::CoachAbilityLevel, EventArgs(AbilityMin{6, CoachConst::COACH_ABILITY_MAX_LEVEL})},
        {AchievementId::CoachMonthMVPInOneYear, EventArgs(std::vector<int>(4, coach.figures.Id))},
    };
    for (const AchievementConfig& row : ConfigList<AchievementConfigTable>()) {
        if (row.model != AchievementModel::Coach) continue;
        const AchievementData& achievement = *Tavo::Find(achievements.AchievementDic, row.id);
        for (int time = 0; time < row.target && !achievement.IsComplete(); ++time)
            achievements.Check(row.id, asked.contains(row.id) ? asked.at(row.id) : EventArgs());
        EXPECT_TRUE(achievement.IsComplete()) << row.id << " " << row.script;
    }
    EXPECT_TRUE(run.problems.empty()) << run.problems.front();
}

} // namespace
