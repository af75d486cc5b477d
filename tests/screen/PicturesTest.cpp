/*
 * Paints pictures by path and judges them by their pixels: whether a path is known, how far two
 * pictures differ, and which size comes back. The paths come from a table of folders and a
 * generated list of clubs, and most comparisons lay the picture on a plain ground first. The
 * picture code keeps a callback, a flag and facts outside the fixture, so each test registers its
 * own callback and clears all three afterwards. Paths that cannot be painted arrive through that
 * callback in a list which several tests compare exactly.
 */
#include "screen/pictures/Pictures.h"

#include "data/constants/MessageType.h"
#include "screen/pictures/Facts.h"
#include "screen/pictures/PictureProvider.h"
#include "screen/pictures/Unknown.h"

#include <QGuiApplication>
#include <QPainter>
#include <mutex>
#include <thread>

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class PicturesTest : public testing::Test {
protected:
    // Qt allows one application object per process, so an existing one is used as it is.
    // QGuiApplication keeps references to count and arguments for its whole life, which is why
    // they are static.
    static void SetUpTestSuite() {
        static int count = 1;
        static char name[] = "test";
        static char* arguments[] = {name, nullptr};
        if (!qApp) application = std::make_unique<QGuiApplication>(count, arguments);
    }

    // Destroys only an application created above; if there was one before, the pointer is empty
    // and nothing happens.
    static void TearDownTestSuite() { application.reset(); }

    void SetUp() override {
        pictures::OnUnknown([this](const QString& what) {
            // Pictures can be painted from several threads, and the callback runs wherever the
            // painting does.
            std::lock_guard lock(_mutex);
            unknown.push_back(what.toStdString());
        });
    }

    void TearDown() override {
        // The callback holds a pointer to this fixture and must be gone before the fixture is.
        // Flag and facts would otherwise leak into the next test.
        pictures::OnUnknown({});
        pictures::ShowUnknown(false);
        pictures::SetFacts({});
    }

    static inline std::unique_ptr<QGuiApplication> application;
    std::vector<std::string> unknown;

private:
    std::mutex _mutex;
};

// Builds the 432 club numbers. Country, division and club are packed as decimal digits: 103, 2 and
// 7 give 103207. Dividing by 100 therefore leaves the league, which the badge test relies on.
std::vector<int> Clubs() {
    std::vector<int> clubs;
    for (int country = 101; country <= 105; ++country)
        for (int division = 1; division <= 3; ++division)
            for (int club = 1; club <= 20; ++club) clubs.push_back(country * 1000 + division * 100 + club);
    // These countries have one division of three clubs each, such as 106101 to 106103.
    for (int country = 106; country <= 109; ++country)
        for (int club = 1; club <= 3; ++club) clubs.push_back(country * 1000 + 100 + club);
    for (int club = 1; club <= 20; ++club) clubs.push_back(110000 + club);
    for (int grade = 1; grade <= 5; ++grade) // the computer's clubs
        for (int club = 1; club <= 20; ++club) clubs.push_back(111000 + grade * 100 + club);
    return clubs;
}

struct Folder {
    // Numbers and names are appended directly, so a path may end in the middle of a file name:
    // "Sprites/Battle/goal_" with 1 to 5 gives goal_1 to goal_5.
    const char* path;
    // Both ends are included, so {3, 3} stands for one picture.
    std::vector<std::pair<int, int>> numbers; // from, to
    std::vector<const char*> names;
};

