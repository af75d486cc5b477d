/*
 * Simulates a whole career turn by turn and checks the game world along the way. The loop takes a
 * turn, inspects the match, event and messages that it left, and then prepares the footballer for
 * the next one, so results have to be read before the later steps change them. At random turns the
 * state goes through save, logout and login and must come back unchanged. Counters kept across the
 * loop show at the end that the yearly checks really ran.
 */
#include "competitions/LeagueManager.h"
#include "competitions/worldcup/NationalTeamManager.h"
#include "data/common/TimeStamp.h"
#include "persistence/records/PlayerRecord.h"
#include "player/events/GameEventManager.h"
#include "player/person/UserAbilityManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/training/UserTrainManager.h"
#include "tests/AchievementWatch.h"
#include "tests/player/CareerRun.h"
#include "tools/sim/Sentences.h"

#include <random>
#include <set>

using namespace Kickvale;

namespace {

// Plays a whole career, which is saved and loaded at random turns, and checks that the world stays consistent and that
// achievements come in time.
class TwentyYearsTest : public CareerRun {
protected:
    static constexpr int FirstYear = 2025;

    LeagueManager& leagues() { return LeagueManager::Instance(); }

    // The footballer becomes better every year, until he is the best of the world, and accepts the last offer that he
    // has.
    void PrepareNextTurn() {
        constexpr int EachYear = 10;
        // In 2025 the product is 0 and is raised to 1; in 2030 it is 50, and later it stops at the
        // maximum. Only missing experience is added below, so an ability that has already gone
        // further is left alone.
        int level = std::clamp(EachYear * (GameTime::GetYearInt() - FirstYear), 1, GameConst::ABILITY_MAX_LEVEL);
        for (const AbilityMin& ability : me().AbilityManager->GetAbilityList())
            if (int missing = FindConfig<AbilityLevelConfigTable>(level)->totalExp -
                              me().AbilityManager->GetAbility(ability.Id)->TotalExp;
                missing > 0)
                me().AbilityManager->AddAbilityExp(ability.Id, missing, false);
        if (me().Model->InjuredType != InjuryType::NORMAL) me().Treatment(TreatmentType::CONSERVATIVE);
        for (const auto& [id, ability] : me().AbilityManager->AbilityDic)
            if (me().CheckCanAssignExpOnce()) me().AssignExpOnce(id);
        // The ids are collected first, so that accepting a contract cannot disturb the loop over
        // ContractDic.
        std::vector<int> offers;
        for (const auto& [id, offer] : me().ClubManager->ContractDic)
            if (offer.State == ContractState::INIT) offers.push_back(id);
        if (!offers.empty()) me().ClubManager->AgreeContract(offers.back());
        me().Model->HP = 200;
        me().ForceClearSeasonCd();
    }

    // The packed state is taken before the logout and compared with the state after the login, so
    // a packed value that gets lost or changed on the way shows up, with the date. A failed ASSERT
    // leaves only this method; the loop of the test then stops because of HasFatalFailure.
    void SaveAndLogin() {
        RecordManager::Instance().SaveRecord();
        ASSERT_TRUE(RecordManager::Instance().Flush());
        std::string before = Tavo::PackRecord(CareerSession::Instance().PackData());
        CareerSession::Instance().Logout();
        ASSERT_TRUE(CareerSession::Instance().Login(1));
        ASSERT_EQ(Tavo::PackRecord(CareerSession::Instance().PackData()), before) << Today();
    }

    void CheckEndOfSeason() {
        SCOPED_TRACE(Today());
        // A set holds each club once, so 15 leagues of 20 give 300 only if no club is in two
        // leagues or has got lost. The 38 rounds are two matches against each of 19 opponents.
        std::set<int> clubs;
        for (const League* league : leagues().GetNormalLeagues()) {
            EXPECT_EQ(league->Clubs.size(), 20u);
            for (const auto& [id, club] : league->Clubs) clubs.insert(id);
            ASSERT_TRUE(league->NowSeason);
            EXPECT_EQ(league->NowSeason->State, SeasonState::END);
            EXPECT_EQ(league->NowSeason->Courses.size(), 38u);
            for (const auto& [id, round] : league->NowSeason->Courses) EXPECT_TRUE(round.IsPlayed());
            EXPECT_EQ(league->GetRankList(1)[0]->GetTotalBattleCount(), 38);
        }
        EXPECT_EQ(clubs.size(), 300u);
    }

    void CheckCup(const CupBase& cup) {
        // ASSERT leaves the method here, because the next lines dereference NowSeason.
        ASSERT_TRUE(cup.NowSeason);
        EXPECT_EQ(cup.NowSeason->Teams.size(), 32u);
        EXPECT_TRUE(cup.NowSeason->GetGroupStage().CheckEnd());
        EXPECT_TRUE(cup.NowSeason->GetEliminationStage().CheckEnd());
        EXPECT_NE(cup.GetChampionName(), "");
    }

    void CheckWorldCup() {
        CheckCup(*leagues().GetWorldCupLeague());
        for (const auto& [id, team] : leagues().GetWorldCupLeague()->NowSeason->Teams)
            EXPECT_EQ(team.Club->Players.size(), 23u);
    }

