#pragma once

#include "engine/Frame.h"
#include "screen/items/PaintedItems.h"

#include <optional>

namespace engine {

// Confetti for a success: it is shot up from both sides, then some more comes down. It begins when its screen appears
// and ends after some seconds. Snow falls a little longer and then stands still.
class ConfettiItem : public PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Confetti)
    Q_PROPERTY(bool thrown MEMBER _thrown NOTIFY thrownChanged) // false until there is a reason
    Q_PROPERTY(bool snow MEMBER _snow NOTIFY changed)
    Q_PROPERTY(bool coins MEMBER _coins NOTIFY changed) // in place of paper
    Q_PROPERTY(QList<QColor> colors MEMBER _colors NOTIFY changed)
    // the paper fades out above this height, so that it covers no words
    Q_PROPERTY(double ground MEMBER _ground NOTIFY changed)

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
