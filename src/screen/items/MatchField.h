#pragma once

#include "screen/items/PaintedItems.h"
#include "screen/pictures/Livery.h"

namespace engine {

// A pitch seen from the main stand, with two elevens that follow the ball. Where they stand depends only on the place
// of the ball.
class MatchFieldItem : public PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(MatchField)
    Q_PROPERTY(QString home MEMBER _homeIcon NOTIFY sidesChanged) // its club's colours
    Q_PROPERTY(QString away MEMBER _awayIcon NOTIFY sidesChanged)
    Q_PROPERTY(QColor homeColor READ HomeColor NOTIFY dressed)
    Q_PROPERTY(QColor awayColor READ AwayColor NOTIFY dressed)

    // The ball's place: from the home side's goal line to the other one, and from the far side to the near one, each 0
    // to 1. Beyond a goal line it lies in the net.
    Q_PROPERTY(double ballX MEMBER _ballX NOTIFY changed)
    Q_PROPERTY(double ballY MEMBER _ballY NOTIFY changed)

    Q_PROPERTY(double joy MEMBER _joy NOTIFY changed)       // after a goal, from 0 to 1
    Q_PROPERTY(bool homeJoy MEMBER _homeJoy NOTIFY changed) // which side celebrates
    Q_PROPERTY(double side MEMBER _side NOTIFY changed)     // grass beyond the pitch, left and right
    Q_PROPERTY(bool isEmpty MEMBER _isEmpty NOTIFY changed) // only the pitch, without footballers and ball

    // Where the player's footballer stands in the line-up, on the same scale. He is marked; below 0 nobody is.
    Q_PROPERTY(double ownX MEMBER _ownX NOTIFY changed)
    Q_PROPERTY(double ownY MEMBER _ownY NOTIFY changed)

public:
    explicit MatchFieldItem(QQuickItem* parent = nullptr);

    void Paint(QPainter& painter) const override;

    QColor HomeColor() const { return _homeKit.main; }
    QColor AwayColor() const { return _awayKit.main; }

Q_SIGNALS:
    void sidesChanged();
    void dressed();

private:
    struct Man;
    void Dress();
    QPointF PlaceOf(double along, double across) const;
    std::vector<Man> Men() const;
    void PaintGrass(QPainter& painter) const;
    void PaintGoal(QPainter& painter, double line, double behind) const;
    void PaintMan(QPainter& painter, const Man& man) const;
    void PaintBall(QPainter& painter) const;

    QString _homeIcon, _awayIcon;
    Livery _homeKit, _awayKit;
    double _ballX = 0.5, _ballY = 0.5, _joy = 0, _ownX = -1, _ownY = 0, _side = 0;
    bool _homeJoy = true, _isEmpty = false;
};

} // namespace engine
