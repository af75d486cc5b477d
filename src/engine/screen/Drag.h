#pragma once

#include "engine/screen/View.h"

#include <optional>

namespace engine {

class LiftableItem;

// What can move something without a pointer.
enum class Key { Left, Right, Up, Down, Space, Enter, Escape };

// Something that can be touched, picked up and dropped, by hand or by keys. Points are on the canvas: `card.MoveTo(pointer)`
// takes it along. Where it can be dropped knows whoever listens.
class Liftable : public View {
public:
    using View::View;
    Liftable(const Layout& layout, std::string_view id) : View(layout, id, "liftable") {}

    // The pointer has begun to move this way. False leaves the movement to the list around it.
    void OnLift(std::function<bool(Point way)> handle) const;

    void OnDrag(std::function<void(Point pointer)> handle) const;
    void OnDrop(std::function<void(std::optional<Point> at)> handle) const; // nowhere: something else took the pointer
    void OnTap(std::function<void()> handle) const; // released without having moved, or pressed by a screen reader

    // While it has the focus. False leaves the key to the screen.
    void OnKey(std::function<bool(Key key)> handle) const;
    void Focus() const;

    // Lets touches through to what lies below.
    void SetTouchable(bool touchable) const { Set("liftable", touchable); }

private:
    LiftableItem* Parts() const;
};

} // namespace engine
