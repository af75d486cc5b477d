#pragma once

#include "engine/screen/items/PaintedItems.h"
#include "engine/screen/pictures/Livery.h"

namespace engine {

// A pitch from the main stand, with two elevens that follow the ball. They have no minds of their own: the same ball at
// the same place always finds them where they were.
class MatchFieldItem : public PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(MatchField)
    Q_PROPERTY(QString home MEMBER _homeIcon NOTIFY sidesChanged) // "Sprites/ClubIcon/105310": whose colours they wear
    Q_PROPERTY(QString away MEMBER _awayIcon NOTIFY sidesChanged)
    Q_PROPERTY(QColor homeColor READ HomeColor NOTIFY dressed)
    Q_PROPERTY(QColor awayColor READ AwayColor NOTIFY dressed)

    // From the home side's goal line to the other one, and from the far side to the near one, each 0 to 1. What lies
    // beyond a goal line lies in the net.
    Q_PROPERTY(double ballX MEMBER _ballX NOTIFY changed)
    Q_PROPERTY(double ballY MEMBER _ballY NOTIFY changed)

    Q_PROPERTY(double joy MEMBER _joy NOTIFY changed)       // after a goal, from 0 to 1
    Q_PROPERTY(bool homeJoy MEMBER _homeJoy NOTIFY changed) // whose
    Q_PROPERTY(double side MEMBER _side NOTIFY changed)     // grass beyond the pitch, left and right
    Q_PROPERTY(bool isEmpty MEMBER _isEmpty NOTIFY changed) // they are under the shower

    // Where the user's man belongs, on the same scale; he has a mark over him. Nobody does below 0.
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
