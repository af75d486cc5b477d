#pragma once

#include <QAccessible>
#include <QQuickWindow>

#include <functional>
#include <optional>
#include <set>
#include <string>
#include <vector>

// Reads and presses the game's screens as a screen reader does.
class Reader {
public:
    explicit Reader(QQuickWindow* window) : _window(window) {}

    std::vector<std::string> Texts() const {
        std::vector<std::string> texts;
        ForEach([&](QAccessibleInterface& thing) {
            if (std::string name = NameOf(thing); !name.empty()) texts.push_back(name);
        });
        return texts;
    }

    // The names of all open pages and dialogs.
    std::vector<std::string> Pages() const { return NamesOf({QAccessible::Pane, QAccessible::Dialog}); }

    // What is said although the focus is elsewhere.
    std::vector<std::string> Said() const {
        QCoreApplication::processEvents(); // runs what layouts have postponed
        return NamesOf({QAccessible::Notification});
    }

    // The names of all buttons that can be pressed now.
    std::vector<std::string> Buttons() const {
        std::vector<std::string> buttons;
        ForEach([&](QAccessibleInterface& thing) {
            if (std::string name = NameOf(thing); !name.empty() && CanBePressed(thing)) buttons.push_back(name);
        });
        return buttons;
    }

    // Presses the first button of this name. False when there is none that can be pressed.
    bool Press(std::string_view name) const {
        QAccessibleInterface* found = Find(name);
        if (found) found->actionInterface()->doAction(QAccessibleActionInterface::pressAction());
        return found;
    }

    // The centre of that button in the window, in pixels.
    std::optional<QPoint> PlaceOf(std::string_view name) const {
        QAccessibleInterface* found = Find(name);
        return found ? std::optional(_window->mapFromGlobal(found->rect().center())) : std::nullopt;
    }

    // The type and size of all buttons without a name.
    std::vector<std::string> Nameless() const {
        std::vector<std::string> nameless;
        ForEach([&](QAccessibleInterface& thing) {
            if (!IsButton(thing) || !NameOf(thing).empty()) return;
            QSize size = thing.rect().size();
            nameless.push_back(thing.object()->metaObject()->className() + std::string(" ") +
                               std::to_string(size.width()) + "x" + std::to_string(size.height()));
        });
        return nameless;
    }

private:
    // The first button of this name that can be pressed, or null.
    QAccessibleInterface* Find(std::string_view name) const {
        QAccessibleInterface* found = nullptr;
        ForEach([&](QAccessibleInterface& thing) {
            if (!found && CanBePressed(thing) && NameOf(thing) == name) found = &thing;
        });
        return found;
    }
    std::vector<std::string> NamesOf(const std::set<QAccessible::Role>& roles) const {
        std::vector<std::string> names;
        ForEach([&](QAccessibleInterface& thing) {
            if (roles.contains(thing.role())) names.push_back(NameOf(thing));
        });
        return names;
    }
    static std::string NameOf(QAccessibleInterface& thing) { return thing.text(QAccessible::Name).toStdString(); }
    // A disabled button is read too, but cannot have the focus.
    static bool CanBePressed(QAccessibleInterface& thing) { return IsButton(thing) && thing.state().focusable; }
    static bool IsButton(QAccessibleInterface& thing) {
        return thing.actionInterface() &&
               thing.actionInterface()->actionNames().contains(QAccessibleActionInterface::pressAction());
    }

    void ForEach(const std::function<void(QAccessibleInterface&)>& visit) const {
        Visit(QAccessible::queryAccessibleInterface(_window), visit);
    }
    static void Visit(QAccessibleInterface* thing, const std::function<void(QAccessibleInterface&)>& visit) {
        if (!thing || thing->state().invisible) return;
        visit(*thing);
        for (int i = 0; i < thing->childCount(); ++i) Visit(thing->child(i), visit);
    }

    QQuickWindow* _window;
};
