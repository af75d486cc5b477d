/*
 * Tests the checks of the authored tables on three levels: the text of a single CSV file, a folder
 * of files that is checked and packed, and the rules between the loaded tables. The tests of the
 * rules start from the shipped tables. Helpers exchange one table for a faulty copy, run the
 * checks, put the shipped rows back and return the report, in which the test looks for the
 * expected words. The order matters, because all tests of the program share the tables in
 * ConfigManger.
 */
#include "authored/AuthoredTables.h"
#include "authored/Rules.h"

#include "data/tables/AllTables.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "authored/Sheet.h"
#include "tests/framework/TestRun.h"

using namespace Kickvale;
using testing::HasSubstr;

namespace {

TEST(SheetTest, FindsEveryFaultOfATable) {
    TestRun run;
    auto faults = [&](std::string_view text) {
        engine::WriteFile(run.directory / "table.csv", text);
        Faults found;
        Sheet(run.directory / "table.csv", "cfg_test", found).ReadRows<CountryConfig>(found);
        return found.Report();
    };
    // A correct file comes first: a quoted cell may hold a comma, a column whose name begins with
    // # is passed over, and 1|2 is a list.
    EXPECT_EQ(faults("id,name,icon,#note,Codes\n1,\"a, b\",c,x,1|2\n"), "");
    struct Case {
        const char *text, *fault;
    };
    for (Case one : {Case{"", "the file is empty"},
                     Case{"id,name,icon\n", "column Codes: the column is missing"},
                     Case{"id,name,icon,Codes,Cods\n", "column Cods: nobody knows this column"},
                     Case{"id,name,icon,Codes,ID\n", "column id: the column stands there twice"},
                     Case{"id,name,icon,Codes\n,a,b,1\n", "line 2, column id: \"\" is not a number"},
                     Case{"id,name,icon,Codes\n1,a,b,1\n2,a\n", "line 3: 2 cells for 4 columns"},
                     Case{"id,name,icon,Codes\n1,a,b,1|2|\n", "line 2, column Codes: \"1|2|\" is not a clean list"},
                     Case{"id,name,icon,Codes\n1,\"a \"\"b\"\"\",c,1\n", "line 2: a double quote inside a cell"},
                     Case{"id,name,icon,Codes\n1,{n} man\\|{n} men,b,1\n", "line 2: a backslash before a bar"},
                     Case{"id,name,icon,Codes\r\n1,a,b,1\n", "line 1: tabs and carriage returns"}})
        EXPECT_THAT(faults(one.text), HasSubstr(one.fault));
    // Reading goes on after a faulty row, so one run reports the faults of both lines.
    std::string both = faults("id,name,icon,Codes\nx,a,b,1\n2,a,b,y\n");
    EXPECT_THAT(both, HasSubstr("line 2, column id"));
    EXPECT_THAT(both, HasSubstr("line 3, column Codes"));
}

TEST(AuthoredTablesTest, MissingTablesAndUnknownFilesAreReported) {
    TestRun run;
    engine::WriteFile(run.directory / "tables/WorldCup/cfg_worldcup.csv", "id\n");
    std::string report = AuthoredTables(run.directory).Check().Report();
    // The folder holds a single file that belongs to no table, so each table of the game has to be
    // reported as missing.
    for (const TableEntry& entry : AllTables())
        EXPECT_THAT(report, HasSubstr(fmt::format("{}: there is no such table\n", entry.name)));
    EXPECT_THAT(report, HasSubstr("WorldCup/cfg_worldcup.csv: the game reads no such file"));
}

TEST(AuthoredTablesTest, ADoubleQuoteInALayoutIsFound) {
    TestRun run;
    engine::WriteFile(run.directory / "tables/cfg_lang.csv", "id,name,Lang\n");
    // The raw string keeps the backslashes, as they stand in a real layout. The report shows the
    // text without them.
    engine::WriteFile(run.directory / "src/AskUI.qml", R"(Item { text: "Say \"yes\"" })");
    AuthoredTables tables(run.directory);
    tables.Check(); // registers them
    EXPECT_THAT(tables.Pack(run.directory / "src", run.directory / "packed").Report(),
                HasSubstr("AskUI.qml: Say \"yes\""));
}

