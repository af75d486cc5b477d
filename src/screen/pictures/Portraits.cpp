/*
 * Paints a person as a stack of flat layers in a square of 0 to 100, with x = 50 as the middle of
 * the face. A tile clips to a rounded square, paints the wall and then the bust, while the bust
 * can also be painted alone on another background. The bust works out the skin's shades once and
 * hands them to the painters of the parts, which it calls from back to front, so their order
 * decides what covers what. Numbered portraits reach the same path through the family table, which
 * turns a number into a person first.
 */
#include "screen/pictures/Family.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Person.h"
#include "screen/pictures/Shapes.h"

namespace engine {

namespace {

using palette::Rgb;
using shapes::Curve;
using shapes::Mirrored;
using shapes::Soft;

// The darker shades of the skin that a face needs.
struct Shades {
    explicit Shades(const Person& person)
        : soft(Mix(person.skin, Rgb(0x7A2A1A), 0.24)), deep(Mix(person.skin, Rgb(0x35120E), 0.5)) {}
    QColor soft, deep;
};

// The light sits up and to the left, at x = 42 like the shine on the hair. Past the radius of 78
// the gradient keeps its last colour, so the far corner stays at the darkest tone.
void PaintWall(Canvas& canvas, const Person& person, const QPainterPath& tile) {
    QRadialGradient light(QPointF(42, 34), 78);
    light.setColorAt(0, Lighter(person.wall, 0.35));
    light.setColorAt(0.55, person.wall);
    light.setColorAt(1, Darker(person.wall, 0.5));
    canvas.Flat(tile, light);
}

// Called twice for a bust: for the hair behind the neck, and again for the hair over the forehead.
// An empty outline means that the cut has no hair there.
void PaintHair(Canvas& canvas, const std::vector<QPointF>& outline, QColor color) {
    if (outline.empty()) return;
    QPainterPath hair = Soft(outline);
    canvas.Fill(hair, color);
    ClipTo clip(canvas, hair);
    QRadialGradient shine(QPointF(42, 17), 17);
    shine.setColorAt(0, Faded(Lighter(color, 0.7), 0.34));
    // The end is the same colour at zero strength, so that the shine fades without a tint and
    // leaves the hair beyond its radius as it is.
    shine.setColorAt(1, Faded(Lighter(color, 0.7), 0));
    canvas.Flat(hair, shine);
}

// The throat starts at y = 54, behind the face, and the clothes and the head are painted over its
// ends later.
void PaintNeck(Canvas& canvas, const Person& person, const Shades& shades) {
    const Curve neck[] = {{54, 54, 57, 54, 60, 54}, {60, 64, 59.5, 70, 62, 75}, {57, 84, 53, 88, 50, 88}};
    QPainterPath throat = Mirrored({50, 54}, neck);
    canvas.Flat(throat, Mix(person.skin, shades.soft, 0.3));
    ClipTo clip(canvas, throat);
    // The shadow of the chin: a circle around y = 54.5 with radius 16 reaches down to 70.5, and
    // the clip keeps it on the throat.
    canvas.Flat(shapes::Circle({51, 54.5}, 16), Mix(shades.soft, shades.deep, 0.25));
}

struct BeardLook {
    std::vector<QPointF> outline;
    double strength;
};

// clang-format off
const std::vector<QPointF> wholeBeard = {{29, 43}, {34, 45}, {36.5, 52}, {42, 54.6}, {46, 53}, {50, 53.6}, {54, 53},
                                         {58, 54.6}, {63.5, 52}, {66, 45}, {71, 43}, {72, 72}, {28, 72}};
// The map copies `wholeBeard`, which therefore has to be defined above it. The outlines may be
// wider than a face, because the caller's clip trims them.
const std::map<Beard, BeardLook> beards = {
    {Beard::Shadow, {wholeBeard, 0.28}},
    {Beard::Full, {wholeBeard, 0.94}},
    {Beard::Goatee, {{{42.5, 53.6}, {46, 52.6}, {50, 53.4}, {54, 52.6}, {57.5, 53.6}, {59, 58}, {57, 64}, {50, 70},
                      {43, 64}, {41, 58}}, 0.9}},
    {Beard::Moustache, {{{42.6, 55}, {46, 52.6}, {50, 53.4}, {54, 52.6}, {57.4, 55}, {53, 55}, {50, 54.8},
                         {47, 55}}, 0.95}},
};
// clang-format on

void PaintBeard(Canvas& canvas, const Person& person) {
    auto look = beards.find(person.beard);
    // A kind of beard without an entry in the map is painted as no beard.
    if (look == beards.end()) return;
    canvas.Flat(Soft(look->second.outline), Faded(Darker(person.hair, 0.08), look->second.strength));
}

// Short hair at the sides and on the top: darkest on the crown, fading out at the ears.
void PaintShavedHair(Canvas& canvas, const Person& person) {
    // `sides` is the strength of the hair at the top of the fade; at zero or below there is
    // nothing to paint. The cap reaches above and beside the head, so this relies on the clip that
    // PaintHead holds.
    if (person.cut->sides <= 0) return;
    static const std::vector<QPointF> cap = {{27, 46}, {27, 6},  {73, 6},  {73, 46}, {66.6, 42}, {65, 31},
                                             {60, 26}, {50, 25}, {40, 26}, {35, 31}, {33.4, 42}};
    QLinearGradient fade(0, 22, 0, 43);
    fade.setColorAt(0, Faded(person.hair, person.cut->sides));
    fade.setColorAt(1, Faded(person.hair, 0));
    canvas.Flat(Soft(cap), fade);
}

// `cheek` and `jaw` are half widths measured from x = 50, and `chin` is a height in the square.
// With a cheek of 17 the face is widest from 33 to 67, at y = 38. The ears come first, so that the
// face covers their inner halves.
void PaintHead(Canvas& canvas, const Person& person, const Shades& shades) {
    auto [cheek, jaw, chin] = *person.head;
    for (double side : {-1.0, 1.0}) {
        QPainterPath ear, inner;
        ear.addEllipse(QPointF(50 + side * (cheek + 0.2), 43.6), 3, 5);
        inner.addEllipse(QPointF(50 + side * (cheek + 0.8), 43.8), 1.4, 2.9);
        canvas.Flat(ear, Mix(person.skin, shades.soft, 0.45));
        canvas.Flat(inner, shades.soft);
    }
    const Curve outline[] = {{50 + cheek * 0.7, 16, 50 + cheek, 24, 50 + cheek, 38},
                             {50 + cheek, 48, 50 + jaw + 3.5, 55, 50 + jaw, 60},
                             {50 + jaw * 0.7, chin - 1, 50 + jaw * 0.4, chin, 50, chin}};
    QPainterPath face = Mirrored({50, 16}, outline);
    canvas.Flat(face, person.skin);
    // This clip lasts until the method ends, and so also holds the light, the blush, the shaved
    // hair and the beard inside the face.
    ClipTo clip(canvas, face);
    QLinearGradient side(36, 20, 70, 34);
    side.setColorAt(0, Faded(Lighter(person.skin, 0.5), 0.35));
    side.setColorAt(0.4, Faded(person.skin, 0));
    side.setColorAt(1, Faded(shades.soft, 0.9));
    canvas.Flat(face, side);
    for (double x : {40.0, 60.0}) {
        QRadialGradient blush(QPointF(x, 50), 6);
        // The strength follows the lightness of the skin, which runs from 0 to 255: 200 gives an
        // alpha of 40, and a dark skin gets a fainter blush.
        blush.setColorAt(0, QColor(224, 84, 64, person.skin.lightness() / 5));
        blush.setColorAt(1, QColor(224, 84, 64, 0));
        canvas.Flat(shapes::Circle({x, 50}, 6), blush);
    }
    PaintShavedHair(canvas, person);
    PaintBeard(canvas, person);
}

// `side` is -1 or 1 and puts the eye at x = 42.3 or 57.7. The brow is mirrored by it, but the
// white, the lid and the glint keep their direction, so the light falls on both eyes from the same
// side.
void PaintEye(Canvas& canvas, const Person& person, const Shades& shades, double side) {
    double x = 50 + side * 7.7;
    QPainterPath white, lid, brow, fold;
    white.moveTo(x - 3.5, 42.5);
    white.quadTo(x, 38.9, x + 3.5, 42.2);
    white.quadTo(x, 45.2, x - 3.5, 42.5);
    canvas.Flat(white, Rgb(0xFDF9F4));
    {
        // The block ends the clip before the lid and the brow, which reach outside the white.
        ClipTo clip(canvas, white);
        canvas.Flat(shapes::Circle({x, 42}, 1.9), person.eyes);
        canvas.Flat(shapes::Circle({x, 42}, 0.95), Rgb(0x120C0A));
        canvas.Flat(shapes::Circle({x - 0.7, 41.2}, 0.5), Qt::white);
    }
    lid.moveTo(x - 3.7, 42.3);
    lid.quadTo(x, 38.4, x + 3.7, 42);
    canvas.Line(lid, Darker(shades.deep, 0.45), 0.85);
    // Runs from the inner end to the outer one: 53.5 to 62.6 for side 1, and 46.5 to 37.4 for side
    // -1.
    brow.moveTo(x - side * 4.2, 37.6);
    brow.quadTo(x + side * 1.2, 35, x + side * 4.9, 37.4);
    canvas.Line(brow, Mix(person.hair, Rgb(0x1A1210), 0.3), person.brows);
    if (!person.wrinkles) return;
    fold.moveTo(x - 2.8, 46.2);
    fold.quadTo(x, 47.4, x + 2.8, 46);
    canvas.Line(fold, Faded(shades.deep, 0.3), 0.6);
}

void PaintNose(Canvas& canvas, const Shades& shades) {
    QPainterPath nose(QPointF(51.6, 42));
    nose.quadTo(54.2, 48, 54.4, 49.6);
    nose.quadTo(53, 51.7, 50, 51.4);
    nose.quadTo(47.6, 51.7, 46.2, 50.2);
    canvas.Line(nose, Faded(shades.deep, 0.55), 0.9);
}

void PaintMouth(Canvas& canvas, const Person& person, const Shades& shades) {
    struct Row {
        // The depth belongs to the handle, and the curve itself goes half as far: a smile with 3.6
        // has its middle 1.8 below the corners, and a frown with -2.6 has it 1.3 above them.
        double width, depth; // of the curve from corner to corner
    };
    static const std::map<Mouth, Row> rows = {
        {Mouth::Smile, {6.4, 3.6}}, {Mouth::Grin, {6.4, 5.4}}, {Mouth::Calm, {5, 1}}, {Mouth::Frown, {5, -2.6}}};
    // `at` throws for a mouth without a row, so a new kind of mouth needs one here.
    auto [width, depth] = rows.at(person.mouth);
    QPainterPath lips(QPointF(50 - width, 56.4));
    lips.quadTo(50, 56.4 + depth, 50 + width, 56.4);
    if (person.mouth == Mouth::Grin) {
        // A second curve back to the first corner closes the shape for the teeth, from y = 57 to
        // 59.1 in the middle.
        lips.quadTo(50, 57.6, 50 - width, 56.4);
        canvas.Flat(lips, Rgb(0xFEFBF6));
    }
    canvas.Line(lips, person.lips ? Rgb(0xB8404E) : Mix(shades.deep, Rgb(0x9A3232), 0.45), person.lips ? 1.7 : 0.95);
    QPainterPath below(QPointF(47.4, 60.6 + depth * 0.2));
    below.quadTo(50, 61.6 + depth * 0.2, 52.6, 60.6 + depth * 0.2);
    canvas.Line(below, Faded(shades.deep, 0.28), 0.9);
    if (!person.wrinkles) return;
    QPainterPath fold(QPointF(56.2, 50.4));
    fold.quadTo(58.8, 53, 58.8, 56.4);
    canvas.Line(shapes::Pair(fold), Faded(shades.deep, 0.32), 0.7);
}

void PaintHeadband(Canvas& canvas, const Person& person) {
    if (person.cut->band <= 0) return;
    // `band` is the height of the headband in the square, and zero or less means none. The ends
    // lie 6 below it and the handle 5 above, which puts the middle of the curve at `band` + 0.5.
    QPainterPath band(QPointF(32.4, person.cut->band + 6));
    band.quadTo(50, person.cut->band - 5, 67.6, person.cut->band + 6);
    canvas.Line(band, Darker(person.cloth, 0.3), 4);
    canvas.Line(band, person.cloth, 3);
}

void PaintGlasses(Canvas& canvas) {
    // The right lens is centred on x = 57.7, like the eye. The frame adds the arm and half of the
    // bridge, which meets its mirrored half at x = 50.
    QPainterPath lens = shapes::Rounded({52.3, 38, 10.8, 8.4}, 3), frame = lens;
    canvas.Flat(shapes::Pair(lens), QColor(255, 255, 255, 36));
    frame.moveTo(63.1, 41);
    frame.lineTo(67.6, 41.6);
    frame.moveTo(50, 40.7);
    frame.lineTo(52.3, 41.4);
    canvas.Line(shapes::Pair(frame), Rgb(0x22252B), 0.9);
}

void PaintPortrait(Canvas& canvas, int number) { PaintTile(canvas, PersonOf(number)); }

constexpr PictureFamily families[] = {{"Sprites/Portrait/", {256, 256}, ByNumber<PaintPortrait>}};

} // namespace

void PaintBust(Canvas& canvas, const Person& person) {
    Shades shades(person);
    canvas.painter.save();
    canvas.painter.translate(50, 100);
    canvas.painter.scale(1.16, 1.16);
    // The three steps enlarge the bust by 1.16 and bring the point (50, 91) to the lower middle
    // (50, 100). A chin at y = 70 ends up at 100 - 21 * 1.16 = 75.64.
    canvas.painter.translate(-50, -91);
    PaintHair(canvas, person.cut->back, Darker(person.hair, 0.3));
    PaintNeck(canvas, person, shades);
    PaintClothes(canvas, person);
    PaintHead(canvas, person, shades);
    for (double side : {-1.0, 1.0}) PaintEye(canvas, person, shades, side);
    PaintNose(canvas, shades);
    PaintMouth(canvas, person, shades);
    PaintHair(canvas, person.cut->front, person.hair);
    PaintHeadband(canvas, person);
    if (person.glasses) PaintGlasses(canvas);
    canvas.painter.restore();
}

void PaintTile(Canvas& canvas, const Person& person) {
    QPainterPath tile = shapes::Rounded({1, 1, 98, 98}, 16);
    ClipTo clip(canvas, tile);
    PaintWall(canvas, person, tile);
    PaintBust(canvas, person);
}

std::span<const PictureFamily> PortraitFamilies() { return families; }

} // namespace engine
