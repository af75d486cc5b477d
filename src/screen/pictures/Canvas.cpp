/*
 * Draws shapes, glyphs and pictures with one painter, shading them from a single base colour.
 * Paths stay in canvas units and pass through the painter's transform. Pictures are instead
 * measured in device pixels, enlarged once to their final size and drawn with the transform reset,
 * so they aren't resampled again. The field pixel, the size of a device pixel in canvas units,
 * links the two: it keeps lines visible, drops tiny shadows and converts rim widths.
 */
#include "screen/pictures/Canvas.h"

#include "screen/pictures/Enlarge.h"
#include "screen/pictures/Glyphs.h"
#include "screen/pictures/Palette.h"

namespace engine {

// A part of 0 gives the first colour and 1 the second; values outside that range can leave the
// channel limits. From 0 to 255 with part 0.2 gives 51.
QColor Mix(QColor from, QColor to, double part) {
    auto mixed = [part](int a, int b) { return int(std::lround(a + (b - a) * part)); };
    return {mixed(from.red(), to.red()), mixed(from.green(), to.green()), mixed(from.blue(), to.blue()),
            mixed(from.alpha(), to.alpha())};
}

// The target takes over the colour's own alpha, so mixing changes the tone but not the
// transparency.
QColor Lighter(QColor color, double part) { return Mix(color, QColor(255, 250, 235, color.alpha()), part); }

QColor Darker(QColor color, double part) { return Mix(color, QColor(8, 14, 30, color.alpha()), part); }

// Multiplies the present alpha, so a colour already at 0.5 faded by 0.4 ends at 0.2.
QColor Faded(QColor color, double alpha) {
    color.setAlphaF(float(color.alphaF() * alpha));
    return color;
}

void Canvas::Fill(const QPainterPath& path, QColor color) {
    QRectF area = path.boundingRect();
    // The end point moves sideways by a fifth of the shorter side, which tilts the light: a 100 by
    // 40 shape gets a shift of 8.
    QLinearGradient light(area.topLeft(), area.bottomLeft() + QPointF(std::min(area.width(), area.height()) * 0.2, 0));
    light.setColorAt(0, Lighter(color, 0.16));
    light.setColorAt(0.45, color);
    light.setColorAt(1, Darker(color, 0.2));
    painter.fillPath(path, light);
}

void Canvas::Flat(const QPainterPath& path, const QBrush& brush) { painter.fillPath(path, brush); }

void Canvas::Shine(const QPainterPath& path, QColor below) {
    // Fixed to canvas coordinates, not to the path, so shapes on one canvas share the same light.
    QLinearGradient light(0, 0, 30, 100);
    light.setColorAt(0, QColor(255, 255, 255, 56));
    light.setColorAt(0.5, QColor(255, 255, 255, 0));
    light.setColorAt(1, Faded(below, 0.4));
    painter.fillPath(path, light);
}

void Canvas::Glow(QPointF center, double radius, QColor color, double strength) {
    QPainterPath circle;
    circle.addEllipse(center, radius, radius);
    QRadialGradient light(center, radius);
    light.setColorAt(0, Faded(color, strength));
    light.setColorAt(0.35, Faded(color, strength * 0.4));
    light.setColorAt(1, Faded(color, 0));
    Flat(circle, light);
}

void Canvas::Line(const QPainterPath& path, QColor color, double width) {
    painter.strokePath(path, QPen(color, std::max(width, pixel), Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void Canvas::Dashes(const QPainterPath& path, QColor color, double width, const QList<double>& pattern) {
    QPen pen(color, std::max(width, pixel), Qt::CustomDashLine, Qt::RoundCap);
    // Qt counts dashes in pen widths, and round caps lengthen them: width 3 with {2.6, 2.4} leaves
    // gaps of 7.2, of which 4.2 stay open.
    pen.setDashPattern(pattern);
    painter.strokePath(path, pen);
}

// Call before painting the shape, which then covers the inner part. The strokes overlap, so the
// shadow is densest near the edge and fades outwards.
void Canvas::Shadow(const QPainterPath& path, double depth) {
    if (depth < pixel) return;
    painter.save();
    painter.translate(0, depth * 0.6);
    for (double width : {2.0, 1.2, 0.5})
        painter.strokePath(path,
                           QPen(QColor(5, 10, 24, 26), depth * width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.fillPath(path, QColor(5, 10, 24, 60));
    painter.restore();
}

void Canvas::Plate(const QPainterPath& path, QColor color, std::string_view symbol, double size) {
    Shadow(path, 3);
    Fill(path, color);
    {
        // Clipping hides the outer half of the line, leaving a rim 2 wide inside the edge. The
        // scope ends the clip before the symbol is drawn.
        ClipTo clip(*this, path);
        Line(path, Faded(Lighter(color, 0.75), 0.55), 4);
    }
    if (symbol.empty()) return;
    QRectF place(path.boundingRect().center() - QPointF(size, size) / 2, QSizeF(size, size));
    Symbol(symbol, place.translated(0, 2), Faded(Darker(color, 0.7), 0.5));
    Symbol(symbol, place, palette::floodlight);
}

void Canvas::Symbol(std::string_view name, QRectF place, QColor color) {
    QTransform fit;
    fit.translate(place.x(), place.y());
    fit.scale(place.width(), place.height());
    painter.fillPath(fit.map(glyphs::Symbol(name)), color);
}

void Canvas::Word(std::string_view text, QRectF place, QColor color) {
    QPainterPath word = glyphs::Word(text);
    QRectF size = word.boundingRect();
    // The height sets the size unless the word would be too wide: 4 units of text in a 60 by 20
    // place get scale 15, not 20. The lower bound avoids dividing by zero for an empty word.
    double scale = std::min(place.width() / std::max(size.width(), 0.01), place.height());
    QTransform fit;
    fit.translate(place.center().x(), place.center().y());
    fit.scale(scale, scale);
    // Puts the baseline half a text unit below the centre, whatever letters the word has.
    fit.translate(-size.center().x(), 0.5);
    painter.fillPath(fit.map(word), color);
}

QRect Canvas::Pixels(QSize size, QRectF place, Qt::AspectRatioMode shape) const {
    QRectF area = painter.transform().mapRect(place);
    // Fits the picture in device pixels, at least 1 by 1: with its shape kept, 100 by 50 in a 64
    // by 64 area becomes 64 by 32.
    size = QSizeF(size).scaled(area.size(), shape).toSize().expandedTo({1, 1});
    return {(area.center() - QPointF(size.width(), size.height()) / 2).toPoint(), size};
}

void Canvas::Emoji(std::string_view text, QRectF place, Qt::AspectRatioMode shape) {
    QImage image = glyphs::Emoji(text);
    if (image.isNull()) return;
    QRect target = Pixels(image.size(), place, shape);
    painter.save();
    painter.resetTransform();
    painter.drawImage(target.topLeft(), Enlarge(image, target.size()));
    painter.restore();
}

// Position and width are in device pixels. A silhouette in the rim colour is stamped in a ring of
// twelve, 30 degrees apart, and the picture covers its middle.
void Canvas::Outlined(const QImage& image, QPoint at, QColor rim, double width) {
    QImage shape(image.size(), QImage::Format_ARGB32_Premultiplied);
    shape.fill(rim);
    QPainter cutter(&shape);
    cutter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    cutter.drawImage(0, 0, image);
    // Painting on the silhouette must be finished before it is drawn as an image.
    cutter.end();
    painter.save();
    painter.resetTransform();
    for (int step = 0; step < 12; ++step) {
        double angle = step * M_PI / 6;
        painter.drawImage(at + QPointF(width * std::cos(angle), width * std::sin(angle)), shape);
    }
    painter.drawImage(at, image);
    painter.restore();
}

void Canvas::Engraving(std::string_view emoji, QRectF place, const Tones& tones) {
    Engraving(glyphs::Engraving(emoji), place, tones);
}

void Canvas::Engraving(const QImage& grey, QRectF place, const Tones& tones, double rim) {
    if (grey.isNull()) return;
    std::array<QRgb, 256> inks;
    for (size_t i = 0; i < inks.size(); ++i) {
        // Grey 0 gives the dark tone, the middle of the range the middle one, and 255 reaches 2,
        // the light one.
        double tone = double(i) / 127.5;
        QColor ink = tone < 1 ? Mix(tones.dark, tones.middle, tone) : Mix(tones.middle, tones.light, tone - 1);
        inks[i] = ink.rgb() & 0xFFFFFF;
    }
    QRect target = Pixels(grey.size(), place);
    // Without premultiplied alpha the blue channel holds the true grey even at soft edges; the
    // loop swaps the colour and keeps the alpha.
    QImage plate = Enlarge(grey, target.size()).convertToFormat(QImage::Format_ARGB32);
    for (int y = 0; y < plate.height(); ++y) {
        auto* line = reinterpret_cast<QRgb*>(plate.scanLine(y));
        for (int x = 0; x < plate.width(); ++x) line[x] = (line[x] & 0xFF000000) | inks[size_t(qBlue(line[x]))];
    }
    plate.convertTo(QImage::Format_ARGB32_Premultiplied);
    Outlined(plate, target.topLeft(), tones.rim, std::max(place.width() * rim / pixel, 0.6));
}

void Canvas::Standing(std::string_view emoji, QRectF place) {
    QSizeF size = QSizeF(glyphs::Emoji(emoji).size()).scaled(place.size(), Qt::KeepAspectRatio);
    QRectF stands({place.center().x() - size.width() / 2, place.bottom() - size.height()}, size);
    QRadialGradient shade(0, 0, size.width() * 0.5);
    shade.setColorAt(0, QColor(5, 10, 24, 130));
    shade.setColorAt(1, Qt::transparent);
    painter.save();
    // Moving to the foot line before squashing keeps the shadow centred there: a picture 40 wide
    // gets one 40 by 6.4.
    painter.translate(stands.center().x(), stands.bottom());
    painter.scale(1, 0.16); // seen from the side
    painter.fillRect(QRectF(-size.width(), -size.width(), 2 * size.width(), 2 * size.width()), shade);
    painter.restore();
    Emoji(emoji, stands);
}

} // namespace engine
