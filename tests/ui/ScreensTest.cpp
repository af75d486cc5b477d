/*
 * Opens the game's screens with sample data and looks for what a player would notice: warnings,
 * nameless buttons, items that keys cannot reach, texts that are cut off or not translated. The
 * broad tests walk through all screen entries, skip those that the sample career cannot show and
 * samples that give nothing, then show, wait, inspect and hide. TongueTest and the classes built
 * on it first switch the language, in the constructor, so that careers and screens made in the
 * test body already find it in place. Made-up languages are derived from the English table.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"
#include "tests/ui/Choices.h"
#include "tests/ui/Legible.h"
#include "tests/ui/LongNames.h"

#include "career/results/ScreenProperties.h"
#include "coach/person/CoachUser.h"
#include "competitions/LeagueManager.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/NameConfig.h"
#include "data/tables/VersusConfig.h"
#include "data/tables/WorldCupConfig.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/CSVService.h"
#include "framework/Globalizer.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "screen/Globalization.h"
#include "screen/ScreenEntry.h"
#include "tests/framework/TestRun.h"
#include "ui/common/LayoutTexts.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "world/CareerPort.h"

#include <QDir>
#include <QFile>
#include <QGlyphRun>
#include <QRawFont>
#include <QRegularExpression>
#include <QSet>
#include <QTextLayout>
#include <regex>
#include <set>

using namespace engine;
using Kickvale::SampleCareer;
using testing::ContainsRegex;
using testing::Each;
using testing::Not;

namespace {

// Finds errors in layouts, in what classes expect of their layouts, and in what screens expect of a career, on its
// first day and later.
class ScreensTest : public StageTest, public testing::WithParamInterface<std::tuple<SampleCareer::Stage, int>> {};

TEST_P(ScreensTest, EveryScreenOpensWithEachOfItsSamplesWithoutAWarning) {
    SampleCareer career(std::get<0>(GetParam()), std::get<1>(GetParam()));
    Reader reader(display.Canvas()->window());
    ScreenFrame frame;
    std::string opened;
    // Made after the career and the frame, so only what is logged from here on counts. It refers
    // to opened, which therefore has to be declared first and names the screen that was opened
    // last when an entry arrives.
    LogListener log([&](const LogEntry& entry) {
        if (entry.type != LogType::Log) ADD_FAILURE() << opened << ": " << entry.text;
    });
    for (const ScreenEntryBase* entry : ScreenEntryBase::All()) {
        if (!career.CanShow(*entry)) continue;
        opened = entry->id;
        for (const auto& sample : entry->samples) {
            // Only an empty optional means that there is nothing to show. An optional that holds
            // an empty any still opens the screen.
            std::optional<std::any> properties = sample();
            if (!properties) continue;
            // An exception ends the whole test here, while the EXPECT checks below let it go on to
            // the next screen.
            ASSERT_NO_THROW(frame.ShowScreen(entry->id, *properties)) << opened;
            EXPECT_TRUE(frame.IsPanelShow(entry->id)) << opened;
            Pass(0.5);
            display.Draw();
            EXPECT_THAT(reader.Nameless(), testing::IsEmpty()) << opened << " has buttons without a name";
            // Finds the start of a tag such as "<b" or "</" and entities such as "&amp;". A plain
            // "2 < 3" passes, because a space follows the sign.
            EXPECT_THAT(reader.Texts(), Each(Not(ContainsRegex("<[a-z/]|&[a-z]+;")))) << opened << " reads out tags";
            // A title is asked for only in mid-season, and only while the screen is still open
            // after the wait.
            if (std::get<0>(GetParam()) == SampleCareer::Stage::MidSeason && frame.IsPanelShow(entry->id)) {
                EXPECT_THAT(reader.Pages(), Each(Not(""))) << opened << " has no title";
            }
            frame.HideScreen(entry->id);
            Pass(0.5);
        }
        EXPECT_FALSE(frame.IsPanelShow(entry->id)) << opened;
    }
}

// Two stages with three modes each make six runs.
INSTANTIATE_TEST_SUITE_P(
    Careers, ScreensTest,
    testing::Combine(testing::Values(SampleCareer::Stage::FirstDay, SampleCareer::Stage::MidSeason),
                     testing::Values(Kickvale::PlayModelType::Player, Kickvale::PlayModelType::Coach,
                                     Kickvale::PlayModelType::Versus)));

// Collects all visible items that keys can reach.
void CollectStops(QQuickItem* item, QRectF sight, std::set<QQuickItem*>& stops) {
    // In Qt the children of a hidden or disabled item are hidden or disabled too, so the whole
    // branch can be left out.
    if (!item->isVisible() || !item->isEnabled()) return;
    QRectF box = item->mapRectToScene(item->boundingRect());
    // sight is a copy, so a clipping item narrows it for its own branch and not for its siblings.
    // In a list clipped to heights 200 to 800, a row from 780 to 840 is not wholly inside and is
    // not counted as a stop.
    if (item->clip()) sight &= box;
    if (item->activeFocusOnTab() && sight.contains(box)) stops.insert(item);
    for (QQuickItem* child : item->childItems()) CollectStops(child, sight, stops);
}

// The parameter is the play mode of the career.
class KeysTest : public StageTest, public testing::WithParamInterface<int> {};

// Without a mouse everything must be within reach of the arrow keys. Only the main button may need Enter instead, below
// a long list.
TEST_P(KeysTest, ArrowsReachAllThatIsSeen) {
    SampleCareer career(SampleCareer::Stage::MidSeason, GetParam());
    Kickvale::UIController::Instance(); // creates it now, since it would take the focus later
    ScreenFrame frame;
    QQuickWindow* window = display.Canvas()->window();
    window->requestActivate();
    QCoreApplication::processEvents();
    for (const ScreenEntryBase* entry : ScreenEntryBase::All()) {
        // Only the first sample is tried, so an entry that the career can show must have at least
        // one.
        std::optional<std::any> properties = career.CanShow(*entry) ? entry->samples.front()() : std::nullopt;
        if (!properties) continue;
        frame.ShowScreen(entry->id, *properties);
        Pass(1);
        display.Draw();
        // left holds the stops that no key has reached yet, known the items on which a key press
        // has ended.
        std::set<QQuickItem*> left, known;
        // Collected before the first key press, so items that come into sight only by scrolling
        // are not asked for.
        CollectStops(frame.GetScreenById(entry->id)->Item(), QRectF(0, 0, 720, 1280), left);
        // The search starts where the focus lies after opening. This first item counts as reached
        // only once a key press ends on it.
        std::vector<QQuickItem*> open{window->activeFocusItem()};
        while (!open.empty()) {
            QQuickItem* from = open.back();
            open.pop_back();
            for (int key : {Qt::Key_Down, Qt::Key_Up, Qt::Key_Left, Qt::Key_Right}) {
                // The key before may have moved the focus. Without this step the four keys would
                // be tried along one path instead of from the same item.
                from->forceActiveFocus();
                QKeyEvent press(QEvent::KeyPress, key, Qt::NoModifier);
                QCoreApplication::sendEvent(window, &press);
                QQuickItem* next = window->activeFocusItem();
                // An item that is already known is not queued again, so the search ends even when
                // the focus runs in a circle.
                if (!known.insert(next).second) continue;
                left.erase(next);
                open.push_back(next);
            }
        }
        // Whatever is left must have a true enterKey. An item without that property gives false
        // and fails.
        for (QQuickItem* item : left)
            EXPECT_TRUE(item->property("enterKey").toBool())
                << entry->id << ": " << item->property("label").toString().toStdString() << " "
                << item->property("words").toString().toStdString() << " cannot be reached with the arrow keys";
        frame.HideScreen(entry->id);
        Pass(0.5);
    }
}

INSTANTIATE_TEST_SUITE_P(Careers, KeysTest,
                         testing::Values(Kickvale::PlayModelType::Player, Kickvale::PlayModelType::Coach,
                                         Kickvale::PlayModelType::Versus));

// Other languages have another word order, so values must have their place in the text, as in qsTr("Round
// %1").arg(round).
TEST(LayoutTextsTest, NoneIsPutTogetherFromParts) {
    // The groups are a plus before the literal, its text, and a plus after it. The last plus is
    // only looked at, not consumed, so in "a" + "b" it still counts as the one before "b". For
    // "Round " + n the third group is "+", and the text has two letters in a row, so it fails. A
    // joined "%" or "x" passes.
    static const std::regex quoted(R"re( *(\+?) *"([^"\n]*)"(?= *(\+?)))re"), words("[A-Za-z]{2}");
    size_t read = 0;
    for (const char* folder : {":/Screens/", ":/Look/"})
        for (const QString& name : QDir(folder).entryList({"*.qml"})) {
            QFile file(folder + name);
            ASSERT_TRUE(file.open(QIODevice::ReadOnly));
            const std::string layout = file.readAll().toStdString();
            read += layout.size();
            for (std::sregex_iterator found(layout.begin(), layout.end(), quoted), end; found != end; ++found) {
                std::string text = (*found)[2];
                // A plus on either side makes the literal a part. Text with a slash is taken for a
                // path and may be joined.
                bool isPart = (*found)[1].length() + (*found)[3].length() > 0, isPath = text.find('/') != text.npos;
                if (!isPart || isPath || name.startsWith("Gallery")) continue;
                EXPECT_FALSE(std::regex_search(text, words)) << name.toStdString() << ": " << text;
            }
        }
    // A folder that is not found gives an empty list and no failure, so the sum of the sizes
    // proves that layouts were really read.
    EXPECT_GT(read, 100'000u);
}

// An English system would draw Chinese in Japanese shapes.
TEST_F(StageTest, SharedCharactersHaveTheShapesOfTheChosenLanguage) {
    using Tavo::LanguageType;
    const std::pair<LanguageType, const char*> languages[] = {{LanguageType::Chinese, "Noto Sans CJK SC"},
                                                              {LanguageType::TraditionalChinese, "Noto Sans CJK TC"},
                                                              {LanguageType::Japanese, "Noto Sans CJK JP"},
                                                              {LanguageType::Korean, "Noto Sans CJK KR"}};
    for (const auto& [language, letters] : languages) {
        // The setting is stored before the services start again, since a chosen language counts
        // from the next start. Tables and layout texts follow in the same order as in TongueTest.
        engine::Settings::SetInt(Tavo::Globalizer::LanguageSetting, int(language));
        Tavo::EndServices();
        Tavo::StartServices();
        Kickvale::GameTables::LoadStart();
        Kickvale::LayoutTexts::Use();
        QFont font("Noto Sans");
        font.setPixelSize(100 + int(language)); // Qt keeps the fonts of each size
        QTextLayout text("直", font);
        text.beginLayout();
        text.createLine();
        text.endLayout();
        // The font asked for is "Noto Sans". The glyph run tells which font really supplied the
        // character.
        EXPECT_EQ(text.glyphRuns().at(0).rawFont().familyName().toStdString(), letters);
        // Substitutions are global in Qt, so those of one language would still be there for the
        // next one and for later tests.
        for (const char* family : {"Noto Sans", "Noto Sans Display"}) QFont::removeSubstitutions(family);
    }
    // Static as well, so it would outlast this test.
    GlobalizationTextFiller::Translate = {};
}

// Changes the words of a text, but neither its tags nor its placeholders. Each form for a number is changed by itself.
std::string ChangeWords(const std::string& text, const std::function<std::string(const std::string&)>& change) {
    // Kept are tags, placeholders in braces, %n and %1 to %9, a line break written as a backslash
    // and an n, and the bar between the forms for a number. With Longer, "{0} goal|{0} goals"
    // becomes "{0} goal g|{0} goals go".
    static const std::regex kept(R"(<[^>]*>|\{[^}]*\}|%[n1-9]|\\n|\|)");
    std::string changed;
    auto from = text.begin();
    for (std::sregex_iterator part(text.begin(), text.end(), kept), end; part != end; ++part) {
        // Between two neighbouring kept parts this is an empty string, so change has to cope with
        // one.
        changed += change(std::string(from, (*part)[0].first)) + part->str();
        from = (*part)[0].second;
    }
    // The rest after the last kept part, or the whole text if there was none.
    return changed + change(std::string(from, text.end()));
}

// Makes texts longer by half: "Squad" becomes "SquadSq", "Best eleven" "Best eleven Best". Abbreviations such as "Pos."
// are short in every language.
std::string Longer(const std::string& words) {
    QString text = QString::fromStdString(words);
    if (text.size() < 5) return words;
    // Trimmed before looking for a space, since a piece cut out beside a placeholder often begins
    // or ends with one and would pass for several words.
    return (text + (text.trimmed().contains(' ') ? " " : "") + text.left(text.size() / 2)).toStdString();
}

// Replaces letters by Thai ones, with all their marks above and below the line.
std::string Thai(const std::string& words) {
    static const QString letters = "เป็นมนุษย์สุดประเสริฐเลิศคุณค่ากว่าบรรดาฝูงสัตว์เดรัจฉาน";
    QString text = QString::fromStdString(words);
    int next = 0;
    for (QChar& letter : text)
        if (letter.isLetter()) letter = letters[next++ % letters.size()];
    // next counts only replaced letters. Spaces, digits and signs stay, and the sentence goes on
    // behind them, starting again after its last character.
    return text.toStdString();
}

// A null change stands for a language of the game itself, which is read from the shipped tables.
// Otherwise change makes each text from the English one.
struct Tongue {
    const char* name;
    Tavo::LanguageType type;
    std::string (*change)(const std::string&);
};

// Both borrow the number of a real language, which MakeLanguage ties to the table with the suffix
// _xx.
constexpr Tongue longTongue{"long", Tavo::LanguageType::Germany, Longer},
    thaiTongue{"thai", Tavo::LanguageType::Thailand, Thai};

// With KICKVALE_LANGUAGE=13, a number from cfg_support_lang, one of the game's own languages is tested in their place.
std::vector<Tongue> Tongues() {
    // Text that is no number becomes 0 in atoi. LanguagesTest and EnglishTest choose their tongues
    // themselves and do not depend on this variable.
    if (const char* own = std::getenv("KICKVALE_LANGUAGE"))
        return {{"own", Tavo::LanguageType(std::atoi(own)), nullptr}};
    return {longTongue, thaiTongue};
}

// Runs the game in a language that is made from the English table.
class TongueTest : public StageTest {
protected:
    explicit TongueTest(const Tongue& tongue) {
        // The files must be in place before the services start and the tables are loaded below.
        if (tongue.change) MakeLanguage(tongue);
        else Resources::SetDirectory(_shipped);
        engine::Settings::SetInt(Tavo::Globalizer::LanguageSetting, int(tongue.type));
        Tavo::EndServices();
        Tavo::StartServices();
        Kickvale::GameTables::LoadStart();
        Kickvale::LayoutTexts::Use();
    }
    ~TongueTest() override {
        // Both settings are static and would reach into the next test. This body runs before run
        // is destroyed, so the resources no longer point into its directory by then.
        GlobalizationTextFiller::Translate = {};
        Resources::SetDirectory(_shipped);
    }

    void MakeLanguage(const Tongue& tongue) {
        namespace fs = std::filesystem;
        fs::path assets = run.directory / "assets";
        for (const char* folder : {"", "config"}) {
            fs::create_directories(assets / folder);
            // Links save copying the assets. The config folder itself must not be a link but a
            // real directory with links inside, or Replace would remove files from the shipped
            // folder.
            for (const auto& file : fs::directory_iterator(_shipped / folder))
                if (file.path().filename() != "config")
                    fs::create_symlink(file, assets / folder / file.path().filename());
        }
        Tavo::DataTable english = Tavo::CSVService::LoadTableFromFile("config/cfg_globalization_en");
        std::string table = "id,text\n";
        // The ids are counted from the rows, so row 0 gets id 1. The quotes keep commas inside a
        // text from starting a new column.
        for (int i = 0; i < english.getRowCount(); ++i)
            table += fmt::format("{},\"{}\"\n", i + 1, ChangeWords(english.getDataRow(i).getString(1), tongue.change));
        Replace("config/cfg_globalization_xx", table);
        // English stays as the default beside the made language, so LanguagesTest has another one
        // to choose.
        Replace("config/cfg_support_lang",
                fmt::format("id,suffix,desc,default,ready\n1,_en,English,1,1\n{},_xx,?,0,1\n", int(tongue.type)));
    }

    void Replace(const std::string& path, const std::string& table) {
        // The link has to go first, since writing through it would change the shipped file. Where
        // there is no such file, remove does nothing.
        std::filesystem::remove(run.directory / "assets" / path);
        run.AddTable(path, table);
    }

    // Texts that end in "…", and texts beyond the sides of the canvas. A text that passes by in a window of its own, or
    // in a list that runs sideways, may be there. In the game's own languages also texts with letters that are too
    // small.
    static void CutIn(QQuickItem* item, bool isOwn, std::set<std::string>& cut, bool isInWindow = false) {
        if (!item->isVisible()) return;
        // A list that runs up and down also clips, but does not excuse a text that sticks out at
        // the sides. The flag is passed by value, so it holds for the children of this item and
        // not for its siblings.
        isInWindow |= item->clip() && (!item->inherits("QQuickFlickable") || item->property("sideways").toBool());
        if (QString text = item->property("text").toString(); item->inherits("QQuickText") && !text.isEmpty()) {
            double left = item->mapToScene({0, 0}).x(), right = item->mapToScene({item->width(), 0}).x();
            // A text that starts at 600 and is 150 wide ends at 750, beyond the canvas width of
            // 720. Ending in "…" counts even inside a window.
            bool isOutside = !isInWindow && (left < 0 || right > 720);
            bool isSmall = isOwn && Legible::IsSmall(item);
            if (item->property("truncated").toBool() || isOutside || isSmall) cut.insert(text.toStdString());
        }
        for (QQuickItem* child : item->childItems()) CutIn(child, isOwn, cut, isInWindow);
    }

private:
    const LongNames _names;
    // Declared before run, so it keeps the directory that was set before the TestRun was made.
    // MakeLanguage needs both, which is possible because members are ready before the
    // constructor's body runs.
    const std::filesystem::path _shipped = Resources::Directory();

protected:
    TestRun run;
};

class LanguagesTest : public TongueTest, public testing::WithParamInterface<Tongue> {
protected:
    // GetParam is static, so it can be used here although its own base class is constructed after
    // TongueTest.
    LanguagesTest() : TongueTest(GetParam()) {}
};

TEST_P(LanguagesTest, AnotherOneIsChosenForTheNextStart) {
    using namespace Kickvale;
    // The fixture has only done LoadStart.
    GameTables::LoadAll();
    UIController& screens = UIController::Instance();
    auto stored = [] { return engine::Settings::GetInt(Tavo::Globalizer::LanguageSetting); };
    screens.OpenPanel(ScreenIds::LanguageUI);
    Pass(0.5);
    engine::Button confirm(*screens.GetScreenById(ScreenIds::LanguageUI), "confirmBtn");
    Reader reader(display.Canvas()->window());
    ASSERT_TRUE(reader.Press("English"));
    Pass(0.1);
    // Pressing a language must not store it yet. The setting still has the number that the fixture
    // wrote.
    EXPECT_EQ(stored(), int(GetParam().type));
    confirm.Click();
    Pass(0.5);
    EXPECT_EQ(stored(), int(Tavo::LanguageType::English));
    EXPECT_TRUE(screens.IsPanelShow(ScreenIds::SecondaryConfirmationUI)) << "the player must read that the game closes";
}

// The name becomes part of the test's name, for which googletest takes only letters, digits and
// underscores.
INSTANTIATE_TEST_SUITE_P(Tongues, LanguagesTest, testing::Values(longTongue, thaiTongue),
                         [](const auto& tongue) { return tongue.param.name; });

class FrenchTest : public TongueTest {
protected:
    // Without a change function the shipped French texts are used, not made-up ones.
    FrenchTest() : TongueTest(Tongue{"french", Tavo::LanguageType::France, nullptr}) {}
};

// The colours of a first division need a second line below the table.
TEST_F(FrenchTest, AfterAMatchAllClubsOfTheLeagueAreSeen) {
    using namespace Kickvale;
    constexpr int CrownLeague = 1011, Offer = 99;
    SampleCareer career(SampleCareer::Stage::MidSeason);
    const League& league = *LeagueManager::Instance().GetDomesticLeague(CrownLeague);
    UserClubManager& clubs = *User::Instance().ClubManager;
    // An offer from a club of this league is entered by hand. It must be in the dictionary before
    // AgreeContract is called with its id.
    clubs.ContractDic[Offer] = {.Id = Offer, .Salary = 1000, .ClubId = league.Clubs.begin()->first};
    clubs.AgreeContract(Offer);
    display.Open(720, 1268); // as on a screen with 900 lines
    ScreenFrame frame;
    frame.ShowScreen(ScreenIds::FullScreenLeagueRankUI, LeagueRankProperties{CrownLeague});
    Pass(0.5);
    display.Draw(); // places the legend
    Pass(0.5);
    View table(*frame.GetScreenById(ScreenIds::FullScreenLeagueRankUI), "table");
    EXPECT_FALSE(table.Item()->property("isLong").toBool()) << "it has to be scrolled";
}

// Most coaches reach it in their last ten years.
TEST_F(FrenchTest, TheHighestPayStaysOnItsCard) {
    using namespace Kickvale;
    SampleCareer career(SampleCareer::Stage::MidSeason, PlayModelType::Coach);
    // Set before the screen opens, so that the pay is there when the profile is filled.
    CoachUser::Instance().SetSalary(CoachConst::MAX_SALARY);
    ScreenFrame frame;
    frame.ShowScreen(ScreenIds::CoachUserUI, {});
    Pass(0.5);
    display.Draw(); // places the pay beside its date
    const ScreenBase& profile = *frame.GetScreenById(ScreenIds::CoachUserUI);
    // The two sit in different parents, so their right edges are compared in scene coordinates.
    // For a Qt text, boundingRect covers the text as laid out, which may be wider than the item,
    // while the name gives the width of its item as the limit.
    const QQuickItem *pay = View(profile, "desk/weeklySalaryText").Item(), *name = View(profile, "desk/nameText").Item();
    EXPECT_LE(pay->mapToScene(pay->boundingRect().topRight()).x(), name->mapToScene({name->width(), 0}).x());
}

// The parameters are the tongue, the stage, the play mode and the country.
class RoomTest : public TongueTest,
                 public testing::WithParamInterface<std::tuple<Tongue, SampleCareer::Stage, int, int>> {
protected:
    RoomTest() : TongueTest(std::get<0>(GetParam())) {}
};

TEST_P(RoomTest, NothingIsCutOnAnyScreen) {
    // Have narrow notes below their names, in which only the game's own languages must fit.
    const std::set<std::string_view> narrow = {"Coach/CoachTemplateUI", "Coach/CoachMarketSellPlayerUI"};
    const auto& [tongue, stage, mode, country] = GetParam();
    const bool isOwn = !tongue.change;
    SampleCareer career(stage, mode, country);
    ScreenFrame frame;
    for (const ScreenEntryBase* entry : ScreenEntryBase::All()) {
        if (!career.CanShow(*entry)) continue;
        // Gathers over all samples and choices of one entry, so a failure lists the cut texts of
        // that screen together, each once.
        std::set<std::string> cut;
        for (const auto& sample : entry->samples) {
            std::optional<std::any> properties = sample();
            if (!properties) continue;
            frame.ShowScreen(entry->id, *properties);
            Pass(entry->id.ends_with("BattleDetailUI") ? 5 : 1); // until the match is over
            QQuickItem* page = frame.GetScreenById(entry->id)->Item();
            ForEachChoice(page, [&] {
                display.Draw();
                CutIn(page, isOwn, cut);
            });
            frame.HideScreen(entry->id);
            Pass(0.5);
        }
        // These screens have still been opened and drawn. Only the check is left out, and only for
        // made-up languages.
        if (!isOwn && narrow.contains(entry->id)) continue;
        EXPECT_THAT(cut, testing::IsEmpty()) << entry->id;
    }
}

// Two made-up tongues, two stages and three modes make twelve runs, or six when KICKVALE_LANGUAGE
// picks a single tongue.
INSTANTIATE_TEST_SUITE_P(
    Tongues, RoomTest,
    testing::Combine(testing::ValuesIn(Tongues()),
                     testing::Values(SampleCareer::Stage::FirstDay, SampleCareer::Stage::MidSeason),
                     testing::Values(Kickvale::PlayModelType::Player, Kickvale::PlayModelType::Coach,
                                     Kickvale::PlayModelType::Versus),
                     testing::Values(SampleCareer::England)));

// In the ranking of his country, a footballer of China finds other columns.
INSTANTIATE_TEST_SUITE_P(China, RoomTest,
                         testing::Combine(testing::ValuesIn(Tongues()), testing::Values(SampleCareer::Stage::MidSeason),
                                          testing::Values(Kickvale::PlayModelType::Player),
                                          testing::Values(Kickvale::CountryType::China)));

// People, clubs and this game are called the same in every language.
class NamesOfTheWorld {
public:
    // Reads the name of the current career, so a SampleCareer has to exist first.
    NamesOfTheWorld() {
        using namespace Kickvale;
        Add("Kickvale KICKVALE English Cobblestone");
        Add("delete service THAT COMPUTER"); // typed in every language
        Add(CareerPort::Current().Name() + " II");
        AddAll<PlayerConfigTable>(&PlayerConfig::name_en);
        AddAll<CoachConfigTable>(&CoachConfig::name_en);
        AddAll<ClubConfigTable>(&ClubConfig::name_en);
        AddAll<NameENConfigTable>(&NameENConfig::lastName);
        AddAll<ClubNameENConfigTable>(&ClubNameENConfig::lastName);
        AddAll<WorldCupPlayerConfigTable>(&WorldCupPlayerConfig::name_en);
        AddAll<WorldCupCoachConfigTable>(&WorldCupCoachConfig::name_en);
        // ClubName is a function, whereas AddAll takes pointers to data members.
        for (const VersusNpcClubConfig& club : ConfigList<VersusNpcClubConfigTable>()) Add(club.ClubName());
    }

    // What is written in Latin letters and is none of these names.
    std::set<std::string> OthersIn(const QString& text) const {
        std::set<std::string> others;
        // Case matters. Add puts in each word as written and in capitals, so after "English" also
        // "ENGLISH" is known, but "english" is not.
        for (const QString& word : WordsOf(text))
            if (!_words.contains(word)) others.insert(word.toStdString());
        return others;
    }

private:
    static QStringList WordsOf(QString text) {
        // Accented letters belong to the Latin script and do not split a word, but digits, signs
        // and other scripts do. From "Day 3: 2.5M" come "Day" and "M", and the single letter is
        // then dropped, as are empty pieces.
        static const QRegularExpression kept("<[^>]*>|&\\w+;|\\S*/\\S*|[0-9a-f-]{32,}"),
            noLetter("[^\\p{Latin}]+"); // tags, paths and ids
        QStringList words = text.replace(kept, " ").split(noLetter);
        words.removeIf([](const QString& word) { return word.size() < 2; }); // "A" is a group, "2.5M" a sum
        return words;
    }
    void Add(const std::string& name) {
        for (const QString& word : WordsOf(QString::fromStdString(name))) _words << word << word.toUpper(); // on a shirt
    }
    template <class Table, class Member>
    void AddAll(Member name) {
        for (const auto& row : Kickvale::ConfigList<Table>()) Add(row.*name);
    }

    QSet<QString> _words;
};

