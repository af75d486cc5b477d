/*
 * Checks that saved data comes back intact, and that damaged or foreign data is refused, for small
 * named files, the settings file and serialized objects. The two tests that touch the disk open a
 * TestRun first, so that they write below its temporary directory and can count what was logged.
 * The serializer test needs no run, as it works in memory.
 */
#include "engine/Settings.h"
#include "framework/storage/SerializeManager.h"
#include "framework/storage/StorageManager.h"
#include "tests/framework/TestRun.h"

using namespace Tavo;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

TEST(StorageTest, KeepsSmallFilesByName) {
    TestRun run;
    StorageManager& storage = StorageManager::Instance();
    auto folder = run.directory / "data/Storage";
    EXPECT_TRUE(std::filesystem::is_directory(folder));
    // Deleting a missing file counts as success and logs nothing, whereas loading it gives no
    // value and exactly one problem that holds the path.
    EXPECT_TRUE(storage.Delete("account.txt"));
    EXPECT_FALSE(storage.Load("account.txt"));
    EXPECT_THAT(run.problems, ElementsAre(HasSubstr((folder / "account.txt").string())));

    storage.Store("account.txt", "Zoë");
    // Creating a file that exists must leave its content alone, or the replacement below would
    // find no "ë".
    FileUtils::CreateFile(folder / "account.txt");
    FileUtils::ReplaceFileContent(folder / "account.txt", "ë", "e");
    // Replacing text in a missing file must not create it.
    FileUtils::ReplaceFileContent(folder / "other.txt", "a", "b");
    EXPECT_EQ(storage.Load("account.txt"), "Zoe");
    EXPECT_FALSE(storage.Exists("other.txt"));
    storage.StoreBytes("marked.txt", "\xEF\xBB\xBFtext");
    EXPECT_EQ(storage.Load("marked.txt"), "text");
    // Load drops the three-byte UTF-8 mark, while LoadBytes keeps it: 3 + 4 = 7.
    EXPECT_EQ(storage.LoadBytes("marked.txt")->size(), 7u);
}

TEST(SettingsTest, ATruncatedFileIsSetAsideAndReplaced) {
    TestRun run;
    auto file = run.directory / "data/settings.json";
    engine::WriteFile(file, R"({"language": 4, "device)");
    EXPECT_EQ(engine::Settings::GetInt("language", -1), -1);
    EXPECT_EQ(run.problems.size(), 2u);
    engine::Settings::SetInt("language", 5);
    engine::Settings::Save();
    EXPECT_THAT(engine::ReadFile(file), HasSubstr("5"));
    // The damaged text is kept unchanged beside the new file, so it still ends in the middle of a
    // key.
    EXPECT_THAT(engine::ReadFile(file.string() + ".damaged"), testing::EndsWith("\"device"));
}

struct Player {
    int id = 0;
    std::string name;
    std::vector<int> goals;
    // The calls are chained, so record(0, id) has to return something that can be called again.
    void Describe(auto& record) { record(0, id)(1, name)(2, goals); }
    bool operator==(const Player&) const = default;
    NLOHMANN_DEFINE_TYPE_INTRUSIVE(Player, id, name, goals)
};

TEST(SerializeManagerTest, EachFormatReadsOnlyItsOwnData) {
    const Player player{7, "Zoë", {1, 2, 300}};
    using enum SerializeType;
    for (SerializeType form : {Json, EncyptJson, MessagePack, EncryptMessagePack}) {
        std::string bytes = SerializeManager::Serialize(player, form);
        for (SerializeType other : {Json, EncyptJson, MessagePack, EncryptMessagePack}) {
            // Of the 16 pairs only the four with equal formats may succeed; a wrong format has to
            // throw instead of returning a half-filled Player.
            if (other == form) EXPECT_EQ(SerializeManager::Deserialize<Player>(bytes, other), player);
            else EXPECT_ANY_THROW(SerializeManager::Deserialize<Player>(bytes, other));
        }
    }
}

} // namespace
