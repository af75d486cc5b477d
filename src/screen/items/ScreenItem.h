#pragma once

#include "screen/items/Transition.h"

#include <QPointer>

namespace engine {

// The root of every screen's layout: how the screen comes and goes.
class ScreenItem : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(ScreenRoot)
    Q_PROPERTY(QString level MEMBER level NOTIFY levelChanged)
    Q_PROPERTY(engine::Transition* entry MEMBER entry)
    Q_PROPERTY(engine::Transition* exit MEMBER exit)
    Q_PROPERTY(QQuickItem* content MEMBER content)     // what a transition moves
    Q_PROPERTY(QQuickItem* keysBegin MEMBER keysBegin) // where the first arrow leads; null: to the nearest item
    // what lies open on the screen: the focus stays there until it is closed
    Q_PROPERTY(QQuickItem* keysWithin MEMBER keysWithin)
    Q_PROPERTY(bool heardWhileLeaving MEMBER heardWhileLeaving)
    Q_PROPERTY(bool onlyReports MEMBER onlyReports) // a press that is held down leads on from this page
    Q_PROPERTY(double glance MEMBER glance)         // seconds between two clicks of such a press here
    Q_PROPERTY(QString enterWords MEMBER enterWords NOTIFY enterWordsChanged) // the button that Enter presses at first
    Q_PROPERTY(bool letsThrough MEMBER letsThrough NOTIFY letsThroughChanged)
    Q_PROPERTY(bool covers MEMBER covers) // false: the screens below keep the mouse and the keys

public:
    explicit ScreenItem(QQuickItem* parent = nullptr) : QQuickItem(parent) { setFlag(ItemIsFocusScope); }

    // Whether it takes touches and keys away from the screens below. Bars, notices and toasts do not. A curtain takes
    // none from screens that were opened after it when it `letsThrough`.
    bool StopsKeys() const { return covers && !IsBar() && level != "notices" && level != "toasts"; }
    bool IsBar() const { return level == "bars"; }

    // Takes the keyboard focus away, as it was when the screen was opened.
    void DropFocus() {
        lastFocus = nullptr;
        if (QQuickItem* last = scopedFocusItem()) last->setFocus(false);
    }

    QString level = "panels"; // the name of an engine::Layer
    Transition* entry = nullptr;
    Transition* exit = nullptr;
    QQuickItem *content = nullptr, *keysBegin = nullptr, *keysWithin = nullptr;
    QString enterWords;
    bool heardWhileLeaving = false;
    bool onlyReports = false;
    double glance = 0.6;
    bool leaving = false, letsThrough = false, covers = true;
    QPointer<QQuickItem> lastFocus; // what had the focus when another screen came over this one; it may be in the bar

Q_SIGNALS:
    void levelChanged();
    void enterWordsChanged();
    void letsThroughChanged();
};

} // namespace engine
