#include "tests/ui/RandomPlayer.h"

#include "career/turn/Calendar.h"
#include "coach/person/CoachUser.h"
#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"
#include "screen/ScreenEntry.h"
#include "ui/common/SampleCareer.h"
#include "ui/modes/CareerMode.h"
#include "ui/start/RunningNotice.h"
#include "ui/widgets/Amount.h"
#include "ui/widgets/TrainerSlot.h"

using namespace Kickvale;
using testing::PrintToString;

namespace {

// The two careers, with the texts and screens that lead through them.
struct Career {
    std::string_view card, creation, sign, home, contract, farewell, rebirth;
    int mode;
    unsigned years;                           // that the test plays by default
    std::set<std::string, std::less<>> early; // screens that must appear in these years
};
const Career careers[] = {{"Play",
                           ScreenIds::CreateUI,
                           "Sign the form",
                           ScreenIds::MainUI,
                           ScreenIds::UserClubContractUI,
                           "Retire",
                           "Start a new footballer",
                           PlayModelType::Player,
                           2,
                           {"UserClubSignUI", "BattleDetailUI", "PropertyUI", "SeasonEndUI", "SeasonBeginUI"}},
                          {"Coach",
                           ScreenIds::CoachCreateUI,
                           "Become a coach",
                           ScreenIds::CoachMainUI,
                           ScreenIds::CoachUserClubContractUI,
                           "Retire",
                           "Start a new coach",
                           PlayModelType::Coach,
                           2,
                           {"UserClubSignUI", "Coach/FormationSettingUI", "Coach/CoachFirstHalfUI",
                            "Coach/CoachBattleDetailUI", "Coach/CoachPropertyUI", "Coach/CoachSeasonEndUI",
                            "SeasonBeginUI"}}};

// Buttons that the player wants to press, and for how many days he does not press them again.
constexpr Wish wishes[] = {
    {"Open"}, // the inbox
    {"See the doctor"},
    {"Rest and recover"},
    {"Improve "},
    {"Training", 30},
    {"More: "},
    {"Courses"},
    {"Train"},
    {"Faster", 30},
    {"Double the experience for diamonds"},
    {"Skill trainer, +0%, experience", 100},
    {"Profile", 60},
    {"Pay rise", 30},
    {"Ask for more"},
    {"Adverts", 200},
    {"Buy large potion: ", 1000},
    // only in a coach's career
    {"Talk to them"},
    {"Go in"},
    {"Lie down"},
    {"Stamina trainer, +0%, their stamina", 100},
    {"Tactics trainer, +0%, your tactics", 100},
    {"Market", 60},
    {"Scouts", 60},
    {"Send out the scouts", 200},
    {"Pay them "},
    {"Talk to ", 7},
    {"Offer "},
    {"Sign ", 100},
    {"Sell ", 300},
    {"Ask "},
    {"Squad", 200},
};

// The player keeps his diamonds until the shop has been shown to him.
bool CostsDiamonds(std::string_view button) { return button.starts_with("Buy "); }

// Screens that do not belong to a career.
constexpr std::string_view elsewhere[] = {
    // before a career
    ScreenIds::CreateUI, "Coach/CoachTemplateUI", ScreenIds::LoadingUI, ScreenIds::SelectCountryUI,
    ScreenIds::UserPrivacyUI, ScreenIds::UserPrivacyDetailUI, ScreenIds::AskUpdateUI, ScreenIds::ForceUpdateUI,
    ScreenIds::RecruitUI, ScreenIds::WarningUI,
    // only in other editions, or with a slow service
    ScreenIds::AntiAddictionUI, ScreenIds::RealnameVerifyUI, ScreenIds::RedeemUI, ScreenIds::NetworkDelayUI,
    ScreenIds::EvaluateUI, ScreenIds::AppOpenAdUI,
    // for developers
    ScreenIds::DebugUI, ScreenIds::DevUI, ScreenIds::VersusDevUI, ScreenIds::GMReviewUI, "GalleryUI",
    ScreenIds::NextRoundUI, ScreenIds::DiamondGetUI, ScreenIds::ScreenCurtainUI,
    // for a second start
    RunningNotice::ScreenId};

// Screens that even a long career may not contain. One career in fifteen never has a club that is promoted, relegated
// or in the continental cup.
constexpr std::string_view byLuck[] = {
    ScreenIds::ChampionsBeginUI, ScreenIds::GroupStageBeginUI, ScreenIds::EliminationBeginUI,
    ScreenIds::EliminationStageBeginUI, ScreenIds::ClubLevelChangeUI,
    // if the footballer is never that tired, no diamonds are left, or the player does not look everywhere
    ScreenIds::PowerRecoveryUI, ScreenIds::SkillCompleteDoubleUI, ScreenIds::AdvocateSucceedUI, ScreenIds::LanguageUI,
    ScreenIds::DeleteAccountConfirmationUI,
    // if the footballer always has a club, or is never among the best of the world
    ScreenIds::LostJobUI, ScreenIds::WorldHonorNoticeUI};

// Plays a career, mostly by pressing Enter.
class CareerScreensTest : public RandomPlayer, public testing::WithParamInterface<Career> {
protected:
    void Begin() {
        StartGame();
        RecordManager::Instance().SavePlayerSeasonFinished(); // unlocks the coach's career
        ASSERT_TRUE(PressUntil(GetParam().card, GetParam().creation));
        CreateCareer();
    }

