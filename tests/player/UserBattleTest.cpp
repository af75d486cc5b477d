/*
 * Checks how played matches turn into the footballer's history, statistics, money, honours and
 * season reports. The first tests load hand-made histories into a UserBattleManager and need no
 * career. The others let the competitions play day by day, prepare the user before each day, and
 * compare the totals of the managers with what the single matches showed. The world cup has its
 * own fixture, because its figures must stay apart from those of the league and start again with
 * the next cup.
 */
#include "career/results/ResultReports.h"
#include "data/common/TimeStamp.h"
#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"
#include "player/club/UserClubManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserStatisticsManager.h"
#include "tests/player/CareerTest.h"

using namespace Kickvale;

namespace {

constexpr int First = BattlePlayerState::FIRST, Bench = BattlePlayerState::SUBSTITUTE;

// League matches, the newest first.
BattleSaveData History(std::vector<UserBattleHistory> matches) {
    BattleSaveData data;
    data.HistoryList = std::move(matches);
    return data;
}

// The defaults describe a starter in season 1 without goals or an award, so a test names only what
// differs.
UserBattleHistory Match(int club, double score, int state = First, int season = 1, bool mvp = false, int goal = 0) {
    return {1, season, 1011, club, score, state, mvp, goal};
}

TEST(UserBattleHistoryTest, WithoutMatchesAllFiguresAreEmpty) {
    UserBattleManager book;
    EXPECT_TRUE(book.IsNotPlayingInLastMatch());
    EXPECT_FALSE(book.IsLastMvp(0));
    EXPECT_FALSE(book.IsMvpInFirstBattle());
    EXPECT_EQ(book.GetTenBattleScoreAve(1, 1), 0);
    EXPECT_EQ(book.CheckBattleScore(1, 1, 0), 0);
    EXPECT_EQ(book.GetInClubPlayingCount(1, 20), 0);
}

TEST(UserBattleHistoryTest, RatingsCountForAClubAndNotBeyondAMissedMatch) {
    UserBattleManager book;
    // The expected 2.4 is (7 + 8 + 9) / 10: the match for club 4 and the one of season 0 are left
    // out.
    book.LoadData(History({Match(5, 7), Match(5, 8), Match(5, 9), Match(4, 9), Match(5, 9, First, 0)}));
    EXPECT_DOUBLE_EQ(book.GetTenBattleScoreAve(1, 5), 2.4); // always divided by ten, however few matches there are

    struct Case {
        std::vector<UserBattleHistory> matches;
        double sum;
    };
    // Each history is asked for club 5, three matches and a rating of at least 8. One rating of
    // 7.9 or one match on the bench makes the sum 0, while exactly 8 is enough. The three are
    // entries of the history and not matches for the club: 8, another club's 2 and 8.5 give 16.5,
    // but only two entries give 0.
    const Case cases[] = {
        {{Match(5, 8), Match(5, 9), Match(5, 8.5)}, 25.5},
        {{Match(5, 8), Match(5, 7.9), Match(5, 8.5)}, 0},
        {{Match(5, 8), Match(5, 9, Bench), Match(5, 8.5)}, 0},
        // A match for another club does not interrupt the series, and adds nothing
        {{Match(5, 8), Match(4, 2), Match(5, 8.5)}, 16.5},
        {{Match(5, 8), Match(5, 9)}, 0},
    };
    for (const Case& c : cases) {
        book.LoadData(History(c.matches));
        EXPECT_DOUBLE_EQ(book.CheckBattleScore(5, 3, 8.0), c.sum);
    }
}

TEST(UserBattleHistoryTest, MatchesForAClubAreCountedBackToTheTransfer) {
    UserBattleManager book;
    book.LoadData(History(
        {Match(5, 8, First, 2, true, 2), Match(5, 6, Bench, 2), Match(5, 7, First, 1), Match(4, 7), Match(5, 7)}));
    // Counting starts at the newest match and stops at the one for club 4, so the oldest match for
    // club 5 is not reached. Of the three before it, the one on the bench does not count, which
    // leaves 2. With a limit of 2 the bench match uses up a place, which leaves 1.
    EXPECT_EQ(book.GetInClubPlayingCount(5, 20), 2);
    EXPECT_EQ(book.GetInClubPlayingCount(5, 2), 1);
    auto season = book.GetClubSeasonPlayingCount(2, 5);
    EXPECT_EQ(std::tuple(season.playing, season.mvp, season.goal), std::tuple(1, 1, 2));
    EXPECT_TRUE(book.IsLastMvp(5));
    EXPECT_FALSE(book.IsLastMvp(4));
}

// A year at the first club, with matches played by the competitions.
class UserYearTest : public CareerTest {
protected:
    UserYearTest() {
        LeagueManager::Instance().InitLeaguesSeason();
        user.ClubManager->FirstGiveClub();
        // Ability 0 stands for all abilities at once.
        user.AbilityManager->DevUpAbilityToLevel(0, 60);
    }

