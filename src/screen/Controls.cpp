/*
 * Carries out the work of the controls on their Qt items, through named properties and signals.
 * Values stay in the item: a change handler captures a copy of the control and reads the value
 * when the signal arrives. Scroll positions count from 0 at the start of the content, whatever the
 * margins, and MoveTo turns them back into the item's own coordinates.
 */
#include "screen/Controls.h"

#include "screen/Node.h"
#include "screen/items/ButtonItem.h"

#include <charconv>

namespace engine {

void Button::Click() const {
    // Without an item, or with one of another type, the cast gives null and nothing is clicked.
    if (auto* button = qobject_cast<ButtonItem*>(Item())) button->Click();
}

void Button::Focus() const {
    if (Item()) Item()->forceActiveFocus(Qt::TabFocusReason);
}

void Toggle::OnChange(std::function<void(bool on)> handle) const {
    On("onChanged()", [toggle = *this, handle = std::move(handle)] { handle(toggle.IsOn()); });
}

void ToggleGroup::OnSelect(std::function<void(int index)> handle) const {
    On("selectedChanged()", [group = *this, handle = std::move(handle)] { handle(group.Selected()); });
}

std::optional<int64_t> InputField::Number() const {
    std::string text = GetText();
    int64_t number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be a number: "12a" stops early, while an empty text or a value beyond
    // int64_t gives an error. "-5" is accepted.
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return number;
}

void InputField::SetText(std::string_view text) const {
    Set("text", text);
    Set("typed", "");
}

void InputField::Focus() const {
    if (Item()) Item()->nextItemInFocusChain()->forceActiveFocus(Qt::TabFocusReason); // the text line inside the box
}

void InputField::OnEdit(std::function<void(const std::string& text)> handle) const {
    On("textChanged()", [field = *this, handle = std::move(handle)] { handle(field.GetText()); });
}

void Dropdown::SetOptions(const std::vector<Option>& options) const {
    if (!Item()) return;
    QVariantList list;
    for (const Option& option : options)
        list << QVariantMap{{"text", ToQt(option.text)}, {"picture", ToQt(option.picture)}};
    Item()->setProperty("options", list);
}

void Dropdown::OnChange(std::function<void(int value)> handle) const {
    On("valueChanged()", [dropdown = *this, handle = std::move(handle)] { handle(dropdown.Value()); });
}

Point ScrollView::Part() const {
    Point way = ContentSize(), size = Size(), at = Position();
    // The way is what does not fit: 1000 units in a view of 400 leave 600, so position 150 gives
    // 0.25. Content that fits gives 0 instead of a division by zero.
    way = {std::max(way.x - size.x, 0.0), std::max(way.y - size.y, 0.0)};
    return {way.x > 0 ? at.x / way.x : 0, way.y > 0 ? at.y / way.y : 0};
}

// The content of a list may begin at a negative place; its margin says how far.
Point ScrollView::Position() const {
    return {NumberOf("contentX") + NumberOf("leftMargin"), NumberOf("contentY") + NumberOf("topMargin")};
}

Point ScrollView::ContentSize() const {
    return {NumberOf("contentWidth") + NumberOf("leftMargin"), NumberOf("contentHeight") + NumberOf("topMargin")};
}

void ScrollView::MoveTo(Point position) const {
    Point way = ContentSize(), size = Size();
    // Clamped first, then shifted: with a left margin of 20, position 0 becomes a contentX of -20.
    Set("contentX", std::clamp(position.x, 0.0, std::max(way.x - size.x, 0.0)) - NumberOf("leftMargin"));
    Set("contentY", std::clamp(position.y, 0.0, std::max(way.y - size.y, 0.0)) - NumberOf("topMargin"));
}

void ScrollView::Stop() const {
    if (Item()) QMetaObject::invokeMethod(Item(), "cancelFlick");
}

} // namespace engine
