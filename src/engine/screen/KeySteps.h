#pragma once

#include <vector>

class QQuickItem;

namespace engine {

// A way through the screens without a mouse: arrows lead to the next thing that is seen and can be pressed, and scroll
// where it lies beyond an edge; Tab goes along the rows as one reads them; Home, End and the page keys scroll what is
// longest, and take along who stands in it. False for other keys, or when nothing moved.
bool StepByKey(const std::vector<QQuickItem*>& screens, int key);

} // namespace engine
