/*
 * Follows a text from its source to its translation. Texts collects what tables and layouts say
 * and gives each text a key. It then writes a template, which one test fills in as a translator
 * would, and PoFile reads the result, reports faulty translations and leaves them out of use where
 * it must. The files lie in the folder of the test run.
 */
#include "authored/Faults.h"
#include "authored/PoFile.h"
#include "authored/Texts.h"
#include "tests/framework/TestRun.h"

using namespace Kickvale;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

TEST(TextsTest, EqualTextsShareAKeyUnlessTheirContextsDiffer) {
    Texts texts;
    EXPECT_EQ(texts.Add("Won", "", "cfg_lang:1"), "$$1");
    EXPECT_EQ(texts.Add("Won", "a ball", "cfg_lang:2"), "$$2");
    // The same text without a context gets its first key back, although another entry came in
    // between. Its second place is added to the entry.
    EXPECT_EQ(texts.Add("Won", "", "cfg_lang:3"), "$$1");
    EXPECT_EQ(texts.Add("4–4–2", "", "cfg_lang:4"), "4–4–2") << "a text without words needs no key";
    EXPECT_THAT(texts.Of("$$1").places, ElementsAre("cfg_lang:1", "cfg_lang:3"));
}

TEST(TextsTest, ReadsWhatLayoutsSay) {
    TestRun run;
    // Both branches of a condition count as texts, while the names of an icon and a font do not.
    // The raw string keeps \n as two characters, and so does the text that is found.
    engine::WriteFile(run.directory / "src/OfferUI.qml", R"(ListPanel {
    title: "Offers"; icon: "call"; family: "Noto Sans"
    text: root.open ? "Close the list" : qsTr("Round %1").arg(root.round)
    Caption { text: qsTr("Won", "a match") }
    Caption { text: qsTr("%n man|%n men", "", Number(root.men)) }
    Paragraph { text: "One line\nand another" }
})");
    Texts texts;
    texts.AddLayouts(run.directory / "src");
    std::vector<std::string> found;
    for (const std::string& key : texts.LayoutKeys())
        found.push_back(texts.Of(key).context + "|" + texts.Of(key).english);
    EXPECT_THAT(found, ElementsAre("|Offers", "|Close the list", "|Round %1", "a match|Won", "|%n man|%n men",
                                   "|One line\\nand another"));
}

// Writes a template, translates it as a translator would, and reads it as the game does.
TEST(PoFileTest, ReadsTranslationsAndReportsFaultyOnes) {
    TestRun run;
    std::filesystem::create_directories(run.directory);
    std::filesystem::path file = run.directory / "de.po";
    Texts texts;
    for (const char* english : {"{Name} scored %1 goals", "One line\\nand another", "Not yet", "Back"})
        texts.Add(english, "", "cfg_lang:1");
    texts.WriteTemplate(file);
    std::string po = engine::ReadFile(file);
    auto translate = [&](const std::string& english, const std::string& words) {
        // Takes the first empty translation after the English text. The 9 is the length of msgstr
        // "" with its quotes.
        size_t at = po.find("msgstr \"\"", po.find(english));
        po.replace(at, 9, words);
    };
    translate("One line", "msgstr \"Eine Zeile\\nund noch eine\"");
    translate("msgid \"Back\"", "msgstr \"Zurück\"");
    // A mark belongs to the entry that follows it, so it has to stand directly above this msgid.
    po.insert(po.rfind("msgid \"Back\""), "#, fuzzy\n");
    auto faults = [&](const std::string& scored) {
        std::string changed = po;
        // Changes a copy, so that the first text is untranslated again at each call.
        changed.replace(changed.find("msgstr \"\"", changed.find("scored")), 9, "msgstr \"" + scored + "\"");
        engine::WriteFile(file, changed);
        Faults found;
        PoFile read(file, found);
        EXPECT_EQ(read.Find(texts.All()[1]), "Eine Zeile\\nund noch eine");
        EXPECT_EQ(read.Find(texts.All()[2]), "") << "this text is not translated";
        EXPECT_EQ(read.Find(texts.All()[3]), "") << "a translation marked as fuzzy must not be used";
        return found.Report();
    };
    EXPECT_EQ(faults("%1 Tore für {Name}"), "");
    EXPECT_THAT(faults("%1 Tore für {Nmae}"), HasSubstr("{Name} is missing"));
    EXPECT_THAT(faults("Tore für {Name}"), HasSubstr("%1 is missing"));
    EXPECT_THAT(faults("<b>%1</b> Tore für {Name}"), HasSubstr("the English text has no </b>"));
    // The English text has a single form, so its translation must not offer two. The last line
    // shows the opposite, which is allowed.
    EXPECT_THAT(faults("%1 Tor für {Name}|%1 Tore für {Name}"), HasSubstr("a bar stands only between"));
    EXPECT_EQ(FindTranslationFault("one man|%n men", "%n 人"), "") << "one form may serve all numbers";
}

} // namespace
