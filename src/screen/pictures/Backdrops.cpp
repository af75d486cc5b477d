/*
 * Paints the places that stand behind the screens, found by name in one table. A canvas is 100
 * units wide and as high as its box says: positions down the picture are fractions of that height,
 * while things have sizes in units and so keep their shape. Each painter works from back to front,
 * and later layers hide the lower ends of earlier ones. PaintAround lets a place fill the canvas
 * itself or, in a wide window, sets upright pictures of it side by side; `isSideCopy` then tells a
 * painter to leave out what may be seen only once, such as the sun.
 */
#include "screen/pictures/Backdrops.h"

#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"
#include "screen/pictures/Stadium.h"

namespace engine {

namespace {

using namespace palette;

// One colour above, another below.
void Wash(Canvas& canvas, QColor above, QColor below, double top = 0, double bottom = 1) {
    double height = canvas.box.height();
    QLinearGradient colors(0, top * height, 0, bottom * height);
    colors.setColorAt(0, above);
    colors.setColorAt(1, below);
    // `top` and `bottom` are fractions of the height. The extra half unit reaches under a wash
    // that begins at `bottom`, so that no gap shows between the two.
    canvas.Flat(shapes::Area({0, top * height, 100, (bottom - top) * height + 0.5}), colors);
}

template <class Use>
void Scatter(int count, QRectF area, Use use) {
    // The index goes along with the spot, so that callers can vary sizes by it: `i % 3` gives
    // three sizes in turn.
    for (int i = 0; i < count; ++i) use(shapes::Spot(i, area), i);
}

// Hills that are level at both ends, so that other hills can begin there.
void Hills(Canvas& canvas, double y, double height, QColor color) {
    // The right hill peaks at `y`, the left one a tenth of the height lower, and both ends lie
    // halfway down. For the far hills in Training, from 0.46 with a height of 0.12, the ends are
    // at 0.52.
    double top = y + height * 0.1, valley = y + height * 0.5;
    QPainterPath path(QPointF(-1, valley));
    path.cubicTo(10, valley, 10, top, 22, top);
    path.cubicTo(36, top, 38, valley, 50, valley);
    path.cubicTo(62, valley, 64, y, 78, y);
    path.cubicTo(90, y, 90, valley, 101, valley);
    path.lineTo(101, canvas.box.height() + 1);
    path.lineTo(-1, canvas.box.height() + 1);
    canvas.Fill(path, color);
}

// Mown stripes that meet far away.
void Grass(Canvas& canvas, double top, QColor near, QColor far) {
    double height = canvas.box.height();
    Wash(canvas, far, near, top);
    // Seven stripes with gaps of the same width, 8 units far away and 26 in front. For i = -1 a
    // stripe runs from 42 to 50 at the top and from 24 to 50 at the bottom.
    for (int i = -7; i < 7; i += 2)
        canvas.Flat(shapes::Polygon({{50 + i * 8.0, top * height},
                                     {58 + i * 8.0, top * height},
                                     {50 + (i + 1) * 26.0, height},
                                     {50 + i * 26.0, height}}),
                    QColor(255, 255, 255, 14));
}

void Stadium(Canvas& canvas) { PaintStadium(canvas, {league, chalk, trophyGold}); }

// A cloud of three circles. They are not united, because that would give the outline corners.
QPainterPath Cloud(QPointF middle) {
    QPainterPath wool;
    // The circles overlap, and the default odd-even rule would leave holes there.
    wool.setFillRule(Qt::WindingFill);
    for (auto [x, y, radius] : {std::tuple(-7.0, 2.0, 3.6), {0.0, 0.0, 5.6}, {7.5, 1.6, 4.0}})
        wool.addPath(shapes::Circle(middle + QPointF(x, y), radius));
    return wool;
}

void Training(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0x5DB4E4), Rgb(0xDFF2F5), 0, 0.6);
    // Only the middle picture has the sun, or a wide window would show several.
    if (!canvas.isSideCopy) canvas.Glow({70, height * 0.16}, 30, Rgb(0xFFF3C4), 0.95);
    for (QPointF cloud : {QPointF(20, height * 0.16), QPointF(58, height * 0.26)})
        canvas.Flat(Cloud(cloud), QColor(255, 255, 255, 200));
    Hills(canvas, height * 0.46, height * 0.12, Rgb(0x6FB28C));
    Hills(canvas, height * 0.54, height * 0.08, Rgb(0x3F9468));
    // Painted after the hills, which reach down to the bottom edge, to cover their feet.
    Grass(canvas, 0.6, pitchGreen, Lighter(pitchGreen, 0.22));
    double bar = height * 0.64 - 10.5;
    QPainterPath goal(QPointF(66, height * 0.64));
    goal.lineTo(66, bar);
    goal.lineTo(94, bar);
    goal.lineTo(94, height * 0.64);
    canvas.Line(goal, floodlight, 1.1);
    for (double x : {8.0, 22.0, 36.0})
        canvas.Fill(
            shapes::Polygon({{x, height * 0.78 - 3}, {x + 2.5, height * 0.78 + 2.4}, {x - 2.5, height * 0.78 + 2.4}}),
            versus);
}

