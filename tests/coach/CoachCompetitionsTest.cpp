/*
 * Plays two years of leagues and cup day by day with random results, and checks the tables, awards
 * and moves between leagues. NewDay lets the league manager play the day's fixtures through Dice,
 * which settles other clubs' matches at once and leaves the user's match open in
 * RandomResults::current. SecondHalf then ends that match. In between, Reload restarts the program
 * and compares the text from Describe before and after. The ports have to be installed again after
 * each restart, before another day is played.
 */
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/competitions/CoachSeason.h"
#include "coach/events/CoachGameEventManager.h"
#include "competitions/CompetitionPort.h"
#include "data/common/XShake.h"
#include "data/constants/HonorId.h"
#include "tests/CupRecords.h"
#include "tests/coach/CoachTest.h"

#include <gmock/gmock.h>

using namespace Kickvale;

namespace {

// Decides matches with random results. The user's matches stop at half time, in every competition.
class RandomResults : public CompetitionPort {
public:
    // Holds only the ids of the battle, season and league. They are enough for the league manager
    // to find the fixture again, even after a restart.
    std::optional<CoachBattleMiniSaveData> current; // the user's match of today
    int ended = 0;
    std::map<int, int> honors;
    int mvps = 0, monthMvps = 0, seasonEnds = 0;

    static CoachBattleMiniSaveData Roll(const CoachFixture& fixture) {
        CoachBattleMiniSaveData battle;
        battle.BattleId = fixture.BattleId;
        battle.SeasonId = fixture.SeasonId;
        battle.LeagueId = fixture.LeagueId;
        battle.State = BattleState::BATTLE_END;
        // Fills one side of the match. It writes through references, because home and away are
        // separate fields of the battle.
        auto roll = [](const CoachClub& club, int& clubId, BattleGoal& goals, CoachBattleCoachSaveData& coach,
                       std::vector<CoachBattlePlayerSaveData>& players) {
            clubId = club.Id;
            goals.SetGoal(XShake::GetPoint(3));
            // No other coach is rated higher
            coach = {club.Coach->Id, club.UserIn ? 9.5 : 5 + 0.1 * XShake::GetPoint(40)};
            for (size_t i = 0; i < 11; ++i) players.push_back({club.Players[i]->GetID(), 0, 6.5});
            // Has to come before the substitute is added, while back() is still the eleventh
            // starter.
            players.back().Goal = goals.SecondHalfGoal;
            players.push_back({club.Players[11]->GetID()}); // a late substitute, without a rating
            players.front().Mvp = true;
        };
        roll(*fixture.Home, battle.HomeClubId, battle.HomeGoal, battle.HomeCoach, battle.HomePlayerList);
        roll(*fixture.Away, battle.AwayClubId, battle.AwayGoal, battle.AwayCoach, battle.AwayPlayerList);
        int home = battle.HomeGoal.GetTotal(), away = battle.AwayGoal.GetTotal();
        // In a second leg the clubs have changed sides, so today's home club gets the away goals
        // of the first leg. After a 2:1, a 1:0 today makes it 1 + 1 against 0 + 2, a tie that
        // needs a shootout.
        if (fixture.LastResult) home += fixture.LastResult->AwayGoal, away += fixture.LastResult->HomeGoal;
        // Other matches may end in a draw. A second leg or a final must have a winner, so the home
        // club is given one goal in the shootout.
        bool decides = fixture.LastResult || fixture.RoundType == ChampionsLeagueRoundType::FINALS;
        if (decides && home == away) battle.HomeGoal.ShootoutGoal = 1;
        return battle;
    }

    // Takes the place of the coach's own match manager, which is created anew at every login.
    struct Dice : CoachBattlePort {
        explicit Dice(RandomResults& results) : results(results) {}
        RandomResults& results;

        std::optional<CoachBattleMiniSaveData> PlayBattle(const CoachFixture& fixture) override {
            if (!fixture.Home->UserIn && !fixture.Away->UserIn) return Roll(fixture);
            results.current.emplace();
            // Only the ids are noted and no result is returned, which leaves the fixture open
            // until SecondHalf ends it.
            results.current->BattleId = fixture.BattleId;
            results.current->SeasonId = fixture.SeasonId;
            results.current->LeagueId = fixture.LeagueId;
            return {};
        }
        void EndBattle(const CoachBattleMiniSaveData&) override { ++results.ended; }
    };
    // Optional, so that a new one can be built in its place after each restart.
    std::optional<Dice> dice;

