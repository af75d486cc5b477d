/*
 * Plays whole matches of a coach's career and checks their results and what they leave behind in
 * the clubs, the calendar, the letters and the screens. Most tests drive the career through the
 * fixture: turns pass until a match of his waits, the line-up is set, and then the two halves are
 * played in that order. Others build a CoachBattle of their own between two clubs, which is
 * quicker where hundreds of random matches are needed. The career is shared state, so within a
 * test each step builds on what the earlier ones left. Matches are random, so rules about scores
 * are checked over many repetitions, or the state before and after is compared as text.
 */
#include "career/achievements/AchievementManager.h"
#include "coach/match/CoachBattleMessageHelpr.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/person/CoachUserModel.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/training/CoachUserTrainManager.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/TimeStamp.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/MessageConfig.h"
#include "data/tables/TrainConfig.h"
#include "tests/coach/CoachCareerTest.h"
#include "world/CareerPort.h"

#include <fmt/ranges.h>
#include <gmock/gmock.h>

using namespace Kickvale;
using testing::ElementsAre;

namespace {

class CoachMatchTest : public CoachCareerTest {
protected:
    // Puts the whole match into one text, so that a single comparison covers the score, both
    // line-ups, the goal times and the cards. The text is a copy and stays usable after Kill(),
    // when pointers into the old match may not. The coach's score is rounded to two decimals, so
    // smaller differences do not show.
    static std::string Describe() {
        std::string text =
            fmt::format("{} {} {} {}", Match().Type, Match().BattleID, Match().State, Match().GetSpectatorCount());
        for (const CoachBattleClub* side : {&Match().HomeClub, &Match().AwayClub}) {
            text += fmt::format("\n{} {} {}+{}+{}+{} {:.2f} {} {} {} {}", side->Name(), side->FormationId,
                                side->Goal.FirstHalfGoal, side->Goal.SecondHalfGoal, side->Goal.ExtraTimeGoal,
                                side->Goal.ShootoutGoal, side->Coach.Score, side->BallControl, side->ShootCount,
                                side->ShootRightCount, side->CornerKickCount);
            for (const BattlePlayer* player : side->PlayingList)
                text += fmt::format("\n{} {} {}-{} {} {} {} {}", player->GetName(), player->GetPositionId(),
                                    player->BeginBattleTime, player->EndBattleTime, player->score,
                                    fmt::join(player->GetGoalTime, ","), player->yellowCard, player->mvp);
        }
        return text;
    }

    // What a match changes elsewhere: the clubs' ranks, and how well the coach knows his formations.
    static std::string DescribeTraces() {
        std::string text;
        for (const CoachClub* club : Clubs()) text += fmt::format("{}<{} ", club->Rank, club->LastRank);
        for (const auto& [id, formation] : coach().FormationManager->FormationDic)
            text += fmt::format("\n{}: {} {}", id, formation.Level, formation.Cur);
        return text;
    }

    // Wins the match that waits, and makes the coach fresh again. Otherwise he could be dismissed, or too tired for the
    // next match, and a test that waits for it would never end.
    static void Win() {
        FirstHalf();
        // Set again on each call, and before SecondHalf(), because that is where the result
        // becomes final.
        CareerPort::Current().KaiguaBuffCount = 1;
        SecondHalf();
        coach().AddHP(100, false);
    }

