/*
 * Moves the focus by geometry: StepByKey collects what takes the focus by Tab, compares the boxes
 * in scene coordinates and picks the next one. Arrows use Nearest, Tab uses Following, and the
 * page keys only scroll. Around a focused button, the scrolled area is used up first, then the
 * search covers all screens. The result says whether the key had an effect.
 */
#include "engine/screen/KeySteps.h"

#include <QQuickItem>
#include <QQuickWindow>

#include <algorithm>
#include <cmath>
#include <optional>

namespace engine {

namespace {

constexpr double Aside = 3;    // what lies straight ahead is meant before what is nearer, but aside
constexpr double Beside = 120;  // also when only a hair's breadth is between them
constexpr double Overlap = 16; // units that neighbours may reach into each other, as what is touched does in a list
constexpr double Margin = 56;  // of the next row is seen that there is one
constexpr double Line = 88;    // scrolled where nothing can be pressed

struct Direction {
    int x = 0, y = 0;
    // Turned so that ahead is always to the right.
    QRectF Ahead(const QRectF& box) const {
        // Lets one comparison serve four directions. Up, with a box at x 10, y 200, 50 wide and 20
        // high: turned it lies at 200 to 220, mirrored at -220 to -200, so what is higher on the
        // screen lies further right.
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

// Begins at the parent, so an area is not its own surroundings. Null when nothing around the item
// scrolls, or for no item.
QQuickItem* ScrolledAround(const QQuickItem* item) {
    QQuickItem* around = item ? item->parentItem() : nullptr;
    while (around && !IsScrolled(around)) around = around->parentItem();
    return around;
}

template <class Test>
void Collect(QQuickItem* item, std::vector<QQuickItem*>& found, const Test& test) {
    // A hidden or disabled item takes everything inside it out of the search.
    if (!item->isVisible() || !item->isEnabled()) return;
    if (test(item)) found.push_back(item);
    for (QQuickItem* child : item->childItems()) Collect(child, found, test);
}

// How far it could be moved, and whether it was.
bool Scroll(QQuickItem* area, Direction way, double by) {
    const char* place = way.x != 0 ? "contentX" : "contentY";
    double length = area->property(way.x != 0 ? "contentWidth" : "contentHeight").toDouble();
    double size = way.x != 0 ? area->width() : area->height(), from = area->property(place).toDouble();
    // The inner maximum keeps the range valid when the content is shorter than the area. Content
    // 1000, area 600, now at 380: 88 further down ends at 400, not 468.
    double to = std::clamp(from + (way.x + way.y) * by, 0.0, std::max(length - size, 0.0));
    // Less than one unit counts as the end, so that the caller can try something else.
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
        // An item that ends at 580 in an area 600 high is 580 + 56 - 600 = 36 too far, and the
        // area scrolls by that. A negative result means that there is room enough.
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
        // Drops what lies behind, and the start itself if it is longer than the overlap in this
        // direction.
        if (box.left() < from.right() - Overlap) continue;
        double aside = std::max({0.0, box.top() - from.bottom(), from.top() - box.bottom()});
        // The distance of the centres counts a hundredth, just enough to decide between items
        // equally far ahead.
        double far = box.left() - from.right() + std::abs(box.center().y() - from.center().y()) / 100;
        // 150 straight ahead costs about 150; 40 ahead but 10 aside costs about 40 + 120 + 30 =
        // 190, and loses.
        if (aside > 0) far += Beside + Aside * aside;
        if (nearest && far >= least) continue;
        nearest = item;
        least = far;
    }
    return nearest;
}

// What is read next: the rest of a row, then the beginning of the one below it. Turned round for the way back.
QQuickItem* Following(const std::vector<QQuickItem*>& all, const QRectF& start, bool isBack) {
    auto turned = [=](QRectF box) {
        // Mirrors through the origin: a box from (100, 50) to (140, 70) becomes one from (-140,
        // -70) to (-100, -50). What came before now comes after, and the rest of the search needs
        // no second case.
        if (isBack) box.moveTopLeft(-box.bottomRight());
        return box;
    };
    auto isInRow = [](const QRectF& box, const QRectF& row) {
        // The centre decides, so items of different heights can share a row.
        return row.top() < box.center().y() && box.center().y() < row.bottom();
    };
    QRectF from = turned(start);
    std::vector<std::pair<QRectF, QQuickItem*>> row, below;
    for (QQuickItem* item : all) {
        QRectF box = turned(BoxOf(item));
        if (isInRow(box, from) && box.left() > from.left()) row.emplace_back(box, item);
        else if (box.center().y() >= from.bottom()) below.emplace_back(box, item);
    }
    if (row.empty() && !below.empty()) {
        // The highest centre below names the next row; its leftmost item is then chosen like one
        // in the current row.
        QRectF next = std::ranges::min(below, {}, [](const auto& one) { return one.first.center().y(); }).first;
        std::ranges::copy_if(below, std::back_inserter(row), [&](const auto& one) { return isInRow(one.first, next); });
    }
    return row.empty() ? nullptr : std::ranges::min(row, {}, [](const auto& one) { return one.first.left(); }).second;
}

bool StepTo(QQuickItem* item) {
    if (!item) return false;
    item->forceActiveFocus(Qt::TabFocusReason);
    BringIntoSight(item);
    return true;
}

// Longest by what is hidden, not by its whole height. Null when no area has at least one unit to
// scroll.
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
    // Home and End ask for the whole content height, which Scroll cuts at the end. A page leaves
    // 88 units of the old view: 512 in an area 600 high.
    return Scroll(area, {0, isDown ? 1 : -1},
                  isWhole ? area->property("contentHeight").toDouble() : area->height() - Line);
}

} // namespace

bool StepByKey(const std::vector<QQuickItem*>& screens, int key) {
    if (key == Qt::Key_Home || key == Qt::Key_End || key == Qt::Key_PageUp || key == Qt::Key_PageDown)
        return ScrollPage(Longest(screens), key);
    bool isTab = key == Qt::Key_Tab || key == Qt::Key_Backtab;
    // Tab counts as down and Backtab as up wherever something is scrolled or the edge is set.
    std::optional<Direction> way = isTab ? Direction{0, key == Qt::Key_Tab ? 1 : -1} : DirectionOf(key);
    if (!way || screens.empty()) return false;

    auto targets = [](QQuickItem* within) {
        std::vector<QQuickItem*> found;
        Collect(within, found, [](const QQuickItem* item) { return item->activeFocusOnTab(); });
        return found;
    };
    auto next = [&](const std::vector<QQuickItem*>& all, const QRectF& from) {
        return isTab ? Following(all, from, key == Qt::Key_Backtab) : Nearest(all, from, *way);
    };
    // The first screen must already be in a window.
    QQuickItem* focus = screens.front()->window()->activeFocusItem();
    bool isOnButton = focus && focus->activeFocusOnTab();
    if (QQuickItem* area = isOnButton ? ScrolledAround(focus) : nullptr) { // to its end first
        if (StepTo(next(targets(area), BoxOf(focus)))) return true;
        // Scrolling has moved the focused item and may have brought new ones, so both are asked
        // for again. Even without a target the key is used up, for something has moved.
        if (Scroll(area, *way, Line)) return StepTo(next(targets(area), BoxOf(focus))) || true;
    }
    std::vector<QQuickItem*> all;
    for (QQuickItem* screen : screens) std::ranges::copy(targets(screen), std::back_inserter(all));
    QRectF edge = BoxOf(screens.front());
    // Without a focused button the search starts from a box just outside the screen. Down on a
    // screen 1280 high, it reaches from -1280 to 0, and everything on the screen lies ahead.
    edge.translate(-way->x * edge.width(), -way->y * edge.height());
    if (StepTo(next(all, isOnButton ? BoxOf(focus) : edge))) return true;
    // Arrows do not go round; up and down scroll the longest area instead.
    if (isTab) return StepTo(next(all, edge)); // round again
    QQuickItem* longest = way->y != 0 ? Longest(screens) : nullptr;
    return longest && Scroll(longest, *way, Line);
}

} // namespace engine