    // Closes the game and opens it again. The career must be unchanged.
    void RestartGame() {
        while (IsTurning()) WaitForServices();
        const int64_t day = GameTime::NowTime;
        const double money = Me().GetMoney();
        const int diamonds = DiamondServiceManager::Instance().Diamond();
        StartGame();
        bool isFootballer = GetParam().mode == PlayModelType::Player;
        ASSERT_TRUE(PressUntil(isFootballer ? "Go on" : GetParam().card, ScreenIds::SaveUI));
        ASSERT_TRUE(PressUntil("Play on", GetParam().home));
        EXPECT_EQ(GameTime::NowTime, day);
        EXPECT_EQ(Me().GetMoney(), money);
        EXPECT_GE(DiamondServiceManager::Instance().Diamond(), diamonds); // a new day may bring some more
    }

    void PlayUntil(const std::function<bool()>& done) {
        constexpr int MostPresses = 2000; // in one turn
        int64_t today = 0;
        for (int presses = 0; !done() && !HasFailure(); ++presses) {
            if (std::exchange(today, GameTime::NowTime) != GameTime::NowTime) presses = 0;
            ASSERT_LT(presses, MostPresses)
                << "the game does not go on; on the screen: " << PrintToString(reader.Texts());
            PressOnce();
            WaitForTurn();
        }
    }

    // Retires, and begins with an heir, who has all of his money and a tenth of his ability levels.
    void RetireAndStartHeir() {
        constexpr int Calm = 60; // frames without another result of his last week
        ASSERT_TRUE(Wait([this, calm = 0]() mutable {
            if (!IsHome()) PressOnce();
            calm = IsHome() && !IsTurning() ? calm + 1 : 0;
            return calm == Calm;
        }));
        ASSERT_TRUE(PressUntil(GetParam().farewell, ScreenIds::RetireUI));
        ASSERT_TRUE(Press("Skip the speech")); // the speech grows with the career
        ASSERT_TRUE(Wait([&] { return !IsOpen(ScreenIds::RetireUI) || (reader.Press("Close the book"), false); }));
        const std::string name = Me().Name();
        const double money = Me().GetMoney();
        std::map<int, int> abilities;
        for (int ability : Me().GetAbilitys()) abilities[ability] = std::max(LevelOf(ability) / 10, 1);
        ASSERT_TRUE(PressUntil(GetParam().rebirth, GetParam().creation));
        CreateCareer();
        EXPECT_TRUE(Me().Name().starts_with(name.substr(0, name.rfind(' ')))) << Me().Name(); // "VIII" becomes "IX"
        EXPECT_EQ(Me().GetMoney(), money);
        for (auto [ability, level] : abilities) EXPECT_EQ(LevelOf(ability), level) << ability;
    }

private:
    static Person& Me() { return *Person::Current(); }
    static int LevelOf(int ability) {
        CoachUser& coach = CoachUser::Instance();
        return coach.IsPlayed() ? coach.GetAbilityLevel(ability) : User::Instance().Model->GetAbilityLevel(ability);
    }
    static bool IsTurning() { return Person::Current() && CareerMode::Current().Days().IsRunning(); }
    bool IsHome() const { return IsOpen(GetParam().home) && !UIController::Instance().IsHubCovered(); }