    // Passes turns until a match of this type waits, and returns before its kick-off. At least one
    // turn is taken: a match that already waits is won first, so the caller gets a later one even
    // if the type was right. Matches of other types on the way are won too. There is no limit, so
    // the type must still be due in the calendar.
    void NextBattle(int type) {
        do {
            if (matches().IsWaiting()) Win();
            Next();
        } while (!matches().IsWaiting() || Match().Type != type);
    }
};

TEST_F(CoachMatchTest, ATurnStopsOnTheDayOfHisMatchAndNothingBeginsTwice) {
    Next();
    EXPECT_EQ(GameTime::GetNowTimeDate(), "2045/08/07") << "a turn without a match lasts a week";
    // A full week from 7 August would end on the 14th. The match on the 10th cuts the turn down to
    // three days.
    Next();
    EXPECT_EQ(GameTime::GetNowTimeDate(), "2045/08/10");
    ASSERT_TRUE(matches().IsWaiting());
    // With a match waiting, neither a new turn nor a second half without a first one may have an
    // effect, so both the date and the INIT state must survive these two calls.
    Next();
    matches().StartCurBattleSecondHalf();
    EXPECT_EQ(GameTime::GetNowTimeDate(), "2045/08/10") << "no day may pass before his match is played";
    EXPECT_EQ(Match().State, BattleState::INIT);

    // The second line-up has to replace the first. If it were added to it, 22 men would be on the
    // list instead of 11.
    SetLineUp(2);
    SetLineUp(3); // the coach changes his mind
    EXPECT_EQ(Match().GetUserClub()->PlayingList.size(), 11u);
    matches().StartCurBattleFirstHalf();
    std::string halfTime = Describe();
    // A repeated call for the first half must not play it again, which would bring new goals and
    // new scores.
    matches().StartCurBattleFirstHalf();
    EXPECT_EQ(Describe(), halfTime);

    AchievementManager::Instance().ResumeAnnouncements(); // as if they had been announced
    SecondHalf();
    EXPECT_TRUE(AchievementManager::Instance().AreAnnouncementsPaused())
        << "an announcement must not reveal the result";
    std::string end = Describe();
    // After the end, a new line-up and another second half must be ignored. The counters below
    // show that the match was also booked once: one match led, one entry in the history and one
    // deduction of HP.
    SetLineUp();
    matches().StartCurBattleSecondHalf();
    EXPECT_EQ(Describe(), end);
    EXPECT_FALSE(matches().IsWaiting());
    EXPECT_EQ(matches().PlayingTimes, 1);
    EXPECT_EQ(matches().GetHistory().size(), 1u);
    EXPECT_EQ(coach().GetHP(), coach().GetMaxHP() - CoachConst::BATTLE_COACH_HP_CONSUME);
    EXPECT_TRUE(coach().CheckCanAssignExpOnce());
}

TEST_F(CoachMatchTest, TheSameSeedGivesTheSameCareerWhetherItIsSavedOrNot) {
    // Ten turns with each of his matches played in full. The result is a text of ranks and
    // formation levels, where a difference in an earlier match is likely to leave a mark.
    auto play = [] {
        for (int turn = 0; turn < 10; ++turn) {
            Next();
            if (!matches().IsWaiting()) continue;
            FirstHalf();
            SecondHalf();
        }
        return DescribeTraces();
    };
    Restart();
    std::string unsaved;
    {
        // The first run is played while saves are held back, the second one without a hold. For
        // the comparison both must set out from the same state, which is why nothing of the first
        // run may be kept when Kill() comes.
        SaveHold lost;
        unsaved = play();
    }
    Kill();
    EXPECT_EQ(play(), unsaved);
}

// With the same random numbers the second half is the same, whether the coach plays it or the next login does.
TEST_F(CoachMatchTest, AMatchThatWaitsAtHalfTimeIsPlayedOnAtTheNextLogin) {
    leagues().GetChampionsLeague()->ChampClub = coach().GetClub(); // the champion qualifies without playing for it
    leagues().GetChampionsLeague()->NewSeason();
    for (int type : {BattleType::LEAGUE, BattleType::CHAMPIONS_LEAGUE}) {
        SCOPED_TRACE(type);
        NextBattle(type);
        for (CoachNPCPlayer* player : Match().GetOpponentClub(coach().GetClub()->Id)->Club.CoachNpcPlayers)
            player->ClearBanState(); // as a login does
        FirstHalf();
        // The state at half time has to be stored before the hold begins, because Kill() must come
        // back to exactly this point.
        engine::Step(0);
        std::string end;
        {
            SaveHold lost;
            // Starts the random numbers afresh, so that the second half played here can be
            // compared with the one that is played after Kill().
            engine::Random::Seed(Seed);
            SecondHalf();
            end = Describe();
            // Has to happen while the hold lasts. Otherwise the finished second half could be
            // saved, and the login would have nothing left to play on.
            Kill();
        }
        EXPECT_EQ(Describe(), end);
        EXPECT_TRUE(coach().CheckCanAssignExpOnce());
        EXPECT_EQ(Match().Type, type);
        EXPECT_FALSE(leagues().GetFixture(Match().PackData())) << "a match that has ended must not be played again";
    }
}

TEST_F(CoachMatchTest, AMatchThatHadNotBegunIsPlayedWithoutHimAtTheNextLogin) {
    constexpr int Formation = 5, Tactic = 4;
    NextBattle(BattleType::LEAGUE);
    CoachClub& club = *coach().GetClub();
    // A copy, not a reference: it is compared with the line-up of the club after Kill(). For the
    // same reason the club is fetched anew at the end.
    FormationSlots own = club.GetFormationById(Formation);
    // Stores his choice without kicking off. The match stays at its beginning, but the formation,
    // tactic and line-up must still be used when it is played without him.
    matches().SetCurBattleFormation(club.Id, Formation, Tactic, own);
    engine::Step(0);
    const auto [led, all] = std::pair(matches().PlayingTimes, matches().TotalPlayTimes);
    Kill();
    EXPECT_EQ(Match().State, BattleState::BATTLE_END);
    // Two counters are kept apart: the matches he led stay as they were, while the total grows by
    // one.
    EXPECT_EQ(std::pair(matches().PlayingTimes, matches().TotalPlayTimes), std::pair(led, all + 1));
    EXPECT_EQ(std::pair(matches().LastFormationId, matches().LastTacticId), std::pair(Formation, Tactic));
    EXPECT_EQ(coach().GetClub()->GetLastLineUp(), own);
}

TEST_F(CoachMatchTest, OnlyALevelTieHasExtraTimeAndPenalties) {
    struct Case {
        const char* what;
        int type, roundType;
        // The result of the first leg, seen from its own home side; empty if there was none. The
        // clubs have changed grounds since, so its away goals belong to the side that is at home
        // now.
        std::optional<CLEliminationBattleResult> lastResult;
        bool decides;
    } cases[] = {
        {"league", BattleType::LEAGUE, 0, {}, false},
        {"group", BattleType::CHAMPIONS_LEAGUE, ChampionsLeagueRoundType::GROUP_STAGE, {}, false},
        {"first leg", BattleType::CHAMPIONS_LEAGUE, ChampionsLeagueRoundType::SEMIFINALS, {}, false},
        {"second leg", BattleType::CHAMPIONS_LEAGUE, ChampionsLeagueRoundType::SEMIFINALS, {{1, 0}}, true},
        {"final", BattleType::CHAMPIONS_LEAGUE, ChampionsLeagueRoundType::FINALS, {}, true},
    };
    auto isLate = [](int minute) { return minute > BattleTime::TOTAL_TIME; };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        int level = 0, shootouts = 0;
        // Level results come by chance, so each case is repeated often enough to meet some. The
        // check of level after the loop makes sure that the rules for a level tie were really put
        // to the test.
        for (int i = 0; i < 500; ++i) {
            CoachBattle battle({.Type = c.type,
                                .LeagueId = 1011,
                                .Home = Clubs()[1],
                                .Away = Clubs()[2],
                                .RoundType = c.roundType,
                                .LastResult = c.lastResult});
            battle.BeginBattle();
            BattleGoal home = battle.HomeClub.Goal, away = battle.AwayClub.Goal;
            // The lead that the home side brings from the first leg. If that leg had 1 home goal
            // and 0 away goals, this is 0 - 1 = -1, and the tie is level when today's match stands
            // at, say, 2:1, since 2 - 1 == 1.
            int before = c.lastResult ? c.lastResult->AwayGoal - c.lastResult->HomeGoal : 0;
            bool isLevel = home.GetBattleGoalWithoutExtra() + before == away.GetBattleGoalWithoutExtra();
            level += isLevel;
            shootouts += battle.InShootoutTime;
            // A man whose time ends at EXTRA_TIME was on the pitch to the end of extra time, so
            // one such man is enough to show that it was played.
            auto played = [](const BattlePlayer* player) { return player->EndBattleTime == BattleTime::EXTRA_TIME; };
            EXPECT_EQ(std::ranges::any_of(battle.GetAllPlayingPlayers(), played), c.decides && isLevel);
            // A shootout needs two things beyond a match that decides: a level tie after the
            // second half, and equally many goals in extra time.
            EXPECT_EQ(battle.InShootoutTime, c.decides && isLevel && home.ExtraTimeGoal == away.ExtraTimeGoal);
            // A tie that has to be decided may not end level. After a shootout this holds only if
            // the totals include its goals, because everything before was equal.
            EXPECT_FALSE(c.decides && battle.HomeGoalTotal() + before == battle.AwayGoalTotal());
            int late = 0; // after the ninety minutes and the added time
            for (const BattlePlayer* player : battle.GetAllPlayingPlayers())
                late += static_cast<int>(std::ranges::count_if(player->GetGoalTime, isLate));
            // Goals of the shootout must not appear among the goal times of the players. A match
            // with one goal in extra time and a 5:4 shootout has one late goal, not ten.
            EXPECT_EQ(late, home.ExtraTimeGoal + away.ExtraTimeGoal);
            if (!battle.InShootoutTime) continue;
            EXPECT_EQ(battle.HomeClub.ResultType > 0, home.ShootoutGoal > away.ShootoutGoal);
            for (const BattlePlayer* player : battle.HomeClub.PlayingList) {
                // Only a goalkeeper who was there until the end can have kept the goal clean for
                // the whole match, so one who was replaced is passed over.
                if (player->GetPositionId() != PositionId::GK || !player->IsPlayingToEnd()) continue;
                EXPECT_EQ(player->zeroKeeper > 0, away.GetBattleGoal() == 0)
                    << "goals in a shootout must not count against the goalkeeper";
            }
        }
        EXPECT_GT(level, 0);
        EXPECT_EQ(shootouts > 0, c.decides);
    }
}

