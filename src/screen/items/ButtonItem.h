#pragma once

#include <QQuickItem>

namespace engine {

// Takes touches, mouse clicks and keys; layouts give a button its look. They use it through Touchable and Switchable,
// which also describe it to screen readers.
class ButtonItem : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(TouchArea)
    Q_PROPERTY(bool interactable MEMBER _interactable NOTIFY interactableChanged)
    Q_PROPERTY(bool pressed MEMBER _pressed NOTIFY pressedChanged)
    Q_PROPERTY(bool hovered MEMBER _hovered NOTIFY hoveredChanged)
    Q_PROPERTY(QString sound MEMBER _sound NOTIFY soundChanged)
    Q_PROPERTY(bool enterKey MEMBER _enterKey NOTIFY keysChanged)   // Enter presses it, or leads to it from another button
    Q_PROPERTY(bool binding MEMBER _binding NOTIFY keysChanged)     // Enter presses it only while it has the focus
    Q_PROPERTY(bool escapeKey MEMBER _escapeKey NOTIFY keysChanged) // Escape presses it
    Q_PROPERTY(int ownKey MEMBER _ownKey NOTIFY keysChanged)        // this key presses it too: Qt.Key_1
    Q_PROPERTY(bool byKeys MEMBER _byKeys NOTIFY interactableChanged) // whether arrows and Tab stop at it
    Q_PROPERTY(bool leads MEMBER _leads)     // holding it down clicks it, then the buttons that lead on after it
    Q_PROPERTY(bool repeats MEMBER _repeats) // a press that is held down clicks it again and again
    Q_PROPERTY(bool closes MEMBER _closes)   // only closes or turns its page: holding it down clicks nothing else
    Q_PROPERTY(bool held MEMBER _held)       // true during a click that a held press repeats
    Q_PROPERTY(QString words READ Words NOTIFY wordsChanged)          // the texts on it

public:
    explicit ButtonItem(QQuickItem* parent = nullptr);

    // For screen readers, which may press again what has just disappeared.
    Q_INVOKABLE void press() {
        if (isVisible()) Click();
    }
    virtual void Click();
    bool TakesKey(int key) const;
    void PressByKey(int key, bool isHeld);
    void PressByScreenKey(int key, bool isHeld, bool areKeysElsewhere);
    bool IsBinding() const { return _binding; }
    bool Repeats() const { return _repeats; }
    bool LeadsOn() const; // holding it down goes on from page to page
    bool OnlyLeadsOn() const { return _closes || LeadsFromResult(); } // or closes its page

    // A click by a press that is held down. The first one is the player's own, all others are repeats.
    void ClickHeld(bool isFirst);

    // False when the button is disabled, input is locked, or the screen is closing and takes no more touches. Also when a
    // click in this frame opens another screen: it comes with the next one, and nobody may pay twice until then.
    bool CanBeClicked() const;
    QString Words() const;

Q_SIGNALS:
    void clicked();
    void interactableChanged();
    void pressedChanged();
    void hoveredChanged();
    void soundChanged();
    void keysChanged();
    void wordsChanged();

protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseDoubleClickEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override;
    void hoverEnterEvent(QHoverEvent* event) override;
    void hoverLeaveEvent(QHoverEvent* event) override;
    void keyPressEvent(QKeyEvent* event) override;
    void componentComplete() override;

private:
    void SetPressed(bool pressed);
    void SetHovered(bool hovered);
    void EndUnclickedHold();
    bool LeadsFromResult() const;

    bool _interactable = true, _pressed = false, _hovered = false, _enterKey = false, _escapeKey = false;
    bool _leads = false, _repeats = false, _closes = false, _held = false, _binding = false, _byKeys = true;
    bool _isSpent = false; // this press has clicked already, so its release does not
    int _ownKey = 0;
    static inline const ButtonItem* _clickedLast = nullptr; // only compared, may be deleted
    static inline double _lastClick = -1;                   // of any button, in frame time
    QString _sound = "normal_btn_click";
};

// A button that is on or off.
class ToggleItem : public ButtonItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(SwitchArea)
    Q_PROPERTY(bool on READ IsOn WRITE SetOn NOTIFY onChanged)
    Q_PROPERTY(bool isTab MEMBER _isTab) // its page lies below it

public:
    using ButtonItem::ButtonItem;

    void Click() override;
    bool IsOn() const { return _on; }
    bool IsChoice() const { return !_isTab && GroupOf(); } // one of several
    ToggleItem* OpenTab() const;                           // the open tab of its row; null when this is no tab
    void SetOn(bool on);

Q_SIGNALS:
    void onChanged();

private:
    void keyPressEvent(QKeyEvent* event) override;
    class ToggleGroupItem* GroupOf() const;
    bool _on = false, _isTab = false;
};

// Lets at most one of the toggles inside it be on.
class ToggleGroupItem : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Choice)
    Q_PROPERTY(int selected READ Selected WRITE Select NOTIFY selectedChanged)

public:
    using QQuickItem::QQuickItem;

    int Selected() const;
    void Select(int index);
    void TurnOffOthers(const ToggleItem& chosen);
    ToggleItem* Chosen() const; // null for none

Q_SIGNALS:
    void selectedChanged();

private:
    QList<ToggleItem*> Toggles() const;
    void componentComplete() override;
    int _first = -1; // chosen by the layout before it had toggles
};

} // namespace engine
