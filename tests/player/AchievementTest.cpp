/*
 * Puts the achievement rules to work from outside: a fixture gives the user a club, builds matches
 * that are emptied and refilled by hand, and sends these or plain figures through Check, after
 * which progress, points and reports are compared. MakeMatch yields a Match whose references point
 * into its own battle; Check passes it on through the career port, and Get reads the outcome from
 * the AchievementManager singleton. That manager and RecordManager are shared, so helpers that run
 * several cases in one test clear the saved rows first. A restart is imitated by Flush, Init and
 * LoadData, in this order.
 */
#include "career/achievements/AchievementLogic.h"
#include "career/achievements/AchievementService.h"
#include "data/constants/IAPConst.h"
#include "data/tables/GameTables.h"
#include "data/tables/HonorConfig.h"
#include "persistence/records/PlayerDeal.h"
#include "player/achievements/PlayerRules.h"
#include "player/club/UserClubManager.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserStatisticsManager.h"
#include "tests/player/CareerTest.h"

#include <set>

using namespace Kickvale;
using Tavo::EventArgs;

namespace {

// Each test gets a user with a club and an opponent before its body runs, because MakeMatch
// dereferences both without a check.
class AchievementTest : public CareerTest {
protected:
    AchievementTest() {
        // The leagues get their season first; MakeMatch later reads the season id of the league
        // that the given club plays in.
        LeagueManager::Instance().InitLeaguesSeason();
        user.ClubManager->FirstGiveClub();
        opponent = ClubManager::Instance().GetClubs().front();
    }

    AchievementManager& achievements = AchievementManager::Instance();
    // Dereferences the lookup at once, so the id must have a row in the dictionary. The tests call
    // this anew after each Check or LoadData instead of keeping the reference.
    AchievementData& Get(int id) { return *Tavo::Find(achievements.AchievementDic, id); }
    // Goes through the career port and not straight to the manager, so the port's route to the
    // rules is tested as well. The arguments stay empty for rules that read the career's own
    // state.
    void Check(int id, const EventArgs& args = {}) { CareerPort::Current().CheckAchievement(id, args); }

    // A match of the user's club, to be filled by hand.
    struct Match {
        // Declared first because members are initialised in order and the references below are
        // bound through it. They point into the heap object, so they stay valid when a Match is
        // moved, but not once the battle has been given away and destroyed.
        std::unique_ptr<PlayerBattle> battle;
        PlayerBattleClub& own = battle->HomeClub;
        PlayerBattleClub& other = battle->AwayClub;
        BattlePlayer& player = *own.UserPlayer;

        // Touches the footballer alone: the club's score stays as it was, so a case that needs
        // both has to set Goal too. The count is derived from the list, {80, 3} giving 2, so the
        // two cannot disagree.
        void Score(std::vector<int> minutes) {
            player.GetGoalTime = minutes;
            player.goal = static_cast<int>(minutes.size());
        }
    };

    // Battle picks the type of competition; the club's own league and its current season are
    // passed in each case, even for a cup. The match is really begun, to get its line-ups, and
    // then wiped to a 0-0 draw, so that a test states only what matters to it.
    template <class Battle = PlayerLeagueBattle>
    Match MakeMatch() {
        Club& club = *user.ClubManager->Club;
        int season = LeagueManager::Instance().GetLeague(club.LeagueId)->GetNowSeasonId();
        auto battle = std::make_unique<Battle>(1, club, *opponent, club.LeagueId, season, 1);
        battle->BeginBattle();
        BattlePlayer* me = battle->HomeClub.UserPlayer; // also when the coach has left the footballer out
        // He is appended only if he is not a starter yet, otherwise he could stand in PlayingList
        // twice. This has to be asked before the next line overwrites his state.
        if (me->state != BattlePlayerState::FIRST) battle->HomeClub.PlayingList.push_back(me);
        me->state = BattlePlayerState::FIRST;
        for (PlayerBattleClub* side : {&battle->HomeClub, &battle->AwayClub}) {
            side->Goal = {};
            side->ResultType = BattleResultType::DRAW;
            side->ShootoutResult.clear();
            for (BattlePlayer& player : side->Players) {
                // Assigning through the base reference replaces the PlayerShow part only. The
                // state is read from the old value before the assignment, so the line-up survives
                // while the other figures there fall back to their defaults.
                static_cast<PlayerShow&>(player) = {.state = player.state};
                player.GetGoalTime.clear();
            }
        }
        // The braces fill battle alone; the references then use their default initialisers and
        // bind into the object just moved in.
        return {std::move(battle)};
    }

