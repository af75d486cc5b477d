/*
 * Paints a ground in the evening from back to front: sky, masts, crowd, camera flashes, roof,
 * pitch, boards and a last veil of dusk. Heights are shares of the picture's height, so the layers
 * meet in a picture of any shape, while one size factor scales details such as lamps and lines.
 * The pitch is laid out in metres and passes through a perspective that turns them into picture
 * coordinates.
 */
#include "screen/pictures/Stadium.h"

#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"
#include "screen/pictures/Stands.h"

namespace engine {

namespace {

using namespace palette;

// Where things stand, in parts of the picture's height.
constexpr double RoofLine = 0.345, Stand = 0.39, Boards = 0.6, Grass = 0.625, Beyond = 1.02;

// A flat picture shows more of the ground, so everything on it is smaller.
double SizeOf(const Canvas& canvas) { return std::clamp(canvas.box.height() / 165, 0.42, 1.0); }

void PaintSky(Canvas& canvas) {
    double height = canvas.box.height();
    QLinearGradient sky(0, 0, 0, height * Stand);
    sky.setColorAt(0, Rgb(0x070F24));
    sky.setColorAt(0.55, Rgb(0x14315F));
    sky.setColorAt(1, Rgb(0x3F78B4));
    // The area reaches below the end of the gradient, down to the boards, so that the last colour
    // lies behind the whole stand.
    canvas.Flat(shapes::Area({0, 0, 100, height * Boards}), sky);
    canvas.Glow({50, height * Stand}, 62, Rgb(0xBFE0FF), 0.4);
}

// `x` and `y` are the middle of the lamp box, and `foot` is the height at which the mast ends.
void PaintMast(Canvas& canvas, double x, double y, double foot, double size) {
    constexpr int Rows = 3, Lamps = 5;
    constexpr QColor Steel = Rgb(0x0C1830);
    canvas.Flat(
        shapes::Polygon({{x - 0.7 * size, y}, {x + 0.7 * size, y}, {x + 1.5 * size, foot}, {x - 1.5 * size, foot}}),
        Steel);
    double aside = x < 50 ? 1 : -1; // turned towards the pitch
    for (int i = 0; i < 3; ++i) {
        // Three beams of growing reach, 26, 42 and 58 at size 1, lie over each other, so the light
        // is strongest near the lamps.
        double reach = (26 + i * 16) * size;
        QLinearGradient beam(x, y, x + aside * reach, foot + 26 * size);
        beam.setColorAt(0, Faded(Rgb(0xE8F3FF), 0.1));
        beam.setColorAt(1, Faded(Rgb(0xE8F3FF), 0));
        canvas.Flat(shapes::Polygon({{x - 4 * size, y},
                                     {x + 4 * size, y},
                                     {x + aside * reach + 12 * size, foot + 26 * size},
                                     {x + aside * reach - 12 * size, foot + 26 * size}}),
                    beam);
    }
    canvas.Glow({x, y}, 34 * size, Rgb(0xDDEBFF), 0.8);
    canvas.Flat(shapes::Rounded({x - 8 * size, y - 5 * size, 16 * size, 10 * size}, size), Steel);
    for (int row = 0; row < Rows; ++row)
        for (int lamp = 0; lamp < Lamps; ++lamp) {
            // Counted from the middle lamp: at size 1 the centres lie up to 6 beside and 3 above
            // or below it, which keeps the circles inside the box of 16 by 10.
            QPointF at(x + (lamp - 2) * 3 * size, y + (row - 1) * 3 * size);
            canvas.Flat(shapes::Circle(at, 1.28 * size), Rgb(0xBFD9FF));
            canvas.Flat(shapes::Circle(at, 0.92 * size), Qt::white);
        }
}

// The stand bends around the pitch, and its roof with it.
void PaintRoof(Canvas& canvas, double top, double bottom, double bend, double size) {
    // The ends lie `bend` above `y` and the handle as far below, so the middle of the arch is
    // exactly at `y`. It starts and ends outside the picture, at -2 and 102.
    auto arch = [&](double y) {
        QPainterPath path(QPointF(-2, y - bend));
        path.quadTo(50, y + bend, 102, y - bend);
        return path;
    };
    QPainterPath roof = arch(top);
    // The lower edge is drawn from right to left to close the shape, along the same curve as the
    // arch for `bottom`.
    roof.lineTo(102, bottom - bend);
    roof.quadTo(50, bottom + bend, -2, bottom - bend);
    QLinearGradient steel(0, top - bend, 0, bottom);
    steel.setColorAt(0, Rgb(0x2E4C7C));
    steel.setColorAt(1, Rgb(0x0B1730));
    canvas.Flat(roof, steel);
    canvas.Line(arch(top), Faded(chalk, 0.55), 0.4 * size);
    canvas.Line(arch(bottom), Faded(Rgb(0xFFF3C4), 0.9), 0.7 * size); // the lamps below its edge
}

// The pitch, seen from above the half-way line: (0, 0) is the line's far end; `along` and `down` are metres from it.
class Field {
public:
    // `_far` is the width of a metre at the far end. At size 1 it is 1.4, so 105 metres are wider
    // than the picture, and at size 0.42 it is about 0.76, so they take about 80 of 100. The near
    // end lies just below the picture.
    explicit Field(const Canvas& canvas)
        : _top(canvas.box.height() * Grass), _bottom(canvas.box.height() * Beyond), _far(0.3 + 1.1 * SizeOf(canvas)) {}

