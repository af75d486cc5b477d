/*
 * Checks random events and their effects, for the footballer and for a coach. Things::Create turns
 * a type and a number into an effect that Give applies and Cost takes back or charges.
 * GameEventManager holds at most one open event in UserGameEvent: a trigger may set it, and a
 * choice or ClearUserGameEvent removes it. Triggers bring no events until the tutorial is saved as
 * finished, so tests that wait for events save TutorialEnd first. Tables and managers are shared
 * instances, and the fixture clears what a test has set in them.
 */
#include "career/events/Things.h"
#include "career/person/Person.h"
#include "career/results/ResultReports.h"
#include "career/tutorial/TutorialManager.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/LangID.h"
#include "engine/Number.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/UserAbilityManager.h"
#include "player/turn/TimeManager.h"
#include "tests/player/CareerTest.h"

#include <limits>
#include <set>

using namespace Kickvale;

namespace {

class GameEventTest : public CareerTest {
protected:
    GameEventTest() { events.Init(); }
    // Runs before the destructor of CareerTest, so the event manager is disposed while the career
    // and the world still exist. The tutorial is cleared, because a saved TutorialEnd would let
    // events through in the next test.
    ~GameEventTest() override {
        events.Dispose();
        TutorialManager::Instance().Clear();
    }

    UserModel& footballer = *user.Model;
    GameEventManager& events = GameEventManager::Instance();
};

// Every type of effect, given and taken: what it changes, and by how much.
TEST_F(GameEventTest, EffectsChangeTheFootballer) {
    user.ClubManager->FirstGiveClub();
    user.AbilityManager->DevUpAbilityToLevel(AbilityId::ENDURANCE, 83); // a maximum of 233
    footballer.Salary = 400;
    auto money = [&] { return footballer.Money; };
    auto hp = [&] { return footballer.HP; };
    // Sums the experience of all abilities, so that a gain is seen whichever ability a random
    // effect picks.
    auto exp = [&] {
        double sum = 0;
        for (const auto& [id, ability] : user.AbilityManager->AbilityDic) sum += ability.TotalExp;
        return sum;
    };
    auto feeling = [&] { return double(user.ClubManager->ClubGoodFeeling); };
    struct Case {
        int type, num;
        std::function<double()> measure;
        double given, taken;
        LangID name;
    };
    // With a salary of 400, three wages are 1200; 15 percent of 233 is 34.95, cut to 34.
    // Experience can be given but not taken away, hence 0 for taken.
    const Case cases[] = {
        {ThingType::MONEY_ABSOLUTE, 500, money, 500, 500, LangID::ThingMoney},
        {ThingType::SALARY_RATIO, 3, money, 1200, 1200, LangID::ThingMoney},
        {ThingType::HP_ABSOLUTE, 30, hp, 30, 30, LangID::ThingHP},
        {ThingType::HP_RATIO, 15, hp, 34, 34, LangID::ThingHP},
        {ThingType::RAND_ABILITY_EXP, 40, exp, 40, 0, LangID::ThingRandomAbilityExp},
        {ThingType::FANS, 20, [&] { return double(footballer.Fans); }, 20, 20, LangID::ThingFans},
        {ThingType::CLUB_GOOD_FEELING, 5, feeling, 5, 5, LangID::ThingGoodFeeling},
        {ThingType::ABILITY_EXP_BEGIN + AbilityId::SHOOT, 30, exp, 30, 0, LangID::ThingExp},
        {ThingType::ABILITY_EXP_BEGIN + 33, 30, exp, 0, 0, LangID::ThingExp}, // only goalkeepers have this ability
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.type);
        footballer.Money = 10'000;
        // Close to the maximum of 233 on purpose: 220 + 30 = 250 is expected, so the gain is not
        // cut off at the maximum.
        footballer.HP = 220;
        footballer.Fans = 100;
        user.ClubManager->ClubGoodFeeling = 50;
        auto thing = Things::Create(test.type, test.num);
        ASSERT_TRUE(thing);
        // The name of the ability is left empty, so the search looks for the fixed part of the
        // text whatever ability was meant.
        EXPECT_NE(thing->Name.find(Lang::Get(test.name, {{"Ability", ""}})), std::string::npos) << thing->Name;
        double before = test.measure();
        thing->Give();
        EXPECT_EQ(test.measure(), before + test.given);
        // GetNum tells the amount in points or money and not the percentage or factor. When
        // nothing was given, it keeps the number from the table.
        EXPECT_EQ(thing->GetNum(), test.given == 0 ? test.num : test.given);
        EXPECT_TRUE(thing->Check());
        before = test.measure();
        thing->Cost();
        EXPECT_EQ(test.measure(), before - test.taken);
    }
    // Three times this salary would overflow an int; the amount must stop at the largest int.
    footballer.Salary = std::numeric_limits<int>::max();
    EXPECT_EQ(Things::Create(ThingType::SALARY_RATIO, 3)->GetNum(), std::numeric_limits<int>::max());
    EXPECT_FALSE(Things::Create(ThingType::MONEY_ABSOLUTE, 1'000'000)->Check());
}