// The figures were shown at half time, so they may not become smaller.
TEST_F(CoachMatchTest, TheNumberOfShotsNeverFallsAfterHalfTime) {
    for (int i = 0; i < 100; ++i) {
        CoachBattle battle({.Type = BattleType::LEAGUE, .LeagueId = 1011, .Home = Clubs()[1], .Away = Clubs()[2]});
        battle.FirstHalf();
        int before = battle.HomeClub.ShootRightCount;
        battle.SecondHalf();
        // A goal is also a shot on target. With 3 shots on target at half time and 2 goals
        // afterwards, the final figure must be at least 5.
        EXPECT_GE(battle.HomeClub.ShootRightCount, before + battle.HomeClub.Goal.SecondHalfGoal);
        // Shots on target are part of all shots, so raising one figure must raise the other along
        // with it where needed.
        EXPECT_LE(battle.HomeClub.ShootRightCount, battle.HomeClub.ShootCount);
    }
}

TEST_F(CoachMatchTest, AnInjuredManCanPlayOnHisDateButRestsOnlyAfterTheMatch) {
    NextBattle(BattleType::LEAGUE);
    FirstHalf();
    SecondHalf();
    int64_t day = GameTime::NowTime + GameConst::DAY;
    while (!leagues().GetUserBattleByDate(day)) day += GameConst::DAY;
    CoachNPCPlayer& fit = *coach().GetClub()->CoachNpcPlayers[0];
    CoachNPCPlayer& hurt = *coach().GetClub()->CoachNpcPlayers[1];
    // The two dates lie on both sides of the limit: one injury ends on the very day of the match,
    // the other a day later.
    for (auto [man, date] : {std::pair(&fit, day), {&hurt, day + GameConst::DAY}}) {
        // Ends an injury that a man may have from the match just played, so that both start with a
        // new one, whose end is then set by hand.
        man->InjuredRecovery();
        man->SetHurt();
        man->InjuredEndTime = date;
        man->DelHP(100);
    }
    // Measured after the HP was taken away, so that there is room for recovery and a rest before
    // the match would be noticed.
    int tired = fit.HP();
    Next();
    ASSERT_EQ(GameTime::NowTime, day);
    // Zero means that nothing keeps him from playing. The end date itself already counts as
    // healthy, while the man with one more day is turned down because of his injury.
    EXPECT_EQ(fit.CanPlay(BattleType::LEAGUE), 0);
    EXPECT_EQ(hurt.CanPlay(BattleType::LEAGUE), Reason::NotPlayHurt);
    EXPECT_EQ(fit.HP(), tired);
}

