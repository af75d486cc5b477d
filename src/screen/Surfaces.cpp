#include "screen/Surfaces.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

constexpr int ShadowSide = 88, Softness = 34;
constexpr double ShadowStrength = 0.55;

// How dark the shadow of a rounded square is at a point; it fades towards the edge.
double ShadeAt(double x, double y) {
    constexpr double half = ShadowSide / 2.0, inner = half - Softness;
    double dx = std::max(std::abs(x - half) - inner, 0.0), dy = std::max(std::abs(y - half) - inner, 0.0);
    double out = std::min(std::hypot(dx, dy) / Softness, 1.0);
    double part = 1 - out;
    return ShadowStrength * part * part * (3 - 2 * part);
}

} // namespace

QImage Surfaces::requestImage(const QString&, QSize* size, const QSize&) {
    QImage image(ShadowSide, ShadowSide, QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < ShadowSide; ++y)
        for (int x = 0; x < ShadowSide; ++x) image.setPixel(x, y, qRgba(0, 0, 0, int(255 * ShadeAt(x + 0.5, y + 0.5))));
    if (size) *size = image.size();
    return image;
}

} // namespace engine
