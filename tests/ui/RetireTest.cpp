/*
 * Follows a coach's farewell from the speech to the last page and checks what it says of him. The
 * fixture registers a coach in the shared session, and its destructor undoes that for the tests
 * after it. One helper goes through the whole screen and hands back the last page's texts, so the
 * test only changes the coach between two farewells.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "career/achievements/AchievementManager.h"
#include "career/tutorial/TutorialManager.h"
#include "coach/CoachSession.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "data/common/PlayModel.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "persistence/RecordManager.h"
#include "ui/common/UIController.h"

using namespace Kickvale;
using testing::Contains;
using testing::Not;

namespace {

// A coach at the end of his career.
class RetireTest : public StageTest {
protected:
    RetireTest() {
        GameTables::LoadAll();
        RecordManager::Instance().Init();
        CoachSession::Instance().Regist({.name = "Ned Cole", .icon = "101", .position = PositionId::FW});
        TutorialManager::Instance().Save(TutorialId::CoachStart); // ends the tutorial
    }
    // The session, the mode and the records outlive the test, so each is put back here.
    ~RetireTest() override {
        CoachSession::Instance().Logout();
        PlayModel::Type = PlayModelType::Player;
        RecordManager::Instance().DeleteStorage();
    }

    // Opens the farewell, waits for the end of the speech, and returns the texts of the last page. Buttons on the scene
    // do nothing before the end of the speech.
    std::vector<std::string> HearAndRead() {
        UIController::Instance().OpenPanel(ScreenIds::RetireUI);
        Pass(1);
        // Pressed too early on purpose: the last page must not open yet.
        reader.Press("Your life in figures");
        Pass(0.1);
        EXPECT_THAT(reader.Texts(), Not(Contains("Close the book")));
        // Long enough for the speech to end by itself, after which the same button works.
        Pass(30);
        EXPECT_THAT(reader.Texts(), Not(Contains("Skip the speech")));
        reader.Press("Your life in figures");
        Pass(2);
        // Taken before the book is closed, as the texts go with the screen.
        std::vector<std::string> texts = reader.Texts();
        reader.Press("Close the book");
        Pass(1);
        EXPECT_FALSE(UIController::Instance().IsPanelShow(ScreenIds::RetireUI));
        return texts;
    }

    Reader reader{display.Canvas()->window()};
};

TEST_F(RetireTest, TheFarewellNamesACoachsBestAbilitiesOrHisLostJob) {
    CoachUser& coach = CoachUser::Instance();
    // All abilities stand at 10 and one is raised to 40. The second place is then a tie, which
    // goes to the first id of the range.
    for (int ability = CoachAbilityId::FORMATION; ability <= CoachAbilityId::PERSONAL_CHARISMA; ++ability)
        coach.AbilityManager->SetAbilityLevel(ability, 10);
    coach.AbilityManager->SetAbilityLevel(CoachAbilityId::STATUS_TRAIN, 40);
    const CoachUserAbility &best = *coach.AbilityManager->GetAbility(CoachAbilityId::STATUS_TRAIN),
                           &next = *coach.AbilityManager->GetAbility(CoachAbilityId::FORMATION);
    std::string praise =
        "Remembered for: " + best.GetName() + ", " + next.GetName() + ". Known as " + best.GetKingName() + ".";

    // One below the limit still earns praise; at the limit the lost job takes its place.
    coach.ClubManager->ContinueLostJob = CoachConst::LOST_JOB_MAX - 1;
    EXPECT_THAT(HearAndRead(), testing::IsSupersetOf({std::string("Ned Cole"), praise}));
    coach.ClubManager->ContinueLostJob = CoachConst::LOST_JOB_MAX;
    EXPECT_THAT(HearAndRead(), testing::IsSupersetOf({"Ned Cole", "Too long without a club."}));
}

} // namespace
