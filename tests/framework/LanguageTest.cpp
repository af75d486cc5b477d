/*
 * Exercises the typed settings store, the choice of the game's language, the language and country
 * of the system, the lookup of texts and the device id. Most tests share a fixture whose Start
 * ends the previous run, puts locale, stored setting and packed channel in place, starts the run
 * again and returns the language that came out. Tables and assets are therefore added before
 * Start. Locale variables belong to the whole process, so the tests put them back afterwards.
 */
#include "engine/Settings.h"
#include "framework/Globalizer.h"
#include "framework/Platform.h"
#include "tests/framework/TestRun.h"

#include <cstdlib>

#include <nlohmann/json.hpp>

using namespace Tavo;
using engine::Settings;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

TEST(EnvironmentTest, KeepsTheKindOfEachSettingAndRefusesAnother) {
    TestRun run;
    Environment::SetValue("kept", "old");
    // "kept" already holds a text, so the array is refused and the old value stays. The null
    // leaves no entry at all. 3000000000 is larger than a signed 32-bit number can hold and must
    // still come through unchanged.
    Environment::AddMembers(nlohmann::ordered_json::parse(
        R"({"enable_banner":1,"enable_award_diamond":2.0,"kept":[1],"x":null,"big":3000000000,"real":3.5,"on":true})"));
    // One name:value line for each entry, in the order in which the names were first added. 2.0 is
    // written as 2, while 3.5 keeps its fraction.
    EXPECT_EQ(Environment::GetEnvironmentData(),
              "kept:old\nenable_banner:1\nenable_award_diamond:2\nbig:3000000000\nreal:3.5\non:True\n");
    // The fallback differs from the stored value on purpose: a result of 1 would show that 2.0 was
    // refused as a whole number.
    EXPECT_EQ(Environment::GetValue<int>("enable_award_diamond", 1), 2);
    EXPECT_EQ(Environment::GetValue<std::string>("absent", "default"), "default");
    // The number 1 does not count as true. Asking for another kind gives the fallback and reports
    // a problem.
    EXPECT_FALSE(Environment::GetValue<bool>("enable_banner", false));
    // Exactly one problem is expected, so neither the absent name nor the refused members above
    // may have reported one.
    EXPECT_THAT(run.problems, ElementsAre(testing::StartsWith("Environment GetValue Failed: ")));
    EXPECT_THAT(Environment::GetContainKeys("enable_"), ElementsAre("enable_banner", "enable_award_diamond"));
}

TEST(EnvironmentTest, TheShippedSettingsAreReadWholeOrNotAtAll) {
    for (bool damaged : {false, true}) {
        TestRun run;
        std::string packed = Environment::Pack(R"({"channel_id":"google_play"})");
        // Half of the packed bytes must not yield half of the settings: the fallback is returned
        // and a single problem is reported.
        if (damaged) packed.resize(packed.size() / 2);
        run.AddAsset("Environment", packed);
        run.Start();
        EXPECT_EQ(Environment::GetValue<std::string>("channel_id", "none"), damaged ? "none" : "google_play");
        EXPECT_EQ(run.problems.size(), damaged ? 1u : 0u);
    }
}

class LanguageTest : public testing::Test {
protected:
    // Runs after each test of the fixture, because a locale left behind would decide the language
    // in later tests.
    ~LanguageTest() { setenv("LC_ALL", "C.UTF-8", 1); }

    // Starts a run with this edition, system language and stored setting. Returns its language.
    LanguageType Start(const char* channel, const char* locale, int stored) {
        // The earlier run has to end first, so that the next one chooses its language from the new
        // values. This lets one test go through many cases.
        run.End();
        setenv("LC_ALL", locale, 1);
        Settings::SetInt(Globalizer::LanguageSetting, stored);
        run.AddAsset("Environment", Environment::Pack(nlohmann::json{{"channel_id", channel}}.dump()));
        run.Start();
        return Globalizer::GetCurLanguageType();
    }

    TestRun run;
};

