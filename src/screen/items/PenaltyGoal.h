#pragma once

#include "screen/items/PaintedItems.h"

namespace engine {

// A goal as the taker of a penalty sees it, with the grass before it. One kick after another is shown from its run-up to
// its end.
class PenaltyGoalItem : public PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(PenaltyGoal)
    Q_PROPERTY(double bar MEMBER _bar NOTIFY changed) // the height of the crossbar
    Q_PROPERTY(int kick MEMBER _kick NOTIFY changed)  // the number of the kick: each goes elsewhere
    Q_PROPERTY(bool scored MEMBER _scored NOTIFY changed)
    Q_PROPERTY(double progress MEMBER _progress NOTIFY changed) // from 0, before the run-up, to 1
    Q_PROPERTY(QString side MEMBER _side NOTIFY changed)        // the taker's club: "Sprites/ClubIcon/105310"

public:
    using PaintedItem::PaintedItem;

    void Paint(QPainter& painter) const override;

private:
    // Where the ball goes, from the middle of the goal: a post is at 1, the bar at 1.
    QPointF Aim() const;
    double Flight() const; // how far the ball has flown, 0 to 1
    double Half() const { return _bar * 1.3; }
    QPointF PlaceOf(QPointF inGoal) const;

    void PaintGrass(QPainter& painter) const;
    void PaintNet(QPainter& painter) const;
    void PaintKeeper(QPainter& painter) const;
    void PaintTaker(QPainter& painter) const;
    void PaintBall(QPainter& painter) const;

    double _bar = 170, _progress = 0;
    int _kick = 0;
    bool _scored = false;
    QString _side;
};

} // namespace engine
