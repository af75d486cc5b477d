/*
 * Plays the screens between two matches as a player would, pressing buttons by their texts, then
 * checks what the screen shows and what the career's data became. The fixture supplies a career in
 * mid-season, opens screens through the UIController and lets some time pass after each press, so
 * that a check sees the settled screen. The counter next rises with every ShowNextBattleEndUI
 * event; it tells whether a screen has handed control on, and that it did so once. The managers
 * are shared singletons, so a test sets the money, lists or records it depends on before it opens
 * a screen.
 */
#include "data/constants/IAPConst.h"
#include "tests/FullWallet.h"
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "career/achievements/AchievementManager.h"
#include "career/achievements/AchievementService.h"
#include "career/results/ScreenProperties.h"
#include "data/common/GameTime.h"
#include "data/common/PlayModel.h"
#include "data/common/ScreenProperties.h"
#include "data/common/TimeStamp.h"
#include "data/constants/EventConfig.h"
#include "data/constants/HonorId.h"
#include "data/constants/ScreenIds.h"
#include "persistence/RecordManager.h"
#include "platform/account/AccountServiceManager.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "player/training/UserTrainManager.h"
#include "screen/HeldPress.h"
#include "shell/GameManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/modes/CareerEnd.h"
#include "ui/widgets/LeagueLines.h"
#include "ui/widgets/Shirt.h"

#include <QKeyEvent>

using namespace Kickvale;
using testing::AnyOf;
using testing::Contains;
using testing::Not;

namespace {

// What happens to a footballer between his matches. The tests press buttons by their texts.
class LifeTest : public StageTest {
protected:
    LifeTest() {
        UIController::Instance();
        // The listener captures this and is a member, so it ends with the fixture and cannot count
        // into a dead test.
        events.On(EventConfig::ShowNextBattleEndUI, [this] { ++next; });
    }

    // Half a second lets the screen open before a test reads or presses. Screens that need longer
    // get a further Pass in the test.
    void Open(std::string_view id, std::any properties = {}) {
        UIController::Instance().OpenPanel(id, properties);
        Pass(0.5);
    }
    // Takes a concrete properties type and moves it on, where Open passes a std::any that may be
    // empty.
    template <class P>
    void OpenWith(std::string_view id, P properties) {
        UIController::Instance().OpenPanel(id, std::move(properties));
        Pass(0.5);
    }
    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }
    // For presses that must succeed. A failure prints the texts on the screen and the test goes
    // on. Where a press may or must be refused, the tests call reader.Press themselves and look at
    // its result, or ignore it.
    void Press(const std::string& name) {
        EXPECT_TRUE(reader.Press(name)) << name << " cannot be pressed; on the screen: "
                                        << testing::PrintToString(reader.Texts());
        Pass(0.5);
    }
    // Sends the key to the window, not to an item, so the focus decides who gets it. sendEvent
    // delivers at once and does not take ownership, so both events can live on the stack.
    void PressKey(Qt::Key key) {
        QKeyEvent down(QEvent::KeyPress, key, Qt::NoModifier);
        QKeyEvent up(QEvent::KeyRelease, key, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &down);
        QCoreApplication::sendEvent(display.Canvas()->window(), &up);
        Pass(0.3);
    }
    static User& Me() { return User::Instance(); }
    static UserModel& Body() { return *User::Instance().Model; }

    // Some of this is saved for all careers, so each test deletes its saves.
    struct OwnSaves {
        // As the first member, saves is destroyed last. The storage is therefore cleared after the
        // career and the listeners are gone, and nothing they might write on their way out
        // survives.
        ~OwnSaves() { RecordLogic::ClearAllStorage(); }
    } saves;
    SampleCareer career{SampleCareer::Stage::MidSeason};
    Tavo::EventListeners events;
    int next = 0;
    // Reads the same window to which PressKey sends its keys.
    Reader reader{display.Canvas()->window()};
};

