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

// A handle to something seen. Copies mean the same thing; once that is gone, whatever is asked of it does nothing.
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

    // Away from the place that its layout gives it, so that the layout never has to know of motion.
    void SetOffset(Point offset) const;
    void SetScale(double scale) const { SetScale({scale, scale}); }
    void SetScale(Point scale) const;
    void SetRotation(double degrees) const;
    Point Offset() const;
    Point ScaleFactor() const;
    double Rotation() const;

    // Its middle on the canvas, as it is drawn now; and moving it there.
    Point Center() const;
    void MoveTo(Point center) const;
    bool Contains(Point onCanvas) const;

    Point Size() const;
    void SetSize(Point size) const;

    // What else its layout leaves to the game, by name: `own`, `kind`, `color`.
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

    // Puts it into another view, on top of what is there: to the place that it gets there, or leaving it where it is
    // on the canvas.
    void SetParent(const View& parent) const;
    void LiftInto(const View& parent) const;

    // Whether it can be seen now, as far as nothing lies over it.
    bool IsOnScreen() const;

    QQuickItem* Item() const; // for the screen layer itself

protected:
    // Demands a property, so that a name that means another kind of view is found out at once.
    View(const Layout& layout, std::string_view id, const char* property);

    std::string TextOf(const char* property) const;
    double NumberOf(const char* property) const;
    void On(const char* signal, std::function<void()> handle) const;

    struct Node;
    std::shared_ptr<Node> _node;

private:
    friend struct NodeKeeper;
};

// Several views that come and go together.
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

    // As wide as it would like to be.
    double PreferredWidth() const { return NumberOf("implicitWidth"); }
};

// The letters that are seen, without tags.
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
    void SetGrey(bool grey) const { Set("grey", grey); }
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
