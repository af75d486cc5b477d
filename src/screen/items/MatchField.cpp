/*
 * Paints a pitch in perspective with two teams whose places are worked out anew from the ball at
 * each paint. A changed club icon runs Dress, which stores kits that can be told apart; the
 * footballers then point to those kits. Places are fractions along and across the pitch until
 * PlaceOf turns them into pixels. Men returns the footballers sorted from far to near, and Paint
 * relies on that order to put the ball between them.
 */
#include "screen/items/MatchField.h"

#include "screen/items/Figure.h"
#include "screen/pictures/Canvas.h"
#include "screen/pictures/Palette.h"

#include <QPainter>

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

// A place in the line-up, seen from its own goal, and how far its footballer follows the ball.
struct Post {
    double along, across, follows;
};
// The goalkeeper must stay first, since Men recognises him by the address of this entry.
constexpr Post posts[] = {{0.02, 0.5, 0.05},  {0.17, 0.14, 0.5}, {0.14, 0.38, 0.46}, {0.14, 0.63, 0.46},
                          {0.17, 0.87, 0.5},  {0.34, 0.1, 0.58}, {0.31, 0.38, 0.6},  {0.31, 0.64, 0.6},
                          {0.34, 0.91, 0.58}, {0.5, 0.33, 0.56}, {0.5, 0.68, 0.56}};

constexpr double Mouth = 0.15; // half a goal, across the pitch

// Sums the differences of the three channels, so it runs from 0 for equal colours to 765 for black
// against white; alpha does not count.
int Distance(QColor a, QColor b) {
    return std::abs(a.red() - b.red()) + std::abs(a.green() - b.green()) + std::abs(a.blue() - b.blue());
}

// A side's clothes, with the first shirts that pass the test: its own, then those in its second colour, white or black.
template <class Test>
Livery InShirtsThat(const Test& fit, const Livery& kit) {
    // With a replaced shirt the club's main colour moves to second place, which PaintMan uses for
    // the shorts, so it stays visible on the footballer.
    for (QColor shirt : {kit.main, kit.second, QColor(palette::floodlight), QColor(palette::ink)})
        if (fit(shirt)) return shirt == kit.main ? kit : Livery{shirt, kit.main, kit.trim};
    // None of the four fits, so the side keeps its own kit.
    return kit;
}

} // namespace

struct MatchFieldItem::Man {
    double along = 0, across = 0, leap = 0;
    const Livery* kit = nullptr;
    bool isKeeper = false, isOwn = false;
};

MatchFieldItem::MatchFieldItem(QQuickItem* parent) : PaintedItem(parent) {
    connect(this, &MatchFieldItem::sidesChanged, this, &MatchFieldItem::Dress);
}

// Gives both sides other shirts when they look like the grass, and the away side also when they look like the home
// side's.
void MatchFieldItem::Dress() {
    constexpr int LikeGrass = 100, LikeTheOthers = 220;
    const QColor grass = Mix(palette::pitchGreen, palette::pitchDeep, 0.35);
    auto isSeen = [&](QColor shirt) { return Distance(shirt, grass) > LikeGrass; };
    // The home side must be dressed first, because the test for the away side reads _homeKit. Two
    // clubs with the same shirt have a distance of 0, so the away side changes.
    _homeKit = InShirtsThat(isSeen, LiveryOf(_homeIcon.toStdString()));
    _awayKit =
        InShirtsThat([&](QColor shirt) { return isSeen(shirt) && Distance(shirt, _homeKit.main) > LikeTheOthers; },
                     LiveryOf(_awayIcon.toStdString()));
    // This only renews the two colour properties; the repaint needs its own update().
    Q_EMIT dressed();
    update();
}

// The far side is narrower.
QPointF MatchFieldItem::PlaceOf(double along, double across) const {
    constexpr double Far = 92, Near = 46, Top = 14, Bottom = 10;
    // The inset shrinks from 92 at the far side to 46 at the near one. With a width of 1000 and no
    // side grass, the far line runs from 92 to 908 and the near one from 46 to 954. Fractions
    // outside 0 to 1 carry on in a straight line, which the mown stripes use.
    double edge = _side + Far + (Near - Far) * across;
    return {edge + along * (width() - 2 * edge), Top + across * (height() - Top - Bottom)};
}

