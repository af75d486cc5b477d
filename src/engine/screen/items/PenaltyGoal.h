#pragma once

#include "engine/screen/items/PaintedItems.h"

namespace engine {

// A goal as the taker of a penalty sees it, with the grass before it. One kick after another is shown from its run-up to
// its end.
class PenaltyGoalItem : public PaintedItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(PenaltyGoal)
    Q_PROPERTY(double bar MEMBER _bar NOTIFY changed) // how high it hangs
    Q_PROPERTY(int kick MEMBER _kick NOTIFY changed)  // the how many-th: each goes elsewhere
    Q_PROPERTY(bool scored MEMBER _scored NOTIFY changed)
    Q_PROPERTY(double progress MEMBER _progress NOTIFY changed) // from 0 to 1; nobody has run up yet at 0
    Q_PROPERTY(QString side MEMBER _side NOTIFY changed)        // the taker's: "Sprites/ClubIcon/105310"

public:
    using PaintedItem::PaintedItem;

    void Paint(QPainter& painter) const override;

private:
    // Where the ball comes to, from the middle of the goal: a post is at 1, the bar at 1.
    QPointF Aim() const;
    double Flight() const; // from the foot to there, 0 to 1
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
