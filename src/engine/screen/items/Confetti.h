#pragma once

#include "engine/core/Frame.h"
#include "engine/screen/items/PaintedItems.h"

#include <optional>

namespace engine {

// Paper in the air, for whoever has won something: two bangs from the sides, then it rains a little. It begins whenever
// its screen comes and is over after some seconds. Snow falls a little longer and then stands still, as in a picture.
class ConfettiItem : public PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Confetti)
    Q_PROPERTY(bool thrown MEMBER _thrown NOTIFY thrownChanged) // not before there is a reason
    Q_PROPERTY(bool snow MEMBER _snow NOTIFY changed)
    Q_PROPERTY(bool coins MEMBER _coins NOTIFY changed) // in place of paper
    Q_PROPERTY(QList<QColor> colors MEMBER _colors NOTIFY changed)
    Q_PROPERTY(double ground MEMBER _ground NOTIFY changed) // it is gone before it gets there: words stay free

public:
    explicit ConfettiItem(QQuickItem* parent = nullptr);

    void Paint(QPainter& painter) const override;

Q_SIGNALS:
    void thrownChanged();

private:
    void Begin();
    void Fall();
    void PaintPaper(QPainter& painter, int index) const;
    void PaintFlake(QPainter& painter, int index) const;

    bool _thrown = true, _snow = false, _coins = false;
    QList<QColor> _colors;
    double _ground = 0;
    double _time = 0; // since it began
    std::optional<FrameHook> _falling;
};

} // namespace engine
