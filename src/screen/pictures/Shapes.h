#pragma once

#include <QPainterPath>
#include <span>

// Outlines that several pictures share.
namespace engine::shapes {

// One curve of a path: two handles, and the point where it ends.
struct Curve {
    double x1, y1, x2, y2, x, y;
};

// An outline whose halves mirror each other at the line x = 50. The curves give the right half, from the top
// down.
QPainterPath Mirrored(QPointF start, std::span<const Curve> right);

// A soft line through all points and back to the first.
QPainterPath Soft(std::span<const QPointF> points);

// A path and its image beyond the line x = 50.
QPainterPath Pair(const QPainterPath& right);

// Six soft corners, one of them above.
QPainterPath Crest();

QPainterPath Area(QRectF area);
QPainterPath Circle(QPointF center, double radius);
QPainterPath Rounded(QRectF area, double radius);
QPainterPath Polygon(std::initializer_list<QPointF> points);

// A star with its first ray upwards; `waist` is where the rays meet, as a part of the radius.
QPainterPath Star(QPointF center, double radius, int rays = 5, double waist = 0.42);

// Spots that are scattered evenly over an area: 0, 1, 2 and so on, always the same.
QPointF Spot(int index, QRectF area);

// Turned around the middle of the square 0 to 100.
QPainterPath Turned(const QPainterPath& path, double degrees);

// Stripes over the same square. An even count begins and ends differently.
QPainterPath Stripes(double count, double degrees);

// `count` rays around the middle of the square, with gaps as wide as the rays.
QPainterPath Rays(int count);

} // namespace engine::shapes