TEST_F(CoachMatchTest, LettersAboutAMatchFitItsScore) {
    // Scores are made up instead of played, so that each kind of letter is covered. In the fourth
    // case he has more goals in the match itself, 2:1, and loses on penalties all the same. The
    // letter must follow the result and not the goals.
    struct Case {
        int result;
        BattleGoal own, theirs;
        int goals; // that the letter speaks of: the winner's; 0 after penalties
    } cases[] = {
        {BattleResultType::WIN, {.SecondHalfGoal = 4}, {.SecondHalfGoal = 3}, 4},
        {BattleResultType::LOSE, {.SecondHalfGoal = 1}, {.SecondHalfGoal = 5}, 5},
        {BattleResultType::WIN, {.SecondHalfGoal = 1, .ShootoutGoal = 5}, {.SecondHalfGoal = 1, .ShootoutGoal = 4}, 0},
        {BattleResultType::LOSE, {.SecondHalfGoal = 2, .ShootoutGoal = 3}, {.SecondHalfGoal = 1, .ShootoutGoal = 4}, 0},
        {BattleResultType::DRAW, {.SecondHalfGoal = 2}, {.SecondHalfGoal = 2}, 2},
    };
    NextBattle(BattleType::LEAGUE);
    CoachBattleClub &own = *Match().GetUserClub(), &theirs = own.Opponent();
    for (const Case& c : cases) {
        own.ResultType = c.result;
        own.Goal = c.own;
        theirs.Goal = c.theirs;
        // The texts of all rows that would be right for this case. Both limits count as inside:
        // for 4:3 the number is 4, so a row from 4 to 6 fits and one from 1 to 3 does not.
        std::set<std::string> fitting;
        for (const BattleMessageConfig& row : ConfigList<BattleMessageConfigTable>())
            if (row.TriggerType == BattleMessageTriggerType::COACH_BATTLE_RESULT && row.BattleResultType == c.result &&
                row.MinCount <= c.goals && c.goals <= row.MaxCount)
                fitting.insert(
                    UserMessage::Make(0, row.Lang(), {{"club", own.Name()}, {"coach", own.GetCoachName()}}).Message);
        // A single letter could be right by luck. Thirty of them give a row with the wrong range a
        // fair chance to turn up.
        for (int i = 0; i < 30; ++i) {
            CoachBattleMessageHelpr::MakeResultMessage(own, theirs);
            EXPECT_TRUE(fitting.contains(Messages().front().Message)) << Messages().front().Message;
        }
    }
}

TEST_F(CoachMatchTest, TheLetterAboutAnInjuryNamesTheSameDayAsTheSquad) {
    CoachNPCPlayer& man = *coach().GetClub()->CoachNpcPlayers.front();
    // Each round heals him first and hurts him anew, so there is a new letter at the front of the
    // list and a new end time to compare it with.
    for (int i = 0; i < 30; ++i) {
        man.InjuredRecovery();
        man.SetHurt();
        EXPECT_THAT(Messages().front().Message,
                    testing::HasSubstr(GlobalizationResource::GetDateString(man.InjuredEndTime)));
    }
}

// Other turns before kick-off do not change the match.
TEST_F(CoachMatchTest, HisMatchWaitsForHimUnlessHeLeavesHisClub) {
    NextBattle(BattleType::LEAGUE);
    int64_t day = GameTime::NowTime;
    int id = Match().BattleID;
    ASSERT_TRUE(calendar().GetUserNextBattleInfo());
    EXPECT_EQ(calendar().GetUserNextBattleInfo()->BattleID, id);
    // A sale while the match waits must reach the match too. Otherwise a man who has left the club
    // could still be put in the line-up, which is why the two sizes are compared below.
    coach().ClubManager->Transfers.SellPlayer(coach().GetClub()->CoachNpcPlayers.back()->GetID(), 1);
    Next();
    EXPECT_EQ(std::pair(Match().BattleID, GameTime::NowTime), std::pair(id, day));
    EXPECT_EQ(Match().GetUserClub()->Players.size(), coach().GetClub()->CoachNpcPlayers.size());

    size_t led = matches().GetHistory().size();
    CoachClub& neighbour = *Clubs()[1]; // its match of this day is over
    ASSERT_EQ(neighbour.LeagueId, coach().GetClub()->LeagueId);
    // The contract is put in place by hand, so that the change of clubs depends on no offer and
    // happens on the day of the match.
    coach().ClubManager->ContractDic[1] = {.Id = 1, .ClubId = neighbour.Id};
    coach().ClubManager->AgreeContract(1);
    ASSERT_EQ(coach().GetClub(), &neighbour);
    const BattleMiniData* next = calendar().GetUserNextBattleInfo();
    // Having no next match is accepted here. If there is one, it must not be the match that his
    // new club has already played today.
    EXPECT_FALSE(next && next->IsPlayed());
    coach().ClubManager->ClearClub();
    // Without a club, this turn only drops the match he can no longer play: no entry in the
    // history and no day passed. The turn after it moves the calendar on.
    Next();
    EXPECT_FALSE(matches().CurBattle);
    EXPECT_EQ(matches().GetHistory().size(), led);
    EXPECT_EQ(GameTime::NowTime, day);
    Next();
    EXPECT_GT(GameTime::NowTime, day);
}

