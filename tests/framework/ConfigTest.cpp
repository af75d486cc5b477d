/*
 * Reads the same kind of table text through untyped rows and through several managers that build
 * objects from it. The managers differ on purpose in how they treat repeated ids and unreadable
 * cells, so one faulty table is given to each of them and the answers are compared. TestRun
 * supplies the tables by name and collects what is logged.
 */
#include "framework/CSVService.h"
#include "framework/config/ConfigTable.h"
#include "framework/config/GameConfigManager.h"
#include "tests/framework/TestRun.h"

using namespace Tavo;
using testing::ElementsAre;
using testing::Pair;

namespace {

TEST(DataTableTest, ReadsCellsByPositionAndByName) {
    TestRun run;
    // The space before the first name is not part of it. Unlike in the typed loader, the blank
    // line counts as a row, so the row with 8 has index 2. The first row has one cell more than
    // the header, which only its position 7 can reach.
    DataTable table = CSVService::LoadTables(" id,text,flag,list,pairs,big,kind\r\n"
                                             "7,a\\nb<br>c,,1||2,1:5|2:7|1:9,3500:1,Away,more\r\n"
                                             "\r\n"
                                             "8\r\n");
    ASSERT_EQ(table.getRowCount(), 3);
    EXPECT_EQ(table.filedIndex("pairs"), 4);
    const DataRow& row = table.getDataRow(0);
    // The text form turns both the written \n and the <br> into line breaks, while the key form
    // returns the cell as it stands.
    EXPECT_EQ(row.getString("text"), "a\nb\nc");
    EXPECT_EQ(row.getKeyString("text"), "a\\nb<br>c");
    EXPECT_EQ(row.getString(7), "more");
    // The cell is empty, and an empty flag reads as true.
    EXPECT_TRUE(row.getBool("flag"));
    EXPECT_EQ(row.getInt32("id"), 7);
    // The gap between the two bars adds no element. In the pairs below, key 1 occurs twice and the
    // first value, 5, wins over 9.
    EXPECT_THAT(row.getInt32Array("list"), ElementsAre(1, 2));
    EXPECT_THAT(row.GetIntIntDic("pairs"), ElementsAre(Pair(1, 5), Pair(2, 7)));
    // 3500 at step 1 is carried over to 3.5 at step 2.
    EXPECT_EQ(row.GetBigNumber("big").ToString(), "3.5 2");
    enum class Kind { Home, Away };
    // The position in the list of names gives the enumerator, so the names must be in the order of
    // the enum.
    EXPECT_EQ(row.GetEnum<Kind>("kind", {"Home", "Away"}), Kind::Away);

    EXPECT_THROW(row.getInt32("absent"), TableError);
    EXPECT_THAT(run.lines, ElementsAre("can not find filed: absent"));
    EXPECT_THROW(row.getInt8("big"), TableError);
    // This row consists of one cell only, so a missing cell is a TableError, but a missing row is
    // an out_of_range.
    EXPECT_THROW(table.getDataRow(2).getString(1), TableError);
    EXPECT_THROW(table.getDataRow(3), std::out_of_range);
}

struct Item : Config::ConfigBase {
    // The default shows up when a row could not be read: the item with the price "cheap" keeps 1.
    int price = 1;
    void FromRow(const DataRow& row) override { price = row.getInt32("price"); }
};

struct Rule {
    int cfg_id = 0, value = 0;
    void fromRow(const DataRow& row) {
        cfg_id = row.getInt32(0);
        value = row.getInt32(1);
    }
    // Both spellings lead to the same code, so it makes no difference which one a manager calls.
    void FromRow(const DataRow& row) { fromRow(row); }
};

TEST(ConfigTest, EveryManagerFindsItsRowsAndSurvivesBrokenOnes) {
    TestRun run;
    // Two faults on purpose: id 7 occurs twice and one price is not a number.
    run.AddTable("config/items", "id,price\n7,10\n7,20\n9,cheap\n");
    auto& items = Config::ConfigManager::Instance().LoadTable<Config::IdentityConfigTable<Item>>("items");
    EXPECT_EQ(&items, Config::ConfigManager::Instance().GetTable<Config::IdentityConfigTable<Item>>());
    // For a repeated id this table keeps the first row, while the list still holds all three. The
    // other manager below lets the last row win and answers 20.
    EXPECT_EQ(items.GetConfig(7)->price, 10);
    EXPECT_EQ(items.GetConfig(9)->price, 1);
    EXPECT_EQ(items.GetConfig(8), nullptr);
    EXPECT_EQ(items.GetConfigList().size(), 3u);
    EXPECT_EQ(run.problems.size(), 2u);

    GameConfigManager<Rule> rules;
    rules._addConfigs("config/items");
    EXPECT_EQ(rules.getConfig(7)->value, 20);
    GameConfigManager<int, Rule> strict("config/items");
    EXPECT_THROW(strict.Load(false), TableError);

    ConfigManager& tables = ConfigManager::Instance();
    EXPECT_EQ(tables.getValue("config/items", "price", 7), "10");
    EXPECT_EQ(tables.getDataRow("config/items", 1), nullptr);
    // Replaces the text behind the name. The lookups before have already loaded the old table, so
    // the flag in the next call asks for a new load; id 1, unknown a moment ago, is then found.
    run.AddTable("config/items", "id,price\n1,99\n");
    tables.getConfigTable("config/items", true);
    EXPECT_EQ(tables.getValue("config/items", "price", 1), "99");
}

} // namespace
