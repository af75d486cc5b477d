#include "screen/KeySteps.h"

#include "screen/Display.h"
#include "screen/items/ButtonItem.h"
#include "screen/items/ScreenItem.h"

#include <QQuickItem>
#include <QQuickWindow>

#include <algorithm>
#include <cmath>
#include <optional>
#include <set>

namespace engine {

namespace {

constexpr double Aside = 3;    // weight of a distance aside, so that arrows prefer what lies straight ahead
constexpr double Beside = 120; // added for everything that lies aside, however little
constexpr double Overlap = 16; // units by which neighbours may overlap, as the touch areas of list rows do
constexpr double Margin = 56;  // units of the next row that stay visible, to show that there is one
constexpr double Line = 88;    // units that an arrow scrolls where nothing can be pressed

struct Direction {
    int x = 0, y = 0;
    // The box, turned so that this direction points to the right.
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

// The box that the player sees; the area that takes touches may be larger.
QRectF BoxOf(const QQuickItem* item) {
    if (const auto* shape = item->property("shape").value<QQuickItem*>()) item = shape;
    QRectF whole(QPointF(), item->size()); // boundingRect() of an input field covers only its letters
    return item->mapRectToItem(Display::Instance().Canvas(), whole);
}

bool IsField(const QQuickItem* item) { return item->inherits("QQuickTextInput"); }

bool IsBar(const QQuickItem* item) {
    auto* screen = qobject_cast<const ScreenItem*>(item);
    return screen && screen->IsBar();
}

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

struct Stop {
    QQuickItem* item = nullptr;
    QRectF box;
    const QQuickItem* area = nullptr; // the outermost scroll area that the focus is not in yet
    bool isHidden = false;            // scrolled out of sight
};

bool IsWayOut(const Stop& stop) {
    auto* button = qobject_cast<const ButtonItem*>(stop.item);
    return button && button->TakesKey(Qt::Key_Escape);
}

// Where the arrows find an item. One that is scrolled out of sight counts as lying at the edge of its scroll area,
// unless the focus is in that area too.
Stop StopAt(QQuickItem* item, const QQuickItem* focus) {
    Stop stop{item, BoxOf(item)};
    QRectF& box = stop.box;
    for (QQuickItem* area = ScrolledAround(item); area; area = ScrolledAround(area)) {
        if (focus && area->isAncestorOf(focus)) break;
        QRectF sight = BoxOf(area), seen = box & sight;
        stop.isHidden |= seen.width() < Overlap || seen.height() < Overlap;
        box.moveLeft(std::max(sight.left(), std::min(box.left(), sight.right() - box.width())));
        box.moveTop(std::max(sight.top(), std::min(box.top(), sight.bottom() - box.height())));
        stop.area = area;
    }
    return stop;
}

// All items that can be pressed. Those that are scrolled out of sight count only when their scroll area shows no other
// ones.
std::vector<Stop> StopsIn(QQuickItem* within, const QQuickItem* focus) {
    std::vector<QQuickItem*> items;
    Collect(within, items, [](const QQuickItem* item) { return item->activeFocusOnTab(); });
    std::vector<Stop> stops;
    std::set<const QQuickItem*> showing;
    for (QQuickItem* item : items) {
        stops.push_back(StopAt(item, focus));
        if (!stops.back().isHidden) showing.insert(stops.back().area);
    }
    std::erase_if(stops, [&](const Stop& stop) { return stop.isHidden && showing.contains(stop.area); });
    return stops;
}

// Returns false when the area is at its end already. The content of a list may begin at a negative place, see its
// margin.
bool Scroll(QQuickItem* area, Direction way, double by) {
    const char* place = way.x != 0 ? "contentX" : "contentY";
    double length = area->property(way.x != 0 ? "contentWidth" : "contentHeight").toDouble();
    double begin = -area->property(way.x != 0 ? "leftMargin" : "topMargin").toDouble();
    double size = way.x != 0 ? area->width() : area->height(), from = area->property(place).toDouble();
    double to = std::clamp(from + (way.x + way.y) * by, begin, std::max(length - size, begin));
    if (std::abs(to - from) < 1) return false;
    area->setProperty(place, to);
    return true;
}

// Scrolls repeatedly, because rows that turn out higher than expected move the end of their list.
bool ScrollToEnd(QQuickItem* area, Direction way) {
    constexpr int MostRounds = 50;
    constexpr double AllTheWay = 1e6;
    int rounds = 0;
    while (rounds < MostRounds && Scroll(area, way, AllTheWay)) ++rounds;
    return rounds > 0;
}

// The visible length of an item that has been scrolled out halfway; 0 when all or nothing of it is visible.
double VisibleRestOf(const QQuickItem* area, const QQuickItem* item, Direction way) {
    QRectF row = way.Ahead(area->mapRectFromItem(item, item->boundingRect())), sight = way.Ahead(area->boundingRect());
    return row.left() < sight.left() - 1 && row.right() > sight.left() + 1 ? row.right() - sight.left() : 0;
}

// Scrolls a strip on until it begins with a whole card, so that no card is half hidden behind the strip's arrow.
void AlignToWholeCard(QQuickItem* strip) {
    constexpr Direction right{1, 0};
    for (const QQuickItem* card : strip->property("contentItem").value<QQuickItem*>()->childItems())
        if (double cut = card->isVisible() ? VisibleRestOf(strip, card, right) : 0; cut > 0) {
            Scroll(strip, right, cut + strip->property("spacing").toDouble());
            return;
        }
}

// Scrolls an item into view, with a little of what follows; in a strip, arrows show that more follows. Returns true
// when it had to scroll.
bool BringIntoSight(const QQuickItem* item) {
    QQuickItem* area = ScrolledAround(item);
    if (!area) return false;
    bool isMoved = false, isStrip = area->property("sideways").toBool();
    QRectF box = area->mapRectFromItem(item, item->boundingRect());
    for (Direction way : {Direction{-1, 0}, Direction{1, 0}, Direction{0, -1}, Direction{0, 1}}) {
        double beyond = way.Ahead(box).right() + (isStrip ? 0 : Margin) - way.Ahead(area->boundingRect()).right();
        isMoved |= beyond > 0 && Scroll(area, way, beyond);
    }
    if (isStrip && isMoved) AlignToWholeCard(area);
    return isMoved;
}

const Stop* Nearest(const std::vector<Stop>& all, const QRectF& start, Direction way) {
    QRectF from = way.Ahead(start);
    const Stop* nearest = nullptr;
    double least = 0;
    for (const Stop& stop : all) {
        QRectF box = way.Ahead(stop.box);
        if (box.left() < from.right() - Overlap) continue;
        double aside = std::max({0.0, box.top() - from.bottom(), from.top() - box.bottom()});
        double far = box.left() - from.right() + std::abs(box.center().y() - from.center().y()) / 100;
        if (aside > 0) far += Beside + Aside * aside;
        if (nearest && far >= least) continue;
        nearest = &stop;
        least = far;
    }
    return nearest;
}

// The next item in reading order: first the rest of the row, then the beginning of the row below. `isBack` reverses it.
QQuickItem* Following(const std::vector<Stop>& all, const QRectF& start, bool isBack) {
    auto turned = [=](QRectF box) {
        if (isBack) box.moveTopLeft(-box.bottomRight());
        return box;
    };
    auto isInRow = [](const QRectF& box, const QRectF& row) {
        return row.top() < box.center().y() && box.center().y() < row.bottom();
    };
    QRectF from = turned(start);
    std::vector<std::pair<QRectF, QQuickItem*>> row, below;
    for (const Stop& stop : all) {
        QRectF box = turned(stop.box);
        if (isInRow(box, from) && box.left() > from.left()) row.emplace_back(box, stop.item);
        else if (box.center().y() >= from.bottom()) below.emplace_back(box, stop.item);
    }
    if (row.empty() && !below.empty()) {
        QRectF next = std::ranges::min(below, {}, [](const auto& one) { return one.first.center().y(); }).first;
        std::ranges::copy_if(below, std::back_inserter(row), [&](const auto& one) { return isInRow(one.first, next); });
    }
    return row.empty() ? nullptr : std::ranges::min(row, {}, [](const auto& one) { return one.first.left(); }).second;
}

// The nearest item in a direction. Up and down never skip a row, however narrow or far aside it is.
QQuickItem* Ahead(std::vector<Stop> all, const QRectF& start, Direction way) {
    const Stop* next = Nearest(all, start, way);
    if (!next) return nullptr;
    QQuickItem* item = next->item;
    if (way.x != 0) return item;
    double from = way.Ahead(start).right() - Overlap, to = way.Ahead(next->box).left() + Overlap;
    std::erase_if(all, [&](const Stop& stop) {
        QRectF box = way.Ahead(stop.box);
        return stop.item == item || stop.isHidden || box.left() < from || box.right() > to;
    });
    QQuickItem* between = Ahead(std::move(all), start, way);
    return between ? between : item;
}

// The scroll area around a choice, such as hundreds of badges: Tab passes all of them in one step.
const QQuickItem* LargeChoiceAround(const QQuickItem* focus) {
    auto* choice = qobject_cast<const ToggleItem*>(focus);
    return choice && choice->IsChoice() ? ScrolledAround(focus) : nullptr;
}

// When the focus enters the bar or a row of tabs, it goes to the entry of the open page.
QQuickItem* Entrance(const std::vector<QQuickItem*>& screens, QQuickItem* next, const QQuickItem* focus) {
    for (QQuickItem* item : screens) {
        auto* bar = qobject_cast<ScreenItem*>(item);
        if (!next || !bar || !bar->IsBar() || !bar->isAncestorOf(next)) continue;
        if (bar->keysBegin && !(focus && bar->isAncestorOf(focus))) return bar->keysBegin;
    }
    auto openTab = [](const QQuickItem* item) {
        auto* tab = qobject_cast<const ToggleItem*>(item);
        return tab ? tab->OpenTab() : nullptr;
    };
    ToggleItem* open = openTab(next);
    return open && open != openTab(focus) ? open : next;
}

bool StepTo(QQuickItem* item) {
    if (!item) return false;
    item->forceActiveFocus(Qt::TabFocusReason);
    BringIntoSight(item);
    return true;
}

double OverflowOf(const QQuickItem* area, bool isSideways) {
    return isSideways ? area->property("contentWidth").toDouble() - area->width()
                      : area->property("contentHeight").toDouble() - area->height();
}

QQuickItem* Longest(const std::vector<QQuickItem*>& screens) {
    std::vector<QQuickItem*> areas;
    for (QQuickItem* screen : screens) Collect(screen, areas, IsScrolled);
    auto longest = std::ranges::max_element(areas, {}, [](const QQuickItem* area) { return OverflowOf(area, false); });
    return longest == areas.end() || OverflowOf(*longest, false) < 1 ? nullptr : *longest;
}

QRectF BoxBefore(const QQuickItem* area, Direction way) {
    QRectF edge = BoxOf(area);
    return edge.translated(-way.x * edge.width(), -way.y * edge.height());
}

// Scrolls on until the row with the focus is out of sight, not just half of it. Returns false at the end of the area,
// where the focus has to go elsewhere.
bool ScrollPastRow(QQuickItem* area, const QQuickItem* focus, Direction way, double by) {
    if (!Scroll(area, way, by)) return false;
    Scroll(area, way, VisibleRestOf(area, focus, way));
    return VisibleRestOf(area, focus, way) == 0;
}

struct ScrolledArea {
    QQuickItem* item;
    bool isSideways;
};

// What the page keys scroll: the area around the focus if it is longer than its place, else the longest one.
ScrolledArea AreaForPageKeys(const std::vector<QQuickItem*>& screens, const QQuickItem* focus) {
    QQuickItem* own = ScrolledAround(focus);
    if (own && OverflowOf(own, true) >= 1) return {own, true};
    if (own && OverflowOf(own, false) >= 1) return {own, false};
    if (QQuickItem* longest = Longest(screens)) return {longest, false};
    return {own, own && own->property("sideways").toBool()};
}

int ArrowFor(int pageKey, bool isSideways) {
    bool isForward = pageKey == Qt::Key_PageDown || pageKey == Qt::Key_End;
    if (isSideways) return isForward ? Qt::Key_Right : Qt::Key_Left;
    return isForward ? Qt::Key_Down : Qt::Key_Up;
}

// Scrolls by a page or to the end, and moves the focus to the last whole row in that direction.
bool ScrollPage(const std::vector<QQuickItem*>& screens, int key, const QQuickItem* focus) {
    const ScrolledArea scrolled = AreaForPageKeys(screens, focus);
    QQuickItem* area = scrolled.item;
    if (!area) return false;
    int arrow = ArrowFor(key, scrolled.isSideways);
    Direction way = *DirectionOf(arrow), back{-way.x, -way.y};
    double page = (scrolled.isSideways ? area->width() : area->height()) - Line;
    bool isOnRow = focus && area->isAncestorOf(focus), hasScrolled = false;
    if (key == Qt::Key_Home || key == Qt::Key_End) hasScrolled = ScrollToEnd(area, way);
    else if (isOnRow) hasScrolled = ScrollPastRow(area, focus, way, page);
    else hasScrolled = Scroll(area, way, page);

    std::vector<Stop> seen = StopsIn(area, nullptr);
    std::erase_if(seen, [&](const Stop& stop) { return stop.isHidden || VisibleRestOf(area, stop.item, way) > 0; });
    if (const Stop* last = Nearest(seen, BoxBefore(area, back), back)) return StepTo(last->item);
    return hasScrolled || (isOnRow && MoveFocus(screens, arrow));
}

// One step of the focus, by an arrow or Tab.
struct FocusStep {
    const std::vector<QQuickItem*>& screens;
    QQuickItem* focus;
    const QQuickItem* begin; // arrows start there while nothing has the focus
    Direction way;
    bool isTab;

