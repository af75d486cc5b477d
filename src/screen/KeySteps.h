#pragma once

#include <vector>

class QQuickItem;
class QQuickWindow;

namespace engine {

// Moves the keyboard focus without a mouse. Arrows lead to the next visible item that can be pressed, and scroll when
// it lies beyond an edge. Tab goes along the rows in reading order. Home, End and the page keys scroll the list with
// the focus, or else the longest one, and take the focus along. Without a focus, arrows start from `begin`, or go to
// the first item that does not close the screen. Returns false for other keys, or when nothing moved.
bool MoveFocus(const std::vector<QQuickItem*>& screens, int key, const QQuickItem* begin = nullptr);

// Moves the focus from a tab into its page, to the chosen entry if there is a choice. When that entry is scrolled out
// of sight the focus stays on the tab, so that a second Enter changes nothing.
bool StepIntoPage(QQuickItem* screen);

// The visible item that has the keyboard focus, else null.
QQuickItem* FocusedItem(const QQuickWindow& window);

// Scrolls an item back into view. Returns true when it was out of sight.
bool ScrollIntoView(QQuickItem* item);

// The input field on these screens when there is exactly one, else null: letters that are typed without a focus go
// there.
QQuickItem* OnlyField(const std::vector<QQuickItem*>& screens);

} // namespace engine