    void StartGame() {
        RandomPlayer::StartGame();
        events.On(EventConfig::Money, [this] { CheckPrice(); });
    }
    void CreateCareer() {
        _money = 0;
        engine::Random::Seed(choice());
        ASSERT_TRUE(PressUntil(GetParam().sign, GetParam().home));
    }

    // Checks that the player only pays prices that he has read. During a turn only his trainers may cost money.
    void CheckPrice() {
        if (!Person::Current()) return;
        double before = std::exchange(_money, Me().GetMoney()), spent = before - _money;
        EXPECT_GE(_money, 0);
        // The costs of an event are not shown in this form
        if (spent <= 0 || IsOpen(ScreenIds::UserRandomEventUI)) return;
        if (spent <= CareerMode::Current().Trainers().GetWeekCost() && !IsOpen(ScreenIds::PersonalTrainerUI)) return;
        std::string price = Amount(int64_t(spent)), inShort = StringUtil::MoneyToString(spent),
                    ofTrainer = WeekCostText(int(spent));
        std::vector<std::string> texts = reader.Texts();
        texts.insert(texts.end(), _question.begin(), _question.end()); // the question closes before the payment
        EXPECT_THAT(texts, testing::Contains(testing::AnyOf(testing::HasSubstr(price), inShort, ofTrainer)))
            << "the player paid a price that he had not read, after pressing " << PrintToString(pressed);
    }

    // Mostly presses "Next" on the hub, and also tries other buttons on other screens.
    void PressOnce() {
        constexpr unsigned AtHome = 12, Elsewhere = 2;
        _question = IsOpen(ScreenIds::SecondaryConfirmationUI) ? reader.Texts() : std::vector<std::string>();
        if (StayInCareer() || (choice() % 2 && PressWish())) return;
        if (choice() % (IsHome() ? AtHome : Elsewhere) == 0) PressAny(GetButtons());
        else PressKey(IsHome() || choice() % 2 ? Qt::Key_Return : Qt::Key_Escape);
    }

    // Keeps the player from deleting his career and from choosing another language, which would close the game. Goes back
    // to the career when he has left it.
    bool StayInCareer() {
        if (IsOpen(ScreenIds::LanguageUI)) return PressKey(Qt::Key_Escape), true;
        for (const char* question : {"Delete this career for good?", "Log out?"})
            if (IsOpen(ScreenIds::SecondaryConfirmationUI) && Reads(question)) return PressButton("Not now");
        if (Person::Current()) return _isOver = Me().HasRetired(), false;
        if (IsOpen(ScreenIds::LoadingUI)) return PressButton(std::string(GetParam().card));
        if (IsOpen(ScreenIds::SaveUI)) return PressButton("Play on");
        return IsOpen(GetParam().creation) && PressButton(_isOver ? std::string(GetParam().sign) : "Back");
    }
    std::vector<std::string> GetButtons() const {
        std::vector<std::string> buttons = reader.Buttons();
        if (!seen.contains(ScreenIds::HotShopUI)) std::erase_if(buttons, CostsDiamonds);
        return buttons;
    }
    bool PressWish() {
        if (IsOpen(GetParam().contract) && !IsPaidMoreThere()) return PressButton("Decline");
        return RandomPlayer::PressWish(wishes, GetButtons(), GameTime::NowTime / GameConst::DAY);
    }
    // The salary of the offer is shown beside the present one.
    bool IsPaidMoreThere() const {
        std::vector<double> salaries;
        std::string before;
        for (const std::string& text : reader.Texts()) {
            if (text == "a week for you") salaries.push_back(std::stod(before) * (before.ends_with('K') ? 1000 : 1));
            before = text;
        }
        return salaries.size() < 2 || salaries.back() > salaries.front();
    }

