#include "ui/versus/home/VersusNavigationUI.h"

#include "versus/season/VersusUser.h"
#include "versus/storage/VersusService.h"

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
    Listen(EventConfig::VersusServiceChange, [this] { Set("isSilent", !VersusService::IsAnswering()); });
    Listen(EventConfig::VersusMarket, [this] { Go(ScreenIds::VersusMarketUI); });
}

void VersusNavigationUI::OnPropertiesSet() {
    NavigationBar::OnPropertiesSet();
    RefreshRedPoint();
    Set("isSilent", !VersusService::IsAnswering());
}

// The honours have their page at the club.
void VersusNavigationUI::RefreshRedPoint() {
    bool hasNews = VersusUser::Instance().HonorManager.RedPointNotice;
    View(*this, "clubBtn").Set("news", hasNews);
    honorRedPoint.Play(hasNews);
}

} // namespace Kickvale