    // Plays until the user's club has had `matches` matches, and calls `afterEach`.
    void Play(int matches, const std::function<void(PlayerBattle&)>& afterEach = {}) {
        // Only days on which the user's club plays count down, so the loop ends only if enough
        // matches are still to come. Stamina is refilled each day, so afterEach can compute what a
        // match has cost from 200. The day's matches are run to their end before CurBattle is
        // read.
        while (matches > 0) {
            user.BattleManager->PrepareBattle();
            footballer.HP = 200;
            GameTime::NewDay();
            engine::RunToEnd(LeagueManager::Instance().BattleByDate(GameTime::NowTime));
            if (!user.BattleManager->CurBattle) continue;
            --matches;
            if (afterEach) afterEach(*user.BattleManager->CurBattle);
        }
    }

    // The reference is bound once, when the fixture is built, and would not follow user.Model to
    // another object.
    UserModel& footballer = *user.Model;
};

TEST_F(UserYearTest, EveryMatchIsSettledAndTheYearAddsUp) {
    int playing = 0, goals = 0, mvps = 0;
    double money = footballer.Money, bonus = 0;
    Play(38, [&](PlayerBattle& battle) {
        const BattlePlayer* player = battle.GetUserPlayer();
        ASSERT_NE(player, nullptr);
        playing += player->IsPlaying();
        goals += player->goal;
        mvps += player->mvp;
        bonus += player->bonus;
        // Two shares are spent at the end of each call, yet 4 are expected again after the next
        // match: what is left over is not added to the new ones.
        EXPECT_EQ(footballer.AssignedExpCount, 4);
        EXPECT_EQ(footballer.HP, player->IsPlaying() ? 200 - footballer.GetBattleHPSpend() : 200);
        EXPECT_EQ(user.BattleManager->IsNotPlayingInLastMatch(), !player->IsPlaying());
        // In his first three matches he has to be in the starting team; later he may be left out.
        EXPECT_TRUE(player->state == First || user.BattleManager->TotalPlayTimes > 3);
        for (int ability : {AbilityId::SHOOT, AbilityId::ENDURANCE}) user.AssignExpOnce(ability);
    });
    const StatisticsSaveData& statistics = user.StatisticsManager->PackData();
    int season = user.ClubManager->GetLeague()->GetNowSeasonId();
    EXPECT_EQ(user.BattleManager->TotalPlayTimes, 38);
    EXPECT_EQ(user.BattleManager->PlayingTimes, playing);
    EXPECT_EQ(user.BattleManager->GetClubSeasonPlayingCount(season, user.ClubManager->GetClubId()).goal, goals);
    EXPECT_EQ(statistics.TotalPlayingCount, playing);
    EXPECT_EQ(statistics.TotalGoal, goals);
    EXPECT_EQ(statistics.Mvp, mvps);
    EXPECT_EQ(statistics.WinCount, user.ClubManager->Club->WinCount);
    EXPECT_EQ(statistics.NormalLeagueGameDataManager.GetYearAllRecord(2025).PlayingCount, playing);
    // The bonuses must explain the whole change of his money, so any other income or cost during
    // Play would break this.
    EXPECT_EQ(footballer.Money, money + bonus);
    EXPECT_GT(footballer.Fans, 0);
    EXPECT_EQ(std::ranges::count(ResultReports::Instance().GetHonors(), int(HonorId::MVP)), mvps);

    // A save contains all of it.
    UserSaveData saved = user.PackData();
    // Another career is registered in between, so that values left in memory cannot pass for
    // loaded ones.
    user.Logout();
    user.RegistByGM(1, "", "", PositionId::FW, CountryType::China);
    user.LoadData(saved);
    EXPECT_EQ(Tavo::PackRecord(user.PackData()), Tavo::PackRecord(saved));
}

TEST_F(UserYearTest, MatchesFromTheBenchAreAlsoCountedByThemselves) {
    const League& league = *user.ClubManager->GetLeague();
    // Three of the four states count as playing, the substitute who came on among them, and he
    // alone is also counted as a substitute.
    for (int state : {First, First, BattlePlayerState::SUBSTITUTE_PLAYING, BattlePlayerState::NOT_PLAYING}) {
        PlayerLeagueBattle battle(1, *user.ClubManager->Club, *league.GetRankList(20).back(), league.Lid,
                                  league.GetNowSeasonId(), 1);
        battle.HomeClub.GetPlayer(footballer.GetID())->state = state;
        user.StatisticsManager->BattleEnd(battle);
    }
    GameData year = user.StatisticsManager->PackData().NormalLeagueGameDataManager.GetYearAllRecord(2025);
    EXPECT_EQ(std::pair(year.PlayingCount, year.SubstituteCount), std::pair(3, 1));
}

TEST_F(UserYearTest, TheEndOfTheSeasonBringsItsReportsAndAWait) {
    Play(38);
    // Removes the reports of the matches, so that what is found below comes from OnTimeChange.
    ResultReports::Instance().Clear();
    LeagueManager::Instance().OnTimeChange();
    const ResultReports& reports = ResultReports::Instance();
    EXPECT_TRUE(reports.Get(ResultSlot::UserSeasonEnd).CheckUIItem());
    EXPECT_TRUE(reports.Get(ResultSlot::LeagueSeasonEnd).CheckUIItem());
    EXPECT_TRUE(reports.Get(ResultSlot::ClubSeasonEnd).CheckUIItem());
    int rank = user.ClubManager->Club->Rank;
    // A place from 18 down changes the level only if there is a league below: the 19th of the
    // lowest league gets no such report, while the first three always do.
    bool down = rank >= 18 && LeagueManager::Instance().GetDownLeague(*user.ClubManager->GetLeague());
    EXPECT_EQ(reports.Get(ResultSlot::ClubLevelChange).CheckUIItem(), rank <= 3 || down);
    EXPECT_GT(user.BattleManager->SeasonCdEndTime, TimeStamp::GetNowUnixTime());
    EXPECT_EQ(user.BattleManager->SeasonEndRoundId, 1);
}

TEST_F(UserYearTest, HonoursFollowFromTheCounters) {
    EXPECT_EQ(user.HonorManager->GetGainCount(), 0);
    for (const HonorConfig& honour : user.HonorManager->GetAllHonor()) {
        // The second condition relies on the order of HonorConditionType: every type after
        // WORLD_PLAYER is expected not to rise by DevAddHonor. The count is read anew for each
        // honour, because an earlier round may already have raised it.
        bool ofCup = honour.ConditionType == HonorConditionType::CHAMPIONS_LEAGUE_CHAMPION ||
                     honour.ConditionType > HonorConditionType::WORLD_PLAYER;
        int before = user.HonorManager->GetGainCount(honour);
        user.HonorManager->DevAddHonor(honour);
        EXPECT_EQ(user.HonorManager->GetGainCount(honour), before + !ofCup) << honour.id;
    }
    user.StatisticsManager->AddChampion(LeagueType::CHAMPIONS_LEAGUE, 1);
    user.StatisticsManager->AddChampion(LeagueType::WORLD_CUP, 2);
    EXPECT_EQ(user.StatisticsManager->GetLeagueChampionCount(LeagueType::WORLD_CUP), 2);
    // The two calls above bring 1 + 2 titles, and the loop before them may have added more.
    EXPECT_GE(user.StatisticsManager->GetLeagueChampionCount(0), 3);
}

// The user's country hosts the world cup.
class UserWorldCupTest : public CareerTest {
protected:
    static int64_t Date(int month, int day) {
        return engine::Date{2026, month, day}.ToSeconds() - TimeStamp::ZoneOffset;
    }

