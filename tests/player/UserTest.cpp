#include "career/results/ResultReports.h"
#include "data/common/PlatformPorts.h"
#include "data/constants/EventConfig.h"
#include "data/constants/IAPConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/TrainConfig.h"
#include "player/club/UserClubManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserStatisticsManager.h"
#include "player/turn/TimeManager.h"
#include "tests/FullWallet.h"
#include "tests/player/CareerTest.h"

using namespace Kickvale;

namespace {

class UserTest : public CareerTest {
protected:
    // Looks the model up at each call, so it also fits after a test has registered or loaded
    // another career.
    UserModel& footballer() { return *user.Model; }

    void RaiseAll(int level) { user.AbilityManager->DevUpAbilityToLevel(0, level); }

    bool HasMessage(int type) {
        return std::ranges::any_of(user.MessageManager->MessageList,
                                   [=](const auto& message) { return message.Type == type; });
    }
};

// Starts without a known time, as if the server could not be reached, until a test sets now. The
// test only creates it and hands it to nobody; existing is enough for it to be asked.
struct Server : TrustedTimePort {
    int64_t GetServerTime() override { return now; }
    int64_t now = Unknown;
};

// Keeps one time for each identifier, so a second notice with the same identifier replaces the
// first.
struct Notices : NotificationPort {
    bool SendNotifications(const std::string& identifier, const std::string&, const std::string&,
                           int64_t time) override {
        pending[identifier] = time;
        return true;
    }
    void Cancel(const std::string& identifier) override { pending.erase(identifier); }
    std::map<std::string, int64_t> pending;
};

// The age does not depend on the device's clock.
TEST_F(UserTest, AgeCountsFromTheCareersFirstDay) {
    engine::Clock::SetByHand(TimeStamp::GetUnixTime("20310509") * 1000);
    user.RegistByGM(1, "", "", PositionId::FW, CountryType::Germany);
    for (int year = 0; year < 20; ++year) {
        EXPECT_EQ(footballer().GetAge(), GameConst::USER_BEGIN_AGE + year);
        // A step of 366 days is never shorter than a year, so each one passes a birthday. After 19
        // steps the date has moved by only about two weeks, too little to reach the birthday after
        // it.
        GameTime::SetTime(GameTime::NowTime + 366 * GameConst::DAY);
    }
}

TEST_F(UserTest, StaminaBeyondTheMaximumIsKeptAndRaisedByOverflowOnly) {
    EXPECT_EQ(user.GetMaxHP(), 200);
    RaiseAll(150);
    EXPECT_EQ(user.GetMaxHP(), 275);
    footballer().HP = 300;
    // 300 is already above the maximum of 275, so an ordinary gain adds nothing, but it does not
    // cut him down to 275 either. The next gain may overflow and adds its full 180.
    user.AddHP(5, false);
    EXPECT_EQ(footballer().HP, 300);
    user.AddHPByAD();
    EXPECT_EQ(footballer().HP, 480);
    // The remainder of 0.004 is expected to vanish and not to stay as a trace of stamina.
    user.DelHP(479.996);
    EXPECT_EQ(footballer().HP, 0);
    user.DelHP(1);
    EXPECT_EQ(footballer().HP, 0);
    user.OnTimeChange(7, 0);
    EXPECT_EQ(footballer().HP, 14);
}

TEST_F(UserTest, APurchaseNeedsTheMoneyAndAFineTakesWhatThereIs) {
    user.AddMoney(300);
    // With true the whole price must be there, or nothing is taken; with false the 300 are taken
    // and the rest is dropped.
    EXPECT_FALSE(user.DelMoney(500, true));
    EXPECT_EQ(footballer().Money, 300);
    EXPECT_TRUE(user.DelMoney(500, false));
    EXPECT_EQ(footballer().Money, 0);
}

TEST_F(UserTest, FansBringPrestigeUnlessTheirNumberFitsNoRow) {
    // Row 2 lies between 100 and 200 and row 3 begins at 200, yet 200 itself belongs to neither,
    // so the prestige stays as it was. Row 1 begins at -1 so that 0 fans fit into it. The week
    // then brings the 5 fans of row 2, and 205 reaches row 3.
    ConfigManger::Instance().SetTable<UserPrestigeConfgTable>(
        {{{1}, {}, -1, 101, {0, 0}, 0}, {{2}, {}, 100, 100, {5, 5}, 0}, {{3}, {}, 200, 100, {7, 7}, 0}});
    Listen(EventConfig::PrestigeUp);
    footballer().AddFans(150);
    EXPECT_EQ(footballer().Prestige, 2);
    footballer().AddFans(50); // exactly on the border
    EXPECT_EQ(footballer().Prestige, 2);
    user.OnWeekChange();
    EXPECT_EQ(footballer().Fans, 205);
    EXPECT_EQ(footballer().Prestige, 3);
    EXPECT_EQ(Count(EventConfig::PrestigeUp), 2);
    footballer().DelFans(1000);
    EXPECT_EQ(footballer().Fans, 0);
    EXPECT_EQ(footballer().Prestige, 1);
    footballer().AddFans(std::numeric_limits<int>::max());
    footballer().AddFans(10);
    EXPECT_EQ(footballer().Fans, std::numeric_limits<int>::max());
}

TEST_F(UserTest, CardsCostTheNextMatchOfTheSameCompetitionOnly) {
    constexpr int League = BattleType::LEAGUE, Cup = BattleType::CHAMPIONS_LEAGUE, WorldCup = BattleType::WORLD_CUP;
    struct Case {
        const char* what;
        std::vector<std::pair<int, int>> matches; // competition and yellow cards
        std::vector<int> banned;
    };
    // A third card in one competition or two cards in one match bring a ban, and the next match of
    // that competition uses it up, whatever happens in the others. In the last case the cards are
    // 1, then 2 for the sending-off, then 1 and 1: the count starts again at the ban and reaches
    // only 2, so he may play.
    const Case cases[] = {
        {"two cards in two matches", {{League, 1}, {League, 1}}, {}},
        {"the third card", {{League, 1}, {League, 1}, {League, 1}}, {League}},
        {"sent off", {{Cup, 2}}, {Cup}},
        {"one card in each competition", {{League, 1}, {Cup, 1}, {WorldCup, 1}}, {}},
        {"the next match is over", {{League, 2}, {League, 0}}, {}},
        {"another competition's match is over", {{League, 2}, {Cup, 0}}, {League}},
        {"sent off again after the ban", {{League, 2}, {League, 2}}, {League}},
        {"a ban starts the count anew", {{WorldCup, 1}, {WorldCup, 2}, {WorldCup, 1}, {WorldCup, 1}}, {}},
    };
    // Keeps his club from leaving him out for another reason, which would hide the result of the
    // cards.
    user.ClubManager->ClubGoodFeeling = 100;
    for (const Case& c : cases) {
        footballer().LoadData(user.PackData());
        // All cases share one footballer, so bans and counts of the case before must go.
        for (int type : {League, Cup, WorldCup}) footballer().ClearBanState(type);
        footballer().YellowCard = footballer().CLYellowCard = footballer().WCLYellowCard = 0;
        for (auto [type, cards] : c.matches) {
            PlayerShow show;
            show.yellowCard = cards;
            footballer().BattleSummary(type, BattleResultType::WIN, show);
        }
        for (int type : {League, Cup, WorldCup}) {
            bool banned = std::ranges::find(c.banned, type) != c.banned.end();
            EXPECT_EQ(footballer().CanPlay(type), banned ? Reason::NotPlayBan : 0)
                << c.what << ", competition " << type;
        }
    }
}

TEST_F(UserTest, WhyHeCannotPlay) {
    user.ClubManager->ClubGoodFeeling = 0; // left out by his club, but not by his country
    EXPECT_EQ(footballer().CanPlay(BattleType::LEAGUE), Reason::NotPlayGoodFeeling);
    EXPECT_EQ(footballer().CanPlay(BattleType::WORLD_CUP), 0);
    user.ClubManager->ClubGoodFeeling = 85;
    EXPECT_EQ(footballer().CanPlay(BattleType::LEAGUE), 0);
    footballer().SetHurt();
    EXPECT_EQ(footballer().CanPlay(BattleType::LEAGUE), Reason::NotPlayHurt);
    // At the very moment of InjuredEndTime he still counts as hurt; the day after he can play.
    GameTime::SetTime(footballer().InjuredEndTime);
    EXPECT_EQ(footballer().CanPlay(BattleType::LEAGUE), Reason::NotPlayHurt);
    GameTime::NewDay();
    EXPECT_EQ(footballer().CanPlay(BattleType::LEAGUE), 0);
    // A hundredth less than a match costs is already too little, so the comparison must not round.
    footballer().HP = footballer().GetBattleHPSpend() - 0.01;
    EXPECT_EQ(footballer().CanPlay(BattleType::LEAGUE), Reason::NotPlayHpNotEnough);
}

TEST_F(UserTest, AnInjuryHealsByItselfOrByTheOneTreatmentHeChooses) {
    footballer().HP = 39;
    // Fifty tries would show a severity that varies by chance; with so little stamina it has to be
    // the slight one each time.
    for (int i = 0; i < 50; ++i) {
        footballer().SetHurt();
        EXPECT_EQ(footballer().InjuredType, InjuryType::SLIGHT_INJURY);
    }
    // The highest possible salary makes the operation too dear for him and also shows that the
    // price does not overflow to a negative number. Asking again must not change it.
    footballer().Salary = std::numeric_limits<int>::max();
    int price = user.GetOperationCost();
    EXPECT_GT(price, 0);
    EXPECT_EQ(user.GetOperationCost(), price);
    EXPECT_FALSE(user.Treatment(TreatmentType::OPERATION)) << "he cannot pay the operation";
    EXPECT_NE(footballer().InjuredType, InjuryType::NORMAL);

    // Giving up is a choice as well: it closes the other treatments, and the injury then ends by
    // time alone.
    EXPECT_TRUE(user.Treatment(TreatmentType::GIVE_UP));
    EXPECT_FALSE(user.Treatment(TreatmentType::CONSERVATIVE));
    GameTime::SetTime(footballer().InjuredEndTime);
    user.OnTimeChange(0, 0);
    EXPECT_EQ(footballer().InjuredType, InjuryType::NORMAL);

    footballer().SetHurt();
    EXPECT_TRUE(user.Treatment(TreatmentType::CONSERVATIVE));
    EXPECT_FALSE(user.Treatment(TreatmentType::GIVE_UP)) << "he is fit already";
    EXPECT_EQ(footballer().InjuredEndTime, 0);
    EXPECT_TRUE(HasMessage(MessageType::INJURED_RECOVERY));

    footballer().SetHurt();
    footballer().Salary = 0;
    EXPECT_EQ(user.GetOperationCost(), 0) << "the price of an operation must depend on his salary";
}

TEST_F(UserTest, DiamondsHealOnlyTheInjuredFootballerWhoPaid) {
    footballer().SetHurt();
    user.TreatmentWithDiamond(); // without a wallet nothing happens
    engine::Step(0);
    EXPECT_NE(footballer().InjuredType, InjuryType::NORMAL);

    FullWallet wallet;
    user.TreatmentWithDiamond();
    // The days can still be read after the purchase, because the healing waits for Deliver. The
    // price is cut to a whole number: 5 days cost 15 / 2 = 7. It is already taken before the
    // delivery, which must not take it again.
    int days = static_cast<int>((footballer().InjuredEndTime - GameTime::NowTime) / GameConst::DAY);
    int price = days * 3 / 2;
    EXPECT_EQ(wallet.spent, price);
    wallet.Deliver();
    EXPECT_EQ(footballer().InjuredType, InjuryType::NORMAL);
    EXPECT_EQ(wallet.spent, price);

    footballer().SetHurt();
    user.TreatmentWithDiamond();
    // He is healed between payment and delivery, so spent has to fall back to the price of the
    // first purchase.
    user.Treatment(TreatmentType::CONSERVATIVE);
    wallet.Deliver();
    EXPECT_EQ(wallet.spent, price) << "he was fit already, so he must get his diamonds back";

    footballer().SetHurt();
    user.TreatmentWithDiamond();
    // The delivery now meets another footballer, who is injured too, so the injury alone must not
    // decide who is healed.
    user.RegistByGM(7, "Somebody Else", "2", PositionId::GK, CountryType::France);
    footballer().SetHurt();
    wallet.Deliver();
    EXPECT_NE(footballer().InjuredType, InjuryType::NORMAL);
}

TEST_F(UserTest, TheMedicineServesAWholeMatchAndEndsWithAReminder) {
    const ExpMedicine& medicine = *IAPConst::FindMedicine(ExpMedicineType::Low);
    UserAbility& shooting = *user.AbilityManager->GetAbility(AbilityId::SHOOT);
    footballer().AssignedExp = 100;
    footballer().AssignedExpCount = 2;
    user.AddExpBuff(medicine); // also counts for the match that was just played
    EXPECT_EQ(user.GetExpBuffCount(), medicine.count - 1);
    // Only two shares are there, so the third call changes nothing: 260 is 2 x 130.
    for (int i = 0; i < 3; ++i) user.AssignExpOnce(shooting.Id);
    EXPECT_EQ(shooting.TotalExp, 260);

    footballer().AssignedExpCount = 2;
    EXPECT_TRUE(user.HasExpToSpend());
    // The two shares are still there, but no ability can take them.
    RaiseAll(GameConst::ABILITY_MAX_LEVEL);
    EXPECT_FALSE(user.HasExpToSpend()) << "all abilities have reached the highest level";

    EXPECT_EQ(user.GetExpBuffUpgradeCost(ExpMedicineType::High), 39); // 29 x (4 - 80/30), rounded up
    EXPECT_EQ(user.GetExpBuffUpgradeCost(ExpMedicineType::Low), 0);
    // The upgrade changes the kind and keeps the number of matches left.
    user.UpgradeBuff(ExpMedicineType::High);
    EXPECT_EQ(user.GetExpBuffCount(), medicine.count - 1);

    footballer().ExperienceBuffCount = 5;
    std::vector<bool> reminded;
    for (int match = 0; match < 6; ++match) {
        // The list is emptied before each match, so a reminder counts only for the match that
        // brought it. Starting from 5, the matches left are 4, 3, 2, 1 and 0; he is reminded at 3,
        // 2 and 1. The sixth match finds nothing left and gets no extra experience.
        user.MessageManager->MessageList.clear();
        user.AddMedicineExp(100);
        reminded.push_back(HasMessage(MessageType::MEDICINE_MESSAGE));
        EXPECT_EQ(user.Model->MedicineExp, match < 5 ? 90 : 0);
    }
    EXPECT_EQ(reminded, (std::vector<bool>{false, true, true, true, false, false}));
}

TEST_F(UserTest, APotionBoughtAfterTheMatchCountsForItOnlyIfItBringsMore) {
    footballer().AssignedExp = 100;
    footballer().AssignedExpCount = 4;
    using Type = ExpMedicineType;
    // The rounds build on each other. Medium raises the share from 100 to 150 and uses up one
    // match; Low and a second Medium bring no more and stay whole; High brings 190 and uses up one
    // again. The count is that of the newest potion, not a sum.
    for (auto [type, share, used] :
         {std::tuple(Type::Medium, 150, 1), {Type::Low, 150, 0}, {Type::Medium, 150, 0}, {Type::High, 190, 1}}) {
        const ExpMedicine& potion = *IAPConst::FindMedicine(type);
        user.AddExpBuff(potion);
        EXPECT_EQ(user.GetExpShare(), share);
        EXPECT_EQ(user.GetExpBuffCount(), potion.count - used);
    }
}

TEST_F(UserTest, ExperienceCanBeSpentAsAfterTheLastMatch) {
    constexpr int Little = 4;
    const std::vector<int> choice = {AbilityId::SHOOT, AbilityId::SHOOT, AbilityId::ENDURANCE, AbilityId::SHOOT};
    user.LearnFromMatch(Little, true);
    EXPECT_TRUE(user.GetLearntLast().empty()) << "there is no earlier choice to repeat";
    for (int ability : choice) user.AssignExpOnce(ability);

    user.LearnFromMatch(Little, true);
    const UserAbility& shooting = *user.AbilityManager->GetAbility(AbilityId::SHOOT);
    const int before = shooting.TotalExp;
    user.LearnAsBefore();
    // The 4 points are spread over four shares of 1, and three of the four choices were shooting.
    EXPECT_EQ(shooting.TotalExp, before + 3);
    EXPECT_FALSE(user.HasExpToSpend());
    EXPECT_EQ(user.GetLearntLast(), choice);

    user.LearnFromMatch(Little, true);
    EXPECT_EQ(user.GetLearntLast(), choice);
    user.AssignExpOnce(AbilityId::ENDURANCE);
    EXPECT_TRUE(user.GetLearntLast().empty()) << "the last choice must not be offered after he has begun another one";
}

TEST_F(UserTest, WhatNoLongerFitsIntoAnAbilityStaysToBeGiven) {
    constexpr int Little = 4;
    UserAbilityManager& abilities = *user.AbilityManager;
    for (int match = 0; match < 2; ++match) {
        user.LearnFromMatch(Little, true);
        if (match == 0)
            while (user.CheckCanAssignExpOnce()) user.AssignExpOnce(AbilityId::SHOOT);
    }
    int missing = abilities.GetAbility(AbilityId::SHOOT)->GetUpToLevelExpTotal(GameConst::ABILITY_MAX_LEVEL);
    // Leaves room for 2 points. Repeating the four choices of shooting fills it with two shares,
    // and the other two must not be lost.
    abilities.AddAbilityExp(AbilityId::SHOOT, missing - 2, false);
    user.LearnAsBefore();
    EXPECT_EQ(user.GetAbilityLevel(AbilityId::SHOOT), GameConst::ABILITY_MAX_LEVEL);
    EXPECT_EQ(user.GetExpShares(), 2);
}

TEST_F(UserTest, AbilitiesRiseByExperienceUpToTheHighestLevel) {
    UserAbilityManager& abilities = *user.AbilityManager;
    const auto& levels = ConfigList<AbilityLevelConfigTable>();
    UserAbility& shooting = *abilities.GetAbility(AbilityId::SHOOT);
    // One point below the border is no rise; the next point is, and leaves 0 towards the level
    // after it.
    EXPECT_FALSE(abilities.AddAbilityExp(shooting.Id, levels[1].totalExp - 1, false));
    EXPECT_TRUE(abilities.AddAbilityExp(shooting.Id, 1, false));
    EXPECT_EQ(std::pair(shooting.Level(), shooting.CurExp()), std::pair(levels[1].level, 0));
    int missing = shooting.GetUpToLevelExpTotal(100);
    abilities.AddAbilityExp(shooting.Id, missing - 1, false);
    EXPECT_EQ(shooting.Level(), 99);
    // Adding the largest int to what he has must stop at a limit and not wrap round to a negative
    // total.
    abilities.AddAbilityExp(shooting.Id, std::numeric_limits<int>::max(), false);
    abilities.AddAbilityExp(shooting.Id, 10, false);
    EXPECT_GT(shooting.TotalExp, 0);
    EXPECT_FALSE(abilities.AddAbilityExp(shooting.Id, -1, false));
    EXPECT_FALSE(abilities.AddAbilityExp(9999, 100, false));
}

TEST_F(UserTest, AgeDecidesWhatHisAbilitiesAreWorth) {
    RaiseAll(60);
    EXPECT_EQ(footballer().GetAge(), 15);
    const AgeConfig& young = *FindConfig<AgeConfigTable>(15);
    int full = 0;
    for (const auto& [id, ability] : user.AbilityManager->AbilityDic)
        full += FindConfig<AbilityConfigTable>(id)->atk * ability.Level();
    // The tolerance of 1 allows for rounding, as the expected value is cut to a whole number once,
    // after the sum.
    EXPECT_NEAR(footballer().GetAtk(), full * young.Discount / 100, 1);
    EXPECT_EQ(footballer().GetAttributePercent(AttributeType::Atk), 1);
    GameTime::SetTime(TimeStamp::GetUnixTime("20350801"));
    EXPECT_EQ(footballer().GetAge(), 25);
    float percent = footballer().GetAttributePercent(AttributeType::Atk);
    EXPECT_GT(percent, 0.3f);
    EXPECT_LT(percent, 1);
    footballer().Birthday = 0; // older than the table knows
    // Without a row for his age the values must be 0, not a failed lookup.
    EXPECT_EQ(footballer().GetBattleAtkAndDef(), 0);
    EXPECT_EQ(footballer().GetAttributePercent(AttributeType::Speed), 0);
}

TEST_F(UserTest, TheWaitAfterASeasonUsesTheServersClock) {
    Server server;
    Notices notices;
    // Without the server's time no wait begins, but the round is remembered all the same.
    EXPECT_FALSE(user.AddSeasonCd(3));
    EXPECT_FALSE(footballer().CreateCd);
    EXPECT_EQ(user.BattleManager->SeasonEndRoundId, 3);

    // The division cuts the time to midnight, 3 hours are added, and the zone's offset is taken
    // off, so it is 3:00 on the local clock. The notice is due 5 hours later, at 8:00, and does
    // not disturb him at night.
    server.now = 1'800'000'000 / GameConst::DAY * GameConst::DAY + 3 * GameConst::HOUR; // at night in this time zone
    server.now -= engine::Clock::ZoneOffset(server.now);
    EXPECT_TRUE(user.AddSeasonCd(3));
    EXPECT_TRUE(footballer().CreateCd);
    EXPECT_EQ(user.BattleManager->SeasonCdEndTime, server.now + FindConfig<SeasonCDConfigTable>(3)->CD);
    ASSERT_EQ(notices.pending.size(), 1u);
    EXPECT_EQ(notices.pending.begin()->second, server.now + 5 * GameConst::HOUR);
    user.ClearSeasonCd();
    EXPECT_EQ(user.BattleManager->SeasonCdEndTime, 0);
    EXPECT_TRUE(notices.pending.empty());

    // A week before he retires the wait itself is still granted; only the notice of it must not
    // remain.
    GameTime::SetTime(GameConst::RETIRE_DAY_TICK(GameTables::Csv_Version) - GameConst::WEEK);
    EXPECT_TRUE(user.AddSeasonCd(3));
    TimeManager::Instance().Next(); // he has to wait
    EXPECT_TRUE(notices.pending.empty()) << "no season follows his last one";
}

TEST_F(UserTest, OldSavesAreBroughtUpToDate) {
    UserSaveData data = user.PackData();
    // These lines give the save the shape of an old one: no source name, a country by its type, an
    // ability that no longer exists and a year log in the former field. Loading must fill in the
    // name, turn the type into a country code, drop the ability and move the log to the new
    // fields, with its goals under 2025.
    data.sourceName.clear();
    data.country = CountryType::Holand;
    data.AbilityData.Abilitys[9999] = 100;
    data.StatisticsData.YearLogData.CTime = GameTime::NowTime;
    data.StatisticsData.YearLogData.AbilityList = {{AbilityId::SHOOT, 7}};
    data.StatisticsData.YearLogData.GoalCount = 5;
    user.Logout();
    user.RegistByGM(1, "", "", PositionId::FW, CountryType::China);
    user.LoadData(data);
    EXPECT_EQ(footballer().SourceName, "Bob Brook");
    EXPECT_EQ(footballer().Country(), CountryCodeConst::Holand);
    EXPECT_EQ(user.AbilityManager->GetAbility(9999), nullptr);
    EXPECT_EQ(user.StatisticsManager->PackData().NewYearLogData.AbilityList.front().Level, 7);
    EXPECT_EQ(user.StatisticsManager->PackData().NormalLeagueGameDataManager.GetYearAllRecord(2025).GoalCount, 5);
}

} // namespace