void MatchFieldItem::PaintGrass(QPainter& painter) const {
    using namespace palette;
    QLinearGradient light(0, 0, 0, height());
    light.setColorAt(0, Mix(pitchGreen, pitchDeep, 0.55));
    light.setColorAt(1, Mix(pitchGreen, pitchDeep, 0.15));
    painter.fillRect(boundingRect(), light);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(255, 255, 255, 15));
    // Stripes a tenth of the pitch long, with gaps as long, start at -1.2 and end at 2.1 to cover
    // the grass beyond the goal lines as well.
    for (int i = -12; i < 22; i += 2)
        painter.drawPolygon(QPolygonF{PlaceOf(i / 10.0, -0.2), PlaceOf((i + 1) / 10.0, -0.2),
                                      PlaceOf((i + 1) / 10.0, 1.2), PlaceOf(i / 10.0, 1.2)});
    painter.setPen(QPen(QColor(255, 255, 255, 110), 2));
    painter.setBrush(Qt::NoBrush);
    auto box = [&](double from, double to, double half) {
        painter.drawPolygon(QPolygonF{PlaceOf(from, 0.5 - half), PlaceOf(to, 0.5 - half), PlaceOf(to, 0.5 + half),
                                      PlaceOf(from, 0.5 + half)});
    };
    box(0, 1, 0.5);
    box(0, 0.15, 0.32);
    box(1, 0.85, 0.32);
    painter.drawLine(PlaceOf(0.5, 0), PlaceOf(0.5, 1));
    painter.drawEllipse(PlaceOf(0.5, 0.5), (width() - 2 * _side) * 0.075, height() * 0.17);
}