void LockerRoom(Canvas& canvas) { PaintLockerRoom(canvas, {cardRed, floodlight, trophyGold}); }

// Houses with lit windows; the same row every time.
void Skyline(Canvas& canvas, double ground, QColor wall, double windows) {
    for (int i = 0; i < 11; ++i) {
        // The remainders vary the houses without chance. House 1 has 5 % 4 = 1 and 7 % 5 = 2, so
        // it is 8.6 wide and 14 + 13 = 27 high. The row runs from -2 to 102.2, past both edges.
        double width = 7 + i * 5 % 4 * 1.6, x = i * 9.4 - 2, top = ground - 14 - i * 7 % 5 * 6.5;
        canvas.Fill(shapes::Area({x, top, width, ground - top + 0.5}), wall);
        for (int k = 0; k < 12; ++k) {
            // Leaves three of the twelve windows dark, in house 0 those with k = 0, 4 and 8.
            // Whole-number division makes `k / 2` the row and `k % 2` the column; the test below
            // drops rows that would touch the ground.
            if ((i * 5 + k * 3) % 4 == 0) continue;
            double y = top + 2.2 + k / 2 * 4.2;
            if (y < ground - 2)
                canvas.Flat(shapes::Area({x + 1.4 + k % 2 * (width / 2 - 0.6), y, width / 2 - 2.2, 1.9}),
                            Faded(Rgb(0xFFD98A), windows));
        }
    }
}

void Office(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0xD9C7AE), Rgb(0xB89C7C));
    QPainterPath window = shapes::Rounded({8, height * 0.1, 84, height * 0.5}, 1.5);
    {
        // Keeps the sky and the houses inside the window. The block ends before the frame is
        // drawn, as the clip would cut off the outer half of its line.
        ClipTo clip(canvas, window);
        Wash(canvas, Rgb(0x7CC1E8), Rgb(0xF4E6CF), 0.1, 0.6);
        Skyline(canvas, height * 0.6, Rgb(0x7E9BB4), 0.35);
    }
    canvas.Line(window, Rgb(0x6B4A32), 1.8);
    canvas.Fill(shapes::Area({49.2, height * 0.1, 1.6, height * 0.5}), Rgb(0x6B4A32));
    // The desk reaches 4 units past both sides and below the bottom edge, so that none of its
    // round corners is seen.
    canvas.Fill(shapes::Rounded({-4, height * 0.74, 108, height * 0.4}, 3), Rgb(0x7A4E30));
    canvas.Flat(shapes::Area({0, height * 0.74, 100, 1.2}), Rgb(0xC28A58));
}

