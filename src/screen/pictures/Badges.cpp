#include "screen/pictures/Family.h"
#include "screen/pictures/Livery.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"
#include "screen/pictures/Shirt.h"

namespace engine {

namespace {

using palette::Rgb;
using shapes::Curve;

constexpr Livery liveries[] = {
    {Rgb(0xB3202C), Rgb(0xF4EFE3), Rgb(0xFFF1D6)}, // scarlet and cream
    {Rgb(0x17305E), Rgb(0x6FB7E9), Rgb(0xEAF6FF)}, // navy and sky
    {Rgb(0x12633F), Rgb(0xF0C24B), Rgb(0xFFE9A8)}, // forest and gold
    {Rgb(0x1B1D22), Rgb(0xF2F2EE), Rgb(0xFFFFFF)}, // black and white
    {Rgb(0xE8702A), Rgb(0x23262E), Rgb(0xFFF0DC)}, // orange and coal
    {Rgb(0x5B2E91), Rgb(0xE9DFF6), Rgb(0xFBF4FF)}, // purple and lilac
    {Rgb(0x0E7C86), Rgb(0xF3F7F4), Rgb(0xE5FFFB)}, // teal and white
    {Rgb(0x1E56C4), Rgb(0xE23B3B), Rgb(0xFFFFFF)}, // royal and red
    {Rgb(0x7A1E3A), Rgb(0xE6B450), Rgb(0xFFEBC2)}, // claret and gold
    {Rgb(0xF3C21B), Rgb(0x1D3F8F), Rgb(0xFFF6CF)}, // yellow and blue
    {Rgb(0x5FB3E6), Rgb(0xFFFFFF), Rgb(0xFFFFFF)}, // sky and white
    {Rgb(0xC22A2A), Rgb(0x17181C), Rgb(0xFFE3D6)}, // red and black
    {Rgb(0x2E9B4F), Rgb(0xFFFFFF), Rgb(0xF2FFEC)}, // green and white
    {Rgb(0x17181C), Rgb(0xE9B32A), Rgb(0xFFE39A)}, // black and gold
    {Rgb(0x1D2B4F), Rgb(0xF07A2C), Rgb(0xFFE6CC)}, // midnight and orange
    {Rgb(0xF3F1EA), Rgb(0xC3263A), Rgb(0xFFFFFF)}, // white and red
    {Rgb(0xF3F1EA), Rgb(0x1F4FA8), Rgb(0xFFFFFF)}, // white and blue
    {Rgb(0xE0558A), Rgb(0x2A1A33), Rgb(0xFFE9F1)}, // rose and plum
    {Rgb(0x6B4226), Rgb(0xF0DDB8), Rgb(0xFFF3DC)}, // brown and sand
    {Rgb(0x9CC93B), Rgb(0x14324A), Rgb(0xF8FFE0)}, // lime and slate
    {Rgb(0x5C6B7C), Rgb(0xE44B3A), Rgb(0xF4F8FC)}, // steel and coral
    {Rgb(0x0B5C54), Rgb(0xE8863C), Rgb(0xFFECD4)}, // bottle and copper
    {Rgb(0x8C2F6B), Rgb(0xF2C14E), Rgb(0xFFEFC7)}, // mulberry and corn
    {Rgb(0x2AA7A0), Rgb(0x1B2A44), Rgb(0xE8FFFA)}, // turquoise and night
};

// The symbols on badges.
// clang-format off
constexpr std::string_view charges[] = {
    "🦁", "🦅", "🏰", "🐺", "⚓", "🐎", "🌳", "🐗", "🔱", "🦉", "🛠️", "🐻", "🌹", "🐉", "⛵", "🦌",
    "⚙️", "🐂", "🌊", "🦊", "👑", "🐘", "⚡", "🐬", "🗝️", "🐏", "🍁", "🐝", "🔔", "🦈", "🚀", "🐓",
    "⚔️", "🦬", "🌲", "🐅", "⛰️", "🦢", "🧭", "🐴", "🌻", "🦂", "🚂", "🦏", "🍀", "🐙", "🏹", "🐐",
    "🌙", "🦀", "🔥", "🦚", "🪶", "🐊", "🌴", "🐋", "❄️", "🦜", "🍇", "🐃", "🌋", "🦋", "⛏️", "🐆",
    "🏛️", "🪓", "🎩", "🦘", "🌾", "🦄", "🐚", "🕊️", "🦔", "🐢", "🐯", "🐫", "🦞", "🐇", "🪲", "🐟",
    "🦒", "🕷️", "🥁", "🎺", "🏺", "🪐", "💎", "⛲", "⚜️", "🏭", "🌸", "🍒", "🦣", "🦩", "🐿️", "🌵",
    "⭐", "🌷", "🦖", "🎡", "🐧"};
// clang-format on

struct Shield {
    QPointF top;
    std::vector<Curve> right;
    double middle, room; // where a charge has its centre and how large it may be
};

// clang-format off
const Shield shields[] = {
    /* heater */  {{50, 5}, {{64, 5, 78, 5, 91, 5}, {93, 28, 94, 46, 90, 60}, {85, 78, 66, 90, 50, 97}}, 45, 58},
    /* round */   {{50, 3}, {{76, 3, 97, 24, 97, 50}, {97, 76, 76, 97, 50, 97}}, 50, 58},
    /* curved */  {{50, 9}, {{64, 9, 78, 8, 90, 3}, {93, 20, 97, 42, 92, 58}, {86, 78, 66, 90, 50, 97}}, 47, 57},
    /* deep */    {{50, 4}, {{64, 4, 78, 4, 91, 4}, {91, 24, 91, 46, 91, 58}, {91, 82, 73, 96, 50, 96}}, 48, 58},
    /* pennant */ {{50, 4}, {{62, 4, 76, 4, 87, 4}, {87, 26, 87, 48, 87, 71}, {75, 80, 62, 88, 50, 97}}, 45, 56},
    /* hexagon */ {{50, 2}, {{64, 10, 78, 18, 92, 26}, {92, 42, 92, 58, 92, 74}, {78, 82, 64, 90, 50, 98}}, 50, 56},
    /* eared */   {{50, 10}, {{62, 10, 70, 9, 77, 3}, {80, 11, 87, 15, 95, 15}, {88, 34, 98, 52, 90, 67},
                              {82, 83, 62, 90, 50, 98}}, 49, 54},
    /* oval */    {{50, 2}, {{73, 2, 89, 24, 89, 50}, {89, 76, 73, 98, 50, 98}}, 50, 54},
    /* pointed */ {{50, 4}, {{64, 4, 78, 4, 92, 4}, {92, 28, 92, 54, 92, 80}, {92, 90, 62, 84, 50, 97}}, 46, 58},
    /* cushion */ {{50, 5}, {{68, 3, 97, 3, 95, 26}, {97, 42, 97, 58, 95, 74}, {97, 97, 68, 97, 50, 95}}, 50, 60},
    /* crowned */ {{50, 4}, {{60, 3, 68, 6, 71, 12}, {76, 7, 85, 5, 93, 8}, {95, 28, 95, 46, 90, 60},
                             {85, 78, 66, 90, 50, 97}}, 48, 56},
};
// clang-format on

struct Field {
    QPainterPath (*build)(double, double);
    double a = 0, b = 0;
    bool busy = false; // too restless for a charge without a plate behind it
    int stars = 0;     // in the head of the shield
};

QPainterPath Bars(double count, double degrees) { return shapes::Stripes(count, degrees); }

QPainterPath Band(double width, double degrees) {
    return shapes::Turned(shapes::Area({50 - width / 2, -25, width, 150}), degrees);
}

QPainterPath Cross(double width, double degrees) { return Band(width, degrees).united(Band(width, degrees + 90)); }

QPainterPath Head(double height, double) { return shapes::Area({0, 0, 100, height}); }

QPainterPath Chevrons(double count, double width) {
    QPainterPath path;
    for (int i = 0; i < int(count); ++i) {
        double y = 100 - i * width * 2;
        path.addPath(shapes::Polygon(
            {{-5, y}, {50, y - 45}, {105, y}, {105, y - width}, {50, y - 45 - width}, {-5, y - width}}));
    }
    return path;
}

QPainterPath Quarters(double, double) {
    QPainterPath path;
    path.addRect(0, 0, 50, 50);
    path.addRect(50, 50, 50, 50);
    return path;
}

QPainterPath Checks(double count, double degrees) {
    QPainterPath path;
    double width = 144 / count;
    for (int row = 0; row < int(count); ++row)
        for (int column = row % 2; column < int(count); column += 2)
            path.addRect(-22 + column * width, -22 + row * width, width, width);
    return shapes::Turned(path, degrees);
}

QPainterPath Rays(double count, double) { return shapes::Rays(int(count)); }

QPainterPath Waves(double top, double) {
    QPainterPath path;
    for (int row = 0; row < 3; ++row) {
        double y = top + row * 13;
        path.moveTo(-10, y);
        for (int x = -10; x < 110; x += 20) path.cubicTo(x + 7, y - 6, x + 13, y + 6, x + 20, y);
        for (int x = 110; x > -10; x -= 20) path.cubicTo(x - 7, y + 13, x - 13, y + 1, x - 20, y + 7);
        path.closeSubpath();
    }
    return path;
}

constexpr Field fields[] = {
    {Head, 0, 0},                                                                             // plain
    {Bars, 7, 0, true},    {Band, 50, 0},        {Head, 50, 0, true},     {Bars, 2, 0, true}, // halves
    {Bars, 7, 90, true},   {Band, 26, 45, true}, {Waves, 68, 0},          {Quarters, 0, 0, true},
    {Chevrons, 1, 16},     {Rays, 12, 0, true},  {Head, 25, 0, false, 3}, {Cross, 18, 0, true},
    {Checks, 8, 45, true}, {Bars, 9, 45, true},  {Chevrons, 3, 9},        {Cross, 18, 45, true},
};

struct Frame {
    double band = 0;     // a band in the second colour between the border and the field
    bool studs = false;  // on the band, where there is room for them
    bool bright = false; // the light line lies outside
};

constexpr Frame frames[] = {{}, {9, true}, {}, {0, false, true}, {6, false}};

struct Design {
    const Livery& livery;
    const Shield& shield;
    const Field& field;
    const Frame& frame;
    std::string_view charge;
};

// Numbers run through country, division and club. The steps make neighbours in a league differ in everything,
// never give a symbol the same colours twice, and stay clear of well-known badges.
Design DesignOf(int number) {
    unsigned league = unsigned(number) / 1000 * 3 + unsigned(number) / 100 % 10, club = unsigned(number) % 100;
    unsigned place = league * 20 + club;
    const Frame& frame = frames[(place * 2 + league) % std::size(frames)];
    // A band and a pattern together would be too much.
    const Field& field = fields[frame.band > 0 ? 0 : (place * 5 + league) % std::size(fields)];
    return {liveries[(club * 7 + league * 21) % std::size(liveries)],
            shields[(place * 4 + league) % std::size(shields)], field, frame,
            charges[(place * 31 + league) % std::size(charges)]};
}

bool IsPale(QColor color) { return color.lightness() > 200; }

// The same outline, smaller by a distance on each side.
QPainterPath Inset(const QPainterPath& outline, double distance) {
    QRectF area = outline.boundingRect();
    QPointF middle = area.center();
    return QTransform(1 - 2 * distance / area.width(), 0, 0, 1 - 2 * distance / area.height(),
                      middle.x() * 2 * distance / area.width(), middle.y() * 2 * distance / area.height())
        .map(outline);
}

void PaintField(Canvas& canvas, const QPainterPath& outline, const Design& design, QColor deep) {
    ClipTo clip(canvas, outline);
    const Field& field = design.field;
    canvas.Flat(outline, design.livery.main);
    canvas.Flat(field.build(field.a, field.b), design.livery.second);
    for (int i = 0; i < field.stars; ++i)
        canvas.Flat(shapes::Star({50 + (i - (field.stars - 1) / 2.0) * 15, 17}, 5.5), design.livery.main);
    canvas.Shine(outline, deep);
}

// From the outside: the border, a band with studs, a light line. Each line covers the inner half of the one
// before.
void PaintFrame(Canvas& canvas, const QPainterPath& outline, const Design& design, QColor deep) {
    ClipTo clip(canvas, outline);
    const Livery& livery = design.livery;
    const Frame& frame = design.frame;
    canvas.Line(outline, livery.trim, 2 * (frame.band + 5.5));
    if (frame.band > 0)
        canvas.Line(outline, Mix(livery.second, deep, IsPale(livery.second) ? 0.1 : 0), 2 * (frame.band + 3.5));
    canvas.Line(outline, frame.bright ? livery.trim : deep, 6);
    if (frame.bright) canvas.Line(Inset(outline, 4), deep, 2);
    if (!frame.studs || canvas.pixel > 2) return;
    QColor studs = Mix(livery.trim, livery.main, livery.second.lightness() > 150 ? 0.9 : 0.1);
    canvas.Dashes(Inset(outline, 3.2 + frame.band / 2), studs, frame.band * 0.4, {0.01, 2.6});
}

// The place of a badge where there is no club.
void PaintNoBadge(Canvas& canvas) {
    QPainterPath outline = Inset(shapes::Mirrored(shields[0].top, shields[0].right), 2);
    canvas.Flat(outline, Faded(palette::steel, 0.28));
    canvas.Dashes(outline, palette::steel, 3, {2.6, 2.4});
    canvas.Symbol("sports_soccer", {29, 25, 42, 42}, palette::steel);
}

void PaintBadge(Canvas& canvas, int number) {
    if (number == 0) return PaintNoBadge(canvas);
    Design design = DesignOf(number);
    const Livery& livery = design.livery;
    QColor deep = Darker(IsPale(livery.main) ? livery.second : livery.main, 0.62);
    QPainterPath outline = shapes::Mirrored(design.shield.top, design.shield.right);
    canvas.Shadow(outline, 2);
    PaintField(canvas, outline, design, deep);
    PaintFrame(canvas, outline, design, deep);

    QPointF middle(50, design.shield.middle);
    double room = design.shield.room - design.frame.band * 1.1;
    if (design.field.busy) {
        QPainterPath plate = shapes::Circle(middle, room * 0.54);
        canvas.Shadow(plate, 1.5);
        canvas.Fill(plate, livery.main);
        canvas.Line(plate, livery.trim, 2.4);
        room *= 0.8;
    }
    bool colorful = livery.second.saturation() > 90 && livery.second.lightness() > 90;
    Tones tones{deep, Lighter(colorful ? livery.second : livery.main, 0.3), livery.trim, deep};
    canvas.Engraving(design.charge, {middle.x() - room / 2, middle.y() - room / 2, room, room}, tones);
}

// In the colours of the badge; light letters can be read on it.
void PaintClubShirt(Canvas& canvas, int number) {
    auto [body, other, trim] = DesignOf(number).livery;
    if (IsPale(body)) std::swap(body, other);
    PaintShirt(canvas, {body, trim, other,
                        [&, other = other](Canvas& sleeves) { sleeves.Flat(shapes::Area(sleeves.box), other); }});
}

constexpr PictureFamily families[] = {{"Sprites/ClubIcon/", {256, 256}, ByNumber<PaintBadge, 0>},
                                      {"Sprites/ClubShirt/", {400, 400}, ByNumber<PaintClubShirt>}};

} // namespace

Livery LiveryOfClub(int badge) { return DesignOf(badge).livery; }

std::span<const PictureFamily> BadgeFamilies() { return families; }

} // namespace engine
