/*
 * Paints a football ground from a picture's name: sky, floodlights, one to three stands full of
 * people in the home side's colours, and snow in winter. FindGround reads the name and returns a
 * painting that calls PaintGround, which works from the back to the front so that each part covers
 * the one behind. Nothing is left to chance: scattered spots and people come from fixed
 * arithmetic, so the same name gives the same ground again.
 */
#include "engine/screen/pictures/Family.h"
#include "engine/screen/pictures/Livery.h"
#include "engine/screen/pictures/Palette.h"
#include "engine/screen/pictures/Shapes.h"

#include <charconv>

namespace engine {

namespace {

using namespace palette;

// "105310-2-12": who is at home, how many stands his division has, and the month.
struct Ground {
    // These stay for whatever the name leaves out.
    int home = 0, stands = 1, month = 1;

    static Ground From(std::string_view name) {
        Ground ground;
        const char *at = name.data(), *end = at + name.size();
        for (int* part : {&ground.home, &ground.stands, &ground.month}) {
            // Where no number can be read, from_chars leaves the value alone. "105310-2" gives
            // 105310 and 2, and the month stays 1.
            at = std::from_chars(at, end, *part).ptr;
            if (at != end) ++at;
        }
        return ground;
    }
};

// The evening sky, dark enough above for what is written there.
struct Sky {
    QColor above, below, glow;
};
// In the order of SeasonOf, which is the index; Winter must stay the place of the first.
constexpr Sky skies[] = {
    {Rgb(0x0A1428), Rgb(0x4A6A98), Rgb(0xDDEBFF)}, // winter
    {Rgb(0x123A5E), Rgb(0x6FA9B8), Rgb(0xE6F7E4)}, // spring
    {Rgb(0x173468), Rgb(0xF0A35A), Rgb(0xFFE9B0)}, // summer
    {Rgb(0x241C45), Rgb(0xB85B45), Rgb(0xFFC9A0)}, // autumn
};
constexpr int Winter = 0;
// December becomes 0 and so joins January and February: 12, 1 and 2 give 0, 3 to 5 give 1, 11
// gives 3.
int SeasonOf(int month) { return month % 12 / 3; }

constexpr double Bend = 2.4; // of the stands around the pitch

// Always the same spots, scattered evenly.
QPointF Spot(int i, QRectF area) {
    // Only the fraction of each product counts: across the width, i = 1 lies at 0.755 and i = 2 at
    // 0.510.
    return {area.x() + std::fmod(i * 0.7548777, 1.0) * area.width(),
            area.y() + std::fmod(i * 0.5698403, 1.0) * area.height()};
}

void PaintSky(Canvas& canvas, int season) {
    const Sky& sky = skies[season];
    double height = canvas.box.height();
    QLinearGradient colors(0, 0, 0, height * 0.75);
    colors.setColorAt(0, sky.above);
    // Keeps the top dark: at 0.3 of the gradient, which is 0.225 of the height, only a fifth of
    // the lower colour is mixed in.
    colors.setColorAt(0.3, Mix(sky.above, sky.below, 0.2));
    colors.setColorAt(1, sky.below);
    canvas.Flat(shapes::Area(canvas.box), colors);
}

void PaintFloodlight(Canvas& canvas, double x, double y, QColor glow) {
    canvas.Flat(shapes::Polygon({{x - 0.5, y}, {x + 0.5, y}, {x + 1, y + 50}, {x - 1, y + 50}}), Darker(duskBlue, 0.5));
    canvas.Flat(shapes::Rounded({x - 6, y - 4, 12, 7}, 1), Darker(duskBlue, 0.5));
    // Two rows of four: i = 5 is the second lamp of the lower row, at x - 1.4 and y + 1.
    for (int i = 0; i < 8; ++i)
        canvas.Flat(shapes::Circle({x - 4.2 + i % 4 * 2.8, y - 2 + i / 4 * 3}, 1.05), floodlight);
    QRadialGradient light(QPointF(x, y), 30);
    light.setColorAt(0, Faded(glow, 0.5));
    light.setColorAt(0.35, Faded(glow, 0.18));
    light.setColorAt(1, Faded(glow, 0));
    canvas.Flat(shapes::Circle({x, y}, 30), light);
}

// Behind the only stand of a small club the town goes on.
void PaintTown(Canvas& canvas, double ground, int season) {
    QColor wall = Mix(skies[season].above, skies[season].below, 0.35);
    for (int i = 0; i < 9; ++i) {
        // The remainders vary the houses without a table. For i = 3 the wall is 12 wide and begins
        // 8.6 above the ground line. No wall is wider than 12, so at steps of 12.5 they never
        // touch.
        double x = i * 12.5 - 4, width = 9 + i * 5 % 4, top = ground - 7 - i * 7 % 5 * 1.6;
        canvas.Flat(shapes::Area({x, top, width, 30}), wall);
        canvas.Flat(shapes::Polygon({{x - 1, top}, {x + width / 2, top - 5}, {x + width + 1, top}}),
                    season == Winter ? Mix(wall, floodlight, 0.6) : Darker(wall, 0.25));
        canvas.Flat(shapes::Area({x + 2, top + 2.5, 1.8, 2}), Faded(Rgb(0xFFD98A), 0.9));
    }
}

// Always the same noise for the same seat.
int Any(int row, int seat, int choices) {
    // Unsigned, so that overflow simply wraps around. Callers add 200, 500 or 900 to the seat to
    // get a different draw for the same person; choices must be above 0.
    uint32_t bits = uint32_t(row) * 0x9E3779B9u ^ uint32_t(seat) * 0x85EBCA6Bu;
    bits = (bits ^ bits >> 15) * 0x2C1B3C6Du;
    return int((bits ^ bits >> 13) % uint32_t(choices));
}

// Everybody who can come to a ground: a shirt of theirs and a head. There are hundreds of them, so each kind is painted
// once.
class Crowd {
public:
    Crowd(const Canvas& canvas, const Livery& colors) : _pixel(canvas.pixel) {
        constexpr QColor heads[Heads] = {Rgb(0xE0A77F), Rgb(0xC98F61), Rgb(0x835233), Rgb(0x4F3420), Rgb(0xF0C29E)};
        const QColor shirts[] = {colors.main, colors.second, colors.trim, steel};
        // _pixel is the size of a pixel in canvas units. At 0.125 a man takes 12 by 16 pixels,
        // rounded up so that nothing is cut off.
        QSize size(int(std::ceil(1.4 / _pixel)), int(std::ceil(1.9 / _pixel)));
        // Shirts outside, heads inside: Paint finds a man at shirt * Heads + head, and ShirtOf
        // counts on this order of shirts.
        for (QColor shirt : shirts)
            for (QColor head : heads) {
                QImage man(size, QImage::Format_ARGB32_Premultiplied);
                man.fill(Qt::transparent);
                QPainter painter(&man);
                painter.setRenderHint(QPainter::Antialiasing);
                painter.scale(1 / _pixel, 1 / _pixel);
                painter.fillRect(QRectF(0, 0.65, 1.35, 1.2), shirt);
                painter.setPen(Qt::NoPen);
                painter.setBrush(head);
                painter.drawEllipse(QRectF(0.3, 0, 0.75, 0.8));
                _men.push_back(std::move(man));
            }
    }

