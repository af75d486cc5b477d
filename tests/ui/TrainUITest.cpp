/*
 * Checks the training, trainer and honours pages by driving the real screens: a test sets up state
 * in the User or CoachUser singletons, opens a panel by its id, presses buttons by their texts,
 * and compares what the reader sees with what the managers hold. State mostly has to be set before
 * the panel opens, since the pages are expected to show it from their first frames. Time moves
 * only through Pass, so each wait is part of what is tested. The last test needs no screen and
 * checks how honours are split into rows.
 */
#include "data/common/GlobalizationResource.h"
#include "tests/FullWallet.h"
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"
#include "tests/ui/Legible.h"

#include "career/tutorial/TutorialManager.h"
#include "coach/CoachSession.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/GameTime.h"
#include "data/common/PlayModel.h"
#include "data/constants/EventConfig.h"
#include "data/constants/HonorId.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "player/club/UserClubManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/widgets/HonorRowItem.h"
#include "ui/widgets/TrainerSlot.h"

using namespace Kickvale;
using testing::AllOf;
using testing::Contains;
using testing::Not;

namespace {

// The pages for training and honours. The tests press buttons by their texts.
class TrainUITest : public StageTest {
protected:
    // The members are built before this body runs, so the sample career is already there when the
    // controller is asked for.
    TrainUITest() { UIController::Instance(); }

    void Open(std::string_view id) {
        UIController::Instance().OpenPanel(id);
        Pass(0.5);
    }
    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }
    // Time passes even if no button was found, and the result is the one from before that pause. A
    // test can thus also expect false, to show that a button is absent or disabled.
    bool Press(const std::string& name) {
        bool found = reader.Press(name);
        Pass(0.4);
        return found;
    }
    static UserTrainManager& Training() { return *User::Instance().TrainManager; }

    // Optional, so that the coach test can end the player's career before it registers a coach.
    std::optional<SampleCareer> career{SampleCareer::Stage::MidSeason};
    Reader reader{display.Canvas()->window()};
};

// A goalkeeper's own training raises six.
TEST_F(TrainUITest, ATrainingNamesAllItsAbilitiesInLettersOfFullSize) {
    // The position is set before the page opens, so that its texts are those for a goalkeeper.
    User::Instance().AbilityManager->Init(PositionId::GK);
    Open(ScreenIds::TrainUI);
    std::vector<QQuickItem*> items{UIController::Instance().GetScreenById(ScreenIds::TrainUI)->Item()};
    // The list grows during the loop, which walks the whole tree of items level by level. An index
    // is needed because push_back may move the storage and would invalidate iterators.
    for (size_t i = 0; i < items.size(); ++i) {
        for (QQuickItem* child : items[i]->childItems()) items.push_back(child);
        std::string text = items[i]->property("text").toString().toStdString();
        if (!items[i]->inherits("QQuickText") || text.empty()) continue;
        EXPECT_FALSE(items[i]->property("truncated").toBool() || Legible::IsSmall(items[i])) << text;
    }
}

// The club gives two levels, so Gym starts at 2 with 8 free points. One press up gives 3 and 7,
// one down gives 2 and 8, and the next one down is refused with a notice, because only the club's
// levels are left.
TEST_F(TrainUITest, PointsAreSpentAndTakenBackButNotThoseOfTheClub) {
    constexpr int Gym = 1;
    Training().ClearRoutineTrainLevel();
    const_cast<RoutineTrain*>(Training().GetRoutineTrain(Gym))->ClubAddLevel = 2;
    // Raised by hand, so that the check below shows that opening the page clears it.
    Training().RedPointNotice = true;
    Open(ScreenIds::TrainUI);
    EXPECT_FALSE(Training().RedPointNotice);
    EXPECT_THAT(reader.Texts(), Contains("Gym: 2 / 6"));

    ASSERT_TRUE(Press("More: Gym"));
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"Gym: 3 / 6", "7"}));
    ASSERT_TRUE(Press("Less: Gym"));
    EXPECT_THAT(reader.Texts(), Not(Contains("The club sets this level.")));
    ASSERT_TRUE(Press("Less: Gym"));
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"Gym: 2 / 6", "8", "The club sets this level."}));
    // The refusal is a passing notice and must be gone after another second.
    Pass(1);
    EXPECT_THAT(reader.Texts(), Not(Contains("The club sets this level.")));

    // Four presses take Gym from 2 to its limit of 6 and leave 4 points, which Ball work uses up.
    // The press on Passing drills then has nothing to spend, and the points must stay at 0, not
    // fall below it.
    for (int press = 0; press < 4; ++press) Press("More: Gym");
    for (int press = 0; press < 4; ++press) Press("More: Ball work");
    EXPECT_EQ(Training().RoutineTrainPoint, 0);
    EXPECT_EQ(Training().GetRoutineTrain(Gym)->GetLevel(), 6);
    Press("More: Passing drills");
    EXPECT_EQ(Training().RoutineTrainPoint, 0);
}

