/*
 * Tests how training turns days into experience, tiredness, costs and messages. Most tests drive
 * UserTrainManager directly: Pass moves the clock and then tells this one manager how many days
 * went by, so a test that needs the inbox or the matches to move on must do that itself. Purchases
 * with diamonds take two steps, a request and then wallet.Deliver, and several tests change the
 * state in between. Club and ability levels are set up first, because the yield of training
 * depends on them.
 */
#include "career/results/ResultReports.h"
#include "data/constants/IAPConst.h"
#include "data/tables/GameTables.h"
#include "data/tables/TrainConfig.h"
#include "player/club/UserClubManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/club/AdvocateLogic.h"
#include "player/training/UserTrainManager.h"
#include "tests/FullWallet.h"
#include "tests/player/CareerTest.h"

using namespace Kickvale;

namespace {

class TrainingTest : public CareerTest {
protected:
    TrainingTest() { training.InitSkill(); }

    // The clock goes first, since end dates such as EndTime are measured against NowTime. The
    // int64_t makes the product 64 bits wide.
    void Pass(int days) {
        GameTime::SetTime(GameTime::NowTime + int64_t{days} * GameConst::DAY);
        training.OnTimeChange(days, 0);
    }
    int Exp(int ability) { return user.AbilityManager->GetAbility(ability)->TotalExp; }
    bool HasMessage(int type) {
        return std::ranges::count(user.MessageManager->MessageList, type, &UserMessage::Type) > 0;
    }

