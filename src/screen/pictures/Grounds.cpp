/*
 * Paints a football ground in the evening for a home side, a number of stands and a month, all
 * read from the picture's name. PaintGround works from back to front: sky, houses or roof,
 * floodlights, stands and, in winter, snow. The number of stands sets how high they rise, and the
 * other heights follow from that. The season picks the sky's colours and puts snow on the houses'
 * roofs.
 */
#include "screen/pictures/Family.h"
#include "screen/pictures/Livery.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"
#include "screen/pictures/Stands.h"

#include <charconv>

namespace engine {

namespace {

using namespace palette;

// "105310-2-12": the home club, the number of stands in its division, and the month.
struct Ground {
    int home = 0, stands = 1, month = 1;

    // Reads up to three numbers and skips one character after each. A part that is missing or not
    // a number keeps its default, so "105310" means one stand in January, and a name without
    // digits leaves home at 0, which FindGround refuses.
    static Ground From(std::string_view name) {
        Ground ground;
        const char *at = name.data(), *end = at + name.size();
        for (int* part : {&ground.home, &ground.stands, &ground.month}) {
            at = std::from_chars(at, end, *part).ptr;
            if (at != end) ++at;
        }
        return ground;
    }
};

// The evening sky. It is dark at the top, where texts stand.
struct Sky {
    QColor above, below, glow;
};
// In the order of SeasonOf, which is used as the index.
constexpr Sky skies[] = {
    {Rgb(0x0A1428), Rgb(0x4A6A98), Rgb(0xDDEBFF)}, // winter
    {Rgb(0x123A5E), Rgb(0x6FA9B8), Rgb(0xE6F7E4)}, // spring
    {Rgb(0x173468), Rgb(0xF0A35A), Rgb(0xFFE9B0)}, // summer
    {Rgb(0x241C45), Rgb(0xB85B45), Rgb(0xFFC9A0)}, // autumn
};
constexpr int Winter = 0;
// December gives 0 and so joins January and February; March to May give 1, and November gives 3.
int SeasonOf(int month) { return month % 12 / 3; }

void PaintSky(Canvas& canvas, int season) {
    const Sky& sky = skies[season];
    double height = canvas.box.height();
    // Ends at three quarters of the height; below that the last colour goes on.
    QLinearGradient colors(0, 0, 0, height * 0.75);
    colors.setColorAt(0, sky.above);
    colors.setColorAt(0.3, Mix(sky.above, sky.below, 0.2));
    colors.setColorAt(1, sky.below);
    canvas.Flat(shapes::Area(canvas.box), colors);
}

void PaintFloodlight(Canvas& canvas, double x, double y, QColor glow) {
    canvas.Flat(shapes::Polygon({{x - 0.5, y}, {x + 0.5, y}, {x + 1, y + 50}, {x - 1, y + 50}}), Darker(duskBlue, 0.5));
    canvas.Flat(shapes::Rounded({x - 6, y - 4, 12, 7}, 1), Darker(duskBlue, 0.5));
    // Two rows of four lamps: the remainder gives the column and the quotient the row.
    for (int i = 0; i < 8; ++i)
        canvas.Flat(shapes::Circle({x - 4.2 + i % 4 * 2.8, y - 2 + i / 4 * 3}, 1.05), floodlight);
    // The glow is painted last, so it also brightens the mast and the lamps.
    QRadialGradient light(QPointF(x, y), 30);
    light.setColorAt(0, Faded(glow, 0.5));
    light.setColorAt(0.35, Faded(glow, 0.18));
    light.setColorAt(1, Faded(glow, 0));
    canvas.Flat(shapes::Circle({x, y}, 30), light);
}

// The houses behind the only stand of a small club.
void PaintTown(Canvas& canvas, double ground, int season) {
    QColor wall = Mix(skies[season].above, skies[season].below, 0.35);
    for (int i = 0; i < 9; ++i) {
        // Remainders vary the houses without chance, so each painting gets the same town. House 3
        // starts at x 33.5, is 12 wide and has its eaves 8.6 above `ground`. The walls go on below
        // that line, where the stand covers them later.
        double x = i * 12.5 - 4, width = 9 + i * 5 % 4, top = ground - 7 - i * 7 % 5 * 1.6;
        canvas.Flat(shapes::Area({x, top, width, 30}), wall);
        canvas.Flat(shapes::Polygon({{x - 1, top}, {x + width / 2, top - 5}, {x + width + 1, top}}),
                    season == Winter ? Mix(wall, floodlight, 0.6) : Darker(wall, 0.25));
        canvas.Flat(shapes::Area({x + 2, top + 2.5, 1.8, 2}), Faded(Rgb(0xFFD98A), 0.9));
    }
}

void PaintGround(Canvas& canvas, const Ground& ground, const Livery& colors) {
    constexpr double Tier = 0.19; // of the height
    double height = canvas.box.height();
    // More than three stands count as three, fewer than one as one.
    int season = SeasonOf(ground.month), stands = std::clamp(ground.stands, 1, 3);
    PaintSky(canvas, season);
    // At the usual size the box is 50 high and a tier 9.5, so one stand begins at y 40.5 and three
    // at 21.5.
    double top = height * (1 - Tier * stands);
    if (stands == 1) PaintTown(canvas, top, season);
    for (double x : {0.0, 100.0}) // at the edges: in a wide window the mirrored picture beside it completes them
        PaintFloodlight(canvas, x, std::max(5.0, top - 16), skies[season].glow);
    if (stands == 3) { // the best have a roof
        QPainterPath roof(QPointF(-2, top - 8.5));
        roof.quadTo(50, top - 2.5, 102, top - 8.5);
        roof.lineTo(102, top - 2);
        roof.quadTo(50, top + 2.5, -2, top - 2);
        canvas.Flat(roof, Darker(duskBlue, 0.45));
        canvas.Line(roof, Faded(chalk, 0.35), 0.4);
    }
    Stands people(canvas, colors);
    for (int tier = 0; tier < stands; ++tier) // the lower one covers the feet of the one above
        people.PaintTier(canvas, top + height * Tier * tier, top + height * Tier * (tier + 1), tier);
    // What follows is snow, which falls in front of everything else.
    if (season != Winter) return;
    for (int i = 0; i < 140; ++i) {
        QPointF flake = shapes::Spot(i, canvas.box);
        int light = flake.y() < height * 0.3 ? 30 : 120; // fainter at the top, where texts stand
        // Four sizes in turn, with radii from 0.16 to 0.43.
        canvas.Flat(shapes::Circle(flake, 0.16 + i % 4 * 0.09), QColor(255, 255, 255, light));
    }
}

// The two families differ in the function that finds the livery. It is called when the picture is
// painted, not when it is looked up.
template <Livery (*liveryOf)(int)>
Painting FindGround(const PictureName& name) {
    Ground ground = Ground::From(name.text);
    if (ground.home <= 0) return {};
    return [ground](Canvas& canvas) { PaintGround(canvas, ground, liveryOf(ground.home)); };
}

constexpr PictureFamily families[] = {
    {"Sprites/ClubGround/", {720, 360}, FindGround<LiveryOfClub>, true},
    {"Sprites/NationalGround/", {720, 360}, FindGround<LiveryOfNation>, true},
};

} // namespace

std::span<const PictureFamily> GroundFamilies() { return families; }

} // namespace engine
