/*
 * Paints a penalty kick as a still for any moment of its progress. The taker runs up first; then
 * the ball and the goalkeeper move together, both driven by Flight. Aim picks the target from the
 * kick's number and outcome, so it holds still while the progress changes. Targets are given in
 * goal coordinates, which PlaceOf turns into pixels, and the order in Paint decides what is in
 * front.
 */
#include "screen/items/PenaltyGoal.h"

#include "screen/items/Figure.h"
#include "screen/pictures/Canvas.h"
#include "screen/pictures/Livery.h"
#include "screen/pictures/Palette.h"

#include <QPainter>

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

constexpr double RunUp = 0.4; // part of a kick
constexpr double Spot = 0.62; // how far before the goal, in heights of it

// In goal coordinates x runs from -1 to 1 between the posts and y from 0 on the ground to 1 at the
// crossbar.
constexpr QPointF corners[] = {{-0.78, 0.74}, {0.8, 0.22},  {-0.62, 0.18}, {0.7, 0.8},
                               {0.1, 0.62},   {-0.86, 0.4}, {0.5, 0.3}};
constexpr QPointF misses[] = {{0.6, 1.32}, {-1.24, 0.5}, {0.62, 0.4}, {-0.6, 0.3}}; // two miss the goal, two are saved

} // namespace

QPointF PenaltyGoalItem::Aim() const {
    // The lists repeat: a scored kick 7 aims at the same corner as kick 0.
    return _scored ? corners[size_t(_kick) % std::size(corners)] : misses[size_t(_kick) % std::size(misses)];
}

double PenaltyGoalItem::Flight() const {
    // Stays 0 until the run-up is over. A progress of 0.7 is half of the rest, and slowing down
    // towards the goal makes that 1 - 0.5 * 0.5 = 0.75 of the way.
    double part = std::clamp((_progress - RunUp) / (1 - RunUp), 0.0, 1.0);
    return 1 - (1 - part) * (1 - part);
}

QPointF PenaltyGoalItem::PlaceOf(QPointF inGoal) const {
    // The crossbar lies at the item's top edge and the goal line at y = _bar, so _bar is also the
    // goal's height in pixels.
    return {width() / 2 + inGoal.x() * Half(), _bar * (1 - inGoal.y())};
}

void PenaltyGoalItem::PaintGrass(QPainter& painter) const {
    using namespace palette;
    double top = _bar * 0.9;
    QLinearGradient light(0, top, 0, height());
    light.setColorAt(0, Mix(pitchGreen, pitchDeep, 0.5));
    light.setColorAt(0.5, Mix(pitchGreen, pitchDeep, 0.2));
    light.setColorAt(1, pitchDeep);
    painter.fillRect(QRectF(0, top, width(), height() - top), light);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(255, 255, 255, 13));
    // Stripes widen from 70 pixels at the top to 190 at the bottom, which gives the ground its
    // depth.
    for (int i = -6; i < 6; i += 2)
        painter.drawPolygon(QPolygonF{{width() / 2 + i * 70.0, top},
                                      {width() / 2 + (i + 1) * 70.0, top},
                                      {width() / 2 + (i + 1) * 190.0, height()},
                                      {width() / 2 + i * 190.0, height()}});
    painter.setPen(QPen(QColor(255, 255, 255, 130), 3));
    painter.setBrush(Qt::NoBrush);
    painter.drawLine(QPointF(0, _bar), QPointF(width(), _bar));
    double box = Half() * 1.25, deep = _bar * 0.3;
    painter.drawPolyline(QPolygonF{{width() / 2 - box, _bar},
                                   {width() / 2 - box * 1.22, _bar + deep},
                                   {width() / 2 + box * 1.22, _bar + deep},
                                   {width() / 2 + box, _bar}});
    painter.setBrush(QColor(255, 255, 255, 150));
    painter.drawEllipse(QPointF(width() / 2, _bar * (1 + Spot)), 6, 2.4);
}