    void Paint(Canvas& canvas, double top, double bottom, int tier) const {
        constexpr double Seat = 1.75;
        // 59 seats, from -1 to beyond 100, so that a row fills the whole width.
        constexpr int Seats = int(100 / Seat) + 2;
        // The men are already painted in pixels. So the transform is put aside and each place is
        // reckoned in pixels from here, which spares scaling every image.
        QPointF origin = canvas.painter.transform().map(QPointF());
        canvas.painter.save();
        canvas.painter.resetTransform();
        for (int row = 0; top + row * Seat < bottom; ++row)
            for (int seat = 0; seat < Seats; ++seat) {
                // Gives each tier its own people, as long as it has fewer than 100 rows.
                int line = tier * 100 + row;
                if (Any(line, seat + 500, 9) == 0) continue; // late, or at the bar
                double x = (seat + row % 2 * 0.5) * Seat - 1, aside = (x - 50) / 50;
                // Follows the curve of the rail, half a Bend below it: 1.2 below top in the
                // middle, 1.2 above it at the sides. The last part lets heads differ by up to 0.3.
                double y = top + row * Seat + Bend * (1 - 2 * aside * aside) / 2 + Any(line, seat + 900, 4) * 0.1;
                const QImage& man = _men[size_t(ShirtOf(line, seat, Seats) * Heads + Any(line, seat + 200, Heads))];
                canvas.painter.drawImage((origin + QPointF(x, y) / _pixel).toPoint(), man);
            }
        canvas.painter.restore();
    }

private:
    static constexpr int Heads = 5;