    bool Take() const {
        const QQuickItem* choice = isTab ? LargeChoiceAround(focus) : nullptr;
        if (focus && !choice && StepInAreas()) return true;
        if (!focus && StepToFirstOfPage()) return true;
        std::vector<Stop> all;
        for (QQuickItem* screen : screens) std::ranges::copy(StopsIn(screen, focus), std::back_inserter(all));
        if (choice) std::erase_if(all, [&](const Stop& stop) { return choice->isAncestorOf(stop.item); });
        if (!focus && StepToFirst(all)) return true;
        if (StepTo(Next(all, focus ? StopAt(focus, nullptr).box : Edge()))) return true;
        if (isTab) return StepTo(Next(all, Edge())); // start again from the other end
        return ScrollText();
    }

private:
    // Where the focus comes from when it enters the screens.
    QRectF Edge() const { return BoxBefore(screens.front(), way); }

    QQuickItem* Next(const std::vector<Stop>& all, const QRectF& from) const {
        if (isTab) return Following(all, from, way.y < 0);
        return Entrance(screens, Ahead(all, from, way), focus);
    }

    // Steps within the scroll areas around the focus, from the innermost outwards. Each is scrolled to its end before
    // the focus leaves it; Tab does that at once.
    bool StepInAreas() const {
        for (QQuickItem* area = ScrolledAround(focus); area; area = ScrolledAround(area)) {
            if (!area->isVisible()) continue;
            if (StepTo(Next(StopsIn(area, focus), BoxOf(focus)))) return true;
            while (ScrollPastRow(area, focus, way, Line))
                if (StepTo(Next(StopsIn(area, focus), BoxOf(focus))) || !isTab) return true;
        }
        return false;
    }