    WorldCupLeague& Begin() {
        GameTime::SetTime(Date(4, 1));
        WorldCupLeague& cup = LeagueManager::Instance().StartWorldCup();
        cup.NowSeason->BeginGroupStage();
        return cup;
    }
    void Play(CupSeason& season) {
        for (GameTime::SetTime(Date(6, 17)); GameTime::NowTime < Date(7, 20); GameTime::NewDay()) {
            // The comparison is exact, so the days must start at Date(6, 17) and advance in whole
            // days to hit 2 July. The knockout stage has to begin before that day's matches are
            // played.
            if (GameTime::NowTime == Date(7, 2)) season.BeginEliminationStage();
            user.Model->HP = 200;
            user.BattleManager->PrepareBattle();
            season.BattleByDate(GameTime::NowTime);
            matches += user.BattleManager->CurBattle != nullptr;
        }
    }

    int matches = 0;
};

TEST_F(UserWorldCupTest, HisFiguresAreCountedApartAndResetForTheNextCup) {
    user.AbilityManager->DevUpAbilityToLevel(0, 150);
    GameTime::SetTime(Date(4, 1));
    int host = 0;
    for (const WorldCupConfig& row : ConfigList<WorldCupConfigTable>())
        if (row.year == 2026) host = row.hostTeam;
    // With the host's country he belongs to a team that takes part in the cup, so this has to come
    // before Begin.
    user.Model->SetCountry(FindConfig<WorldCupNationalTeamConfigTable>(host)->country);
    WorldCupLeague& cup = Begin();
    ASSERT_TRUE(LeagueManager::Instance().WorldCupCallUpPlayer());
    EXPECT_NE(user.Model->NationNum, 0);
    Play(*cup.NowSeason);

    const StatisticsSaveData& statistics = user.StatisticsManager->PackData();
    GameData played = statistics.WCLGameDataManager.GetYearAllRecord(cup.NowSeason->GetBeginYear());
    EXPECT_GE(matches, 3);
    EXPECT_EQ(user.BattleManager->TotalPlayTimes, matches);
    EXPECT_EQ(played.PlayingCount, statistics.TotalPlayingCount);
    EXPECT_EQ(played.GoalCount, user.Model->WCLRecord.GoalCount);
    EXPECT_TRUE(statistics.NormalLeagueGameDataManager.Years.empty());
    EXPECT_TRUE(user.BattleManager->IsNotPlayingInLastMatch()) << "only league matches may enter his history";
    EXPECT_TRUE(ResultReports::Instance().Get(ResultSlot::UserSeasonEnd).CheckUIItem());

    // Leftovers of the first cup are planted here, because the second Begin must clear them even
    // if the matches left none.
    user.Model->WCLYellowCard = 2;
    ChangeStatistics([](auto& data) { data.BattleCountInOneWorldCupWithGoal = 4; });
    Begin();
    EXPECT_EQ(user.Model->NationNum, 0);
    EXPECT_EQ(user.Model->WCLYellowCard, 0);
    EXPECT_EQ(statistics.BattleCountInOneWorldCupWithGoal, 0);
}

} // namespace
