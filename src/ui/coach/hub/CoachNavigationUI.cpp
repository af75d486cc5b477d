#include "ui/coach/hub/CoachNavigationUI.h"

#include "coach/results/CoachScreenProperties.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachNavigationUI> entry{ScreenIds::CoachNavigationUI};

} // namespace

// The market and the page of the club can only be opened with a club.
CoachNavigationUI::CoachNavigationUI()
    : NavigationBar(ScreenIds::CoachNavigationUI, ScreenIds::CoachMainUI,
                    {{"userBtn", ScreenIds::CoachUserUI},
                     {"marketBtn", ScreenIds::CoachMarketUI, HasClub, [] { return std::any(CoachMarketProperties()); }},
                     {"mainBtn", ScreenIds::CoachMainUI},
                     {"clubBtn", ScreenIds::CoachClubUI, HasClub},
                     {"honorBtn", ScreenIds::CoachHonorUI}}) {
    Listen(EventConfig::GoToMainUI, [this] { Go(ScreenIds::CoachMainUI); });
}

} // namespace Kickvale
