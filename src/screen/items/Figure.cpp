/*
 * Paints a footballer from simple QPainter shapes around the origin, with his feet near y = 0 and
 * his head at negative y. Paint picks a plain small figure or a detailed large one, and both
 * mirror the limbs with a side of -1 or 1. The order of painting is the layering, so later shapes
 * hide the joints of earlier ones. Pen and brush stay changed afterwards.
 */
#include "screen/items/Figure.h"

#include <QPainter>
#include <QPainterPath>

namespace engine {

namespace {

constexpr QColor rim(5, 14, 24, 130), boot(0x16, 0x1C, 0x28), glove(0xFF, 0xFA, 0xEC), lips(0x8A, 0x3B, 0x32);

void Line(QPainter& painter, QColor color, double width, QPointF from, QPointF to) {
    painter.setPen(QPen(color, width, Qt::SolidLine, Qt::RoundCap));
    painter.drawLine(from, to);
}

} // namespace

// Separate from Paint, so that a caller can lift or tilt the painter in between and leave the
// shadow on the ground.
void Figure::PaintShadow(QPainter& painter) {
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(4, 20, 14, 90));
    painter.drawEllipse(QPointF(0, 0.5), 7, 2.6);
}

void Figure::Paint(QPainter& painter) const { seen == Seen::Small ? PaintSmall(painter) : PaintLarge(painter); }

void Figure::PaintSmall(QPainter& painter) const {
    // A negative stride makes the legs cross: -3.4 puts the foot of side 1 at x = -1.6.
    for (double side : {-1.0, 1.0}) Line(painter, shorts, 2.6, {side * 1.8, -7}, {side * (1.8 + stride), -0.6});
    // Hanging arms are left out. At reach 1 the hands come to (±6, -25), just above the top of the
    // head at -24.3.
    if (reach > 0)
        for (double side : {-1.0, 1.0})
            Line(painter, shirt, 2.4, {side * 4, -15.6}, {side * (9 - 3 * reach), -11 - 14 * reach});
    painter.setPen(QPen(rim, 0.9));
    painter.setBrush(shirt);
    painter.drawRoundedRect(QRectF(-4.6, -17.5, 9.2, 11), 2.6, 2.6);
    painter.setBrush(head);
    painter.drawEllipse(QPointF(0, -20.6), 3.5, 3.7);
}

void Figure::PaintLarge(QPainter& painter) const {
    // Limbs come first, because the body painted later covers the shoulders and the top of the
    // shorts.
    for (double side : {-1.0, 1.0}) PaintLeg(painter, side);
    for (double side : {-1.0, 1.0}) PaintArm(painter, side);
    Line(painter, head.darker(115), 2.2, {0, -17.6}, {0, -16.6});
    QPainterPath body(QPointF(-2, -17.2));
    body.quadTo(0, -16.2, 2, -17.2);
    body.quadTo(4.6, -16.9, 4.8, -14.6);
    body.lineTo(3.7, -8.2);
    body.lineTo(-3.7, -8.2);
    body.lineTo(-4.8, -14.6);
    body.quadTo(-4.6, -16.9, -2, -17.2);
    QLinearGradient light(-4.8, 0, 4.8, 0);
    light.setColorAt(0, shirt.lighter(108));
    light.setColorAt(1, shirt.darker(118));
    painter.setPen(QPen(rim, 0.3));
    painter.setBrush(light);
    painter.drawPath(body);
    PaintHead(painter);
}

void Figure::PaintLeg(QPainter& painter, double side) const {
    QPointF hip(side * 1.8, -7.6), foot(side * (1.8 + stride), -0.8);
    // The knee lies a little outside the middle of the leg: with stride 0 and side 1 it is at
    // (2.3, -4.4).
    QPointF knee = (hip + foot) / 2 + QPointF(side * 0.5, -0.2);
    Line(painter, head.darker(108), 2, hip, knee);
    // The sock starts 30% below the knee, which leaves skin visible between it and the shorts.
    Line(painter, shirt.darker(112), 2, knee + (foot - knee) * 0.3, foot);
    Line(painter, boot, 1.7, foot + QPointF(0, 0.3), foot + QPointF(side * 0.9, 0.5));
    Line(painter, shorts, 3.6, hip, hip + (knee - hip) * 0.6);
}

// A sleeve, his arm, and the glove of a goalkeeper.
void Figure::PaintArm(QPainter& painter, double side) const {
    QPointF shoulder(side * 3.9, -15.4), hand(side * (8.4 - 2.6 * reach), -10 - 14 * reach);
    // Only the view from the front gets long sleeves and gloves; from behind, arms and hands are
    // bare.
    bool isKeeper = seen == Seen::FromTheFront;
    Line(painter, isKeeper ? shirt.darker(108) : head, 1.7, shoulder, hand);
    Line(painter, shirt.darker(108), 2.5, shoulder, shoulder + (hand - shoulder) * 0.4);
    painter.setPen(Qt::NoPen);
    painter.setBrush(isKeeper ? glove : head);
    painter.drawEllipse(hand, isKeeper ? 1.7 : 1, isKeeper ? 1.7 : 1);
}

void Figure::PaintHead(QPainter& painter) const {
    constexpr QPointF middle(0, -20.4);
    painter.setPen(Qt::NoPen);
    painter.setBrush(head);
    for (double side : {-1.0, 1.0}) painter.drawEllipse(middle + QPointF(side * 2.8, 0.3), 0.6, 0.8);
    painter.drawEllipse(middle, 2.8, 3.3);
    painter.setBrush(hair);
    if (seen == Seen::FromBehind) {
        painter.drawEllipse(middle - QPointF(0, 0.6), 2.95, 3);
        return;
    }
    QPainterPath fringe(middle + QPointF(-3, 0));
    // These points are absolute, not relative to middle: -20.4 repeats its y, so moving the head
    // means changing them too.
    fringe.cubicTo(-3.6, -25.2, 3.6, -25.2, 3, -20.4);
    fringe.cubicTo(2.4, -22.4, 0.6, -22.4, -0.6, -22.6);
    fringe.cubicTo(-1.8, -22.4, -2.6, -21.6, -3, -20.4);
    painter.drawPath(fringe);
    painter.setBrush(boot);
    for (double side : {-1.0, 1.0}) painter.drawEllipse(middle + QPointF(side * 1.1, 0.1), 0.34, 0.45);
    Line(painter, lips, 0.4, middle + QPointF(-0.7, 1.8), middle + QPointF(0.7, 1.8));
}

} // namespace engine
