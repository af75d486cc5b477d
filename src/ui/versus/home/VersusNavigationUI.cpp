#include "ui/versus/home/VersusNavigationUI.h"

#include "ui/common/UIController.h"
#include "versus/user/VersusUser.h"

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

// Leads to the market from any screen. Results of the season that the player has not seen stay open.
void VersusNavigationUI::OnVersusMarketPanelOpen() {
    UIController& screens = UIController::Instance();
    if (screens.IsPanelShow(ScreenIds::VersusMarketUI)) return;
    screens.HidePanels();
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::VersusBattleDetailUI); // can be opened again
    Go(ScreenIds::VersusMarketUI);
}

// Marks the club's button, because the honours are on the club's page.
void VersusNavigationUI::RefreshRedPoint() {
    bool hasNews = VersusUser::Instance().HonorManager.RedPointNotice;
    View(*this, "clubBtn").Set("news", hasNews);
    honorRedPoint.Play(hasNews);
}

} // namespace Kickvale