TEST_F(CoachMatchTest, AnOpponentPlaysTheTacticThatItsCardShows) {
    // The table of clubs has the ids of the footballer's career, and coaches have a table of formations of their own.
    std::vector<FormationConfig> formations = ConfigList<FormationConfigTable>();
    // Turns the ids round: 1 becomes 10 and 10 becomes 1. As 11 is odd, no id stays the same, so a
    // mix-up of the two kinds of ids shows in every formation. The check against 11 minus the
    // club's formation relies on both ids being equal before.
    for (FormationConfig& row : formations) row.CoachFormationId = 11 - row.CoachFormationId;
    ConfigManger::Instance().SetTable<FormationConfigTable>(formations);
    for (int i = 0; i < 5; ++i) {
        NextBattle(BattleType::LEAGUE);
        CoachBattleClub& opponent = *Match().GetOpponentClub(coach().GetClubId());
        // Made before kick-off, as the tactic on the card has to be compared with the one that the
        // opponent really plays in the first half.
        CoachClubBattleInfoProperties card(opponent.Club);
        ASSERT_TRUE(card.superStar);
        // The star must be the best man of the whole squad, measured by his ability in his
        // position. Another man may equal him but not exceed him.
        for (const CoachNPCPlayer* player : opponent.Club.CoachNpcPlayers)
            EXPECT_LE(player->GetPositionAbilityScore(), card.superStar->GetPositionAbilityScore());
        EXPECT_EQ(card.defaultFormationId, 11 - opponent.Club.GetConfig()->Formations.front());
        FirstHalf();
        EXPECT_EQ(opponent.GetTacticsId(), card.tacticsId);
    }
}

TEST_F(CoachMatchTest, TacticsSuitFormationsAndBeatEachOther) {
    using Logic = CoachBattlePropertyLogic;
    using enum CoachBattleProperty;
    constexpr int Counter = 3, Possession = 1, HighPress = 2; // possession beats counter-attacks
    const CoachTacticsConfig& row = *FindConfig<CoachTacticsConfigTable>(Counter);
    EXPECT_FLOAT_EQ(Logic::GetTacticsAddition(Counter, 1, HighPress, 0, 0, ATK), row.atk);
    // The two raises, 50 and 0.5f, together double the plain figure, as 1 + 0.5 + 0.5 does.
    // Multiplying them one after the other would give 1.5 * 1.5 = 2.25 instead.
    EXPECT_FLOAT_EQ(Logic::GetTacticsAddition(Counter, 1, HighPress, 50, 0.5f, DEF), 2 * row.def);
    // An addition may be negative: this tactic costs ball control, even against an opponent whom
    // it suits.
    EXPECT_FLOAT_EQ(Logic::GetTacticsAddition(Counter, 1, HighPress, 0, 0, BALL_CONTROL), -0.1f);
    // A tactic that is beaten by the opponent's adds nothing, and the raise of 50 does not bring
    // any of it back.
    EXPECT_EQ(Logic::GetTacticsAddition(Counter, 1, Possession, 50, 0, ATK), 0);
    EXPECT_EQ(Logic::GetTacticsAddition(Counter, 6, HighPress, 50, 0, ATK), 0)
        << "the tactic does not suit this formation";
    EXPECT_EQ(Logic::GetTacticsAddition(77, 1, HighPress, 50, 0, ATK), 0) << "there is no such tactic";
    const CoachFormationUpgradeConfig& beginner = *FindConfig<CoachFormationUpgradeConfigTable>(1);
    // The third argument raises the figure of the level: at 100 it is doubled, at 0 it is the
    // plain value from the table.
    EXPECT_FLOAT_EQ(Logic::GetFormationAddition(2, 1, 100, ATK), 2 * beginner.GetAtk(2));
    EXPECT_FLOAT_EQ(Logic::GetFormationAddition(2, 1, 0, DEF), beginner.GetDef(2));
}

