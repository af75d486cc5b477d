#include "screen/ScreenFrame.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "screen/Display.h"
#include "screen/HeldPress.h"
#include "screen/KeySteps.h"
#include "screen/PressSeries.h"
#include "screen/ScreenEntry.h"
#include "screen/items/ButtonItem.h"
#include "screen/items/ScreenItem.h"

#include <QAccessible>
#include <QQuickWindow>
#include <cmath>

namespace engine {

namespace {

constexpr double LayerHeight = 1e6; // more openings than a run will ever see

const ScreenItem* BarAround(const QQuickItem* item) {
    while (item && !qobject_cast<const ScreenItem*>(item)) item = item->parentItem();
    auto* screen = static_cast<const ScreenItem*>(item);
    return screen && screen->IsBar() ? screen : nullptr;
}

void Collect(QQuickItem* item, int key, std::vector<ButtonItem*>& buttons) {
    for (QQuickItem* child : item->childItems()) {
        auto* button = qobject_cast<ButtonItem*>(child);
        if (button && button->TakesKey(key)) buttons.push_back(button);
        else Collect(child, key, buttons);
    }
}

// The first button on these screens that takes a key.
ButtonItem* FindButton(const std::vector<QQuickItem*>& screens, int key) {
    std::vector<ButtonItem*> buttons;
    for (QQuickItem* screen : screens) Collect(screen, key, buttons);
    return buttons.empty() ? nullptr : buttons.front();
}

// Tells a screen reader which texts have come or gone while another screen lay over this one: Qt tells it only for a
// screen that can be reached.
void TellTexts(const QQuickItem& item) {
    for (QQuickItem* child : item.childItems()) {
        if (!child->property("spoken").isValid() || !child->inherits("QQuickText")) {
            TellTexts(*child);
            continue;
        }
        QAccessibleEvent seen(child, child->isVisible() ? QAccessible::ObjectShow : QAccessible::ObjectHide);
        QAccessible::updateAccessibility(&seen);
    }
}

// What a screen reader calls a button.
QString WordsOf(const ButtonItem* button) {
    QString label = button ? button->property("label").toString() : QString();
    return button && label.isEmpty() ? button->Words() : label;
}

} // namespace

ScreenFrame::ScreenFrame() {
    Display::Instance().OnKey([this](int key, bool isHeld) { PressKey(key, isHeld); });
}

ScreenFrame::~ScreenFrame() {
    Display::Instance().OnKey({});
    HeldPress::End();
    PressSeries::End();
}

ScreenBase* ScreenFrame::Make(std::string_view id) {
    if (ScreenBase* made = GetScreenById(id)) return made;
    const ScreenEntryBase* entry = ScreenEntryBase::Find(id);
    if (!entry) {
        LogError("There is no screen {}", id);
        return nullptr;
    }
    std::unique_ptr<ScreenBase> screen = entry->make();
    Layout::ThrowIfViewsAreMissing();
    return _screens.emplace(id, std::move(screen)).first->second.get();
}

bool ScreenFrame::ShowScreen(std::string_view id, const std::any* properties) {
    ScreenBase* screen = Make(id);
    if (!screen) return false;
    if (screen->IsLeaving()) screen->CutTransition();
    if (!screen->SetProperties(properties)) {
        LogError("{} was opened without what it has to show", id);
        return false;
    }
    Raise(*screen);
    screen->BeginOpening();
    UpdateFrontScreen();
    QAccessibleEvent opened(screen->Item(), QAccessible::ObjectShow); // a screen reader says a notice
    QAccessible::updateAccessibility(&opened);
    return true;
}

void ScreenFrame::Raise(ScreenBase& screen) {
    QQuickItem* item = screen.Item();
    item->setParentItem(Display::Instance().Canvas());
    item->setZ(double(screen.GetLayer()) * LayerHeight + ++_opened);
}

// Disables the screens below the front one for touches, keys and screen readers. A screen that comes to the front again
// gets the keyboard focus back where it was.
void ScreenFrame::UpdateFrontScreen() {
    std::vector<ScreenBase*> visible = Visible();
    const QQuickWindow* window = Display::Instance().Canvas()->window();
    QQuickItem* focus = window ? window->activeFocusItem() : nullptr;
    const ScreenBase* front = nullptr;
    auto isCovered = [&](const ScreenBase& screen) {
        auto opened = [](const ScreenBase& one) { return std::fmod(one.Item()->z(), LayerHeight); };
        return front && !(front->Root()->letsThrough && opened(screen) > opened(*front));
    };
    for (auto screen = visible.rbegin(); screen != visible.rend(); ++screen) {
        bool isReached = !isCovered(**screen);
        (*screen)->Item()->setEnabled(isReached);
        if (isReached && (*screen)->Root()->StopsKeys()) front = *screen;
    }
    ScreenItem* root = front ? front->Root() : nullptr;
    if (root == _front) return;
    if (_front) _front->lastFocus = focus;
    _front = root;
    _seenSince = Clock::Time();
    if (!root) return;
    if (QAccessible::isActive()) TellTexts(*root);
    root->setProperty("enterWords", WordsOf(FindButton({root}, Qt::Key_Return)));
    auto isThere = [](const QQuickItem* item) {
        return item && item->window() && item->isEnabled() && item->isVisible();
    };
    // A screen reader reads a page when it gets the focus, so that the bar does not keep it.
    if (QAccessible::isActive() && (!isThere(root->lastFocus) || BarAround(root->lastFocus))) {
        root->DropFocus();
        return root->forceActiveFocus();
    }
    const ScreenItem* bar = !root->lastFocus && isThere(focus) ? BarAround(focus) : nullptr;
    if (bar) return (bar->keysBegin ? bar->keysBegin : focus)->forceActiveFocus(); // the bar's entry for this page
    (isThere(root->lastFocus) ? root->lastFocus.data() : root)->forceActiveFocus();
}

void ScreenFrame::HideScreen(std::string_view id) {
    if (ScreenBase* screen = GetScreenById(id)) screen->Hide();
}

void ScreenFrame::HideAll() {
    for (ScreenBase* screen : Visible()) screen->Hide();
}

void ScreenFrame::DeleteHidden(const std::function<bool(const ScreenBase&)>& stays) {
    std::erase_if(_screens, [&](const auto& entry) { return !entry.second->IsVisible() && !stays(*entry.second); });
}

ScreenBase* ScreenFrame::GetScreenById(std::string_view id) const {
    auto found = _screens.find(id);
    return found == _screens.end() ? nullptr : found->second.get();
}

bool ScreenFrame::IsPanelShow(std::string_view id) const {
    ScreenBase* screen = GetScreenById(id);
    return screen && screen->IsVisible();
}

std::vector<ScreenBase*> ScreenFrame::Visible() const {
    std::vector<ScreenBase*> visible;
    for (const auto& [id, screen] : _screens)
        if (screen->IsVisible()) visible.push_back(screen.get());
    std::sort(visible.begin(), visible.end(), [](auto* a, auto* b) { return a->Item()->z() < b->Item()->z(); });
    return visible;
}

// Ends the closing transition of the front screen when the player goes on with the arrows or types: the page below is
// visible already. Arrows still reach the buttons of a question that closes, letters have nothing to do there.
void ScreenFrame::FinishClosingFront(bool isTyping) {
    const ScreenItem* front = _front;
    if (!front || !front->leaving || (front->heardWhileLeaving && !isTyping)) return;
    for (ScreenBase* screen : Visible())
        if (screen->Root() == front) screen->CutTransition();
    UpdateFrontScreen();
}

// The screens that are offered the keys, from the top down. Where something like a list lies open, only that.
std::vector<QQuickItem*> ScreenFrame::ItemsThatGetKeys() const {
    std::vector<QQuickItem*> asked;
    std::vector<ScreenBase*> visible = Visible();
    for (auto screen = visible.rbegin(); screen != visible.rend(); ++screen) {
        if (!(*screen)->Item()->isEnabled()) continue;
        QQuickItem* open = (*screen)->Root()->keysWithin;
        asked.push_back(open ? open : (*screen)->Item());
        if (open) break;
    }
    return asked;
}

// A press that is held down clicks the next main button, when its page only reports and has been visible for a moment.
void ScreenFrame::RepeatHeldPress() {
    bool passesResults = _front && _front->level == "results" && HeldPress::PassesResults();
    if (!_front || !(HeldPress::IsOn() || passesResults)) return;
    ButtonItem *first = HeldPress::TakeMouseButton(), *next = first;
    if (!first) {
        if (Clock::Time() < std::max(_seenSince, HeldPress::Since()) + _front->glance) return;
        next = FindButton(ItemsThatGetKeys(), Qt::Key_Return);
        if (!next || !next->CanBeClicked() || !(next->Repeats() || _front->onlyReports)) return;
    }
    _seenSince = Clock::Time();
    HeldPress::HasPassed();
    if (!first && _front->level != "results") HeldPress::BeginTurn();
    next->ClickHeld(first);
}

// Offers a key to the screens from the top down. A key that is held down repeats only when it moves the focus or
// scrolls.
void ScreenFrame::PressKey(int key, bool isHeld) {
    if (key == Qt::Key_Space) key = Qt::Key_Return; // Space does what Enter does
    bool isStep = (key >= Qt::Key_Home && key <= Qt::Key_PageDown) || key == Qt::Key_Tab || key == Qt::Key_Backtab;
    bool isLetter = (key > Qt::Key_Space && key < Qt::Key_Escape) || key == Qt::Key_Backspace;
    if (isStep || isLetter) FinishClosingFront(isLetter);
    std::vector<QQuickItem*> asked = ItemsThatGetKeys();
    ButtonItem* main = FindButton(asked, Qt::Key_Return);
    const QQuickItem* keys = FocusedItem(*Display::Instance().Canvas()->window());
    if (ButtonItem* button = FindButton(asked, key)) {
        if (BarAround(keys) && BarAround(button)) button->forceActiveFocus(Qt::TabFocusReason);
        bool isEnter = key == Qt::Key_Return || key == Qt::Key_Enter;
        return button->PressByScreenKey(key, isHeld, isEnter && keys && !keys->inherits("QQuickTextInput"));
    }
    const QQuickItem* begin = main && !main->IsBinding() ? main : nullptr;
    bool isDone = (isStep || !isHeld) && MoveFocus(asked, key, begin);
    if (QQuickItem* field = isLetter && !isDone ? OnlyField(asked) : nullptr)
        field->forceActiveFocus(Qt::TabFocusReason);
}

} // namespace engine
