/*
 * Checks what the coach's own managers do with his stamina, pay, trainers, experience and
 * messages, and what survives a save. Most tests write a starting value straight into the model
 * behind his(), call the coach or one of his managers, and compare the numbers. Time moves either
 * with Pass, which sets the clock and reports the days, or with the calendar, which has to be
 * stepped until it stops running. Restart saves and logs in again, so expectations after it read
 * what was loaded. The coach begins without a club, and a test that needs one calls Hire.
 */
#include "career/inbox/InboxMessages.h"
#include "coach/inbox/CoachMessages.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/person/CoachUserModel.h"
#include "coach/person/CoachUserTacticsManager.h"
#include "coach/training/CoachUserTrainManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/constants/IAPConst.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/TrainConfig.h"
#include "persistence/records/CoachSaveData.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/honours/CoachUserHonorManager.h"
#include "tests/coach/CoachTest.h"

using namespace Kickvale;

namespace {

class CoachUserTest : public CoachTest {
protected:
    static CoachUserModel& his() { return *coach().UserModel; }
    // The clock moves first, so whatever OnTimeChange reads from it is already the new day. The
    // days are reported in one call: Pass(7) is a single change of seven days, not seven changes
    // of one.
    static void Pass(int days) {
        GameTime::SetTime(GameTime::NowTime + int64_t{days} * GameConst::DAY);
        coach().OnTimeChange(days);
    }
};

// Limits that differ from a footballer's.
TEST_F(CoachUserTest, StaminaAndPayKeepACoachsLimits) {
    using Change = std::function<void(CoachUser&)>;
    struct Case {
        const char* what;
        double hp;
        Change change;
        double after;
        bool canPlay;
    };
    // Rest adds 30 but stops at 200, and it does not cut a value that is already higher: 190
    // becomes 200, while 260 stays. The advert adds 120 and may go past 200. A match costs 15 and
    // never leaves less than 0; he can play again only with at least 15 left, so 29.99 falls to
    // 14.99 and is too little, while 30 falls to 15 and is enough.
    const Case cases[] = {
        {"rest", 190, [](CoachUser& he) { he.AddHP(30, false); }, 200, true},
        {"rest above the maximum", 260, [](CoachUser& he) { he.AddHP(30, false); }, 260, true},
        {"a watched advert", 190, [](CoachUser& he) { he.AddHPByAD(); }, 310, true},
        {"a match, with too little left for the next", 29.99, [](CoachUser& he) { he.DelHPByBattle(); }, 14.99, false},
        {"a match, with enough left for the next", 30, [](CoachUser& he) { he.DelHPByBattle(); }, 15, true},
        {"a match with less stamina than it costs", 10, [](CoachUser& he) { he.DelHPByBattle(); }, 0, false},
        {"matches are played without him", 200, [](CoachUser& he) { he.SetDevFlag(true); }, 200, false},
    };
    for (const Case& test : cases) {
        // The flag belongs to the coach and not to the case, so it is reset each time; left on, it
        // would make CanPlay false for the cases that follow.
        coach().SetDevFlag(false);
        his().HP = test.hp;
        test.change(coach());
        EXPECT_DOUBLE_EQ(his().HP, test.after) << test.what;
        EXPECT_EQ(coach().CanPlay(), test.canPlay) << test.what;
    }

    // Starting from 0 makes the balance equal to the pay received. Hire offers the same 5000 that
    // is set here, so the amount expected after the second week does not depend on which of the
    // two set it.
    his().Money = 0;
    coach().SetSalary(5000);
    coach().OnWeekChange();
    EXPECT_EQ(his().Money, 0) << "without a club he gets no salary";
    Hire();
    coach().OnWeekChange();
    EXPECT_EQ(his().Money, 5000);
    coach().SetSalary(0);
    EXPECT_EQ(std::pair(his().Salary, his().SalaryBase), std::pair(0, 5000))
        << "the last salary must be kept for the next offer";
}

TEST_F(CoachUserTest, ASaveBringsEverythingBack) {
    // This amount does not fit into 32 bits, so it also shows that money is neither cut nor
    // rounded on its way through the save.
    coach().AddMoney(1.5e12);
    coach().SetSalary(CoachConst::MAX_SALARY);
    coach().AbilityManager->AddAbilityExp(CoachAbilityId::TACTICS, 5000, false);
    coach().FormationManager->AddTimes(4, 5);
    coach().TacticsManager->AddCount(2);
    // A copy of the row, because Restart loads the tables again and the cost and ratio are still
    // needed after it.
    const CoachPersonalTrainerConfig trainer = *FindConfig<CoachPersonalTrainerConfigTable>(2);
    coach().TrainManager->BeginPT(trainer.id);
    coach().AddExpBuff(IAPConst::medicineDic[1]);
    his().AssignedExp = 40;
    his().AssignedExpCount = 3;
    for (int title = 0; title < 30; ++title) coach().StatisticsManager->AddChampion(GameConst::S_LEAGUES[0]);
    // Remembered for the comparison after the restart. It must be above 0, or a save that lost the
    // honours would look the same as one that kept them.
    int honours = coach().HonorManager->GetGainCount();
    EXPECT_GT(honours, 0);
    coach().Retire();
    int level = coach().GetAbilityLevel(CoachAbilityId::TACTICS);
    EXPECT_GT(level, 5);
    Restart();

    EXPECT_EQ(coach().GetName(), "Ned Cole");
    EXPECT_EQ(coach().CreateModel->SourceName, "Ned Cole");
    EXPECT_EQ(CoachManager::Instance().GetCoach(coach().Id), &coach());
    EXPECT_EQ(coach().GetAge(), CoachConst::USER_BEGIN_AGE);
    // The 9999 come from the registration in the fixture. The trainer's first week was paid when
    // he began, and the restart must not charge it again.
    EXPECT_EQ(his().Money, 1.5e12 + 9999 - trainer.WeekCost);
    EXPECT_EQ(std::pair(his().Salary, his().SalaryBase), std::pair(CoachConst::MAX_SALARY, CoachConst::MAX_SALARY));
    EXPECT_EQ(coach().GetAbilityLevel(CoachAbilityId::TACTICS), level);
    EXPECT_EQ(coach().GetLastBattleFormation(), 4) << "before his first match this is the formation that he knows best";
    EXPECT_EQ(coach().TacticsManager->GetCount(2), 1);
    EXPECT_EQ(coach().TrainManager->GetPowerPTBuff(), trainer.Ratio);
    EXPECT_EQ(coach().GetWeekMoneyCost(), trainer.WeekCost);
    EXPECT_EQ(std::pair(coach().GetExpBuff(), coach().GetExpBuffCount()), std::pair(2, 50));
    EXPECT_TRUE(coach().CheckCanAssignExpOnce());
    EXPECT_EQ(his().Honor, honours);
    EXPECT_EQ(coach().HonorManager->GetGainCount(), honours);
    EXPECT_TRUE(his().IsRetire);
    // Age follows the clock: he has his starting age on the first day and is 40 years older on the
    // day of retirement, with nothing else changed in between.
    GameTime::SetTime(CoachConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER));
    EXPECT_EQ(coach().GetAge(), CoachConst::USER_BEGIN_AGE + 40);
}

