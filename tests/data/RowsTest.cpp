/*
 * Checks what table rows compute, using small tables written inside the tests. Set turns text into
 * the rows of one table and hands them to the shared ConfigManger, where Get, FindConfig and the
 * rows' own methods look them up, so a table has to be set before a method that depends on it is
 * called. Other rows are filled by hand because their methods need no table. The language tests
 * add their tables to the TestRun before Start and then switch the language between checks.
 */
#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "framework/CSVService.h"
#include "framework/Globalizer.h"
#include "tests/framework/TestRun.h"

using namespace Kickvale;
using testing::ElementsAre;
using testing::Field;

namespace {

// Sets a table from rows that are written as text.
template <class Table>
void Set(std::string_view csv) {
    // The first line of the text names the columns, and a test may leave out those it does not
    // need. Setting a table again replaces the rows of the earlier one.
    ConfigManger::Instance().SetTable<Table>(Tavo::CSVService::LoadObjects<typename Table::Row>(csv));
}

template <class Table>
const Table& Get() {
    // GetTable gives a null pointer for a table that is not loaded, so Set has to come first.
    return *ConfigManger::Instance().GetTable<Table>();
}

class RowsTest : public testing::Test {
protected:
    TestRun run;
};

TEST_F(RowsTest, AFootballersStrengthUsesTheAbilitiesOfHisPosition) {
    // The position decides both the choice and the order of the abilities: 1, 10, 4. Ability 40
    // has no row and is skipped. An ability's id is its place in the footballer's list counted
    // from one, so ids 1, 4 and 10 read 50, 60 and 80.
    Set<PositionConfigTable>("id,name,initAbility\n1,Striker,1|10|4|40\n");
    Set<AbilityConfigTable>("id,atk,def\n1,2,3\n4,1,0\n10,0,1\n");
    PlayerConfig man;
    man.position = 1;
    man.abilities = {50, 9, 9, 60, 9, 9, 9, 9, 9, 80};
    EXPECT_THAT(man.GetAbilitys(),
                ElementsAre(Field(&AbilityMin::Id, 1), Field(&AbilityMin::Id, 10), Field(&AbilityMin::Id, 4)));
    // The ability's value times its weight in the row: 50 * 2 for attack and 50 * 3 for defence.
    EXPECT_EQ(man.GetAbilitys()[0].GetAtk(), 100);
    EXPECT_EQ(man.GetAbilitys()[0].GetDef(), 150);
    EXPECT_EQ(PlayerConfig::GetAbilityScoreByPosition(1, man.abilities), 66); // 190 / 3 * 1.05
    EXPECT_EQ(PlayerConfig::GetAbilityScoreByPosition(2, man.abilities), 0);
    EXPECT_EQ(PlayerConfig::GetTotalAbilityScore({50, 60, 70}), 5);
    EXPECT_EQ(FindConfig<AbilityConfigTable>(1)->GetAttribute(7, 10), 50);
    EXPECT_EQ(FindConfig<AbilityConfigTable>(1)->GetAttribute(8, 10), 0);
}

TEST_F(RowsTest, GrowthIsMeasuredFromSixteenToSixty) {
    PlayerGrowConfig curve;
    // The first entry is for age 16, so 17 has 5, and 18 and 19 share the peak of 9, of which the
    // earlier age is the best one. Growth from 16 to 18 is 9 / 3 = 3. If either age lies outside
    // 16 to 60, the ratio is 1, which changes nothing when multiplied.
    curve.GrowPath = {3, 5, 9, 9, 2};
    EXPECT_EQ(curve.GetBestAge(), 18);
    EXPECT_EQ(curve.GetRatioByAge(15), 0);
    EXPECT_EQ(curve.GetGrowRatio(18, 16), 3);
    EXPECT_EQ(curve.GetGrowRatio(61, 17), 1);
    EXPECT_EQ(curve.GetGrowRatio(17, 15), 1);
}

TEST_F(RowsTest, NamesFollowTheLanguage) {
    ClubConfig club;
    club.name_cn = "cn", club.name_en = "en", club.name_kr = "kr";
    AchievementConfig achievement;
    // A key that begins with $$ is looked up by row number in the table of the language; another
    // key, such as this one, is itself the text.
    achievement.des.key = "Own {target}";
    EXPECT_EQ(club.name(), "en");
    run.AddTable("config/cfg_support_lang",
                 "id,suffix,desc,default,ready\n1,_en,,1,1\n2,_cn,,0,1\n4,_kr,,0,1\n5,_jp,,0,1\n");
    run.AddTable("config/cfg_globalization_en", "row,text\n1,one\n2,two\n");
    run.Start();
    Tavo::Globalizer& language = *Tavo::Globalizer::Instance();
    language.SetLanguage(Tavo::LanguageType::English);
    EXPECT_EQ(Tavo::TextKey{"$$2"}(), "two");
    EXPECT_EQ(Tavo::TextKey{"plain"}(), "plain");
    achievement.target = 100'000'000;
    EXPECT_EQ(achievement.Des(), "Own 100M");
    language.SetLanguage(Tavo::LanguageType::Chinese);
    EXPECT_EQ(achievement.Des(), "Own 10000万");
    EXPECT_EQ(club.name(), "cn");
    language.SetLanguage(Tavo::LanguageType::Korean);
    EXPECT_EQ(club.name(), "kr");
    language.SetLanguage(Tavo::LanguageType::Japanese);
    // The row has no Japanese name, so the English one is used.
    EXPECT_EQ(club.name(), "en");
}

TEST_F(RowsTest, NumbersFollowTheLanguage) {
    run.AddTable("config/cfg_support_lang",
                 "id,suffix,desc,default,ready\n"
                 "1,_en,,1,1\n2,_cn,,0,1\n4,_kr,,0,1\n9,_tr,,0,1\n11,_fr,,0,1\n13,_de,,0,1\n");
    run.Start();
    using enum Tavo::LanguageType;
    struct Case {
        Tavo::LanguageType language;
        // The last three are the forms for the counts 0, 1 and 3.
        const char *salary, *price, *share, *result, *none, *one, *three;
    };
    // The spaces are no-break ones, U+00A0 and U+202F, so a line cannot break inside an amount.
    // French takes the singular for zero, Turkish puts the percent sign first, and Korean counts
    // in units of 10,000: 2,500,000 / 10,000 = 250.
    const Case cases[] = {{English, "1,825,000", "2.5M", "84%", "2:1", "men", "man", "men"},
                          {Germany, "1.825.000", "2,5\u00A0Mio.", "84\u202F%", "2:1", "men", "man", "men"},
                          {France, "1\u202F825\u202F000", "2,5\u00A0M", "84\u202F%", "2-1", "man", "man", "men"},
                          {Turkish, "1.825.000", "2,5\u00A0Mn", "%84", "2-1", "men", "man", "men"},
                          {Korean, "1,825,000", "250만", "84%", "2-1", "men", "man", "men"}};
    for (const Case& c : cases) {
        Tavo::Globalizer::Instance()->SetLanguage(c.language);
        EXPECT_EQ(StringUtil::Grouped(1'825'000), c.salary);
        // Grouped and ReadGrouped must agree on the separator of the language, so that a number
        // can be read back from its own display.
        EXPECT_EQ(StringUtil::ReadGrouped(c.salary), 1'825'000);
        EXPECT_EQ(StringUtil::ReadGrouped(c.price), std::nullopt) << "a shortened number cannot be read back";
        EXPECT_EQ(BigMoneyLogic::Show(2'500'000), c.price);
        EXPECT_EQ(StringUtil::Percent(84), c.share);
        EXPECT_EQ(StringUtil::Result(2, 1), c.result);
        for (auto [count, form] : {std::pair(0, c.none), {1, c.one}, {3, c.three}})
            EXPECT_EQ(Tavo::Globalizer::FormFor("man|men", count), form) << c.salary << ' ' << count;
        // A text without a bar has one form, which serves for any count.
        EXPECT_EQ(Tavo::Globalizer::FormFor("人", 1), "人");
    }
    Tavo::Globalizer::Instance()->SetLanguage(Chinese);
    // Chinese prices are cut to whole units of 10,000, so 12,349,999 gives 1234万. 825,000 is still
    // written in digits here, while MoneyToString below already shortens 123,456.
    for (auto [price, text] :
         {std::pair(825'000, "825000"), {12'349'999, "1234万"}, {100'500'000, "1亿"}, {123'456'789, "1亿2345万"}})
        EXPECT_EQ(BigMoneyLogic::Show(price), text);
    EXPECT_EQ(StringUtil::MoneyToString(99'999), "99999");
    EXPECT_EQ(StringUtil::MoneyToString(123'456), "12万");
}

TEST_F(RowsTest, AClubsRowsKnowTargetAndFormation) {
    ClubTargetConfig target;
    // With type 2 the rank is relative to the expected one: 5 - 2 = 3, put in at both places. With
    // type 1 the text is left alone and the target is TargetMinRank, 4, not 8 - 2 = 6.
    target.TargetContent.key = "{rank} or {rank}", target.TargetType = 2, target.Param = -2, target.TargetMinRank = 4;
    EXPECT_EQ(target.GetTargetContent(5), "3 or 3");
    target.TargetType = 1;
    EXPECT_EQ(target.GetTargetContent(5), "{rank} or {rank}");
    EXPECT_EQ(target.GetTargetRank(8), 4);

    FormationConfig formation;
    // Pairs of position and number of players. Positions with nobody in them are left out of the
    // result and the order of the rest is kept.
    formation.Formation = {{13, 1}, {12, 0}, {1, 2}};
    EXPECT_THAT(formation.GetFormation(), ElementsAre(std::pair(13, 1), std::pair(1, 2)));
    EXPECT_EQ(formation.GetPositionCount(1), 2);
    EXPECT_EQ(formation.GetPositionCount(12), 0);
    EXPECT_EQ(formation.GetPositionCount(9), 0);
}

TEST_F(RowsTest, RoundsNumberTheirMatchesAndKnowTheirDay) {
    RoundBattleRuleConfig rule;
    rule.battles = {{1, 2}, {3, 4}};
    // The id is the round times 100 plus the match counted from one: 12 * 100 + 2.
    EXPECT_EQ(rule.GetBattles(12)[1].battleID, 1202);
    EXPECT_EQ(rule.GetBattles(12)[1].away, 4);
    EXPECT_EQ(rule.GetCLGroupBattles(0, 2, 5)[0].battleID, 5201);
    // In the cup the first argument counts ten thousands, the third thousands and the second
    // hundreds: 30,000 + 5,000 + 200 + match 2.
    EXPECT_EQ(rule.GetCLGroupBattles(3, 2, 5)[1].battleID, 35202);

    // Date holds just month and day, so the cup takes its year from the current game time.
    GameTime::SetTime(TimeStamp::GetUnixTime("20250801"));
    ChampionsLeagueRoundConfig cup;
    cup.Date = "0915";
    EXPECT_EQ(cup.GetTime(), TimeStamp::GetUnixTime("20250915"));
    CoachRoundConfig round;
    round.Date = "0110", round.NextYear = 1;
    // NextYear is added to the year of the given time, 2025 + 1. Half an hour before midnight, a
    // further shift of the time zone would already count 2026 and give 2027.
    int64_t lateOnNewYearsEve = TimeStamp::GetUnixTime("20251231") + 15 * 3600 + 1800; // 23:30 in the game's time zone
    EXPECT_EQ(round.GetTime(lateOnNewYearsEve), TimeStamp::GetUnixTime("20260110"));
}

TEST_F(RowsTest, MessagesAreDrawnAmongThoseThatFit) {
    // A result of 99 fits any result, and the bounds of the count are inclusive. After a win with
    // count 2, rows 1 and 2 fit; after a draw, just row 1; with count 4 nothing fits and the
    // answer is null. In 200 draws, missing one of two rows is practically impossible.
    Set<BattleMessageConfigTable>(
        "id,TriggerType,BattleResultType,MinCount,MaxCount\n1,1,99,1,3\n2,1,1,2,2\n3,2,99,0,9\n");
    const auto& table = Get<BattleMessageConfigTable>();
    std::set<int> won, drawn;
    for (int i = 0; i < 200; ++i) won.insert(table.GetRandConfig(1, 1, 2)->id);
    for (int i = 0; i < 200; ++i) drawn.insert(table.GetRandConfig(1, 0, 2)->id);
    EXPECT_THAT(won, ElementsAre(1, 2));
    EXPECT_THAT(drawn, ElementsAre(1));
    EXPECT_EQ(table.GetRandConfig(1, 1, 4), nullptr);

    std::set<int> first; // the first draw can return each of them, too
    for (int i = 0; i < 200; ++i) {
        // The table is set anew in each round, so that each draw is the first from a fresh table.
        Set<ContractMessageConfigTable>("id,TriggerType\n1,1\n2,1\n3,1\n4,1\n");
        first.insert(Get<ContractMessageConfigTable>().GetRandConfigByTriggerType(1)->id);
    }
    EXPECT_THAT(first, ElementsAre(1, 2, 3, 4));

    WorldHonorConfig honor;
    // Pairs of id and weight. Three are asked for, but 8 has weight 0 and ids are not repeated, so
    // two come back.
    honor.Candidates = {{7, 1}, {8, 0}, {9, 5}};
    EXPECT_THAT(honor.GetCandidatesX(3), testing::UnorderedElementsAre(7, 9));
}

// A thing whose effect is to remember an ability name. The name is empty until Give is called,
// which lets the test tell a message before the reward from one after it.
struct TestThing : ThingBase {
    TestThing(int type, int num) : ThingBase(num) { Id = type; }
    void Give() override { drawn = "Shooting"; }
    void Cost() override {}
    bool Check() const override { return true; }
    std::string GetRandAbilityName() const override { return drawn; }
    std::string drawn;
};

TEST_F(RowsTest, AnEventsMessageTellsWhatItsThingsDid) {
    // The hook is shared by the whole program, so it is reset at the end of the test. Type 99 acts
    // as a type the factory does not know.
    ThingFactory::Create = [](int type, int num) -> std::unique_ptr<ThingBase> {
        return type == 99 ? nullptr : std::make_unique<TestThing>(type, num);
    };
    GameEventUserChooseConfig choice;
    // The list skips {0, 0} and the thing that could not be made, so three remain and index 2 is
    // {5, 10}.
    choice.reward = {{0, 0}, {99, 5}, {1, 500}, {4, 30}, {5, 10}};
    choice.cost = {{2, 7000}};
    EXPECT_EQ(choice.GetRewardList().size(), 3u);
    struct Case {
        const char *message, *expected;
    };
    // A message gets one kind of placeholder filled, wherever it occurs: with energy present,
    // {add_money} stays as written, though alone it becomes 500. The message "0" means no message.
    for (Case one : {Case{"0", ""}, Case{"plain", "plain"}, Case{"{add_money} {energy} {energy}", "{add_money} 30 30"},
                     Case{"{add_money}", "500"}, Case{"{cost_money}", "7,000"}, Case{"{ability}!", "!"}}) {
        choice.message.key = one.message;
        EXPECT_EQ(choice.GetMessage(), one.expected);
    }
    // The row keeps its things between calls. Otherwise GetMessage would build new ones and not
    // know what this Give has drawn.
    choice.GetRewardList()[2]->Give();
    EXPECT_EQ(choice.GetMessage(), "Shooting!");

    CoachGameEventUserChooseConfig coach;
    coach.reward = {{2003, 15}, {2010, 1}};
    coach.message.key = "{energy} {ability}";
    EXPECT_EQ(coach.GetMessage(), "15 {ability}");
    ThingFactory::Create = nullptr;
}

TEST_F(RowsTest, MissingRowsHaveDefaults) {
    Set<VersusPlayerConfigTable>("id,groupId\n1,3\n2,1\n3,3\n4,2\n");
    EXPECT_EQ(Get<VersusPlayerConfigTable>().GetVersusPlayerByGroupId(3).size(), 2u);
    // The group is not random: clubs go round the three groups in turn, so 4 starts again at 1 and
    // 3 stays 3. A negative club gets 0.
    for (auto [club, group] : {std::pair(4, 1), {3, 3}, {5, 2}, {-1, 0}})
        EXPECT_EQ(Get<VersusPlayerConfigTable>().RandomGroupId(club), group);

    Set<VersusLeagueAwardConfigTable>("id\n1\n2\n3\n");
    // A grade above the last row gets the last row, and 0 gets row 2.
    for (auto [grade, row] : {std::pair(3, 3), {9, 3}, {0, 2}})
        EXPECT_EQ(FindConfig<VersusLeagueAwardConfigTable>(grade)->id, row);

    Set<WorldCupNationalTeamConfigTable>("id,country,weight24\n1002,7,0\n1003,7,5\n");
    // Two teams share country 7, and the earlier row is returned.
    EXPECT_EQ(Get<WorldCupNationalTeamConfigTable>().GetTeamIdByCountry(7), 1002);
    EXPECT_EQ(Get<WorldCupNationalTeamConfigTable>().GetTeamIdByCountry(8), -1);
    // Rounds without a weight in the text count as 1, but a written 0 is kept and keeps the team
    // out of round 24.
    for (auto [round, weight] : {std::pair(21, 1), {24, 0}, {27, 1}})
        EXPECT_EQ(FindConfig<WorldCupNationalTeamConfigTable>(1002)->GetWeight(round), weight);

    CoachConfig coach;
    coach.Ability = {1, 2, 3, 4, 5, 6};
    // Abilities are numbered from one, so 0 and 7 fall outside the six and give level 0.
    for (auto [ability, level] : {std::pair(0, 0), {6, 6}, {7, 0}}) EXPECT_EQ(coach.GetAbilityLevel(ability), level);
    CoachFormationUpgradeConfig upgrade;
    upgrade.FAtk[0] = 0.5;
    EXPECT_EQ(upgrade.GetAtk(11), 0.5f);
    Set<CoachFormationPositionConfigTable>("id,FormationPositionIndex,PlayerPositionId\n101,1,13\n");
    CoachFormationConfig formation;
    // Position 5 has no row and is passed over; index 1 is found through row 101, and an index
    // that no row has gives position 1.
    formation.PositionList = {5, 101};
    EXPECT_EQ(formation.GetIndexPosition(1), 13);
    EXPECT_EQ(formation.GetIndexPosition(2), 1);

    // A 0 marks a part of the name that is absent, so it must not show up in the result.
    Set<NameENConfigTable>("id,firstName,lastName\n1,0,Ada\n2,0,0\n");
    EXPECT_EQ(Get<NameENConfigTable>().GetRandName(), "Ada");
    Set<NameConfigTable>("id,firstName,lastName\n");
    EXPECT_EQ(Get<NameConfigTable>().GetRandName(), "");
}

} // namespace
