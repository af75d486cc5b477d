#include "ui/versus/home/VersusNavigationUI.h"

#include "ui/common/UIController.h"
#include "versus/season/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusNavigationUI> entry{ScreenIds::VersusNavigationUI};

} // namespace

VersusNavigationUI::VersusNavigationUI()
    : NavigationBar(ScreenIds::VersusNavigationUI, ScreenIds::VersusMainUI,
                    {{"marketBtn", ScreenIds::VersusMarketUI},
                     {"tacticBtn", ScreenIds::VersusFormationSettingUI},
                     {"mainBtn", ScreenIds::VersusMainUI},
                     {"clubBtn", ScreenIds::VersusClubUI},
                     {"totalRankBtn", ScreenIds::VersusRankListUI}}) {
    Listen(EventConfig::VersusMainUIRedPoint, [this] { RefreshRedPoint(); });
    Listen(EventConfig::VersusMarket, [this] { OnVersusMarketPanelOpen(); });
}

void VersusNavigationUI::OnPropertiesSet() {
    NavigationBar::OnPropertiesSet();
    RefreshRedPoint();
}

// From wherever he is. What the season has brought stays until he has seen it.
void VersusNavigationUI::OnVersusMarketPanelOpen() {
    UIController& screens = UIController::Instance();
    if (screens.IsPanelShow(ScreenIds::VersusMarketUI)) return;
    screens.HidePanels();
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::VersusBattleDetailUI); // he can read it again
    Go(ScreenIds::VersusMarketUI);
}

// The honours have their page at the club.
void VersusNavigationUI::RefreshRedPoint() {
    bool hasNews = VersusUser::Instance().HonorManager.RedPointNotice;
    View(*this, "clubBtn").Set("news", hasNews);
    honorRedPoint.Play(hasNews);
}

} // namespace Kickvale
