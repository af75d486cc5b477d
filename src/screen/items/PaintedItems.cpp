/*
 * Lets Qt Quick items paint themselves with QPainter inside the scene graph, and implements a
 * plate, a spotlight and a radar web on top of that. Each item gets a PaintNode, which fetches the
 * window's painter, sets clip, transform and opacity, and calls the item's Paint in item
 * coordinates. The changed signal schedules a repaint, so a property has to reach it to become
 * visible.
 */
#include "screen/items/PaintedItems.h"

#include <QPainter>
#include <QPainterPath>
#include <QPointer>
#include <QQuickWindow>
#include <QSGRenderNode>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {

namespace {

class PaintNode : public QSGRenderNode {
public:
    explicit PaintNode(PaintedItem* item) : _item(item) {}

    void render(const RenderState* state) override {
        if (!_item || !_item->window()) return;
        auto* painter = static_cast<QPainter*>(
            _item->window()->rendererInterface()->getResource(_item->window(), QSGRendererInterface::PainterResource));
        // Qt provides this painter only with the software backend; with others nothing is painted.
        if (!painter) return;
        // The clip is set before the transform, since QPainter would otherwise read the region in
        // item coordinates. A missing or empty region can mean no clipping or nothing visible,
        // which IsClipped tells apart.
        if (const QRegion* region = state->clipRegion(); region && !region->isEmpty())
            painter->setClipRegion(*region, Qt::ReplaceClip);
        else if (IsClipped()) return; // all of it is clipped away
        painter->setTransform(matrix()->toTransform());
        painter->setOpacity(inheritedOpacity());
        painter->setRenderHint(QPainter::Antialiasing);
        _item->Paint(*painter);
    }

    StateFlags changedStates() const override { return {}; }
    RenderingFlags flags() const override { return BoundedRectRendering; }
    QRectF rect() const override { return _item ? _item->boundingRect() : QRectF(); }

private:
    // Looks for a clipping item from this one up through its parents; the pointer is null, and so
    // false, when there is none.
    bool IsClipped() const {
        const QQuickItem* item = _item;
        while (item && !item->clip()) item = item->parentItem();
        return item;
    }

    QPointer<PaintedItem> _item;
};

} // namespace

PaintedItem::PaintedItem(QQuickItem* parent) : QQuickItem(parent) {
    // Without this flag Qt does not call updatePaintNode.
    setFlag(ItemHasContents);
    connect(this, &PaintedItem::changed, this, [this] { update(); });
}

QSGNode* PaintedItem::updatePaintNode(QSGNode* node, UpdatePaintNodeData*) {
    if (!node) node = new PaintNode(this);
    // The scene graph cannot see what Paint reads from the item, so a reused node must be marked
    // to be rendered again.
    node->markDirty(QSGNode::DirtyMaterial | QSGNode::DirtyGeometry);
    return node;
}

PlateItem::PlateItem(QQuickItem* parent) : PaintedItem(parent) {
    // Passes each property's own signal on to changed, which the base class turns into a repaint.
    for (auto signal : {&PlateItem::colorChanged, &PlateItem::toColorChanged, &PlateItem::shapeChanged,
                        &PlateItem::radiusChanged, &PlateItem::edgeChanged, &PlateItem::edgeColorChanged})
        connect(this, signal, this, &PlateItem::changed);
}

void PlateItem::Paint(QPainter& painter) const {
    // A pen is centred on its outline, so moving in by half its width keeps the edge inside the
    // item.
    QRectF box = boundingRect().adjusted(_edge / 2, _edge / 2, -_edge / 2, -_edge / 2);
    QBrush brush = _color;
    if (_toColor.isValid()) {
        QLinearGradient shade(box.topLeft(), _flat ? box.topRight() : box.bottomLeft());
        shade.setColorAt(0, _color);
        shade.setColorAt(1, _toColor);
        brush = shade;
    }
    painter.setBrush(brush);
    painter.setPen(_edge > 0 ? QPen(_edgeColor, _edge) : QPen(Qt::NoPen));
    // Limits the corners to half the shorter side: a radius of 99 on a box of 100 by 40 becomes
    // 20, which gives round ends.
    double radius = std::min({_radius, box.width() / 2, box.height() / 2});
    if (_squareBelow) {
        QPainterPath shape;
        shape.moveTo(box.bottomLeft());
        // Angles count counterclockwise from the right, so 180 with a sweep of -90 leads from the
        // left side up to the top.
        shape.arcTo(QRectF(box.left(), box.top(), 2 * radius, 2 * radius), 180, -90);
        shape.arcTo(QRectF(box.right() - 2 * radius, box.top(), 2 * radius, 2 * radius), 90, -90);
        shape.lineTo(box.bottomRight());
        shape.closeSubpath();
        painter.drawPath(shape);
    } else {
        painter.drawRoundedRect(box, radius, radius);
    }
}

void SpotlightItem::Paint(QPainter& painter) const {
    QPointF center(_centerX < 0 ? width() / 2 : _centerX, _centerY < 0 ? height() / 2 : _centerY);
    QPainterPath cover;
    cover.addRect(boundingRect());
    cover.addEllipse(center, _radius, _radius); // an area that the path covers twice stays open
    painter.fillPath(cover, _color);
}

QPolygonF RadarItem::Web(const QList<double>& distances) const {
    double rim = std::min(width(), height()) / 2 - 2;
    QPolygonF corners;
    for (qsizetype i = 0; i < distances.size(); ++i) {
        double angle = 2 * std::numbers::pi * double(i) / double(distances.size());
        // Values outside 0 to 1 are held at the middle or the rim.
        double distance = rim * std::clamp(distances[i], 0.0, 1.0);
        // Corners run clockwise from the top, as y grows downwards: with four values the second
        // lies on the right.
        corners << QPointF(width() / 2 + distance * std::sin(angle), height() / 2 - distance * std::cos(angle));
    }
    return corners;
}

void RadarItem::Paint(QPainter& painter) const {
    // Fewer than three corners enclose no area, so nothing is painted, not even the web.
    if (_values.size() < 3) return;
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(_webColor, 2));
    // Web with equal values gives a ring whose corners lie on the same spokes as those of the real
    // values.
    for (double ring : {1.0, 2.0 / 3, 1.0 / 3}) painter.drawPolygon(Web(QList<double>(_values.size(), ring)));
    QPointF middle = boundingRect().center();
    for (const QPointF& corner : Web(QList<double>(_values.size(), 1))) painter.drawLine(middle, corner);

    // Full strength from 160 pixels on the shorter side, half at 80 or less, and 0.75 at 120.
    double fine = std::clamp(std::min(width(), height()) / 160, 0.5, 1.0); // thinner lines in a small one
    QColor inside = _color;
    inside.setAlphaF(0.4f);
    painter.setBrush(inside);
    painter.setPen(QPen(_color, 4 * fine, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.drawPolygon(Web(_values));
    painter.setBrush(_color);
    painter.setPen(Qt::NoPen);
    for (const QPointF& corner : Web(_values)) painter.drawEllipse(corner, 6 * fine, 6 * fine);
}

} // namespace engine