// The first word is dropped, unless only a numeral would be left: "Ada Brook II" gives "Brook II",
// but "Ada IV" stays whole. Particles in the middle belong to the family name, while a leading
// "De" goes like a first name. A single word stays as it is.
TEST(ShirtTest, ShowsTheFamilyNameWithItsNumeral) {
    for (auto [name, onShirt] : {std::pair("Ada Brook", "Brook"),
                                 {"Ada Brook II", "Brook II"},
                                 {"Ada IV", "Ada IV"},
                                 {"Ada Del Monte", "Del Monte"},
                                 {"Ada Van der Brook II", "Van der Brook II"},
                                 {"De Brook", "Brook"},
                                 {"Ada", "Ada"},
                                 {"小明", "小明"}})
        EXPECT_EQ(Shirt::NameOn(name), onShirt);
}

TEST_F(LifeTest, OnlyTurksHaveTurkishCapitalsOnTheirShirts) {
    // Under a Turkish locale, Qt turns i into İ. With this default, the German name shows whether
    // the capitals follow the footballer's country instead of the language of the device.
    QLocale::setDefault(QLocale(QLocale::Turkish));
    Body().SetName("Ada Reinhold");
    for (auto [country, name] : {std::pair(CountryCodeConst::Turkey, "REİNHOLD"), {CountryType::Germany, "REINHOLD"}}) {
        Body().SetCountry(country);
        OpenWith(ScreenIds::UserClubSignUI, UserClubSignProperties{GameConst::FIRST_CLUB_ID});
        engine::View shirt(*UIController::Instance().GetScreenById(ScreenIds::UserClubSignUI), "shirt");
        std::set<std::string> letters;
        // Collects the texts of all items below the shirt, so the test need not know which one
        // draws the name. Items without a text add an empty string, which does no harm to
        // Contains.
        for (const QQuickItem* part : shirt.Item()->findChildren<QQuickItem*>())
            letters.insert(part->property("text").toString().toStdString());
        EXPECT_THAT(letters, Contains(name));
    }
}

TEST_F(LifeTest, AnOperationNeedsMoneyAndHisGrandmotherNone) {
    Body().SetHurt();
    Body().Money = 0;
    Open(ScreenIds::TreatmentUI);
    // If the operation were free, the refusal below would prove nothing.
    ASSERT_GT(Me().GetOperationCost(), 0);
    EXPECT_FALSE(reader.Press("Operation")) << "he has no money for an operation";

    // Exactly the price must be enough, and the balance must then be 0.
    Body().Money = Me().GetOperationCost();
    Open(ScreenIds::TreatmentUI);
    Press("Operation");
    EXPECT_FALSE(IsOpen(ScreenIds::TreatmentUI));
    EXPECT_EQ(Body().InjuredType, InjuryType::NORMAL);
    EXPECT_EQ(Me().GetMoney(), 0);

    // His money is now 0, so each of these cures must be free. Four in a row show that the offer
    // is not used up.
    for (int injury = 0; injury < 4; ++injury) {
        Body().SetHurt();
        Open(ScreenIds::TreatmentUI);
        Press("Heal now");
        EXPECT_FALSE(IsOpen(ScreenIds::TreatmentUI));
        EXPECT_EQ(Body().InjuredType, InjuryType::NORMAL);
    }
}

// This edition has no adverts.
TEST_F(LifeTest, ANapAndEarlyTrainingCountAsWatchedAdverts) {
    GameManager::Instance();
    // The gain is measured from here, so the test does not depend on the strength with which the
    // sample career starts.
    double before = Me().GetHP();
    Open(ScreenIds::PowerRecoveryUI);
    Press("Lie down");
    EXPECT_EQ(Me().GetHP(), before + 180);
    EXPECT_FALSE(IsOpen(ScreenIds::PowerRecoveryUI));

    // The offer must be open at the start, or the check after closing the screen would mean
    // nothing.
    ASSERT_TRUE(Me().TrainManager->LosAngelesTrain.IsOpen());
    Open(ScreenIds::LosAngeles4amUI);
    Press("Close");
    EXPECT_TRUE(Me().TrainManager->LosAngelesTrain.IsOpen()) << "closing the screen must not use up the offer";
    Open(ScreenIds::LosAngeles4amUI);
    Press("Set the alarm");
    EXPECT_TRUE(Me().TrainManager->LosAngelesTrain.IsBuffEffect());
    // One for the nap and one for the alarm. Closing the training screen without accepting must
    // not count, or this would be 3.
    EXPECT_EQ(AchievementManager::Instance().AchievementDic.at(AchievementId::OnAdReward10).GetProgress(), 2);
}

