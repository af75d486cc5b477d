#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class QQuickItem;

namespace engine {

class Layout;

// A place on the canvas, which is 720 units wide: x grows to the right, y downwards.
struct Point {
    double x = 0, y = 0;
    bool operator==(const Point&) const = default;
};

// A handle to something on the screen. Copies refer to the same thing; after it is deleted all calls do nothing.
class View {
public:
    View() = default;
    View(const Layout& layout, std::string_view id); // "id", or "part/id" for a view inside a part of the layout
    explicit View(QQuickItem* item);

    explicit operator bool() const { return Item(); }
    bool operator==(const View& other) const { return _node == other._node; }

    // A hidden view leaves its place in a row or a column to the others.
    void SetActive(bool active) const;
    bool IsActive() const;

    // From 0 to 1, with everything in it.
    void SetAlpha(double alpha) const;
    double Alpha() const;

    // Moves, scales or turns it from the place that its layout gives it. The layout itself does not change.
    void SetOffset(Point offset) const;
    void SetScale(double scale) const { SetScale({scale, scale}); }
    void SetScale(Point scale) const;
    void SetRotation(double degrees) const;
    Point Offset() const;
    Point ScaleFactor() const;
    double Rotation() const;

    // Its middle on the canvas, as it is drawn now. MoveTo moves it there.
    Point Center() const;
    void MoveTo(Point center) const;

    Point Size() const;

    // Other properties that its layout offers, by name: `own`, `kind`, `color`.
    void Set(std::string_view property, bool value) const;
    void Set(std::string_view property, int64_t value) const;
    void Set(std::string_view property, double value) const;
    void Set(std::string_view property, std::string_view value) const;
    void Set(std::string_view property, const std::vector<double>& values) const;
    void Set(std::string_view property, int value) const { Set(property, int64_t{value}); }
    void Set(std::string_view property, const char* value) const { Set(property, std::string_view(value)); }
    bool Is(std::string_view property) const;

    // Runs after every change of the property, also when code changed it. A later handler takes its place.
    void OnChange(std::string_view property, std::function<void()> handle) const;

    std::vector<View> Children() const;
    View Parent() const;

    // Puts it into another view, which places it, on top of what is there.
    void SetParent(const View& parent) const;

    // Whether it is visible in the window; something else may still cover it.
    bool IsOnScreen() const;

    QQuickItem* Item() const; // for the screen layer itself

protected:
    // Requires a property, so that an id of another kind of view is reported at once.
    View(const Layout& layout, std::string_view id, const char* property);

    std::string TextOf(const char* property) const;
    double NumberOf(const char* property) const;
    void On(const char* signal, std::function<void()> handle) const;

    struct Node;
    std::shared_ptr<Node> _node;

private:
    friend struct NodeKeeper;
};

// A view that only holds others, to show and hide them together.
using Group = View;

class Text : public View {
public:
    using View::View;
    Text(const Layout& layout, std::string_view id) : View(layout, id, "text") {}

    // Understands <b>, <i>, <color=#RRGGBB> and <size=20>; everything else is shown as it is written.
    void SetText(std::string_view text) const;
    template <class Whole>
    std::enable_if_t<std::is_integral_v<Whole>> SetText(Whole number) const {
        SetText(std::to_string(number));
    }
    std::string GetText() const;

    void SetColor(std::string_view color) const;
    std::string Color() const { return TextOf("color"); }

    // Its width when nothing limits it.
    double PreferredWidth() const { return NumberOf("implicitWidth"); }
};

// The number of visible letters, without tags.
int CountLetters(std::string_view text);

class Image : public View {
public:
    using View::View;
    Image(const Layout& layout, std::string_view id) : View(layout, id, "picture") {}

    // "Sprites/ClubIcon/101104", in one or as folder and name; an empty path shows nothing.
    void SetPicture(std::string_view path) const { Set("picture", path); }
    void SetPicture(std::string_view folder, std::string_view name) const {
        SetPicture(std::string(folder).append(name));
    }
    void SetPicture(std::string_view folder, int number) const { SetPicture(folder, std::to_string(number)); }
};

// Filled from the left, from 0 to 1.
class Bar : public View {
public:
    using View::View;
    Bar(const Layout& layout, std::string_view id) : View(layout, id, "fill") {}

    void SetFill(double part) const { Set("fill", part); }
    double Fill() const { return NumberOf("fill"); }
};

} // namespace engine