TEST_F(CoachUserTest, SalariesOfOldSavesAreMended) {
    struct Case {
        int salary, base, afterSalary, afterBase;
    };
    // A salary of -1 turns into 50,000,000 for both values. A positive salary without a base
    // becomes its own base, as with 300,000. A base that is already there is kept, even if the
    // salary is 0, as it is for a coach whose pay has ended.
    for (const Case& test : {Case{-1, 0, 50'000'000, 50'000'000}, Case{300'000, 0, 300'000, 300'000}, Case{0, 0, 0, 0},
                             Case{0, 700, 0, 700}, Case{900, 700, 900, 700}}) {
        CoachUserSave save;
        save.Salary = test.salary;
        save.SalaryBase = test.base;
        // The record is written by hand and read straight back into the living model, so the
        // mending can be tested without a restart.
        ILoadExtension::SaveData(save, false);
        EXPECT_TRUE(his().LoadData());
        EXPECT_EQ(std::pair(his().Salary, his().SalaryBase), std::pair(test.afterSalary, test.afterBase));
    }
}

TEST_F(CoachUserTest, ExperienceRaisesLevelsStepByStep) {
    struct Case {
        int level, cur, addon, after, left;
    };
    CoachUserAbilityManager& abilities = *coach().AbilityManager;
    constexpr int Charm = CoachAbilityId::PERSONAL_CHARISMA, Top = CoachConst::COACH_ABILITY_MAX_LEVEL;
    // A small table with round numbers replaces the shipped one. The last column is the experience
    // that a level takes, and the column before it is the sum of the levels below: 100 + 200 =
    // 300, and 300 + 300 = 600.
    ConfigManger::Instance().SetTable<CoachAbilityLevelConfigTable>(
        {{{1}, 1, 0, 100}, {{2}, 2, 100, 200}, {{3}, 3, 300, 300}, {{4}, 4, 600, 400}});
    // A level rises only when its need is exceeded: 80 + 20 stays on level 1 with 100, while 80 +
    // 21 reaches level 2 with 1 left. With 601, three levels are passed at once and 1 remains. The
    // huge amount pays 1000 for the four levels in the table and stops at 5, which has no row. At
    // the top level the sum would overflow an int, so it must stay at 2,147,483,647.
    for (const Case& test :
         {Case{1, 80, 20, 1, 100}, Case{1, 80, 21, 2, 1}, Case{1, 0, 601, 4, 1},
          Case{1, 0, 2'000'000'000, 5, 1'999'999'000}, Case{Top, 5, 2'147'483'647, Top, 2'147'483'647}}) {
        abilities.AbilityDic[Charm] = {{test.level, test.cur}, Charm};
        // The return value tells whether at least one level was gained, not whether experience was
        // added.
        EXPECT_EQ(abilities.AddAbilityExp(Charm, test.addon, false), test.after > test.level);
        EXPECT_EQ(abilities.GetAbility(Charm)->Level, test.after);
        EXPECT_EQ(abilities.GetAbility(Charm)->Cur, test.left);
    }
    EXPECT_FALSE(abilities.AddAbilityExp(Charm, -1, false));
    EXPECT_FALSE(abilities.AddAbilityExp(99, 1, false));

    CoachUserFormationManager& formations = *coach().FormationManager;
    // Formations follow the same strict rule: exactly the needed number of uses keeps level 1, and
    // one more brings level 2. The inbox is checked in between, since the letter may come only
    // with the new level.
    int needed = FindConfig<CoachFormationUpgradeConfigTable>(1)->UpTimes;
    formations.AddTimes(3, needed);
    EXPECT_EQ(formations.GetLevel(3), 1);
    EXPECT_TRUE(Messages().empty());
    formations.AddTimes(3, 1);
    EXPECT_EQ(formations.GetLevel(3), 2);
    EXPECT_EQ(Messages().front().Type, MessageType::FORMATION_UPGRADE);
    // 4000 further uses are meant to go far beyond the last level, which must hold as the limit. A
    // formation that he has never used, such as 77, counts as level 0.
    for (int match = 0; match < 2000; ++match) formations.AddTimes(3, 2);
    EXPECT_EQ(formations.GetLevel(3), CoachConst::COACH_FORMATION_MAX_LEVEL);
    EXPECT_EQ(formations.GetLevel(77), 0);
}

TEST_F(CoachUserTest, TrainersArePaidByTheWeekAndLeaveWithoutMoney) {
    CoachUserTrainManager& trainers = *coach().TrainManager;
    constexpr int Cheap = 1, Chess = 5; // one for stamina, one for tactics
    int cheap = FindConfig<CoachPersonalTrainerConfigTable>(Cheap)->WeekCost,
        chess = FindConfig<CoachPersonalTrainerConfigTable>(Chess)->WeekCost;
    his().Money = chess - 1;
    EXPECT_FALSE(trainers.BeginPT(Chess)) << "he cannot pay this trainer";
    // Money for exactly two weeks of both trainers. The first week is paid when they begin, so
    // half is left; seven days later nothing more is due, and on the eighth day the second week
    // takes the rest.
    his().Money = 2 * cheap + 2 * chess;
    EXPECT_TRUE(trainers.BeginPT(Cheap) && trainers.BeginPT(Chess));
    Pass(7);
    EXPECT_EQ(his().Money, cheap + chess) << "the second week must not be paid yet";
    Pass(1);
    EXPECT_EQ(his().Money, 0);
    // The third week falls due within these seven days, with money for the tactics trainer alone.
    // The stamina trainer has to go, which leaves his place at 0 and a letter in the inbox.
    his().Money = chess;
    Pass(7);
    EXPECT_EQ(std::pair(trainers.SkillPT, trainers.PowerPT), std::pair(Chess, 0))
        << "if the money is enough for one trainer, the tactics trainer must stay";
    EXPECT_EQ(Messages().front().Type, MessageType::STOP_PT);
}

TEST_F(CoachUserTest, WithoutAClubATiredCoachReadsOfNoPlayers) {
    auto& calendar = CoachTimeManager::Instance();
    int letters = 0;
    for (int week = 0; week < 12; ++week) {
        // Emptied anew each week, so that he is exhausted at the start of it whatever the week
        // before gave back to him.
        his().HP = 0;
        calendar.Next();
        while (calendar.IsRunning()) engine::Step(0);
        for (const UserMessage& letter : Messages()) {
            if (letter.Type != MessageType::COACH_HP_NOT_ENOUGH) continue;
            ++letters;
            EXPECT_THAT(letter.Message, testing::Not(testing::ContainsRegex("player|keeper|notes")));
        }
    }
    // Without this count the test would also pass if no such letter ever came and the expression
    // above was never tried.
    EXPECT_GT(letters, 8);
}

TEST_F(CoachUserTest, TheNewestLetterAboutATalkOrUnrestStaysUntilTheNextKickOff) {
    // Both matters have to be open, because the letters about them stay only as long as they are.
    coach().BattleManager->TriggerLockerRoomRiot();
    coach().ClubManager->Talk.State = CollectiveTalkState::CREATE;
    const int64_t latest = GameTime::NowTime;
    // Four letters go in, two of each kind with a week between them. The older of each kind must
    // disappear, which leaves two that carry the latest time.
    for (int64_t time : {latest - GameConst::WEEK, latest})
        for (UserMessage letter : {LockerRoomRiotMessage("Ned Cole", 1), CollectiveTalkMessage(-1)}) {
            letter.Ctime = time;
            coach().AddMessage(letter);
        }
    for (int week = 0; week < 3; ++week) Pass(7); // the winter break
    EXPECT_EQ(Messages().size(), 2u);
    for (const UserMessage& letter : Messages()) EXPECT_EQ(letter.Ctime, latest) << letter.Type;
    // Closing the talks does not have to clear the inbox at once; the letters go with the next
    // change of day.
    coach().ClubManager->IgnoreOpenTalks(); // as at a kick-off
    Pass(1);
    EXPECT_TRUE(Messages().empty());
}

TEST_F(CoachUserTest, HisMessagesHaveTextsAndSurviveARestart) {
    struct Case {
        int type;
        std::function<UserMessage()> make;
    };
    const Case cases[] = {
        {MessageType::BATTLE, [] { return CoachBattleResultMessage("Ned", "Rovers", 1, 4); }},
        {MessageType::BATTLE, [] { return CoachBattleResultMessage("Ned", "Rovers", 0, 0); }},
        {MessageType::BATTLE, [] { return CoachBattleResultMessage("Ned", "Rovers", -1, 9); }},
        {MessageType::BATTLE, [] { return CoachBattlePlayerHPLackMessage("Ned", "Bob,Tim", -1); }},
        {MessageType::COACH_YELLOW_CARD, [] { return CoachBattlePlayerYellowCardMessage("Ned", "Bob,Tim", 0); }},
        {MessageType::BAN, [] { return CoachBattlePlayerBanMessage(true, "Bob,Tim"); }},
        {MessageType::BAN, [] { return CoachBattlePlayerBanMessage(false, "Bob,Tim"); }},
        {MessageType::INJURED, [] { return CoachBattlePlayerInjuredMessage("Ned", "Bob", GameTime::NowTime); }},
        {MessageType::LOCKER_ROOM_RIOT, [] { return LockerRoomRiotMessage("Ned Cole", 1); }},
        {MessageType::COACH_FIRE, [] { return CoachFireMessage(); }},
        {MessageType::COACH_HP_NOT_ENOUGH, [] { return CoachHpNotEnoughMessage(); }},
        {MessageType::COACH_NOTHING_HAPPENED, [] { return CoachNothingHappenedMessage(3, 120); }},
    };
    std::vector<std::string> texts;
    // Ten draws for each case, as the text may be picked at random. A brace or dollar sign left in
    // the text would be a placeholder that was not filled in.
    for (const Case& test : cases)
        for (int draw = 0; draw < 10; ++draw) {
            UserMessage message = test.make();
            EXPECT_EQ(message.Type, test.type);
            EXPECT_FALSE(message.Message.empty()) << test.type;
            EXPECT_EQ(message.Message.find_first_of("{}$"), std::string::npos) << message.Message;
            if (draw > 0) continue;
            // The inbox lists the newest message first, so the expected texts are put in at the
            // front as well. Only the first draw of a case is kept, which makes twelve messages.
            texts.insert(texts.begin(), message.Message);
            coach().AddMessage(message);
        }
    // World news is kept in a list of its own. It must not appear among his messages, and it stays
    // when the next day clears them.
    coach().MessageManager->AddMessage(UserMessage::Make(MessageType::WORLD, "news"));
    Restart();
    ASSERT_EQ(Messages().size(), texts.size());
    for (size_t i = 0; i < texts.size(); ++i) EXPECT_EQ(Messages()[i].Message, texts[i]);
    EXPECT_EQ(coach().MessageManager->WorldMessageList.front().Message, "news");

    Pass(1);
    EXPECT_TRUE(Messages().empty());
    EXPECT_EQ(coach().MessageManager->WorldMessageList.size(), 1u);
    Restart();
    EXPECT_TRUE(Messages().empty()) << "a restart must not bring back old messages";
}

} // namespace
