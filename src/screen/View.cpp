/*
 * Carries out the calls of View handles on the Qt Quick items behind them. Copies of a handle
 * share a node, which keeps what the item itself cannot tell: whether the view was set active, its
 * placement and its text as written. The methods ask Item() first and do nothing, or give a
 * neutral value, when it is null. Offset, scale and rotation go through the node's placement;
 * other properties go by name through Write.
 */
#include "screen/View.h"

#include "engine/Log.h"
#include "screen/Layout.h"
#include "screen/Markup.h"
#include "screen/Node.h"

namespace engine {

View::View(const Layout& layout, std::string_view id) : View(layout.Find(id)) {}

View::View(QQuickItem* item) : _node(NodeKeeper::NodeOf(item)) {}

View::View(const Layout& layout, std::string_view id, const char* property) : View(layout.Find(id, property)) {}

QQuickItem* View::Item() const { return _node ? _node->item : nullptr; }

void View::SetActive(bool active) const {
    if (!Item()) return;
    _node->active = active;
    _node->item->setVisible(active);
}

// Qt's isVisible is also false while a parent is hidden, so the view's own setting goes first, if
// there is one.
bool View::IsActive() const { return Item() && _node->active.value_or(_node->item->isVisible()); }

void View::SetAlpha(double alpha) const {
    // An ease that overshoots can lead a motion beyond the range.
    if (QQuickItem* item = Item()) item->setOpacity(std::clamp(alpha, 0.0, 1.0));
}

double View::Alpha() const { return Item() ? Item()->opacity() : 0; }

namespace {

// The outermost item, which the window scales. Places are compared on it.
QQuickItem* Canvas(QQuickItem* item) {
    while (item->parentItem() && item->parentItem()->parentItem()) item = item->parentItem();
    // The loop stops one below the item that has no parent: for a row in a page in the root, this
    // is the page.
    return item;
}

// Sets a property of a layout. One that does not exist is logged: the layout or the name is wrong.
void Write(QQuickItem* item, std::string_view property, const QVariant& value) {
    if (!item) return;
    std::string name(property);
    // Qt's setProperty would accept an unknown name without a word and add a dynamic property.
    if (item->metaObject()->indexOfProperty(name.c_str()) < 0)
        return LogError("{}: nothing to set \"{}\" on", Layout::FileOf(item), property);
    item->setProperty(name.c_str(), value);
}

} // namespace

void View::SetOffset(Point offset) const {
    if (Item()) _node->Place().Change(&Placement::offset, offset);
}

void View::SetScale(Point scale) const {
    if (Item()) _node->Place().Change(&Placement::scale, scale);
}

void View::SetRotation(double degrees) const {
    if (Item()) _node->Place().Change(&Placement::rotation, degrees);
}

// A view without a placement is where its layout puts it: no offset, a scale of 1 and no rotation.
Point View::Offset() const { return Item() && _node->placement ? _node->placement->offset : Point(); }

Point View::ScaleFactor() const { return Item() && _node->placement ? _node->placement->scale : Point{1, 1}; }

double View::Rotation() const { return Item() && _node->placement ? _node->placement->rotation : 0; }

Point View::Center() const {
    QQuickItem* item = Item();
    if (!item) return {};
    QPointF center = item->mapToItem(Canvas(item), QPointF(item->width() / 2, item->height() / 2));
    return {center.x(), center.y()};
}

void View::MoveTo(Point center) const {
    QQuickItem* item = Item();
    if (!item || !item->parentItem()) return;
    Point from = Center();
    QQuickItem* canvas = Canvas(item);
    // The offset counts in the parent's units. Taking the difference of two mapped points cancels
    // the parent's own position: in a parent scaled by 2, a way of 100 on the canvas becomes 50.
    QPointF way = item->parentItem()->mapFromItem(canvas, QPointF(center.x, center.y)) -
                  item->parentItem()->mapFromItem(canvas, QPointF(from.x, from.y));
    SetOffset({Offset().x + way.x(), Offset().y + way.y()});
}

Point View::Size() const { return Item() ? Point{Item()->width(), Item()->height()} : Point(); }

void View::Set(std::string_view property, bool value) const { Write(Item(), property, value); }
void View::Set(std::string_view property, int64_t value) const { Write(Item(), property, qlonglong(value)); }
void View::Set(std::string_view property, double value) const { Write(Item(), property, value); }
void View::Set(std::string_view property, std::string_view value) const { Write(Item(), property, ToQt(value)); }

void View::Set(std::string_view property, const std::vector<double>& values) const {
    Write(Item(), property, QVariant::fromValue(QList<double>(values.begin(), values.end())));
}

// A property that does not exist gives false and is not logged, unlike in Set.
bool View::Is(std::string_view property) const {
    return Item() && Item()->property(std::string(property).c_str()).toBool();
}

// Relies on Qt's usual name for the signal: "fill" becomes "fillChanged()".
void View::OnChange(std::string_view property, std::function<void()> handle) const {
    On((std::string(property) + "Changed()").c_str(), std::move(handle));
}

void View::On(const char* signal, std::function<void()> handle) const {
    if (Item()) SignalHandler::Set(Item(), signal, std::move(handle));
}

std::string View::TextOf(const char* property) const {
    return Item() ? Item()->property(property).toString().toStdString() : std::string();
}

double View::NumberOf(const char* property) const { return Item() ? Item()->property(property).toDouble() : 0; }

std::vector<View> View::Children() const {
    std::vector<View> children;
    if (Item())
        for (QQuickItem* child : Item()->childItems()) children.emplace_back(child);
    return children;
}

View View::Parent() const { return Item() ? View(Item()->parentItem()) : View(); }

// Resets the position that a row or a column has given the view.
void View::SetParent(const View& parent) const {
    QQuickItem* item = Item();
    if (!item || !parent) return;
    // The base class of Row and Column. It has to be asked for before the parent changes.
    bool wasInRow = item->parentItem() && item->parentItem()->inherits("QQuickBasePositioner");
    item->setParentItem(parent.Item());
    if (wasInRow) item->setPosition({});
    // Only the offset belongs to the old place; scale and rotation stay.
    if (_node->placement) SetOffset({});
}

// Here hidden parents do count, through isVisible. A view with an alpha of 0 still passes.
bool View::IsOnScreen() const { return Item() && Item()->window() && Item()->isVisible(); }

void Text::SetText(std::string_view text) const {
    QQuickItem* item = Item();
    if (!item) return;
    // Kept with its tags for GetText, since the item gets the converted text.
    _node->text = text;
    Markup markup(text);
    if (item->property("textFormat").toInt() != markup.format) {
        item->setProperty("text", QString()); // so that no text is shown in the wrong format for a moment
        item->setProperty("textFormat", markup.format);
    }
    item->setProperty("text", markup.text);
}

void Text::SetColor(std::string_view color) const { Set("color", ShownColor(color)); }

std::string Text::GetText() const {
    if (!Item()) return {};
    // When the item's text is no longer what the last SetText gave it, the item's own text is
    // returned. The kept text is converted again for this, because it still has its tags.
    bool asWritten = Markup(_node->text).text == Item()->property("text").toString();
    return asWritten ? _node->text : TextOf("text");
}

} // namespace engine