TEST_F(GameEventTest, AFreeFootballerIsToldWhatHeGot) {
    for (int i = 0; i < 20; ++i) {
        GameTime::NewDay();
        auto thing = Things::Create(ThingType::SALARY_RATIO, 3);
        double before = footballer.Money;
        // Without a club there is no salary to multiply, yet he must receive something. GetNum is
        // read after Give and has to name the sum that was paid; several days are tried in case
        // the amount depends on the day.
        thing->Give();
        EXPECT_GT(footballer.Money, before);
        EXPECT_EQ(footballer.Money - before, thing->GetNum());
    }
}

// A coach who is person and state in one, and writes the calls he receives into did instead of
// acting on them. Calling BeginCareer in the constructor lets effects find him, so they reach him
// as soon as he exists.
struct Coach : Person, PersonState {
    std::string did;
    // Notes are joined without a separator, so an effect that makes two calls gives a text that
    // fails the comparison.
    void Note(const char* what, int amount) { did += fmt::format("{} {}", what, amount); }

    Coach() {
        Money = 1000;
        HP = 100;
        BeginCareer();
    }
    int Career() const override { return PlayModelType::Coach; }
    std::string Name() const override { return "Coach"; }
    int GetAge() const override { return 40; }
    int GetRestHP() const override { return 0; }
    int GetRestPrice() const override { return 0; }
    void AddMessage(UserMessage) override {}
    void SaveData() override {}
    const Calendar& Days() const override { return TimeManager::Instance(); }
    PersonState& State() override { return *this; }
    const PersonState& State() const override { return *this; }
    SeasonRest& GetSeasonRest() override { return rest; }
    SeasonRest rest;
    // With this salary, three wages are 600, and 15 percent of the 233 below is again cut to 34.
    int GetSalary() override { return 200; }
    void SetSalary(int) override {}
    int GetMaxHP() const override { return 233; }
    // Only one ability, so an effect on a random ability has a predictable target.
    std::vector<int> GetAbilitys() const override { return {4}; }
    int GetAbilityLevel(int) const override { return 1; }
    void AddAbilityExp(int id, int addon, bool) override {
        // An id other than 2 or 4 shows up as a question mark and fails the comparison.
        Note(id == 4 ? "exp 4 +" : id == 2 ? "exp 2 +" : "exp ? +", addon);
    }
    void AddGoodFeeling(int addon) override { Note("feeling +", addon); }
    void DelGoodFeeling(int delon) override { Note("feeling -", delon); }
    void AddPlayersHP(int addon) override { Note("players +", addon); }
    void DelPlayersHP(int delon) override { Note("players -", delon); }
    void DelPlayersHPRatio(int percent) override { Note("players -%", percent); }
    void ChangePlayersStatus(int steps) override { Note("form", steps); }
    void AddClubAsset(int addon) override { Note("budget +", addon); }
    int CalateExp(float score) const override { return static_cast<int>(score * 100); }

    // What has changed since the last call.
    std::string Did() {
        // Money and HP are plain values that effects change without a call, so their changes are
        // found as the difference from the starting values 1000 and 100. Both are then set back,
        // so that the next call reports new changes alone.
        if (int money = engine::ToInt(Money - 1000)) Note(money > 0 ? "money +" : "money -", std::abs(money));
        if (int hp = engine::ToInt(HP - 100)) Note(hp > 0 ? "hp +" : "hp -", std::abs(hp));
        Money = 1000;
        HP = 100;
        return std::exchange(did, "");
    }
};

