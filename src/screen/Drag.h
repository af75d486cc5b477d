#pragma once

#include "screen/View.h"

#include <optional>

namespace engine {

class LiftableItem;

// The keys that a Liftable can react to.
enum class Key { Left, Right, Up, Down, Space, Enter, Escape };

// Something that can be tapped, picked up and dropped, by pointer or by keys. Points are on the canvas:
// `card.MoveTo(pointer)` takes it along. The handlers decide where it may be dropped.
class Liftable : public View {
public:
    using View::View;
    Liftable(const Layout& layout, std::string_view id) : View(layout, id, "liftable") {}

    // Runs when the pointer begins to move, with the distance so far. False lets the list around it scroll instead.
    void OnLift(std::function<bool(Point way)> handle) const;

    void OnDrag(std::function<void(Point pointer)> handle) const;
    void OnDrop(std::function<void(std::optional<Point> at)> handle) const; // empty: something else took the pointer
    void OnTap(std::function<void()> handle) const; // released without having moved, or pressed by a screen reader

    // Gets the keys while it has the focus. False leaves the key to the screen.
    void OnKey(std::function<bool(Key key)> handle) const;
    void Focus() const;

private:
    LiftableItem* Parts() const;
};

} // namespace engine
