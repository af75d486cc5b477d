#pragma once

#include <QImage>

namespace engine {

// A small flat drawing as large as it is needed. Its edges stay sharp and get no steps, so that it looks drawn for this
// size. Smaller sizes are only scaled.
QImage Enlarge(const QImage& drawing, QSize size);

} // namespace engine