TEST_F(LanguageTest, IsChosenByTheEditionTheSettingAndTheSystem) {
    // A table with a header but no rows offers no language, so neither the stored 14 nor the
    // Portuguese locale counts and English remains.
    run.AddTable("config/cfg_support_lang", "id,suffix,desc,default,ready\n");
    EXPECT_EQ(Start("google_play", "pt_PT.UTF-8", 14), LanguageType::English);
    std::string rows = "id,suffix,desc,default,ready\n";
    // Language 7 is the default and 12 is the only one that is not ready, which gives for example
    // "7,_7,?,1,1" and "12,_12,?,0,0".
    for (int id = 1; id <= 14; ++id) rows += fmt::format("{},_{},?,{:d},{:d}\n", id, id, id == 7, id != 12);
    run.AddTable("config/cfg_support_lang", rows);

    using enum LanguageType;
    struct Case {
        const char *channel, *locale;
        int stored;
        LanguageType language;
        // Takes the value of `stored` unless a case names a fifth value, so only cases where the
        // start rewrites the setting spell it out.
        int storedAfterwards = stored;
    };
    // With 0 stored the system decides, and a stored 4 wins over a German locale. 15 and -3 lie
    // outside the ids 1 to 14: they give English, not German, and are reset to 0. The last edition
    // overrides even a valid 4 and stores its own 2.
    const Case cases[] = {{"google_play", "pt_PT.UTF-8", 0, Portuguese},
                          {"google_play", "pt_BR", 0, Portuguese_Br},
                          {"google_play", "zh_CN.UTF-8", 0, Chinese},
                          {"google_play", "zh_TW.UTF-8", 0, TraditionalChinese},
                          {"google_play", "C", 0, English},
                          {"google_play", "ko", 0, Spanish},          // without a region: the default language
                          {"google_play", "it_IT.UTF-8", 0, Spanish}, // not ready
                          {"quillo", "de_AT.UTF-8", 0, Germany},
                          {"google_play", "de_DE.UTF-8", 4, Korean},
                          {"google_play", "de_DE.UTF-8", 15, English, 0},
                          {"google_play", "de_DE.UTF-8", -3, English, 0},
                          {"elsewhere", "de_DE.UTF-8", 4, Chinese, 2}};
    for (const Case& c : cases) {
        EXPECT_EQ(Start(c.channel, c.locale, c.stored), c.language) << c.channel << c.locale << c.stored;
        EXPECT_EQ(Settings::GetInt(Globalizer::LanguageSetting), c.storedAfterwards);
    }
}

TEST_F(LanguageTest, OfTheSystemIsTheFirstThatThePlayerPrefers) {
    struct Case {
        const char *locale, *preferred, *language, *country;
    };
    // The first entry of the colon-separated LANGUAGE wins, while the country still comes from
    // LC_ALL. A bare "de" borrows the region of the locale and becomes de-US, but a bare "pt"
    // becomes pt-PT. An empty list falls back to the locale, and the C locale ignores the list.
    for (auto [locale, preferred, language, country] : {Case{"en_US.UTF-8", "de:fr_FR", "de-US", "US"},
                                                        {"en_US.UTF-8", "pt_BR:pt", "pt-BR", "US"},
                                                        {"en_US.UTF-8", "pt", "pt-PT", "US"},
                                                        {"en_GB.UTF-8", "zh_TW", "zh-Hant-TW", "GB"},
                                                        {"de_AT.UTF-8", "", "de-AT", "AT"},
                                                        {"C.UTF-8", "de", "en", ""}}) {
        // No run is started in between, so both functions must read the variables anew on every
        // call.
        setenv("LC_ALL", locale, 1);
        setenv("LANGUAGE", preferred, 1);
        EXPECT_EQ(Platform::GetSystemLanguage(), language);
        EXPECT_EQ(Platform::GetCountryCode(), country);
    }
    // The fixture restores only LC_ALL. Without this line the last value, "de", would stay set for
    // later tests.
    unsetenv("LANGUAGE");
}

TEST_F(LanguageTest, AKeyIsTheNumberOfARow) {
    // The ids are 1 and 9, yet "$$2" finds the second row: the key counts rows from one and
    // ignores the id column. The comma within quotation marks does not split the text, and the
    // marks themselves are dropped.
    run.AddTable("config/cfg_globalization_en", "id,text\n1,Goal\n9,\"Yes, \"\"sir\"\"\"\n");
    Start("google_play", "en_GB.UTF-8", 0);
    // A key that names no row comes back unchanged, whether its number is past the end, zero,
    // negative, followed by other letters or absent.
    for (auto [key, text] : {std::pair("$$1", "Goal"),
                             {"$$2", "Yes, sir"},
                             {"$$3", "$$3"},
                             {"$$0", "$$0"},
                             {"$$-1", "$$-1"},
                             {"$$1x", "$$1x"},
                             {"$$", "$$"},
                             {"Hello", "Hello"}})
        EXPECT_EQ(Globalizer::GetGlobalizationText(key), text);
}

TEST_F(LanguageTest, DamagedTablesLeaveAGameInEnglish) {
    run.AddAsset("config/cfg_support_lang", "not enciphered");
    // This row ends before its text column, so looking it up gives the key back instead of an
    // empty text.
    run.AddTable("config/cfg_globalization_en", "id,text\n1\n");
    EXPECT_EQ(Start("google_play", "de_DE.UTF-8", 0), LanguageType::English);
    EXPECT_THAT(run.problems, ElementsAre(HasSubstr("cfg_support_lang")));
    EXPECT_EQ(Globalizer::GetGlobalizationText("$$1"), "$$1");
}

TEST(PlatformTest, TheDeviceKeepsItsId) {
    TestRun run;
    // The first call settles the id. Later calls must repeat it, also after the settings have been
    // written.
    std::string id = Platform::GetDeviceId();
    EXPECT_EQ(id.size(), 32u);
    Settings::Save();
    EXPECT_EQ(Platform::GetDeviceId(), id);
}

} // namespace
