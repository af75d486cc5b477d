#include "career/achievements/AchievementLogic.h"
#include "coach/achievements/CoachRules.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/LangConfig.h"
#include "player/achievements/PlayerRules.h"
#include "tests/framework/TestRun.h"

using namespace Kickvale;

namespace {

namespace fs = std::filesystem;

// Finds mistakes that neither the compiler nor a career shows, by reading the game's own code.
class SourcesTest : public testing::Test {
protected:
    // Reads all source files except for those with this ending.
    static std::vector<std::string> ReadAllBut(std::string_view ending) {
        std::vector<std::string> sources;
        for (const fs::directory_entry& file : fs::recursive_directory_iterator(KICKVALE_SOURCES))
            if (fs::path path = file.path(); path.extension() == ".cpp" || path.extension() == ".h")
                if (!path.string().ends_with(ending)) sources.push_back(engine::ReadFile(path));
        return sources;
    }

    // The names in a text, each with the one that stands before "::", if any: {"LangID", "Back"}. Comments and functions
    // are left out.
    static std::vector<std::pair<std::string, std::string>> NamesIn(std::string_view text) {
        constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_";
        std::vector<std::pair<std::string, std::string>> names;
        for (size_t end = 0, begin; (begin = text.find_first_of(letters, end)) != text.npos;) {
            std::string_view gap = text.substr(end, begin - end);
            if (size_t comment = gap.find("//"); comment != gap.npos) {
                end = std::min(text.find('\n', end + comment), text.size());
                continue;
            }
            bool isMember = !names.empty() && gap == "::";
            end = std::min(text.find_first_not_of(letters, begin), text.size());
            if (end < text.size() && text[end] == '(') continue;
            names.emplace_back(isMember ? names.back().second : "", text.substr(begin, end - begin));
        }
        return names;
    }
};

TEST_F(SourcesTest, EveryTextThatCodeAsksForHasItsRow) {
    TestRun run;
    engine::Resources::SetDirectory({});
    run.Start();
    GameTables::LoadAll();
    std::string ids = engine::ReadFile(fs::path(KICKVALE_SOURCES) / "data/constants/LangID.h");
    size_t first = ids.find("Null");
    std::map<std::string, int> withoutRow; // with the numbers that the compiler counts
    int number = -1;
    std::string last;
    for (const auto& [scope, name] : NamesIn(ids.substr(first, ids.find('}', first) - first)))
        if (std::isalpha(name.front())) withoutRow[last = name] = ++number;
        else withoutRow[last] = number = std::stoi(name);
    ASSERT_TRUE(withoutRow.contains("LangTips"));
    for (const LangConfig& row : ConfigList<LangConfigTable>())
        if (auto id = withoutRow.extract(row.Name)) {
            EXPECT_EQ(id.mapped(), row.id) << "LangID::" << row.Name << " gets the text of another row";
        }
    withoutRow.erase("Null");
    for (const std::string& source : ReadAllBut("LangID.h")) {
        bool isShort = source.find("using enum LangID;") != source.npos;
        for (const auto& [scope, name] : NamesIn(source)) {
            bool isText = scope == "LangID" || (isShort && scope.empty());
            EXPECT_FALSE(isText && withoutRow.contains(name)) << "cfg_lang.csv has no row " << name;
        }
    }
}

// Only a merge writes the comment by which translators find a text on the screen.
TEST_F(SourcesTest, EveryLanguageSaysWhereItsTextsAreUsed) {
    for (const fs::directory_entry& file : fs::directory_iterator(KICKVALE_SOURCES "/../assets/texts")) {
        std::string texts = engine::ReadFile(file);
        int withoutPlace = 0;
        for (size_t at = texts.find("\n\n"), end; at != texts.npos; at = end) { // passes over the header
            end = texts.find("\n\n", at + 2);
            std::string_view text = std::string_view(texts).substr(at, end - at);
            withoutPlace += text.find("\n#: ") == text.npos && text.find("\nmsgid") != text.npos;
        }
        EXPECT_EQ(withoutPlace, 0) << file.path().filename() << " was not merged, as docs/languages.md tells";
    }
}

// Achievements of the moment `Call` are reached only if the code of the action that they count checks them.
TEST_F(SourcesTest, EveryAchievementThatWaitsForACallIsCalled) {
    std::set<std::string> called;
    for (const std::string& source : ReadAllBut("Rules.cpp"))
        for (auto [scope, name] : NamesIn(source))
            if (scope == "AchievementId") // rules can serve several: AbilityBeyond70 and AbilityBeyond145
                called.insert({name, name.substr(0, name.find_last_not_of("0123456789") + 1)});
    for (auto rules : {PlayerRules::All(), CoachRules::All(), AchievementLogic::SystemRules()})
        for (const AchievementRule& rule : rules) {
            bool waits = rule.moment == AchievementMoment::Call;
            EXPECT_TRUE(!waits || called.contains(std::string(rule.name))) << "no code checks " << rule.name;
        }
}

} // namespace
