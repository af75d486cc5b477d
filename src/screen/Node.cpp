/*
 * Holds what the screen layer attaches to a Qt item: a transform about its middle, the node that
 * View handles share, and handlers for signals given by name. All are children of the item and are
 * deleted with it.
 */
#include "screen/Node.h"

#include "engine/Log.h"

namespace engine {

Placement::Placement(QQuickItem* item) : QQuickTransform(item), _item(item) {
    appendToItem(item);
    // The matrix depends on the middle of the item, so a new size needs a new matrix.
    connect(item, &QQuickItem::widthChanged, this, [this] { update(); });
    connect(item, &QQuickItem::heightChanged, this, [this] { update(); });
}

void Placement::applyTo(QMatrix4x4* matrix) const {
    float middleX = float(_item->width() / 2), middleY = float(_item->height() / 2);
    // The last step meets a point first. With width 100 and scale 2, the left edge goes from 0 to
    // -50, -100 and back to -50, so the middle stays.
    matrix->translate(middleX + float(offset.x), middleY + float(offset.y));
    matrix->rotate(float(rotation), 0, 0, 1);
    matrix->scale(float(scale.x), float(scale.y));
    matrix->translate(-middleX, -middleY);
}

NodeKeeper::NodeKeeper(QQuickItem* item) : QObject(item), node(std::make_shared<View::Node>()) { node->item = item; }

// Handles may keep the node longer than the item lives; null tells them that it is gone.
NodeKeeper::~NodeKeeper() { node->item = nullptr; }

std::shared_ptr<View::Node> NodeKeeper::NodeOf(QQuickItem* item) {
    if (!item) return {};
    // Direct children only, or the keeper of an inner item could be taken for this one's.
    auto* keeper = item->findChild<NodeKeeper*>(QString(), Qt::FindDirectChildrenOnly);
    return (keeper ? keeper : new NodeKeeper(item))->node;
}

SignalHandler::SignalHandler(QObject* item, const char* signal, std::function<void()> run)
    : QObject(item), _signal(signal), _run(std::move(run)) {
    // This prefix is what Qt's SIGNAL macro adds; connecting by text also reaches signals declared
    // in QML.
    QByteArray coded = QByteArray::number(QSIGNAL_CODE) + signal;
    connect(item, coded.constData(), this, SLOT(Run()));
}

void SignalHandler::Set(QObject* item, const char* signal, std::function<void()> run) {
    for (auto* handler : item->findChildren<SignalHandler*>(QString(), Qt::FindDirectChildrenOnly))
        if (handler->_isSet && handler->_signal == signal) {
            handler->_run = std::move(run);
            return;
        }
    (new SignalHandler(item, signal, std::move(run)))->_isSet = true;
}

void SignalHandler::Run() {
    try {
        if (auto run = _run) run(); // a copy: the handler may put another one in its place
    } catch (const std::exception& error) {
        LogError("A handler of {} failed: {}", _signal.toStdString(), error.what());
    }
}

} // namespace engine