    // Borrowed from ClubManager and set once, in the constructor.
    Club* opponent;
};

// Compares the names in both directions: a row without a rule fails at Find, and a rule without a
// row fails at the final comparison. Several rows may share one script, as the set swallows
// repeats.
TEST_F(AchievementTest, EveryRowNamesARuleAndEveryRuleIsNamed) {
    std::set<std::string_view> named, rules;
    for (const AchievementConfig& row : ConfigList<AchievementConfigTable>()) {
        if (row.model == AchievementModel::Coach) continue;
        EXPECT_NE(AchievementLogic::Find(row.script), nullptr) << row.id << " " << row.script;
        named.insert(row.script);
    }
    // One set takes the names of both lists, so insert also reports a name that occurs once in
    // each.
    for (std::span list : {AchievementLogic::SystemRules(), PlayerRules::All()})
        for (const AchievementRule& rule : list) EXPECT_TRUE(rules.insert(rule.name).second) << rule.name;
    EXPECT_EQ(named, rules);
}

// The game's rules check these achievements, not the screens with the buttons.
TEST_F(AchievementTest, ActionsCountWhicheverButtonWasPressed) {
    // He is hurt first so that there is something to treat, and the assertion ends the test if the
    // treatment is refused.
    user.Model->SetHurt();
    ASSERT_TRUE(user.Treatment(TreatmentType::GIVE_UP));
    user.AddExpBuff(IAPConst::medicineDic[0]);
    user.Retire();
    // Check is not called in this test, so a progress of 1 can only come from the actions
    // themselves.
    for (int id : {AchievementId::ForgiveWhenConservativeTreatment, AchievementId::BuyExpMedicine,
                   AchievementId::OneClubInLife, AchievementId::PlayerRetire})
        EXPECT_EQ(Get(id).GetProgress(), 1) << id;
}

TEST_F(AchievementTest, AnAchievementIsCompletedOnceAndStaysSoAfterARestart) {
    Listen(EventConfig::UIOpenPanel);
    Listen(EventConfig::AchievementComplete);
    // The count so far is the baseline, so that only panels opened from here on matter.
    int opened = Count(EventConfig::UIOpenPanel);
    // Read from the table, so the test follows a changed target. It has to be above 4, or the fall
    // to 3 further down would not be a fall.
    int target = Get(AchievementId::ContinuousInStartLineup).Cfg->target;

    auto SetStarts = [&](int starts) { ChangeStatistics([=](auto& data) { data.ContinuousFirst = starts; }); };
    SetStarts(target - 1);
    Check(AchievementId::ContinuousInStartLineup);
    // His run of starts is broken and the statistic falls from target - 1 to 3, but the
    // achievement keeps the best figure it has seen. Short of the target it gives no points.
    SetStarts(3);
    Check(AchievementId::ContinuousInStartLineup);
    EXPECT_EQ(Get(AchievementId::ContinuousInStartLineup).GetProgress(), target - 1);
    EXPECT_EQ(achievements.Point, 0);

    // Two above the target and checked twice, which must still complete it only once. The other
    // achievement completes on a single Check without any figure.
    SetStarts(target + 2);
    for (int i = 0; i < 2; ++i) Check(AchievementId::ContinuousInStartLineup);
    Check(AchievementId::BuyExpMedicine);
    // Both completions wait in the list in the order they happened, while a single panel is opened
    // for the two.
    EXPECT_THAT(achievements.PopList,
                testing::ElementsAre(AchievementId::ContinuousInStartLineup, AchievementId::BuyExpMedicine));
    EXPECT_EQ(Count(EventConfig::UIOpenPanel), opened + 1);
    EXPECT_EQ(Count(EventConfig::AchievementComplete), 1);
    EXPECT_TRUE(achievements.HasNew());

    // Had the second Check paid again, the points of the first achievement would be in this sum
    // twice.
    int points = achievements.Point;
    EXPECT_EQ(points, Get(AchievementId::ContinuousInStartLineup).GetAchievePoint() +
                          Get(AchievementId::BuyExpMedicine).GetAchievePoint());
    // Flush has to come before Init, which takes the records up again; otherwise the restart could
    // miss what was just completed.
    RecordManager::Instance().Flush();
    RecordManager::Instance().Init();
    const auto& rows = ConfigList<AchievementConfigTable>();
    // Loading twice with nothing in between shows that the totals are rebuilt and not added to:
    // adding would give 2 * points and a count of 2 in the second round.
    for (int start = 0; start < 2; ++start) {
        achievements.LoadData();
        EXPECT_EQ(achievements.Point, points);
        // One of the two completed achievements has this type, hence 1. GetCountByType, by
        // contrast, gives the number of rows of the type, completed or not.
        EXPECT_EQ(achievements.AchieveCountDicByType[AchievementType::Player_Challenge], 1);
        EXPECT_EQ(achievements.GetCountByType(AchievementModel::Player, AchievementType::Player_Challenge),
                  std::ranges::count(rows, int{AchievementType::Player_Challenge}, &AchievementConfig::type));
    }
    achievements.RemoveAllNew();
    EXPECT_FALSE(achievements.HasNew());
}

TEST_F(AchievementTest, WhatWasCompletedStaysSoWhenItsTargetIsRaised) {
    const int ids[] = {AchievementId::Goal5In9Minute, AchievementId::NineAgainstZero, AchievementId::CoachBallControl};
    // Both steps are needed: Init takes the records from the file, and LoadData turns them into
    // progress and points.
    auto load = [&] {
        RecordManager::Instance().Init();
        achievements.LoadData();
    };
    // An earlier version has written this file, when 3 goals, a 6-0 and 60% of the ball were enough.
    std::string file = "92 84 ce00019642 94ce00019642 01c3c2 ce0001964c 94ce0001964c 06c3c3"
                       "ce00018e84 94ce00018e84 03c3c3 ce0003112c 94ce0003112c 3dc3c3 80";
    // The spaces only group the digits for the reader and have to go before UnHex.
    std::erase(file, ' ');
    // Saves still under way are finished first, so that none of them overwrites the file that is
    // put in place next.
    RecordManager::Instance().Flush();
    engine::WriteFile(run.directory / "data/GameSave/Achievement.json", Tavo::CodecUtils::UnHex(file));
    load();
    int points = 0;
    for (int id : ids) {
        EXPECT_TRUE(Get(id).IsComplete()) << id;
        points += Get(id).Cfg->point;
    }
    // An exact sum, so no achievement besides these three may have brought points.
    EXPECT_EQ(achievements.Point, points);

    // With the present targets the same figures are not enough.
    for (auto [id, progress] : {std::pair(ids[0], 3), {ids[1], 6}, {ids[2], 61}})
        RecordManager::Instance().GetAchievementSave()[id].progress = progress;
    RecordManager::Instance().SaveAchievement();
    RecordManager::Instance().Flush();
    load();
    EXPECT_EQ(achievements.Point, 0);
}

TEST_F(AchievementTest, ThePlatformHearsEachProgressOnce) {
    // Answers within the call, accepting or refusing as accepts says. It is not handed to the
    // manager anywhere in the test: declaring it is enough to put it in place.
    struct Service : AchievementService {
        std::vector<double> heard;
        bool accepts = false;
        void ReportAchievementProgress(const std::string&, double progress, Answer callback) override {
            // Noted before the answer is given, so refused reports are in the list too.
            heard.push_back(progress);
            callback(accepts);
        }
        void ReportLeaderboardScore(const std::string&, int64_t, Answer callback) override { callback(accepts); }
        void ShowAchievementsUI() override {}
        void ShowLeaderboardUI() override {}
    } service;

    int target = Get(AchievementId::SkillTrainCountInLife).Cfg->target;
    // The percentages expected below hold for a target of 10 only, where 7 is 70.
    ASSERT_EQ(target, 10);
    // This report is refused, so the 70 is still due and the first ReportAll sends it again. Once
    // it is accepted, neither the second ReportAll nor another 7 sends anything. 12 is cut to the
    // target of 10 and goes out as 100. Achievements without progress are not sent, or the list
    // would hold a 0.
    Check(AchievementId::SkillTrainCountInLife, EventArgs(7));
    service.accepts = true;
    achievements.ReportAll();
    achievements.ReportAll();
    Check(AchievementId::SkillTrainCountInLife, EventArgs(7));
    Check(AchievementId::SkillTrainCountInLife, EventArgs(12));
    EXPECT_EQ(service.heard, (std::vector<double>{70, 70, 100}));
}

TEST_F(AchievementTest, AMatchCountsByItsMinutesAndItsScore) {
    // play fills an emptied match and progress is what the achievement must show afterwards, 0
    // meaning that the match does not count.
    struct Case {
        int id;
        std::function<void(Match&)> play;
        int progress;
    };
    // Gives a 1-1 with the user's goal in the chosen minute. The two goals lie in different
    // halves, so a rule has to add the halves up to see a draw. The inner lambda copies the minute
    // because it outlives this call.
    auto drawIn = [](int minute) {
        return [=](Match& match) {
            match.Score({minute});
            match.own.Goal.SecondHalfGoal = match.other.Goal.FirstHalfGoal = 1;
        };
    };
    // Leaves the clubs at 0-0; the cases that use it depend on the footballer's own goals or on
    // the competition.
    auto goals = [](std::vector<int> minutes) { return [=](Match& match) { match.Score(minutes); }; };
    auto score = [](int own, int other) {
        return [=](Match& match) {
            match.own.Goal.FirstHalfGoal = own;
            match.other.Goal.SecondHalfGoal = other;
        };
    };
    // The match itself is level at 0-0. kick is the user's own attempt, 1 for scored and -1 for
    // missed, while own and other are the totals that decide the shoot-out.
    auto shootout = [](int kick, int own, int other) {
        return [=](Match& match) {
            match.own.Goal.ShootoutGoal = own;
            match.other.Goal.ShootoutGoal = other;
            match.own.ShootoutResult = {{match.player.GetID(), kick}};
        };
    };
    // Many cases lie on both sides of a limit. Minute 85 is late enough for a draw and 84 is not;
    // minute 3 is early enough and 4 is not. Five goals may span 9 minutes: 10 to 19 holds all
    // five, but in {10, 12, 15, 18, 20} such a span holds at most four. A 9-0 gives 9, while 10-0
    // and 9-1 give 0, so that score has to match exactly.
    const Case cases[] = {
        {AchievementId::DrawBall, drawIn(85), 1},
        {AchievementId::DrawBall, drawIn(84), 0},
        {AchievementId::DrawBall, [&](Match& match) { drawIn(85)(match), match.own.Goal.ShootoutGoal = 1; }, 0},
        {AchievementId::DrawBall,
         [&](Match& match) {
             match.Score({85});
             // 1-0 in this match and 3-4 in the shoot-out is not level, so his late goal made no
             // draw.
             match.own.Goal = {.SecondHalfGoal = 1, .ShootoutGoal = 3}; // in a second leg
             match.other.Goal = {.ShootoutGoal = 4};
         },
         0},
        {AchievementId::WinningBallWithoutExtraTime, drawIn(85), 0},
        {AchievementId::WinInShootTimeAndGoal, shootout(1, 4, 3), 1},
        {AchievementId::WinInShootTimeAndGoal, shootout(1, 3, 4), 0},
        {AchievementId::WinInShootTimeAndGoal, shootout(-1, 4, 3), 0},
        {AchievementId::WinInShootTimeButLoseGoal, shootout(-1, 4, 3), 1},
        {AchievementId::GoalInFirst3Minute, goals({80, 3}), 1},
        {AchievementId::GoalInFirst3Minute, goals({4}), 0},
        {AchievementId::Goal5In9Minute, goals({19, 10, 12, 15, 18}), 5},
        {AchievementId::Goal5In9Minute, goals({10, 12, 15, 18, 20}), 4},
        {AchievementId::NineAgainstZero, score(9, 0), 9},
        {AchievementId::NineAgainstZero, score(10, 0), 0},
        {AchievementId::NineAgainstZero, score(9, 1), 0},
        {AchievementId::Goal3InOneBattle, goals({1, 2}), 0},
        {AchievementId::BattleInChampionLeague, goals({1}), 0},
    };
    // Empties the saved progress before each case, because the best figure is kept and an expected
    // 0 after a 5 would fail. The match is taken by value, so the battle lives until Check is done
    // with the raw pointer.
    auto progress = [&](int id, Match match, const std::function<void(Match&)>& play) {
        RecordManager::Instance().GetAchievementSave().clear();
        play(match);
        Check(id, EventArgs(match.battle.get()));
        return Get(id).GetProgress();
    };
    for (const Case& test : cases) EXPECT_EQ(progress(test.id, MakeMatch(), test.play), test.progress) << test.id;

    EXPECT_EQ(progress(AchievementId::BattleInChampionLeague, MakeMatch<PlayerCLBattle>(),
                       [](Match& match) { match.player.state = BattlePlayerState::NOT_PLAYING; }),
              1)
        << "his club's match counts, also without him";
}

TEST_F(AchievementTest, ASeasonWithoutCardsCountsAlsoWithoutAMatch) {
    // Replaces all normal league records by one season's counts, since adding to those of the last
    // call would keep its cards. The saved progress is cleared as well, because a completed
    // achievement would stay completed.
    auto isSpotless = [this](GameData counts) {
        RecordManager::Instance().GetAchievementSave().clear();
        ChangeStatistics([&](StatisticsSaveData& data) {
            data.NormalLeagueGameDataManager = {};
            data.NormalLeagueGameDataManager.AddRecord(GameTime::GetYearForStatistics(), 1, counts);
        });
        Check(AchievementId::WithoutYellowAndRedCardInOneSeason);
        return Get(AchievementId::WithoutYellowAndRedCardInOneSeason).IsComplete();
    };
    EXPECT_TRUE(isSpotless({}));
    EXPECT_TRUE(isSpotless({.PlayingCount = 1}));
    EXPECT_FALSE(isSpotless({.PlayingCount = 1, .YellowCardCount = 1}));
    EXPECT_FALSE(isSpotless({.PlayingCount = 1, .RedCardCount = 1}));
}

TEST_F(AchievementTest, MeasuresStopAtTheirTarget) {
    // 68 is below the limit and kept as it is, 73 is cut to 70, and an amount of money loses its
    // fraction.
    Check(AchievementId::AbilityBeyond70, EventArgs(68));
    EXPECT_EQ(Get(AchievementId::AbilityBeyond70).GetProgress(), 68);
    Check(AchievementId::AbilityBeyond70, EventArgs(73));
    EXPECT_EQ(Get(AchievementId::AbilityBeyond70).GetProgress(), 70);
    Check(AchievementId::Money, EventArgs(12'345.9));
    EXPECT_EQ(Get(AchievementId::Money).GetProgress(), 12'345);

    // The bound leaves the goalkeeper out. The other positions get 3 + position awards, but a
    // surplus there does not make up for him: progress stays 0 until his own three awards complete
    // the achievement.
    for (int position = PositionId::FW; position < PositionId::GK; ++position)
        for (int award = 0; award < 3 + position; ++award) achievements.AddMVPByPlayerPosition(position);
    EXPECT_EQ(Get(AchievementId::Player3MVPPerPosition).GetProgress(), 0);
    for (int award = 0; award < 3; ++award) achievements.AddMVPByPlayerPosition(PositionId::GK);
    EXPECT_TRUE(Get(AchievementId::Player3MVPPerPosition).IsComplete());
}

// Everything that an achievement counts happens in this career.
TEST_F(AchievementTest, AFullCareerCompletesAllAchievements) {
    // Stops one level short, so that the last level is gained through AddAbilityExp with exactly
    // the experience it needs.
    user.AbilityManager->DevUpAbilityToLevel(0, GameConst::ABILITY_MAX_LEVEL - 1);
    for (const AbilityMin& ability : user.AbilityManager->GetAbilityList())
        user.AbilityManager->AddAbilityExp(ability.Id, user.AbilityManager->GetAbility(ability.Id)->GetUpExp(), false);

    // One figure for all these counters, so it has to reach the highest target among them.
    constexpr int Many = 1000;
    // A copy to be changed: what is set in it counts only when LoadData puts it back.
    StatisticsSaveData statistics = user.StatisticsManager->PackData();
    GameData season{.PlayingCount = Many,
                    .MvpCount = Many,
                    .GoalCount = Many,
                    .AssistsCount = Many,
                    .HurtCount = Many,
                    .ZeroKeeperCount = Many,
                    .HatTrickCount = Many};
    int year = GameTime::GetYearInt();
    for (GameDataManager* record : {&statistics.NormalLeagueGameDataManager, &statistics.WCLGameDataManager})
        record->AddRecord(year, 1, season);
    // ContinuousWinCount is the exception in this list: it belongs to the live ClubManager and
    // changes at once, while the others wait in the copy.
    for (int* counter :
         {&statistics.ContinuousFirst, &statistics.ContinuousEuropeGoldenBoot, &statistics.ContinuousEuropeMvp,
          &statistics.WorldPlayer, &statistics.TotalGoal, &statistics.BattleCountInOneWorldCupWithGoal,
          &statistics.ContinuousSeasonReward, &statistics.diamondCost, &statistics.ContinuousHealthSeason,
          &statistics.ContinuousWorldPlayerCandidate, &statistics.ContinuousNoLose.count,
          &statistics.ContinuousCLChampion.count, &user.ClubManager->ContinuousWinCount})
        *counter = Many;
    statistics.LeagueChampion[LeagueType::WORLD_CUP] = Many;
    // One title in each league is enough for the achievements that ask for all of them, and a
    // league left out would keep these open.
    for (int league : GameConst::S_LEAGUES) {
        statistics.LeagueChampion[league] = statistics.LeagueMvpDic[league] = 1;
        for (int type :
             {StatisticsType::Goal, StatisticsType::Assists, StatisticsType::StealsStls, StatisticsType::ZeroKeeper})
            statistics.StatisticsBest[type][league] = 1;
    }
    user.StatisticsManager->LoadData(statistics);

    Club& club = *user.ClubManager->Club;
    club.WinCount = club.TotalGetGoal = Many;
    LeagueBase& home = *LeagueManager::Instance().GetLeague(club.LeagueId);
    home.AddStatistics(StatisticsType::Goal, home.GetNowSeasonId(), club.Id, user.Model->GetID(), Many);
    // These two have to be checked here. The next lines give him time at other clubs and the first
    // match below gives him cards, after which neither would hold; once completed, they stay so.
    Check(AchievementId::OneClubInLife);
    Check(AchievementId::WithoutYellowAndRedCardInOneSeason);
    for (int id = 1; id <= 6; ++id) user.ClubManager->ClubStayTime[id] = 1;
    user.ClubManager->ClubStayTime[opponent->Id] = 1;
    // The time is counted in days, so this makes 20 years.
    user.ClubManager->NowClubTime = 20 * 365;

    // The first argument only carries the battle type, so that it can be deduced. EndBattle takes
    // the battle over, so the references in match must not be used after it.
    auto play = [&]<class Battle>(std::type_identity<Battle>, const std::function<void(Match&)>& happens) {
        Match match = MakeMatch<Battle>();
        happens(match);
        user.BattleManager->EndBattle(std::move(match.battle));
    };
    const std::type_identity<PlayerLeagueBattle> league;
    const std::type_identity<PlayerCLBattle> continentalCup;
    const std::type_identity<PlayerWCLBattle> worldCup;
    // The result type is set by hand because MakeMatch leaves it at DRAW and filling in the score
    // does not change it.
    play(league, [](Match& match) { // 9-0, and sent off
        match.Score({1, 2, 3, 4, 5, 6, 7, 8, 9});
        match.own.Goal.FirstHalfGoal = 9;
        match.own.ResultType = BattleResultType::WIN;
        match.player.mvp = true;
        match.player.yellowCard = 2;
        match.player.assists = 3;
    });
    play(continentalCup, [](Match& match) { // level at the last minute, decided in extra time
        match.Score({90, 100});
        match.own.Goal = {.SecondHalfGoal = 1, .ExtraTimeGoal = 1};
        match.other.Goal = {.SecondHalfGoal = 1};
    });
    // Two won shoot-outs, one with his kick scored and one with it missed, since a single match
    // cannot complete both achievements.
    for (int kick : {1, -1})
        play(worldCup, [=](Match& match) {
            match.Score({90});
            match.own.Goal = {.SecondHalfGoal = 1, .ShootoutGoal = 1};
            match.own.ShootoutResult = {{match.player.GetID(), kick}};
        });
    play(league, [](Match& match) {
        match.Score({90});
        match.own.Goal.SecondHalfGoal = match.other.Goal.SecondHalfGoal = 1;
    });
    // Changed only now, so the goals above were scored in his former position. Goalless matches
    // follow, each ended like the others.
    user.Model->Position = PositionId::DC;
    for (int match = 0; match < 300; ++match) play(league, [](Match&) {});

    // Achievements that are checked at other moments of a career.
    using Id = AchievementId;
    // Rules with an empty entry find what they need in the state prepared above; the others get
    // their figure as an argument.
    const std::map<int, EventArgs> elsewhere = {
        {Id::NormalLeagueChampion, {}},
        {Id::CallUpByNationalTeam, {}},
        {Id::WithoutYellowAndRedCardInOneSeason, {}},
        {Id::ChampionInAllSNormalLeague, {}},
        {Id::BestShootInAllSNormalLeague, {}},
        {Id::AssistKingInAllSNormalLeague, {}},
        {Id::StealKingInAllSNormalLeague, {}},
        {Id::BestGKInAllSNormalLeague, {}},
        {Id::MVPInAllSNormalLeague, {}},
        {Id::ContinuousEuropeGoldenBoot, {}},
        {Id::ContinuousEuropeMVP, {}},
        {Id::WorldPlayerInLife, {}},
        {Id::ClubInLife, {}},
        {Id::YearsInOneClub, {}},
        {Id::OneClubInLife, {}},
        {Id::BringFirstClubToCL, {}},
        {Id::ClubLoseGoalInOneSeason, {}},
        {Id::NeverLoseInOneSeason, {}},
        {Id::ContinuousChampionInCL, {}},
        {Id::WorldCupInLife, {}},
        {Id::SeasonTargetComplete, {}},
        {Id::PersonalTrainerEscape, {}},
        {Id::ContinuousGetSeasonReward, {}},
        {Id::Money, EventArgs(1e9)},
        {Id::OperationTreatment, {}},
        {Id::BuyExpMedicine, {}},
        {Id::DiamondConsume, {}},
        {Id::NotPlayGoodFeeling, {}},
        {Id::LosAngeles4amTrain, {}},
        {Id::ChattingUpWithFemaleSinger, EventArgs(2081)},
        {Id::ForgiveWhenConservativeTreatment, {}},
        {Id::ContinuousHealthSeasonCount, {}},
        {Id::SkillTrainCountInLife, EventArgs(Many)},
        {Id::ContinuousCandidateOfWorldPlayer, {}},
        {Id::WorldPlayerBeforeAge, {}},
    };
    for (const auto& [id, args] : elsewhere) Check(id, args);
    for (const AchievementConfig& row : ConfigList<AchievementConfigTable>())
        EXPECT_TRUE(row.model != AchievementModel::Player || Get(row.id).IsComplete())
            << row.id << " " << row.script << " was not completed: add its event to this test, or correct its rule";
    // The message is built only when the expectation fails, so front() is not called on an empty
    // list.
    EXPECT_TRUE(run.problems.empty()) << run.problems.front();
}

} // namespace
