/*
 * Builds outlines as plain paths, without any shared state. Most work in a square of 0 to 100 and
 * mirror or turn around its middle, so callers have to draw in the same square. The richer shapes
 * are made from the simpler ones: the crest is a mirrored half, stripes are turned rectangles and
 * rays are polygons.
 */
#include "screen/pictures/Shapes.h"

#include <QTransform>

namespace engine::shapes {

// Start and last point should lie on x = 50, or the halves meet with a step or a straight edge.
QPainterPath Mirrored(QPointF start, std::span<const Curve> right) {
    QPainterPath path(start);
    for (const Curve& curve : right) path.cubicTo(curve.x1, curve.y1, curve.x2, curve.y2, curve.x, curve.y);
    for (size_t i = right.size(); i-- > 0;) {
        const Curve& curve = right[i];
        QPointF end = i > 0 ? QPointF(right[i - 1].x, right[i - 1].y) : start;
        // The left half is walked backwards, so the two handles swap. The last curve of the crest,
        // from (88, 80) to (50, 97), returns with the handles (38, 97) and (18, 85) and ends at
        // (12, 80).
        path.cubicTo(100 - curve.x2, curve.y2, 100 - curve.x1, curve.y1, 100 - end.x(), end.y());
    }
    path.closeSubpath();
    return path;
}

QPainterPath Soft(std::span<const QPointF> points) {
    QPainterPath path;
    size_t count = points.size();
    // Fewer than three points enclose nothing and give an empty path.
    if (count < 3) return path;
    path.moveTo(points[0]);
    for (size_t i = 0; i < count; ++i) {
        QPointF before = points[(i + count - 1) % count], from = points[i], to = points[(i + 1) % count],
                after = points[(i + 2) % count];
        // Each handle is a sixth of the way between the neighbours of its point. For the square
        // (0, 0), (6, 0), (6, 6), (0, 6) the first handles are (1, -1) and (5, -1), so the line
        // bulges beyond the points.
        path.cubicTo(from + (to - before) / 6, to - (after - from) / 6, to);
    }
    return path;
}

QPainterPath Pair(const QPainterPath& right) {
    QPainterPath both = right;
    both.addPath(QTransform(-1, 0, 0, 1, 100, 0).map(right));
    return both;
}

QPainterPath Crest() {
    constexpr Curve side[] = {
        {62, 3, 82, 15, 88, 20}, {93, 24, 93, 30, 93, 50}, {93, 70, 93, 76, 88, 80}, {82, 85, 62, 97, 50, 97}};
    return Mirrored({50, 3}, side);
}

QPainterPath Area(QRectF area) {
    QPainterPath path;
    path.addRect(area);
    return path;
}

QPainterPath Circle(QPointF center, double radius) {
    QPainterPath path;
    path.addEllipse(center, radius, radius);
    return path;
}

QPainterPath Rounded(QRectF area, double radius) {
    QPainterPath path;
    path.addRoundedRect(area, radius, radius);
    return path;
}

QPainterPath Polygon(std::initializer_list<QPointF> points) {
    QPainterPath path;
    path.addPolygon(QList<QPointF>(points));
    path.closeSubpath();
    return path;
}

QPainterPath Star(QPointF center, double radius, int rays, double waist) {
    QPainterPath path;
    for (int i = 0; i < rays * 2; ++i) {
        // Long and short points alternate, and the quarter turn back puts the first one at the
        // top, as y grows downwards.
        double angle = M_PI * i / rays - M_PI / 2, length = i % 2 ? radius * waist : radius;
        QPointF point = center + QPointF(length * std::cos(angle), length * std::sin(angle));
        i == 0 ? path.moveTo(point) : path.lineTo(point);
    }
    path.closeSubpath();
    return path;
}

QPainterPath Turned(const QPainterPath& path, double degrees) {
    QTransform turn;
    turn.translate(50, 50);
    turn.rotate(degrees);
    turn.translate(-50, -50);
    return turn.map(path);
}

QPainterPath Stripes(double count, double degrees) {
    // Turned stripes have to reach into the corners.
    double reach = degrees == 0 || degrees == 90 ? 100 : 144, width = reach / count;
    QPainterPath path;
    // Begins with a gap: a count of 4 at 0 degrees gives stripes at 25 and 75. The 0.01 keeps a
    // rounding error from adding one past the edge.
    for (double x = 50 - reach / 2 + width; x < 50 + reach / 2 - 0.01; x += 2 * width) path.addRect(x, -22, width, 144);
    return Turned(path, degrees);
}

QPainterPath Rays(int count) {
    QPainterPath path;
    auto far = [](double angle) { return QPointF(50 + 90 * std::cos(angle), 50 + 90 * std::sin(angle)); };
    for (int i = 0; i < count; ++i) {
        double from = 2 * M_PI * i / count;
        path.addPath(Polygon({{50, 50}, far(from), far(from + M_PI / count)}));
    }
    return path;
}

QPointF Spot(int index, QRectF area) {
    // The fractions spread the spots without chance: index 0 is the upper left corner, and index 1
    // lies at about 0.755 and 0.570 of the area.
    return {area.x() + std::fmod(index * 0.7548777, 1.0) * area.width(),
            area.y() + std::fmod(index * 0.5698403, 1.0) * area.height()};
}

} // namespace engine::shapes
