#pragma once

#include <QColor>
#include <QPainter>
#include <QPainterPath>
#include <string_view>

namespace engine {

// The three inks of an engraving and the line around it.
struct Tones {
    QColor dark, middle, light, rim;
};

QColor Mix(QColor from, QColor to, double part);
QColor Lighter(QColor color, double part);
QColor Darker(QColor color, double part);
QColor Faded(QColor color, double alpha);

// One picture while it is painted, 100 units wide. One soft light falls on everything from above.
class Canvas {
public:
    Canvas(QPainter& painter, QRectF box, double scale) : painter(painter), box(box), pixel(1 / scale) {}

    QPainter& painter;
    const QRectF box;
    const double pixel;      // the size of a pixel in units
    bool isSideCopy = false; // a copy beside the same place: leaves out what must be seen only once

    // Areas: Fill lights a colour from above, Flat uses the brush as it is.
    void Fill(const QPainterPath& path, QColor color);
    void Flat(const QPainterPath& path, const QBrush& brush);

    // The same light over a field that is painted already; `below` tints its lower end.
    void Shine(const QPainterPath& path, QColor below);

    // A light that fades away around its middle.
    void Glow(QPointF center, double radius, QColor color, double strength);

    // Lines never get thinner than a pixel can show. The pattern gives the lengths of dashes and gaps, in line widths.
    void Line(const QPainterPath& path, QColor color, double width);
    void Dashes(const QPainterPath& path, QColor color, double width, const QList<double>& pattern);

    // The shadow of a thing. Paint it before the thing.
    void Shadow(const QPainterPath& path, double depth);

    // A raised plate with a light edge, with or without a symbol of a size in its middle.
    void Plate(const QPainterPath& path, QColor color, std::string_view symbol = {}, double size = 0);

    // Signs from the fonts, fitted into a rectangle.
    void Symbol(std::string_view name, QRectF place, QColor color);
    void Word(std::string_view text, QRectF place, QColor color);
    void Emoji(std::string_view text, QRectF place, Qt::AspectRatioMode shape = Qt::KeepAspectRatio);
    void Engraving(std::string_view emoji, QRectF place, const Tones& tones);
    void Engraving(const QImage& grey, QRectF place, const Tones& tones, double rim = 0.035); // as a part of its width
    void Standing(std::string_view emoji, QRectF place); // on the lower edge of the place, with its shadow there

private:
    // Paints an image with a line around it. The image must have its final size in pixels.
    void Outlined(const QImage& image, QPoint at, QColor rim, double width);

    // The pixels that an image covers when it is fitted into a place.
    QRect Pixels(QSize size, QRectF place, Qt::AspectRatioMode shape = Qt::KeepAspectRatio) const;
};

// Keeps what is painted within a path for as long as it lives.
class ClipTo {
public:
    ClipTo(Canvas& canvas, const QPainterPath& path) : _painter(canvas.painter) {
        _painter.save();
        _painter.setClipPath(path, Qt::IntersectClip);
    }
    ~ClipTo() { _painter.restore(); }
    ClipTo(const ClipTo&) = delete;
    ClipTo& operator=(const ClipTo&) = delete;

private:
    QPainter& _painter;
};

} // namespace engine