TEST_F(LifeTest, AnEventIsAnsweredOnceAndItsScreenClosesWithoutAnEvent) {
    constexpr int FirstCar = 201;
    // A reference to the manager's own pointer, so the checks below see when the screen clears the
    // event.
    auto& pending = GameEventManager::Instance().UserGameEvent;
    pending = std::make_unique<UserGameEvent>(1, FirstCar);
    Body().Money = 0;
    std::vector<std::string> answers;
    // Builds the texts of the answers as the screen must show them: the description, a comma and
    // the price of the first cost.
    for (const auto* choice : pending->GetChooseList())
        answers.push_back(choice->desc() + ", " + choice->GetCostList().front()->GetPriceText());
    // The test needs one answer that he cannot pay and another that he can.
    ASSERT_GE(answers.size(), 2u);
    Open(ScreenIds::UserRandomEventUI);
    Pass(0.5); // until the screen reacts to input
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf(answers));
    EXPECT_FALSE(reader.Press(answers.front())) << "he has no money for this answer";
    PressKey(Qt::Key_Escape);
    EXPECT_TRUE(pending) << "Escape must not answer the event";
    // Escape must not hand control on either, or the event would be passed over unanswered.
    EXPECT_EQ(next, 0);
    for (int press = 0; press < 2; ++press) PressKey(Qt::Key_Return); // leads to the first answer that he can pay
    EXPECT_FALSE(pending);
    // Both presses together may hand control on only once.
    EXPECT_EQ(next, 1);

    // With no event pending, the screen closes by itself but still hands control on, so next rises
    // from 1 to 2. Otherwise whatever follows would wait for a screen that never shows.
    Open(ScreenIds::UserRandomEventUI);
    EXPECT_FALSE(IsOpen(ScreenIds::UserRandomEventUI));
    EXPECT_EQ(next, 2);
}

TEST_F(LifeTest, TheWaitBetweenSeasonsCanBeEnded) {
    // Starts a wait and returns the properties for its screen. Both use the same now, so the time
    // left begins at exactly the given seconds: 8 * 3600 is shown as 8:00:00.
    auto rest = [](int64_t seconds, int season) {
        Me().GetSeasonRest().SeasonEndRoundId = season;
        int64_t now = TrustedTimePort::Now();
        Me().GetSeasonRest().SeasonCdEndTime = now + seconds;
        return SeasonCdUIProperties{now};
    };
    // With this season the wait can be ended only for diamonds; with season 1 below, ending it is
    // free.
    constexpr int NoSuchSeason = 99;
    OpenWith(ScreenIds::SeasonCdUI, rest(8 * 3600, NoSuchSeason));
    EXPECT_THAT(reader.Texts(), Contains("200")) << "ending a wait of 8 hours must cost 200 diamonds";
    EXPECT_FALSE(reader.Press("End the wait"));
    Press("Close");
    // An end time of 0 means that no wait runs. Closing the screen must leave the wait as it was.
    EXPECT_NE(Me().GetSeasonRest().SeasonCdEndTime, 0);

    OpenWith(ScreenIds::SeasonCdUI, rest(8 * 3600, 1));
    EXPECT_THAT(reader.Texts(), Not(Contains("End the wait with diamonds")));
    EXPECT_THAT(reader.Texts(), Contains(AnyOf("8:00:00", "7:59:59"))) // half a second has passed
        << "the time left must be shown also when the wait can be skipped";
    Press("End the wait");
    EXPECT_EQ(Me().GetSeasonRest().SeasonCdEndTime, 0);
    EXPECT_FALSE(IsOpen(ScreenIds::SeasonCdUI));
}

TEST_F(LifeTest, EnterLeadsThroughTheBoardsTalk) {
    for (int target : {1, 41}) {
        // The counter is set back, so each talk is checked for handing on exactly once.
        next = 0;
        OpenWith(ScreenIds::ClubTargetUI, ClubTargetProperties{target, "Win the league"});
        int presses = 0;
        // The limit of 20 keeps a talk that never closes from hanging the test. The check below is
        // stricter and allows 8 presses.
        while (IsOpen(ScreenIds::ClubTargetUI) && presses < 20) {
            PressKey(Qt::Key_Return);
            ++presses;
        }
        EXPECT_LE(presses, 8);
        EXPECT_EQ(next, 1);
        Pass(0.5);
    }
}

