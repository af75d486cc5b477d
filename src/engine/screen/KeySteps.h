#pragma once

#include <vector>

class QQuickItem;
class QQuickWindow;

namespace engine {

// A way through the screens without a mouse: arrows lead to the next thing that is seen and can be pressed, and scroll
// where it lies beyond an edge; Tab goes along the rows as one reads them; Home, End and the page keys scroll what is
// longest, or what the keys stand in, and take them along. Where nothing has the focus yet, arrows go out from `begin`, or
// to the first thing that is no way out. False for other keys, or when nothing moved.
bool StepByKey(const std::vector<QQuickItem*>& screens, int key, const QQuickItem* begin = nullptr);

// From a tab into its page: to what is chosen there. Where the chosen one is out of sight they stay, so that another Enter
// changes nothing.
bool StepIntoPage(QQuickItem* screen);

// What is seen to have the keys, if anything is.
QQuickItem* KeysAt(const QQuickWindow& window);

// Whether it had been scrolled away; now it is seen again.
bool BringBack(QQuickItem* item);

// Where letters go that are typed before anything has the focus: the only field there is.
QQuickItem* OnlyField(const std::vector<QQuickItem*>& screens);

} // namespace engine