// Runs in the Thai tongue whatever KICKVALE_LANGUAGE says, because the check rests on translated
// words having no Latin letters. The parameter is the play mode.
class EnglishTest : public TongueTest, public testing::WithParamInterface<int> {
protected:
    EnglishTest() : TongueTest(thaiTongue) {}

    static void Read(QQuickItem* item, const NamesOfTheWorld& names, std::set<std::string>& english) {
        if (!item->isVisible()) return;
        // This font draws a symbol for a name written in Latin letters, which would look like an
        // English word.
        bool isSymbol = item->property("font").value<QFont>().family() == "Material Icons";
        if (item->inherits("QQuickText") && !isSymbol) english.merge(names.OthersIn(item->property("text").toString()));
        // A button's label is checked in addition to the texts inside it, since it is a property
        // of its own.
        if (item->inherits("engine::ButtonItem")) english.merge(names.OthersIn(item->property("label").toString()));
        for (QQuickItem* child : item->childItems()) Read(child, names, english);
    }
};

// All translated texts have Thai letters here, so a Latin word that is no name has no translation.
TEST_P(EnglishTest, IsLeftOnNoScreen) {
    // Their samples bring English sentences or other players' names with them.
    const std::set<std::string_view> quoting = {"GalleryUI",
                                                "TipsUI",
                                                "SecondaryConfirmationUI",
                                                "ClubTargetUI",
                                                "RecruitUI",
                                                "ClubTargetResultUI",
                                                "WorldHonorNoticeUI",
                                                "Coach/CoachTemplateUI",
                                                "RankingListUI",
                                                "Versus/VersusRankListUI",
                                                "Versus/VersusScrollTextTipUI"};
    SampleCareer career(SampleCareer::Stage::MidSeason, GetParam());
    // Built after the career, whose name it takes in.
    NamesOfTheWorld names;
    ScreenFrame frame;
    for (const ScreenEntryBase* entry : ScreenEntryBase::All()) {
        if (!career.CanShow(*entry) || entry->LiesIn("ui/makers") || quoting.contains(entry->id)) continue;
        for (const auto& sample : entry->samples) {
            std::optional<std::any> properties = sample();
            if (!properties) continue;
            frame.ShowScreen(entry->id, *properties);
            Pass(1);
            // Starts empty for each sample, unlike in RoomTest, so every failing sample is
            // reported by itself.
            std::set<std::string> english;
            Read(frame.GetScreenById(entry->id)->Item(), names, english);
            EXPECT_THAT(english, testing::IsEmpty())
                << entry->id << " shows English words that are neither translated nor names from the tables";
            frame.HideScreen(entry->id);
            Pass(0.5);
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Careers, EnglishTest,
                         testing::Values(Kickvale::PlayModelType::Player, Kickvale::PlayModelType::Coach,
                                         Kickvale::PlayModelType::Versus));

} // namespace