// All pictures that tables, rules and layouts use.
const std::vector<Folder> folders = {
    {"Sprites/ClubIcon/", {{0, 0}}, {}},
    {"Sprites/ClubShirt/", {{101101, 101104}}, {}},
    {"Sprites/NationalTeamIcon/",
     {{1001, 1040}, {2001, 2010}, {3001, 3020}, {4001, 4020}, {5001, 5010}, {6001, 6003}},
     {}},
    {"Sprites/NationalShirt/", {{1001, 1002}}, {}},
    {"Sprites/NationalFlag/", {{1, 5}, {101, 105}, {1000168, 1000168}}, {"FR", "NL", "KR", "GB-SCT"}},
    {"Sprites/ClubGround/", {}, {"105310-3-12", "101204-1-6"}},
    {"Sprites/NationalGround/", {}, {"1002-3-7"}},
    {"Sprites/Portrait/", {{1, 60}, {101, 160}, {100000001, 100000003}}, {}},
    {"Sprites/Face/", {{10110101, 10110103}}, {"10110101/Sprites/ClubIcon/101101", "7/Sprites/NationalTeamIcon/1001"}},
    {"Sprites/Bust/", {{3, 3}}, {"3/Sprites/ClubIcon/101101"}},
    {"Sprites/Colours/end/", {}, {"80/Sprites/ClubIcon/101101", "0/Sprites/NationalTeamIcon/1001"}},
    {"Sprites/Colours/start/", {}, {"80/Sprites/ClubIcon/101101"}},
    {"Sprites/CoachFace/", {{1, 3}}, {"1/Sprites/ClubIcon/101101"}},
    {"Sprites/Speaker/", {{1, 1}}, {"agent", "doctor", "board", "lawyer", "coach", "1/Sprites/ClubIcon/101101"}},
    {"Sprites/PositionIcon/", {{1, 13}}, {}},
    {"Sprites/FormationIcon/", {{1, 10}}, {}},
    {"Sprites/PlayerStatus/", {{1, 5}}, {}},
    {"Sprites/SkillIcon/", {{1, 37}}, {"Plus", "shooting"}},
    {"Sprites/MessageIcon/", {{1, Kickvale::MessageType::LAST}}, {}},
    {"Sprites/Medicine/", {{1, 3}}, {}},
    {"Sprites/PersonalTrainer/", {{1, 12}}, {"Plus"}},
    {"Sprites/PersonalTrainer/IconBack/", {{1, 6}}, {}},
    {"Sprites/PersonalTrainer/Background/", {{1, 6}}, {}},
    {"Sprites/Object/",
     {},
     {"ball", "boot", "whistle", "board", "phone", "target", "miss", "television", "star", "crown", "shirt", "globe",
      "shield", "glove"}},
    {"Sprites/HonorIcon/",
     {{1, 7}, {13, 14}, {101, 107}, {201, 201}, {1001, 1005}, {2001, 2006}},
     {"title_1_en", "title_1005_en", "title_2"}},
    {"Sprites/AchievementIcon/", {}, {"101_star", "301_language"}},
    {"Sprites/GameEventIcon/", {}, {"interview", "scout"}},
    {"Sprites/Splash/",
     {},
     {"season", "winter_break", "world_cup", "continental", "knockout", "shop", "no_call", "target_missed"}},
    {"Sprites/Sticker/", {}, {"season", "knockout"}},
    {"Sprites/Background/",
     {},
     {"pitch", "stadium", "training", "locker_room", "office", "press", "city", "home", "clinic", "beach", "winter",
      "stage", "journey", "league", "continental", "world_cup", "versus"}},
    {"Sprites/Horizon/", {}, {"stadium", "stage"}},
    {"Sprites/LeagueIcon/",
     {{1011, 1013}, {1021, 1023}, {1031, 1033}, {1041, 1043}, {1051, 1053}, {2001, 2001}, {3001, 3001}, {9001, 9001}},
     {}},
    {"Sprites/Battle/goal_", {{1, 5}}, {}},
    {"Sprites/Battle/", {}, {"yellow", "red"}},
    {"Sprites/VersusImg/img_", {{392, 395}}, {}},
    {"Sprites/Dropdown/Dropdown", {{0, 1}}, {}},
    {"Sprites/Mark/", {}, {"medal_1", "medal_2", "medal_3", "captain", "diamond", "led", "ball"}},
};

// Spells out the table, for each folder first the numbers and then the names. A picture added to
// the table is thereby covered by all tests that walk through this list.
std::vector<QString> AllPaths() {
    std::vector<QString> paths;
    for (const Folder& folder : folders) {
        for (auto [from, to] : folder.numbers)
            for (int number = from; number <= to; ++number) paths.push_back(folder.path + QString::number(number));
        for (const char* name : folder.names) paths.push_back(QString(folder.path) + name);
    }
    return paths;
}

// The picture on a background of this colour.
QImage Shown(const QString& path, int size, QColor ground = QColor(120, 130, 125)) {
    // The format has no alpha, so transparent parts take on the ground colour and two results can
    // be compared channel by channel. The temporary painter ends with its statement, before the
    // image is returned.
    QImage image(size, size, QImage::Format_RGB32);
    image.fill(ground);
    QPainter(&image).drawImage(0, 0, pictures::Paint(path, {size, size}));
    return image;
}