TEST_F(CoachMatchTest, ATacticsTrainerImprovesTactics) {
    const CoachPersonalTrainerConfig& chessClub = *FindConfig<CoachPersonalTrainerConfigTable>(6);
    NextBattle(BattleType::LEAGUE);
    CoachBattleClub &own = *Match().GetUserClub(), &opponent = *Match().GetOpponentClub(own.Id());
    // Both sides get the same formation and tactic. So neither tactic beats the other, and the
    // trainer is the one thing that can make a difference.
    own.FormationId = opponent.FormationId = 3; // suits all but one tactic
    own.TacticsId = opponent.TacticsId = 2;
    auto ratio = [](CoachBattleClub& side) { return side.GetTacticsAddRatio(CoachBattleProperty::ATK); };
    float before = ratio(own), theirs = ratio(opponent);
    coach().AddMoney(1'000'000);
    ASSERT_TRUE(coach().TrainManager->BeginPT(chessClub.id));
    // The trainer adds a share of the tactic's own figure. With a Ratio of 20, for example, the
    // gain would be a fifth of atk. The opponent must gain nothing.
    EXPECT_FLOAT_EQ(ratio(own) - before, FindConfig<CoachTacticsConfigTable>(2)->atk * chessClub.Ratio / 100);
    EXPECT_EQ(ratio(opponent), theirs);
}

TEST_F(CoachMatchTest, ACoachIsRatedByTheScoreAndByThePlaceOfAnOpponentWhomHeBeats) {
    // The rating is the square of the score that is shown. Between equals a win is worth 80; the
    // 20th who beats the 2nd gets 125, and the 2nd who beats the 20th only 55, as for a draw.
    // Places do not matter in draws and defeats: 55 and 30 either way.
    struct Case {
        int own, theirs, place, theirPlace;
        double rating;
    } cases[] = {{1, 0, 8, 8, 80},  {1, 0, 20, 2, 125}, {1, 0, 2, 20, 55}, {0, 0, 8, 8, 55},
                 {0, 0, 20, 2, 55}, {0, 1, 20, 2, 30},  {0, 1, 2, 20, 30}};
    CoachClub &first = *Clubs()[1], &second = *Clubs()[2];
    for (const Case& c : cases) {
        first.LastRank = c.place;
        second.LastRank = c.theirPlace;
        bool isFound = false;
        // The score cannot be chosen, so matches are played until the wanted one comes up. The
        // check after the loop fails if it did not, since the case would then have tested nothing.
        for (int i = 0; i < 2000 && !isFound; ++i) {
            CoachBattle battle({.LeagueId = 1011, .Home = &first, .Away = &second});
            battle.BeginBattle();
            isFound = std::pair(battle.HomeGoalTotal(), battle.AwayGoalTotal()) == std::pair(c.own, c.theirs);
            if (!isFound) continue;
            EXPECT_DOUBLE_EQ(battle.HomeClub.Coach.Score, std::sqrt(c.rating));
        }
        EXPECT_TRUE(isFound) << c.own << ":" << c.theirs;
    }
}

TEST_F(CoachMatchTest, AShootOutEndsNoRunOfMatchesWithoutAGoalAgainst) {
    NextBattle(BattleType::LEAGUE);
    // Reports the same match again with other goals against him and returns the length of the run.
    // The three calls follow one another: the first goal sets the run to 0, the shootout lets it
    // grow to 1, and the goal in extra time ends it.
    auto runAfter = [](BattleGoal theirs) {
        Match().GetOpponentClub(coach().GetClubId())->Goal = theirs;
        coach().StatisticsManager->BattleEnd(Match());
        return coach().StatisticsManager->PackData().ContinuousZeroKeeper;
    };
    EXPECT_EQ(runAfter({.SecondHalfGoal = 1}), 0);
    EXPECT_EQ(runAfter({.ShootoutGoal = 3}), 1);
    EXPECT_EQ(runAfter({.ExtraTimeGoal = 1, .ShootoutGoal = 3}), 0);
}

TEST_F(CoachMatchTest, TheHistoryCountsWinsByClubAndSeason) {
    constexpr int Here = 1, There = 2, Now = 7, Before = 6;
    CoachUserBattleManagerSaveData data;
    auto add = [&](int clubId, int seasonId, int result, double rating, int tactics) {
        CoachUserBattleHistory match;
        match.UserClubId = clubId;
        match.SeasonId = seasonId;
        match.ResultType = result;
        match.UserScore = rating;
        match.TacticsId = tactics;
        data.HistoryList.push_back(match); // the newest first
    };
    add(Here, Now, 1, 8, 1);
    add(Here, Now, 1, 7, 2);
    add(There, Now, -1, 3, 2);
    add(Here, Before, 1, 6, 1);
    add(Here, Before, 0, 5, 3);
    // Goes through the save, so that LoadData() replaces the history with exactly these five
    // matches.
    ILoadExtension::SaveData(data, false);
    ASSERT_TRUE(matches().LoadData());
    EXPECT_EQ(matches().GetInClubWinCount(Here, 10), 2) << "wins before his time at another club must not count";
    EXPECT_EQ(matches().GetInClubWinCount(Here, 1), 1);
    // The newest match was won, so a run without a win has not even begun.
    EXPECT_EQ(matches().GetInClubContinueNotWinCount(Here), 0);
    EXPECT_EQ(matches().GetClubSeasonWinCount(Now, Here), 2);
    // The four newest matches are looked at, including the one at the other club, which neither
    // adds points nor breaks the run. What remains is 8 + 7 + 6 = 21.
    EXPECT_EQ(matches().GetContinueWinBattleScore(Here, 4), 21);
    EXPECT_EQ(matches().GetContinueWinBattleScore(Here, 5), 0) << "one of the five matches was not won";
    EXPECT_EQ(matches().GetContinueWinBattleScore(Here, 6), 0) << "there are only five matches";
    // Tactics 1 was used in the newest and the fourth match, tactics 2 in the second and the
    // third. Among the newest three, 2 leads by two to one.
    EXPECT_EQ(matches().GetCommonlyUsedTactics(), 2)
        << "tactics 1 and 2 are equally common, but 2 was used more often lately";
}