// As while no service runs: what he buys may still be paid.
TEST_F(LifeTest, UnknownDiamondsAreNotShownAsNone) {
    // After this the amount is unknown, which the shop shows as a dash. A known amount of 0 is
    // shown as 0.
    DiamondServiceManager::Instance().ResetLocalDiamond();
    Open(ScreenIds::ShopUI);
    EXPECT_THAT(reader.Texts(), Contains("Your diamonds: –"));
    // The shop is not opened again, so the open page itself must follow the change.
    DiamondServiceManager::Instance().SetDiamond(0); // the service runs again
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), Contains("Your diamonds: 0"));
}

TEST_F(LifeTest, APurchaseIsDeliveredAndNoOtherBeginsMeanwhile) {
    // Counts what is spent as soon as a payment begins, but delivers only when told. This lets the
    // test act while a payment is still pending.
    FullWallet wallet;
    // Without this, a potion left from the sample career could make HasExpBuff true before the
    // delivery.
    Body().ExperienceBuffCount = 0;
    Open(ScreenIds::ShopUI);
    Press("Buy large potion: 400");
    EXPECT_EQ(wallet.spent, 0) << "he must be asked before he pays";
    Press("Yes");
    EXPECT_FALSE(Me().HasExpBuff()) << "the potion must not arrive before it is paid";
    // The button can still be pressed, but must start no second payment: spent stays at 400 and
    // does not become 480.
    Press("Buy small potion: 80"); // would replace the large one
    wallet.Deliver();
    Pass(0.5);
    EXPECT_EQ(wallet.spent, 400);
    EXPECT_EQ(Me().GetExpBuff(), ExpMedicineType::High);
    EXPECT_THAT(reader.Texts(), Contains("More large potion: 400"));
    Press("Close");

    // The list hands out constant skills. The cast lets the test finish one directly instead of
    // waiting for the training.
    SkillTrain& skill = const_cast<SkillTrain&>(*Me().TrainManager->GetSortedSkills().front());
    skill.State = UserSkillState::COMPLETE;
    // The last number is the experience gained. Doubled, 500 must appear as "+1,000 experience" on
    // the next screen.
    OpenWith(ScreenIds::SkillCompleteUI, SkillCompleteProperties{skill.Id, 10, 12, 500});
    Press("Double the experience for diamonds");
    // Tries every way out while the payment is pending. The results are ignored, because a button
    // may refuse the press or take it without effect.
    for (const char* button : {"Double the experience for diamonds", "Well done", "Close"}) reader.Press(button);
    PressKey(Qt::Key_Escape);
    EXPECT_TRUE(IsOpen(ScreenIds::SkillCompleteUI)) << "the screen must stay open until the payment is answered";
    // The 400 for the potion and 30 for the doubling. A second payment would make it 460.
    EXPECT_EQ(wallet.spent, 430);
    wallet.Deliver();
    Pass(0.5);
    EXPECT_TRUE(IsOpen(ScreenIds::SkillCompleteDoubleUI) && !IsOpen(ScreenIds::SkillCompleteUI));
    EXPECT_THAT(reader.Texts(), Contains("+1,000 experience"));
    // The screen with the doubled experience still has to be read, so control is handed on only
    // when that one closes.
    EXPECT_EQ(next, 0);
    Press("Well done");
    EXPECT_EQ(next, 1);
}

TEST_F(LifeTest, HonoursAreShownOneByOneAndTheNextListBeginsAtItsStart) {
    constexpr int NoSuchHonour = 99'999;
    // The unknown honour in the middle must be left out of the count as well: three ids give "1 /
    // 2".
    HonorProperties won{{HonorId::WORLD_PLAYER, NoSuchHonour, HonorId::CHAMPIONS_LEAGUE_CHAMPION}};
    // The date decides the years shown: in January 2027 the best player is that of 2026, while the
    // cup counts for 2027.
    GameTime::SetTime(TimeStamp::GetUnixTime("20270112"));
    OpenWith(ScreenIds::HonorGetUI, won);
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"1 / 2", "Sam Calloway · 2026"}))
        << "he was the best of the last year";
    Press("Continue");
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"2 / 2", "Sam Calloway · 2027"}));
    // Closes the screen at the second honour. When it opens again it must begin at the first, not
    // where it was left.
    Tavo::EventManager::Dispatch(EventConfig::UICloseAll);
    Pass(0.5);

    OpenWith(ScreenIds::HonorGetUI, won);
    EXPECT_THAT(reader.Texts(), Contains("1 / 2"));
    // Both presses come without a pause between them. If both counted, the second honour would be
    // skipped and the screen would close.
    reader.Press("Continue");
    reader.Press("Continue"); // a second, hasty press skips nothing
    Pass(0.1);
    EXPECT_THAT(reader.Texts(), Contains("2 / 2"));
    EXPECT_EQ(next, 0);
    Press("Continue");
    Pass(0.5);
    EXPECT_FALSE(IsOpen(ScreenIds::HonorGetUI));
    EXPECT_EQ(next, 1);
}