    // Reads new messages, and the news line of the week.
    void Read() {
        // The exchange sets the state to Idle while it returns the old one, so a message that
        // stays in the list for several turns is counted once.
        for (UserMessage& message : me().MessageManager->MessageList)
            if (std::exchange(message.AnimatorState, MessageAnimatorState::Idle) == MessageAnimatorState::Show)
                sentences.Read(message.Message);
        if (const auto& news = me().MessageManager->ShowWorldMessage) sentences.Read(news->Message);
    }
    sim::Sentences sentences;

    // Events that speak of a match come only to a footballer who has played in it.
    void CheckEvent(const PlayerBattle* match) {
        GameEventManager& events = GameEventManager::Instance();
        if (!events.UserGameEvent) return;
        const BattlePlayer* player = match ? match->GetUserPlayer() : nullptr;
        const auto& row = *FindConfig<GameEventUserConfigTable>(events.UserGameEvent->ConfigId);
        const bool played = player && player->IsPlaying();
        const bool isAway = row.Library == UserGameEventLibrary::AWAY_BATTLE_END;
        // Both lines are implications: an event about a finished match requires that he played,
        // and one about an away match also that his club was not at home. If played is true, match
        // is not null, so the second line may use it.
        EXPECT_TRUE(played || !(isAway || row.Library == UserGameEventLibrary::BATTLE_END)) << row.id;
        EXPECT_TRUE((played && !match->HomeClub.UserIn()) || !isAway) << row.id;
        events.ClearUserGameEvent();
    }

    // After the last match of his career nothing waits for his answer, however tired he is.
    void CheckLastSummer(bool hasEvent) {
        const UserMessageManager& mail = *me().MessageManager;
        EXPECT_FALSE(hasEvent) << Today();
        for (const UserMessage& message : mail.MessageList)
            EXPECT_FALSE(message.GetShowType() == MessageShowType::FUNCTION &&
                         mail.GetState(message) == MessageState::INIT)
                << Today() << ": " << message.Message;
        EXPECT_NE(me().ClubManager->CheckCanJobHopping(), 0);
        EXPECT_FALSE(me().TrainManager->RedPointNotice);
        // This replaces the 200 from PrepareNextTurn, so the next turn begins with an exhausted
        // footballer.
        me().Model->HP = 0;
    }

    void CheckFootballer() {
        const UserModel& man = *me().Model;
        EXPECT_TRUE(std::isfinite(man.Money) && man.Money >= 0 && man.Money < 1e12) << man.Money;
        EXPECT_GE(man.Salary, 0);
        EXPECT_GE(man.Fans, 0);
        EXPECT_GE(man.HP, 0);
    }
};

TEST_F(TwentyYearsTest, TheWorldStaysConsistent) {
    constexpr int FirstWorldCup = 2026;
    // The fixed seed puts the saves at the same turns in every run.
    std::mt19937 chance(7);
    std::set<int> employers;
    int seasons = 0, worldCups = 0, weeksWithoutMatches = 0; // the last ones of his career
    AchievementWatch watch(AchievementModel::Player);
    TutorialManager::Instance().Save(TutorialId::TutorialEnd); // clubs make offers only after the tutorial
    while (!calendar().IsTimeToRetire() && !HasFatalFailure()) {
        Turn();
        const PlayerBattle* match = me().BattleManager->CurBattle.get();
        watch.CheckTurn(me().ClubManager->GetClubId(),
                        match && match->GetUserPlayer() ? Tavo::EventArgs(match) : Tavo::EventArgs());
        // Has to be read before CheckEvent, which clears the event.
        const bool hasEvent = GameEventManager::Instance().UserGameEvent != nullptr;
        CheckEvent(match);
        Read();
        PrepareNextTurn();
        if (calendar().HasPlayedLastMatch()) {
            CheckLastSummer(hasEvent);
            ++weeksWithoutMatches;
        }
        employers.insert(me().ClubManager->GetClubId());
        engine::Date today = TimeStamp::GetDateTime(GameTime::NowTime);
        // In June 2026 the last condition is 0 < 1 and the checks run; then it is 1 < 1, so the
        // other weeks of that June skip them.
        if (today.month == 6 && today.day > 16 && seasons < today.year - FirstYear) {
            CheckEndOfSeason();
            if (seasons > 0) CheckCup(*leagues().GetChampionsLeague()); // the first cup needs the results of a season
            CheckFootballer();
            ++seasons;
        }
        // The years are 2026, 2030, 2034, 2038 and 2042, which makes the five cups expected below.
        if (today.month == 8 && today.year == FirstWorldCup + 4 * worldCups) {
            CheckWorldCup();
            ++worldCups;
        }
        if (chance() % 40 == 0) SaveAndLogin();
    }
    EXPECT_EQ(seasons, 20);
    EXPECT_EQ(worldCups, 5);
    EXPECT_GT(weeksWithoutMatches, 5);
    EXPECT_GT(employers.size(), 1u);
    EXPECT_GT(watch.CountRisen(), 30u); // 34 in every career, and up to 14 more with luck
    auto [sentence, times] = sentences.GetMost();
    EXPECT_LE(times, 100) << "the player reads this sentence too often: " << sentence;
}

} // namespace
