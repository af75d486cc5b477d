/*
 * Paints the end of a card as slanted stripes and a shaded field in a side's colours, with its
 * badge faintly on top. Find reads the corner radius and the badge's path from the picture's name,
 * and PaintEnd gets the colours from that same path. Everything is laid out for the right end; the
 * start is the same drawing mirrored, with the badge turned back.
 */
#include "screen/pictures/Family.h"
#include "screen/pictures/Livery.h"
#include "screen/pictures/Pictures.h"
#include "screen/pictures/Shapes.h"

#include <charconv>

namespace engine {

namespace {

// The end of a card in the colours of a side. Its outer corners are as round as the card's.
struct End {
    bool atStart = false;
    double radius = 0;
    std::string icon; // the path of the side's badge or flag
};

// From the slanted edge to the end of the card.
QPainterPath Field(const Canvas& canvas, double from, double to) {
    // `from` and `to` are measured on the lower edge; the upper edge lies 0.3 of the height
    // further right.
    double height = canvas.box.height(), slant = height * 0.3;
    return shapes::Polygon({{from + slant, 0}, {to + slant, 0}, {to, height}, {from, height}});
}

void PaintBadge(Canvas& canvas, const End& end) {
    double height = canvas.box.height(), size = height * 1.2;
    // Asks for the badge in the pixels it will cover, so that it needs hardly any scaling when
    // drawn.
    int pixels = int(size / canvas.pixel);
    QImage badge = pictures::Paint(QString::fromStdString(end.icon), {pixels, pixels});
    double x = 100 - size * 0.82;
    canvas.painter.setOpacity(0.4);
    if (end.atStart) { // mirrors the badge back, so that it is not reversed
        canvas.painter.translate(100, 0);
        canvas.painter.scale(-1, 1);
        // Mirroring twice cancels out, so the place has to be mirrored by hand. With a height of
        // 80 the size is 96, and x goes from 21.28 to -17.28.
        x = 100 - x - size;
    }
    canvas.painter.drawImage(QRectF(x, (height - size) / 2, size, size), badge);
}

void PaintEnd(Canvas& canvas, const End& end) {
    Livery livery = LiveryOf(end.icon);
    canvas.painter.save();
    if (end.atStart) {
        canvas.painter.translate(100, 0);
        canvas.painter.scale(-1, 1);
    }
    QRectF box = canvas.box;
    // Begins one width left of the card, so its left corners lie outside and the right ones are
    // the round corners that show.
    ClipTo clip(canvas, shapes::Rounded({-box.width(), 0, 2 * box.width(), box.height()}, end.radius));
    // The stripes grow with the height up to 7 units. At a height of 80 a stripe is 5.6 wide, and
    // the gaps on both sides of the second are 0.6 of that.
    double stripe = std::min(box.height() * 0.07, 7.0);
    canvas.Flat(Field(canvas, 0, stripe), livery.second);
    canvas.Flat(Field(canvas, stripe * 1.6, stripe * 2.6), livery.trim);
    QPainterPath field = Field(canvas, stripe * 3.2, 200);
    QLinearGradient shade(0, 0, 100, 0);
    shade.setColorAt(0, Darker(livery.main, 0.12));
    shade.setColorAt(1, Darker(livery.main, 0.45));
    canvas.Flat(field, shade);
    {
        // When this clip ends, it also takes back the opacity and the mirroring that PaintBadge
        // leaves on the painter.
        ClipTo inside(canvas, field);
        PaintBadge(canvas, end);
    }
    // Saved states form a stack: this takes off the one from `clip`, and the destructor of `clip`
    // takes off the one saved at the top.
    canvas.painter.restore();
}

// Reads "125/" and a path as a radius of 12.5 units, at most 50. A name without a number or slash,
// or with an unknown badge, gives an empty painting.
Painting Find(const PictureName& name, bool atStart) {
    int round = 0;
    const char* end = name.text.data() + name.text.size();
    auto [rest, error] = std::from_chars(name.text.data(), end, round);
    if (error != std::errc() || round < 0 || rest == end || *rest != '/') return {};
    End colours{atStart, std::min(round / 10.0, 50.0), std::string(rest + 1, end)};
    if (!pictures::Knows(QString::fromStdString(colours.icon))) return {};
    return [colours](Canvas& canvas) { PaintEnd(canvas, colours); };
}

constexpr PictureFamily families[] = {
    {"Sprites/Colours/end/", {240, 200}, [](const PictureName& name) { return Find(name, false); }, true},
    {"Sprites/Colours/start/", {240, 200}, [](const PictureName& name) { return Find(name, true); }, true},
};

} // namespace

std::span<const PictureFamily> ColoursFamilies() { return families; }

} // namespace engine