// The average difference between two pictures, from 0 to 255.
double Distance(const QImage& one, const QImage& other) {
    // Averages over three channels and all pixels: a difference of 30 in red alone gives 10. Both
    // pictures must have the same size, because the loops follow the first, and must not be empty.
    double sum = 0;
    for (int y = 0; y < one.height(); ++y)
        for (int x = 0; x < one.width(); ++x) {
            QRgb a = one.pixel(x, y), b = other.pixel(x, y);
            sum += std::abs(qRed(a) - qRed(b)) + std::abs(qGreen(a) - qGreen(b)) + std::abs(qBlue(a) - qBlue(b));
        }
    return sum / 3 / one.width() / one.height();
}

TEST_F(PicturesTest, EveryPathThatTheGameAsksForIsPaintedWithSignsThatTheFontsHave) {
    std::vector<QString> paths = AllPaths();
    for (int club : Clubs()) paths.push_back("Sprites/ClubIcon/" + QString::number(club));
    for (const QString& path : paths) {
        EXPECT_TRUE(pictures::Knows(path)) << path.toStdString();
        // An unknown path leaves the bare ground, so this demands that something visible was
        // painted.
        EXPECT_GT(Distance(Shown(path, 48), Shown("nothing", 48)), 2) << path.toStdString();
    }
    // "nothing" was painted in every round but is reported once. Any other entry means that a path
    // from the list could not be painted properly.
    EXPECT_THAT(unknown, ElementsAre("nothing"));
}

TEST_F(PicturesTest, BadgesCanBeToldApartInAListAndMostOfAllInsideALeague) {
    std::vector<int> clubs = Clubs();
    std::vector<QImage> badges;
    // Each badge is painted once beforehand, as the loops below compare 93,096 pairs.
    for (int club : clubs) badges.push_back(Shown("Sprites/ClubIcon/" + QString::number(club), 32));
    for (size_t i = 0; i < clubs.size(); ++i)
        for (size_t k = i + 1; k < clubs.size(); ++k) {
            // 101101 and 101102 both give 1011 and need a distance above 20; 101101 and 101201
            // give 1011 and 1012, where more than 10 is enough.
            double least = clubs[i] / 100 == clubs[k] / 100 ? 20 : 10;
            EXPECT_GT(Distance(badges[i], badges[k]), least) << clubs[i] << " and " << clubs[k];
        }
}

TEST_F(PicturesTest, AFootballerKeepsHisFaceWhenHeChangesHisShirt) {
    auto paint = [](int man, int club) {
        return Shown(QString("Sprites/Face/%1/Sprites/ClubIcon/%2").arg(man).arg(club), 64);
    };
    // The face covers rows 0 to 47 and the shirt rows 56 to 61. The rows between belong to
    // neither, so the border may change with the shirt.
    const QRect face(8, 0, 48, 48), shirt(0, 56, 64, 6);
    QImage before = paint(10110103, 101101), after = paint(10110103, 101104), other = paint(10110104, 101101);
    // Exact equality, not a small distance: no pixel of the face area may depend on the club.
    EXPECT_EQ(before.copy(face), after.copy(face));
    EXPECT_GT(Distance(before.copy(shirt), after.copy(shirt)), 20);
    EXPECT_GT(Distance(before.copy(face), other.copy(face)), 20);
}

TEST_F(PicturesTest, AnySizeAndAnyPathIsSafe) {
    // Several entries lie just past a valid one, such as formation 11 after 10 or goal_6 after
    // goal_5. Others have a number too large for 32 bits, a missing part or trailing characters.
    const char* silly[] = {"",
                           "/",
                           "Sprites",
                           "Sprites/ClubIcon/",
                           "Sprites/ClubIcon/-5",
                           "Sprites/ClubIcon/99999999999999",
                           "Sprites/ClubIcon/101101/",
                           "Sprites/FormationIcon/11",
                           "Sprites/Face/",
                           "Sprites/Face/-1",
                           "Sprites/Face/10110101x",
                           "Sprites/CoachFace/2147483647",
                           "Sprites/Colours/end/80/Sprites/Lost",
                           "Sprites/Colours/end/80",
                           "Sprites/Battle/goal_6",
                           "Sprites/HonorIcon/title_x_en",
                           "Sprites/GameEventIcon/event_",
                           "Sprites/HonorIcon/title_",
                           "Materials/Grey/",
                           "../../etc/passwd",
                           "\u00e4\U0001F600"};
    for (const char* path : silly) {
        EXPECT_FALSE(pictures::Knows(path)) << path;
        // Even an unknown path yields an image of the requested size, so callers need not handle
        // an empty one.
        EXPECT_EQ(pictures::Paint(path, {20, 10}).size(), QSize(20, 10)) << path;
    }
    // Knows and Paint both saw each path, yet one report per path is expected.
    EXPECT_EQ(unknown.size(), std::size(silly));
    std::vector<QString> paths = AllPaths();
    for (const QString& path : paths)
        ASSERT_EQ(pictures::Paint(path, {1, 1}).size(), QSize(1, 1)) << path.toStdString();
    // A picture of this size has 262,144 pixels, so only every ninth path is painted large.
    for (size_t i = 0; i < paths.size(); i += 9)
        ASSERT_EQ(pictures::Paint(paths[i], {512, 512}).size(), QSize(512, 512));
    // The height is cut to 4096, and a negative width still gives a real image, since a null image
    // would have height 0.
    EXPECT_EQ(pictures::Paint("Sprites/ClubIcon/2147483647", {-3, 1000000}).height(), 4096);
}

