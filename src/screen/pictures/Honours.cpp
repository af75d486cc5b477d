/*
 * Paints trophies, their title ribbons, the signs of competitions and the lights behind great
 * things. Tables of rows hold what differs between pictures, and a paint function turns one row
 * into a picture on a canvas 100 units wide. The families at the end bind a path and a size to a
 * table and its function. A trophy is built from back to front: glow, base, then either a cup from
 * its outline or an object cast in metal.
 */
#include "screen/pictures/Facts.h"
#include "screen/pictures/Family.h"
#include "screen/pictures/Objects.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"

namespace engine {

namespace {

using namespace palette;
using shapes::Curve;

// A cup turned on a lathe: the right half of its outline, and of its handles when it has some.
struct Cup {
    QPointF top;
    // A curve holds two control points and an end, as in cubicTo. The outline starts at top on the
    // axis x = 50 and comes back to it, as classic runs from (50, 12) to (50, 71), so that the
    // mirrored half closes the shape. It must not be empty, because PaintCup reads the first
    // curve.
    std::vector<Curve> side;
    QPointF grip;
    std::vector<Curve> handle;
    std::string_view sign = "star"; // on its front
};

// clang-format off
const Cup classic{{50, 12}, {{58, 12, 66, 12, 73, 12}, {73, 36, 68, 50, 55, 54}, {53, 60, 54, 64, 60, 70},
                             {56, 71, 53, 71, 50, 71}},
                  {71, 18}, {{73, 18, 90, 14, 90, 24}, {90, 36, 80, 42, 69, 42}}};
const Cup chalice{{50, 6}, {{56, 6, 62, 6, 67, 6}, {69, 26, 66, 44, 54, 48}, {52, 54, 52, 60, 61, 71},
                            {57, 72, 53, 72, 50, 72}}, {}, {}};
const Cup bowl{{50, 24}, {{60, 24, 74, 24, 84, 24}, {82, 44, 68, 54, 56, 56}, {53, 60, 55, 66, 64, 71},
                          {58, 72, 54, 72, 50, 72}},
               {82, 26}, {{84, 24, 96, 26, 94, 34}, {92, 42, 82, 44, 76, 42}}};
const Cup tall{{50, 8}, {{56, 8, 62, 8, 66, 8}, {64, 22, 72, 38, 70, 48}, {66, 58, 55, 56, 54, 62},
                         {54, 66, 56, 68, 62, 71}, {57, 72, 53, 72, 50, 72}},
               {64, 14}, {{66, 14, 84, 12, 84, 26}, {84, 40, 78, 46, 70, 46}}};
// The first curve of the urn ends at y = 12 while its top is at 6, so PaintCup paints no rim on
// it.
const Cup urn{{50, 6}, {{53, 6, 54, 9, 53, 12}, {60, 13, 66, 16, 68, 22}, {72, 34, 70, 48, 57, 55},
                        {54, 60, 55, 66, 62, 71}, {57, 72, 53, 72, 50, 72}},
              {66, 22}, {{68, 22, 86, 18, 86, 32}, {86, 42, 76, 46, 68, 46}}};
const Cup globe{{50, 10}, {{64, 10, 74, 20, 74, 32}, {74, 44, 66, 50, 60, 53}, {58, 60, 60, 66, 66, 71},
                           {58, 72, 54, 72, 50, 72}}, {}, {}, "globe"};
// clang-format on

// A trophy: a cup, or a thing of metal on a base. The base shows the competition.
struct Honour {
    int id;
    // When this is null, thing is cast instead, and thing must then be a name that FindObject
    // knows.
    const Cup* cup;
    std::string_view thing;
    QColor metal, base;
};

const Honour honours[] = {
    {1, nullptr, "ball", trophyGold, nightBlue},
    {2, nullptr, "star", trophySilver, continentalCup},
    {3, nullptr, "boot", trophyGold, continentalCup},
    {4, nullptr, "crown", trophyGold, league},
    {5, nullptr, "boot", trophyGold, league},
    {6, nullptr, "shirt", trophyGold, pitchDeep},
    {7, nullptr, "star", trophyGold, ink},
    {13, nullptr, "globe", trophyGold, worldCup},
    {14, nullptr, "boot", trophyGold, worldCup},
    {101, &chalice, "", trophySilver, steel},
    {102, &urn, "", trophySilver, continentalCup},
    {103, &classic, "", trophyGold, cardRed},
    {104, &bowl, "", trophySilver, league},
    {105, &tall, "", trophySilver, pitchGreen},
    {106, &tall, "", trophyGold, ink},
    {107, &chalice, "", trophyGold, continentalCup},
    {201, &globe, "", trophyGold, nightBlue},
    {1001, nullptr, "board", trophyGold, ink},
    {1002, nullptr, "board", trophyBronze, pitchGreen},
    {1003, nullptr, "board", trophySilver, league},
    {1004, nullptr, "board", trophyGold, continentalCup},
    {1005, nullptr, "board", trophyGold, worldCup},
    {2001, &classic, "", trophyGold, versus},
    {2002, nullptr, "crown", trophyGold, versus},
    {2003, nullptr, "boot", trophyGold, versus},
    {2004, nullptr, "target", trophyGold, versus},
    {2005, nullptr, "shield", trophySilver, versus},
    {2006, nullptr, "glove", trophyGold, versus},
};

// Polished metal shows the light from the left and a dark edge on the right.
QLinearGradient Polish(QColor metal, QRectF area) {
    // The light is spread over the given area, so a part that passes its own bounds gets the whole
    // play of it. For the foot of a base, from x = 24 to 76, the brightest stop at 0.32 lies at
    // about x = 40.6.
    QLinearGradient light(area.left(), 0, area.right(), 0);
    light.setStops({{0, Darker(metal, 0.4)},
                    {0.14, metal},
                    {0.32, Lighter(metal, 0.8)},
                    {0.48, metal},
                    {0.8, Darker(metal, 0.38)},
                    {0.92, Darker(metal, 0.18)},
                    {1, Darker(metal, 0.5)}});
    return light;
}

Tones Cast(QColor metal) { return {Darker(metal, 0.55), metal, Lighter(metal, 0.75), Darker(metal, 0.55)}; }

void PaintBase(Canvas& canvas, const Honour& honour) {
    QPainterPath foot = shapes::Polygon({{30, 72}, {70, 72}, {76, 93}, {24, 93}});
    canvas.Shadow(foot, 3);
    canvas.Flat(foot, Polish(honour.base, foot.boundingRect()));
    // The strip on the upper edge covers y = 70 to 74. The cups end at 71 or 72 and things are put
    // at 70.5, so they stand on it without a gap.
    for (QRectF edge : {QRectF(28, 70, 44, 4), QRectF(21, 90.5, 58, 4), QRectF(38, 78, 24, 8.5)})
        canvas.Flat(shapes::Rounded(edge, 1), Polish(honour.metal, edge));
}

void PaintCup(Canvas& canvas, const Cup& cup, QColor metal) {
    // The handles come before the body, which then hides their inner ends. Without a handle the
    // path holds no curve, and the strokes are left out.
    QPainterPath handle(cup.grip);
    for (const Curve& curve : cup.handle) handle.cubicTo(curve.x1, curve.y1, curve.x2, curve.y2, curve.x, curve.y);
    if (!cup.handle.empty()) {
        canvas.Line(shapes::Pair(handle), Darker(metal, 0.4), 5);
        canvas.Line(shapes::Pair(handle), metal, 3.2);
        canvas.Line(shapes::Pair(handle), Lighter(metal, 0.5), 1);
    }
    QPainterPath body = shapes::Mirrored(cup.top, cup.side);
    canvas.Shadow(body, 2);
    canvas.Flat(body, Polish(metal, body.boundingRect()));
    // An open cup has a rim.
    if (cup.side[0].y == cup.top.y()) {
        // A first curve that ends at the height of the top is a flat mouth. The rim stands out 1.5
        // units on both sides: for classic the mouth goes from 27 to 73, and the rim starts at
        // 98.5 - 73 = 25.5 and is 73 * 2 - 97 = 49 wide, up to 74.5.
        QRectF rim(98.5 - cup.side[0].x, cup.top.y() - 1, cup.side[0].x * 2 - 97, 4);
        canvas.Flat(shapes::Rounded(rim, 2), Polish(Lighter(metal, 0.2), rim));
    }
    // A sign other than the star gets 42 units, and its square is centred on (50, 32): the globe
    // goes from x = 29 to 71 and fills most of its cup.
    double size = cup.sign == "star" ? 17 : 42;
    CastObject(canvas, {50 - size / 2, 32 - size / 2, size, size}, Cast(metal), FindObject(cup.sign));
}

// The lower end of a thing in its square of 100 units.
double FootOf(std::string_view thing) {
    // A new object whose lowest point is not near 95 needs its own case here, or it hangs above
    // the base or sinks into it.
    if (thing == "boot") return 84;
    return thing == "star" || thing == "crown" ? 89 : 95;
}

void PaintHonour(Canvas& canvas, const Honour& honour) {
    QRadialGradient glow(QPointF(50, 42), 42);
    glow.setColorAt(0, Faded(Lighter(honour.metal, 0.5), 0.45));
    glow.setColorAt(1, Faded(honour.metal, 0));
    canvas.Flat(shapes::Circle({50, 42}, 42), glow);
    PaintBase(canvas, honour);
    // A cup already has the coordinates of the picture. A thing is scaled to 60 units and then
    // lowered: the square of the boot starts at 70.5 - 0.6 * 84 = 20.1, which brings its lower end
    // to 70.5.
    if (honour.cup) return PaintCup(canvas, *honour.cup, honour.metal);
    // Puts the lower end of the thing on the base.
    CastObject(canvas, {20, 70.5 - 0.6 * FootOf(honour.thing), 60, 60}, Cast(honour.metal), FindObject(honour.thing));
}

void PaintTitle(Canvas& canvas, const Honour& honour) {
    QPainterPath ribbon = shapes::Polygon({{1, 1}, {99, 1}, {95, 8}, {99, 15}, {1, 15}, {5, 8}});
    canvas.Shadow(ribbon, 0.6);
    canvas.Fill(ribbon, honour.base);
    canvas.Line(ribbon, honour.metal, 0.5);
    QRectF place(10, 5, 80, 6);
    std::string title = pictures::WordOfHonour(honour.id);
    // The dark copy goes first and 0.4 lower, so it shows as a shadow under the light letters.
    canvas.Word(title, place.translated(0, 0.4), Darker(honour.base, 0.7));
    canvas.Word(title, place, Lighter(honour.metal, 0.45));
}

// The signs of the competitions: a colour for each country and a number for each of its divisions.
struct Competition {
    // In 1011 to 1053 the tens stand for the country and pick the colour, and the last digit is
    // the division in word: 1032 is green with a 2.
    int id;
    QColor color;
    std::string_view symbol, word;
};

constexpr Competition competitions[] = {
    {1011, cardRed, "sports_soccer", "1"},    {1012, cardRed, "sports_soccer", "2"},
    {1013, cardRed, "sports_soccer", "3"},    {1021, league, "sports_soccer", "1"},
    {1022, league, "sports_soccer", "2"},     {1023, league, "sports_soccer", "3"},
    {1031, pitchGreen, "sports_soccer", "1"}, {1032, pitchGreen, "sports_soccer", "2"},
    {1033, pitchGreen, "sports_soccer", "3"}, {1041, trophyGold, "sports_soccer", "1"},
    {1042, trophyGold, "sports_soccer", "2"}, {1043, trophyGold, "sports_soccer", "3"},
    {1051, worldCup, "sports_soccer", "1"},   {1052, worldCup, "sports_soccer", "2"},
    {1053, worldCup, "sports_soccer", "3"},   {2001, continentalCup, "stars", ""},
    {3001, worldCup, "public", ""},           {9001, steel, "shield", ""},
};

void PaintCompetition(Canvas& canvas, const Competition& competition) {
    QPainterPath crest = shapes::Crest();
    canvas.Shadow(crest, 2);
    canvas.Flat(crest, Polish(floodlight, canvas.box));
    canvas.Plate(shapes::Circle({50, 50}, 39), competition.color, competition.symbol, 58);
    // Signs without a division end here. For the others a small disc lies over the lower edge of
    // the plate, which reaches y = 89.
    if (competition.word.empty()) return;
    canvas.Plate(shapes::Circle({50, 84}, 15), nightBlue);
    canvas.Word(competition.word, {40, 75.5, 20, 17}, trophyGold);
}

// The light that turns behind something great.
struct Light {
    std::string_view name;
    QColor color;
    bool isRound = false; // in place of rays
};

constexpr Light lights[] = {{"gold", trophyGold}, {"white", floodlight}, {"burst", floodlight, true}};

// Rays and disc share one glow that has faded to nothing at radius 50, so neither shape ends in a
// hard edge.
void PaintLight(Canvas& canvas, const Light& light) {
    QRadialGradient glow(QPointF(50, 50), 50);
    glow.setColorAt(0, Faded(light.color, 0.6));
    glow.setColorAt(1, Faded(light.color, 0));
    canvas.Flat(light.isRound ? shapes::Circle({50, 50}, 50) : shapes::Rays(12), glow);
}

constexpr PictureFamily families[] = {
    {"Sprites/Light/", {400, 400}, ByName<lights, PaintLight>},
    {"Sprites/HonorIcon/", {180, 180}, ById<honours, PaintHonour>},
    {"Sprites/HonorIcon/title_", {500, 84}, ById<honours, PaintTitle>, false, true},
    {"Sprites/LeagueIcon/", {128, 128}, ById<competitions, PaintCompetition>},
};

} // namespace

std::span<const PictureFamily> HonourFamilies() { return families; }

} // namespace engine
