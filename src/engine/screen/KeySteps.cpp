#include "engine/screen/KeySteps.h"

#include <QQuickItem>
#include <QQuickWindow>

#include <algorithm>
#include <cmath>
#include <optional>

namespace engine {

namespace {

constexpr double Aside = 3;    // what lies straight ahead is meant before what is nearer, but aside
constexpr double Beside = 88;  // also when only a hair's breadth is between them
constexpr double Overlap = 16; // units that neighbours may reach into each other, as what is touched does in a list
constexpr double Margin = 56;  // of the next row is seen that there is one
constexpr double Line = 88;    // scrolled where nothing can be pressed

struct Direction {
    int x = 0, y = 0;
    // Turned so that ahead is always to the right.
    QRectF Ahead(const QRectF& box) const {
        QRectF turned = x != 0 ? box : box.transposed();
        if (x == 0) turned.moveTopLeft({box.y(), box.x()});
        if (x + y < 0) turned.moveLeft(-turned.right());
        return turned;
    }
};

std::optional<Direction> DirectionOf(int key) {
    switch (key) {
    case Qt::Key_Left: return Direction{-1, 0};
    case Qt::Key_Right: return Direction{1, 0};
    case Qt::Key_Up: return Direction{0, -1};
    case Qt::Key_Down: return Direction{0, 1};
    default: return {};
    }
}

QRectF BoxOf(const QQuickItem* item) { return item->mapRectToScene(item->boundingRect()); }

bool IsScrolled(const QQuickItem* item) { return item->inherits("QQuickFlickable"); }

QQuickItem* ScrolledAround(const QQuickItem* item) {
    QQuickItem* around = item ? item->parentItem() : nullptr;
    while (around && !IsScrolled(around)) around = around->parentItem();
    return around;
}

template <class Test>
void Collect(QQuickItem* item, std::vector<QQuickItem*>& found, const Test& test) {
    if (!item->isVisible() || !item->isEnabled()) return;
    if (test(item)) found.push_back(item);
    for (QQuickItem* child : item->childItems()) Collect(child, found, test);
}

// How far it could be moved, and whether it was.
bool Scroll(QQuickItem* area, Direction way, double by) {
    const char* place = way.x != 0 ? "contentX" : "contentY";
    double length = area->property(way.x != 0 ? "contentWidth" : "contentHeight").toDouble();
    double size = way.x != 0 ? area->width() : area->height(), from = area->property(place).toDouble();
    double to = std::clamp(from + (way.x + way.y) * by, 0.0, std::max(length - size, 0.0));
    if (std::abs(to - from) < 1) return false;
    area->setProperty(place, to);
    return true;
}

// With a little of what follows.
void BringIntoSight(const QQuickItem* item) {
    QQuickItem* area = ScrolledAround(item);
    if (!area) return;
    QRectF box = area->mapRectFromItem(item, item->boundingRect());
    for (Direction way : {Direction{-1, 0}, Direction{1, 0}, Direction{0, -1}, Direction{0, 1}}) {
        double beyond = way.Ahead(box).right() + Margin - way.Ahead(area->boundingRect()).right();
        if (beyond > 0) Scroll(area, way, beyond);
    }
}

QQuickItem* Nearest(const std::vector<QQuickItem*>& all, const QRectF& start, Direction way) {
    QRectF from = way.Ahead(start);
    QQuickItem* nearest = nullptr;
    double least = 0;
    for (QQuickItem* item : all) {
        QRectF box = way.Ahead(BoxOf(item));
        if (box.left() < from.right() - Overlap) continue;
        double aside = std::max({0.0, box.top() - from.bottom(), from.top() - box.bottom()});
        double far = box.left() - from.right() + std::abs(box.center().y() - from.center().y()) / 100;
        if (aside > 0) far += Beside + Aside * aside;
        if (nearest && far >= least) continue;
        nearest = item;
        least = far;
    }
    return nearest;
}

bool StepTo(QQuickItem* item) {
    if (!item) return false;
    item->forceActiveFocus(Qt::TabFocusReason);
    BringIntoSight(item);
    return true;
}

QQuickItem* Longest(const std::vector<QQuickItem*>& screens) {
    std::vector<QQuickItem*> areas;
    for (QQuickItem* screen : screens) Collect(screen, areas, IsScrolled);
    auto beyond = [](const QQuickItem* area) { return area->property("contentHeight").toDouble() - area->height(); };
    auto longest = std::ranges::max_element(areas, {}, beyond);
    return longest == areas.end() || beyond(*longest) < 1 ? nullptr : *longest;
}

bool ScrollPage(QQuickItem* area, int key) {
    if (!area) return false;
    bool isDown = key == Qt::Key_PageDown || key == Qt::Key_End, isWhole = key == Qt::Key_Home || key == Qt::Key_End;
    return Scroll(area, {0, isDown ? 1 : -1},
                  isWhole ? area->property("contentHeight").toDouble() : area->height() - Line);
}

} // namespace

bool StepByKey(const std::vector<QQuickItem*>& screens, int key) {
    if (key == Qt::Key_Home || key == Qt::Key_End || key == Qt::Key_PageUp || key == Qt::Key_PageDown)
        return ScrollPage(Longest(screens), key);
    std::optional<Direction> way = DirectionOf(key);
    if (!way || screens.empty()) return false;

    auto targets = [](QQuickItem* within) {
        std::vector<QQuickItem*> found;
        Collect(within, found, [](const QQuickItem* item) { return item->activeFocusOnTab(); });
        return found;
    };
    QQuickItem* focus = screens.front()->window()->activeFocusItem();
    bool isOnButton = focus && focus->activeFocusOnTab();
    if (QQuickItem* area = isOnButton ? ScrolledAround(focus) : nullptr) { // to its end first
        if (StepTo(Nearest(targets(area), BoxOf(focus), *way))) return true;
        if (Scroll(area, *way, Line)) return StepTo(Nearest(targets(area), BoxOf(focus), *way)) || true;
    }
    std::vector<QQuickItem*> all;
    for (QQuickItem* screen : screens) std::ranges::copy(targets(screen), std::back_inserter(all));
    QRectF edge = BoxOf(screens.front());
    if (!isOnButton)
        edge = {edge.x() - way->x * edge.width(), edge.y() - way->y * edge.height(), edge.width(), edge.height()};
    if (StepTo(Nearest(all, isOnButton ? BoxOf(focus) : edge, *way))) return true;
    QQuickItem* longest = way->y != 0 ? Longest(screens) : nullptr;
    return longest && Scroll(longest, *way, Line);
}

} // namespace engine
