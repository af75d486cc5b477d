/*
 * Paints a small footballer from lines, a rounded box and ellipses around the origin, where his
 * feet stand, so that everything above the ground has a negative y. Later parts cover earlier
 * ones: legs, arms, shirt, head, then the face and gloves.
 */
#include "engine/screen/items/Figure.h"

#include <QPainter>

namespace engine {

void Figure::PaintShadow(QPainter& painter) {
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(4, 20, 14, 90));
    painter.drawEllipse(QPointF(0, 0.5), 7, 2.6);
}

void Figure::Paint(QPainter& painter) const {
    constexpr QColor rim(5, 14, 24, 130);
    painter.setPen(QPen(shorts, 2.6, Qt::SolidLine, Qt::RoundCap));
    painter.drawLine(QPointF(-1.8, -7), QPointF(-1.8 - stride, -0.6));
    painter.drawLine(QPointF(1.8, -7), QPointF(1.8 + stride, -0.6));
    // Painted before the shirt, which hides where they begin. A hand rises from (9, -11) to (6,
    // -25), just above the head.
    if (reach > 0) {
        painter.setPen(QPen(shirt, 2.4, Qt::SolidLine, Qt::RoundCap));
        for (double side : {-1.0, 1.0})
            painter.drawLine(QPointF(side * 4, -15.6), QPointF(side * (9 - 3 * reach), -11 - 14 * reach));
    }
    painter.setPen(QPen(rim, 0.9));
    painter.setBrush(shirt);
    painter.drawRoundedRect(QRectF(-4.6, -17.5, 9.2, 11), 2.6, 2.6);
    painter.setBrush(head);
    painter.drawEllipse(QPointF(0, -20.6), 3.5, 3.7);
    if (isFacing) PaintFront(painter);
}

void Figure::PaintFront(QPainter& painter) const {
    constexpr QColor hair(0x3A, 0x2A, 0x22), glove(0xFF, 0xFA, 0xEC), lips(0x8A, 0x3B, 0x32);
    painter.setPen(Qt::NoPen);
    painter.setBrush(hair);
    // Qt counts angles in sixteenths of a degree: from 24 degrees on over 132.
    painter.drawChord(QRectF(-3.6, -24.5, 7.2, 7.6), 24 * 16, 132 * 16);
    for (double side : {-1.0, 1.0}) {
        painter.setBrush(hair);
        painter.drawEllipse(QPointF(side * 1.35, -20.6), 0.42, 0.55);
        painter.setBrush(glove);
        // The same formula as for the ends of the arms in Paint; change both together, or the
        // gloves come off.
        painter.drawEllipse(QPointF(side * (9 - 3 * reach), -11 - 14 * reach), 1.8, 1.8);
    }
    painter.setPen(QPen(lips, 0.5, Qt::SolidLine, Qt::RoundCap));
    painter.drawLine(QPointF(-0.9, -18.6), QPointF(0.9, -18.6));
}

} // namespace engine
