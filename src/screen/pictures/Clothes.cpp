/*
 * Paints the upper body of a person over shoulders in the colour of the cloth. PaintClothes fills
 * the shoulder outline, clips the canvas to it, and calls the painter that fits the person's wear.
 * These painters lay flat shapes from back to front, each over the one before, and several run
 * past the outline because the clip cuts them. Shapes given to Pair have points at x 50 or more,
 * so a change there is made for one half of the body.
 */
#include "screen/pictures/Palette.h"
#include "screen/pictures/Person.h"
#include "screen/pictures/Shapes.h"

namespace engine {

namespace {

using palette::Rgb;
using shapes::Pair;
using shapes::Polygon;

// From back to front: shirt, tie, knot, collar, lapels. The lapels hide the shirt's straight
// sides: at y 87 the shirt reaches x 59.1, while the lapel begins at 58.25.
void PaintSuit(Canvas& canvas, const Person& person) {
    canvas.Flat(Polygon({{38, 74}, {62, 74}, {54, 110}, {46, 110}}), Rgb(0xF6F5F0));
    canvas.Flat(Polygon({{47.6, 83}, {52.4, 83}, {53.8, 110}, {46.2, 110}}), person.trim);
    canvas.Flat(Polygon({{47, 81.5}, {53, 81.5}, {51.8, 86}, {48.2, 86}}), Darker(person.trim, 0.25));
    canvas.Flat(Pair(Polygon({{61.5, 72}, {51.5, 82.5}, {57, 87}, {63.5, 76}})), Qt::white);
    canvas.Flat(Pair(Polygon({{62.5, 74}, {70, 82}, {66, 88}, {69, 90}, {54, 112}, {54, 100}})),
                Darker(person.cloth, 0.3));
}

void PaintTrack(Canvas& canvas, const Person& person) {
    canvas.Flat(Pair(Polygon({{61, 71}, {50.6, 81}, {50.6, 90}, {64, 76}})), Darker(person.cloth, 0.3));
    // Half a unit of light cloth on each side of the middle and a little more: it ends at 50.7 and
    // the collar begins at 50.6, so no gap shows between them.
    canvas.Flat(Polygon({{49.3, 82}, {50.7, 82}, {50.7, 110}, {49.3, 110}}), Lighter(person.cloth, 0.5));
    canvas.Flat(Pair(Polygon({{72, 76}, {75, 77}, {84, 110}, {80, 110}})), person.trim);
}

void PaintSweater(Canvas& canvas, const Person& person) {
    canvas.Flat(Pair(Polygon({{62, 71}, {51, 82}, {56.5, 88}, {64, 77}})), Rgb(0xEEF2F6));
    QPainterPath neck(QPointF(50, 93));
    neck.quadTo(56, 84, 65, 76);
    // Painted after the white collar because it crosses it: halfway along, the curve is at 56.75,
    // 84.25, inside that shape.
    canvas.Line(Pair(neck), Darker(person.cloth, 0.35), 2.2);
}

// A doctor's coat with a stethoscope, over a shirt in the colour `trim`.
void PaintCoat(Canvas& canvas, const Person& person) {
    canvas.Flat(Polygon({{38, 74}, {62, 74}, {54, 110}, {46, 110}}), person.trim);
    canvas.Flat(Pair(Polygon({{61.5, 72}, {51, 84}, {57, 88}, {64, 77}})), Lighter(person.trim, 0.5));
    canvas.Flat(Pair(Polygon({{63, 74}, {71, 82}, {66, 88}, {69, 90}, {54, 112}, {54, 100}})),
                Darker(person.cloth, 0.12));
    // Two hoses in one path; moveTo starts the second without a line between them. They end
    // differently, so they are not passed through Pair. The disc comes afterwards and covers the
    // end of the second at 62, 97.
    QPainterPath tube(QPointF(36, 77));
    tube.cubicTo(33, 92, 42, 96, 42, 104);
    tube.moveTo(64, 77);
    tube.cubicTo(67, 90, 62, 92, 62, 97);
    canvas.Line(tube, Rgb(0x2C3E50), 1.8);
    canvas.Flat(shapes::Circle({62, 98}, 3.4), Rgb(0x8FA2B5));
}

// The area of a shirt that takes the colour `trim`. Any wear without a case gives an empty path,
// which leaves the shirt plain.
QPainterPath Pattern(Wear wear) {
    switch (wear) {
    case Wear::Stripes: return shapes::Stripes(9, 0);
    // Without Pair, which would add a second sash.
    case Wear::Sash: return Polygon({{14, 70}, {26, 70}, {72, 110}, {56, 110}});
    case Wear::Hoops: return Polygon({{0, 89}, {100, 89}, {100, 99}, {0, 99}}); // one hoop is enough
    case Wear::Halves: return Polygon({{50, 60}, {110, 60}, {110, 110}, {50, 110}});
    case Wear::Sleeves: return Pair(Polygon({{70, 60}, {100, 60}, {100, 110}, {80, 110}}));
    default: return {};
    }
}

void PaintShirt(Canvas& canvas, const Person& person) {
    canvas.Flat(Pattern(person.wear), person.trim);
    QPainterPath collar(QPointF(50, 84.5));
    collar.lineTo(63, 72);
    // On halves the trim already covers the right side, where a collar in the same colour would
    // vanish.
    canvas.Line(Pair(collar), person.wear == Wear::Halves ? Darker(person.cloth, 0.4) : person.trim, 4.4);
}

} // namespace

void PaintClothes(Canvas& canvas, const Person& person) {
    constexpr shapes::Curve shoulder[] = {{54, 79, 58, 76.5, 61, 73.5},
                                          {70, 79.5, 86, 80, 92, 88},
                                          {95, 94, 96, 102, 97, 112},
                                          {80, 112, 60, 112, 50, 112}};
    QPainterPath cloth = shapes::Mirrored({50, 84}, shoulder);
    canvas.Fill(cloth, person.cloth);
    // Lives until the end of the function, so it also cuts the shadow below.
    ClipTo clip(canvas, cloth);
    static const std::map<Wear, void (*)(Canvas&, const Person&)> coats = {
        {Wear::Suit, PaintSuit}, {Wear::Track, PaintTrack}, {Wear::Sweater, PaintSweater}, {Wear::Coat, PaintCoat}};
    auto coat = coats.find(person.wear);
    // A wear that is missing in the table is painted as a shirt, so a new kind of coat needs an
    // entry there.
    coat == coats.end() ? PaintShirt(canvas, person) : coat->second(canvas, person);
    // The shade under the head, painted last so that it darkens collars too. At x 61 the shoulders
    // begin at y 73.5 and the ellipse ends near 78.3, which leaves a narrow band.
    QPainterPath shadow;
    shadow.addEllipse(QPointF(50, 71), 19, 9);
    canvas.Flat(shadow, QColor(10, 10, 30, 46));
}

} // namespace engine