    bool HasBattleToday() const override { return current.has_value(); }
    // Passed on to the real event manager, unlike the awards and season ends below, which are
    // merely counted.
    void ClubChangedLeague(int clubId, int leagueId) override {
        CoachGameEventManager::Instance().AddClubChangeLeagueEvent(clubId, leagueId);
    }
    void AddHonor(int id) override { ++honors[id]; }
    void GainMvp() override { ++mvps; }
    void GainMonthMvp() override { ++monthMvps; }
    void LeagueSeasonEnd(League&) override { ++seasonEnds; }
    void CupSeasonEnd(int, int, int) override { ++seasonEnds; }
};

class CoachCompetitionsTest : public CoachTest {
protected:
    CoachCompetitionsTest() {
        results.dice.emplace(results);
        CompetitionPort::Set(&results);
    }

    static CoachLeagueManager& leagues() { return CoachLeagueManager::Instance(); }
    static ChampionsLeague& cup() { return *leagues().GetChampionsLeague(); }

    // Plays a day, up to half time of the user's match.
    void NewDay() {
        // The order matters. The date moves first, then seasons that start on it begin, and on the
        // first of a month the award is given before that day's matches can count towards it.
        // Yesterday's match is cleared before today's are played, or HasBattleToday would still
        // report it.
        GameTime::NewDay();
        std::string date = GameTime::GetDateString(GameTime::NowTime);
        leagues().BeginOn(date);
        if (date.ends_with("/01")) leagues().CheckMonthMvp();
        results.current.reset();
        engine::RunToEnd(leagues().BattleByDate(GameTime::NowTime));
    }

    void SecondHalf() {
        // Looks the fixture up from the saved ids, as the game has to do when it is loaded at half
        // time.
        std::optional<CoachFixture> fixture = leagues().GetFixture(*results.current);
        ASSERT_TRUE(fixture);
        leagues().EndBattle(RandomResults::Roll(*fixture));
        EXPECT_FALSE(leagues().GetFixture(*results.current)) << "a match that has ended must not be played again";
    }

    // Ends the program, starts it again, and checks that the saved world is the same.
    void Reload() {
        std::string world = Describe();
        Restart();
        // The login has put the coach's own match manager in place, so the dice have to replace it
        // again.
        results.dice.emplace(results);
        CompetitionPort::Set(&results);
        ASSERT_EQ(Describe(), world) << GameTime::GetNowTimeDate();
    }

    // Tables, results, statistics and awards.
    static std::string Describe() {
        std::string text;
        // Ranks are brought up to date first, so that both descriptions show freshly sorted
        // tables.
        for (League* league : leagues().GetNormalLeagues()) league->UpdateRank();
        // Generic, because it is used for the rounds of a league as well as for both stages of the
        // cup.
        auto add = [&](const LeagueBase& league, const auto& courses) {
            for (const auto& [id, round] : courses) {
                text += fmt::format("\n{} {} {}:", id, round.State, round.GetRoundTitle());
                for (const auto& [battleId, battle] : round.BattleDic)
                    text += fmt::format(" {}-{} {}:{}{}", battle.HomeId, battle.AwayId, battle.HomeGoal,
                                        battle.AwayGoal, battle.InShootoutTime ? "p" : "");
            }
            // Relies on the numbers from Goal to YellowCard following one another without a gap.
            for (int type = StatisticsType::Goal; type <= StatisticsType::YellowCard; ++type)
                for (const PlayerStatisticsMin& row : league.GetPlayerRankList(type, 20))
                    text += fmt::format(" {}={}", row.Id, row.Count);
        };
        for (const League* league : leagues().GetNormalLeagues()) {
            text += fmt::format("\n{} {} {}", league->GetName(), league->MvpPlayerId, league->MvpCoachId);
            for (const ClubBase* club : league->GetRankList(20))
                text += fmt::format("\n{} {} {}", club->Rank, club->Name, club->GetScore());
            add(*league, league->NowSeason->Courses);
            text += fmt::format("\n{}", fmt::join(CoachSeason::Of(*league).MonthMvpIdList, " "));
            for (const auto& [id, coach] : CoachSeason::Of(*league).CoachStatisticsHelper.StatisticsDic)
                text += fmt::format(" {}={}", id, coach.Score);
        }
        if (!cup().NowSeason) return text;
        for (const CupTeam* team : cup().NowSeason->GetGroupStage().GetTeams())
            text += fmt::format("\n{} {} {}, {} after {}", team->GroupId, team->Club->Name, team->GetRank(),
                                team->GroupRank, team->GroupLastRank);
        add(cup(), cup().NowSeason->GetGroupStage().Courses);
        add(cup(), cup().NowSeason->GetEliminationStage().Courses);
        return text;
    }