    QPointF At(double along, double down) const {
        // Grows from 1 at 0 metres to 2.4 at 68. At 34 metres it is about 1.41, which puts the
        // point only 29 percent of the way down, as distance shortens the far half. `down` has to
        // stay below about 116, where the divisor reaches zero.
        double nearness = Distance / (Distance - down * (1 - 1 / Growth)); // how much larger than at the far end
        return {50 + along * _far * nearness, _top + (nearness - 1) / (Growth - 1) * (_bottom - _top)};
    }

    // Projecting the corners is enough, because straight lines stay straight in this perspective.
    QPainterPath Way(std::initializer_list<QPointF> points) const {
        QPainterPath way;
        for (QPointF point : points) {
            QPointF at = At(point.x(), point.y());
            way.elementCount() ? way.lineTo(at) : way.moveTo(at);
        }
        return way;
    }

private:
    static constexpr double Distance = 68, Growth = 2.4;
    const double _top, _bottom, _far;
};

void PaintPitch(Canvas& canvas, double size) {
    constexpr double Half = 52.5, Stripe = 7.5, Edge = 3; // the far touchline lies before the boards
    constexpr QColor Line(255, 255, 255, 150);
    double height = canvas.box.height();
    QLinearGradient grass(0, height * Grass, 0, height);
    grass.setColorAt(0, Rgb(0x3BB56A));
    grass.setColorAt(0.45, Rgb(0x1F8850));
    grass.setColorAt(1, Rgb(0x0C4430));
    canvas.Flat(shapes::Area({0, height * Grass, 100, height}), grass);
    Field field(canvas);
    // The stripes lie evenly about the half-way line, with a plain band from -3.75 to 3.75 metres.
    // They run on to 146.25 on both sides, past the goal lines, to cover the grass beside the
    // pitch.
    for (double x = -19.5 * Stripe; x < 20 * Stripe; x += 2 * Stripe)
        canvas.Flat(field.Way({{x, 0}, {x + Stripe, 0}, {x + Stripe, 68}, {x, 68}}), QColor(255, 255, 255, 22));
    canvas.Line(field.Way({{-Half, 68}, {-Half, Edge}, {Half, Edge}, {Half, 68}}), Line, 0.5 * size);
    canvas.Line(field.Way({{0, Edge}, {0, 68}}), Line, 0.5 * size);
    for (double side : {-1.0, 1.0}) {
        // The larger box reaches 16.5 metres into the pitch, from 52.5 to 36, and the smaller one
        // 5.5 metres.
        canvas.Line(field.Way({{side * Half, 14}, {side * 36, 14}, {side * 36, 54}, {side * Half, 54}}), Line,
                    0.5 * size);
        canvas.Line(field.Way({{side * Half, 25}, {side * 47, 25}, {side * 47, 43}, {side * Half, 43}}), Line,
                    0.5 * size);
    }
    QPainterPath circle;
    // The perspective distorts the circle, so it is projected point by point in steps of 6
    // degrees. Including 360 closes it.
    for (int degrees = 0; degrees <= 360; degrees += 6) {
        double angle = qDegreesToRadians(double(degrees));
        QPointF at = field.At(9.15 * std::cos(angle), 34 + 9.15 * std::sin(angle));
        degrees ? circle.lineTo(at) : circle.moveTo(at);
    }
    canvas.Line(circle, Line, 0.5 * size);
}

void PaintBoards(Canvas& canvas, const Livery& colors) {
    double top = canvas.box.height() * Boards, height = canvas.box.height() * (Grass - Boards), width = height * 5;
    const QColor panels[] = {colors.main, nightBlue, colors.second, Rgb(0x12306A)};
    // Panels are five times as wide as high: in a box 62.5 high they are about 7.8 wide, and 13 of
    // them fill the width. The extra 0.1 overlaps the next panel and hides the seam.
    for (int i = 0; i * width < 100; ++i) {
        QColor panel = panels[i % 4];
        canvas.Fill(shapes::Area({i * width, top, width + 0.1, height}), Mix(panel, nightBlue, 0.15));
    }
    canvas.Flat(shapes::Area({0, top, 100, height * 0.12}), Faded(chalk, 0.7));
}

} // namespace

void PaintStadium(Canvas& canvas, const Livery& colors) {
    double height = canvas.box.height(), size = SizeOf(canvas), bend = 5 * size;
    PaintSky(canvas);
    for (double x : {7.5 + 5 * size, 92.5 - 5 * size})
        PaintMast(canvas, x, height * (0.08 + 0.165 * size), height * RoofLine, size);
    Stands people(canvas, colors, Stands::Seat * size, bend * 0.7);
    // Two tiers share the space between stand and boards equally: from 0.39 to 0.495 and from
    // there to 0.6 of the height.
    double rise = height * (Boards - Stand) / 2;
    for (int tier = 0; tier < 2; ++tier)
        people.PaintTier(canvas, height * Stand + rise * tier, height * Stand + rise * (tier + 1), tier);
    for (int i = 0; i < 16; ++i) // the flashes of cameras
        canvas.Glow({std::fmod(i * 61.8, 100), height * (Stand + 0.03 + std::fmod(i * 0.755, 1) * 0.15)}, 2.4 * size,
                    Qt::white, 0.9);
    // Comes after the crowd, so that it covers the upper edge of the stand.
    PaintRoof(canvas, height * RoofLine, height * Stand, bend, size);
    PaintPitch(canvas, size);
    PaintBoards(canvas, colors);
    // Starts at the height of the boards and has to be last, as it darkens the finished pitch
    // towards the lower edge.
    QLinearGradient dusk(0, 0, 0, height);
    dusk.setColorAt(0.6, Faded(nightBlue, 0));
    dusk.setColorAt(1, Faded(nightBlue, 0.55));
    canvas.Flat(shapes::Area(canvas.box), dusk);
}

} // namespace engine
