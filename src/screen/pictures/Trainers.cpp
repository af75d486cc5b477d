/*
 * Draws the pictures for trainers: a bust, a plus sign, and a frame and a card whose colour
 * depends on a rank. The table ties each path to a size and to the function that finds or paints
 * its picture. TrainerFamilies returns a view of that constant array, which stays valid as long as
 * the program runs.
 */
#include "screen/pictures/Family.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Person.h"
#include "screen/pictures/Shapes.h"

namespace engine {

namespace {

using namespace palette;

// Without a wall, because a frame or a card lies under this picture.
void PaintTrainer(Canvas& canvas, int number) {
    Person person = PersonOf(firstTrainer + number);
    person.wear = Wear::Track;
    // The clip begins 20 units above the picture, so only its lower corners show as round.
    ClipTo clip(canvas, shapes::Rounded({4, -20, 92, 116}, 16));
    PaintBust(canvas, person);
}

Painting FindPlus(const PictureName& name) {
    // Only the bare path has this picture; with further text the result is an empty Painting.
    if (!name.text.empty()) return {};
    return [](Canvas& canvas) { canvas.Symbol("person_add", {22, 22, 56, 56}, floodlight); };
}

// The background for each rank of trainer, the lowest first. An empty place has the first one too.
constexpr QColor ranks[] = {steel, trophyBronze, trophySilver, trophyGold, continentalCup, worldCup};

void PaintFrame(Canvas& canvas, QColor color) {
    QPainterPath tile = shapes::Rounded({3, 2, 94, 94}, 18);
    canvas.Shadow(tile, 2.5);
    canvas.Fill(tile, Mix(color, nightBlue, 0.25));
    QRadialGradient glow(QPointF(50, 40), 55);
    glow.setColorAt(0, Faded(Lighter(color, 0.6), 0.55));
    glow.setColorAt(1, Faded(color, 0));
    canvas.Flat(tile, glow);
    // The line runs along the edge, so the clip leaves the inner half of it, 3.5 of 7 units.
    ClipTo clip(canvas, tile);
    canvas.Line(tile, Lighter(color, 0.35), 7);
}

void PaintCard(Canvas& canvas, QColor color) {
    QPainterPath card = shapes::Rounded(canvas.box.adjusted(2, 1.5, -2, -3.5), 7);
    canvas.Shadow(card, 2);
    canvas.Fill(card, Mix(color, nightBlue, 0.45));
    ClipTo clip(canvas, card);
    canvas.Flat(shapes::Rays(18).translated(0, -8), Faded(Lighter(color, 0.5), 0.1));
    canvas.Flat(shapes::Circle({50, 42}, 34), Faded(Lighter(color, 0.5), 0.16));
    // The dark band starts at 68 percent of the height and runs on past the card, where the clip
    // cuts it.
    canvas.Flat(shapes::Area({0, canvas.box.height() * 0.68, 100, 100}), Faded(nightBlue, 0.55));
    canvas.Line(card, color, 3.4);
}

constexpr PictureFamily families[] = {
    {"Sprites/PersonalTrainer/", {160, 160}, ByNumber<PaintTrainer>},
    {"Sprites/PersonalTrainer/Plus", {160, 160}, FindPlus},
    {"Sprites/PersonalTrainer/IconBack/", {160, 160}, ByPlace<ranks, PaintFrame>},
    {"Sprites/PersonalTrainer/Background/", {240, 320}, ByPlace<ranks, PaintCard>, true},
};

} // namespace

std::span<const PictureFamily> TrainerFamilies() { return families; }

} // namespace engine