    // Bound to the manager of the fixture. A test that replaces user.TrainManager must work with
    // the new one, since this object is destroyed then.
    UserTrainManager& training = *user.TrainManager;
    UserModel& footballer = *user.Model;
};

TEST_F(TrainingTest, PointsBuyLevelsBesideThoseOfTheClub) {
    int id = 0;
    user.ClubManager->FirstGiveClub();
    for (const RoutineTrainConfig& row : ConfigList<RoutineTrainConfigTable>())
        if (training.GetRoutineTrain(row.id)->GetClubAddLeve() > 0) id = row.id;
    ASSERT_NE(id, 0) << "the club must add a level to at least one training";
    int ofClub = training.GetRoutineTrain(id)->GetClubAddLeve();
    EXPECT_FALSE(training.DelRoutineTrainLevel(id)) << "he cannot remove a level that his club adds";
    // A training has at most six levels, and those of the club count towards them without costing
    // points. With one level from the club, five of the eight points fill it and three are left.
    for (int level = ofClub; level < 6; ++level) EXPECT_TRUE(training.AddRoutineTrainLevel(id));
    EXPECT_FALSE(training.AddRoutineTrainLevel(id));
    EXPECT_EQ(training.RoutineTrainPoint, 8 - (6 - ofClub));
    EXPECT_TRUE(training.DelRoutineTrainLevel(id));

    int other = id == 1 ? 2 : 1;
    // Runs until it is refused, either at the highest level or for want of points.
    while (training.AddRoutineTrainLevel(other)) {
    }
    while (training.AddRoutineTrainLevel(3)) {
    }
    EXPECT_EQ(training.RoutineTrainPoint, 0);
    EXPECT_FALSE(training.AddRoutineTrainLevel(4));
    EXPECT_FALSE(training.AddRoutineTrainLevel(99));
    // Losing the club returns the points and also takes away the club's own levels, so the level
    // falls to 0.
    user.ClubManager->ClearClub();
    EXPECT_EQ(training.RoutineTrainPoint, 8);
    EXPECT_EQ(training.GetRoutineTrain(id)->GetLevel(), 0);
}

TEST_F(TrainingTest, NobodyIsInvitedToPlacePointsThatBringNothing) {
    footballer.Money = 0; // for a trainer
    for (bool hasClub : {false, true}) {
        if (hasClub) user.ClubManager->FirstGiveClub();
        // Without a club all eight points are still there, but training brings nothing, so none of
        // them is useful.
        EXPECT_EQ(training.GetUsefulPoints(), hasClub ? 8 : 0);
        Pass(7);
        EXPECT_EQ(training.RedPointNotice, hasClub);
    }
}

TEST_F(TrainingTest, ANewClubGivesAllPointsBack) {
    for (int id : {1, 1, 3, 3, 3}) ASSERT_TRUE(training.AddRoutineTrainLevel(id));
    user.ClubManager->FirstGiveClub();
    EXPECT_EQ(training.RoutineTrainPoint, 8);
    // UserAddLevel and not GetLevel, because the new club may add levels of its own.
    for (int id : {1, 3}) EXPECT_EQ(training.GetRoutineTrain(id)->UserAddLevel, 0) << id;
}

TEST_F(TrainingTest, TheShareOfAMissingAbilityGoesToAllOthers) {
    constexpr int Shooting = 1, Finishing = 2, Diving = 33; // a forward has no such ability
    ConfigManger::Instance().SetTable<RoutineTrainConfigTable>({{{1}, {}, "", 30, {Shooting, Finishing, Diving}}});
    UserTrainManager& own = *(user.TrainManager = std::make_unique<UserTrainManager>());
    while (own.AddRoutineTrainLevel(1)) {
    }
    footballer.HP = 100;
    own.OnTimeChange(7, 0);
    EXPECT_EQ(std::pair(Exp(Shooting), footballer.HP), std::pair(0, 100.0))
        << "without a club he must neither learn nor tire";

    // Set directly, because FirstGiveClub would hand back the points and undo the six levels.
    user.ClubManager->Club = ClubManager::Instance().GetClub(GameConst::FIRST_CLUB_ID);
    double prestige = user.ClubManager->GetClubPrestige();
    // The yield is prestige cubed * 30 from the row * 7 days * 6 levels, in three shares. The
    // share for diving is split into 12 parts, and the two abilities of the row get such a part on
    // top of their own share. With a prestige of 1 a share is 420 and a part 35: shooting gains
    // 455, endurance 35.
    int share = static_cast<int>(prestige * prestige * prestige * 30 * 7 * 6 / 3), leftOver = share / 12;
    own.OnTimeChange(7, 0);
    EXPECT_EQ(std::tuple(Exp(Shooting), Exp(Finishing), Exp(AbilityId::ENDURANCE)),
              std::tuple(share + leftOver, share + leftOver, leftOver));
    EXPECT_DOUBLE_EQ(footballer.HP, 96.1); // 6 levels at 0.65 a week
    EXPECT_TRUE(HasMessage(MessageType::TRAIN));

    own.SkillPT = 5; // gives half as much experience again, and costs more stamina
    own.SkillPTSettleTime = GameTime::NowTime;
    int before = Exp(Shooting);
    own.OnTimeChange(7, 0);
    EXPECT_NEAR(Exp(Shooting) - before, 1.5 * (share + leftOver), 2);
    // A week costs 3.9 without the trainer and 1.8 times as much with him: 96.1 - 7.02.
    EXPECT_DOUBLE_EQ(footballer.HP, 89.08);

    user.ClubManager->Club = nullptr;
    user.MessageManager->Dispose();
    own.OnTimeChange(7, 0);
    EXPECT_FALSE(HasMessage(MessageType::TRAIN)) << "without a club there is no training to report";
}

TEST_F(TrainingTest, WhoWasInjuredInTodaysMatchHasTrainedBeforeIt) {
    user.ClubManager->FirstGiveClub();
    LeagueManager::Instance().InitLeaguesSeason();
    while (!user.BattleManager->CurBattle) {
        GameTime::NewDay();
        engine::RunToEnd(LeagueManager::Instance().BattleByDate(GameTime::NowTime));
    }
    // The injury is noted in the match as well as in the footballer; the match is what shows that
    // it happened today.
    user.BattleManager->CurBattle->GetUserPlayer()->hurt = true;
    footballer.SetHurt();
    auto hasTrainedInjured = [&] {
        constexpr int UntilHeIsBetter = 70; // days
        // Clears the report of the earlier call, which would otherwise be found again.
        user.MessageManager->Dispose();
        training.OnTimeChange(UntilHeIsBetter, 0);
        return std::ranges::any_of(user.MessageManager->MessageList, [](const UserMessage& message) {
            return message.Message.find("in spite of your injury") != std::string::npos;
        });
    };
    EXPECT_FALSE(hasTrainedInjured());
    // After this the match no longer counts as today's, so the same injury now lies before the
    // training.
    user.BattleManager->PrepareBattle(); // the next turn
    EXPECT_TRUE(hasTrainedInjured());
}

TEST_F(TrainingTest, ALongTrainingRaisesOneAbilityAndDiamondsShortenIt) {
    FullWallet wallet;
    user.AbilityManager->DevUpAbilityToLevel(0, 90);
    // Starts the training at this place in the sorted list and returns its row. Comparing
    // addresses needs the list to point to the manager's own objects and not to copies.
    auto begin = [&](size_t index) {
        const SkillTrain& skill = *training.GetSortedSkills().at(index);
        training.BeginSkill(skill.Id);
        EXPECT_EQ(training.GetTrainingSkill(), &skill);
        return FindConfig<SkillTrainConfigTable>(skill.Id);
    };
    auto exp = [](const SkillTrainConfig& row) { return row.expBase * row.trainTime; };

    const SkillTrainConfig& first = *begin(0);
    footballer.HP = 100;
    int before = Exp(first.abilitys);
    // Experience comes in one sum on the last day, whereas stamina is lost all along, hpSpend for
    // seven days.
    Pass(first.trainTime - 1);
    EXPECT_EQ(Exp(first.abilitys), before);
    EXPECT_NEAR(footballer.HP, 100 - (first.trainTime - 1) * first.hpSpend / 7.0, 0.01);
    Pass(1);
    EXPECT_EQ(Exp(first.abilitys), before + exp(first));
    auto done = std::any_cast<SkillCompleteProperties>(ResultReports::Instance().Get(ResultSlot::SkillComplete).Data);
    EXPECT_EQ(done.TotalExp, exp(first));
    training.BeginSkill(first.id);
    EXPECT_FALSE(training.GetTrainingSkill()) << "a completed training must not begin again";
    // The second call must add nothing: the total below is twice the experience, not three times.
    for (int paid = 0; paid < 2; ++paid) training.DoDoubleSkillExp(first.id, done.OldLevel, done.TotalExp);
    EXPECT_EQ(Exp(first.abilitys), before + 2 * exp(first));

    const SkillTrainConfig& second = *begin(1);
    // Shortening takes 183 days off; a training no longer than that would end at once and leave no
    // EndTime to check.
    ASSERT_GT(second.trainTime, 183);
    training.SpeedUpSkill();
    EXPECT_EQ(wallet.spent, IAPConst::SKILL_TIME_REDUCE);
    EXPECT_FALSE(training.GetTrainingSkill()->Speedup) << "a training must not be shortened before it is paid";
    wallet.Deliver();
    EXPECT_EQ(training.GetTrainingSkill()->EndTime - GameTime::NowTime, (second.trainTime - 183) * GameConst::DAY);
    training.SpeedUpSkill();
    EXPECT_EQ(wallet.spent, IAPConst::SKILL_TIME_REDUCE) << "a training can be shortened only once";
    Pass(second.trainTime - 183);
    EXPECT_EQ(training.GetTrainedSkillCount(), 2);

    const SkillTrainConfig& third = *begin(2);
    // Exactly 183 days are left, so the shortening completes the training as soon as it is paid,
    // without a further Pass.
    Pass(third.trainTime - 183);
    before = Exp(third.abilitys);
    training.SpeedUpSkill();
    wallet.Deliver();
    EXPECT_EQ(Exp(third.abilitys), before + exp(third));
    EXPECT_EQ(training.GetTrainedSkillCount(), 3);

    const SkillTrainConfig& fourth = *begin(3);
    // Taken before the request, which adds its price at once. The training ends before the answer
    // arrives, so that price has to be given back.
    int spent = wallet.spent;
    training.SpeedUpSkill();
    Pass(fourth.trainTime);
    wallet.Deliver();
    EXPECT_EQ(wallet.spent, spent) << "a training that has ended must not cost diamonds";

    begin(4);
    training.SpeedUpSkill();
    Listen(EventConfig::UIClosePanel);
    user.Logout();
    // Counted after Logout, which may close panels itself, so that a difference can come only from
    // the late answer.
    int closed = Count(EventConfig::UIClosePanel);
    wallet.Deliver();
    EXPECT_EQ(Count(EventConfig::UIClosePanel), closed) << "an answer after the career was closed must change nothing";
}

TEST_F(TrainingTest, ATrainerIsPaidEveryWeekAndLeavesWithoutMoney) {
    const PersonalTrainerConfig& trainer = *FindConfig<PersonalTrainerConfigTable>(1);
    EXPECT_FALSE(training.BeginPT(trainer.id));
    EXPECT_FALSE(training.BeginPT(99));
    footballer.Money = 2 * trainer.weekCost;
    EXPECT_TRUE(training.BeginPT(trainer.id));
    EXPECT_FALSE(training.BeginPT(trainer.id)) << "the same trainer must not be hired twice";
    EXPECT_EQ(training.GetWeekCost(), trainer.weekCost);
    // The base is 2 a day, and ratio adds its percentage: a ratio of 50 would give 3.
    EXPECT_EQ(user.GetDayHPBack(), 2 * (100 + trainer.ratio) / 100.0);
    // The first week is paid by day 7 and the second on day 8, which leaves him with nothing. On
    // day 14 the trainer is still there; on day 15 the next payment fails, and he leaves with a
    // message.
    Pass(7);
    EXPECT_EQ(footballer.Money, trainer.weekCost);
    Pass(1);
    EXPECT_EQ(footballer.Money, 0);
    Pass(6);
    EXPECT_EQ(training.PowerPT, trainer.id);
    EXPECT_FALSE(HasMessage(MessageType::STOP_PT));
    Pass(1);
    EXPECT_EQ(std::pair(training.PowerPT, training.GetWeekCost()), std::pair(0, 0));
    EXPECT_TRUE(HasMessage(MessageType::STOP_PT));
}

TEST_F(TrainingTest, EarlyTrainingHelpsForThreeWeeksAndIsThenOfferedAgain) {
    LosAngeles4am& offer = training.LosAngelesTrain;
    training.TriggerLosAngeles4am();
    EXPECT_TRUE(offer.IsEnd()) << "without a club no early training may be offered";
    user.ClubManager->FirstGiveClub();
    user.AbilityManager->DevUpAbilityToLevel(0, 60);
    user.AbilityManager->DevUpAbilityToLevel(AbilityId::SHOOT, 10); // the lowest abilities are chosen
    training.TriggerLosAngeles4am();
    ASSERT_EQ(offer.List.size(), 3u);
    EXPECT_EQ(offer.List.front(), AbilityId::SHOOT);
    EXPECT_GT(offer.GetExp, 0);
    EXPECT_TRUE(HasMessage(MessageType::LOS_ANGELES_4AM));

    auto sum = [&] { return Exp(offer.List[0]) + Exp(offer.List[1]) + Exp(offer.List[2]); };
    int before = sum();
    for (int time = 0; time < 2; ++time) training.DoLosAngeles4amTrain();
    EXPECT_EQ(sum(), before + offer.GetExp);
    // The help lasts through day 21 and has ended on day 22. A new offer is still refused on day
    // 22 and comes on day 28: 21 + 1 + 6.
    Pass(21);
    EXPECT_TRUE(offer.IsBuffEffect());
    Pass(1);
    EXPECT_FALSE(offer.IsBuffEffect());
    training.TriggerLosAngeles4am();
    EXPECT_TRUE(offer.IsHandle) << "no new training may be offered before this one ends";
    Pass(6);
    training.TriggerLosAngeles4am();
    EXPECT_TRUE(offer.IsOpen());
    // The first letter is still in the inbox, so the two are told apart by their state and not by
    // their kind.
    auto leadsToIt = [&](const UserMessage& message) {
        return message.Type == MessageType::LOS_ANGELES_4AM &&
               user.MessageManager->GetState(message) == MessageState::INIT;
    };
    EXPECT_EQ(std::ranges::count_if(user.MessageManager->MessageList, leadsToIt), 1)
        << "only the newest letter may lead to the training";
    training.CancelLosAngeles4amTrain();
    EXPECT_FALSE(offer.IsBuffEffect());
    training.TriggerLosAngeles4am();
    EXPECT_TRUE(offer.IsOpen());

    // Pass does not reach the inbox, so its clean-up is called here. This letter outlives the
    // usual day: it is there on day 27 and gone on day 28.
    auto isTold = [&](int days) {
        Pass(days);
        user.MessageManager->OnTimeChange();
        return HasMessage(MessageType::LOS_ANGELES_4AM);
    };
    EXPECT_TRUE(isTold(27)) << "the letter must stay as long as he can accept";
    EXPECT_FALSE(isTold(1));
}

TEST_F(TrainingTest, AfterTwoMatchesLeftOutEarlyTrainingIsOffered) {
    constexpr int Year = 364;
    footballer.Position = PositionId::GK; // a club has only one place for goalkeepers
    user.ClubManager->FirstGiveClub();
    // Only a turn ends the help for his first award, and until then he hardly misses a match.
    user.BattleManager->FirstMvpFlag = true;
    int passedOver = 0;
    for (int day = 0; day < 5 * Year && passedOver < 2; ++day) {
        if (day % Year == 0) LeagueManager::Instance().InitLeaguesSeason();
        EXPECT_TRUE(training.LosAngelesTrain.IsEnd());
        // Puts the last match aside, so that CurBattle below is set just on a day with a match.
        user.BattleManager->PrepareBattle();
        // Filled up daily, so that tiredness is not what keeps him out.
        footballer.HP = 200;
        GameTime::NewDay();
        engine::RunToEnd(LeagueManager::Instance().BattleByDate(GameTime::NowTime));
        if (!user.BattleManager->CurBattle) continue;
        const BattlePlayer& player = *user.BattleManager->CurBattle->GetUserPlayer();
        // Counts matches and not days: a day without a match was skipped above and leaves the
        // count alone, while playing or missing for another reason sets it back to 0.
        passedOver = player.NotPlayReason == Reason::NotPlayCompete ? passedOver + 1 : 0;
        EXPECT_TRUE(player.IsPlaying() || player.NotPlayReason != 0);
    }
    EXPECT_EQ(passedOver, 2) << "he was never left out of two matches in a row";
    EXPECT_TRUE(training.LosAngelesTrain.IsOpen());
}

TEST_F(TrainingTest, ASponsorPaysInAQuietWeekAndNotTwiceAtOnce) {
    FullWallet wallet;
    Listen(EventConfig::AdvocateHid);
    // Outside the break the button is hidden, which sends the event. In the first vacation the
    // second call must not send it.
    AdvocateLogic::ShowButton();
    EXPECT_EQ(Count(EventConfig::AdvocateHid), 1);
    GameTime::SetTime(GameConst::FIRST_VACATION(GameTables::Csv_Version));
    AdvocateLogic::ShowButton();
    EXPECT_EQ(Count(EventConfig::AdvocateHid), 1);

    AdvocateLogic::Status = AdvocateStatus::HasBattle;
    AdvocateLogic::Cost(AdvocateType::Mid);
    EXPECT_EQ(wallet.spent, 0);
    AdvocateLogic::Status = AdvocateStatus::CanOpen;
    // The price of 100 is counted at the request, but the 5'000'000 arrive with Deliver. Until
    // then the open request blocks the next one, and after it the paid contract does.
    AdvocateLogic::Cost(AdvocateType::Mid);
    AdvocateLogic::Cost(AdvocateType::High); // the first contract is not paid yet
    EXPECT_EQ(std::pair(wallet.spent, footballer.Money), std::pair(100, 0.0));
    wallet.Deliver();
    AdvocateLogic::Cost(AdvocateType::Low);
    EXPECT_EQ(std::pair(wallet.spent, footballer.Money), std::pair(100, 5'000'000.0));
}

} // namespace
