/*
 * Checks how ConfigManger loads, keeps and removes tables, and which tables GameTables asks for in
 * each mode. Assets are put into a TestRun under "config/", a load is started, and then both the
 * rows and the lines in run.problems are compared, since a failed load is logged and not thrown.
 * The manager is shared, and a loaded table blocks a second load, so tests that load one type
 * twice remove it in between or check that the second load has no effect.
 */
#include "data/constants/Vocabulary.h"
#include "data/tables/AllTables.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Frame.h"
#include "tests/framework/TestRun.h"

using namespace Kickvale;
using testing::ElementsAre;
using testing::StartsWith;

namespace {

std::string Packed(const std::vector<PlayerConfig>& rows) { return Tavo::PackRows(rows); }

PlayerConfig Footballer(int id, std::string name) {
    PlayerConfig row;
    row.id = id;
    row.name_en = std::move(name);
    row.abilities = {50, 60};
    // Larger than a signed 16-bit number can hold, so that a field packed too narrowly would show.
    row.AuctionValue = 60'000;
    return row;
}

class TablesTest : public testing::Test {
protected:
    TestRun run;
    // Refers to the one manager of the program. The tests rely on finding no table loaded when
    // they begin.
    ConfigManger& tables = ConfigManger::Instance();
};

TEST_F(TablesTest, ATextTableLoadsWholeOrStaysEmptyAndSaysWhy) {
    const std::string good = "id,Level,Discount\n15,70,60\n16,72,65\n";
    std::string enciphered = Tavo::DesEncryptor::Encrypt(good, Tavo::DesEncryptor::DEFAULT_KEY);
    struct Case {
        const char* what;
        std::optional<std::string> content;
        size_t rows;
    };
    // The cases share one good text, and the last has a good first row before the bad one: still
    // no row is kept, so the game does not work with half a table.
    for (const Case& one :
         {Case{"good", enciphered, 2}, Case{"missing", {}, 0}, Case{"cut off", enciphered.substr(0, 20), 0},
          Case{"encrypted with another key", Tavo::DesEncryptor::Encrypt(good, "notmykey"), 0},
          Case{"an empty cell", Tavo::DesEncryptor::Encrypt("id,Level\n15,70\n16,\n", Tavo::DesEncryptor::DEFAULT_KEY),
               0}}) {
        std::string name = std::string("cfg_") + one.what;
        if (one.content) run.AddAsset("config/" + name, *one.content);
        run.problems.clear();
        // Without this the table of the previous case would stay and the new load would do
        // nothing.
        tables.RemoveTable<AgeConfigTable>();
        tables.LoadTable<AgeConfigTable>(name);
        // A failed load leaves an empty table behind, not a null pointer, so code that goes
        // through the rows needs no check.
        ASSERT_TRUE(tables.GetTable<AgeConfigTable>()) << one.what;
        EXPECT_EQ(ConfigList<AgeConfigTable>().size(), one.rows) << one.what;
        EXPECT_EQ(FindConfig<AgeConfigTable>(16) != nullptr, one.rows > 0) << one.what;
        if (one.rows) EXPECT_THAT(run.problems, ElementsAre()) << one.what;
        else
            EXPECT_THAT(run.problems, ElementsAre(StartsWith("load data table <config/" + name + "> with exception:")))
                << one.what;
    }
}

TEST_F(TablesTest, OfRowsWithOneIdTheFirstIsFound) {
    run.AddTable("config/cfg_age", "id,Level,Discount\n15,1,0\n16,2,0\n16,3,0\n");
    tables.LoadTable<AgeConfigTable>("cfg_age");
    EXPECT_THAT(run.problems,
                ElementsAre("table config/cfg_age An item with the same key has already been added. Key: 16"));
    // The repeated row stays in the list, though a lookup by id cannot reach it. Code that goes
    // through the rows therefore sees both rows with id 16.
    EXPECT_EQ(ConfigList<AgeConfigTable>().size(), 3u);
    EXPECT_EQ(FindConfig<AgeConfigTable>(16)->Level, 2);
    EXPECT_EQ(FindConfig<AgeConfigTable>(17), nullptr);
    EXPECT_EQ(FindConfig<AgeConfigTable>(-1), nullptr);
}

TEST_F(TablesTest, ACutBinaryTableKeepsTheRowsBeforeTheCut) {
    std::string bytes = Packed({Footballer(1, "Ada"), Footballer(5, "Bo"), Footballer(9, "Cy")});
    // Three bytes less cut into the last row. The rows are read one after another, so the two
    // before it survive, unlike in a text table, where one bad cell empties the whole.
    run.AddAsset("config/cfg_player", bytes.substr(0, bytes.size() - 3));
    tables.LoadTableFromBinary<PlayerConfigTable>("cfg_player");
    EXPECT_THAT(run.problems, ElementsAre(StartsWith("load data table <config/cfg_player> with exception:")));
    ASSERT_EQ(ConfigList<PlayerConfigTable>().size(), 2u);
    EXPECT_EQ(FindConfig<PlayerConfigTable>(5)->name(), "Bo");
    EXPECT_EQ(FindConfig<PlayerConfigTable>(5)->AuctionValue, 60'000);
    EXPECT_EQ(FindConfig<PlayerConfigTable>(9), nullptr);
}

TEST_F(TablesTest, OfSeveralFilesTheEarlierOnesWin) {
    // Footballer 2 is in both files and is taken from the earlier one, without a log line about
    // the repeat. "first" has no asset: it is logged and skipped but keeps its number, so "second"
    // has tableIndex 1 and "third" 2.
    run.AddAsset("config/second", Packed({Footballer(1, "new"), Footballer(2, "new")}));
    run.AddAsset("config/third", Packed({Footballer(2, "old"), Footballer(3, "old")}));
    tables.LoadMultiConfigTablesFromBinary<PlayerConfigTable>({"first", "second", "third"});
    EXPECT_THAT(run.problems,
                ElementsAre(StartsWith("LoadMultiConfigTablesFromBinary <config/first> with exception:")));
    ASSERT_EQ(ConfigList<PlayerConfigTable>().size(), 3u);
    EXPECT_EQ(FindConfig<PlayerConfigTable>(2)->name(), "new");
    EXPECT_EQ(FindConfig<PlayerConfigTable>(2)->tableIndex, 1);
    EXPECT_EQ(FindConfig<PlayerConfigTable>(3)->tableIndex, 2);
}

TEST_F(TablesTest, ALoadedTableStaysUntilItIsRemovedAndItsRowsStayForever) {
    run.AddAsset("config/old", Packed({Footballer(1, "old")}));
    run.AddAsset("config/new", Packed({Footballer(1, "new")}));
    EXPECT_EQ(FindConfig<PlayerConfigTable>(1), nullptr);
    tables.RemoveTable<PlayerConfigTable>();
    tables.LoadTableFromBinary<PlayerConfigTable>("old");
    // The type is loaded already, so this call changes nothing, although it names another file.
    tables.LoadTableFromBinary<PlayerConfigTable>("new");
    const PlayerConfig* old = FindConfig<PlayerConfigTable>(1);
    EXPECT_EQ(old->name(), "old");
    tables.RemoveTable<PlayerConfigTable>();
    EXPECT_EQ(tables.GetTable<PlayerConfigTable>(), nullptr);
    tables.LoadTableFromBinary<PlayerConfigTable>("new");
    EXPECT_EQ(FindConfig<PlayerConfigTable>(1)->name(), "new");
    // Rows outlive the removal of their table, so code may hold on to a row pointer while a career
    // is changed. Freeing the rows in RemoveTable would leave such pointers dangling.
    EXPECT_EQ(old->name(), "old");
}

// Without assets every table that is loaded leaves a line in the log, which contains its name.
class GameTablesTest : public TablesTest {
protected:
    // Takes the name between the angle brackets of each line and then empties the log, so that the
    // next call reports just the tables asked for since this one.
    std::vector<std::string> Asked() {
        std::vector<std::string> names;
        for (const std::string& line : run.problems) {
            size_t begin = line.find('<') + 1;
            names.push_back(line.substr(begin, line.find('>') - begin));
        }
        run.problems.clear();
        return names;
    }
};

TEST_F(GameTablesTest, TheTextsComeFirstAndOnce) {
    GameTables::LoadStart();
    EXPECT_THAT(Asked(), ElementsAre("config/cfg_loading_bg", "config/cfg_lang"));
    // The loading is spread over several steps, so it has to be run to its end before the log is
    // read.
    engine::RunToEnd(GameTables::LoadCommon());
    std::vector<std::string> others; // not the texts, which are loaded already
    for (const TableEntry& entry : AllTables())
        if (entry.set == TableSet::Common && entry.name != "cfg_lang")
            others.push_back(fmt::format("config/{}", entry.name));
    EXPECT_THAT(Asked(), testing::ElementsAreArray(others));
}

TEST_F(GameTablesTest, ACareerBringsTheTablesOfItsDataVersion) {
    engine::RunToEnd(GameTables::LoadSpecific(PlayModelType::Coach, 202510));
    EXPECT_EQ(GameTables::Csv_Version, 202510);
    // The data version is added to the name, except for the two tables that have no version.
    // Version 202304 below leads to Csv_Version 0 and to names without a suffix, and its tables
    // are asked for again, so those of the first career had been removed.
    EXPECT_THAT(Asked(),
                ElementsAre("config/cfg_club_202510", "config/cfg_coach_202510", "config/cfg_coachSeasonCD_202510",
                            "config/cfg_player_202510", "config/cfg_round_202510", "config/cfg_seasonCD_202510",
                            "config/cfg_worldMessage_202510", "config/cfg_worldHonor_202510",
                            "config/cfg_battleMessage", "config/cfg_coachGameEventUserChoose",
                            "config/WorldCup/cfg_worldCupPlayer_202510", "config/WorldCup/cfg_worldCup_202510",
                            "config/WorldCup/cfg_worldCupCoach_202510", "config/WorldCup/cfg_worldCupContinent_202510",
                            "config/WorldCup/cfg_worldCupNationalTeam_202510",
                            "config/WorldCup/cfg_worldCupRound_202510"));
    engine::RunToEnd(GameTables::LoadSpecific(PlayModelType::Player, 202304));
    EXPECT_EQ(GameTables::Csv_Version, 0);
    EXPECT_EQ(Asked()[3], "config/cfg_player");
}

TEST_F(GameTablesTest, TheVersusModeHasFootballersOnly) {
    GameTables::LoadAll(PlayModelType::Player);
    EXPECT_TRUE(tables.GetTable<ClubConfigTable>());
    // Called to empty the log, so that the next call sees just the versus tables.
    Asked();
    engine::RunToEnd(GameTables::LoadSpecific(PlayModelType::Versus, 202603));
    std::vector<std::string> versus;
    for (const std::string& table : GameTables::VersusPlayers) versus.push_back("config/" + table);
    versus.push_back("config/cfg_versus_players_202603");
    EXPECT_EQ(Asked(), versus);
    // Entering the versus mode drops the clubs and rounds of the career but leaves the leagues.
    // ReloadClubTable then brings back the clubs alone.
    EXPECT_FALSE(tables.GetTable<ClubConfigTable>());
    EXPECT_FALSE(tables.GetTable<RoundConfigTable>());
    EXPECT_TRUE(tables.GetTable<LeagueConfigTable>());
    GameTables::ReloadClubTable();
    EXPECT_TRUE(tables.GetTable<ClubConfigTable>());
    EXPECT_FALSE(tables.GetTable<RoundConfigTable>());
}

} // namespace
