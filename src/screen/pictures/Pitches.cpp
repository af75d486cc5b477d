/*
 * Paints football pitches, either bare or as a small tile with the men of a formation on it. The
 * finders turn the rest of a path into a painting or return an empty one to refuse it, and both
 * paintings share PaintPitch.
 */
#include "screen/pictures/Facts.h"
#include "screen/pictures/Family.h"
#include "screen/pictures/Palette.h"
#include "screen/pictures/Shapes.h"

namespace engine {

namespace {

using namespace palette;

// A pitch seen from above, the own goal below.
void PaintPitch(Canvas& canvas, QRectF area, double line) {
    QLinearGradient light(area.topLeft(), area.bottomLeft());
    light.setColorAt(0, Lighter(pitchGreen, 0.08));
    light.setColorAt(1, Mix(pitchGreen, pitchDeep, 0.45));
    canvas.Flat(shapes::Area(area), light);
    double stripe = area.height() / 10;
    for (int i = 0; i < 10; i += 2)
        canvas.Flat(shapes::Area({area.x(), area.y() + i * stripe, area.width(), stripe}), QColor(255, 255, 255, 16));
    QRectF field = area.adjusted(line * 3, line * 3, -line * 3, -line * 3);
    QPainterPath lines;
    lines.addRect(field);
    lines.moveTo(field.left(), field.center().y());
    lines.lineTo(field.right(), field.center().y());
    lines.addEllipse(field.center(), field.width() * 0.14, field.width() * 0.14);
    // Both penalty boxes at each end come from one ratio: in a field 100 by 100 the large one is
    // 56 wide and 14.56 deep, the small one 26 wide and 6.76 deep.
    for (double part : {0.56, 0.26}) {
        double width = field.width() * part, depth = field.height() * part * 0.26;
        lines.addRect(field.center().x() - width / 2, field.top(), width, depth);
        lines.addRect(field.center().x() - width / 2, field.bottom() - depth, width, depth);
    }
    // All lines are one path, so the translucent white does not add up where they cross.
    canvas.painter.strokePath(lines, QPen(QColor(255, 255, 255, 120), std::max(line, canvas.pixel * 0.7)));
}

void PaintFormation(Canvas& canvas, const std::vector<QPointF>& places) {
    QPainterPath tile = shapes::Rounded({4, 3, 92, 92}, 12);
    canvas.Shadow(tile, 3);
    {
        // PaintPitch fills a plain rectangle; the clip rounds its corners.
        ClipTo clip(canvas, tile);
        PaintPitch(canvas, tile.boundingRect(), 1.1);
        canvas.Line(tile, Faded(floodlight, 0.5), 3);
    }
    for (QPointF place : places) {
        // Places run from 0 to 1 with y growing away from the own goal, while the canvas grows
        // downwards: (0.5, 0.1) lands at (50, 80.2) and, being below 0.15, turns gold.
        QPainterPath man = shapes::Circle({11 + place.x() * 78, 88 - place.y() * 78}, 5.6);
        canvas.Shadow(man, 2);
        canvas.Fill(man, place.y() < 0.15 ? trophyGold : floodlight);
    }
}

Painting FindFormation(const PictureName& name) {
    auto places = pictures::PlacesOf(name.number);
    if (places.empty()) return {};
    // The places are captured by value because the painting runs after this function has returned.
    return [places](Canvas& canvas) { PaintFormation(canvas, places); };
}

Painting FindPitch(const PictureName& name) {
    // Only the exact path fits; "pitch2" would leave "2" as the name and is refused.
    if (!name.text.empty()) return {};
    return [](Canvas& canvas) { PaintPitch(canvas, canvas.box, 0.5); };
}

constexpr PictureFamily families[] = {
    {"Sprites/FormationIcon/", {128, 128}, FindFormation},
    {"Sprites/Background/pitch", {720, 1000}, FindPitch, true},
};

} // namespace

std::span<const PictureFamily> PitchFamilies() { return families; }

} // namespace engine
