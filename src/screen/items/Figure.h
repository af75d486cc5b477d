#pragma once

#include <QColor>

class QPainter;

namespace engine {

// A footballer on a pitch, some 24 units high. He is painted at the origin; move the painter to put him elsewhere.
struct Figure {
    enum class Seen { Small, FromBehind, FromTheFront }; // the large ones have skin, socks and boots

    QColor shirt, shorts;
    QColor head{0xD9, 0xA0, 0x78}; // and all other skin of a large one
    QColor hair{0x6B, 0x45, 0x2C}; // of a large one
    double stride = 0;             // how far his feet are apart
    double reach = 0;              // of his arms: 0 hanging, 1 above his head
    Seen seen = Seen::Small;

    void Paint(QPainter& painter) const;
    static void PaintShadow(QPainter& painter);

private:
    void PaintSmall(QPainter& painter) const;
    void PaintLarge(QPainter& painter) const;
    void PaintLeg(QPainter& painter, double side) const;
    void PaintArm(QPainter& painter, double side) const;
    void PaintHead(QPainter& painter) const;
};

} // namespace engine