TEST_F(CoachMatchTest, AMessageTellsOfUnrestAndItsRemedyLastsForThreeMatches) {
    using Riot = CoachUserBattleManager::RiotState;
    auto told = [] {
        return std::ranges::find(Messages(), MessageType::LOCKER_ROOM_RIOT, &UserMessage::Type) != Messages().end();
    };
    // Unrest comes by chance, so he plays on until the message arrives. The limit keeps the loop
    // finite, and the check after it fails if no message came.
    for (int match = 0; match < 38 && !told(); ++match) {
        EXPECT_EQ(matches().GetLockerRoomRiotState(), Riot::NONE);
        NextBattle(BattleType::LEAGUE);
        Win();
    }
    ASSERT_TRUE(told());
    const UserMessage& message = *std::ranges::find(Messages(), MessageType::LOCKER_ROOM_RIOT, &UserMessage::Type);
    EXPECT_EQ(coach().MessageManager->GetState(message), MessageState::INIT);
    matches().DoLockerRoomRiot();
    EXPECT_EQ(matches().GetLockerRoomRiotState(), Riot::REMEDY);
    // The effect is there before each of the three matches and gone after the third. While it
    // lasts, no player may join a riot.
    for (int match = 0; match < 3; ++match) {
        EXPECT_TRUE(matches().GetLockerRoomRiotBuff());
        NextBattle(BattleType::LEAGUE);
        FirstHalf();
        SecondHalf();
        EXPECT_TRUE(Match().GetUserClub()->LockerRoomRiotPlayerIdList.empty());
    }
    EXPECT_FALSE(matches().GetLockerRoomRiotBuff());
}

TEST_F(CoachMatchTest, AfterAWinNobodyWantsToTalkHoweverBadlyTheyPlayed) {
    CoachBattle battle({.LeagueId = 1011, .Home = coach().GetClub(), .Away = Clubs()[1]});
    battle.BeginBattle();
    for (BattlePlayer* player : battle.HomeClub.PlayingList) player->score = 5;
    CollectiveTalk& talk = coach().ClubManager->Talk;
    // The win comes first on purpose. A talk created by the draw would remain in State and could
    // be mistaken for one caused by the win.
    for (int result : {BattleResultType::WIN, BattleResultType::DRAW}) {
        battle.HomeClub.ResultType = result;
        talk.TriggerCollectiveTalk(battle.HomeClub);
        EXPECT_EQ(talk.State == CollectiveTalkState::CREATE, result == BattleResultType::DRAW);
    }
}

TEST_F(CoachMatchTest, UnansweredUnrestOrTalksEndWithTheNextMatchOrHisJob) {
    using Riot = CoachUserBattleManager::RiotState;
    CoachUserClubManager& club = *coach().ClubManager;
    // Gets a defeat without having to lose: a match is won, then turned into a defeat with poor
    // scores and reported to the club a second time. Matches with rioting players are skipped, so
    // that only the talk is created here.
    auto loseBadly = [&] {
        do {
            NextBattle(BattleType::LEAGUE);
            Win();
        } while (!Match().GetUserClub()->LockerRoomRiotPlayerIdList.empty());
        CoachBattleClub& own = *Match().GetUserClub();
        own.ResultType = BattleResultType::LOSE;
        for (BattlePlayer* player : own.PlayingList) player->score = 5;
        club.BattleEnd(Match());
    };
    loseBadly();
    EXPECT_EQ(club.Talk.State, CollectiveTalkState::CREATE);
    matches().TriggerLockerRoomRiot();
    // The talk and the riot are both left unanswered up to this point. By the end of the next
    // first half both must be closed.
    NextBattle(BattleType::LEAGUE);
    FirstHalf();
    EXPECT_EQ(club.Talk.State, CollectiveTalkState::NOT_CARE);
    EXPECT_EQ(matches().GetLockerRoomRiotState(), Riot::IGNORED);

    loseBadly();
    EXPECT_EQ(club.Talk.State, CollectiveTalkState::CREATE) << "an ignored riot must not prevent the next talk";
    matches().TriggerLockerRoomRiot();
    // Losing the job has to close them as well, without another match being played.
    club.ClearClub();
    EXPECT_EQ(club.Talk.State, CollectiveTalkState::NOT_CARE);
    EXPECT_EQ(matches().GetLockerRoomRiotState(), Riot::IGNORED);
}