    // Steps to where the layout wants the first arrow to lead.
    bool StepToFirstOfPage() const {
        for (const QQuickItem* screen : screens) {
            auto* first = screen->property("keysBegin").value<QQuickItem*>();
            if (!first || IsBar(screen)) continue;
            QQuickItem* start = Next(StopsIn(first, nullptr), Edge());
            bool isThere = start && start == begin && start->property("found").toBool(); // the mark is there already
            if (!isThere && StepTo(start)) return true;
        }
        return false;
    }

    // Steps on from `begin`, or to the first item in reading order; backwards to the last. What closes the screen counts
    // only when there is nothing else.
    bool StepToFirst(std::vector<Stop>& all) const {
        if (begin && !isTab && StepTo(Next(all, BoxOf(begin)))) return true;
        if (!std::ranges::all_of(all, IsWayOut)) std::erase_if(all, IsWayOut);
        Direction reading{0, way.x + way.y};
        QQuickItem* first = Following(all, BoxBefore(screens.front(), reading), reading.y < 0);
        return StepTo(Entrance(screens, first, focus));
    }

    // Scrolls a text in which nothing can be pressed.
    bool ScrollText() const {
        std::vector<QQuickItem*> own = screens;
        std::erase_if(own, [&](const QQuickItem* screen) { return focus && !screen->isAncestorOf(focus); });
        QQuickItem* text = way.y != 0 ? Longest(own) : nullptr;
        return text && StopsIn(text, nullptr).empty() && Scroll(text, way, Line);
    }
};

} // namespace

bool MoveFocus(const std::vector<QQuickItem*>& screens, int key, const QQuickItem* begin) {
    if (screens.empty()) return false;
    QQuickItem* focus = screens.front()->window()->activeFocusItem();
    bool isGone = focus && !focus->isVisible() && begin; // `begin` is marked instead
    if (isGone || (focus && !focus->activeFocusOnTab())) focus = nullptr;
    switch (key) {
    case Qt::Key_Home:
    case Qt::Key_End:
    case Qt::Key_PageUp:
    case Qt::Key_PageDown: return ScrollPage(screens, key, focus);
    case Qt::Key_Tab: return FocusStep{screens, focus, begin, {0, 1}, true}.Take();
    case Qt::Key_Backtab: return FocusStep{screens, focus, begin, {0, -1}, true}.Take();
    default: break;
    }
    std::optional<Direction> way = DirectionOf(key);
    return way && FocusStep{screens, focus, begin, *way, false}.Take();
}

bool StepIntoPage(QQuickItem* screen) {
    QQuickItem* tab = screen->window()->activeFocusItem();
    if (!MoveFocus({screen}, Qt::Key_Down)) return false;
    QQuickItem* nearest = screen->window()->activeFocusItem();
    QQuickItem* area = ScrolledAround(nearest);
    if (!area || !nearest->property("chosen").isValid()) return true;
    std::vector<Stop> choices = StopsIn(area, nearest);
    auto isChosen = [](const Stop& stop) { return stop.item->property("chosen").toBool(); };
    auto chosen = std::ranges::find_if(choices, isChosen);
    return StepTo(chosen != choices.end() ? chosen->item : tab);
}

QQuickItem* FocusedItem(const QQuickWindow& window) {
    QQuickItem* focus = window.activeFocusItem();
    return focus && focus->activeFocusOnTab() && focus->isVisible() ? focus : nullptr;
}

bool ScrollIntoView(QQuickItem* item) { return StopAt(item, nullptr).isHidden && BringIntoSight(item); }

QQuickItem* OnlyField(const std::vector<QQuickItem*>& screens) {
    std::vector<QQuickItem*> fields;
    for (QQuickItem* screen : screens) Collect(screen, fields, IsField);
    return fields.size() == 1 ? fields.front() : nullptr;
}

} // namespace engine
