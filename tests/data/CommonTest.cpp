/*
 * Checks the shared helpers of the data layer against literal results: weighted draws, the
 * calendar, numbers and text, names, pictures and constants. Most helpers are called directly;
 * where a test needs both a TestRun and the tables, it starts the run before GameTables::LoadAll.
 * Several tests write to state that outlives them, such as the random seed, the game time, the
 * picture hook and the language setting. The hook and the setting are cleared again by the test
 * that sets them.
 */
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/Names.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/constants/VersusConst.h"
#include "data/tables/AllTables.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/LangConfig.h"
#include "engine/Settings.h"
#include "framework/Globalizer.h"
#include "tests/framework/TestRun.h"

#include <map>
#include <set>

using namespace Kickvale;

namespace {

TEST(XShakeTest, DrawsStayInTheirRangeAndFollowTheirWeights) {
    engine::Random::Seed(1);
    std::map<int, int> between, drawn;
    // The bounds may come in either order and both belong to the range. 5 and 2 give the four
    // values 2 to 5, so 30,000 draws leave about 30,000 / 4 = 7,500 for each.
    for (int i = 0; i < 30'000; ++i) ++between[XShake::GetPointBetween(5, 2)];
    EXPECT_EQ(between.size(), 4u);
    for (auto [value, count] : between) EXPECT_NEAR(count, 7'500, 400) << value;
    EXPECT_EQ(XShake::GetPoint(-3), 0);

    XShakeBucket<int> bucket;
    EXPECT_EQ(bucket.GetOne(), 0);
    // The weight comes first, then the value. Weights 1 and 3 add up to 4, so of 20,000 draws
    // about 5,000 give 8 and 15,000 give 9, while 7 with weight 0 cannot come up. GetOne leaves
    // the items in the bucket; GetN does not repeat them and stops at the two that have a weight.
    bucket.AddItem(0, 7);
    bucket.AddItem(1, 8);
    bucket.AddItem(3, 9);
    for (int i = 0; i < 20'000; ++i) ++drawn[bucket.GetOne()];
    EXPECT_NEAR(drawn[8], 5'000, 300);
    EXPECT_NEAR(drawn[9], 15'000, 300);
    EXPECT_THAT(bucket.GetN(5), testing::UnorderedElementsAre(8, 9));
}

TEST(TimeTest, TheCalendarIsThatOfUtcPlusEightEverywhere) {
    EXPECT_EQ(TimeStamp::GetUnixTimeString(0, "yyyy-MM-dd HH:mm"), "1970-01-01 08:00");
    // A date without a clock time is read as midnight UTC, which is 08:00 in the game's calendar.
    // The result is therefore 28,800 seconds later than FIRST_DAY_TICK(0) below, which is 00:00 of
    // the same day in UTC plus eight.
    EXPECT_EQ(TimeStamp::GetUnixTime("20210801"), 1627776000);
    // Each of these has eight characters, so a check of the length would let them through.
    // Separators, a month 13, 29 February in a common year and a sign all give 0.
    for (const char* wrong : {"2021-8-1", "20211301", "20210229", "-2021080"})
        EXPECT_EQ(TimeStamp::GetUnixTime(wrong), 0) << wrong;
    EXPECT_EQ(TimeStamp::DateTimeToTimeStamp(TimeStamp::GetDateTime(1627776000)), 1627776000);
    EXPECT_EQ(TimeStamp::GetTimeString(3725), "1:2:5");
    struct Case {
        int64_t time;
        int year, seasonYear;
        bool worldCup;
    };
    // The season year turns in summer and not in January. The first time is 23:59:59 on 30 July
    // 2024 and still belongs to 2023; the second is 00:00 on 1 August. The third is in June 2026:
    // season 2025, but the World Cup goes by the calendar year.
    for (const Case& test : {Case{1722355199, 2024, 2023, false}, Case{1722441600, 2024, 2024, false},
                             Case{1780272000, 2026, 2025, true}}) {
        GameTime::SetTime(test.time);
        EXPECT_EQ(GameTime::GetYearInt(), test.year);
        EXPECT_EQ(GameTime::GetYearForStatistics(), test.seasonYear) << test.time;
        EXPECT_EQ(GameTime::IsWorldCupYear(), test.worldCup);
    }
    // Data version 202402 starts on 1 August 2023, the coach's career on the same day twenty years
    // later, and version 0 on 1 August 2021.
    EXPECT_EQ(GameConst::FIRST_DAY_TICK(202402), 1690819200);
    EXPECT_EQ(CoachConst::FIRST_DAY_TICK(202402), 2321971200);
    EXPECT_EQ(GameConst::FIRST_DAY_TICK(0), 1627747200);
}

TEST(TimeTest, ALeapDaysBirthdayExistsOnlyInLeapYears) {
    int64_t today = TimeStamp::GetUnixTime("20240229");
    EXPECT_EQ(TimeStamp::MakeBirthday(4, today), TimeStamp::GetUnixTime("20200229"));
    // Fifteen years back is 2009, which has no 29 February, so the day moves back to the 28th
    // instead of on into March.
    EXPECT_EQ(TimeStamp::MakeBirthday(15, today), TimeStamp::GetUnixTime("20090228"));
}

TEST(TimeTest, ABirthdayIsADateAndNotANumberOfDays) {
    struct Case {
        const char *birthday, *today;
        int age;
    };
    // Dividing days by 365 would fail the first case: from 1 August 2010 to 31 July 2045 there are
    // 12,783 days, or 35.02 times 365, yet the age is still 34. Somebody born on 29 February turns
    // a year older on 1 March in a common year.
    for (const Case& c : {Case{"20100801", "20450731", 34}, Case{"20100801", "20450801", 35},
                          Case{"20080229", "20250228", 16}, Case{"20080229", "20250301", 17}})
        EXPECT_EQ(TimeStamp::GetAge(TimeStamp::GetUnixTime(c.birthday), TimeStamp::GetUnixTime(c.today)), c.age)
            << c.birthday << ' ' << c.today;
}

TEST(TextTest, NumbersAndMoneyAsWords) {
    GameTables::LoadAll();
    // Money is cut, not rounded, so a player is not shown more than he has: 1,999,999 becomes
    // 1.99M. Amounts below 100,000 are written out, and the decimals shrink as the number grows,
    // from 3.05M to 50.9M to 1,234M.
    for (auto [money, text] : {std::pair(999.9, "999"),
                               {99'999, "99,999"},
                               {108'900, "108K"},
                               {1'999'999, "1.99M"},
                               {3'050'000, "3.05M"},
                               {50'990'000, "50.9M"},
                               {1'234'567'890, "1,234M"}})
        EXPECT_EQ(StringUtil::MoneyToString(money), text);
    EXPECT_EQ(StringUtil::Grouped(1'825'000), "1,825,000");
    EXPECT_EQ(StringUtil::Grouped(-100), "-100");
    // Prices are rounded instead: 9,996,000 becomes 10M, where cutting would give 9.99M.
    for (auto [price, text] : {std::pair(12'999, "12,999"),
                               {152'355, "152K"},
                               {2'500'000, "2.5M"},
                               {9'996'000, "10M"},
                               {10'940'000, "10.9M"},
                               {123'456'789, "124M"}})
        EXPECT_EQ(BigMoneyLogic::Show(price), text);
    EXPECT_EQ(XNum::ToChineseEasy(15), "十五");
    EXPECT_EQ(XNum::ToChineseEasy(21), "二十一");
    EXPECT_EQ(XNum::ToChineseEasy(-4), "零");
    EXPECT_EQ(XNum::ToChinese(1001), "一千零一");
    EXPECT_EQ(XNum::ToRoman(1994), "MCMXCIV");
    EXPECT_THROW(XNum::ToRoman(4000), std::out_of_range);
    EXPECT_EQ(StringUtil::NumberToChar(26), "Z");
    EXPECT_EQ(StringUtil::NumberToChar(37), "");
    EXPECT_EQ(ColorString::GetGainString(0, 5), "0/<color=#00ff00>5</color>");
}

TEST(TextTest, PlaceholdersAreFilledOnceAndTypedBracesFillNothing) {
    // The text is filled in one pass. The {A} that came in as the value of B stays as typed, $1 is
    // not taken for a regex group, and the value for C, which the text does not mention, is
    // ignored.
    EXPECT_EQ(StringUtil::replace("{A} meets {B}, {A}", {{"B", "{A}"}, {"A", "x$1"}, {"C", "?"}}),
              "x$1 meets {A}, {A}");
}

TEST(TextTest, ADateThatEndsWithAFullStopEndsTheSentence) {
    for (auto [date, text] : {std::pair("8 nov.", "Until 8 nov."), {"8 Nov", "Until 8 Nov."}})
        EXPECT_EQ(StringUtil::replace("Until {Date}.", {{"Date", date}}), text);
}

TEST(TextTest, CommasAndConjunctionsAreThoseOfTheLanguage) {
    using Tavo::LanguageType;
    TestRun run;
    engine::Resources::SetDirectory({});
    // The language is stored between End and Start so that it is in place when the run starts
    // again. The first call ends a run that was not started yet.
    auto speak = [&](LanguageType language) {
        run.End();
        engine::Settings::SetInt(Tavo::Globalizer::LanguageSetting, int(language));
        run.Start();
    };
    for (auto [language, names, facts, moment] : {std::tuple(LanguageType::France, "A, B", "A, B", "1, 18:30"),
                                                  {LanguageType::Chinese, "A、B", "A，B", "1 18:30"},
                                                  {LanguageType::Japanese, "A、B", "A、B", "1 18:30"}}) {
        speak(language);
        EXPECT_EQ(StringUtil::List({"A", "B"}), names);
        EXPECT_EQ(StringUtil::Facts("A", "B"), facts);
        EXPECT_EQ(StringUtil::Facts("A", ""), "A");
        EXPECT_EQ(StringUtil::Moment("1", "18:30"), moment);
    }
    speak(LanguageType::Spanish);
    // Spanish "y" becomes "e" before the sound of i, also after a silent h, but not before a
    // diphthong as in Hierro or Iago. Both "Ana y " and "Ana e " take six bytes, so substr(6) is
    // the whole name, accent included.
    for (std::string text : {"Ana y Luis", "Ana e Iván", "Ana e Íñigo", "Ana e Hilario", "Ana y Hierro", "Ana y Iago"})
        EXPECT_EQ(StringUtil::replaceAll("Ana y {name}", {{"name", text.substr(6)}}), text);
    engine::Settings::Delete(Tavo::Globalizer::LanguageSetting);
}

TEST(NamesTest, CountriesAreFoundByTheirCodes) {
    TestRun run;
    engine::Resources::SetDirectory({});
    run.Start();
    GameTables::LoadAll();
    EXPECT_EQ(NationalLogic::GetName(4), "Netherlands");
    EXPECT_EQ(NationalLogic::GetCountryId(1000079), 101);
    EXPECT_EQ(NationalLogic::GetCountryId(1000168), 1000168);
    EXPECT_FALSE(RandomNameLogic::GetOneName().empty());
    EXPECT_EQ(DropDownMaker::GetOptionValueByType(1, 999), "");
}

TEST(NamesTest, TypedNamesAreMadeOfLetters) {
    // The call returns true for a name that is accepted and false for one with a space, digit,
    // sign, emoji or broken UTF-8, so callers must not read it the other way round.
    for (const char* name : {"Zoë", "王小明", "Пётр", "지성", "Ñandú"})
        EXPECT_TRUE(IllegalCharacter::IsStringContainIllegalCharacter(name)) << name;
    for (const char* name : {"A b", "A1", "王！", "王　明", "１２", "《王》", "王⚽", "🙂", "¿", "A\xe7"})
        EXPECT_FALSE(IllegalCharacter::IsStringContainIllegalCharacter(name)) << name;
}

TEST(NamesTest, NamesOfOtherPlayersStayInTheirRows) {
    auto shown = [](std::string_view sent) { return StringUtil::NameOfOther(sent); };
    for (const char* name : {"Zoë <3", "สโมสรฟุตบอลกรุงเทพ", "Đội bóng Việt Nam"}) // some accents are signs of their own
        EXPECT_EQ(shown(shown(name)), shown(name)) << "a name that was shown once stays as it is";
    EXPECT_EQ(shown("สโมสรฟุตบอลกรุงเทพ"), "สโมสรฟุตบอลกรุงเทพ");
    // Fifty accents on one letter would reach into the rows above, so two are kept. The Thai name
    // above passes unchanged because its marks do not pile up that far.
    for (std::string accent : {"\u0301", "\u0E47", "\u064B"}) {
        std::string tower = "ada";
        for (int i = 0; i < 50; ++i) tower += accent;
        EXPECT_EQ(shown(tower), "ada" + accent + accent);
    }
    EXPECT_EQ(shown("\u202Eada 0-3\n\t"), "ada 0-3");
    EXPECT_EQ(shown(std::string(100, 'W')), std::string(24, 'W'));
    EXPECT_EQ(shown(" \u200B Ada \u3000\t Brook "), "Ada Brook");
    EXPECT_EQ(shown("\xFF").size(), 1u);
    // None of these leaves anything to see: blanks, zero-width characters, fillers that count as
    // letters, or an accent without a letter. VisibleName reports that as an empty text, while
    // NameOfOther puts "?" so that the row is not blank.
    for (const char* nothing : {"", "  ", "\n\n\u200B", "\u3164\u2800", "\u0301", " \u3000\u200D ", "\u00AD\uFE0F"}) {
        EXPECT_EQ(StringUtil::VisibleName(nothing), "") << "a player must type a name that can be seen";
        EXPECT_EQ(shown(nothing), "?");
    }
}

TEST(GlobalizationResourceTest, AMissingPictureFallsBackToTheEnglishOne) {
    GlobalizationResource::HasPicture = [](const std::string& path) { return path == "Title_en"; };
    EXPECT_EQ(GlobalizationResource::GetSprite("", "Title"), "Title_en");
    EXPECT_EQ(GlobalizationResource::GetSprite("", "Other"), "");
    GlobalizationResource::HasPicture = nullptr;
}

TEST(GlobalizationResourceTest, DatesAreWrittenWithTheMonthsName) {
    TestRun run;
    engine::Resources::SetDirectory({});
    run.Start();
    GameTables::LoadAll();
    // This is 23:00 on 31 July in UTC plus eight. One hour later is August there but still 31 July
    // in UTC, so formatting in UTC would fail the second check.
    constexpr int64_t EveOfAugust = 1627747200 - 3600;
    EXPECT_EQ(GlobalizationResource::GetDateString(EveOfAugust), "31 Jul");
    EXPECT_EQ(GlobalizationResource::GetDateString(EveOfAugust + 3600), "1 Aug");
    EXPECT_EQ(GlobalizationResource::GetDayString(EveOfAugust), "31 Jul 2021");
    EXPECT_EQ(GlobalizationResource::GetMonthString(EveOfAugust), "Jul 2021");
    EXPECT_EQ(GlobalizationResource::GetSeasonString(2099), "2099/00");
}

class VersusConstTest : public testing::Test {
protected:
    VersusConstTest() {
        engine::Resources::SetDirectory({});
        run.Start();
        GameTables::LoadAll();
    }

    TestRun run;
};

TEST_F(VersusConstTest, AnOwnerCanChooseTheBadgeOfEveryClubOfTheCareers) {
    std::vector<int> badges;
    for (const ClubConfig& club : ConfigList<ClubConfigTable>()) badges.push_back(club.icon);
    // The comparison ignores the order but counts repeats, so a club added to the table needs its
    // icon in the constant as well.
    EXPECT_THAT(VersusConst::VERSUS_CLUB_ICONS, testing::UnorderedElementsAreArray(badges));
}

TEST_F(VersusConstTest, TheComputersClubsFillALeagueOfEachGrade) {
    EXPECT_EQ(VersusConst::GetNpcClubs(99), VersusConst::GetNpcClubs(8));
    std::set<int> inAnyGrade;
    for (int grade = 1; grade <= 8; ++grade) {
        std::vector<int> ids = VersusConst::GetNpcClubs(grade);
        // The set drops repeated ids, since a club listed twice would not fill two places in a
        // league.
        EXPECT_GE(std::set(ids.begin(), ids.end()).size(), size_t(VersusConst::LEAGUE_TEAM_NUMBER));
        inAnyGrade.insert(ids.begin(), ids.end());
    }
    std::set<int> inTable;
    for (const VersusNpcClubConfig& club : ConfigList<VersusNpcClubConfigTable>()) inTable.insert(club.id);
    // Equality works both ways: no club of the table is left without a grade, and no grade names a
    // club that the table lacks.
    EXPECT_EQ(inAnyGrade, inTable);
}

} // namespace