TEST_F(TrainUITest, ACourseCanBeSpedUpOnce) {
    FullWallet wallet;
    const SkillTrain& skill = *Training().GetSortedSkills().front();
    // Only the times and the state change. The reference stays bound to the manager's own entry,
    // so later reads of it see the new end.
    const_cast<SkillTrain&>(skill) = {skill.Id, GameTime::NowTime, GameTime::NowTime + 300 * GameConst::DAY,
                                      UserSkillState::TRAINING};
    // Reads the end anew at each call, so the same lambda gives the old date first and the new one
    // after the purchase.
    auto end = [&] { return GlobalizationResource::GetDayString(skill.EndTime); };
    Open(ScreenIds::TrainUI);
    std::string before = end();
    EXPECT_THAT(reader.Texts(), Contains(before));
    ASSERT_TRUE(Press("Faster"));
    ASSERT_TRUE(Press("Speed up for diamonds"));
    wallet.Deliver();
    // Short enough to catch the shown date still on its way: the stored end has changed already,
    // but the page must not read it until the two seconds below have passed.
    Pass(0.4);
    ASSERT_NE(end(), before);
    EXPECT_THAT(reader.Texts(), Not(Contains(end()))) << "the date must change day by day";
    Pass(2);
    EXPECT_THAT(reader.Texts(), Contains(end()));
    EXPECT_FALSE(Press("Faster"));
}

TEST_F(TrainUITest, ATrainerComesForAWeeksPay) {
    // One less than the price, to test the exact limit. With 8,000 the hire succeeds and leaves 0,
    // since the first week is paid at once.
    User::Instance().Model->Money = 7999;
    Open(ScreenIds::TrainUI);
    ASSERT_TRUE(Press("Stamina trainer, +0%, stamina"));
    EXPECT_FALSE(Press("Hire: Ingrid Vass")) << "7,999 must not be enough for a price of 8,000";
    ASSERT_TRUE(Press("Close"));

    User::Instance().Model->Money = 8000;
    ASSERT_TRUE(Press("Stamina trainer, +0%, stamina"));
    ASSERT_TRUE(Press("Hire: Ingrid Vass"));
    EXPECT_THAT(reader.Texts(),
                Contains("Hire Ingrid Vass? You pay 8,000 now, and the same every week. Your pay is 1,500 a week."));
    ASSERT_TRUE(Press("Yes"));
    Pass(0.5);
    EXPECT_FALSE(IsOpen(ScreenIds::PersonalTrainerUI));
    EXPECT_EQ(User::Instance().GetMoney(), 0);
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"Ingrid Vass", "+100%", "8,000\u00A0a week", "Skill trainer"}));
}

TEST_F(TrainUITest, WithoutAClubHeHasNoPointsAndReadsThatHeHasNoPay) {
    User::Instance().ClubManager->ClearClub();
    Open(ScreenIds::TrainUI);
    EXPECT_THAT(reader.Texts(), AllOf(Contains("No club"), Not(Contains("Free points: 8 / 8"))));
    EXPECT_FALSE(Press("More: Gym"));
    // Enough for the price, so the question about the hire appears and its sentence on pay can be
    // read.
    User::Instance().Model->Money = 8000;
    UIController::Instance().OpenPanel(ScreenIds::PersonalTrainerUI, PersonalTrainProperties{PTType::POWER});
    Pass(0.5);
    ASSERT_TRUE(Press("Hire: Ingrid Vass"));
    EXPECT_THAT(reader.Texts(), Contains(testing::EndsWith("Your pay is 0 a week.")));
}

