/*
 * Reports changes in whether a view is on the screen. Signals about visibility and window both
 * lead to Look, which compares the view with the state last told.
 */
#include "screen/Presence.h"

#include "screen/Node.h"

#include <QQuickWindow>

namespace engine {

struct Presence::Watch {
    Watch(const View& view, std::function<void(bool)> tell) : view(view), tell(std::move(tell)) {}

    View view;
    std::function<void(bool)> tell;
    // The state at the start is not told, only later changes.
    bool isThere = view.IsOnScreen();
    // Declared last and so destroyed first, before the members that Look uses.
    QObject life; // connections end with it

    void Look() {
        if (isThere == view.IsOnScreen()) return;
        isThere = !isThere;
        tell(isThere);
    }
};

Presence::Presence(const View& view, std::function<void(bool isThere)> tell)
    : _watch(std::make_unique<Watch>(view, std::move(tell))) {
    QQuickItem* item = view.Item();
    if (!item) return;
    QObject::connect(item, &QQuickItem::visibleChanged, &_watch->life, [this] { _watch->Look(); });
    QObject::connect(item, &QQuickItem::windowChanged, &_watch->life, [this] { _watch->Look(); });
}

Presence::~Presence() = default;

} // namespace engine
