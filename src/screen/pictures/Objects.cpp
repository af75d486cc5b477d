/*
 * Draws things such as a ball, a boot and a crown in a square of 100 units, and lends them to
 * other pictures. FindObject gives the paint function for a name. PlaceObject runs one in its own
 * colours at another size, while CastObject runs one into an image of its own and engraves the
 * result in the tones of a metal. Things are painted from back to front, and details that would
 * run past a body are cut by a ClipTo that lasts until its block ends.
 */
#include "screen/pictures/Objects.h"

#include "screen/pictures/Family.h"
#include "screen/pictures/Glyphs.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"
#include "screen/pictures/Shirt.h"

namespace engine {

namespace {

using namespace palette;
using shapes::Circle;
using shapes::Polygon;
using shapes::Rounded;

// Round things show the light from above on the left, and a dark edge below on the right.
void Shade(Canvas& canvas, const QPainterPath& ball, double strength = 0.6) {
    QRectF area = ball.boundingRect();
    // The light sits 18% of the size up and left of the centre. For the ball, 90 wide around (50,
    // 50), it is at (33.8, 33.8) with a radius of 64.8, so the lower right edge, about 68 away,
    // gets the full dark. The radius comes from the width alone, so the shape should be about as
    // high as it is wide.
    QRadialGradient light(area.center() - QPointF(area.width(), area.height()) * 0.18, area.width() * 0.72);
    light.setColorAt(0, QColor(255, 255, 255, 70));
    light.setColorAt(0.45, QColor(255, 255, 255, 0));
    light.setColorAt(1, QColor(8, 14, 40, int(255 * strength)));
    canvas.Flat(ball, light);
}

void PaintBall(Canvas& canvas) {
    QPainterPath ball = Circle({50, 50}, 45);
    canvas.Shadow(ball, 3);
    canvas.Flat(ball, floodlight);
    {
        ClipTo clip(canvas, ball);
        // Gives a point by its angle, clockwise from the top, and its distance from the centre:
        // at(0, 16) is (50, 34).
        auto at = [](double turn, double distance) {
            double angle = turn * M_PI / 180;
            return QPointF(50 + distance * std::sin(angle), 50 - distance * std::cos(angle));
        };
        for (int i = 0; i < 5; ++i) {
            double turn = i * 72;
            QPainterPath seam(at(turn, 16));
            seam.lineTo(at(turn, 29));
            // Three seams meet at 36 degrees, halfway between two outer patches. The near corners
            // of these are at 19 and 72 - 19 = 53 degrees, close to where the seams to 17 and 55
            // end.
            seam.moveTo(at(turn + 36, 34));
            seam.lineTo(at(turn + 17, 31));
            seam.moveTo(at(turn + 36, 34));
            seam.lineTo(at(turn + 55, 31));
            seam.moveTo(at(turn + 36, 34));
            seam.lineTo(at(turn + 36, 46));
            canvas.Line(seam, steel, 1.6);
            // The outer patches reach to 46 and the ball to 45, so the clip gives them their round
            // edge.
            canvas.Flat(
                Polygon({at(turn, 28), at(turn + 19, 32), at(turn + 14, 46), at(turn - 14, 46), at(turn - 19, 32)}),
                ink);
        }
        canvas.Flat(Polygon({at(0, 16), at(72, 16), at(144, 16), at(216, 16), at(288, 16)}), ink);
    }
    Shade(canvas, ball);
}

void PaintBoot(Canvas& canvas) {
    // The studs end at y = 84, the value that FootOf in Honours.cpp has for the boot, so the two
    // have to change together.
    for (double x : {14.0, 27.0, 52.0, 67.0, 81.0})
        canvas.Fill(Polygon({{x, 74}, {x + 9, 74}, {x + 7, 84}, {x + 2, 84}}), steel);
    QPainterPath boot(QPointF(11, 27));
    boot.cubicTo(18, 31, 27, 30, 34, 24);
    boot.cubicTo(40, 40, 54, 46, 70, 49);
    boot.cubicTo(88, 52, 97, 60, 96, 74);
    boot.lineTo(9, 74);
    boot.cubicTo(5, 58, 13, 46, 11, 27);
    canvas.Shadow(boot, 2.5);
    canvas.Fill(boot, versus);
    {
        ClipTo clip(canvas, boot);
        for (double x : {44.0, 54.0})
            canvas.Flat(Polygon({{x, 40}, {x + 6, 40}, {x - 8, 78}, {x - 14, 78}}), floodlight);
        canvas.Flat(Rounded({76, 56, 30, 30}, 12), Darker(versus, 0.3));
        canvas.Flat(shapes::Area({0, 68, 100, 8}), Mix(steel, ink, 0.5));
        canvas.Flat(shapes::Area({0, 66, 100, 2}), trophyGold);
    }
    QPainterPath laces;
    for (int i = 0; i < 4; ++i) {
        laces.moveTo(35 + i * 6.4, 34 + i * 4.4);
        laces.lineTo(45 + i * 6.4, 30 + i * 4.8);
    }
    canvas.Line(laces, floodlight, 2.4);
}

void PaintWhistle(Canvas& canvas) {
    QPainterPath cord(QPointF(22, 36));
    cord.cubicTo(2, 6, 52, -4, 60, 20);
    cord.cubicTo(64, 34, 84, 28, 96, 8);
    canvas.Line(cord, Darker(cardRed, 0.3), 4.6);
    canvas.Line(cord, cardRed, 3.2);
    QPainterPath body = Circle({38, 62}, 28).united(Polygon({{38, 34}, {95, 34}, {97, 56}, {62, 60}}));
    canvas.Shadow(body, 3);
    canvas.Fill(body, trophyGold);
    Shade(canvas, Circle({38, 62}, 28), 0.4);
    canvas.Flat(Polygon({{54, 34}, {70, 34}, {64, 50}, {54, 50}}), Darker(trophyGold, 0.65));
    canvas.Flat(Circle({38, 62}, 15), Darker(trophyGold, 0.45));
    canvas.Fill(Circle({41, 65}, 8), floodlight);
    canvas.Line(Circle({22, 38}, 5), steel, 2.6);
}

void PaintBoard(Canvas& canvas) {
    QPainterPath frame = Rounded({13, 8, 74, 88}, 6), field = Rounded({19, 16, 62, 74}, 2);
    canvas.Shadow(frame, 3);
    canvas.Fill(frame, Rgb(0x8A5A34));
    canvas.Fill(field, pitchGreen);
    {
        ClipTo clip(canvas, field);
        QPainterPath lines;
        lines.addRect(22, 19, 56, 68);
        lines.moveTo(22, 53);
        lines.lineTo(78, 53);
        lines.addEllipse(QPointF(50, 53), 9, 9);
        lines.addRect(36, 19, 28, 10);
        lines.addRect(36, 77, 28, 10);
        canvas.Line(lines, QColor(255, 255, 255, 150), 1);
        for (QPointF man : {QPointF(34, 68), QPointF(50, 72), QPointF(66, 68), QPointF(42, 58), QPointF(60, 46)})
            canvas.Plate(Circle(man, 4.2), cardRed);
        QPainterPath crosses;
        for (QPointF man : {QPointF(36, 34), QPointF(52, 38), QPointF(66, 32)}) {
            crosses.moveTo(man - QPointF(3, 3));
            crosses.lineTo(man + QPointF(3, 3));
            crosses.moveTo(man + QPointF(3, -3));
            crosses.lineTo(man + QPointF(-3, 3));
        }
        canvas.Line(crosses, floodlight, 2.4);
        // The way ends at (48, 24) and the back of the arrowhead is at x = 49, so the head covers
        // the last dash.
        QPainterPath way(QPointF(60, 41));
        way.quadTo(64, 26, 48, 24);
        canvas.Dashes(way, trophyGold, 2.2, {2, 1.6});
        canvas.Flat(Polygon({{49, 20}, {49, 28}, {43, 24}}), trophyGold);
    }
    canvas.Plate(Rounded({37, 3, 26, 12}, 4), steel);
}

void PaintHandset(Canvas& canvas, QColor glass) {
    QPainterPath body = shapes::Turned(Rounded({26, 4, 48, 92}, 9), 4);
    canvas.Shadow(body, 3);
    canvas.Fill(body, ink);
    // Body and glass have the same centre, (50, 50), and the same turn, so the border stays even:
    // 3.5 units at the sides and 4 above and below.
    canvas.Fill(shapes::Turned(Rounded({29.5, 8, 41, 84}, 6), 4), glass);
}

// A phone that does not ring.
void PaintSilence(Canvas& canvas) {
    PaintHandset(canvas, duskBlue);
    canvas.Symbol("notifications_off", {37, 37, 27, 27}, Faded(floodlight, 0.7));
}

void PaintPhone(Canvas& canvas) {
    for (double side : {-1.0, 1.0})
        for (double way : {34.0, 42.0}) {
            QPainterPath ring(QPointF(50 + side * way, 34));
            ring.quadTo(50 + side * (way + 6), 50, 50 + side * way, 66);
            canvas.Line(ring, Faded(trophyGold, way < 40 ? 1 : 0.6), 2.6);
        }
    PaintHandset(canvas, league);
    canvas.Flat(Circle({51, 36}, 13), Faded(floodlight, 0.25));
    canvas.Symbol("person", {40, 25, 22, 22}, floodlight);
    canvas.Plate(Circle({40, 74}, 8), cardRed, "call_end", 10);
    canvas.Plate(Circle({58, 75}, 8), good, "call", 10);
}

void PaintRings(Canvas& canvas) {
    QPainterPath disc = Circle({48, 52}, 43);
    canvas.Shadow(disc, 3);
    // Goes from large to small, since a disc covers the middle of the one before. The radii are
    // 43, 34, 25, 16 and 7, and the outermost and the innermost are red.
    for (int ring = 0; ring < 5; ++ring) canvas.Fill(Circle({48, 52}, 43 - ring * 9), ring % 2 ? floodlight : cardRed);
    Shade(canvas, disc, 0.35);
}

void PaintDart(Canvas& canvas, QPointF tip) {
    canvas.painter.save();
    // With the origin at the tip, the dart can be drawn from (0, 0) and put anywhere. The restore
    // at the end undoes this for whatever is painted next.
    canvas.painter.translate(tip);
    QPainterPath shaft(QPointF(0, 0));
    shaft.lineTo(26, -22);
    canvas.Line(shaft.translated(2, 4), QColor(8, 14, 30, 90), 3.4);
    canvas.Line(shaft, steel, 2.2);
    QPainterPath grip(QPointF(10, -8.5));
    grip.lineTo(24, -20.3);
    canvas.Line(grip, ink, 4.6);
    canvas.Fill(Polygon({{24, -20}, {40, -26}, {46, -38}, {31, -33}}), league);
    canvas.Fill(Polygon({{24, -20}, {31, -33}, {30, -42}, {20, -28}}), Darker(league, 0.25));
    canvas.painter.restore();
}

void PaintTarget(Canvas& canvas) {
    PaintRings(canvas);
    PaintDart(canvas, {48, 52});
}

// A target with the dart in its rim.
void PaintMiss(Canvas& canvas) {
    // At 75% the centre of the rings is at (36, 64). The tip at (54, 46) is about 25.5 away from
    // it, on the inner edge of the outer ring, as 34 * 0.75 = 25.5. The dart is not scaled with
    // the target.
    PlaceObject(canvas, {0, 25, 75, 75}, PaintRings);
    PaintDart(canvas, {54, 46});
}

void PaintTelevision(Canvas& canvas) {
    QPainterPath aerial(QPointF(30, 4));
    aerial.lineTo(50, 26);
    aerial.lineTo(72, 2);
    // Aerial and legs come before the box, which hides the ends that reach into it.
    canvas.Line(aerial, steel, 2.4);
    for (double x : {24.0, 68.0}) canvas.Fill(Polygon({{x, 86}, {x + 8, 86}, {x + 6, 97}, {x + 2, 97}}), Rgb(0x6B4226));
    QPainterPath box = Rounded({5, 24, 90, 64}, 9), glass = Rounded({11, 30, 62, 52}, 8);
    canvas.Shadow(box, 3);
    canvas.Fill(box, Rgb(0x9A6238));
    canvas.Flat(glass, nightBlue);
    {
        ClipTo clip(canvas, glass);
        canvas.Fill(Polygon({{11, 52}, {73, 52}, {73, 84}, {11, 84}}), pitchGreen);
        canvas.Flat(shapes::Area({11, 44, 62, 8}), duskBlue);
        QPainterPath lines(QPointF(11, 66));
        lines.lineTo(73, 66);
        lines.addEllipse(QPointF(42, 66), 11, 5);
        canvas.Line(lines, QColor(255, 255, 255, 170), 1);
        canvas.Flat(Polygon({{14, 30}, {34, 30}, {20, 82}, {11, 82}}), QColor(255, 255, 255, 30));
    }
    canvas.Line(glass, ink, 2);
    for (double y : {38.0, 54.0}) canvas.Plate(Circle({84, y}, 5.5), steel);
}

void PaintStar(Canvas& canvas) {
    QPainterPath star = shapes::Star({50, 53}, 46, 5, 0.5);
    canvas.Shadow(star, 3);
    canvas.Line(star, trophyGold, 6);
    canvas.Fill(star, trophyGold);
    for (int i = 0; i < 5; ++i) { // each ray has a lit side
        QTransform turn;
        // A point is turned first and moved second, the reverse of the order of these calls, so
        // the ray turns about the centre of the star.
        turn.translate(50, 53);
        turn.rotate(i * 72);
        // This is the left half of the upper ray. Its inner corner is 23 from the centre, half of
        // 46, to match the star above. The rays at 0, 216 and 288 degrees point up or to the left
        // and are lit more strongly.
        canvas.Flat(turn.map(Polygon({{0, -46}, {0, 0}, {-13.5, -18.6}})),
                    QColor(255, 255, 255, i == 0 || i > 2 ? 90 : 30));
    }
}

void PaintCrown(Canvas& canvas) {
    QPainterPath crown = Polygon({{8, 32}, {28, 52}, {50, 16}, {72, 52}, {92, 32}, {82, 84}, {18, 84}});
    canvas.Shadow(crown, 3);
    canvas.Line(crown, trophyGold, 4);
    canvas.Fill(crown, trophyGold);
    canvas.Fill(Rounded({15, 74, 70, 14}, 4), Darker(trophyGold, 0.2));
    for (QPointF tip : {QPointF(8, 28), QPointF(50, 12), QPointF(92, 28)}) canvas.Plate(Circle(tip, 6.5), trophyGold);
    constexpr QColor stones[] = {cardRed, league, good};
    for (int i = 0; i < 3; ++i) canvas.Plate(Circle({30.0 + i * 20, 81}, 4.6), stones[i]);
}

void PaintJersey(Canvas& canvas) {
    PaintShirt(canvas, {floodlight, steel, trophyGold,
                        [](Canvas& sleeves) { sleeves.Flat(shapes::Area(sleeves.box), chalk); }});
    canvas.Word("11", {36, 36, 28, 30}, ink);
}

void PaintGlobe(Canvas& canvas) {
    QPainterPath ball = Circle({50, 50}, 45);
    canvas.Shadow(ball, 3);
    canvas.Flat(ball, league);
    // This clip lasts to the end of the function, so the land, the level lines from 0 to 100 and
    // the shade are cut to the ball.
    ClipTo clip(canvas, ball);
    canvas.Flat(shapes::Soft(std::vector<QPointF>{{14, 20}, {34, 8}, {52, 16}, {46, 32}, {34, 38}, {30, 50}, {18, 40}}),
                good);
    canvas.Flat(shapes::Soft(std::vector<QPointF>{{34, 52}, {50, 56}, {48, 72}, {38, 92}, {32, 72}}), good);
    canvas.Flat(
        shapes::Soft(std::vector<QPointF>{{60, 20}, {84, 18}, {98, 40}, {86, 52}, {78, 76}, {68, 66}, {60, 44}}), good);
    QPainterPath lines;
    for (double width : {16.0, 34.0}) lines.addEllipse(QPointF(50, 50), width, 45);
    for (double y : {28.0, 50.0, 72.0}) {
        lines.moveTo(0, y);
        lines.lineTo(100, y);
    }
    canvas.Line(lines, QColor(255, 255, 255, 70), 1);
    Shade(canvas, ball);
}

void PaintShield(Canvas& canvas) {
    const shapes::Curve side[] = {{62, 12, 78, 15, 90, 15}, {92, 46, 88, 76, 50, 97}};
    QPainterPath shield = shapes::Mirrored({50, 4}, side);
    canvas.Shadow(shield, 3);
    canvas.Fill(shield, steel);
    {
        ClipTo clip(canvas, shield);
        canvas.Flat(shapes::Area({50, 0, 50, 100}), QColor(8, 14, 30, 70));
        // Half of the 11 units falls outside the shield and is cut, which leaves a border of 5.5.
        canvas.Line(shield, chalk, 11);
    }
    canvas.Flat(shapes::Star({50, 46}, 18), floodlight);
}

void PaintGlove(Canvas& canvas) {
    QPainterPath glove = Rounded({26, 42, 46, 40}, 12).united(shapes::Turned(Rounded({70, 40, 13, 32}, 6.5), 28));
    // The distance from 1.4, times 5, sets how far a fingertip lies below y = 9: the four are at
    // 16, 11, 12 and 17, so the second finger reaches highest. Their lower ends lie inside the
    // palm, and the union hides them.
    for (int finger = 0; finger < 4; ++finger)
        glove = glove.united(Rounded({26.5 + finger * 11.6, 9.0 + std::abs(finger - 1.4) * 5, 11, 50}, 5.5));
    canvas.Shadow(glove, 3);
    canvas.Fill(glove, good);
    canvas.Fill(Rounded({34, 48, 30, 22}, 8), floodlight);
    QPainterPath seams;
    for (int finger = 1; finger < 4; ++finger) {
        seams.moveTo(26 + finger * 11.6, 24);
        seams.lineTo(26 + finger * 11.6, 46);
    }
    canvas.Line(seams, Darker(good, 0.5), 1.4);
    canvas.Plate(Rounded({27, 80, 44, 15}, 4), ink);
}

void PaintSnowman(Canvas& canvas) {
    // Both arms start inside the lower ball, which is painted later and hides their ends.
    QPainterPath arms;
    for (double side : {-1.0, 1.0}) {
        arms.moveTo(50 + side * 20, 62);
        arms.lineTo(50 + side * 42, 46);
        arms.lineTo(50 + side * 43, 38);
        arms.moveTo(50 + side * 42, 46);
        arms.lineTo(50 + side * 49, 45);
    }
    canvas.Line(arms, Rgb(0x6B4226), 2.6);
    const QPainterPath balls[] = {Circle({50, 73}, 25), Circle({50, 37}, 18)};
    for (const QPainterPath& ball : balls) {
        // The shadow is cast ball by ball, so the head throws one on the body.
        canvas.Shadow(ball, 2.5);
        canvas.Flat(ball, floodlight);
        Shade(canvas, ball, 0.28);
    }
    canvas.Fill(Polygon({{56, 52}, {66, 50}, {70, 73}, {60, 75}}), Darker(cardRed, 0.2));
    canvas.Fill(Rounded({33, 48, 34, 9}, 4.5), cardRed);
    for (QPointF coal : {QPointF(43.5, 33), QPointF(56.5, 33), QPointF(50, 66), QPointF(50, 76), QPointF(50, 86)})
        canvas.Flat(Circle(coal, 2.2), ink);
    QPainterPath smile(QPointF(42.5, 42));
    smile.quadTo(50, 48, 57.5, 42);
    canvas.Line(smile, ink, 1.6);
    canvas.Fill(Polygon({{49, 35}, {49, 40}, {64, 39.5}}), versus);
    canvas.Fill(Rounded({37, 3, 26, 20}, 2.5), ink);
    canvas.Flat(shapes::Area({37, 16, 26, 4.5}), cardRed);
    canvas.Fill(Rounded({30, 20, 40, 4.5}, 2.2), ink);
}

struct Thing {
    std::string_view name;
    Object paint;
};

// Honours.cpp finds its signs and things by these names too, so a name changed here must change
// there.
constexpr Thing things[] = {
    {"ball", PaintBall},     {"boot", PaintBoot},     {"whistle", PaintWhistle}, {"board", PaintBoard},
    {"phone", PaintPhone},   {"target", PaintTarget}, {"miss", PaintMiss},       {"television", PaintTelevision},
    {"star", PaintStar},     {"crown", PaintCrown},   {"shirt", PaintJersey},    {"globe", PaintGlobe},
    {"shield", PaintShield}, {"glove", PaintGlove},   {"silence", PaintSilence}, {"snowman", PaintSnowman},
};

Painting FindPicture(const PictureName& name) {
    Object object = FindObject(name.text);
    return object ? Painting(object) : Painting();
}

constexpr PictureFamily families[] = {{"Sprites/Object/", {256, 256}, FindPicture}};

} // namespace

std::span<const PictureFamily> ObjectFamilies() { return families; }

// An unknown name gives null. FindPicture turns that into an empty painting, but CastObject calls
// its object without a test, so its callers have to pass names from the table.
Object FindObject(std::string_view name) {
    for (const Thing& thing : things)
        if (thing.name == name) return thing.paint;
    return nullptr;
}

void PlaceObject(Canvas& canvas, QRectF place, const std::function<void(Canvas&)>& object) {
    // One scale, taken from the width, serves both directions, so place should be a square.
    double scale = place.width() / 100;
    canvas.painter.save();
    canvas.painter.translate(place.topLeft());
    canvas.painter.scale(scale, scale);
    // The last argument is pixels per unit, while canvas.pixel is units per pixel. In a picture
    // 256 pixels wide, a place of 75 units gives 0.75 / (100 / 256) = 1.92.
    Canvas part(canvas.painter, {0, 0, 100, 100}, scale / canvas.pixel);
    object(part);
    canvas.painter.restore();
}

void CastObject(Canvas& canvas, QRectF place, const Tones& tones, Object object) {
    // The object is painted at the size in pixels that it will have in the end: 17 units in a
    // picture 180 wide are 30.6 pixels, cut to 30. The lower limit of 1 keeps the image from being
    // null.
    int side = std::max(int(place.width() / canvas.pixel), 1);
    QImage image(side, side, QImage::Format_ARGB32_Premultiplied);
    // A new QImage holds undefined pixels, so it has to be cleared before anything is painted on
    // it.
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.scale(side / 100.0, side / 100.0);
    Canvas part(painter, {0, 0, 100, 100}, side / 100.0);
    object(part);
    // The painter must have finished with the image before it is read below.
    painter.end();
    canvas.Engraving(glyphs::Engraved(image), place, tones, 0.015);
}

} // namespace engine