TEST_F(TrainUITest, ACoachHiresHisOwnTrainersAndReadsHisOwnOffers) {
    career.reset();
    CoachSession::Instance().Regist({.name = "Ned Cole",
                                     .icon = "101",
                                     .position = PositionId::FW,
                                     .country = CountryType::Germany,
                                     .money = 2500});
    // 2,500 at the start less the 1,900 expected below makes 600 for the trainer, paid from the
    // coach's own money.
    TutorialManager::Instance().Save(TutorialId::CoachStart); // ends the tutorial
    UIController::Instance().OpenPanel(ScreenIds::PersonalTrainerUI, PersonalTrainProperties{PTType::COACH_TACTICS});
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::IsSupersetOf({"Tactics trainer", "Old Fenwick"}));
    EXPECT_THAT(reader.Texts(), Not(Contains("Uncle Beppe")));
    ASSERT_TRUE(Press("Hire: Old Fenwick"));
    ASSERT_TRUE(Press("Yes"));
    Pass(0.5);
    EXPECT_EQ(CoachUser::Instance().GetMoney(), 1900);
    EXPECT_EQ(CareerMode::Current().Trainers().SkillPT, 4);

    CoachUserClubManager& clubs = *CoachUser::Instance().ClubManager;
    clubs.Offers.TriggerContractForNew();
    // Without an offer the loop below would check nothing and pass.
    ASSERT_FALSE(clubs.ContractDic.empty());
    Open(ScreenIds::UserTalksUI);
    for (const auto& [id, offer] : clubs.ContractDic)
        EXPECT_THAT(reader.Texts(), Contains(testing::HasSubstr(FindConfig<ClubConfigTable>(offer.ClubId)->name())));
    // The session and the play model are global and outlive this test, so later tests get the
    // player's mode back.
    CoachSession::Instance().Logout();
    PlayModel::Type = PlayModelType::Player;
}

TEST_F(TrainUITest, TheCabinetOpensAtHisOwnHonours) {
    User::Instance().HonorManager->RedPointNotice = true;
    Open(ScreenIds::HonorUI);
    EXPECT_FALSE(User::Instance().HonorManager->RedPointNotice);
    EXPECT_THAT(reader.Texts(), Contains("Star Man"));
    ASSERT_TRUE(Press("Country"));
    EXPECT_THAT(reader.Texts(), Contains("World Cup"));
    EXPECT_THAT(reader.Texts(), Not(Contains("Star Man")));

    // The page is closed and opened again, so that it shows the counts after the honours are
    // added.
    Tavo::EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::HonorUI);
    Pass(0.5);
    // The 41 added here come on top of what the sample career already holds, and the row must then
    // read ×42.
    for (const HonorConfig& honour : User::Instance().HonorManager->GetAllHonor())
        if (honour.ConditionType == HonorConditionType::WORLD_PLAYER)
            for (int year = 0; year < 41; ++year) User::Instance().HonorManager->DevAddHonor(honour);
    Open(ScreenIds::HonorUI);
    EXPECT_THAT(reader.Texts(), Contains("Star Man"));
    EXPECT_THAT(reader.Texts(), Contains("×42"));
}

// Seven honours fill two rows of three and leave one for the last row, which must not be dropped
// or padded.
TEST(HonorRowTest, TheLastShelfHasTheRest) {
    std::vector<size_t> sizes;
    for (const HonorRowItem::Row& row : HonorRowItem::RowsOf(std::vector<HonorLine>(7))) sizes.push_back(row.size());
    EXPECT_THAT(sizes, testing::ElementsAre(3, 3, 1));
}

} // namespace