    // Mostly waits until the days have passed.
    void WaitForTurn() {
        constexpr unsigned Patience = 10;
        do WaitForServices();
        while (IsTurning() && choice() % Patience != 0);
    }

    // New letters slide in, and red dots jump, only while he sees the hub: no page covers it, and no turn runs whose
    // results will. The guide shows him the first letter himself.
    void CheckWhatMoves() {
        const UIController& screens = UIController::Instance();
        bool wasSeen = std::exchange(_isHubSeen, !screens.IsHubCovered() && !IsTurning());
        std::string moving;
        if (IsOpen(GetParam().home)) {
            const engine::View feed(*screens.GetScreenById(GetParam().home), "feed");
            for (QQuickItem* row : feed.Item()->property("contentItem").value<QQuickItem*>()->childItems())
                if (engine::View(row).Offset().x > 0) moving = "a letter";
        }
        if (IsOpen(ScreenIds::NavigationUI)) {
            const engine::Layout& bar = *screens.GetScreenById(ScreenIds::NavigationUI);
            for (const char* dot : {"userBtn/badge", "trainBtn/badge", "honorBtn/badge"})
                if (engine::View(bar, dot).ScaleFactor().x > 1) moving = dot;
        }
        if (!std::exchange(_moving, moving).empty() || moving.empty()) return;
        EXPECT_TRUE(wasSeen || IsOpen(ScreenIds::TutorialUI)) << moving << " after pressing " << PrintToString(pressed);
    }

    double _money = 0;
    bool _isHubSeen = false;
    std::string _moving; // on the hub
    engine::FrameHook _watch{engine::Phase::LateUpdates, [this] { CheckWhatMoves(); }};
    std::vector<std::string> _question; // the texts of the question that is being answered
    bool _isOver = false;               // whether the last footballer or coach has retired
};

// Plays the beginning of a career by default. KICKVALE_YEARS=20 plays all of it, and the beginning of the next one.
TEST_P(CareerScreensTest, ACareerIsPlayedThroughItsScreensWithRestarts) {
    constexpr unsigned WholeCareer = 20;
    const unsigned years = Number("KICKVALE_YEARS", GetParam().years);
    Begin();
    const int64_t firstDay = GameTime::NowTime;
    // A coach without a club sees no end of a season, and plays on until the next one.
    constexpr unsigned MostSummers = 5;
    auto isMissing = [this](const std::string& screen) { return !seen.contains(screen); };
    auto goesOn = [&](unsigned year) {
        return year <= years || (year <= MostSummers && std::ranges::any_of(GetParam().early, isMissing));
    };
    for (unsigned year = 1; goesOn(year) && !HasFailure(); ++year) {
        PlayUntil([&] { return GameTime::NowTime >= firstDay + year * GameConst::YEAR; });
        if (year % 3 == 1) RestartGame();
    }
    for (const std::string& screen : GetParam().early) EXPECT_TRUE(seen.contains(screen)) << screen;
    if (years < WholeCareer || HasFailure()) return;
    PlayUntil([] { return Person::Current() && CareerMode::Current().Days().IsTimeToRetire(); });
    RetireAndStartHeir();
    for (const auto* entry : engine::ScreenEntryBase::All()) {
        int mode = SampleCareer::ModeOf(*entry);
        bool isElsewhere = (mode != 0 && mode != GetParam().mode) || std::ranges::count(elsewhere, entry->id);
        if (isElsewhere || seen.contains(entry->id)) continue;
        EXPECT_TRUE(std::ranges::count(byLuck, entry->id)) << entry->id << " was never opened";
        std::cout << "not seen: " << entry->id << "\n";
    }
}

INSTANTIATE_TEST_SUITE_P(Careers, CareerScreensTest, testing::ValuesIn(careers),
                         [](const auto& career) { return std::string(career.param.card); });

} // namespace