void Press(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0x1F4C8F), Rgb(0x16305E));
    constexpr std::string_view logos[] = {"sports_soccer", "bolt", "star", "diamond", "shield"};
    // Seven places to a row, and rows 14 units apart until one would start below 0.8 of the
    // height.
    for (int i = 0; i / 7 * 14.0 + 3 <= height * 0.8; ++i) {
        int row = i / 7, column = i % 7;
        // Odd rows put logos at 0, 16.7 and so on up to 100, even rows at 8.3 up to 91.7; their
        // seventh would be at 108.3 and is skipped.
        double x = (column + (row % 2 == 1 ? 0 : 0.5)) * 100 / 6;
        bool isAtEdge = x == 0 || x == 100; // the mirrored picture beside it completes it
        if (x > 100) continue;
        // At an edge half a logo meets its own mirror image, so the symbol there has to be
        // symmetrical, whatever its turn in the list would be.
        canvas.Symbol(isAtEdge ? "shield" : logos[i % 5], {x - 4, row * 14.0 + 3, 8, 8}, QColor(255, 255, 255, 60));
    }
    canvas.Fill(shapes::Area({0, height * 0.78, 100, height * 0.3}), Rgb(0x24324A));
    canvas.Flat(shapes::Area({0, height * 0.78, 100, 1.2}), trophyGold);
    canvas.Glow({50, height * 0.3}, 55, floodlight, 0.28);
}

void City(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0x1A1B4B), Rgb(0xE0785A));
    Scatter(40, {0, 0, 100, height * 0.4}, [&](QPointF at, int i) {
        canvas.Flat(shapes::Circle(at, 0.2 + i % 3 * 0.12), QColor(255, 255, 255, 170));
    });
    if (!canvas.isSideCopy) {
        canvas.Glow({76, height * 0.2}, 22, Rgb(0xFFF6D8), 0.6);
        canvas.Flat(shapes::Circle({76, height * 0.2}, 5), Rgb(0xFFF6D8));
    }
    Skyline(canvas, height * 0.78, Rgb(0x57406F), 0.4);
    // Both rows have the same houses, so the near one is shifted to keep them from lining up.
    // Restoring the painter keeps the shift away from the ground painted next.
    canvas.painter.save();
    canvas.painter.translate(-4, 6);
    Skyline(canvas, height * 0.8, Rgb(0x2B2550), 0.95);
    canvas.painter.restore();
    Wash(canvas, Rgb(0x221C40), Rgb(0x15112B), 0.8);
}

void Home(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0xF3C98B), Rgb(0xE2A262), 0, 0.72);
    Wash(canvas, Rgb(0x9A6238), Rgb(0x6E4124), 0.72);
    // The window stops growing at 36 units, which a canvas about 106 high reaches.
    QPainterPath window = shapes::Rounded({10, height * 0.12, 26, std::min(height * 0.34, 36.0)}, 1.5);
    canvas.Fill(window, Rgb(0x8FD0F0));
    canvas.Line(window, Rgb(0xFFF7E8), 1.8);
    QPainterPath frame = shapes::Rounded({68, height * 0.24 - 6.5, 17, 13}, 0.8);
    canvas.Fill(frame, pitchGreen);
    canvas.Line(frame, Rgb(0x7A4E30), 1.4);
    canvas.Symbol("sports_soccer", {72, height * 0.24 - 4.5, 9, 9}, floodlight);
    canvas.Glow({92, height * 0.36}, 26, Rgb(0xFFF3C4), 0.85);
    double seat = height * 0.84;
    canvas.Fill(shapes::Rounded({8, seat - 20, 84, 20}, 5), Rgb(0x2F7F86));
    canvas.Fill(shapes::Rounded({4, seat - 13, 92, 13}, 5), Rgb(0x3B98A0));
}

void Clinic(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0xE9F7F5), Rgb(0xB9DEDC), 0, 0.74);
    Wash(canvas, Rgb(0x7FB5B5), Rgb(0x4F8C90), 0.74);
    auto poster = [&](double x, std::string_view symbol, QColor color) {
        canvas.Fill(shapes::Rounded({x, height * 0.32 - 13, 22, 26}, 2), floodlight);
        canvas.Symbol(symbol, {x + 2, height * 0.32 - 9, 18, 18}, color);
    };
    // A side picture has a single poster in its middle, 39 + 22 / 2 = 50, where mirroring does not
    // move it.
    if (canvas.isSideCopy) poster(39, "medication", worldCup);
    else {
        poster(8, "add", cardRed);
        canvas.Fill(shapes::Rounded({68, height * 0.27 - 8.5, 24, 17}, 1.5), Rgb(0x2C4A6E));
        canvas.Symbol("monitor_heart", {73, height * 0.27 - 7, 14, 14}, Rgb(0x6FF0B4));
    }
    canvas.Fill(shapes::Rounded({-4, height * 0.62, 108, height * 0.14}, 3), Rgb(0xF7FBFB));
    canvas.Flat(shapes::Area({0, height * 0.62, 100, 1.4}), worldCup);
}

