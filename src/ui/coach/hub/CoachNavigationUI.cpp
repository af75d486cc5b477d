/*
 * Sets up the navigation bar of the coach's career, with the main page as its home. An entry may
 * carry a condition that is asked before its page opens, and a function that makes the properties
 * for that page.
 */
#include "ui/coach/hub/CoachNavigationUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachNavigationUI> entry{ScreenIds::CoachNavigationUI};

} // namespace

// The market and the page of the club can only be opened with a club.
CoachNavigationUI::CoachNavigationUI()
    : NavigationBar(ScreenIds::CoachNavigationUI, ScreenIds::CoachMainUI,
                    {{"userBtn", ScreenIds::CoachUserUI},
                     {"marketBtn", ScreenIds::CoachMarketUI, MayDeal, [] { return std::any(CoachMarketProperties()); }},
                     {"mainBtn", ScreenIds::CoachMainUI},
                     {"clubBtn", ScreenIds::CoachClubUI, HasClub},
                     {"honorBtn", ScreenIds::CoachHonorUI}}) {
    Listen(EventConfig::GoToMainUI, [this] { Go(ScreenIds::CoachMainUI); });
}

bool CoachNavigationUI::MayDeal() {
    if (!HasClub()) return false;
    // The club is checked first, so ErrorRetired appears only for a coach who has a club but may
    // not deal.
    if (CoachUser::Instance().ClubManager->Transfers.MayDeal()) return true;
    ErrorTips::Show(LangID::ErrorRetired);
    return false;
}

} // namespace Kickvale
