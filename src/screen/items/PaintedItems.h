#pragma once

#include <QColor>
#include <QQuickItem>

class QPainter;

namespace engine {

// Drawn straight onto the window, so that it is sharp and smooth at every size of the canvas.
class PaintedItem : public QQuickItem {
    Q_OBJECT

public:
    explicit PaintedItem(QQuickItem* parent = nullptr);

    virtual void Paint(QPainter& painter) const = 0;

Q_SIGNALS:
    void changed();

private:
    QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData* data) override;
};

// The background of cards, buttons and rows: round corners, one colour or two, an edge.
class PlateItem : public PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Plate)
    Q_PROPERTY(QColor color MEMBER _color NOTIFY colorChanged)
    Q_PROPERTY(QColor toColor MEMBER _toColor NOTIFY toColorChanged) // at the lower end; with `flat` at the right one
    Q_PROPERTY(bool flat MEMBER _flat NOTIFY shapeChanged)
    Q_PROPERTY(double radius MEMBER _radius NOTIFY radiusChanged)
    Q_PROPERTY(bool squareBelow MEMBER _squareBelow NOTIFY shapeChanged) // round corners above only
    Q_PROPERTY(double edge MEMBER _edge NOTIFY edgeChanged)
    Q_PROPERTY(QColor edgeColor MEMBER _edgeColor NOTIFY edgeColorChanged)

public:
    explicit PlateItem(QQuickItem* parent = nullptr);
    void Paint(QPainter& painter) const override;

Q_SIGNALS: // one for each property, because one may depend on another: `edgeColor: Qt.lighter(color)`
    void colorChanged();
    void toColorChanged();
    void shapeChanged();
    void radiusChanged();
    void edgeChanged();
    void edgeColorChanged();

private:
    QColor _color = Qt::transparent, _toColor, _edgeColor = Qt::transparent;
    double _radius = 0, _edge = 0;
    bool _flat = false, _squareBelow = false;
};

// Covers everything but a round hole.
class SpotlightItem : public PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Spotlight)
    Q_PROPERTY(double radius MEMBER _radius NOTIFY changed)
    Q_PROPERTY(double centerX MEMBER _centerX NOTIFY changed) // the middle of the item when below 0
    Q_PROPERTY(double centerY MEMBER _centerY NOTIFY changed)
    Q_PROPERTY(QColor color MEMBER _color NOTIFY changed)

public:
    using PaintedItem::PaintedItem;
    void Paint(QPainter& painter) const override;

private:
    double _radius = 1500, _centerX = -1, _centerY = -1;
    QColor _color = Qt::black;
};

// A web with one corner for each value: 0 in the middle, 1 at the rim. The first corner is on top.
class RadarItem : public PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(Radar)
    Q_PROPERTY(QList<double> values MEMBER _values NOTIFY changed)
    Q_PROPERTY(QColor color MEMBER _color NOTIFY changed)
    Q_PROPERTY(QColor webColor MEMBER _webColor NOTIFY changed)

public:
    using PaintedItem::PaintedItem;
    void Paint(QPainter& painter) const override;

private:
    QPolygonF Web(const QList<double>& distances) const;

    QList<double> _values{0, 0, 0, 0, 0, 0};
    QColor _color, _webColor;
};

} // namespace engine