void Beach(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0xF98F5A), Rgb(0xFFE0A0), 0, 0.5);
    if (!canvas.isSideCopy) {
        canvas.Glow({50, height * 0.44}, 50, Rgb(0xFFF6CF), 0.9);
        canvas.Flat(shapes::Circle({50, height * 0.44}, 10), Rgb(0xFFF9E2));
    }
    // Painted after the sun, so the sea hides its lower edge when the canvas is less than about
    // 167 high: only then is 0.44 of the height plus 10 below 0.5 of it.
    Wash(canvas, Rgb(0x2FA6B8), Rgb(0x1C7D99), 0.5, 0.74);
    Scatter(26, {0, height * 0.52, 100, height * 0.2}, [&](QPointF at, int i) {
        canvas.Flat(shapes::Rounded({at.x(), at.y(), 4.0 + i % 3 * 3, 0.6}, 0.3), QColor(255, 255, 255, 120));
    });
    Wash(canvas, Rgb(0xF5D9A0), Rgb(0xD9AE6C), 0.74);
    // The picture ends 46 - 42 = 4 units below the edge of the sand, so that the palm stands in
    // it.
    canvas.Emoji("🌴", {-4, height * 0.74 - 42, 42, 46});
}

void Winter(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0x3F6FA8), Rgb(0xD8ECF8), 0, 0.66);
    Hills(canvas, height * 0.42, height * 0.18, Rgb(0xB7D3E8));
    Hills(canvas, height * 0.56, height * 0.12, Rgb(0xEAF4FB));
    // The sky ends at 0.66 and this begins at 0.7. The strip between is covered by the near hills,
    // which lie no lower than 0.56 + 0.06 = 0.62.
    Wash(canvas, Rgb(0xC4DCF2), Rgb(0x2F5F9C), 0.7);
    canvas.Emoji("🌲", {4, height * 0.72 - 26, 20, 28});
    canvas.Emoji("🌲", {78, height * 0.7 - 20, 16, 22});
    Scatter(90, {0, 0, 100, height},
            [&](QPointF at, int i) { canvas.Flat(shapes::Circle(at, 0.3 + i % 4 * 0.2), QColor(255, 255, 255, 210)); });
}

void Stage(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0x4A1030), Rgb(0x210A24));
    for (int i = 0; i < 12; ++i)
        canvas.Flat(shapes::Area({i * 8.6, 0, 4.3, height * 0.76}), Faded(Rgb(0xB3303A), 0.35));
    for (double x : {22.0, 78.0}) {
        QLinearGradient beam(x, 0, 50, height * 0.8);
        beam.setColorAt(0, Faded(Rgb(0xFFF3C4), 0.5));
        beam.setColorAt(1, Faded(Rgb(0xFFF3C4), 0));
        canvas.Flat(shapes::Polygon({{x - 2, -1}, {x + 2, -1}, {72, height * 0.82}, {28, height * 0.82}}), beam);
    }
    Wash(canvas, Rgb(0x6A2440), Rgb(0x2A0D22), 0.76);
    QRadialGradient light(QPointF(), 1);
    light.setColorAt(0, Faded(Rgb(0xFFE9B0), 0.5));
    light.setColorAt(0.6, Faded(Rgb(0xFFE9B0), 0.3));
    light.setColorAt(1, Faded(Rgb(0xFFE9B0), 0));
    QBrush spot(light);
    // A radial gradient is round, so a circle of radius 1 is scaled to an ellipse and then moved
    // to its place. It spans 0.75 to 0.93 of the height, within the area filled below.
    spot.setTransform(QTransform::fromTranslate(50, height * 0.84).scale(44, height * 0.09));
    canvas.Flat(shapes::Area({0, height * 0.74, 100, height * 0.2}), spot);
    double size = std::min(height / 100, 1.0); // in a wide window they are as large as on a phone
    Scatter(46, {0, 0, 100, height * 0.8}, [&](QPointF at, int i) {
        canvas.Flat(shapes::Circle(at, (0.4 + i % 4 * 0.35) * size), Faded(trophyGold, 0.25 + i % 3 * 0.2));
    });
}

