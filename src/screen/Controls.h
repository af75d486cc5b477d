#pragma once

#include "screen/View.h"

#include <optional>

namespace engine {

// Controls that the player touches. A handler lives as long as its view, and a later one replaces it, so it may be set
// once or at every showing. The layout says which sound a touch makes.

// Plays the sound of a touched control, which may have none; the game sets this function.
struct TouchSound {
    static inline std::function<void(std::string_view cue)> Play;
};

class Button : public View {
public:
    using View::View;
    Button(const Layout& layout, std::string_view id) : View(layout, id, "interactable") {}

    void OnClick(std::function<void()> handle) const { On("clicked()", std::move(handle)); }
    void SetText(std::string_view text) const { Set("text", text); }
    void SetInteractable(bool interactable) const { Set("interactable", interactable); }
    bool IsInteractable() const { return Is("interactable"); }

    // As if it were touched.
    void Click() const;

    // Gives it the keyboard focus, so that Enter presses it.
    void Focus() const;
};

// On or off. The handler runs after every change of the value, also one made by code.
class Toggle : public View {
public:
    using View::View;
    Toggle(const Layout& layout, std::string_view id) : View(layout, id, "on") {}

    void OnChange(std::function<void(bool on)> handle) const;
    void SetOn(bool on) const { Set("on", on); }
    bool IsOn() const { return Is("on"); }
    void SetInteractable(bool interactable) const { Set("interactable", interactable); }
};

// At most one of its toggles is on. When the choice moves, the former toggle reports first, then the new one, then
// the group. A touch never leaves a group without a choice; code may.
class ToggleGroup : public View {
public:
    using View::View;
    ToggleGroup(const Layout& layout, std::string_view id) : View(layout, id, "selected") {}

    // The index of the toggle that is on, -1 for none.
    int Selected() const { return int(NumberOf("selected")); }
    void Select(int index) const { Set("selected", index); }
    void SetAllOff() const { Select(-1); }
    void OnSelect(std::function<void(int index)> handle) const;
};

// The head of a table whose columns can be touched to sort by them: `Cell { title: "Price"; sort: "price" }`. The first
// touch sorts downwards, the next one upwards.
class TableHead : public View {
public:
    using View::View;
    TableHead(const Layout& layout, std::string_view id) : View(layout, id, "sortedBy") {}

    std::string SortedBy() const { return TextOf("sortedBy"); }
    bool IsDescending() const { return Is("descending"); }
    void OnSort(std::function<void()> handle) const { On("sorted()", std::move(handle)); }
};

class InputField : public View {
public:
    using View::View;
    InputField(const Layout& layout, std::string_view id) : View(layout, id, "placeholder") {}

    std::string GetText() const { return TextOf("text"); }
    void SetText(std::string_view text) const; // what the player types next replaces it

    // Absent when what was typed is no number.
    std::optional<int64_t> Number() const;

    void Focus() const; // for a screen with nothing else to fill in
    // Runs after every change of the text. Enter in the field presses the screen's main button.
    void OnEdit(std::function<void(const std::string& text)> handle) const;
};

class Dropdown : public View {
public:
    struct Option {
        std::string text, picture;
    };

    using View::View;
    Dropdown(const Layout& layout, std::string_view id) : View(layout, id, "options") {}

    void SetOptions(const std::vector<Option>& options) const;
    int Value() const { return int(NumberOf("value")); }
    void SetValue(int value) const { Set("value", value); }
    void OnChange(std::function<void(int value)> handle) const; // also when code changes it
};

// Shows a part of something larger.
class ScrollView : public View {
public:
    using View::View;
    ScrollView(const Layout& layout, std::string_view id) : View(layout, id, "contentY") {}

    // How far it is scrolled: in units, and as a part of the whole way from 0 to 1.
    Point Position() const;
    Point Part() const;
    void MoveTo(Point position) const; // clamped to the content

    Point ContentSize() const;

    void Stop() const;
};

} // namespace engine
