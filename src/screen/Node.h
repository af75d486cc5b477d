// The data behind a View; only the screen layer itself includes this.
#pragma once

#include "screen/View.h"

#include <QMatrix4x4>
#include <QQuickItem>

#include <map>
#include <optional>

namespace engine {

// How far a view is moved, scaled and turned from the place that its layout gives it.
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
    std::optional<bool> active;     // as code set it last, also while a view around it is hidden
    std::string text;               // as code wrote it last, with the game's own tags

    // Values that a motion is leading back to their resting value, by name ("alpha"). When other code has changed a
    // value meanwhile, the changed one is its new resting value.
    struct MovedValue {
        Point now, rest;
    };
    std::map<std::string, MovedValue, std::less<>> restingValues;

    Placement& Place() {
        if (!placement) placement = new Placement(item);
        return *placement;
    }
};

// Belongs to the item, and empties the View handles when the item is deleted.
struct NodeKeeper : QObject {
    Q_OBJECT

public:
    explicit NodeKeeper(QQuickItem* item);
    ~NodeKeeper() override;
    static std::shared_ptr<View::Node> NodeOf(QQuickItem* item);

    std::shared_ptr<View::Node> node;
};

// Calls a function when the item emits a signal, also one that is declared in a layout file.
class SignalHandler : public QObject {
    Q_OBJECT

public:
    SignalHandler(QObject* item, const char* signal, std::function<void()> run);

    // Replaces the handler that was set for this signal before.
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