TEST_F(LifeTest, AchievementsAreAnnouncedOneByOneAndForgottenWhenSeen) {
    AchievementManager& book = AchievementManager::Instance();
    book.PopList = {AchievementId::MVP, AchievementId::Money};
    Open(ScreenIds::AchievementPopUI);
    // The first announcement has left the list as soon as it is shown, so the list holds only what
    // is still to come.
    EXPECT_EQ(book.PopList.size(), 1u);
    Pass(3.5);
    EXPECT_TRUE(book.PopList.empty());
    EXPECT_TRUE(IsOpen(ScreenIds::AchievementPopUI));
    while (!UIController::Instance().GetScreenById(ScreenIds::AchievementPopUI)->IsLeaving()) Pass(0.02);
    // A sum large enough to earn the achievement, reported just while the screen is on its way
    // out. The list must be emptied all the same.
    book.Check(AchievementId::Money, Tavo::EventArgs(1e12));
    Pass(0.7);
    EXPECT_TRUE(book.PopList.empty()) << "an achievement that comes while the screen closes must be shown too";
    book.PauseAnnouncements(); // as when a match begins
    Pass(1);
    EXPECT_FALSE(IsOpen(ScreenIds::AchievementPopUI));
    EXPECT_EQ(book.PopList.size(), 1u) << "an interrupted announcement must be kept for later";
    book.ResumeAnnouncements();
    Pass(1);
    EXPECT_TRUE(book.PopList.empty() && IsOpen(ScreenIds::AchievementPopUI)) << "it must be announced again";
    // With the second before, he has had 1.7 seconds to read it. That counts as read, so the pause
    // below must not put it back.
    Pass(0.7);
    book.PauseAnnouncements();
    Pass(1);
    EXPECT_TRUE(book.PopList.empty() && !IsOpen(ScreenIds::AchievementPopUI))
        << "an announcement that he has read must not be kept";
    book.PopList = {AchievementId::MVP};
    // The number left after each interruption: the first puts the announcement back, the second
    // drops it. Otherwise hasty play would repeat it week after week.
    for (size_t left : {1u, 0u}) { // the player goes on at once in both weeks
        book.ResumeAnnouncements();
        Pass(0.5);
        book.PauseAnnouncements();
        Pass(1);
        EXPECT_EQ(book.PopList.size(), left) << "an interrupted announcement must be repeated only once";
    }
    book.PopList = {AchievementId::MVP};
    // Stands for a button held down. Announcements are still paused from the loop above, so
    // resuming them is what would start one.
    engine::HeldPress::BeginByKey();
    Pass(0.6);
    book.ResumeAnnouncements();
    Pass(1);
    EXPECT_EQ(book.PopList.size(), 1u) << "nothing must be announced while he holds a button";
    engine::HeldPress::End();
    Pass(1);
    EXPECT_TRUE(book.PopList.empty());

    Open(ScreenIds::AchievementUI);
    std::string first = book.AchievementDic.begin()->second.Cfg->Name();
    EXPECT_THAT(reader.Texts(), Contains(first));
    std::vector<std::string> texts = reader.Texts();
    // The heading goes on with a count, so it is found by its beginning and pressed by its full
    // text.
    auto head = std::ranges::find_if(texts, [](const auto& text) { return text.starts_with("Highlights ("); });
    ASSERT_NE(head, texts.end());
    Press(*head);
    EXPECT_THAT(reader.Texts(), Not(Contains(first))) << "a press on the heading must hide its achievements";
    Press("Close");
    // Looking at the page takes the mark of being new from the achievements. Progress made after
    // this is therefore the only news when the page opens again.
    EXPECT_FALSE(book.HasNew());

    AchievementData& far = book.AchievementDic.at(AchievementId::WorldPlayerBeforeAge);
    far.AddProgress(1);
    Open(ScreenIds::AchievementUI);
    EXPECT_THAT(reader.Texts(), Contains(far.Cfg->Name())) << "the list must open where something is new";
}