TEST_F(PicturesTest, AMissingWidthFollowsFromTheHeight) {
    PictureProvider provider;
    QSize size;
    // A width of 0 means that it is open: 96 high gives 72 wide, a ratio of 3 to 4. Without any
    // size the picture's own default is used, as the second request shows.
    provider.requestImage("Sprites/Battle/yellow", &size, {0, 96});
    EXPECT_EQ(size, QSize(72, 96));
    provider.requestImage("Sprites/PositionIcon/3", &size, {});
    EXPECT_EQ(size, QSize(80, 80));
}

TEST_F(PicturesTest, UnknownPicturesAreVisibleOnlyOnRequest) {
    // A pixel value of 0 is fully transparent, so by default an unknown picture leaves no trace on
    // the screen.
    EXPECT_EQ(pictures::Paint("Sprites/Lost/1", {8, 8}).pixel(4, 4), 0u);
    pictures::ShowUnknown(true);
    EXPECT_NE(pictures::Paint("Sprites/Lost/1", {8, 8}).pixel(4, 4), 0u);
    EXPECT_THAT(unknown, ElementsAre("Sprites/Lost/1"));
}

TEST_F(PicturesTest, LetteredPicturesExistInEnglishOnlySoThatOtherLanguagesFallBackToThem) {
    EXPECT_TRUE(pictures::Knows("Sprites/HonorIcon/title_1_en"));
    EXPECT_FALSE(pictures::Knows("Sprites/HonorIcon/title_1_kr"));
}

TEST_F(PicturesTest, FormationsAndNationsFollowTheTables) {
    // Both must be painted before SetFacts, as they are the state to compare with.
    QImage formation = Shown("Sprites/FormationIcon/1", 64), team = Shown("Sprites/NationalTeamIcon/1001", 64);
    // Gives formation 1 two new spots, adds formation 12 and ties team 1001 to a flag code. The
    // same paths must then look different, so a picture remembered from before the call would fail
    // here.
    pictures::SetFacts({{{1, {{0.5, 0.1}, {0.1, 0.9}}}, {12, {{0.5, 0.5}}}}, {{1001, "FR"}}});
    EXPECT_GT(Distance(formation, Shown("Sprites/FormationIcon/1", 64)), 3);
    EXPECT_GT(Distance(team, Shown("Sprites/NationalTeamIcon/1001", 64)), 10);
    EXPECT_TRUE(pictures::Knows("Sprites/FormationIcon/12"));
    EXPECT_THAT(unknown, IsEmpty());
}

TEST_F(PicturesTest, ThreadsPaintTheSameAsOne) {
    const char* paths[] = {"Sprites/ClubIcon/103107", "Sprites/Portrait/77", "Sprites/HonorIcon/7",
                           "Sprites/GameEventIcon/rain"};
    std::vector<QImage> alone;
    // Painted by one thread first, as the reference that the others only read.
    for (const char* path : paths) alone.push_back(pictures::Paint(path, {90, 90}));
    std::atomic<int> wrong = 0;
    std::vector<std::thread> threads;
    // Six threads with twenty rounds of four pictures make 480 paintings, so the same path is
    // often painted by several at once.
    for (int i = 0; i < 6; ++i)
        threads.emplace_back([&] {
            for (int round = 0; round < 20; ++round)
                for (size_t k = 0; k < std::size(paths); ++k)
                    if (pictures::Paint(paths[k], {90, 90}) != alone[k]) ++wrong;
        });
    // The threads use local variables by reference, so all must have ended before the count is
    // read and the variables go.
    for (std::thread& thread : threads) thread.join();
    EXPECT_EQ(wrong, 0);
}

} // namespace
