// What a view stands on; only the screen layer itself includes this.
#pragma once

#include "engine/screen/View.h"

#include <QMatrix4x4>
#include <QQuickItem>

#include <map>
#include <optional>
#include <typeindex>

namespace engine {

// Where a view is drawn, seen from the place that its layout gives it.
class Placement : public QQuickTransform {
    Q_OBJECT

public:
    explicit Placement(QQuickItem* item);

    template <class Value>
    void Change(Value Placement::*part, const Value& value) {
        if (this->*part == value) return;
        this->*part = value;
        update();
    }

    Point offset, scale{1, 1};
    double rotation = 0;

private:
    void applyTo(QMatrix4x4* matrix) const override;
    QQuickItem* _item;
};

struct View::Node {
    QQuickItem* item = nullptr;     // null once it is gone
    Placement* placement = nullptr; // made when the view is first moved
    std::optional<bool> active;     // as code wished it last, whatever hides the views around it
    std::string text;               // as code wrote it last, with the game's own tags

    // Values that a motion leads back to their rest, by what reads them: where they are now, and where they belong. Once
    // anybody else has changed one, it belongs where it is.
    struct Away {
        Point now, rest;
    };
    std::map<std::type_index, Away> away;

    Placement& Place() {
        if (!placement) placement = new Placement(item);
        return *placement;
    }
};

// Lives with the item and tells the handles when it ends.
struct NodeKeeper : QObject {
    Q_OBJECT

public:
    explicit NodeKeeper(QQuickItem* item);
    ~NodeKeeper() override;
    static std::shared_ptr<View::Node> NodeOf(QQuickItem* item);

    std::shared_ptr<View::Node> node;
};

// Calls a function when the item emits a signal, also one that only its layout file knows.
class SignalHandler : public QObject {
    Q_OBJECT

public:
    SignalHandler(QObject* item, const char* signal, std::function<void()> run);

    // In place of the former one that was set.
    static void Set(QObject* item, const char* signal, std::function<void()> run);

    void Silence() { _run = {}; }

public Q_SLOTS:
    void Run();

private:
    QByteArray _signal;
    std::function<void()> _run;
    bool _isSet = false;
};

inline QString ToQt(std::string_view text) { return QString::fromUtf8(text.data(), qsizetype(text.size())); }

} // namespace engine