TEST_F(LifeTest, AchievementsOfAnotherDeviceCountAtOnce) {
    const AchievementManager& book = AchievementManager::Instance();
    const AchievementConfig& row = *book.AchievementDic.at(AchievementId::NormalLeagueChampion).Cfg;
    // Copied before the record changes, because opening the page raises both values.
    const int points = book.Point, count = book.AchieveCountDicByType.at(row.type);
    // Writes a finished record straight into the save, past the manager, as if it came from
    // another device. The page must take it up when it opens, with its points and one more in the
    // count of its type.
    RecordManager::Instance().GetAchievementSave()[row.id] = {.id = row.id, .progress = row.target};
    Open(ScreenIds::AchievementUI);
    EXPECT_THAT(reader.Texts(), Contains(fmt::format("Points: {}", points + row.point)));
    EXPECT_THAT(reader.Texts(), Contains(testing::StartsWith(fmt::format("Highlights ({}/", count + 1))));
}

// He answers the question about his copies while the page is open.
TEST_F(LifeTest, TheAchievementsStayReadableWhenOtherRecordsTakeTheirPlace) {
    AchievementManager& book = AchievementManager::Instance();
    Open(ScreenIds::AchievementUI);
    // Loads the records again under the open page. What the page shows must come from the new
    // entries.
    book.LoadData();
    std::set<std::string> read;
    // Gathers the texts page by page, since the list is longer than the screen. Thirty pages are
    // meant to reach beyond its end; reading a page twice does no harm to a set.
    for (int page = 0; page < 30; ++page) {
        for (std::string& text : reader.Texts()) read.insert(std::move(text));
        PressKey(Qt::Key_PageDown);
    }
    for (const auto& [type, achievements] : book.AchievementListByModel[AchievementModel::Player])
        for (const AchievementData* one : achievements) EXPECT_TRUE(read.contains(one->Cfg->Name()));
}

TEST_F(LifeTest, AnAnnouncementOverAnyScreenLeavesItTheKeysAndHastyPresses) {
    AchievementManager& book = AchievementManager::Instance();
    const std::string name = book.AchievementDic.at(AchievementId::MVP).Cfg->Name();
    // The announcement may say more than the name, so part of a text is enough.
    auto isSaid = [&] { return testing::Value(reader.Said(), Contains(testing::HasSubstr(name))); };
    auto announce = [&](double seconds) {
        book.PopList = {AchievementId::MVP};
        UIController::Instance().OpenPanel(ScreenIds::AchievementPopUI);
        Pass(seconds);
        EXPECT_TRUE(isSaid());
    };
    Open(ScreenIds::AchievementUI);
    // Pressed by its place with Tap, so that whatever lies on top at that moment gets the press.
    // Pressing by text would not show this.
    engine::View close(*UIController::Instance().GetScreenById(ScreenIds::AchievementUI), "closeBtn");
    // After 0.7 seconds he has seen the announcement, so the tap is meant for it. After 0.1
    // seconds, as below, the tap was already on its way to the page.
    announce(0.7);
    Tap(close);
    Pass(0.5);
    EXPECT_TRUE(IsOpen(ScreenIds::AchievementUI)) << "a press on the announcement must not close the page below";
    // Lets the first announcement run out, so that the next one starts afresh.
    Pass(4);
    announce(0.1);
    Tap(close);
    Pass(0.5);
    EXPECT_FALSE(IsOpen(ScreenIds::AchievementUI)) << "a press from before the announcement must count";

    OpenWith(ScreenIds::SecondaryConfirmationUI,
             SecondaryConfirmationProperties{.description = "Really?", .confirmAction = [this] { ++next; }});
    EXPECT_TRUE(isSaid()) << "a question must not hide an announcement";
    // The announcement is still shown, but Enter must reach the question and run its action.
    PressKey(Qt::Key_Return);
    EXPECT_EQ(next, 1);
}