    void CheckSeasonEnd() {
        for (const League* league : leagues().GetNormalLeagues()) {
            EXPECT_EQ(league->NowSeason->State, SeasonState::END);
            // The product is zero if either of the two awards is missing.
            EXPECT_NE(league->MvpPlayerId * league->MvpCoachId, 0);
            for (const auto& [id, club] : league->Clubs) {
                // Each of 20 clubs meets the 19 others twice, which makes 38 matches.
                EXPECT_EQ(club->GetTotalBattleCount(), 38) << club->Name;
                // Roll brings on the man in place 11 as a late substitute, so this shows that
                // matches without a rating count as played too.
                EXPECT_EQ(league->GetStatisticsHelper()->GetPlayerCount(StatisticsType::PlayingCount,
                                                                        club->Players[11]->GetID()),
                          38);
                // Noted at the end of June, while the clubs are still in their old leagues.
                // CheckMoves compares with it in August.
                _leagueOf[id] = league->Lid;
            }
        }
        ASSERT_TRUE(cup().NowSeason->GetChampion());
        EXPECT_EQ(cup().ChampClub, cup().NowSeason->GetChampion()->Club);
        EXPECT_NE(cup().MvpPlayerId, 0);
        CheckCupRecords(leagues(), *cup().NowSeason);
    }

    void CheckMoves() {
        for (const League* league : leagues().GetNormalLeagues()) {
            // Counts the clubs now in this league that came from the league with the given id.
            auto from = [&](int lid) {
                return std::ranges::count(league->Clubs, lid, [&](auto& entry) { return _leagueOf[entry.first]; });
            };
            EXPECT_EQ(league->Clubs.size(), 20u);
            // The league one number higher lies below. Three clubs come from each neighbour, and
            // none where there is no neighbour, as at the top and bottom.
            EXPECT_EQ(from(league->Lid + 1), leagues().GetDownLeague(*league) ? 3 : 0);
            EXPECT_EQ(from(league->Lid - 1), leagues().GetUpLeague(*league) ? 3 : 0);
        }
    }

    RandomResults results;

private:
    std::map<int, int> _leagueOf; // by club, before promotion and relegation
};

TEST_F(CoachCompetitionsTest, TwoSeasonsArePlayedToTheEndWithReloadsAtHalfTime) {
    // Has to be set before NewSeason, which picks the teams of the cup.
    cup().ChampClub = &Hire(1011); // the champion qualifies without playing for it
    cup().NewSeason();
    struct Count {
        int matches = 0, saved = 0; // saved at half time
    } league, continental;          // of the user's club
    for (int day = 0; day < 2 * 365; ++day) {
        NewDay();
        if (results.current) {
            Count& count = results.current->LeagueId == cup().Lid ? continental : league;
            // Reloads at the first, fifth, ninth match and so on, counted separately for league
            // and cup, so that both are saved at half time.
            if (++count.matches % 4 == 1) {
                ++count.saved;
                Reload();
                // An ASSERT inside Reload only leaves Reload, so the test has to stop itself here.
                ASSERT_FALSE(HasFailure());
            }
            SecondHalf();
        }
        leagues().OnTimeChange();
        std::string date = GameTime::GetDateString(GameTime::NowTime);
        if (date == "06/30") {
            // Reloading first means that the end of the season is checked on data that has been
            // through the save.
            Reload();
            CheckSeasonEnd();
        }
        if (date == "08/01") CheckMoves();
    }
    EXPECT_EQ(league.matches, 2 * 38);
    EXPECT_GT(continental.saved, 0);
    EXPECT_EQ(results.ended, league.matches + continental.matches);
    EXPECT_EQ(results.mvps, league.matches);
    // Ten monthly awards in each season. They go to the user each time, because Roll rates his
    // coach at 9.5.
    EXPECT_EQ(results.monthMvps, 2 * 10);
    EXPECT_EQ(results.honors[HonorId::COACH_LEAGUE_YEAR_MVP], 2);
    EXPECT_GE(results.seasonEnds, 3); // two leagues, and one or two cups
}

} // namespace
