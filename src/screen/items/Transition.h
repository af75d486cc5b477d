#pragma once

#include "screen/Tween.h"

#include <QQuickItem>

namespace engine {

// How a screen comes or goes. Layouts choose one and set it up: `entry: PopWindowFX { scaleTime: 0.3 }`.
class Transition : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    using QObject::QObject;

    // Calls back exactly once, at its end. Completing the returned tween ends it at once.
    virtual Tween Animate(View target, std::function<void()> callWhenFinished) = 0;
};

class FadeInTransition : public Transition {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double duration MEMBER duration)

public:
    Tween Animate(View target, std::function<void()> callWhenFinished) override;

    double duration = 0.2;
};

class FadeOutTransition : public Transition {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double duration MEMBER duration)

public:
    Tween Animate(View target, std::function<void()> callWhenFinished) override;

    double duration = 0.3;
};

// Fades the screen while its content grows in or shrinks away.
class ScaleAndFadeTransition : public Transition {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isOutAnimation MEMBER isOutAnimation)
    Q_PROPERTY(double duration MEMBER duration)

public:
    Tween Animate(View target, std::function<void()> callWhenFinished) override;

    bool isOutAnimation = false;
    double duration = 0.5;
    Ease ease = Ease::Linear; // of the content on its way out
};

// For dialogs: the content springs open, then the buttons come one after another.
class PopWindowFX : public Transition {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double scaleSize MEMBER scaleSize)
    Q_PROPERTY(double scaleTime MEMBER scaleTime)
    Q_PROPERTY(double biasY MEMBER biasY)
    Q_PROPERTY(double showTime MEMBER showTime)
    Q_PROPERTY(bool flag MEMBER flag)

public:
    Tween Animate(View target, std::function<void()> callWhenFinished) override;

    double scaleSize = 0.5, scaleTime = 0.2;
    double biasY = 50; // buttons rise from there
    double showTime = 0.1;
    bool flag = true; // false: everything fades in at once

private:
    Tween _sequence;
};

// For windows with a panel and a row of buttons that are revealed one by one.
class WindowFX : public Transition {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double startSize MEMBER startSize)
    Q_PROPERTY(double showTime MEMBER showTime)
    Q_PROPERTY(QQuickItem* panel MEMBER panel)
    Q_PROPERTY(QList<QQuickItem*> buttons MEMBER buttons)

public:
    Tween Animate(View target, std::function<void()> callWhenFinished) override;

    double startSize = 0.5, showTime = 0.2;
    QQuickItem* panel = nullptr;
    QList<QQuickItem*> buttons;
};

// For great moments: the background appears, then `thing`, then the text line by line.
class RevealTransition : public Transition {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* thing MEMBER thing)

public:
    // Calls back as soon as the background is there, so that the player can go on before the last line.
    Tween Animate(View target, std::function<void()> callWhenFinished) override;

    QQuickItem* thing = nullptr;

private:
    Tween _sequence;
};

// Fades in a view with everything in it.
class FadeInFX {
public:
    static Tween Play(const View& view, double showTime) { return Fade(view, From(0), showTime).Play(); }
};

} // namespace engine