    // In the middle they hold up the colours of their club; around it everybody wears what he has.
    static int ShirtOf(int row, int seat, int seats) {
        // Indexes into the shirts of the constructor; repeating one makes it more frequent. Three
        // of seven wear the main colour, two the second.
        constexpr int shirts[] = {0, 0, 1, 2, 0, 3, 1};
        // Of 59 seats these are 19 to 39. The row does not matter, so blocks of three seats become
        // upright stripes.
        if (std::abs(seat - seats / 2) < seats / 5) return seat / 3 % 2;
        return shirts[Any(row, seat, int(std::size(shirts)))];
    }

    const double _pixel;
    std::vector<QImage> _men;
};

// A stand runs around the pitch; the lower its people sit, the less light falls on them.
void PaintTier(Canvas& canvas, double top, double bottom, const Livery& colors, const Crowd& crowd, int tier) {
    QPainterPath rail(QPointF(-2, top - Bend));
    // The control point lies a Bend below top, so the curve itself passes through top in the
    // middle and ends a Bend above it.
    rail.quadTo(50, top + Bend, 102, top - Bend);
    QPainterPath stand = rail;
    stand.lineTo(102, bottom);
    stand.lineTo(-2, bottom);
    canvas.Flat(stand, Darker(Mix(colors.main, nightBlue, 0.6), 0.35));
    crowd.Paint(canvas, top, bottom, tier);
    QLinearGradient shade(0, top, 0, bottom);
    shade.setColorAt(0, Faded(nightBlue, 0.5));
    shade.setColorAt(0.35, Faded(nightBlue, 0.12));
    shade.setColorAt(1, Faded(nightBlue, 0.45));
    // After the crowd, so that the shade falls on the people too; the rail comes later and stays
    // bright.
    canvas.Flat(stand, shade);
    canvas.Line(rail, Mix(colors.main, nightBlue, 0.25), 1.6);
    canvas.Line(rail.translated(0, -0.7), Faded(colors.trim, 0.7), 0.35);
}

void PaintGround(Canvas& canvas, const Ground& ground, const Livery& colors) {
    constexpr double Tier = 0.19; // of the height
    double height = canvas.box.height();
    // With at most three stands of 0.19 each, 0.43 of the height remains above them.
    int season = SeasonOf(ground.month), stands = std::clamp(ground.stands, 1, 3);
    PaintSky(canvas, season);
    double top = height * (1 - Tier * stands);
    if (stands == 1) PaintTown(canvas, top, season);
    // The limit keeps the lamps within the picture when the stands are high.
    for (double x : {5.5, 94.5}) PaintFloodlight(canvas, x, std::max(5.0, top - 16), skies[season].glow);
    if (stands == 3) { // the best have a roof
        QPainterPath roof(QPointF(-2, top - 8.5));
        roof.quadTo(50, top - 2.5, 102, top - 8.5);
        roof.lineTo(102, top - 2);
        roof.quadTo(50, top + 2.5, -2, top - 2);
        canvas.Flat(roof, Darker(duskBlue, 0.45));
        canvas.Line(roof, Faded(chalk, 0.35), 0.4);
    }
    Crowd crowd(canvas, colors);
    for (int tier = 0; tier < stands; ++tier) { // the lower one covers the feet of the one above
        // At a height of 50 with two stands, the tiers begin at 31 and 40.5. Each is painted a
        // Bend further down than the next one's beginning, so that no gap opens between them.
        double begin = top + height * Tier * tier;
        PaintTier(canvas, begin, begin + height * Tier + Bend, colors, crowd, tier);
    }
    if (season != Winter) return;
    // Last, so that it also falls in front of the stands.
    for (int i = 0; i < 140; ++i)
        canvas.Flat(shapes::Circle(Spot(i, canvas.box), 0.16 + i % 4 * 0.09), QColor(255, 255, 255, 120));
}

template <Livery (*liveryOf)(int)>
Painting FindGround(const PictureName& name) {
    Ground ground = Ground::From(name.text);
    // A home that is missing or no number stays 0, and there is no painting.
    if (ground.home <= 0) return {};
    // Holds its own copy of the numbers and needs nothing of the name later. The colours are
    // looked up only when it paints.
    return [ground](Canvas& canvas) { PaintGround(canvas, ground, liveryOf(ground.home)); };
}

constexpr PictureFamily families[] = {
    {"Sprites/ClubGround/", {720, 360}, FindGround<LiveryOfClub>, true},
    {"Sprites/NationalGround/", {720, 360}, FindGround<LiveryOfNation>, true},
};

} // namespace

// The table is constant and lasts as long as the program, so the span may be kept.
std::span<const PictureFamily> GroundFamilies() { return families; }

} // namespace engine