TEST_F(GameEventTest, EffectsChangeTheCoachAndHisClub) {
    struct Case {
        int type, num;
        const char *given, *taken;
        int shown;
    };
    // Giving and taking need not mirror each other: type 2006 with 10 gives the players 20 points
    // but takes 10 percent. An empty text means that the effect cannot be taken back, as with the
    // budget and experience.
    const Case cases[] = {
        {2001, 50, "money + 50", "money - 50", 50}, {2002, 3, "money + 600", "money - 600", 600},
        {2003, 9, "hp + 9", "hp - 9", 9},           {2004, 15, "hp + 34", "hp - 34", 34},
        {2005, 7, "players + 7", "players - 7", 7}, {2006, 10, "players + 20", "players -% 10", 10},
        {2007, 4, "form 1", "form -1", 1},          {2008, 90, "budget + 90", "", 90},
        {2009, 6, "feeling + 6", "feeling - 6", 6}, {2010, 30, "exp 4 + 30", "", 30},
        {2011, 750, "exp 4 + 750", "", 750},        {2102, 30, "exp 2 + 30", "", 30},
        {2202, 750, "exp 2 + 750", "", 750},
    };
    for (const Case& test : cases) {
        auto thing = Things::Create(test.type, test.num);
        ASSERT_TRUE(thing) << test.type;
        thing->Give(); // nothing happens without a coach
        thing->Cost();
        EXPECT_FALSE(thing->Name.empty()) << test.type;
        // Created after the first Give and Cost, and gone at the end of the round, so the next
        // case starts without a coach again.
        Coach coach;
        thing->Give();
        EXPECT_EQ(coach.Did(), test.given);
        thing->Cost();
        EXPECT_EQ(coach.Did(), test.taken);
        EXPECT_EQ(thing->GetNum(), test.shown);
    }
    // Numbers beside and between the valid types must give null and not an effect of a
    // neighbouring type.
    for (int type : {-1, 0, 8, 99, 100, 199, 200, 2000, 2012, 2100, 2199, 2200, 2299, 2300})
        EXPECT_FALSE(Things::Create(type, 5)) << type;
}

// Every event of the tables can happen to a footballer of some age, and every answer to it can be given.
TEST_F(GameEventTest, EveryEventCanHappenAndEveryChoiceBeMade) {
    LeagueManager::Instance().InitLeaguesSeason();
    user.ClubManager->FirstGiveClub();
    const auto& table = *ConfigManger::Instance().GetTable<GameEventUserConfigTable>();
    const auto& rows = table.GetConfigList();
    std::set<int> drawn, chosen;
    constexpr int LastAge = 36;
    // Collects the events that can be drawn at each age, joining the public library with one
    // library of an occasion at a time, as the triggers do.
    for (int age = GameConst::USER_BEGIN_AGE; age <= LastAge; ++age)
        for (int library :
             {UserGameEventLibrary::BATTLE_END, UserGameEventLibrary::AWAY_BATTLE_END, UserGameEventLibrary::WEEK_END})
            for (const auto* row : GameEvent::FindAll(table, age, {UserGameEventLibrary::PUBLIC, library}))
                drawn.insert(row->id);
    for (const GameEventUserConfig& row : rows) {
        // Events for a footballer without a club are exempt, since that library is not searched
        // above.
        EXPECT_TRUE(drawn.contains(row.id) || row.Library == UserGameEventLibrary::NULL_CLUB)
            << row.id << " never happens";
        UserGameEvent event(1, row.id);
        EXPECT_GE(event.GetChooseList().size(), 2u) << row.id;
        for (const GameEventUserChooseConfig* choice : event.GetChooseList()) {
            SCOPED_TRACE(choice->id);
            // Emptied for each choice, so that the count below covers this choice alone.
            user.MessageManager->MessageList.clear();
            // Enough money and stamina to pay for the choices; one that he could not pay would
            // leave the event open.
            footballer.Money = 2e7;
            footballer.HP = 200;
            footballer.Prestige = std::numeric_limits<int>::max(); // so that fans cannot raise it
            // A fresh copy for each choice, because choosing removes the open event and the row
            // has at least one more choice to try.
            events.UserGameEvent = std::make_unique<UserGameEvent>(event);
            events.ChooseUserGameEvent(choice->id);
            EXPECT_FALSE(events.UserGameEvent);
            EXPECT_GE(std::min(footballer.Money, footballer.HP), 0);
            // The text "0" in the table means that the choice sends no message.
            ASSERT_EQ(user.MessageManager->MessageList.size(), choice->message() == "0" ? 0u : 1u);
            // A brace left in the text would be a placeholder that nobody filled in.
            for (const UserMessage& message : user.MessageManager->MessageList)
                EXPECT_EQ(message.Message.find_first_of("{}"), std::string::npos) << message.Message;
            chosen.insert(choice->id);
        }
    }
    EXPECT_EQ(chosen.size(), ConfigList<GameEventUserChooseConfigTable>().size()) << "a choice belongs to no event";
    // front() is evaluated only after the check has failed, when the list has an entry.
    EXPECT_TRUE(run.problems.empty()) << run.problems.front();
}

