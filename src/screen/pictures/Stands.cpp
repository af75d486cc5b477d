/*
 * Paints the crowd of a stand from a small stock of ready images instead of drawing every figure
 * anew. The constructor renders one image for each pair of shirt and head at the canvas's
 * resolution. PaintTier then lays background, crowd, shade and rail over one another, while
 * PaintCrowd picks the image for a seat by a hash of its place, so a tier looks the same each time
 * it is painted. The canvas must have the pixel size of the one given to the constructor.
 */
#include "screen/pictures/Stands.h"

#include "screen/pictures/Palette.h"

namespace engine {

namespace {

using namespace palette;

constexpr QColor heads[] = {Rgb(0xE0A77F), Rgb(0xC98F61), Rgb(0x835233), Rgb(0x4F3420), Rgb(0xF0C29E)};

// A random number that is always the same for the same seat.
int FixedRandom(int row, int seat, int choices) {
    // Unsigned numbers wrap round on overflow, and the remainder lies in 0 to choices - 1.
    // `choices` must be above zero.
    uint32_t bits = uint32_t(row) * 0x9E3779B9u ^ uint32_t(seat) * 0x85EBCA6Bu;
    bits = (bits ^ bits >> 15) * 0x2C1B3C6Du;
    return int((bits ^ bits >> 13) % uint32_t(choices));
}

QImage PaintMan(double scale, QColor shirt, QColor head) {
    QImage man(int(std::ceil(1.4 * scale)), int(std::ceil(1.9 * scale)), QImage::Format_ARGB32_Premultiplied);
    man.fill(Qt::transparent);
    QPainter painter(&man);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.scale(scale, scale);
    painter.fillRect(QRectF(0, 0.65, 1.35, 1.2), shirt);
    painter.setPen(Qt::NoPen);
    painter.setBrush(head);
    painter.drawEllipse(QRectF(0.3, 0, 0.75, 0.8));
    return man;
}

} // namespace

Stands::Stands(const Canvas& canvas, const Livery& colors, double seat, double bend)
    : _colors(colors), _pixel(canvas.pixel), _seat(seat), _bend(bend), _seats(int(100 / seat) + 2) {
    // PaintCrowd relies on this order: with five heads, shirt 2 and head 3 are image 2 * 5 + 3 =
    // 13.
    for (QColor shirt : {colors.main, colors.second, colors.trim, steel})
        for (QColor head : heads) _men.push_back(PaintMan(seat / Seat / _pixel, shirt, head));
}

// Less light falls on the lowest rows of a tier, and on those below the roof.
void Stands::PaintTier(Canvas& canvas, double top, double bottom, int tier) const {
    bottom += _bend;
    QPainterPath rail(QPointF(-2, top - _bend));
    rail.quadTo(50, top + _bend, 102, top - _bend);
    QPainterPath stand = rail;
    stand.lineTo(102, bottom);
    stand.lineTo(-2, bottom);
    canvas.Flat(stand, Darker(Mix(_colors.main, nightBlue, 0.6), 0.35));
    PaintCrowd(canvas, top, bottom, tier);
    QLinearGradient shade(0, top, 0, bottom);
    shade.setColorAt(0, Faded(nightBlue, 0.5));
    shade.setColorAt(0.35, Faded(nightBlue, 0.12));
    shade.setColorAt(1, Faded(nightBlue, 0.45));
    canvas.Flat(stand, shade);
    double size = _seat / Seat;
    canvas.Line(rail, Mix(_colors.main, nightBlue, 0.25), 1.6 * size);
    canvas.Line(rail.translated(0, -0.7 * size), Faded(_colors.trim, 0.7), 0.35 * size);
}

void Stands::PaintCrowd(Canvas& canvas, double top, double bottom, int tier) const {
    // The images are measured in device pixels already, so the painter's scale must not apply
    // again. Only its origin is kept.
    QPointF origin = canvas.painter.transform().map(QPointF());
    canvas.painter.save();
    canvas.painter.resetTransform();
    for (int row = 0; top + row * _seat < bottom; ++row)
        for (int seat = 0; seat < _seats; ++seat) {
            int line = tier * 100 + row;
            // The numbers added to the seat, here and below, give one seat separate draws for
            // being empty, for its height and for its head.
            if (FixedRandom(line, seat + 500, 9) == 0) continue; // an empty seat
            double x = (seat + row % 2 * 0.5) * _seat - 1, aside = (x - 50) / 50;
            // With a bend of 2.4 the first row lies 1.2 below `top` in the middle and about 1.2
            // above it at the sides, before the small random shift.
            double y = top + row * _seat + _bend * (1 - 2 * aside * aside) / 2 +
                       FixedRandom(line, seat + 900, 4) * 0.057 * _seat;
            const QImage& man =
                _men[size_t(ShirtOf(line, seat)) * std::size(heads) + size_t(FixedRandom(line, seat + 200, 5))];
            canvas.painter.drawImage((origin + QPointF(x, y) / _pixel).toPoint(), man);
        }
    canvas.painter.restore();
}

// In the middle the spectators form blocks in the club's colours; elsewhere their shirts are mixed.
int Stands::ShirtOf(int row, int seat) const {
    constexpr int shirts[] = {0, 0, 1, 2, 0, 3, 1};
    // With 59 seats this holds for 19 to 39. Seats 21 to 23 get shirt 1, seats 24 to 26 shirt 0,
    // in every row alike.
    if (std::abs(seat - _seats / 2) < _seats / 5) return seat / 3 % 2;
    return shirts[FixedRandom(row, seat, int(std::size(shirts)))];
}

} // namespace engine