void PenaltyGoalItem::PaintNet(QPainter& painter) const {
    constexpr int Columns = 18, Rows = 8;
    constexpr double Depth = 0.1; // the back of the net is that much smaller
    // The back is narrower and raised: its x ends at 0.9, and its y runs from 0.1 to 0.94.
    auto back = [&](double x, double y) { return PlaceOf({x * (1 - Depth), Depth + y * (1 - 1.6 * Depth)}); };
    painter.setPen(QPen(QColor(255, 255, 255, 70), 1.2));
    for (int i = 0; i <= Columns; ++i) {
        double x = 2.0 * i / Columns - 1;
        // Each line runs from the crossbar back over the roof and down the rear of the net.
        painter.drawPolyline(QPolygonF{PlaceOf({x, 1}), back(x, 1), back(x, 0)});
    }
    for (int i = 0; i <= Rows; ++i) {
        double y = double(i) / Rows;
        painter.drawPolyline(QPolygonF{PlaceOf({-1, y}), back(-1, y), back(1, y), PlaceOf({1, y})});
    }
    painter.setPen(QPen(palette::floodlight, 8, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.drawPolyline(QPolygonF{PlaceOf({-1, 0}), PlaceOf({-1, 1}), PlaceOf({1, 1}), PlaceOf({1, 0})});
}

// The goalkeeper dives to the ball when he saves it, otherwise often to the wrong side.
void PenaltyGoalItem::PaintKeeper(QPainter& painter) const {
    QPointF aim = Aim();
    // A target outside the frame is a miss that he cannot save, such as one at 1.32 above the bar.
    bool isSaved = !_scored && std::abs(aim.x()) < 1 && aim.y() < 1;
    // He follows the ball on a save or when the kick's number divides by three. An unsaved kick 1
    // aimed left compares true with false, so he dives right.
    double side = (aim.x() < 0) == (isSaved || _kick % 3 == 0) ? -1 : 1;
    double way = isSaved ? std::abs(aim.x()) * 0.66 : 0.5, size = _bar / 30, dive = Flight();
    painter.save();
    // The sine is a hop that is nearly over when the dive ends; on a save he also stays up at 0.4
    // of the ball's height.
    painter.translate(PlaceOf({side * way * dive, 0.18 * std::sin(dive * 3.1) + (isSaved ? aim.y() * 0.4 * dive : 0)}));
    painter.scale(size, size);
    Figure::PaintShadow(painter);
    // Turned after the shadow, which therefore stays flat while he tilts up to 62 degrees.
    painter.rotate(side * 62 * dive);
    Figure{.shirt = palette::keeperLine,
           .shorts = palette::ink,
           .hair = palette::Rgb(0xD98A3D), // seen before a dark stand
           .stride = 1.5 + 2 * dive,
           .reach = 0.35 + 0.65 * dive,
           .seen = Figure::Seen::FromTheFront}
        .Paint(painter);
    painter.restore();
}

void PenaltyGoalItem::PaintTaker(QPainter& painter) const {
    double run = std::clamp(_progress / RunUp, 0.0, 1.0), size = _bar / 27;
    painter.save();
    // He starts 120 pixels left of the middle and 38 below the spot, and stops 40 left and 12
    // below it when the run-up ends.
    painter.translate(width() / 2 - 40 - 80 * (1 - run), _bar * (1 + Spot) + 12 + 26 * (1 - run));
    painter.scale(size, size);
    Figure::PaintShadow(painter);
    Livery kit = LiveryOf(_side.toStdString());
    // His legs swing during the run-up and then stay apart. His arms go up only once a scored kick
    // is complete.
    Figure{.shirt = kit.main,
           .shorts = kit.second,
           .stride = run < 1 ? std::sin(run * 16) * 3 : 3.6,
           .reach = _scored && _progress >= 1 ? 1.0 : 0.15,
           .seen = Figure::Seen::FromBehind}
        .Paint(painter);
    painter.restore();
}

void PenaltyGoalItem::PaintBall(QPainter& painter) const {
    double flight = Flight();
    QPointF from(width() / 2, _bar * (1 + Spot) - 10), to = PlaceOf(Aim());
    // The sine adds an arc to the straight way, 18 pixels high halfway and almost nothing at the
    // ends.
    QPointF place = from + (to - from) * flight - QPointF(0, std::sin(flight * 3.14) * 18);
    // The ball shrinks as it flies off, from a radius of 0.085 of the goal's height to 0.05.
    double size = _bar * (0.085 - 0.035 * flight);
    painter.setPen(QPen(QColor(palette::ink), 1.5));
    painter.setBrush(QColor(palette::floodlight));
    painter.drawEllipse(place, size, size);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(palette::ink));
    for (int i = 0; i < 5; ++i) {
        // The five spots are 1.2566 apart, a fifth of a full turn, and the flight turns them all.
        double angle = i * 1.2566 + flight * 9;
        painter.drawEllipse(place + QPointF(std::cos(angle), std::sin(angle)) * size * 0.68, size * 0.2, size * 0.2);
    }
    painter.drawEllipse(place, size * 0.28, size * 0.28);
}

void PenaltyGoalItem::Paint(QPainter& painter) const {
    PaintGrass(painter);
    // Flight reaches 1 at the end of the kick, and only then does a scored ball go behind the net
    // and the goalkeeper. Before that, and after a miss or save, it is painted over them.
    bool isBehind = _scored && Flight() >= 1; // in the net
    if (isBehind) PaintBall(painter);
    PaintNet(painter);
    PaintKeeper(painter);
    if (!isBehind) PaintBall(painter);
    PaintTaker(painter);
}

} // namespace engine