TEST_F(LifeTest, ThePlatformsOwnAchievementsNeedALoginThere) {
    // Static, because the methods of a local class cannot use the local variables of the function
    // around it.
    static bool isWilling;
    struct GameLogin : AccountService {
        bool IsLogined() const override { return isWilling; }
        std::string AccountId() const override { return "ada"; }
        void SilentLogin(Answer callback) override { callback(isWilling); }
        void Login(Answer callback) override { callback(isWilling); }
        void Logout() override {}
    };
    struct Service : AchievementService {
        void ReportAchievementProgress(const std::string&, double, Answer callback) override { callback(true); }
        void ReportLeaderboardScore(const std::string&, int64_t, Answer callback) override { callback(true); }
        void ShowAchievementsUI() override { shown += "achievements "; }
        void ShowLeaderboardUI() override { shown += "ranking "; }
        std::string shown;
    } service;
    AccountServiceManager::Instance().AddAccountService(AccountServiceType::GooglePlayGame,
                                                        std::make_unique<GameLogin>());
    Open(ScreenIds::AchievementUI);
    // The refusal comes first. What is shown adds up over both rounds, so a ranking opened without
    // a login would also spoil the second check.
    for (bool willing : {false, true}) {
        isWilling = willing;
        Press("In the store");
        Press("Ranking");
        EXPECT_EQ(service.shown, willing ? "achievements ranking " : "");
        // The login is remembered only once it has succeeded.
        EXPECT_EQ(RecordManager::Instance().GetGooglePlayLogin(), willing);
    }
}

TEST_F(LifeTest, ADoubleClickPressesOnlyTheButtonOnWhichItBegan) {
    auto button = [](std::string_view screen, std::string_view id) {
        return engine::View(*UIController::Instance().GetScreenById(screen), id);
    };
    Open(ScreenIds::DetailMatchUI);
    // Both clicks count on the same button, so the page moves on by two leagues.
    DoubleClick(button(ScreenIds::DetailMatchUI, "nextBtn"));
    const League& own = *Me().ClubManager->GetLeague();
    EXPECT_THAT(reader.Texts(), Contains(LeagueAfter(LeagueAfter(own.Lid).Lid).GetName()));
    Press("Close");

    Open(ScreenIds::RetireUI);
    // The first click changes the page. The second must not press what has taken the place of the
    // button.
    DoubleClick(button(ScreenIds::RetireUI, "skipBtn"));
    Pass(1);
    DoubleClick(button(ScreenIds::RetireUI, "leaveBtn")); // he still wants the speech to end
    // Further hasty presses of Enter must not close the summary either.
    for (int press = 0; press < 3; ++press) {
        PressKey(Qt::Key_Return);
        Pass(1);
    }
    EXPECT_THAT(reader.Texts(), Contains("Close the book")) << "the summary of his career must stay open";
}

// Otherwise the seasons of a club could be longer than those of the club where he stayed longest.
TEST_F(LifeTest, OnlyAClubThatHeNeverLeftInBetweenShowsItsSeasons) {
    const int club = Me().ClubManager->GetClubId();
    EXPECT_TRUE(CareerEnd::OfFootballer().seasons.contains(club));
    StatisticsSaveData life = Me().StatisticsManager->PackData();
    // A match for the same club in 2035 leaves a gap after his earlier seasons, so the club no
    // longer counts as one that he never left.
    life.NormalLeagueGameDataManager.AddRecord(2035, club, {.PlayingCount = 1});
    Me().StatisticsManager->LoadData(life);
    EXPECT_FALSE(CareerEnd::OfFootballer().seasons.contains(club));
}

TEST_F(LifeTest, AFootballerWhoComesBackIsShownTheAbilitiesOfACoach) {
    Open(ScreenIds::RetireUI);
    Press("Skip the speech");
    Pass(2);
    Press("Come back as a coach");
    Pass(2);
    EXPECT_THAT(reader.Texts(), testing::AllOf(Contains("Tactics"), Not(Contains("Shooting"))));
    // Coming back has switched this shared setting to the coach. It is set back so that the next
    // test starts as a footballer.
    PlayModel::Type = PlayModelType::Player;
}

} // namespace
