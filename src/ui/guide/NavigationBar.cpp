/*
 * Keeps one page of a mode open and marks its tab in the bar. A press asks the tab whether its
 * page may open, then Go() closes the current page and Open() marks and requests the next one by
 * event. If that page fails to open, the bar falls back to the home page.
 */
#include "ui/guide/NavigationBar.h"

#include "data/common/Tips.h"
#include "ui/common/AudioManager.h"
#include "ui/common/UIController.h"
#include "ui/modes/CareerMode.h"

#include <algorithm>

namespace Kickvale {

NavigationBar::NavigationBar(std::string_view id, std::string_view home, std::vector<Tab> tabs)
    : Panel(id), _home(home), _tabs(std::move(tabs)), curPanel(home) {
    // The handlers keep references into `_tabs`, which is const, so its elements stay where they
    // are.
    for (const Tab& tab : _tabs) Button(*this, tab.button).OnClick([this, &tab] { Press(tab.screen); });
    Listen(EventConfig::UIOpenFailed, [this](const EventArgs& args) {
        // The home page is excepted, because retrying it after its own failure could go round
        // without end.
        if (args.Get<std::string>(0) == curPanel && curPanel != _home) Open(Find(_home));
    });
}

void NavigationBar::OnPropertiesSet() {
    auto isShown = [](const Tab& tab) { return UIController::Instance().IsPanelShow(tab.screen); };
    auto shown = std::ranges::find_if(_tabs, isShown);
    // The home page wins if it is shown together with another page, and also stands in if no page
    // is shown.
    bool isElsewhere = shown != _tabs.end() && !isShown(Find(_home));
    curPanel = isElsewhere ? shown->screen : _home;
    ShowCurrent();
}

void NavigationBar::Go(std::string_view screen) {
    EventManager::Dispatch(EventConfig::UIClosePanel, curPanel);
    Open(Find(screen));
}

bool NavigationBar::HasClub() {
    const CareerMode& career = CareerMode::Current();
    if (career.Clubs().GetClub()) return true;
    AudioManager::Instance().PlaySound(SoundId::MAIN_BTN_SWITCH);
    ErrorTips::Show(career.NoClubNotice(career.words.noMove));
    return false;
}

void NavigationBar::Press(std::string_view screen) {
    const Tab& tab = Find(screen);
    // Asked before the sound, because a refusal may play its own, as HasClub() does.
    if (tab.mayOpen && !tab.mayOpen()) return;
    AudioManager::Instance().PlaySound(SoundId::MAIN_BTN_SWITCH);
    Go(screen);
}

void NavigationBar::Open(const Tab& tab) {
    curPanel = tab.screen;
    ShowCurrent(); // comes first, so that the focus in the bar moves along
    EventManager::Dispatch(EventConfig::UIOpenPanel, tab.screen, tab.properties ? tab.properties() : std::any());
}

const NavigationBar::Tab& NavigationBar::Find(std::string_view screen) const {
    // `screen` must belong to one of the tabs, as must the home page: the result is used without a
    // test.
    return *std::ranges::find(_tabs, screen, &Tab::screen);
}

void NavigationBar::ShowCurrent() {
    for (const Tab& tab : _tabs) View(*this, tab.button).Set("on", tab.screen == curPanel);
}

} // namespace Kickvale