// The price is shown before the choice, and a notice tells the reward after it.
TEST_F(GameEventTest, NobodyPaysWhatHeDoesNotHave) {
    constexpr int TalkingBoot = 102, NewBoots = 1021,
                  Tape = 1022; // the boots cost a week's wages, the tape some stamina
    user.ClubManager->FirstGiveClub();
    footballer.Salary = 1'500;
    // One less than the week's wages that the boots cost, so the first choice must fail.
    footballer.Money = 1'499;
    footballer.HP = 2;
    // Lets panels from the setup open before anyone listens, so that notices holds those of the
    // choices alone.
    engine::Step(0);
    std::vector<std::string> notices;
    Tavo::EventListeners listeners;
    listeners.On(EventConfig::UIOpenPanel,
                 [&](const Tavo::EventArgs& args) { notices.push_back(args.Get<TipProperties>(1).message1); });
    events.UserGameEvent = std::make_unique<UserGameEvent>(1, TalkingBoot);
    events.ChooseUserGameEvent(NewBoots);
    EXPECT_TRUE(events.UserGameEvent) << "the event must stay open after a choice that he cannot pay";
    EXPECT_EQ(footballer.Money, 1'499);

    auto priceOf = [](int choice) {
        return FindConfig<GameEventUserChooseConfigTable>(choice)->GetCostList().front()->GetPriceText();
    };
    EXPECT_EQ(priceOf(NewBoots), Lang::Get(LangID::ThingMoney) + "\u00a0−1,500");
    EXPECT_EQ(priceOf(Tape), Lang::Get(LangID::ThingHP) + "\u00a0−1%")
        << "the price must not be higher than the stamina that he has";
    // The tape may cost him his last stamina: it falls to exactly 0 and the event closes.
    events.ChooseUserGameEvent(Tape);
    EXPECT_FALSE(events.UserGameEvent);
    EXPECT_EQ(footballer.HP, 0);
    constexpr int PhoneLight = 1011; // costs 8 of about 200 points of stamina
    // With 7.9 points he cannot pay 8, though both would round to 4%. The price is then shown as
    // 5%, so that it does not look as if he could afford it; with exactly 8 he can, and it is 4%
    // again.
    for (auto [stamina, price] : {std::pair(0.0, "−4%"), {7.9, "−5%"}, {8.0, "−4%"}}) {
        footballer.HP = stamina; // the hub shows 0%, 4% and 4%
        EXPECT_EQ(priceOf(PhoneLight), fmt::format("{}\u00a0{}", Lang::Get(LangID::ThingHP), price)) << stamina;
    }
    engine::Step(0);
    std::string rewards =
        Lang::Get(LangID::ThingFans) + "\u00a0+25\n" + Lang::Get(LangID::ThingGoodFeeling) + "\u00a0+2\n";
    // Exactly one notice: the choice that he could not pay must not open one, and the two rewards
    // share a single text with a line for each.
    EXPECT_THAT(notices, testing::ElementsAre(rewards));
}

// The player would have to add up "Money −6,000 … Money +8,000" himself.
TEST_F(GameEventTest, NothingIsPriceAndGainAtOnce) {
    // Compares names and not ids, because different types can share one name: a fixed sum and a
    // number of wages are both shown as money. The parameter is generic, as the tables of
    // footballer and coach have different row types.
    auto check = [](const auto& choices) {
        for (const auto& choice : choices)
            for (const auto& cost : choice.GetCostList())
                for (const auto& reward : choice.GetRewardList()) EXPECT_NE(cost->Name, reward->Name) << choice.id;
    };
    check(ConfigList<GameEventUserChooseConfigTable>());
    check(ConfigList<CoachGameEventUserChooseConfigTable>());
}

// Without a club, good feeling has no meaning.
TEST_F(GameEventTest, AFreeFootballerIsNotAskedAboutHisClub) {
    TutorialManager::Instance().Save(TutorialId::TutorialEnd);
    int asked = 0;
    for (int week = 0; week < 200; ++week) {
        events.TriggerUserGameEventWeek();
        // Many weeks bring no event. The final check on asked makes sure that the loop has looked
        // at some.
        if (!events.UserGameEvent) continue;
        ++asked;
        for (const GameEventUserChooseConfig* choice : events.UserGameEvent->GetChooseList())
            for (const ThingList* things : {&choice->GetCostList(), &choice->GetRewardList()})
                for (const auto& thing : *things) EXPECT_NE(thing->Id, ThingType::CLUB_GOOD_FEELING) << choice->id;
        events.ClearUserGameEvent();
    }
    EXPECT_GT(asked, 0);
}

TEST_F(GameEventTest, AnEventComesAgainOnlyAfterTheOthers) {
    user.ClubManager->FirstGiveClub();
    TutorialManager::Instance().Save(TutorialId::TutorialEnd);
    // The events that the weekly trigger can choose from at his age. No time passes in this test,
    // so the list stays valid.
    auto suiting = GameEvent::FindAll(*ConfigManger::Instance().GetTable<GameEventUserConfigTable>(), user.GetAge(),
                                      {UserGameEventLibrary::PUBLIC, UserGameEventLibrary::WEEK_END});
    std::vector<int> told;
    // Long enough for two full rounds through these events.
    while (told.size() < 2 * suiting.size()) {
        events.TriggerUserGameEventWeek();
        if (!events.UserGameEvent) continue;
        told.push_back(events.UserGameEvent->ConfigId);
        events.ClearUserGameEvent();
        events.LoadData(events.PackData()); // also after a save
    }
    size_t all = suiting.size();
    // The first round must tell each event once before one is repeated.
    EXPECT_EQ(std::set(told.begin(), told.begin() + ptrdiff_t(all)).size(), all);
    for (size_t i = all; i < told.size(); ++i) {
        // Searches backwards from the entry before i for the last time the same event was told.
        // The distance is the number of events in between: with 20 suiting events, 20 × 4 / 5 =
        // 16, so at least 17 others must have come first.
        auto before = std::find(told.rend() - ptrdiff_t(i), told.rend(), told[i]);
        EXPECT_GT(before - (told.rend() - ptrdiff_t(i)), ptrdiff_t(all * 4 / 5))
            << "an event must not come again before most of the others";
    }
}

TEST_F(GameEventTest, AnEventThatIsTooDearComesOnceHeCanPay) {
    constexpr int Dear = 1, Free = 2, Price = 100;
    user.ClubManager->FirstGiveClub();
    TutorialManager::Instance().Save(TutorialId::TutorialEnd);
    // Two events with one answer each replace the tables, so the outcome depends on the price
    // alone.
    std::vector<GameEventUserConfig> rows(2);
    std::vector<GameEventUserChooseConfig> answers(2); // one each
    for (int event : {Dear, Free}) {
        GameEventUserConfig& row = rows[size_t(event) - 1];
        // Ids start at 1 and positions at 0. Each answer gets the id of its event and names that
        // event as its owner.
        row.id = answers[size_t(event) - 1].id = answers[size_t(event) - 1].gameEventId = event;
        row.MAXAge = 99;
    }
    answers.front().cost = {{ThingType::MONEY_ABSOLUTE, Price}};
    ConfigManger::Instance().SetTable<GameEventUserConfigTable>(std::move(rows));
    ConfigManger::Instance().SetTable<GameEventUserChooseConfigTable>(std::move(answers));
    // Triggers weeks until an event opens, then takes it out, so the next call starts without one.
    // It would not end if no event could happen.
    auto next = [&] {
        while (!events.UserGameEvent) events.TriggerUserGameEventWeek();
        return std::exchange(events.UserGameEvent, nullptr)->ConfigId;
    };
    footballer.Money = 0;
    // The dear event is passed over while he has no money, even though this means telling the free
    // one several times in a row.
    for (int time = 0; time < 3; ++time) EXPECT_EQ(next(), Free);
    // Exactly the price is enough. The dear event has not been told yet, so it comes before the
    // free one.
    footballer.Money = Price;
    EXPECT_EQ(next(), Dear);
}

TEST_F(GameEventTest, AnEventComesAfterTwentyMatchesAtTheLatestAndNoneDuringTheFirstSteps) {
    // Returns the number of matches up to and including the one that brought an event, or 0 if the
    // limit was reached without one.
    auto matchesUntilEvent = [&](int limit) {
        for (int match = 1; match <= limit; ++match) {
            events.TriggerUserGameEventBattleEnd();
            if (!events.UserGameEvent) continue;
            events.ClearUserGameEvent();
            return match;
        }
        return 0;
    };
    EXPECT_EQ(matchesUntilEvent(100), 0);
    // Matches during the tutorial must not add to the chance, or an event would follow too soon
    // after it.
    EXPECT_EQ(events.PackData().BattleEndTriggerRatio, 0);
    TutorialManager::Instance().Save(TutorialId::TutorialEnd);
    int sum = 0;
    constexpr int Events = 1000;
    for (int i = 0; i < Events; ++i) {
        int matches = matchesUntilEvent(100);
        ASSERT_TRUE(matches >= 1 && matches <= 20) << matches;
        sum += matches;
    }
    // A chance that grows by 5 percent with each match reaches 100 at the twentieth and gives an
    // average of about 5.3 matches, which fits both checks.
    EXPECT_NEAR(double(sum) / Events, 5.3, 0.3);
    // The index starts at 1 and goes up by one with each event, so none was counted twice or left
    // out.
    EXPECT_EQ(events.PackData().EventIndex, 1 + Events);

    int quietWeeks = 0;
    for (int week = 0; week < 1000; ++week) {
        events.TriggerUserGameEventWeek();
        quietWeeks += !events.UserGameEvent;
        events.ClearUserGameEvent();
    }
    // Four weeks in ten bring an event. The deviation over 1000 weeks is about 15, so 50 is more
    // than three of them.
    EXPECT_NEAR(quietWeeks, 600, 50);
}

TEST_F(GameEventTest, ASaveBringsClubsBackToTheirLeagues) {
    LeagueManager& leagues = LeagueManager::Instance();
    // Takes the club's present league as the one to leave, so moves can follow one another without
    // naming it.
    auto move = [&](ClubBase& club, int lid) {
        leagues.ChangeClubLeague(club, *leagues.GetDomesticLeague(club.LeagueId), *leagues.GetDomesticLeague(lid));
    };
    auto clubOf = [&](int lid) { return leagues.GetDomesticLeague(lid)->Clubs.front().second; };
    ClubBase &relegated = *clubOf(1011), &back = *clubOf(1021), &fallen = *clubOf(1031);
    move(relegated, 1012);
    move(back, 1022);
    move(fallen, 1032);
    move(fallen, 1033);
    // This club is home again and must not appear in the save. The one that fell twice is saved
    // with its last league, 1033, and not with the step through 1032.
    move(back, 1021);
    GameEventSaveData saved = events.PackData();
    EXPECT_THAT(saved.ClubLeagueDic,
                testing::ElementsAre(testing::Pair(relegated.Id, 1012), testing::Pair(fallen.Id, 1033)));

    // The clubs are back where they were on the first day; then the save is loaded.
    move(relegated, 1011);
    move(fallen, 1031);
    // Starts the manager afresh once the clubs are home, so the moves seen below can come only
    // from the loaded save.
    events.Init();
    saved.ClubLeagueDic[12345] = 1011; // a club that the tables no longer have
    saved.ClubLeagueDic[back.Id] = 99; // a league that does not exist
    events.LoadData(saved);
    EXPECT_EQ(std::tuple(relegated.LeagueId, back.LeagueId, fallen.LeagueId), std::tuple(1012, 1021, 1033));
    // The unknown club and the unknown league are dropped on loading, so the next save holds just
    // the two real moves.
    EXPECT_EQ(events.PackData().ClubLeagueDic.size(), 2u);
}

} // namespace
