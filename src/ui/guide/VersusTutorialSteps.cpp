#include "ui/common/UIController.h"
#include "ui/guide/TutorialUI.h"
#include "versus/club/VersusTutorialManager.h"
#include "versus/user/VersusUser.h"

// Steps of the versus mode in which the player presses something.
namespace Kickvale {

void TutorialUI::ShowVersusEnroll() {
    const engine::ScreenBase* home = UIController::Instance().GetScreenById(ScreenIds::VersusMainUI);
    if (!home) return Hide();
    _below = Button(*home, "enrollBtn");
    versusEnrollBtn.SetInteractable(true);
    PointAt(versusEnrollBtn, versusEnrollPanel, versusEnrollArrow);
    OnUpdate();
}

// Enrols the club. The home screen does it and sends the result; the next step waits until nothing covers that screen.
void TutorialUI::OnVersusEnroll() {
    versusEnrollBtn.SetInteractable(false);
    if (VersusUser::Instance().UserGameStatus() == VersusUserStatus::IDLE)
        EventManager::Dispatch(EventConfig::VersusEnroll);
    else OnVersusEnrollResult(true);
}

// Lets new players start in a league with their friends. If the player closes that screen, this step comes again.
void TutorialUI::OnVersusFriends() {
    Hide();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusEnrollPswdUI);
}

void TutorialUI::OnVersusEnrollResult(bool isEnrolled) {
    if (Properties().tutorialId != TutorialId::VersusEnroll) return;
    versusEnrollBtn.SetInteractable(true);
    if (!isEnrolled) return;
    Save(TutorialId::VersusEnroll);
    Hide();
}

void TutorialUI::ShowVersusMarket() { PointAt(versusMarketBtn, versusMarketPanel, versusMarketArrow); }

// Closes the guide when news opens, because the league goes on by the clock meanwhile. The home screen continues the
// guide afterwards.
void TutorialUI::CloseForNews(std::string_view screen) {
    constexpr std::string_view news[] = {ScreenIds::SeasonBeginUI,     ScreenIds::VersusNewsUI,
                                         ScreenIds::VersusTradeSuccUI, ScreenIds::VersusSeasonEndUI,
                                         ScreenIds::HonorGetUI,        ScreenIds::VersusMarketUI};
    if (Properties().tutorialId >= TutorialId::VersusStart && std::ranges::count(news, screen) > 0) Hide();
}

void TutorialUI::EndVersusTutorial(bool opensMarket) {
    Save(TutorialId::VersusOperate);
    EventManager::Dispatch(EventConfig::VersusEndTutorial);
    if (opensMarket) EventManager::Dispatch(EventConfig::VersusMarket);
    Hide();
}

} // namespace Kickvale