TEST_F(CoachMatchTest, ACupWonCountsEvenIfHeLeavesTheClubAfterTheFinal) {
    ChampionsLeague& cup = *leagues().GetChampionsLeague();
    CoachClub& club = *coach().GetClub();
    cup.ChampClub = &club; // the champion qualifies without playing for it
    cup.NewSeason();
    cup.BeginEliminationStage();
    EliminationStageBase& knockouts = cup.NowSeason->GetEliminationStage();
    // Leaves two finalists: his club and one other. The comparison serves as an index: if the
    // first entry is his club it is 1 and picks the second, otherwise it is 0 and picks the first.
    knockouts.AllList = {cup.GetTeam(club.Id), knockouts.AllList[knockouts.AllList[0]->Club == &club]};
    for (CLClub* finalist : knockouts.AllList) finalist->IsUpgrade = true;
    // The old courses go and the stage is set to the semifinals before MakeNextCourse() is called,
    // so that the course it makes next is the final between these two.
    knockouts.Courses.clear();
    cup.NowSeason->State = CLSeasonState::SEMIFINALS;
    knockouts.MakeNextCourse();

    Next();
    ASSERT_EQ(Match().Type, BattleType::CHAMPIONS_LEAGUE);
    CareerPort::Current().KaiguaBuffCount = 1;
    FirstHalf();
    SecondHalf();
    ASSERT_EQ(Match().GetUserClub()->ResultType, BattleResultType::WIN);
    // He leaves between the final and the next turn. The title must still be credited to him,
    // although he has no club when that turn runs.
    coach().ClubManager->ClearClub();
    Next();
    EXPECT_EQ(cup.GetChampionName(), club.Name);
    EXPECT_EQ(coach().StatisticsManager->GetLeagueChampionCount(cup.Lid), 1);
}

TEST_F(CoachMatchTest, FootballersArriveInSummerAndAroundTheTurnOfTheYear) {
    coach().GetClub()->CoachLeave();
    // Neighbouring days mark the limits. A turn from 26 May ends on 2 June and brings nobody; from
    // 27 May it reaches 3 June and does. At the other end, a turn from 1 August still includes the
    // 2nd, which is the last day that counts.
    struct Case {
        const char* before; // the day before a turn of seven days
        bool arrives;
    } cases[] = {{"20460526", false}, {"20460527", true}, {"20460801", true}, {"20460802", false},
                 {"20461209", false}, {"20461210", true}, {"20470115", true}, {"20470116", false}};
    for (const Case& c : cases) {
        SCOPED_TRACE(c.before);
        CoachClub &seller = *Clubs()[10], &buyer = *Clubs()[30];
        CoachNPCPlayer& player = *seller.CoachNpcPlayers.front();
        GameTime::SetTime(TimeStamp::GetUnixTime(c.before) - TimeStamp::ZoneOffset);
        PlayerDeal& deal = market().CreateDeal(PlayerDealType::Normal, player, 1);
        deal.State = PlayerDealState::IN_DEAL;
        deal.BuyerClubId = buyer.Id;
        // The deal was closed a month ago, so it does not wait for its own date. Only the season
        // decides whether the player moves.
        deal.DealTime = GameTime::NowTime - GameConst::MONTH;
        Next();
        EXPECT_EQ(player.Club == &buyer, c.arrives) << GameTime::GetNowTimeDate();
    }
}

TEST_F(CoachMatchTest, TheScreensOfATurnFollowEachOtherAndLeadBackToTheHub) {
    using Ids = ScreenIds;
    CoachBattleResultUIManager& results = CoachBattleResultUIManager::Instance();
    results.Init();
    engine::Step(0); // the hub is open now
    std::vector<std::string> shown;
    int hub = 0;
    // Declared after the list and the counter that its handlers refer to, so it is destroyed
    // before them.
    Tavo::EventListeners events;
    events.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) {
        shown.push_back(args.Get<std::string>(0));
        // Closes each screen as soon as it opens, which brings up the next one. The line-up screen
        // is left open, because there the turn waits for the coach, and FirstHalf() goes on from
        // it.
        if (shown.back() != Ids::FormationSettingUI) Tavo::EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
    });
    events.On(EventConfig::EnterMainUI, [&] { ++hub; });
    Next();
    engine::StepUntil([&] { return hub == 1; });
    Next();
    FirstHalf();
    // The reports are added in another order than they are shown: the dismissal comes first here
    // and last on the screen. They are added before the second half, so that all of them wait when
    // the match ends.
    results.AddFireUI(1, 2);
    results.AddSeasonEnd(1011, 0);
    results.AddUserSeasonEnd(LeagueType::NORMAL, 1, 2045);
    ResultReports::Instance().AddHonorUI(101, true);
    results.AddSalaryAdjustment({});
    SecondHalf();
    engine::StepUntil([&] { return hub == 2; });
    // These two may or may not appear, depending on chance, so they are taken out before the order
    // is compared.
    for (std::string_view chance : {Ids::AchievementPopUI, Ids::UserRandomEventUI}) std::erase(shown, chance);
    EXPECT_THAT(shown, ElementsAre(Ids::FormationSettingUI, Ids::CoachBattleDetailUI, Ids::CoachPropertyUI,
                                   Ids::LeagueResultUI, Ids::CoachFullScreenLeagueRankUI, Ids::CoachSeasonEndUI,
                                   Ids::CoachLeagueSeasonEndUI, Ids::CoachSalaryAdjustmentUI, Ids::HonorGetUI,
                                   Ids::ClubFireUI));
    // The manager is shared and outlives this test, so it is shut down here and does not carry on
    // into the next one.
    results.Logout();
}

} // namespace
