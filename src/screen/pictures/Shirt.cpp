/*
 * Paints the back of a shirt in layers inside one outline. The shadow comes before the clip, since
 * it falls outside the shirt. After that the clip trims the sleeves' own painting and the trunk,
 * which reaches beyond the outline above and below. The trunk covers the middle of the sleeves,
 * then collar and shine go on top.
 */
#include "screen/pictures/Shirt.h"

#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"

namespace engine {

void PaintShirt(Canvas& canvas, const Shirt& shirt) {
    using shapes::Curve;
    static constexpr Curve back[] = {{54, 12, 57, 11, 59, 8},  {66, 11, 73, 13, 79, 17}, {87, 24, 93, 35, 98, 47},
                                     {93, 52, 88, 55, 81, 58}, {79, 53, 78, 50, 76, 46}, {77, 62, 77, 78, 79, 93},
                                     {70, 96, 60, 97, 50, 97}};
    static constexpr Curve body[] = {{60, 0, 68, 4, 73, 10}, {79, 40, 77, 70, 81, 99}, {70, 99, 60, 99, 50, 99}};
    static constexpr Curve collar[] = {{54, 13, 57, 12, 60, 8}, {59, 6, 59, 5, 58, 4}, {55, 4, 52, 4, 50, 4}};
    const QPainterPath outline = shapes::Mirrored({50, 12}, back), trunk = shapes::Mirrored({50, 0}, body);
    canvas.Shadow(outline, 3);
    ClipTo clip(canvas, outline);
    shirt.sleeves(canvas);
    canvas.Fill(trunk, shirt.body);
    canvas.Line(trunk, shirt.seam, 1.2);
    canvas.Line(shapes::Mirrored({50, 13.5}, collar), shirt.collar, 3.4);
    canvas.Shine(outline, palette::nightBlue);
}

} // namespace engine
