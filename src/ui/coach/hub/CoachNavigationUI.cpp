#include "ui/coach/hub/CoachNavigationUI.h"

#include "coach/results/CoachScreenProperties.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachNavigationUI> entry{ScreenIds::CoachNavigationUI};

} // namespace

// Without a club there is nothing to buy for, and no page of it.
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
