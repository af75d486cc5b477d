#pragma once

#include <vector>

class QQuickItem;

namespace engine {

// A way through the screens without a mouse: arrows lead to the next thing that is seen and can be pressed, and scroll
// where it lies beyond an edge; Tab goes along the rows as one reads them; Home, End and the page keys scroll what is
// longest, and take along who stands in it. Where nothing has the focus yet, arrows go out from `begin`. False for other
// keys, or when nothing moved.
bool StepByKey(const std::vector<QQuickItem*>& screens, int key, const QQuickItem* begin = nullptr);

// Where letters go that are typed before anything has the focus: the only field there is.
QQuickItem* OnlyField(const std::vector<QQuickItem*>& screens);

} // namespace engine