// An invented map: land in dots, and the way of a team over it.
void Journey(Canvas& canvas) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0x17406B), Rgb(0x0E2747));
    for (double y = 2; y < height; y += 3)
        for (double x = 2; x < 100; x += 3) {
            // Two waves added up, so the same land comes out each time. At (2, 2) the sum is about
            // 1.65, well above the limit, and a dot is drawn.
            double land = std::sin(x * 0.11 + std::cos(y * 0.07) * 2) + std::cos(y * 0.13 + x * 0.045) * 0.9;
            if (land > 0.35) canvas.Flat(shapes::Circle({x, y}, 0.85), Faded(worldCup, 0.75));
        }
    QPointF stops[] = {{14, height * 0.7}, {42, height * 0.36}, {84, height * 0.56}};
    for (int i = 0; i < 2; ++i) {
        QPainterPath way(stops[i]);
        // The control point lies 0.22 of the height above the middle of the way; the curve rises
        // half as far, 0.11.
        way.quadTo((stops[i] + stops[i + 1]) / 2 - QPointF(0, height * 0.22), stops[i + 1]);
        QPen dashes(trophyGold, 0.8, Qt::CustomDashLine, Qt::RoundCap);
        // Counted in pen widths: dashes of 0.8 and gaps of 2.4 units. The round caps add 0.4 at
        // each end, which makes both 1.6.
        dashes.setDashPattern({1, 3});
        canvas.painter.strokePath(way, dashes);
    }
    for (QPointF stop : stops) canvas.Symbol("location_on", {stop.x() - 5, stop.y() - 9, 10, 10}, cardRed);
}

// Quiet enough for a table or a result in front of it.
template <const QColor& accent>
void Quiet(Canvas& canvas) {
    // The accent is a template argument, so that each colour yields a function of its own that
    // fits into the table of places.
    double height = canvas.box.height();
    Wash(canvas, Mix(accent, nightBlue, 0.35), Mix(accent, nightBlue, 0.86));
    canvas.Glow({50, height * 0.1}, 75, Lighter(accent, 0.3), 0.5);
    // The stripes lean by 0.45 of the height, which keeps their angle the same in any window.
    for (int i = 0; i < 7; ++i) {
        double x = i * 22 - 30;
        canvas.Flat(shapes::Polygon({{x, height}, {x + 9, height}, {x + 9 + height * 0.45, 0}, {x + height * 0.45, 0}}),
                    QColor(255, 255, 255, 7));
    }
    QPainterPath circle = shapes::Circle({50, height}, 42);
    circle.addEllipse(QPointF(50, height), 2, 2);
    canvas.Line(circle, QColor(255, 255, 255, 22), 0.7);
}

struct Place {
    std::string_view name;
    Backdrop paint;
    bool fillsAny = false; // it paints wide windows itself
};

constexpr Place places[] = {
    {"stadium", Stadium, true},
    {"training", Training},
    {"locker_room", LockerRoom},
    {"office", Office},
    {"press", Press},
    {"city", City},
    {"home", Home},
    {"clinic", Clinic},
    {"beach", Beach},
    {"winter", Winter},
    {"stage", Stage, true},
    {"journey", Journey},
    {"league", Quiet<league>, true},
    {"continental", Quiet<continentalCup>, true},
    {"world_cup", Quiet<worldCup>, true},
    {"versus", Quiet<versus>, true},
};

// Null for an unknown name; otherwise a pointer into the table, which stays valid.
const Place* Find(std::string_view name) {
    auto found = std::ranges::find(places, name, &Place::name);
    return found == std::end(places) ? nullptr : found;
}