TEST(AuthoredTablesTest, ACareerKeepsTheTablesThatItBeganWithWhenThereAreNewerOnes) {
    TestRun run;
    constexpr int older = 202510;
    // The content of each file is its own version number, so the text that is loaded later tells
    // from which file it came.
    for (int version : {older, GameConst::NEW_CONFIG_VER})
        engine::WriteFile(run.directory / "tables" / (GameTables::VersionedName("cfg_worldMessage", version) + ".csv"),
                          fmt::format("id,Content,Time\n1,{},5\n", version));
    AuthoredTables tables(run.directory);
    tables.Check(); // registers them
    tables.Pack(run.directory, run.directory / "assets/config");
    for (int version : {older, GameConst::NEW_CONFIG_VER}) {
        // Both versions are loaded in the same program, so the second call also has to replace the
        // rows of the first. A size of 2 would mean that they were added up.
        GameTables::LoadAll(PlayModelType::Player, version);
        ASSERT_EQ(ConfigList<WorldMessageConfigTable>().size(), 1u) << version;
        EXPECT_EQ(ConfigList<WorldMessageConfigTable>()[0].Content(), std::to_string(version));
    }
}

// The shipped world, with one table changed.
class RulesTest : public testing::Test {
protected:
    RulesTest() {
        engine::Resources::SetDirectory({});
        run.Start(); // loads the texts
        GameTables::LoadAll();
        // One of the tests below changes rows 0 and 30 of this table, so it has to be filled.
        ConfigManger::Instance().LoadTableFromBinary<VersusPlayerConfigTable>("cfg_versus_players_202603");
    }

    // Runs the checks in this order and stops after the first that finds something, so the report
    // comes from a single check. A change that is meant for a late check must therefore pass all
    // earlier ones.
    template <class Table>
    std::string With(const std::function<void(std::vector<typename Table::Row>&)>& change) {
        std::vector<typename Table::Row> rows = ConfigList<Table>(), changed = rows;
        change(changed);
        ConfigManger::Instance().SetTable<Table>(changed);
        Faults faults;
        for (auto check : {CheckReferences, CheckCounts, CheckLimits, CheckEvents, CheckCalendar, CheckPlay})
            if (faults.IsEmpty()) check(faults);
        // The old rows return before the report does, so that the next change starts from the
        // shipped table again.
        ConfigManger::Instance().SetTable<Table>(rows);
        return faults.Report();
    }

    TestRun run;
};

TEST_F(RulesTest, TheShippedWorldHasNoFaults) {
    ASSERT_FALSE(ConfigList<ClubConfigTable>().empty()) << "the target `assets` is not built";
    // Even without a change the table is exchanged for a copy and back, so this also shows that
    // the exchange itself causes no fault.
    EXPECT_EQ(With<ClubConfigTable>([](auto&) {}), "");
}

