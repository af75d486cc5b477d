/*
 * Follows table text on its way into objects: a line is split into cells, the cells are bound to
 * fields by the names in the header, and finished rows are packed into bytes and unpacked again.
 * One sample type serves both forms, because it names its fields once for any visitor. Bad input
 * has to end in a TableError without leaving half a result.
 */
#include "engine/Log.h"
#include "framework/CSVService.h"

using namespace Tavo;
using testing::ElementsAre;

namespace {

std::vector<std::string> Fields(std::string_view line) {
    std::vector<std::string> fields;
    CSVService::parseLine(line, fields);
    return fields;
}

// The name and the ratio have defaults other than zero, so a field that was left alone can be told
// from one that was cleared.
struct Row {
    int id = 0;
    std::string name = "nobody";
    float ratio = 1.5;
    uint8_t small = 0;
    std::vector<uint8_t> list;
    PairList pairs;
    // The visitor receives each field by reference and has to return something that can be called
    // again, since the calls are chained.
    void Describe(auto& row) {
        row("id", id)("name", name)("ratio", ratio)("small", small)("list", list)("pairs", pairs);
    }
};

TEST(CSVServiceTest, SplitsALineByTheTablesOwnRules) {
    EXPECT_THAT(Fields(" a , b ,\tc"), ElementsAre("a", "b", "c"));
    EXPECT_THAT(Fields("a,,b,"), ElementsAre("a", "", "b", ""));
    // Quotes may open and close inside a cell and protect the comma between them. They do not
    // protect spaces at the edge, which are trimmed along with the carriage return.
    EXPECT_THAT(Fields("ab\"c,d\"e,\" x \"\r"), ElementsAre("abc,de", "x"));
    // A doubled quote closes and reopens the quoting and leaves no quote character behind. In the
    // next case a quote that is never closed reaches to the end of the line.
    EXPECT_THAT(Fields("\"x\"\"y\""), ElementsAre("xy"));
    EXPECT_THAT(Fields("a,\"b,c"), ElementsAre("a", "b,c"));
    EXPECT_THAT(Fields(""), ElementsAre());
}

TEST(CSVServiceTest, BindsColumnsByNameAndKeepsDefaultsForMissingCells) {
    // Header names match regardless of case, and columns without a field are ignored. The blank
    // line yields no row, and the short last line leaves the ratio at 1.5. Pairs keep a repeated
    // key: 1:20 and 1:35 both stay.
    auto rows = CSVService::LoadObjects<Row>("NAME,#note,ID,unknown,list,pairs,Ratio\n"
                                             "Ada,x,7,?,1|2|3,1:20|1:35,0.25\n"
                                             "\n"
                                             "Bo,x,8\n");
    ASSERT_EQ(rows.size(), 2u);
    EXPECT_EQ(rows[0].id, 7);
    EXPECT_THAT(rows[0].list, ElementsAre(1, 2, 3));
    EXPECT_THAT(rows[0].pairs, ElementsAre(std::pair(1, 20), std::pair(1, 35)));
    EXPECT_EQ(rows[0].ratio, 0.25f);
    EXPECT_EQ(rows[1].name, "Bo");
    EXPECT_EQ(rows[1].ratio, 1.5f);
}

TEST(CSVServiceTest, LoadsWholeOrNotAtAllAndNamesTheBrokenCell) {
    // A header alone is a valid empty table. The others fail by a word for a number, 256 in a
    // field that ends at 255, a line with a single space, which is not skipped like an empty one,
    // and a pair without its colon.
    for (std::string_view broken : {"id\n", "id\nx\n", "id,small\n1,256\n", "id\n \n", "id,pairs\n1,2\n"}) {
        if (broken == "id\n") {
            EXPECT_TRUE(CSVService::LoadObjects<Row>(broken).empty());
            continue;
        }
        EXPECT_THROW(CSVService::LoadObjects<Row>(broken), TableError) << broken;
    }
    try {
        CSVService::LoadObjects<Row>("id,small\n1,2\n2,300\n");
        FAIL();
    } catch (const TableError& error) {
        EXPECT_THAT(error.what(), testing::HasSubstr("line 3, column small"));
    }
}

TEST(TableRowTest, TheBinaryFormComesBackAndACutOneIsRefused) {
    Row row{300, std::string(200, 'x'), 2, 9, {4, 5}, {{1, 2}}};
    std::string bytes = PackRows(std::vector{row});
    std::vector<Row> rows;
    UnpackRows(bytes, rows);
    ASSERT_EQ(rows.size(), 1u);
    const Row& back = rows[0];
    EXPECT_EQ(back.name, row.name);
    EXPECT_EQ(back.list, row.list);
    EXPECT_EQ(back.pairs, row.pairs);
    // Tries each length from nothing to one byte short of the whole. The target must stay empty
    // even when the cut comes late in the row.
    for (size_t size = 0; size < bytes.size(); ++size) {
        std::vector<Row> cut;
        EXPECT_THROW(UnpackRows(std::string_view(bytes).substr(0, size), cut), TableError) << size;
        EXPECT_TRUE(cut.empty());
    }
}

} // namespace
