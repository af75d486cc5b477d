/*
 * Paints falling paper, coins or snow without storing anything for a single piece: each position
 * follows from the piece's index and the common _time. Begin sets the time to zero and holds a
 * frame hook while the item is thrown, visible and in a window. The hook calls Fall, which
 * advances the time and asks for a repaint, and Paint then works out every piece anew.
 */
#include "screen/items/Confetti.h"

#include "engine/Clock.h"
#include "screen/pictures/Canvas.h"
#include "screen/pictures/Palette.h"

#include <QPainter>
#include <QQuickWindow>

#include <cmath>

namespace engine {

namespace {

constexpr int Papers = 130, Flakes = 60;
constexpr double Start = 0.25, End = 8, SnowEnd = 12, SnowSlows = 4; // seconds

// A random number that is always the same for the same piece. It leaves the career's random numbers alone.
double FixedRandom(int index, int what, double from, double to) {
    // The large factor makes neighbouring indices differ wildly, and the part after the decimal
    // point gives a number from 0 up to 1. Each value of what gives a piece another number, so its
    // size does not depend on its speed.
    double noise = std::sin(index * 12.9898 + what * 78.233) * 43758.5453;
    return from + (to - from) * (noise - std::floor(noise));
}

// How far a piece flies while the air slows it down.
double Glide(double speed, double time) {
    constexpr double Drag = 2.4;
    // The way approaches speed / Drag and never passes it: a speed of 1700 carries a piece about
    // 708 units.
    return speed * (1 - std::exp(-Drag * time)) / Drag;
}

} // namespace

ConfettiItem::ConfettiItem(QQuickItem* parent) : PaintedItem(parent) {
    using namespace palette;
    _colors = {trophyGold, floodlight, good, league, cardRed, trophyGold};
    connect(this, &QQuickItem::visibleChanged, this, &ConfettiItem::Begin);
    connect(this, &QQuickItem::windowChanged, this, &ConfettiItem::Begin);
    connect(this, &ConfettiItem::thrownChanged, this, &ConfettiItem::Begin);
}

void ConfettiItem::Begin() {
    _time = 0;
    if (_thrown && window() && isVisible()) {
        if (!_falling) _falling.emplace(Phase::Updates, [this] { Fall(); });
    } else {
        _falling.reset();
    }
    update();
}

void ConfettiItem::Fall() {
    // The step that passes the end still repaints: paper is then cleared away, while snow stays as
    // it was painted last.
    if (_time > (_snow ? SnowEnd : End)) return;
    _time += Clock::DeltaTime();
    update();
}

void ConfettiItem::Paint(QPainter& painter) const {
    if (!_falling || (!_snow && _time > End)) return;
    painter.setPen(Qt::NoPen);
    for (int i = 0; i < (_snow ? Flakes : Papers); ++i)
        if (_snow) PaintFlake(painter, i);
        else PaintPaper(painter, i);
}

// Two of three are shot up from the sides, the others come down later.
void ConfettiItem::PaintPaper(QPainter& painter, int index) const {
    bool isShot = index % 3 != 0;
    // Negative until this piece's turn comes: shot pieces start within a quarter of a second, the
    // others 0.8 to 4 seconds after Start.
    double time = _time - Start - (isShot ? FixedRandom(index, 1, 0, 0.25) : FixedRandom(index, 1, 0.8, 4));
    if (time < 0) return;
    double x = FixedRandom(index, 2, 0, width()), y = -20;
    if (isShot) {
        bool isLeft = index % 2 == 0;
        double aside = Glide(FixedRandom(index, 2, 250, 1700), time);
        x = isLeft ? aside - 10 : width() + 10 - aside;
        y = height() * 0.62 - Glide(height() * FixedRandom(index, 3, 0.8, 1.75), time);
    }
    double fall = FixedRandom(index, 4, 150, 290);
    // A shot piece begins without any fall and gains it as the air slows its flight; the others
    // fall evenly from above the top edge.
    y += fall * time - (isShot ? Glide(fall, time) : 0);
    constexpr double Fading = 130;
    // The opacity. With the ground at 500, a piece at 435 has 65 / 130 = 0.5. Without a ground it
    // stays 1 until the piece is 20 units below the item.
    double left = _ground > 0 ? std::min((_ground - y) / Fading, 1.0) : y < height() + 20;
    if (left <= 0) return;
    painter.save();
    painter.setOpacity(painter.opacity() * left);
    painter.translate(x + 16 * std::sin(time * 2.2 + index), y);
    painter.rotate(index * 47 + time * FixedRandom(index, 5, -220, 220));
    painter.scale(1, std::cos(time * FixedRandom(index, 6, 4, 9) + index)); // it tumbles
    double size = FixedRandom(index, 7, 11, 19);
    if (_coins) {
        painter.setBrush(palette::trophyGold);
        painter.setPen(QPen(Lighter(palette::trophyGold, 0.6), 2.5));
        painter.drawEllipse(QPointF(), size * 0.75, size * 0.75);
        return painter.restore();
    }
    painter.setBrush(_colors.isEmpty() ? QColor(palette::trophyGold) : _colors[index % _colors.size()]);
    if (index % 5 == 0) painter.drawEllipse(QRectF(-size / 3, -size / 3, size / 1.5, size / 1.5));
    else painter.drawRect(QRectF(-size / 2, -size / 3, size, size / 1.5));
    painter.restore();
}

void ConfettiItem::PaintFlake(QPainter& painter, int index) const {
    double size = FixedRandom(index, 1, 2, 6), way = height() + 2 * size;
    // Grows from 0 to 4 between the seconds 8 and 12, so the flakes' own time runs ever slower: it
    // is 9.5 at second 10 and stands at 10 at second 12.
    double slow = std::clamp(_time - SnowEnd + SnowSlows, 0.0, SnowSlows);
    double time = _time - slow * slow / (2 * SnowSlows); // no flake stops with a jerk
    // The way is longer than the item by a whole flake, so a flake is out of sight below before it
    // appears again above.
    double y = std::fmod(FixedRandom(index, 2, 0, way) + time * size * 16, way) - size;
    double x = FixedRandom(index, 3, 0, width()) + 22 * std::sin(time * 0.7 + index);
    painter.setBrush(QColor(255, 255, 255, 190));
    painter.drawEllipse(QPointF(x, y), size, size);
}

} // namespace engine