TEST_F(RulesTest, RowsThatWouldBreakTheGameAreFound) {
    // The changes below use fixed rows such as rows[100], which do not exist when the tables are
    // empty.
    ASSERT_FALSE(ConfigList<ClubConfigTable>().empty()) << "the target `assets` is not built";
    EXPECT_THAT(With<PlayerConfigTable>([](auto& rows) { rows[0].club = 5; }),
                HasSubstr("column club: there is no 5 in cfg_club"));
    // Both captains still exist after the swap, so looking up their ids is not enough to find
    // this.
    EXPECT_THAT(With<ClubConfigTable>([](auto& rows) { std::swap(rows[0].captain, rows[1].captain); }),
                HasSubstr("does not play for the club"));
    // The club leaves league 1011 for 1012. The fault is reported for the league that is now one
    // short, 19 in place of 20.
    EXPECT_THAT(With<ClubConfigTable>([](auto& rows) { rows[0].league = 1012; }),
                HasSubstr("id 1011, column id: 19 clubs in place of 20"));
    EXPECT_THAT(With<FormationConfigTable>([](auto& rows) { rows[0].Formation[1].second = 2; }),
                HasSubstr("eleven men"));
    // The number of battles and the two opponents stay the same. Only who is named first changes,
    // so counting the battles would not find it.
    EXPECT_THAT(With<RoundBattleRuleConfigTable>(
                    [](auto& rows) { std::swap(rows[0].battles[0].first, rows[0].battles[0].second); }),
                HasSubstr("rule 2 lets some pairs meet too often"));
    EXPECT_THAT(With<RoundConfigTable>([](auto& rows) { rows[5].id = 60'000; }), HasSubstr("must follow each other"));
    // The step in one row grows by one, but the fault shows in a total, that of id 9, which no
    // longer fits.
    EXPECT_THAT(With<AbilityLevelConfigTable>([](auto& rows) { ++rows[7].upExp; }), HasSubstr("id 9, column totalExp"));
    EXPECT_THAT(With<CoachConfigTable>([](auto& rows) { rows[0].FormationLevel = 0; }),
                HasSubstr("0 is not within 1 and 30"));
    // The date is taken from a league round, so it is a valid day that is merely in use already.
    EXPECT_THAT(With<ChampionsLeagueRoundConfigTable>(
                    [](auto& rows) { rows[0].Date = ConfigList<CoachRoundConfigTable>()[5].Date; }),
                HasSubstr("is a match day of the leagues"));
    EXPECT_THAT(With<WorldCupRoundConfigTable>([](auto& rows) { rows[3].RoundName = 4; }),
                HasSubstr("must be number 1 of its stage"));
    EXPECT_THAT(With<VersusNpcClubConfigTable>([](auto& rows) { rows[0].ClubIcon = 101101; }),
                HasSubstr("wears this badge"));
    EXPECT_THAT(With<VersusPlayerConfigTable>([](auto& rows) { rows[30].playerId = rows[0].playerId; }),
                HasSubstr("plays in two squads"));
    EXPECT_THAT(With<AchievementConfigTable>([](auto& rows) { rows[0].point = 500; }),
                HasSubstr("level 1 brings 5 points"));
    // Rows are a fortnight apart. From row 0 to row 100 it is 1,400 days, not quite four years,
    // and so less than five.
    EXPECT_THAT(With<WorldMessageConfigTable>([](auto& rows) { rows[100].Content = rows[0].Content; }),
                HasSubstr("told less than five years ago"));
    // That makes 350 days, which leads to the middle of July.
    constexpr size_t july = 25; // 25 fortnights after the first of August
    for (auto [story, fault] : {std::pair("A match has ended at last.", "speaks of matches in the summer break"),
                                {"World Cup: everybody is at home.", "speaks of a World Cup that is not played"}})
        EXPECT_THAT(With<WorldMessageConfigTable>([&](auto& rows) { rows[july].Content.key = story; }),
                    HasSubstr(fault));
    // Each club still has a country, so no single row is wrong. Only all rows together make the
    // draw impossible.
    EXPECT_THAT(With<ClubConfigTable>([](auto& rows) {
                    for (ClubConfig& club : rows) club.country = 101;
                }),
                HasSubstr("cannot be drawn"));
}

// Answers store the effects that they have created, so the table is loaded again afterwards.
template <class Choices>
std::string WithAnswers(std::vector<typename Choices::Row> rows, void (*check)(Faults&)) {
    // Runs just the one check that it is given, unlike With, so faults of other kinds do not hide
    // the expected one.
    ConfigManger::Instance().SetTable<Choices>(std::move(rows));
    Faults faults;
    check(faults);
    ConfigManger::Instance().RemoveTable<Choices>();
    ConfigManger::Instance().LoadTable<Choices>(std::string(NameOf<Choices>()));
    return faults.Report();
}

TEST_F(RulesTest, FaultyAnswersToEventsAreFound) {
    using Answers = GameEventUserChooseConfigTable;
    int event = ConfigList<GameEventUserConfigTable>()[1].id;
    // Builds all answers anew and changes each one that belongs to `event`. The other events keep
    // correct answers, so the report speaks only of this change.
    auto report = [&](void (*change)(GameEventChoose&)) {
        std::vector<Answers::Row> rows(ConfigList<Answers>().size());
        for (size_t i = 0; i < rows.size(); ++i) {
            const Answers::Row& from = ConfigList<Answers>()[i];
            // Copies the authored members alone, so that the new rows begin without the effects
            // which the shipped ones may have created.
            std::tie(rows[i].id, rows[i].gameEventId, rows[i].cost, rows[i].reward, rows[i].message) =
                std::tie(from.id, from.gameEventId, from.cost, from.reward, from.message);
            if (from.gameEventId == event) change(rows[i]);
        }
        return WithAnswers<Answers>(std::move(rows), CheckEvents);
    };
    // All answers of the event move on to the next id, which leaves the event itself without one.
    EXPECT_THAT(report([](auto& row) { ++row.gameEventId; }), HasSubstr("nobody can answer it"));
    EXPECT_THAT(report([](auto& row) { row.cost = {{ThingType::HP_ABSOLUTE, 3}}; }), HasSubstr("he may have none"));
    // An event 12 has answers such as 121. Ten more makes 131, which begins with 13 and no longer
    // with the id of its event.
    EXPECT_THAT(report([](auto& row) { row.id += 10; }), HasSubstr("has its id and one more digit"));
    EXPECT_THAT(report([](auto& row) {
                    row.reward = {{ThingType::MONEY_ABSOLUTE, 9'000'000}};
                }),
                HasSubstr("column reward: 9000000 is not within 0 and 12000"));
    EXPECT_THAT(report([](auto& row) { row.message.key = "{abilty} came easily."; }),
                HasSubstr("there is no {abilty}"));
    // The name in braces is a known one here, but the answer costs nothing, so there is no value
    // to put in its place.
    EXPECT_THAT(report([](auto& row) {
                    row.message.key = "It cost {cost_money}.";
                    row.cost = {};
                }),
                HasSubstr("nothing fills {cost_money}"));
    EXPECT_THAT(With<CoachGameEventUserConfigTable>([](auto& rows) { rows[0].Library = 4; }),
                HasSubstr("there is no library 4"));
    EXPECT_THAT(With<BattleMessageConfigTable>([](auto& rows) { rows[0].Lang.key = "{Name} scored."; }),
                HasSubstr("there is no {Name}"));
    // Leaves only texts that name a club. An occasion needs at least one text that does without.
    EXPECT_THAT(With<BattleMessageConfigTable>([](auto& rows) {
                    std::erase_if(rows, [](const auto& row) { return row.Lang().find("{club}") == std::string::npos; });
                }),
                HasSubstr("all texts for this occasion name a {club}"));
}

// Checks an event that has only this effect.
template <class Choices, class Events>
std::string WithEffect(int type) {
    // The table consists of this one answer, so all other events have none. That is why only the
    // references are checked here, as CheckEvents would report those events.
    std::vector<typename Choices::Row> rows(1);
    rows[0].gameEventId = ConfigList<Events>()[0].id;
    rows[0].cost = {{type, 1}};
    return WithAnswers<Choices>(std::move(rows), CheckReferences);
}

TEST_F(RulesTest, EventsUseOnlyTheEffectsOfTheirCareer) {
    // The accepted and refused numbers lie side by side, such as 137 and 138, or 2011 and 2012
    // below. A new effect at the end of a range moves such a border, and these lists with it. The
    // additional parentheses keep the macro from splitting its argument at the comma of the
    // template.
    for (int type : {0, 1, 7, 101, 137})
        EXPECT_EQ((WithEffect<GameEventUserChooseConfigTable, GameEventUserConfigTable>(type)), "") << type;
    for (int type : {99, 138, 2001})
        EXPECT_THAT((WithEffect<GameEventUserChooseConfigTable, GameEventUserConfigTable>(type)),
                    HasSubstr(fmt::format("column cost: there is no effect {}", type)));
    for (int type : {0, 2001, 2011, 2106, 2201})
        EXPECT_EQ((WithEffect<CoachGameEventUserChooseConfigTable, CoachGameEventUserConfigTable>(type)), "") << type;
    for (int type : {1, 2012, 2107, 2200})
        EXPECT_THAT((WithEffect<CoachGameEventUserChooseConfigTable, CoachGameEventUserConfigTable>(type)),
                    HasSubstr(fmt::format("column cost: there is no effect {}", type)));
}

TEST_F(RulesTest, TheTextOfAClubsTargetFitsItsRule) {
    struct Case {
        const char* text;
        int type, place;
        bool right;
    };
    // With type 1 the place has to agree with the words: "top three" fits 3 but not 2, and "12th"
    // fits 12 but not 11. With type 2 the place is 0, and the text needs {rank} in place of a
    // number.
    for (const Case& one :
         {Case{"Win the league", 1, 1, true}, Case{"Finish in the top three and go up", 1, 2, false},
          Case{"Finish in the top three and go up", 1, 3, true}, Case{"Finish 12th or higher", 1, 12, true},
          Case{"Finish 12th or higher", 1, 11, false}, Case{"Stay up", 1, 18, false}, Case{"Do your best", 1, 5, false},
          Case{"Finish in the top {rank}", 2, 0, true}, Case{"Climb", 2, 0, false}}) {
        std::string report = With<CoachClubTargetConfigTable>([&](auto& rows) {
            rows[0].TargetContent.key = one.text, rows[0].TargetType = one.type, rows[0].TargetMinRank = one.place;
        });
        // Any report at all counts as a refusal, so the right texts must also pass all the other
        // checks.
        EXPECT_EQ(report.empty(), one.right) << one.text << " " << one.place << ": " << report;
    }
}

} // namespace