void MatchFieldItem::PaintGoal(QPainter& painter, double line, double behind) const {
    constexpr double High = 30, Low = 18;
    QPointF far = PlaceOf(line, 0.5 - Mouth), near = PlaceOf(line, 0.5 + Mouth), up(0, -High);
    // The sign of behind says to which side the net hangs. With -20 the roof slopes from 30 high
    // at the line to 18 high 16 to the left, and the back meets the ground 20 to the left.
    QPointF back(behind, 0), fall(behind * 0.8, -Low);
    painter.setPen(QPen(QColor(255, 255, 255, 90), 1));
    painter.setBrush(QColor(255, 255, 255, 34));
    painter.drawPolygon(QPolygonF{far + up, near + up, near + fall, far + fall});
    painter.drawPolygon(QPolygonF{far + fall, near + fall, near + back, far + back});
    for (double part : {0.2, 0.4, 0.6, 0.8}) {
        QPointF post = far + (near - far) * part;
        painter.drawPolyline(QPolygonF{post + up, post + fall, post + back});
    }
    painter.setPen(QPen(palette::floodlight, 3.4, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.setBrush(Qt::NoBrush);
    painter.drawPolyline(QPolygonF{far, far + up, near + up, near});
}

// Works out each footballer as seen from his own goal and mirrors the away side only afterwards,
// so both share the same posts and formulas.
std::vector<MatchFieldItem::Man> MatchFieldItem::Men() const {
    std::vector<Man> men;
    int own = -1;
    double nearest = 10;
    for (bool isHome : {true, false})
        for (const Post& post : posts) {
            double ball = isHome ? _ballX : 1 - _ballX; // as this side sees it
            // With the ball in the middle, the post at 0.17 gives 0.17 + 0.02 + 0 + 0.07 = 0.26.
            // The goalkeeper follows by only 0.05 and so misses the extra 0.07.
            Man man{.along = post.along + 0.02 + (ball - 0.5) * post.follows + (post.follows > 0.1 ? 0.07 : 0),
                    .across = post.across + (_ballY - post.across) * 0.18,
                    .kit = isHome ? &_homeKit : &_awayKit,
                    .isKeeper = &post == posts};
            // Footballers near the ball run towards it.
            double dx = ball - man.along, dy = _ballY - man.across;
            // The pull is at most 0.72, so nobody covers the whole way to the ball. It fades
            // quickly along the pitch, to about 0.26 at a distance of 0.11, and more slowly across
            // it.
            double pull = man.isKeeper ? 0 : 0.72 * std::exp(-dx * dx / 0.012 - dy * dy / 0.1);
            // The limits hold in the side's own view, so this has to come before the mirroring.
            man.along = std::clamp(man.along + dx * pull - 0.012, 0.01, 0.97);
            man.across += dy * pull;
            if (!isHome) man.along = 1 - man.along;
            // The index of the post shifts the phase, so that the team does not jump in step. The
            // last factor fades the leaps over the final quarter: 0.4 at a joy of 0.9, and 0 at 1.
            if (_joy > 0 && isHome == _homeJoy)
                man.leap = 9 * std::abs(std::sin(_joy * 9 + double(&post - posts))) * std::min(1.0, 4 * (1 - _joy));
            // Measured to the fixed place in the line-up, not to where he has run, so the mark
            // stays on the same footballer while the ball moves.
            double away = std::hypot((isHome ? post.along : 1 - post.along) - _ownX, post.across - _ownY);
            if (_ownX >= 0 && away < nearest) {
                nearest = away;
                own = int(men.size());
            }
            men.push_back(man);
        }
    // The index is only valid until the sort, so he has to be marked before it.
    if (own >= 0) men[size_t(own)].isOwn = true;
    std::ranges::sort(men, {}, &Man::across);
    return men;
}

void MatchFieldItem::PaintMan(QPainter& painter, const Man& man) const {
    double size = 0.82 + 0.3 * man.across;
    painter.save();
    painter.translate(PlaceOf(man.along, man.across));
    painter.scale(size, size);
    Figure::PaintShadow(painter);
    // Only the figure rises with a leap; the shadow is already on the ground.
    painter.translate(0, -man.leap);
    // The stride comes from his place alone, so his legs swing while he moves and rest when he
    // stops. The arms are fully up from a leap of 5.
    Figure{.shirt = man.isKeeper ? QColor(palette::keeperLine) : man.kit->main,
           .shorts = Darker(man.kit->second, 0.15),
           .stride = std::sin(man.along * 110 + man.across * 30) * 3.4,
           .reach = std::min(man.leap / 5, 1.0)}
        .Paint(painter);
    if (man.isOwn) {
        painter.setPen(QPen(QColor(palette::ink), 1));
        painter.setBrush(QColor(0x5D, 0xF0, 0x8C));
        painter.drawPolygon(QPolygonF{QPointF(-6, -35), QPointF(6, -35), QPointF(0, -27)});
    }
    painter.restore();
}

void MatchFieldItem::PaintBall(QPainter& painter) const {
    QPointF place = PlaceOf(_ballX, _ballY);
    // The height follows from ballX, so the ball bounces as it travels along the pitch, while its
    // shadow stays at the true place.
    double hop = 5 * std::abs(std::sin(_ballX * 40));
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(4, 20, 14, 110));
    painter.drawEllipse(place, 5, 2);
    painter.setPen(QPen(QColor(palette::ink), 1.2));
    painter.setBrush(QColor(palette::floodlight));
    painter.drawEllipse(place - QPointF(0, 5 + hop), 5.6, 5.6);
    painter.setBrush(QColor(palette::ink));
    painter.drawEllipse(place - QPointF(std::sin(_ballX * 60) * 1.6, 5 + hop), 1.8, 1.8);
}

void MatchFieldItem::Paint(QPainter& painter) const {
    constexpr double Net = 20;
    PaintGrass(painter);
    std::vector<Man> men = _isEmpty ? std::vector<Man>() : Men();
    // Works as a dividing line because men is sorted by across. Those at the ball's depth or
    // farther are painted before it, the nearer ones after it. The goals come after the ball, so
    // that their nets cover one beyond the line.
    auto middle = std::ranges::find_if(men, [this](const Man& man) { return man.across > _ballY; });
    for (auto man = men.begin(); man != middle; ++man) PaintMan(painter, *man);
    if (!_isEmpty) PaintBall(painter);
    PaintGoal(painter, 0, -Net);
    PaintGoal(painter, 1, Net);
    for (auto man = middle; man != men.end(); ++man) PaintMan(painter, *man);
}

} // namespace engine