// Paints a place in the shape of a phone's screen.
QImage PaintUpright(const Canvas& canvas, Backdrop paint, QSizeF size, bool isSideCopy) {
    // A new image has undefined pixels, so a place painted here must cover the whole canvas.
    QImage image((size / canvas.pixel).toSize(), QImage::Format_RGB32);
    // The image gets 100 units across its own width, so a painter meets a usual canvas. A picture
    // 50 high and 41.7 wide becomes one of 100 by about 120 units.
    double scale = image.width() / 100.0;
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.scale(scale, scale);
    Canvas part(painter, {0, 0, 100, image.height() / scale}, scale);
    part.isSideCopy = isSideCopy;
    paint(part);
    return image;
}

} // namespace

void PaintLockerRoom(Canvas& canvas, const Livery& colors) {
    double height = canvas.box.height();
    Wash(canvas, Rgb(0x2C4A6E), Rgb(0x1B2F4C));
    const QColor shirts[] = {colors.main, colors.second, colors.main, colors.trim, colors.main};
    for (int i = 0; i < 5; ++i) {
        // Five lockers of 17.6 units with 1.2 free on both sides fill the 100 exactly. Hanger and
        // shirt are both centred at x + 8.8.
        double x = i * 20 + 1.2;
        canvas.Fill(shapes::Rounded({x, height * 0.08, 17.6, height * 0.62}, 1.2), Rgb(0x3C608C));
        canvas.Flat(shapes::Rounded({x + 1.4, height * 0.1 + 4, 14.8, height * 0.6 - 6}, 0.8), Rgb(0x20395A));
        // Drawn before the shirt, which covers its lower part and leaves the hook in sight.
        canvas.Symbol("checkroom", {x + 3.6, height * 0.1 + 4, 10.4, 10.4}, chalk);
        double y = height * 0.1 + 12;
        canvas.Fill(shapes::Polygon({{x + 4, y},
                                     {x + 7, y - 1.4},
                                     {x + 10.6, y - 1.4},
                                     {x + 13.6, y},
                                     {x + 15.2, y + 5},
                                     {x + 12.8, y + 6},
                                     {x + 12.8, y + 16},
                                     {x + 4.8, y + 16},
                                     {x + 4.8, y + 6},
                                     {x + 2.4, y + 5}}),
                    shirts[i]);
    }
    canvas.Fill(shapes::Area({0, height * 0.7, 100, height * 0.05}), Rgb(0xC08A52));
    Wash(canvas, Rgb(0x16273F), Rgb(0x0E1B2F), 0.75);
    canvas.Glow({50, -6}, 60, Rgb(0xFFE9C0), 0.5);
}

// Gives null for an unknown name, so callers can test a name before they use PaintAround, which
// needs a known one.
Backdrop FindBackdrop(std::string_view name) {
    const Place* place = Find(name);
    return place ? place->paint : nullptr;
}

// In a wide window the place stands in the middle, with mirrored copies at both sides.
void PaintAround(Canvas& canvas, std::string_view name) {
    constexpr double Wide = 80, Upright = 1.2; // the height of a wide picture, and the shape of a phone's
    constexpr double Seam = 0.1;               // each picture lies a little over the next one
    const Place& place = *Find(name);
    double height = canvas.box.height(), width = height / Upright;
    // Above 80 units a canvas is upright enough to be painted directly, without copies.
    if (place.fillsAny || height > Wide) return place.paint(canvas);
    QImage middle = PaintUpright(canvas, place.paint, {width, height}, false);
    QImage next = PaintUpright(canvas, place.paint, {width, height}, true);
    QImage mirrored = next.transformed(QTransform::fromScale(-1, 1));
    // The number of pictures on each side. At a height of 50 a picture is 41.7 wide, 2.4 fit, and
    // 0.7 is rounded up to 1: three pictures reach from -12.5 to 112.5.
    int most = int(std::ceil((100 / width - 1) / 2));
    // Odd places are mirrored, also the negative ones, as -1 % 2 is -1 and not 0. So edges that
    // touch show the same side of the place, and the scenery runs on.
    for (int i = -most; i <= most; ++i)
        canvas.painter.drawImage(QRectF(50 + (i - 0.5) * width, 0, width + Seam, height), i == 0  ? middle
                                                                                          : i % 2 ? mirrored
                                                                                                  : next);
}

} // namespace engine
