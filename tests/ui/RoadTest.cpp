#include "tests/ui/Wanderer.h"

#include "career/turn/Calendar.h"
#include "coach/person/CoachUser.h"
#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "engine/screen/ScreenEntry.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Amount.h"
#include "ui/widgets/TrainerSlot.h"

using namespace Kickvale;
using testing::PrintToString;

namespace {

// The two ways through the game, by what is written on them.
struct Road {
    std::string_view card, creation, sign, home, contract, farewell, rebirth;
    int mode;
    unsigned years;                           // that each check plays
    std::set<std::string, std::less<>> early; // screens that these lead to
};
const Road roads[] = {{"Play",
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
                       "Take the whistle",
                       ScreenIds::CoachMainUI,
                       ScreenIds::CoachUserClubContractUI,
                       "Retire",
                       "Start a new coach",
                       PlayModelType::Coach,
                       2, // the first summer may find him out of work
                       {"UserClubSignUI", "Coach/FormationSettingUI", "Coach/CoachBattleDetailUI",
                        "Coach/CoachPropertyUI", "Coach/CoachSeasonEndUI", "SeasonBeginUI"}}};

// Each with days for which he is content.
constexpr Wish wishes[] = {
    {"Open"}, // his mail
    {"See the doctor"},
    {"Rest and recover"},
    {"Improve "},
    {"Training", 30},
    {"More: "},
    {"Courses"},
    {"Train"},
    {"Faster", 30},
    {"Double the experience for diamonds"},
    {"No trainer, +0%, experience", 100},
    {"Profile", 60},
    {"Pay rise", 30},
    {"Ask for more"},
    {"Adverts", 200},
    {"Buy large potion: ", 1000},
    // a coach
    {"Talk to them"},
    {"Go in"},
    {"Lie down"},
    {"No trainer, +0%, their stamina", 100},
    {"No trainer, +0%, your tactics", 100},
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

// He keeps them until he is told what the chemist has.
bool CostsDiamonds(std::string_view button) {
    return button.starts_with("Buy ") || button.find(", +") != std::string_view::npos;
}

// What a career does not lead to.
constexpr std::string_view elsewhere[] = {
    // before it
    ScreenIds::CreateUI, "Coach/CoachTemplateUI", ScreenIds::LoadingUI, ScreenIds::SelectCountryUI,
    ScreenIds::UserPrivacyUI, ScreenIds::UserPrivacyDetailUI, ScreenIds::AskUpdateUI, ScreenIds::ForceUpdateUI,
    ScreenIds::RecruitUI, ScreenIds::WarningUI,
    // in other editions, and with a service far away
    ScreenIds::AntiAddictionUI, ScreenIds::RealnameVerifyUI, ScreenIds::RedeemUI, ScreenIds::NetworkDelayUI,
    ScreenIds::EvaluateUI,
    // for those who make the game
    ScreenIds::DebugUI, ScreenIds::DevUI, ScreenIds::VersusDevUI, ScreenIds::GMReviewUI, "GalleryUI",
    ScreenIds::NextRoundUI, ScreenIds::DiamondGetUI, ScreenIds::ScreenCurtainUI};

// What a good life may miss. One in fifteen never plays for a club that goes up, down or to the continental cup.
constexpr std::string_view byLuck[] = {
    ScreenIds::ChampionsBeginUI, ScreenIds::GroupStageBeginUI, ScreenIds::EliminationBeginUI,
    ScreenIds::EliminationStageBeginUI, ScreenIds::ClubLevelChangeUI,
    // he was never that tired, had no diamonds left, or did not look into every drawer
    ScreenIds::PowerRecoveryUI, ScreenIds::SkillCompleteDoubleUI, ScreenIds::AdvocateSucceedUI, ScreenIds::LanguageUI,
    ScreenIds::DeleteAccountConfirmationUI,
    // somebody always wanted him, and nobody thought of him as the best in the world
    ScreenIds::LostJobUI, ScreenIds::WorldHonorNoticeUI};

// He wants to get on. Enter leads on.
class RoadTest : public Wanderer, public testing::WithParamInterface<Road> {
protected:
    void Begin() {
        SitDown();
        RecordManager::Instance().SavePlayerSeasonFinished(); // or nobody lets him coach
        ASSERT_TRUE(PressUntil(GetParam().card, GetParam().creation));
        SignTheForm();
    }

    // Whatever he has, he has it still.
    void GoOnTheNextDay() {
        while (IsTurning()) PassAMoment();
        const int64_t day = GameTime::NowTime;
        const double money = Me().GetMoney();
        const int diamonds = DiamondServiceManager::Instance().Diamond();
        SitDown();
        bool isFootballer = GetParam().mode == PlayModelType::Player;
        ASSERT_TRUE(PressUntil(isFootballer ? "Go on" : GetParam().card, ScreenIds::SaveUI));
        ASSERT_TRUE(PressUntil("Play on", GetParam().home));
        EXPECT_EQ(GameTime::NowTime, day);
        EXPECT_EQ(Me().GetMoney(), money);
        EXPECT_GE(DiamondServiceManager::Instance().Diamond(), diamonds); // a new day may bring some
    }

    void PlayUntil(const std::function<bool()>& done) {
        constexpr int MostPresses = 2000; // of one turn
        int64_t today = 0;
        for (int presses = 0; !done() && !HasFailure(); ++presses) {
            if (std::exchange(today, GameTime::NowTime) != GameTime::NowTime) presses = 0;
            ASSERT_LT(presses, MostPresses) << "There is no way out of " << PrintToString(reader.Texts());
            PressOnce();
            LetItHappen();
        }
    }

    // The next of his line begins with all of his money and a tenth of what he could.
    void EndThisLifeAndBeginTheNext() {
        constexpr int Calm = 60; // frames in which nothing more of his last week is told
        ASSERT_TRUE(Wait([this, calm = 0]() mutable {
            if (!IsHome()) PressOnce();
            calm = IsHome() && !IsTurning() ? calm + 1 : 0;
            return calm == Calm;
        }));
        ASSERT_TRUE(PressUntil(GetParam().farewell, ScreenIds::RetireUI));
        ASSERT_TRUE(Press("Skip the speech")); // after a long career it is a long one
        ASSERT_TRUE(Wait([&] { return !IsOpen(ScreenIds::RetireUI) || (reader.Press("Close the book"), false); }));
        const std::string name = Me().Name();
        const double money = Me().GetMoney();
        std::map<int, int> abilities;
        for (int ability : Me().GetAbilitys()) abilities[ability] = std::max(LevelOf(ability) / 10, 1);
        ASSERT_TRUE(PressUntil(GetParam().rebirth, GetParam().creation));
        SignTheForm();
        EXPECT_EQ(Me().Name(), name + " II");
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

    void SitDown() {
        Wanderer::SitDown();
        events.On(EventConfig::Money, [this] { CountMoney(); });
    }
    void SignTheForm() {
        _money = 0;
        engine::Random::Seed(choice());
        ASSERT_TRUE(PressUntil(GetParam().sign, GetParam().home));
    }

    // While the days go by only his trainers cost him anything, and for all else he reads the price first.
    void CountMoney() {
        if (!Person::Current()) return;
        double before = std::exchange(_money, Me().GetMoney()), spent = before - _money;
        EXPECT_GE(_money, 0);
        if (spent <= 0 || IsOpen(ScreenIds::UserRandomEventUI)) return; // what an adventure costs nobody knows
        if (spent <= CareerMode::Current().Trainers().GetWeekCost() && !IsOpen(ScreenIds::PersonalTrainerUI)) return;
        std::string price = Amount(int64_t(spent)), inShort = StringUtil::MoneyToString(spent),
                    ofTrainer = WeekCostText(int(spent));
        std::vector<std::string> texts = reader.Texts();
        texts.insert(texts.end(), _question.begin(), _question.end()); // it has gone before he pays
        EXPECT_THAT(texts, testing::Contains(testing::AnyOf(testing::HasSubstr(price), inShort, ofTrainer)))
            << "after " << PrintToString(pressed);
    }

    // --- What he presses ---------------------------------------------------------------------------------------

    // Who has left the straight way looks around there.
    void PressOnce() {
        constexpr unsigned AtHome = 12, Elsewhere = 2;
        _question = IsOpen(ScreenIds::SecondaryConfirmationUI) ? reader.Texts() : std::vector<std::string>();
        if (KeepsHisCareer() || (choice() % 2 && GetsWhatHeWants())) return;
        if (choice() % (IsHome() ? AtHome : Elsewhere) == 0) PressSomething(WhatHeMayPress());
        else PressKey(IsHome() || choice() % 2 ? Qt::Key_Return : Qt::Key_Escape);
    }

    // He likes his career: he destroys nothing, and comes back when he has left.
    bool KeepsHisCareer() {
        for (const char* question : {"Delete this career for good?", "Log out?"})
            if (IsOpen(ScreenIds::SecondaryConfirmationUI) && Reads(question)) return PressThis("Not now");
        if (Person::Current()) return _isOver = Me().HasRetired(), false;
        if (IsOpen(ScreenIds::LoadingUI)) return PressThis(std::string(GetParam().card));
        if (IsOpen(ScreenIds::SaveUI)) return PressThis("Play on");
        return IsOpen(GetParam().creation) && PressThis(_isOver ? std::string(GetParam().sign) : "Back");
    }
    std::vector<std::string> WhatHeMayPress() const {
        std::vector<std::string> buttons = reader.Buttons();
        if (!seen.contains(ScreenIds::HotShopUI)) std::erase_if(buttons, CostsDiamonds);
        return buttons;
    }
    bool GetsWhatHeWants() {
        if (IsOpen(GetParam().contract) && !IsPaidMoreThere()) return PressThis("Decline");
        return Wanderer::GetsWhatHeWants(wishes, WhatHeMayPress(), GameTime::NowTime / GameConst::DAY);
    }
    // The offer stands beside what he has.
    bool IsPaidMoreThere() const {
        std::vector<double> salaries;
        std::string before;
        for (const std::string& text : reader.Texts()) {
            if (text == "a week for you") salaries.push_back(std::stod(before) * (before.ends_with('K') ? 1000 : 1));
            before = text;
        }
        return salaries.size() < 2 || salaries.back() > salaries.front();
    }

    // Mostly he waits while the days go by.
    void LetItHappen() {
        constexpr unsigned Patience = 10;
        do PassAMoment();
        while (IsTurning() && choice() % Patience != 0);
    }

    double _money = 0;
    std::vector<std::string> _question; // that he answers
    bool _isOver = false;               // whoever he played last has retired
};

// Each check plays the beginning; KICKVALE_YEARS=20 plays a whole life, and the beginning of the next one.
TEST_P(RoadTest, ACareerIsPlayedThroughItsScreensWithRestarts) {
    constexpr unsigned WholeCareer = 20;
    const unsigned years = Number("KICKVALE_YEARS", GetParam().years);
    Begin();
    const int64_t firstDay = GameTime::NowTime;
    for (unsigned year = 1; year <= years && !HasFailure(); ++year) {
        PlayUntil([&] { return GameTime::NowTime >= firstDay + year * GameConst::YEAR; });
        if (year % 3 == 1) GoOnTheNextDay();
    }
    for (const std::string& screen : GetParam().early) EXPECT_TRUE(seen.contains(screen)) << screen;
    if (years < WholeCareer || HasFailure()) return;
    PlayUntil([] { return Person::Current() && CareerMode::Current().Days().IsTimeToRetire(); });
    EndThisLifeAndBeginTheNext();
    for (const auto* entry : engine::ScreenEntryBase::All()) {
        int mode = SampleCareer::ModeOf(*entry);
        bool isElsewhere = (mode != 0 && mode != GetParam().mode) || std::ranges::count(elsewhere, entry->id);
        if (isElsewhere || seen.contains(entry->id)) continue;
        EXPECT_TRUE(std::ranges::count(byLuck, entry->id)) << entry->id << " was never seen";
        std::cout << "not seen: " << entry->id << "\n";
    }
}

INSTANTIATE_TEST_SUITE_P(Careers, RoadTest, testing::ValuesIn(roads),
                         [](const auto& road) { return std::string(road.param.card); });

} // namespace
