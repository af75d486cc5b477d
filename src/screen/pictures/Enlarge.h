#pragma once

#include <QImage>

namespace engine {

// Enlarges a small flat drawing. Its edges stay sharp and smooth, as if it was drawn for the new size.
// Smaller sizes are only scaled.
QImage Enlarge(const QImage& drawing, QSize size);

} // namespace engine
