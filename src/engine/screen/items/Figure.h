#pragma once

#include <QColor>

class QPainter;

namespace engine {

// A footballer on a pitch, some 24 units high. He stands at the origin; whoever wants him elsewhere moves the painter.
struct Figure {
    QColor shirt, shorts;
    QColor head{0xD9, 0xA0, 0x78}; // his hair, from behind
    double stride = 0;             // how far his feet are apart
    double reach = 0;              // of his arms: 0 hanging, 1 above his head
    bool isFacing = false;         // a goalkeeper, seen by who shoots: he has a face, and gloves

    void Paint(QPainter& painter) const;
    static void PaintShadow(QPainter& painter);

private:
    void PaintFront(QPainter& painter) const;
};

} // namespace engine
