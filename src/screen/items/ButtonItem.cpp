#include "screen/items/ButtonItem.h"

#include "engine/Clock.h"
#include "framework/EventManager.h"
#include "screen/Controls.h"
#include "screen/Display.h"
#include "screen/HeldPress.h"
#include "screen/KeySteps.h"
#include "screen/PressSeries.h"
#include "screen/items/ScreenItem.h"

#include <QFont>

namespace engine {

namespace {

template <class Kind>
Kind* Around(const QQuickItem* item) {
    for (QQuickItem* around = item->parentItem(); around; around = around->parentItem())
        if (Kind* found = qobject_cast<Kind*>(around)) return found;
    return nullptr;
}

void Collect(const QQuickItem* item, QList<ToggleItem*>& toggles) {
    for (QQuickItem* child : item->childItems()) {
        if (auto* toggle = qobject_cast<ToggleItem*>(child)) toggles << toggle;
        // a group inside keeps its own toggles
        else if (!qobject_cast<ToggleGroupItem*>(child)) Collect(child, toggles);
    }
}

// Calls `each` for every text on an item, in order. Symbols are texts too, but are left out.
template <class Each>
void ForEachText(const QQuickItem* thing, const Each& each) {
    for (QQuickItem* child : thing->childItems()) {
        if (!child->inherits("QQuickText")) ForEachText(child, each);
        else if (child->property("font").value<QFont>().family() != "Material Icons") each(child);
    }
}

} // namespace

ButtonItem::ButtonItem(QQuickItem* parent) : QQuickItem(parent) {
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptHoverEvents(true);
    setActiveFocusOnTab(true);
    auto follow = [this] {
        // a disabled button keeps the focus while it has it
        setActiveFocusOnTab(_byKeys && (_interactable || hasActiveFocus()));
    };
    connect(this, &ButtonItem::interactableChanged, this, follow);
    connect(this, &ButtonItem::activeFocusChanged, this, follow);
}

bool ButtonItem::CanBeClicked() const {
    const ScreenItem* screen = Around<ScreenItem>(this);
    bool isLeaving = screen && screen->leaving && !screen->heardWhileLeaving;
    bool isAnswered = _lastClick == Clock::Time() && Tavo::EventManager::IsQueued("UIOpenPanel");
    return _interactable && isEnabled() && !isLeaving && !isAnswered && !InputLock::IsOn() && !InputDelay::IsOn();
}

void ButtonItem::Click() {
    if (!CanBeClicked()) return;
    _lastClick = Clock::Time();
    if (TouchSound::Play) TouchSound::Play(_sound.toStdString());
    Q_EMIT clicked();
}

void ButtonItem::componentComplete() {
    QQuickItem::componentComplete();
    ForEachText(this, [this](QQuickItem* text) { connect(text, SIGNAL(spokenChanged()), SIGNAL(wordsChanged())); });
    Q_EMIT wordsChanged();
}

QString ButtonItem::Words() const {
    QStringList words;
    ForEachText(this, [&](const QQuickItem* text) {
        if (QString spoken = text->property("spoken").toString(); !spoken.isEmpty()) words << spoken;
    });
    return words.join(", ");
}

bool ButtonItem::TakesKey(int key) const {
    bool enter = key == Qt::Key_Return || key == Qt::Key_Enter;
    bool isMine = (_enterKey && enter) || (_escapeKey && key == Qt::Key_Escape) || (_ownKey != 0 && key == _ownKey);
    return isVisible() && _interactable && isMine;
}

void ButtonItem::SetPressed(bool pressed) {
    if (_pressed == pressed) return;
    _pressed = pressed;
    Q_EMIT pressedChanged();
}

void ButtonItem::SetHovered(bool hovered) {
    if (_hovered == hovered) return;
    _hovered = hovered;
    Q_EMIT hoveredChanged();
}

// On the pages of a turn every main button leads on.
bool ButtonItem::LeadsFromResult() const {
    const ScreenItem* screen = Around<ScreenItem>(this);
    return _enterKey && !_binding && !_closes && screen && screen->level == "results";
}

bool ButtonItem::LeadsOn() const { return _leads || _repeats || LeadsFromResult(); }

void ButtonItem::ClickHeld(bool isFirst) {
    _isSpent = isFirst;
    _held = !isFirst;
    Click();
    _held = false;
}

void ButtonItem::mousePressEvent(QMouseEvent* event) {
    SetPressed(_interactable && PressSeries::IsFor(*this));
    _isSpent = false;
    if (_pressed && LeadsOn()) HeldPress::BeginByMouse(this);
    event->accept();
}

// Ends a held press that has not clicked this button yet, because the player or another screen has taken the mouse away.
void ButtonItem::EndUnclickedHold() {
    if (_pressed && !_isSpent) HeldPress::End();
}

void ButtonItem::mouseMoveEvent(QMouseEvent* event) {
    if (!contains(event->position())) EndUnclickedHold();
}

void ButtonItem::mouseUngrabEvent() {
    EndUnclickedHold();
    SetPressed(false);
}

void ButtonItem::mouseReleaseEvent(QMouseEvent* event) {
    bool clicked = _pressed && !_isSpent && contains(event->position());
    SetPressed(false);
    if (!clicked) return;
    _clickedLast = this;
    Click();
}

// Qt calls this after the second press of a double click. A quick one does not count when the first click has brought
// another button under the mouse.
void ButtonItem::mouseDoubleClickEvent(QMouseEvent* event) {
    if (_clickedLast != this && PressSeries::IsQuick()) SetPressed(false);
    event->accept();
}

void ButtonItem::hoverEnterEvent(QHoverEvent*) { SetHovered(true); }
void ButtonItem::hoverLeaveEvent(QHoverEvent*) { SetHovered(false); }

void ButtonItem::keyPressEvent(QKeyEvent* event) {
    bool presses = event->key() == Qt::Key_Space || event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    // a disabled or hidden button leaves Enter to the screen
    event->setAccepted(presses && _interactable && isVisible());
    if (event->isAccepted() && !ScrollIntoView(this)) PressByKey(event->key(), event->isAutoRepeat());
}

// Ignores the keyboard's own repeats of a key that is held down; HeldPress repeats it instead. Escape presses only once:
// the player wants to leave this page, not to go on.
void ButtonItem::PressByKey(int key, bool isHeld) {
    if (isHeld || !PressSeries::IsFor(*this)) return;
    if (key != Qt::Key_Escape && LeadsOn()) HeldPress::BeginByKey();
    Click();
}

// Presses the button with a key while the focus is not on it. A binding button only gets the focus, so that a hasty
// Enter cannot sign a contract for three years. So does any button while the focus is on another one.
void ButtonItem::PressByScreenKey(int key, bool isHeld, bool areKeysElsewhere) {
    if (!_binding && !areKeysElsewhere) return PressByKey(key, isHeld);
    if (!isHeld) forceActiveFocus(Qt::TabFocusReason);
}

void ToggleItem::Click() {
    if (!CanBeClicked()) return;
    ToggleGroupItem* group = GroupOf();
    if (group && _on) return;
    ButtonItem::Click();
    SetOn(!_on);
}

void ToggleItem::SetOn(bool on) {
    if (_on == on) return;
    _on = on;
    ToggleGroupItem* group = GroupOf();
    if (group && on) group->TurnOffOthers(*this);
    Q_EMIT onChanged();
    if (group && (on || group->Selected() < 0)) Q_EMIT group->selectedChanged();
}

// Enter on a toggle that is chosen already leads on: from a tab into its page, from any other choice to the screen's
// main button.
void ToggleItem::keyPressEvent(QKeyEvent* event) {
    bool isEnter = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    if (!_on || !isEnter || !GroupOf()) return ButtonItem::keyPressEvent(event);
    if (!_isTab || !StepIntoPage(Around<ScreenItem>(this))) event->ignore();
}

ToggleGroupItem* ToggleItem::GroupOf() const { return Around<ToggleGroupItem>(this); }

ToggleItem* ToggleItem::OpenTab() const {
    const ToggleGroupItem* group = _isTab ? GroupOf() : nullptr;
    return group ? group->Chosen() : nullptr;
}

QList<ToggleItem*> ToggleGroupItem::Toggles() const {
    QList<ToggleItem*> toggles;
    Collect(this, toggles);
    return toggles;
}

ToggleItem* ToggleGroupItem::Chosen() const {
    int index = Selected();
    return index < 0 ? nullptr : Toggles()[index];
}

int ToggleGroupItem::Selected() const {
    QList<ToggleItem*> toggles = Toggles();
    for (int i = 0; i < toggles.size(); ++i)
        if (toggles[i]->IsOn()) return i;
    return -1;
}

void ToggleGroupItem::Select(int index) {
    QList<ToggleItem*> toggles = Toggles();
    if (toggles.isEmpty()) _first = index;
    if (index >= 0 && index < toggles.size()) return toggles[index]->SetOn(true);
    for (ToggleItem* toggle : toggles) toggle->SetOn(false);
}

void ToggleGroupItem::componentComplete() {
    QQuickItem::componentComplete();
    if (_first >= 0) Select(_first);
}

void ToggleGroupItem::TurnOffOthers(const ToggleItem& chosen) {
    for (ToggleItem* toggle : Toggles())
        if (toggle != &chosen) toggle->SetOn(false);
}

} // namespace engine
