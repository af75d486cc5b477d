#include "ui/common/UIController.h"
#include "ui/hub/TutorialUI.h"
#include "versus/club/VersusTutorialManager.h"
#include "versus/season/VersusUser.h"

// The steps of the versus mode in which something is pressed.
namespace Kickvale {

void TutorialUI::ShowVersusEnroll() {
    const engine::ScreenBase* home = UIController::Instance().GetScreenById(ScreenIds::VersusMainUI);
    if (!home) return Hide();
    Button enrollBtn(*home, "enrollBtn");
    versusEnrollPanel.Set("buttonY", enrollBtn.Center().y - enrollBtn.Size().y / 2);
    versusEnrollBtn.SetInteractable(true);
    PointAt(versusEnrollBtn, versusEnrollPanel, versusEnrollArrow);
}

// The home screen enrols and tells how it went. What follows waits until nothing lies over it.
void TutorialUI::OnVersusEnroll() {
    versusEnrollBtn.SetInteractable(false);
    if (VersusUser::Instance().UserGameStatus() == VersusUserStatus::IDLE)
        EventManager::Dispatch(EventConfig::VersusEnroll);
    else OnVersusEnrollResult(true);
}

// Newcomers who know each other need not wait a season. Whoever thinks better of it is shown the way once more.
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

// The league begins by the clock, and goes on, also while he is still being told about it. The home screen takes the talk
// up again.
void TutorialUI::GiveWayTo(std::string_view screen) {
    constexpr std::string_view news[] = {ScreenIds::SeasonBeginUI, ScreenIds::VersusNewsUI,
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
