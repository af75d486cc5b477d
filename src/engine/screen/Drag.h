#pragma once

#include "engine/screen/View.h"

namespace engine {

class LiftableItem;
class DropBoxItem;

// Something that can be touched, picked up and dropped. Points are on the canvas: `card.MoveTo(pointer)` takes it
// along. On release OnUp comes first, then the box's OnDrop, then OnEnd.
class Liftable : public View {
public:
    using View::View;
    Liftable(const Layout& layout, std::string_view id) : View(layout, id, "liftable") {}

    void OnDown(std::function<void()> handle) const;

    // The pointer has begun to move this way. False leaves the movement to the list around it.
    void OnLift(std::function<bool(Point way)> handle) const;

    void OnDrag(std::function<void(Point pointer)> handle) const;
    void OnUp(std::function<void(View box)> handle) const; // released over that box, or over none
    void OnEnd(std::function<void()> handle) const;
    void OnTap(std::function<void()> handle) const; // released without having moved

    // Lets touches through to what lies below.
    void SetTouchable(bool touchable) const { Set("liftable", touchable); }

private:
    LiftableItem* Parts() const;
};

// Where a Liftable can be dropped. It hears only of those that are being dragged.
class DropBox : public View {
public:
    using View::View;
    DropBox(const Layout& layout, std::string_view id) : View(layout, id, "dropBox") {}

    void OnEnter(std::function<void()> handle) const;
    void OnLeave(std::function<void()> handle) const;
    void OnDrop(std::function<void(View dropped)> handle) const;

private:
    DropBoxItem* Parts() const;
};

} // namespace engine
